using System.Collections;
using Orvane.Battle;
using Orvane.Manager;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.UI;
using Stack = Orvane.UI.Stack;

namespace Orvane.Dojo;

/// <summary>One of the five in an expedition's result: it cheers at each stat that has grown, and its experience counts up.</summary>
public sealed class ExpeditionResultCharacter : Component
{
    const float POPUP_INTERVAL = 0.17f,
        POPUP_FADE = 0.15f,
        READING_A_LINE = 0.3f;

    /// <summary>A touch that comes sooner was meant for the plate before.</summary>
    const float SHORTEST = 0.4f;

    /// <summary>How long a plate stands once skip was pressed.</summary>
    const float HURRIED = 0.8f;

    [Inject]
    DotCharacterThumbnailFactory factory = null!;

    public RectTransform characterRect = null!;

    /// <summary>The grown stats, one below the other above the figure.</summary>
    public CanvasGroup popups = null!;
    public Text baseStyleExp = null!,
        gainedStyleExp = null!;

    /// <summary>What is left to flow into the total; then the whole gain takes its place.</summary>
    public Text addedStyleExp = null!;
    public GameObject adding = null!;

    /// <summary>The hidden original of the popups.</summary>
    public Text statusOrg = null!;

    DotCharacterThumbnail? character;
    List<string> raisedStatuses = [];
    int baseExp,
        addedExp;

    /// <summary>Skip was pressed: what is still to come appears complete, and stands for a moment only.</summary>
    public bool IsHurried { get; private set; }

    /// <summary>Skip was pressed while the grown stats were shown.</summary>
    bool isPlateSkipped;

    public static ExpeditionResultCharacter Build()
    {
        const float RISE = 0.16f,
            HEADROOM = 96,
            HAIR = 44;
        var entry = Stack.Column(0).Wide(128).GameObject.Add<ExpeditionResultCharacter>();
        entry.statusOrg = Label.Of(Theme.OnDark with { Size = TextSize.Body }).Centered();
        entry.statusOrg.Animated(new Clip("pop").Scale("", (0, 0.4f), (RISE, 1, Ease.OutBack)));
        entry.statusOrg.GameObject.SetActive(false);
        return entry.With(
            Stack.Free("Headroom").High(HEADROOM),
            entry.characterRect = Stack.Free("Character").High(176),
            entry.baseStyleExp = Label.Heading().Centered(),
            entry.adding = Stack.Row(0, Gain("+"), entry.addedStyleExp = Gain()).GameObject,
            Stack.Row(0, entry.gainedStyleExp = Gain()),
            Stack.Free("AboveHead", entry.popups = Popups()).Sized(0, 0).At(Pin.Top, 0, HEADROOM + HAIR).Loose(),
            entry.statusOrg
        );
    }

    static CanvasGroup Popups()
    {
        const float WIDTH = 290;
        var plate = Skin.DarkPanel.Make().Sized(WIDTH, 0).At(Pin.Bottom).Named("Popups").GameObject;
        var column = plate.Add<ColumnLayout>();
        (column.Padding, column.FillsAcross) = (new Border(Theme.Gap, Theme.Gap, Theme.Gap, Theme.Gap), true);
        plate.Add<SizeFitter>().Height = true;
        KeptOnScreen.AddTo(plate, sides: WIDTH / 2 + Theme.WideGap, top: 0);
        return plate.Add<CanvasGroup>();
    }

    static Text Gain(string text = "") => Label.Of(Theme.Raised with { Size = TextSize.Body }, text).Fitted();

    /// <summary>Without a growth record the place stays empty.</summary>
    public void Initialize(ExpeditionCharacterGrowth? growth)
    {
        IsHurried = false;
        popups.Transform.DestroyChildren();
        popups.Alpha = 0;
        characterRect.DestroyChildren();
        factory.Initialize(Thumbnails.I.DotCharacterThumbnail144x176, ActorAction.ReadyFinish);
        character = growth == null ? null : factory.CreateWithMasterData(CharacterContainer.Get(growth.CharacterId), characterRect);
        raisedStatuses = growth?.RaisedStatuses.ConvertAll(status => $"{status.Key}が{status.Value}アップ！") ?? [];
        baseExp = growth?.BeforeStyleExp ?? 0;
        addedExp = (growth?.AfterStyleExp ?? 0) - baseExp;
        gainedStyleExp.Value = $"+{addedExp.Grouped()}";
        ShowExp(0);
    }

    public void Skip() => IsHurried = isPlateSkipped = true;

    public IEnumerator PlayStatusUpAnimation()
    {
        if (raisedStatuses.Count == 0)
            yield break;
        popups.Alpha = 1;
        StartTask(PlayStatusUpAnimationInternal());
        character?.UICharacter.PlayAnimation(ActorAction.StatusUp, isForce: false);
        MediaManager.I.PlaySE("se_parameter_up");
        float untilRead = BattleConstant.LEVELUP_DELAY_SEC + raisedStatuses.Count * READING_A_LINE;
        yield return Wait.Seconds(SHORTEST);
        isPlateSkipped = false;
        for (float elapsed = SHORTEST; elapsed < (IsHurried ? HURRIED : untilRead) && !isPlateSkipped; elapsed += Time.Delta)
            yield return null;
        popups.FadeTo(0, POPUP_FADE);
    }

    IEnumerator PlayStatusUpAnimationInternal()
    {
        foreach (string status in raisedStatuses)
        {
            var popup = GameObject.Instantiate(statusOrg, popups.GameObject);
            popup.Value = status;
            popup.GameObject.SetActive(true);
            if (!IsHurried)
                yield return Wait.Seconds(POPUP_INTERVAL);
        }
    }

    public IEnumerator PlayGetStyleExpAnimation()
    {
        for (float elapsed = 0; elapsed < DojoConstant.RESULT_GAUGE_TIME && !IsHurried; elapsed += Time.Delta)
        {
            ShowExp((int)MathF.Ceiling(elapsed / DojoConstant.RESULT_GAUGE_TIME * addedExp));
            yield return null;
        }
        ShowExp(addedExp);
    }

    void ShowExp(int counted)
    {
        baseStyleExp.Value = (baseExp + counted).Grouped();
        addedStyleExp.Value = (addedExp - counted).Grouped();
        adding.SetActive(counted < addedExp);
        gainedStyleExp.GameObject.SetActive(counted == addedExp);
    }
}
