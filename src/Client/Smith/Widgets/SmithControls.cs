using System.Globalization;
using Orvane.UI;

namespace Orvane.Smith;

/// <summary>Small parts that several of the blacksmith's screens have.</summary>
static class SmithControls
{
    /// <summary>A caption, the coin and an amount.</summary>
    public static RowLayout AurumLine(string caption, out Text amount) =>
        Stack
            .Across(
                Theme.NarrowGap,
                Label.Remark(caption).Wide(130).Growing(),
                Skin.Aurum.Make().Sized(36, 36),
                amount = Label.Number().Wide(150)
            )
            .High(44);

    /// <summary>The same on a card, with room for a notice on its upper edge.</summary>
    public static Image AurumPlate(string caption, out Text amount) =>
        Skin.GoldPanel.Make(AurumLine(caption, out amount).Filling(24, 0, 24)).High(70);

    public static void ShowAurum(this Text label, int aurum, bool isAffordable = true)
    {
        label.Value = aurum.Grouped();
        label.MarkShortage(!isAffordable);
    }

    /// <summary>A count at the lower edge of a thumbnail.</summary>
    public static void AddCount(ThumbnailBase thumbnail, int count) =>
        thumbnail.With(ThumbnailLook.Words(26, TextAlignment.MiddleRight, $"x{count}").Sized(110, 32).At(Pin.Bottom, 0, 5).Named("Count"));
}

/// <summary>A chosen number between its four buttons: least, one less, one more, most.</summary>
public sealed class CountButtons : Component
{
    public StandardButton resetButton = null!,
        minusButton = null!,
        plusButton = null!,
        maxButton = null!;
    public Text labelNum = null!;

    public static CountButtons Build()
    {
        var row = Stack.Row(8).GameObject.Add<CountButtons>();
        return row.With(
            row.resetButton = Word("リセット").Named("ResetButton"),
            row.minusButton = Buttons.Small(Skin.Minus).Named("MinusButton"),
            row.labelNum = Label.Number().Centered().Wide(64),
            row.plusButton = Buttons.Small(Skin.Plus).Named("PlusButton"),
            row.maxButton = Word("最大").Named("MaxButton")
        );

        static StandardButton Word(string text)
        {
            var button = Buttons.Plain(text).Captioned(out var caption).Sized(124, 68);
            caption.Filling(14, 8, 14).Size = TextSize.Small;
            return button;
        }
    }

    /// <param name="choose">Receives the number that a button asks for.</param>
    public void Show(int count, int least, int most, Action<int> choose)
    {
        labelNum.Value = $"{count}";
        resetButton.Interactable = minusButton.Interactable = count > least;
        plusButton.Interactable = maxButton.Interactable = count < most;
        resetButton.OnClick(() => choose(least));
        minusButton.OnClick(() => choose(count - 1));
        plusButton.OnClick(() => choose(count + 1));
        maxButton.OnClick(() => choose(most));
    }
}
