namespace Engine;

/// <summary>Has a colour that tweens and clips may change.</summary>
public interface IColored
{
    Color Color { get; set; }
}

/// <summary>Fades as a whole, with all below it.</summary>
public interface IFaded
{
    float Alpha { get; set; }
}

/// <summary>Is shown to a part: gauges and filled images.</summary>
public interface IFilled
{
    float FillAmount { get; set; }
}

/// <summary>Shows a sprite.</summary>
public interface IPictured
{
    Sprite? Sprite { get; set; }
}
