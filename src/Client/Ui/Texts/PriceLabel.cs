namespace Orvane.UI;

/// <summary>A price: the currency's icon and the amount, in red when the player can't afford it.</summary>
public sealed class PriceLabel : Component
{
    public Image icon = null!;
    public Text amount = null!;

    public static PriceLabel Make(SkinPiece money, long price = 0)
    {
        var (icon, amount) = (money.Make().Sized(38, 38), Label.Of(Theme.Body).Fitted());
        var label = Stack.Row(8, icon, amount).Named("Price").GameObject.Add<PriceLabel>();
        (label.icon, label.amount) = (icon, amount);
        label.Show(price);
        return label;
    }

    public void Show(long price, bool isAffordable = true, string unit = "")
    {
        amount.Value = price.Grouped() + unit;
        amount.Color = isAffordable ? Theme.Ink : Theme.Loss;
    }
}
