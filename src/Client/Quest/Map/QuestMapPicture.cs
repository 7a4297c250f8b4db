using System.Numerics;
using Orvane.Manager;

namespace Orvane.Quest;

/// <summary>The picture of a world map, around its own middle. Its tiles lie in a bundle of their own, row by row from the upper left.</summary>
public sealed class QuestMapPicture : Component
{
    public int map,
        columns = 1;

    public bool IsLoaded { get; private set; }

    protected override void OnStarted() =>
        AssetBundleManager.I.Take(this, string.Format(AssetConstant.QUEST_MAP_ASSET_BUNDLE, map), handle =>
        {
            for (int part = 0; part < AssetConstant.QUEST_MAP_CUT_COUNT; part++)
                Lay(part, handle.Get<Sprite>(string.Format(AssetConstant.QUEST_MAP_PARTS_NAME, part)));
            IsLoaded = true;
        });

    void Lay(int part, Sprite? picture)
    {
        if (picture == null)
            return;
        var size = picture.Rect.Size / picture.PixelsPerUnit;
        int rows = AssetConstant.QUEST_MAP_CUT_COUNT / columns;
        var place = new Vector2(size.X * (part % columns - (columns - 1) / 2f), size.Y * ((rows - 1) / 2f - part / columns));
        Put(picture, place);
        if (part % columns == columns - 1)
            ExtendSea(picture, place + new Vector2(size.X / 2, 0));
    }

    /// <summary>The camera looks to the right of a symbol, and so past the map's edge. The outermost strip of sea is mirrored out there.</summary>
    void ExtendSea(Sprite tile, Vector2 edge)
    {
        const int STRIP = 28,
            STRIPS = 7;
        var area = new Rect(tile.Rect.X + tile.Rect.Width - STRIP, tile.Rect.Y, STRIP, tile.Rect.Height);
        var strip = new Sprite("Sea", tile.Texture, area) { PixelsPerUnit = tile.PixelsPerUnit };
        for (int i = 0; i < STRIPS; i++)
            Put(strip, edge + new Vector2((i + 0.5f) * STRIP / tile.PixelsPerUnit, 0)).FlipX = i % 2 == 0;
    }

    SpriteRenderer Put(Sprite picture, Vector2 place)
    {
        var piece = new GameObject(picture.Name).SetParent(GameObject, false).Add<SpriteRenderer>();
        piece.Sprite = picture;
        piece.Transform.LocalPosition = new Vector3(place, 0);
        return piece;
    }
}
