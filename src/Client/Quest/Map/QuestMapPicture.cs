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
        AssetBundleManager
            .I.LoadAsync(string.Format(AssetConstant.QUEST_MAP_ASSET_BUNDLE, map))
            .OnCompleted(handle =>
            {
                if (this.IsAlive())
                    for (int part = 0; part < AssetConstant.QUEST_MAP_CUT_COUNT; part++)
                        Lay(part, handle.Get<Sprite>(string.Format(AssetConstant.QUEST_MAP_PARTS_NAME, part)));
                IsLoaded = true;
                handle.Release();
            });

    void Lay(int part, Sprite? picture)
    {
        if (picture == null)
            return;
        var tile = new GameObject(picture.Name);
        tile.SetParent(GameObject, false);
        tile.Add<SpriteRenderer>().Sprite = picture;
        var size = picture.Rect.Size / picture.PixelsPerUnit;
        int rows = AssetConstant.QUEST_MAP_CUT_COUNT / columns;
        tile.Transform.LocalPosition = new Vector3(
            size.X * (part % columns - (columns - 1) / 2f),
            size.Y * ((rows - 1) / 2f - part / columns),
            0
        );
    }
}
