using System.Numerics;
using Orvane.Flux;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.UI;

namespace Orvane;

/// <summary>The player's styles of one character.</summary>
public sealed class CharacterStyles : Component
{
    [Inject]
    PlayerDataStore playerDataStore = null!;

    [Inject]
    LabeledThumbnailFactory labeledThumbnailFactory = null!;

    [Inject]
    StyleThumbnailFactory thumbnailFactory = null!;

    public ScrollRect scrollRect = null!;

    public static CharacterStyles Make(float height)
    {
        var grid = GameObject.Ui("Grid").Add<GridLayout>();
        (grid.CellSize, grid.Spacing) = (new Vector2(132, 158), new Vector2(8));
        grid.Padding = new Border(0, 0, 0, ThumbnailLook.Headroom);
        grid.GameObject.Add<SizeFitter>().Height = true;
        var scroll = Scroll.Down(height, grid);
        var styles = scroll.GameObject.Add<CharacterStyles>();
        styles.scrollRect = scroll;
        return styles;
    }

    GameObject Grid => scrollRect.Content!.Child(0);

    public void Initialize(CharacterDetail record)
    {
        Clear();
        labeledThumbnailFactory.Initialize(Thumbnails.I.ListItem.LabeledThumbnail);
        thumbnailFactory.Initialize(Thumbnails.I.StyleThumbnail128x128);
        var owned = playerDataStore.StyleList.FindAll(style => StyleContainer.Get(style.StyleId)?.character_id == record.CharacterId);
        foreach (var style in owned)
            labeledThumbnailFactory.Create(place => thumbnailFactory.CreateWithPlayerData(style, place)?.DetailOnTap(owned), Grid);
    }

    public void Clear() => Grid.Transform.DestroyChildren();
}
