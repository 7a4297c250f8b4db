using System.Numerics;

namespace Engine;

/// <summary>The sheet that a puppet's parts are cut from.</summary>
public sealed class CellMap
{
    public string Name = "";

    /// <summary>In pixels.</summary>
    public float Width,
        Height;
    public Sprite[] Cells = [];
}

/// <summary>One piece of paper, held by another one or by the puppet itself.</summary>
public sealed class PuppetPiece
{
    public string Name = "",
        Parent = "";
    public Sprite? Cell;

    /// <summary>From the parent's pin, in pixels.</summary>
    public Vector2 Place;
    public float Angle;

    /// <summary>Adds its light instead of covering.</summary>
    public bool IsLight;
}

/// <summary>
/// A figure of paper pieces and its movements. Pieces are drawn in their order, clips move them by name, the first clip is
/// played by itself. One unit is one pixel: cells are made with one pixel per unit.
/// </summary>
public sealed class PuppetProject : Asset
{
    public List<CellMap> CellMaps = [];
    public List<PuppetPiece> Pieces = [];
    public List<Clip> Clips = [];
}
