/*
 * Pages through a player's parties for one area and reports the party on show to whoever set
 * ScrollAddAction. Build makes the pager and its buttons; Initialize then hands over the parties,
 * after which the pager calls OnInitializePage to fill pages. The display mode is shared state: it
 * is read when a page is filled and pushed to existing pages when toggled.
 */
using Orvane.UI;
using R3;

namespace Orvane.Quest;

/// <summary>Turns through the player's parties, shown as dot figures or as the styles' pictures.</summary>
public sealed class QuestPartySelectDialogScrollRect : Component, IInitializePageHandler
{
    public HorizontalDraggableScrollRect pager = null!;
    public StandardButton switchDisplayButton = null!;

    readonly SerialDisposable paging = new();
    List<Model.Party> list = [];
    int areaId;

    public bool IsDotDisplay { get; private set; } = true;
    public int SelectIndex => pager.CurrentIndex.Value;

    /// <summary>Told the number, name and combat power of the party that is shown.</summary>
    public Action<int, string, int>? ScrollAddAction { get; set; }

    internal static QuestPartySelectDialogScrollRect Build(float width)
    {
        var page = QuestPartySelectDialogScrollContent.Build(width);
        var pager = Pages.Make<HorizontalDraggableScrollRect>(page).High(page.Rect.Height + 62);
        var parties = pager.GameObject.Add<QuestPartySelectDialogScrollRect>();
        parties.pager = pager;
        // Below the figures, which fill the page's width.
        pager.arrowL!.At(Pin.Bottom, -200);
        pager.arrowR!.At(Pin.Bottom, 200);
        pager.pager!.At(Pin.Bottom, 0, 16);
        parties.switchDisplayButton = Buttons
            .Icon(Skin.Auto)
            .Sized(60, 58)
            .At(Pin.BottomRight, 0, 6)
            .Named("SwitchDisplayButton")
            .With(Label.Small("表示").Centered().Sized(60, 24).At(Pin.Bottom, 0, -20));
        return parties.With(parties.switchDisplayButton);
    }

    /// <summary>
    /// The list, area and display mode are stored first because OnInitializePage reads them once
    /// the pager fills its pages.
    /// </summary>
    public void Initialize(List<Model.Party> list, int index, int areaId)
    {
        (this.list, this.areaId, IsDotDisplay) = (list, areaId, true);
        switchDisplayButton.OnClick(ToggleDisplay);
        // Drops the subscription of an earlier call, whose closure still holds the old list,
        // before the pager's index moves.
        paging.Disposable = null;
        // Five figures take half a frame to make.
        pager.FillsNeighboursLater = true;
        pager.Initialize(list.Count, index);
        // Subscribing also reports the current party at once, so ScrollAddAction has to be set
        // before Initialize to hear it. Index 0 is reported as number 1.
        paging.Disposable = pager.CurrentIndex.Subscribe(i => ScrollAddAction?.Invoke(i + 1, list[i].Name, list[i].CombatPower));
    }

    public void ToggleDisplay()
    {
        IsDotDisplay = !IsDotDisplay;
        foreach (var page in pager.AllPage)
            page.Content.Need<QuestPartySelectDialogScrollContent>().SwitchDisplay(IsDotDisplay);
    }

    public void OnInitializePage(ScrollablePage page)
    {
        // Pages filled after a toggle take the current mode here, since ToggleDisplay reaches just
        // the pages that exist at that moment.
        var content = page.Content.Need<QuestPartySelectDialogScrollContent>();
        content.Initialize(list[page.Index], areaId);
        content.SwitchDisplay(IsDotDisplay);
    }

    protected override void OnDestroyed() => paging.Dispose();
}
