using System.Collections;
using Orvane.Manager;
using Orvane.Model.Api;
using Orvane.Model.Master;

namespace Orvane.UI;

using Style = Model.Master.Style;

/// <summary>
/// Presents styles one after another: illustration, name and dot figure. A new style of the highest rarity is preceded by its
/// memory picture and its gacha line. A tap skips to the next step; who is new to the player stays until then.
/// </summary>
public sealed partial class StyleGetAnimation : Component
{
    public enum ResultState
    {
        SS_INTRODUCTION,
        STYLE_APPEAR,
    }

    [Inject]
    SpriteLoader spriteLoader = null!;

    [Inject]
    UICharacter.Factory characterFactory = null!;

    public TimelineDirector ssIntroductionDirector = null!,
        styleAppearDirectors = null!;
    public TimelineDirector ssIntroductionPart1Director = null!,
        ssIntroductionPart2Director = null!,
        ssIntroductionPart3Director = null!;
    public StandardButton tapArea = null!;
    public RectTransform uiCharacterParent = null!;
    public Image memorySprite = null!,
        rarityIcon = null!;

    /// <summary>Hides the screen below in the frames between two parts.</summary>
    public Image ground = null!;
    public StyleImage styleImage = null!;
    public StyleName styleName = null!;
    public StyleBackdrop rarityBackground = null!;
    public Text characterSerifText = null!,
        tapHint = null!;
    public CanvasGroup newTag = null!;
    public float partClipOverlapTime = 0.3f;

    UICharacter? uiCharacter;
    string? memoryKey;
    bool isGetGacha;

    public ResultState State { get; private set; }

    protected override void OnCreated() => tapArea.OnClick(TapAction);

    /// <param name="isGacha">Every style gets the full presentation, also one that the player has already.</param>
    public void Initialize(bool isGacha)
    {
        isGetGacha = isGacha;
        ssIntroductionDirector.Stop();
        styleAppearDirectors.Stop();
        uiCharacterParent.DestroyChildren();
        ReleaseMemory();
        Show(introduction: false, appearance: false);
        Cover(false);
    }

    public void StartAnimation(List<StyleReward> styles, Action action)
    {
        State = ResultState.SS_INTRODUCTION;
        uiCharacter = characterFactory.Create(UICharacter.Size.Large);
        uiCharacter.GameObject.SetParent(uiCharacterParent.GameObject, keepWorld: false);
        BindDotCharacter(uiCharacter);
        StartTask(PlaySequenceAnimation(styles, action));
    }

    /// <summary>Ends what is being shown; the next part follows at once.</summary>
    public void TapAction()
    {
        if (State == ResultState.SS_INTRODUCTION)
        {
            State = ResultState.STYLE_APPEAR;
            ssIntroductionDirector.Stop();
        }
        else
            styleAppearDirectors.Stop();
    }

    IEnumerator PlaySequenceAnimation(List<StyleReward> styles, Action action)
    {
        Cover(true);
        foreach (var reward in styles)
        {
            if (StyleContainer.Get(reward.StyleId).OrWarn(reward.StyleId) is not { } master)
                continue;
            bool isNew = isGetGacha || reward.NewStyle;
            if (master.rarity == Rarity.Ss && isNew)
                yield return Introduce(master);
            State = ResultState.STYLE_APPEAR;
            newTag.Alpha = reward.NewStyle ? 1 : 0;
            tapHint.GameObject.SetActive(reward.NewStyle);
            styleAppearDirectors.EndMode = reward.NewStyle ? EndMode.Hold : EndMode.Stop;
            PlayStyleAppearAnimation(master, isNew);
            yield return null;
            yield return Wait.While(() => styleAppearDirectors.IsPlaying);
            uiCharacter!.GameObject.SetActive(false);
            Show(introduction: false, appearance: false);
        }
        uiCharacter!.GameObject.Destroy();
        styleImage.Clear();
        Cover(false);
        MediaManager.I.StopSEAll();
        action();
    }

    IEnumerator Introduce(Style master)
    {
        ground.Color = Theme.Night;
        bool isReady = false;
        SetUpSsIntroductionAnimation(master, () => isReady = true);
        yield return Wait.Until(() => isReady);
        // A tap while it was loading has moved on already.
        State = ResultState.SS_INTRODUCTION;
        Show(introduction: true, appearance: false);
        ssIntroductionDirector.Play();
        yield return null;
        // The introduction ends in a flash, and the appearance begins with one.
        ground.Color = Color.White;
        yield return Wait.While(() => ssIntroductionDirector.IsPlaying);
        ReleaseMemory();
    }

    void ReleaseMemory()
    {
        if (memoryKey != null)
            spriteLoader.Clear(memoryKey);
        (memoryKey, memorySprite.Sprite) = (null, null);
        memorySprite.Material!.Set("_MaskTex", (Texture?)null);
    }

    protected override void OnDestroyed() => ReleaseMemory();

    /// <summary>Puts the parts together: without a memory the second one is left out.</summary>
    void SetUpSsIntroductionAnimation(Style master, Action callback)
    {
        var picture = (
            string.Format(AssetConstant.GACHA_SS_MEMORY_ASSET_BUNDLE, master.id),
            string.Format(AssetConstant.GACHA_SS_MEMORY_IMAGE_FILE, master.id)
        );
        memoryKey = spriteLoader.GetKeyName(picture);
        spriteLoader.GetSprite(picture, memory =>
        {
            if (!this.IsAlive())
                return;
            if (memory != null)
            {
                memorySprite.Sprite = memory;
                memorySprite.Material!.Set("_MaskTex", memory.Texture);
            }
            characterSerifText.Value = master.gacha_text;

            var timeline = new Timeline("SsIntroduction");
            void Add(string part, TimelineDirector player, double start)
            {
                timeline.Add<ControlTrack>(part, ((float)start, (float)player.Duration, new ControlClip(part)));
                ssIntroductionDirector.SetReference(part, player.GameObject);
            }
            Add("Part1", ssIntroductionPart1Director, 0);
            if (memory != null)
                Add("Part2", ssIntroductionPart2Director, 0);
            Add("Part3", ssIntroductionPart3Director, memory != null ? ssIntroductionPart3Director.Duration - partClipOverlapTime : 0);
            ssIntroductionDirector.Timeline = timeline;
            callback();
        });
    }

    void PlayStyleAppearAnimation(Style master, bool isNew)
    {
        uiCharacter!.Setup(master.DotId, ActorAction.None);
        rarityIcon.Sprite = RarityIcon.I.Large.Get(master.rarity);
        rarityBackground.Initialize(master.rarity);
        styleName.Initialize(master);
        styleImage.Initialize(master);

        MediaManager.I.StopSEAll();
        Mute("GetFirstStyle", !isNew);
        Mute("GetAlreadyStyle", isNew);
        if (master.rarity >= Rarity.A)
            foreach (var rarity in new[] { Rarity.A, Rarity.S, Rarity.Ss })
                Mute((isNew ? "Style" : "StyleAlready") + rarity.ToString().ToUpperInvariant(), rarity != master.rarity);
        Mute("GetFirst", !isNew);
        Mute("DotChara", !isNew);
        Mute("GetAlready", isNew);

        uiCharacter.GameObject.SetActive(false);
        Show(introduction: false, appearance: true);
        styleAppearDirectors.Play();
        styleImage.StartAnimation();
    }

    void Mute(string group, bool isMuted)
    {
        foreach (var track in styleAppearDirectors.Timeline!.Tracks)
            if (track is TrackGroup && track.Name == group)
                track.IsMuted = isMuted;
    }

    void BindDotCharacter(UICharacter character)
    {
        foreach (var track in styleAppearDirectors.Timeline!.OutputTracks)
            if (track.Name.Contains("CharacterActive"))
                styleAppearDirectors.SetBinding(track, character.GameObject);
            else if (track.Name.Contains("CharacterAction"))
                styleAppearDirectors.SetBinding(track, character);
            else if (track.Name.Contains("CharacterMove"))
                styleAppearDirectors.SetBinding(track, character.Transform);
    }

    void Cover(bool isOn)
    {
        ground.GameObject.SetActive(isOn);
        tapArea.GameObject.SetActive(isOn);
    }

    void Show(bool introduction, bool appearance)
    {
        ssIntroductionDirector.GameObject.SetActive(introduction);
        styleAppearDirectors.GameObject.SetActive(appearance);
    }
}

public sealed class StyleGetAnimationFactory(Context container)
{
    public StyleGetAnimation Create(UiPart parent) =>
        container.Instantiate(Templates.Get(StyleGetAnimation.PATH)!, parent.Object).Need<StyleGetAnimation>();
}
