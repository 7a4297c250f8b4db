/*
 * Lets a purchase dialog choose a count and shows currency and stock before and after it. Build
 * creates the parts, and Initialize then ties them to the caller's amount property, so that each
 * change of the count runs Refresh, which rewrites the "after" texts and IsSufficient.
 */
using Orvane.UI;
using R3;

namespace Orvane.Dojo;

/// <summary>Chooses how many of something to buy, from one up to what is affordable and fits.</summary>
public sealed class MultiplePurchaseParts : Component
{
    /// <param name="maxStock">How many more may be held.</param>
    public sealed record RequireInfo(int price, int beforeCurrency, int beforeStock, ReactiveProperty<int> amount, int maxStock)
    {
        /// <summary>
        /// With 1000 to spend, a price of 300 and room for 2, this is min(3, 2) = 2. It is 0 when
        /// not even one is affordable. The price must not be zero, as the integer division would
        /// throw.
        /// </summary>
        public int Most => Math.Min(beforeCurrency / price, maxStock);
    }

    public Text beforeCurrencyText = null!,
        afterCurrencyText = null!,
        beforeStockText = null!,
        afterStockText = null!;
    public CountChooser chooser = null!;

    /// <summary>Whether the chosen number is affordable.</summary>
    public bool IsSufficient { get; private set; } = true;

    public static MultiplePurchaseParts Build(string currency)
    {
        var parts = Stack.Column(Theme.WideGap).GameObject.Add<MultiplePurchaseParts>();
        return parts.With(
            parts.chooser = CountChooser.Build(),
            Frame.Inset(
                Row.Spending(currency, out parts.beforeCurrencyText, out parts.afterCurrencyText),
                Row.BeforeAfter("所持数", out parts.beforeStockText, out parts.afterStockText)
            )
        );
    }

    public void Initialize(CompositeDisposable totalDisposable, RequireInfo info)
    {
        beforeCurrencyText.Value = info.beforeCurrency.Grouped();
        beforeStockText.Value = info.beforeStock.Grouped();
        chooser.Initialize(info.amount, info.Most).AddTo(totalDisposable);
        // Subscribing runs Refresh at once with the current count, so the "after" texts need no
        // first change. The caller's disposable ends this and the chooser's binding.
        info.amount.Subscribe(count => Refresh(info, count)).AddTo(totalDisposable);
    }

    void Refresh(RequireInfo info, int count)
    {
        // At 1000, four pieces at 300 leave -200: IsSufficient turns false and the text shows 0.
        int rest = info.beforeCurrency - count * info.price;
        IsSufficient = rest >= 0;
        afterCurrencyText.Value = Math.Max(0, rest).Grouped();
        afterStockText.Value = (info.beforeStock + count).Grouped();
    }
}
