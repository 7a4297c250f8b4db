/*
 * Shows a number as text whose look depends on how it compares with a border value. The two sealed
 * subclasses fix the number type and pass their values to Show, which picks the font material
 * first and then writes the text. SetInvalidValue bypasses the comparison.
 */
using System.Globalization;
using System.Numerics;

namespace Orvane.UI;

/// <summary>A number whose colour tells whether it lies above or below another one.</summary>
public abstract class ColoredValue<T> : Component
    where T : struct, INumber<T>
{
    public T border;
    public bool showSign = true,
        changePlusColor = true,
        hideWhenEqualBorder;
    public string format = "{0}";

    /// <summary>In place of the shared looks of numbers.</summary>
    public FontMaterial? plus,
        minus,
        zero;

    Text Label => field ??= Need<Text>();

    protected void Show(T value)
    {
        // The look depends on border but the plus sign on zero: with border 10, a value of 5 gets
        // the minus look and still reads "+5".
        var fonts = FontMaterials.I;
        (
            value < border ? minus ?? fonts.NumberMinus
            : value > border && changePlusColor ? plus ?? fonts.NumberPlus
            : zero ?? fonts.NumberZero
        )?.Apply(Label);
        // Without showSign -5 reads "5"; Abs throws for int.MinValue.
        string digits = (showSign ? value : T.Abs(value)).ToString(null, CultureInfo.InvariantCulture);
        Label.Value =
            hideWhenEqualBorder && value == border
                ? ""
                : string.Format(CultureInfo.InvariantCulture, format, showSign && value > T.Zero ? "+" + digits : digits);
    }

    /// <summary>For what has no number.</summary>
    public void SetInvalidValue(string text)
    {
        (zero ?? FontMaterials.I.NumberZero)?.Apply(Label);
        Label.Value = text;
    }
}

public sealed class RichTextColoredNumber : ColoredValue<int>
{
    public void SetNumber(int number) => Show(number);
}

public sealed class RichTextColoredFloat : ColoredValue<float>
{
    public void SetValue(float number) => Show(number);
}
