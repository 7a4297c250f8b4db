using Orvane.Model;

namespace Orvane.UI;

using Element = SortConfig.Element;

/// <summary>The wide form of armour and accessories for lists: picture at the left, name and values beside it.</summary>
static class WideThumbnail
{
    public const float WIDTH = 230,
        HEIGHT = 80,
        WORDS_LEFT = 72;

    public static ThumbnailBackground.BackgroundSprites Grounds { get; } =
        new()
        {
            RareSS = Skin.WideGroundSS.Sprite,
            RareS = Skin.WideGroundS.Sprite,
            RareA = Skin.WideGroundA.Sprite,
            RareB = Skin.WideGroundB.Sprite,
            RareC = Skin.WideGroundC.Sprite,
        };

    public static RectTransform Face(out Image background, out Image icon, out Image frame, out Image rarity, out Text name)
    {
        background = Skin.WideGroundC.Make().Filling(5, 5, 5, 5).Named("Ground");
        icon = GameObject.Ui("Icon").Add<Image>().Sized(62, 62).At(0, 0.5f, 9);
        frame = Skin.ThumbnailC.Make().Filling().Named("Frame");
        rarity = ThumbnailLook.Mark("Rarity", 32).At(0, 1, 2, -2);
        name = ThumbnailLook.Words(20, TextAlignment.MiddleLeft).Sized(146, 28).At(0, 1, WORDS_LEFT, -16);
        // Some names are twice as long.
        name.Overflow = TextOverflow.Ellipsis;
        return Stack.Free("Face", background, icon, frame, rarity, name).Filling();
    }

    /// <summary>The value that the list is sorted by, in the place of the level.</summary>
    public static RowLayout SortLine(out Text label, out Text value)
    {
        var line = Stack.Row(
            6,
            label = ThumbnailLook.Words(20, TextAlignment.MiddleLeft).Sized(76, 26),
            value = ThumbnailLook.Words(20, TextAlignment.MiddleRight).Sized(60, 26)
        );
        return line.Sized(142, 26).At(0, 0, WORDS_LEFT, 8);
    }

    /// <summary>What a piece adds, when a list is sorted by that: its name and the value.</summary>
    public static void ShowSortValue<T>(Element element, T piece, Text label, Text value)
        where T : IStatusEffect, IAttributeResistance, IStateResistance
    {
        (string Name, int Value)? shown =
            element.ToAdded() is { } status ? (status.ToDisplayName(), piece.GetAdd(status))
            : element.ToAttribute() is { } attribute ? (attribute.ToDisplayName(), piece.GetResist(attribute))
            : element.ToState() is { } state ? (state.ToDisplayName(), piece.GetResist(state))
            : null;
        if (shown is { } one)
            (label.Value, value.Value) = (one.Name, one.Value.ToString());
    }
}
