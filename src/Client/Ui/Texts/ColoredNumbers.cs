using System.Globalization;
using System.Numerics;

namespace Orvane.UI;

/// <summary>A number whose colour shows whether it is above or below a reference value.</summary>
public abstract class ColoredValue<T> : Component
    where T : struct, INumber<T>
{
    public T border;

    /// <summary>Off shows the magnitude alone.</summary>
    public bool showSign = true;
    public bool changePlusColor = true;
    public string format = "{0}";

    /// <summary>In place of the shared looks of numbers.</summary>
    public FontMaterial? plus,
        minus,
        zero;

    public Text Label => field ??= Need<Text>();

    public void SetBorder(T border) => this.border = border;

    public void SetColor(T value)
    {
        if (value > border)
            Positive();
        else if (value < border)
            Negative();
        else
            Normal();
    }

    public void Positive() => (changePlusColor ? plus ?? FontMaterials.I.NumberPlus : zero ?? FontMaterials.I.NumberZero)?.Apply(Label);

    public void Negative() => (minus ?? FontMaterials.I.NumberMinus)?.Apply(Label);

    public void Normal() => (zero ?? FontMaterials.I.NumberZero)?.Apply(Label);

    /// <summary>For what has no number.</summary>
    public void SetInvalidValue(string text)
    {
        Normal();
        Label.Value = text;
    }

    protected bool HasPlus(T value) => showSign && value > T.Zero;

    protected T Shown(T value) => showSign ? value : T.Abs(value);

    protected string Formatted(object value) => string.Format(CultureInfo.InvariantCulture, format, value);
}

/// <summary>A whole number. Its plus stands right before the digits: "x+3".</summary>
public sealed class RichTextColoredNumber : ColoredValue<int>
{
    public bool hideWhenEqualBorder;

    public void SetNumber(int number)
    {
        SetColor(number);
        Label.Value = hideWhenEqualBorder && number == border ? "" : Formatted(HasPlus(number) ? new WithPlus(number) : Shown(number));
    }

    /// <summary>Still takes numeric formats, which a string would ignore.</summary>
    sealed class WithPlus(int number) : IFormattable
    {
        public string ToString(string? format, IFormatProvider? provider) => "+" + number.ToString(format, provider);
    }
}

/// <summary>A fraction. Its plus stands before the whole text: "+x3".</summary>
public sealed class RichTextColoredFloat : ColoredValue<float>
{
    public void SetValue(float number)
    {
        SetColor(number);
        Label.Value = (HasPlus(number) ? "+" : "") + Formatted(Shown(number));
    }
}
