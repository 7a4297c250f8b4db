/*
 * Fills a scroll view with product cards, from either a product list or a daily lineup. Both
 * public Show overloads reduce their entry type to a product id and a limit test, then start the
 * Fill coroutine through the filling slot, which disposes the run before it. Fill picks a template
 * from the master row, lets the caller's delegate initialize the card, and sorts once the cards
 * exist. IsFilled decides whether Fill spreads over frames, and Clear resets it.
 */
using System.Collections;
using Orvane.Manager;
using Orvane.Model.Master;
using Orvane.UI;
using R3;

namespace Orvane.Shop;

/// <summary>The scrolling list of a shop's product cards: the highest priority first, sold-out cards last.</summary>
public sealed class ProductShelf : Component
{
    [Inject]
    Context container = null!;

    public ScrollRect scrollRect = null!;
    public GameObject emptyNotice = null!;

    readonly SerialDisposable filling = new();

    /// <summary>From the first list, which may be empty, until Clear.</summary>
    public bool IsFilled { get; private set; }

    public static ProductShelf Build(float height)
    {
        var scroll = Scroll.Down(height).Named("Shelf");
        var shelf = scroll.GameObject.Add<ProductShelf>();
        shelf.scrollRect = scroll;
        shelf.emptyNotice = Label.Notice("ただいま、並んでいる商品はありません。").Filling().GameObject;
        return shelf.With(shelf.emptyNotice);
    }

    /// <summary>Products with a purchase limit get a card that shows what is left of it.</summary>
    public void Show(IEnumerable<Model.Api.ShopProduct> products, Action<ShopProduct, Model.Api.ShopProduct> initialize) =>
        Show(products, product => product.ProductId, row => row.purchase_limit_count != 0, initialize);

    public void Show(IEnumerable<Model.Api.DailyShopLineup> lineup, Action<ShopProduct, Model.Api.DailyShopLineup> initialize) =>
        Show(lineup, slot => slot.ProductId, _ => false, initialize);

    void Show<T>(
        IEnumerable<T> entries,
        Func<T, int> productId,
        Predicate<Model.Master.ShopProduct> isRestricted,
        Action<ShopProduct, T> initialize
    )
    {
        // Ends the previous run before the new one starts. With the next line alone, Tasks.Run
        // would be evaluated first and the old run disposed after it.
        filling.Disposable = null;
        filling.Disposable = Tasks.Run(Fill(entries, productId, isRestricted, initialize));
    }

    /// <summary>The first list, which its dialog waits for, gets one card a frame. A visible one is replaced at once.</summary>
    IEnumerator Fill<T>(
        IEnumerable<T> entries,
        Func<T, int> productId,
        Predicate<Model.Master.ShopProduct> isRestricted,
        Action<ShopProduct, T> initialize
    )
    {
        scrollRect.Content!.DestroyChildren();
        var cards = new List<ShopProduct>();
        // Null entries and ids without a master row are skipped, so a list made up of these ends
        // with the empty notice.
        foreach (var entry in entries)
            if (entry != null && ShopProductContainer.Get(productId(entry)).OrWarn(productId(entry)) is { } row)
            {
                if (!IsFilled)
                    yield return null;
                string template = isRestricted(row) ? ShopRestrictedProduct.TEMPLATE : ShopProduct.PLAIN_TEMPLATE;
                var card = container.Instantiate(Templates.Get(template)!).Need<ShopProduct>();
                // Must come before the sort below: it loads the master row and sets the sold-out
                // cover that SortPriority and IsSoldOut read.
                initialize(card, entry);
                card.GameObject.SetParent(scrollRect.Content!.GameObject, keepWorld: false);
                cards.Add(card);
            }
        // False sorts before true, and equal cards keep their list order. Priorities 5 (sold out),
        // 3 and 9 end as 9, 3, 5, because moving the cards to the end one by one leaves them in
        // the sorted order.
        foreach (var card in cards.OrderBy(card => card.IsSoldOut()).ThenByDescending(card => card.SortPriority))
            card.Transform.SetAsLastSibling();
        emptyNotice.SetActive(cards.Count == 0);
        // A refresh skips this and so leaves the player's scroll position alone. The flag is set
        // last, so a first run that is cut short still counts as unfilled.
        if (!IsFilled)
            scrollRect.VerticalPosition = ShopConstant.DIALOG_SCROLL_TOP;
        IsFilled = true;
    }

    protected override void OnDestroyed() => filling.Dispose();

    public void Clear()
    {
        // The run is stopped first, so that it cannot add cards after the content has been
        // emptied.
        filling.Disposable = null;
        scrollRect.Content!.DestroyChildren();
        IsFilled = false;
    }
}
