using System.Numerics;

namespace Orvane.Home;

/// <summary>Where one person of the town walks about.</summary>
public sealed class WalkArea : Component
{
    List<RectTransform> Rects => field ??= [.. AllInChildren<RectTransform>(true).Where(rect => rect != Transform)];

    public Vector3 StartPosition => Transform.LocalPosition;

    /// <summary>A new random point each time.</summary>
    public Vector2 TargetPosition
    {
        get
        {
            var rect = Rects[Randomness.Range(0, Rects.Count)];
            var (place, size) = (rect.Position, rect.Size);
            return new(place.X - size.X / 2 + Randomness.Range(0, size.X), place.Y + size.Y / 2 - Randomness.Range(0, size.Y));
        }
    }
}

/// <summary>Gives everybody an area of their own.</summary>
public sealed class WalkAround : Component
{
    public List<WalkArea> walkAreaList = [];

    List<int> walkAreaIndexList = [];

    public void Initialize() => walkAreaIndexList = [.. Enumerable.Range(0, walkAreaList.Count)];

    /// <summary>With more people than areas, some share one.</summary>
    public WalkArea GetRandom()
    {
        if (walkAreaIndexList.Count == 0)
            Initialize();
        int drawn = Randomness.Range(0, walkAreaIndexList.Count);
        var area = walkAreaList[walkAreaIndexList[drawn]];
        walkAreaIndexList.RemoveAt(drawn);
        return area;
    }
}
