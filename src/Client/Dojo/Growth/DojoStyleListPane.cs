using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.UI;
using R3;
using SelectType = Orvane.Dojo.DojoConstant.SelectType;

namespace Orvane.Dojo;

/// <summary>Picks the style to enhance, limit-break or awaken. The next pane pages through the styles as they are listed here.</summary>
[PaneManifest(nameof(DojoStyleListPane), "Dojo")]
public sealed class DojoStyleListPane : PaneBase<DojoStyleListPane, DojoStyleListPane.Argument>
{
    public new sealed record Argument(SelectType Type);

    [Inject]
    PlayerDataStore playerDataStore = null!;

    [Inject]
    DojoAction dojoAction = null!;

    [Inject]
    DojoStore dojoStore = null!;

    [Inject]
    Cells cells = null!;

    public GridScrollView gridScrollView = null!;
    public SortAndFilterButton sortFilterButton = null!;

    /// <summary>One for each function: they list other styles.</summary>
    readonly Dictionary<SelectType, ListPlace> places = new()
    {
        [SelectType.Enhance] = new(),
        [SelectType.LimitBreak] = new(),
        [SelectType.SkillAwakening] = new(),
    };

    readonly SerialDisposable disposable = new();
    SortedGrid<SortableFilterableStyle> styleList = null!;
    SelectType currentType;
    bool isSetup;

    public override Header.Mode HeaderMode => Header.Mode.Full;

    public override PaneConstant.PaneType PaneType =>
        currentType switch
        {
            SelectType.LimitBreak => PaneConstant.PaneType.DOJO_STYLE_LIST_LIMIT,
            SelectType.SkillAwakening => PaneConstant.PaneType.DOJO_STYLE_LIST_AWAKENING,
            _ => PaneConstant.PaneType.DOJO_STYLE_LIST_ENHANCE,
        };

    IEnumerable<StyleDetail> ShownStyles => styleList.Shown.Select(entry => entry.PlayerStyle);

    public override Action? OnBack() => () => PaneManager!.ChangePane<DojoTopPane>();

    internal static GameObject Build() =>
        Screens.Page<DojoStyleListPane>(p =>
            [
                p.gridScrollView = ListSheet.Grid(Cells.Labeled, "対象のスタイルがありません").Growing(),
                Foot.Of(p.sortFilterButton = SortAndFilterButton.Make()),
            ]
        );

    protected override void OnCreated() => styleList = new(gridScrollView, sortFilterButton, CreateLabeledThumbnail);

    /// <summary>Until the dojo is left, the styles keep their order and the lists their place.</summary>
    public void BeginVisit()
    {
        foreach (var place in places.Values)
            place.Forget();
    }

    protected override void PanePrepare(Argument argument)
    {
        isSetup = false;
        currentType = argument.Type;
        styleList.Place = places[currentType];
        disposable.Disposable = dojoStore.LatestPartySubject.Subscribe(ShowStyles);
        dojoAction.CheckLatestParty().IfRefusedGoBack(this);
    }

    void ShowStyles(List<int> latestPartyList)
    {
        var entries = playerDataStore.StyleEntries().Where(entry => CanStillGrow(entry.PlayerStyle)).ToList();
        foreach (var style in entries.Select(entry => entry.PlayerStyle))
        {
            style.IsPossible = CheckPossible(style);
            style.IsOrganized = latestPartyList.Contains(style.StyleId);
        }
        var target =
            currentType == SelectType.SkillAwakening ? SortAndFilterConfig.Target.StyleCombatPower : SortAndFilterConfig.Target.StyleLevel;
        styleList.Show(entries, SortAndFilterConfig.Load("dojo_style_list", target));
        SetTargetStyles();
        isSetup = true;
    }

    bool CanStillGrow(StyleDetail style) =>
        currentType switch
        {
            SelectType.LimitBreak => style.MaxLevel != DojoConstant.FINAL_MAX_LEVEL,
            SelectType.SkillAwakening => style.SkillStatuses.Exists(skill => !skill.Mastered || !Awakening.IsAtLastStage(skill)),
            _ => style.Level != DojoConstant.FINAL_MAX_LEVEL,
        };

    bool CheckPossible(StyleDetail style) =>
        currentType switch
        {
            SelectType.LimitBreak => new LimitBreakOffer(playerDataStore, style, count: 1).HasPieces,
            SelectType.SkillAwakening => CheckSkillAwakeningPossible(style),
            _ => CheckEnhancePosssible(style),
        };

    bool CheckEnhancePosssible(StyleDetail style) => playerDataStore.CanEnhance(style);

    bool CheckSkillAwakeningPossible(StyleDetail style) =>
        style.SkillStatuses.Exists(skill => skill.Mastered && Awakening.Next(skill)?.IsAffordable(playerDataStore) == true);

    UiPart CreateLabeledThumbnail(SortableFilterableStyle entry)
    {
        var style = entry.PlayerStyle;
        var cell = cells.Style(style);
        if (style.IsOrganized)
            Helper.AddOrganizedIcon(cell.Thumbnail, style);
        // The upper corner is taken by the party mark.
        if (style.IsPossible)
            Helper.AddPossibleIcon(cell.Thumbnail, style, isArmor: false).At(Pin.BottomRight, 0, 10);
        cell.Thumbnail.DetailOnLongPress(ShownStyles).OnClick(() => ChangePane(style));
        return cell;
    }

    void SetTargetStyles() => dojoAction.SetTargetStyles([.. ShownStyles]);

    void ChangePane(StyleDetail style)
    {
        SetTargetStyles();
        int index = dojoStore.TargetStyles!.IndexOf(style);
        if (currentType == SelectType.LimitBreak)
            PaneManager!.ChangePane<DojoStyleLimitBreakPane, DojoStyleLimitBreakPane.Argument>(new(style.StyleId));
        else if (currentType == SelectType.SkillAwakening)
            PaneManager!.ChangePane<DojoSkillAwakeningPane, DojoSkillAwakeningPane.Argument>(new(index));
        else
            PaneManager!.ChangePane<StyleEnhancePane, StyleEnhancePane.Argument>(new(index));
    }

    public override bool PaneStartDelegate() => isSetup;

    public override void OnPaneFinished()
    {
        disposable.Disposable = null;
        styleList.Clear();
    }

    public override void PrepareArgumentForDebug(Action<Argument> callback) => callback(new(SelectType.Enhance));
}

static class StyleListWay
{
    public static void ChangeToStyleList(this PaneManager panes, SelectType type) =>
        panes.ChangePane<DojoStyleListPane, DojoStyleListPane.Argument>(new(type));
}
