/*
 * Holds what both tabs of the present box share: the layout, the count text and the list with its
 * sorting and filtering. A subclass's Initialize calls Follow, which fills the list from the
 * store's present value and refills it for each later one. Rows come from the subclass's
 * CreateItem, and CheckVisiblePresentExist runs after every refill or change of setting. Build
 * must have set scrollView before the list is first used.
 */
using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.UI;
using R3;

namespace Orvane.Home;

/// <summary>One tab of the present box: its count and its sorted list. Only the rows in sight exist, and only while the tab is shown.</summary>
public abstract class PresentBoxAbstract : Component
{
    /// <summary>
    /// Shown as the second number of the count text. Follow doesn't cut a longer list to it.
    /// </summary>
    protected const int RECEIVE_MAX_COUNT = 200,
        HISTORY_MAX_COUNT = 100;

    [Inject]
    protected HomeStore store = null!;

    [Inject]
    protected PresentItem.Factory itemFactory = null!;

    public RichTextFormat storageText = null!;
    public GridScrollView scrollView = null!;

    /// <summary>
    /// Made on first use because scrollView is assigned in Build, after the constructor has run.
    /// </summary>
    protected SortedGrid<SortableFilterablePresent> PresentList =>
        field ??= new(scrollView, null, entry => CreateItem(entry.Present)) { Place = new() };

    internal static T Build<T>(string noneText, string remark)
        where T : PresentBoxAbstract, new()
    {
        var box = Stack.Column(0).Named(typeof(T).Name).Growing().GameObject.Add<T>();
        box.storageText = Label
            .Of(Theme.Number with { Size = TextSize.Body, Color = Theme.Gold }, "", TextAlignment.MiddleRight)
            .Formatted("{0} / {1} 件");
        return box.With(
            Skin.DarkPanel.Make(Stack.Across(Theme.Gap, Label.OnDark(remark).Growing(), box.storageText).Filling(24, 0, 24)).High(56),
            box.scrollView = ListSheet.Rows(HomeParts.ROW_HEIGHT, noneText).Growing()
        );
    }

    /// <summary>Shows the list that the store holds, and every later one until the subscriptions are cleared.</summary>
    public abstract void Initialize(CompositeDisposable totalDisoposable, SortAndFilterConfig config);

    protected abstract PresentItem CreateItem(PresentBox present);

    /// <summary>Runs whenever the presents that pass the filter may have changed.</summary>
    protected virtual void CheckVisiblePresentExist() { }

    /// <summary>
    /// Fills the list at once and returns the subscription for later lists, which the caller must
    /// dispose of. A null held list is shown as an empty one, such as "0 / 200 件".
    /// </summary>
    protected IDisposable Follow(PresentBoxList? held, Observable<PresentBoxList> later, int capacity, SortAndFilterConfig config)
    {
        // Forgotten once per visit and not in RefreshList, so a list that arrives later doesn't
        // reset the place.
        PresentList.Place!.Forget();
        using (LoadingViewManager.I.Show(LoadingType.IconAnimation))
            RefreshList(held ?? new() { PresentBoxes = [] }, config);
        // Later lists take the setting from LoadConfirmed at the time they arrive.
        return later.Subscribe(list => RefreshList(list, config.LoadConfirmed()));

        void RefreshList(PresentBoxList presents, SortAndFilterConfig setting)
        {
            // Counts the whole list, not what passes the filter: 37 presents of which 5 pass still
            // give "37 / 200 件".
            storageText.SetStrings($"{presents.Count}", $"{capacity}");
            PresentList.Show(presents.PresentBoxes.Select(present => new SortableFilterablePresent(null, present)), setting);
            CheckVisiblePresentExist();
        }
    }

    public void SortAndFilter(SortAndFilterConfig config)
    {
        PresentList.Apply(config);
        CheckVisiblePresentExist();
    }

    public void Clear() => PresentList.Clear();
}

/// <summary>The presents that were opened last.</summary>
public sealed class HistoryPresentBox : PresentBoxAbstract
{
    public override void Initialize(CompositeDisposable totalDisoposable, SortAndFilterConfig config) =>
        Follow(store.OpenedPresentList, store.OpenedPresentSubject, HISTORY_MAX_COUNT, config).AddTo(totalDisoposable);

    protected override PresentItem CreateItem(PresentBox present) => itemFactory.Create(present, HomeConstant.PresentType.HISTORY);
}
