using System.Globalization;

namespace Orvane;

public static class ColorUtils
{
    /// <summary>Reads 0xRRGGBB, or 0xRRGGBBAA when the number is larger than that.</summary>
    public static Color GetRGBAColor(uint col) => col < 0x1000000 ? Color.Hex(col) : Color.Hex(col >> 8, (col & 255) / 255f);

    /// <summary>Hexadecimal digits without a prefix; anything else is black.</summary>
    public static Color GetRGBAColor(string colStr) =>
        uint.TryParse(colStr, NumberStyles.HexNumber, CultureInfo.InvariantCulture, out uint col) ? GetRGBAColor(col) : Color.Black;
}

public static class FloatExtensions
{
    /// <summary>Truncates to this many decimals, toward zero.</summary>
    public static float ToRoundDown(this float self, int digit)
    {
        double places = Math.Pow(10, digit);
        return (float)(Math.Truncate(places * self) / places);
    }
}

public static class ComponentExtenstion
{
    /// <summary>The component; its absence is logged.</summary>
    public static T? GetRequiredComponent<T>(this GameObject self)
        where T : class
    {
        var found = self.Get<T>();
        if (found == null)
            Log.Warning($"Expected to find component of type {typeof(T).Name} but found none: {self.Path}");
        return found;
    }

    public static T? GetRequiredComponent<T>(this Transform self)
        where T : class => self.GameObject.GetRequiredComponent<T>();
}
