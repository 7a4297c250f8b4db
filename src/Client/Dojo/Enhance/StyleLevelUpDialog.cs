using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.UI;
using R3;
using IEnumerator = System.Collections.IEnumerator;

namespace Orvane.Dojo;

/// <summary>Shows a style's level, power and rates before and after an enhancement, then whatever the new levels have unlocked.</summary>
[DialogManifest("Dojo/StyleLevelUpDialog")]
public sealed class StyleLevelUpDialog : DialogBase<StyleLevelUpDialog, StyleLevelUpDialog.Argument, bool>
{
    public sealed record Argument(StyleEnhanceResult Result, Action? onClose = null);

    const float BEFORE_CARDS = 2;

    [Inject]
    DialogManager dialogManager = null!;

    [Inject]
    PlayerDataStore playerDataStore = null!;

    public StylePicture styleImage = null!;
    public StandardButton button = null!;
    public Text beforeCombatPower = null!,
        afterCombatPower = null!;
    public LevelUpPanel levelUpPanel = null!;

    StyleLevelUpSubDialog.Argument cards = null!;

    bool IsClosable => button.GameObject.ActiveSelf;

    public override bool ClosableOnBackgroundTouch => IsClosable;

    public override Action? OnBack() =>
        () =>
        {
            if (IsClosable)
                Close();
        };

    [Template]
    static GameObject Build() =>
        Frame.FullDialog<StyleLevelUpDialog>(
            d => [d.BuildScene(), d.button = Buttons.Main("OK").At(Pin.Bottom, 0, 20)],
            DialogMotions.Fading
        );

    Animator BuildScene()
    {
        levelUpPanel = LevelUpPanel.Build(Row.BeforeAfter("戦闘力", out beforeCombatPower, out afterCombatPower));
        var scene = Stack.Free(
            "Scene",
            Stagecraft.Rays(Theme.Gold.WithAlpha(0.55f), 1500).Moved(0, 220).Spinning(30),
            Stagecraft.Glow(Theme.Apricot, 900).Moved(0, 220),
            Stagecraft.Group("Style", styleImage = StylePicture.Build(AssetConstant.STYLE_ASSET_FILE, 576, 1024).Moved(0, 110)),
            Stagecraft.Headline("LEVEL UP!").Moved(0, 560),
            Stagecraft.Group("Values", levelUpPanel.Wide(680).At(Pin.Bottom, 0, 120)).Filling(),
            Sparks.Burst("Burst", speed: 1900).Moved(0, 540)
        );
        return scene
            .Filling()
            .Untouchable()
            .Animated(
                new Clip("levelUp")
                    .Scale("Style", (0, 1.2f), (0.6f, 1, Ease.OutCubic))
                    .Stamp("Headline", 0.4f)
                    .During("Burst", 0.4f, 1.9f)
                    .FadeIn("Values", 0.5f)
                    .MoveY("Values", (0.5f, -80), (0.85f, 0, Ease.OutBack))
            );
    }

    protected override void DialogPrepare(Argument argument)
    {
        // Its OK lies where the cards before it are tapped away, and costs nothing.
        EarlyTouch.Lost = FollowingTaps.One;
        var result = argument.Result;
        var before = playerDataStore.GetStyledCharacter(result.Before);
        var after = playerDataStore.GetStyledCharacter(result.After);
        button.GameObject.SetActive(false);
        beforeCombatPower.Value = before.CombatPower.Grouped();
        afterCombatPower.Value = after.CombatPower.Grouped();
        levelUpPanel.SetParameter(result.Before, result.After);
        styleImage.Show(result.Before.StyleId);
        cards = new()
        {
            StyleId = result.After.StyleId,
            StatusBonusIds = GetBonusStatusIds(before.Style, after.Style),
            AbilityGetIds = GetAblityGetIds(before.Style, after.Style),
            AbilityGradeUpIds = GetAblityGradeUpIds(),
            BeforeMasterLevelExp = result.BeforeMasterLevelExp,
            AfterMasterLevelExp = result.AfterMasterLevelExp,
        };
        levelUpPanel.Explain(cards.StatusBonusIds.Select(static id => StyleBonusContainer.Get(id)!));
    }

    /// <summary>Bonuses that release or upgrade an ability are told by the ability's own card.</summary>
    static List<int> GetBonusStatusIds(Model.Style before, Model.Style after) =>
        [
            .. after
                .BonusList.Where((bonus, i) => bonus.IsUnlocked && !before.BonusList[i].IsUnlocked)
                .Select(bonus => bonus.MasterBonus)
                .Where(row => row.style_bonus_type is < StyleBonusType.AbilityRelease1 or > StyleBonusType.AbilityUpgrade3)
                .Select(row => row.id),
        ];

    static List<int> GetAblityGetIds(Model.Style before, Model.Style after) =>
        [
            .. after
                .AbilityList.Where((ability, i) => ability.IsMastered && before.AbilityList.ElementAtOrDefault(i)?.IsMastered != true)
                .Select(ability => ability.PlayerAbility.AbilityId),
        ];

    /// <summary>An upgraded ability is told as one that was gained.</summary>
    static List<(int Before, int After)> GetAblityGradeUpIds() => [];

    protected override bool DialogStartDelegate() => styleImage.IsLoaded;

    protected override void DialogStart()
    {
        MediaManager.I.PlaySE("se_enhancement_words");
        button.OnClick(Close);
        if (cards is { StatusBonusIds: [], AbilityGetIds: [], AbilityGradeUpIds: [] })
            StartTask(OfferEnd()).AddTo(UntilClosed);
        else
            StartTask(OpenCards()).AddTo(UntilClosed);
    }

    IEnumerator OfferEnd()
    {
        yield return Wait.UnscaledSeconds(TapPause.REACTION);
        button.GameObject.SetActive(true);
    }

    /// <summary>A tap calls them at once.</summary>
    IEnumerator OpenCards()
    {
        for (float elapsed = 0; elapsed < BEFORE_CARDS && !Hurry.IsTouched(this); elapsed += Time.Delta)
            yield return null;
        dialogManager.OpenDialog<StyleLevelUpSubDialog, StyleLevelUpSubDialog.Argument>(cards);
        button.GameObject.SetActive(true);
    }

    protected override void OnClosed()
    {
        base.OnClosed();
        styleImage.Clear();
        Arg.onClose?.Invoke();
    }

    public override void PrepareArgumentForDebug(Action<Argument> callback)
    {
        var style = playerDataStore.StyleList.MaxBy(style => style.Level)!;
        callback(new(new() { Before = StyleDetail.NewMinLevelStyle(style.StyleId), After = style }));
    }
}
