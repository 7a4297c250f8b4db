using System.Numerics;
using Orvane.Model.Api;

namespace Orvane.UI;

/// <summary>A cell of a list, and the thumbnail in it, which takes overlays and touches.</summary>
public readonly record struct Cell(GameObject Root, ThumbnailBase Thumbnail)
{
    public static implicit operator UiPart(Cell cell) => cell.Root;
}

/// <summary>Makes the usual list cell of each kind of thing that the player owns. Inject it in place of the single factories.</summary>
public sealed class Cells(
    LabeledThumbnailFactory labeled,
    StyleThumbnailFactory styles,
    WeaponThumbnailFactory weapons,
    ArmorThumbnailFactory armors,
    AccessoryThumbnailFactory accessories,
    FormationThumbnailFactory formations
)
{
    /// <summary>The size of a square thumbnail with its name below: styles, weapons, formations, items.</summary>
    public static readonly Vector2 Labeled = new(LabeledThumbnail.WIDTH, LabeledThumbnail.HEIGHT);

    /// <summary>The size of a thumbnail with its name and values beside the picture: armours and accessories.</summary>
    public static readonly Vector2 Wide = new(220, WideThumbnail.HEIGHT);

    public Cell Style(StyleDetail record)
    {
        styles.Initialize(Thumbnails.I.StyleThumbnail128x128);
        return WithLabel(place => styles.CreateWithPlayerData(record, place));
    }

    public Cell Weapon(WeaponDetail record)
    {
        weapons.Initialize(Thumbnails.I.WeaponThumbnail128x128);
        return WithLabel(place => weapons.CreateWithPlayerData(record, place));
    }

    public Cell Formation(FormationRef record)
    {
        formations.Initialize(Thumbnails.I.FormationThumbnail128x128);
        return WithLabel(place => formations.CreateWithPlayerData(record, place));
    }

    public Cell Armor(ArmorDetail record)
    {
        armors.Initialize(Thumbnails.I.ArmorThumbnail230x80);
        return Alone(armors.CreateWithPlayerData(record)!);
    }

    public Cell Accessory(AccessoryRef record)
    {
        accessories.Initialize(Thumbnails.I.AccessoryThumbnail230x80);
        return Alone(accessories.CreateWithPlayerData(record)!);
    }

    /// <summary>Any other square thumbnail with its name below.</summary>
    public Cell WithLabel(Func<RectTransform, ThumbnailBase?> create)
    {
        labeled.Initialize(Thumbnails.I.ListItem.LabeledThumbnail);
        var cell = labeled.Create(create)!;
        return new(cell.GameObject, cell.Thumbnail!);
    }

    static Cell Alone(ThumbnailBase thumbnail) => new(thumbnail.GameObject, thumbnail);
}

static class LabeledLists
{
    /// <summary>Gives the grid cells for so many labelled thumbnails.</summary>
    /// <returns>Whether there is only one, which then has room for its whole name.</returns>
    public static bool FitLabeled(this GridLayout grid, int count)
    {
        grid.CellSize = count == 1 ? Cells.Labeled with { X = LabeledThumbnail.ALONE } : Cells.Labeled;
        return count == 1;
    }

    /// <summary>Fills a dialog's list with labelled thumbnails. One alone stands in the middle, with its whole name.</summary>
    public static void ShowLabeled<T>(this GridScrollView list, IReadOnlyList<T> things, Func<T, Cell> make)
    {
        bool isAlone = list.content.Need<GridLayout>().FitLabeled(things.Count);
        list.Show(things, one =>
        {
            var cell = make(one);
            if (isAlone)
                cell.Root.Need<LabeledThumbnail>().WriteWholeName();
            return cell;
        });
    }
}
