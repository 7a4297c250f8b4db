using System.Collections;
using Orvane.Manager;
using Orvane.Model.Api;
using Orvane.Model.Master;

namespace Orvane.UI;

using Style = Model.Master.Style;

/// <summary>
/// Introduces styles, one after another: the illustration, the name and the dot figure. A new one of the highest rarity is
/// announced by a memory and its own words. A tap leads on.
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
        styleImage = null!,
        styleBackground = null!,
        styleFrontEffect = null!;
    public Image rarityBackground = null!,
        rarityIcon = null!;
    public Text styleName = null!,
        anotherName = null!,
        characterSerifText = null!;
    public float partClipOverlapTime = 0.3f;

    UICharacter? uiCharacter;
    bool isGetGacha;

    public ResultState State { get; private set; }

    protected override void OnCreated() => tapArea.OnClick(TapAction, "");

    /// <param name="isGacha">Every style counts as new.</param>
    public void Initialize(bool isGacha)
    {
        isGetGacha = isGacha;
        Show(introduction: false, appearance: false);
        tapArea.GameObject.SetActive(false);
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
        tapArea.GameObject.SetActive(true);
        foreach (var reward in styles)
        {
            if (StyleContainer.Get(reward.StyleId).OrWarn(reward.StyleId) is not { } master)
                continue;
            bool isNew = isGetGacha || reward.NewStyle;
            if (master.rarity == Rarity.Ss && isNew)
                yield return Introduce(master);
            State = ResultState.STYLE_APPEAR;
            PlayStyleAppearAnimation(master, isNew);
            yield return null;
            yield return Wait.While(() => styleAppearDirectors.IsPlaying);
            uiCharacter!.GameObject.SetActive(false);
            Show(introduction: false, appearance: false);
        }
        uiCharacter!.GameObject.Destroy();
        tapArea.GameObject.SetActive(false);
        MediaManager.I.StopSEAll();
        action();
    }

    IEnumerator Introduce(Style master)
    {
        bool isReady = false;
        SetUpSsIntroductionAnimation(master, () => isReady = true);
        yield return Wait.Until(() => isReady);
        // A tap while it was loading has moved on already.
        State = ResultState.SS_INTRODUCTION;
        Show(introduction: true, appearance: false);
        ssIntroductionDirector.Play();
        yield return null;
        yield return Wait.While(() => ssIntroductionDirector.IsPlaying);
    }

    /// <summary>Puts the parts together: without a memory the second one is left out.</summary>
    void SetUpSsIntroductionAnimation(Style master, Action callback)
    {
        spriteLoader.GetSprite(
            string.Format(AssetConstant.GACHA_SS_MEMORY_ASSET_BUNDLE, master.id),
            string.Format(AssetConstant.GACHA_SS_MEMORY_IMAGE_FILE, master.id),
            memory =>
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
            }
        );
    }

    void PlayStyleAppearAnimation(Style master, bool isNew)
    {
        int dotId = master.dot_id != 0 ? master.dot_id : CharacterContainer.Get(master.character_id)?.dot_id ?? 0;
        uiCharacter!.Setup(dotId, ActorAction.None);
        rarityIcon.Sprite = RarityIcon.I.Large.Get(master.rarity);
        rarityBackground.Color = GroundColor(master.rarity);
        (styleName.Value, anotherName.Value) = (master.name, master.another_name);
        Load(styleImage, AssetConstant.STYLE_ASSET_FILE, true);
        Load(styleBackground, AssetConstant.STYLE_BG_ASSET_FILE, master.rarity == Rarity.Ss);
        Load(styleFrontEffect, AssetConstant.STYLE_FX_FRONT_ASSET_FILE, master.rarity >= Rarity.S);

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

        void Load(Image layer, string file, bool isThere)
        {
            layer.GameObject.SetActive(isThere);
            if (isThere)
                spriteLoader.Set(layer, string.Format(AssetConstant.STYLE_ASSET_BUNDLE, master.id), string.Format(file, master.id));
        }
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
