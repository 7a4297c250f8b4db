namespace Engine;

/// <summary>In which way a filled image grows.</summary>
public enum FillMethod
{
    Horizontal,
    Vertical,
    Radial90,
    Radial180,
    Radial360,
}

/// <summary>
/// The shown part of a filled image. Origins count from the left, or from the bottom, as 0 and 1; radial ones run
/// bottom, right, top, left, and for a quarter bottom left, top left, top right, bottom right.
/// </summary>
public readonly record struct Fill(FillMethod Method, float Amount, int Origin = 0, bool Clockwise = true);
