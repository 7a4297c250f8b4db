using R3;

namespace Orvane.UI;

/// <summary>How screens write what the player holds and pays.</summary>
public static class Amounts
{
    /// <summary>With commas between thousands, as balances, combat power and the experience in hand are written.</summary>
    public static string Grouped(this long amount) => amount.ToString("#,0");

    public static string Grouped(this int amount) => Grouped((long)amount);

    /// <summary>The label shows the balance now and after every change.</summary>
    public static IDisposable Follow(this Text label, Observable<int> balance) =>
        balance.Subscribe(amount => label.Value = amount.Grouped());

    /// <summary>Red while something is short.</summary>
    public static void MarkShortage(this Text label, bool isShort) =>
        (isShort ? FontMaterials.I.InsufficientResourceAmount : FontMaterials.I.ResourceAmount)?.Apply(label);

    /// <summary>A number without a sign, coloured by how it compares with its border.</summary>
    public static RichTextColoredNumber Compared(this Text label)
    {
        var number = label.Signed("{0:#,0}");
        number.showSign = false;
        return number;
    }

    /// <summary>A small caption and its value, for narrow places.</summary>
    public static RowLayout Line(string caption, out Text value) =>
        Stack.Row(
            Theme.NarrowGap,
            Label.Remark(caption).Fitted(),
            value = Label.Of(Theme.Number with { Size = TextSize.Body }, "", TextAlignment.MiddleRight).Wide(0).Growing()
        );

    /// <summary>An amount that the player holds, on a ticket like those of the header.</summary>
    public static Image Balance(UiPart icon, out Text amount) =>
        Skin
            .HeaderSlot.Make(
                Stack
                    .Across(
                        Theme.NarrowGap,
                        icon,
                        amount = Label.Of(Theme.Number with { Size = TextSize.Body }, "", TextAlignment.MiddleRight).Wide(0).Growing()
                    )
                    .Filling(6, 0, 16)
            )
            .Sized(200, 46);

    public static Image Balance(SkinPiece icon, out Text amount) => Balance(Images.Icon(icon), out amount);

    public static RowLayout Balances(out Text jewels, out Text aurum) =>
        Stack.Shared(Theme.Gap, Balance(Skin.Jewel, out jewels), Balance(Skin.Aurum, out aurum));
}
