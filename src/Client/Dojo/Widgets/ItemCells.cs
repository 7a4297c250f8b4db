using Orvane.Model;
using Orvane.Model.Master;
using Orvane.UI;

namespace Orvane.Dojo;

/// <summary>Thumbnails of items that open their details on a tap.</summary>
public sealed class ItemCells(Cells cells, RewardThumbnails thumbnails)
{
    /// <summary>With the item's name below.</summary>
    public Cell Labeled(RewardType type, int id, int quantity, RectTransform parent)
    {
        var cell = cells.WithLabel(place => thumbnails.CreateItem(type, id, quantity, place));
        cell.Root.SetParent(parent.GameObject, false);
        return cell;
    }

    /// <summary>In place of what the parent held.</summary>
    public void Alone(RewardType type, int id, RectTransform parent)
    {
        parent.DestroyChildren();
        thumbnails.CreateItem(type, id, 1, parent);
    }
}
