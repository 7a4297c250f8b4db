namespace Orvane.UI;

/// <summary>The theatre's pelmet at the top of the screen and the board at its foot.</summary>
public static class Bars
{
    public static Image Header(params ReadOnlySpan<UiPart> slots)
    {
        var row = Stack.Row(10, slots).Sized(612, 50).At(0, 1, 98, -20);
        row.Alignment = TextAlignment.MiddleLeft;
        return Skin.Header.Make(row).At(0.5f, 1);
    }

    /// <summary>The player's rank, at the header's left end.</summary>
    public static Image Rank(out Text rank) =>
        Skin.RankSeal.Make(
            Label.Of(Theme.Small with { Size = 14 }, "ランク", TextAlignment.MiddleCenter).Sized(60, 18).At(0.5f, 0.5f, 0, 14),
            rank = Label.Of(Theme.Name with { Size = 29, Color = Theme.Cream }, "", TextAlignment.MiddleCenter).Sized(62, 36).At(0.5f, 0.5f, 0, -10))
        .At(0, 1, 8, -7);

    /// <summary>An amount in the header, with a button to get more.</summary>
    public static Image Slot(SkinPiece icon, out Text amount, out StandardButton more, float width = 196)
    {
        var slot = Skin.HeaderSlot.Make().Sized(width, 46);
        amount = Label.Of(Theme.Number with { Size = 24 }, "", TextAlignment.MiddleRight).Filling(44, 0, 42);
        more = Buttons.Small(Skin.Plus);
        more.Transform.LocalScale = new(0.55f);
        return slot.With(icon.Make().Sized(40, 40).At(0, 0.5f, 4), amount, more.At(1, 0.5f, -5));
    }

    /// <summary>The stamina: an amount over a thin gauge.</summary>
    public static Image GaugeSlot(SkinPiece icon, out Text amount, out Gauge gauge, float width = 194) =>
        Skin.HeaderSlot.Make(
            icon.Make().Sized(40, 40).At(0, 0.5f, 4),
            amount = Label.Of(Theme.Number with { Size = 22 }, "", TextAlignment.MiddleRight).Filling(44, 12, 14),
            gauge = Gauge.Make(Theme.Life).Filling(46, 6, 14, 28)).Sized(width, 46);

    public static Image Footer(params ReadOnlySpan<Toggle> places)
    {
        var bar = Skin.Footer.Make().At(0.5f, 0);
        var row = Stack.Row(8, []).Sized(704, 104).At(0.5f, 0);
        row.Alignment = TextAlignment.LowerCenter;
        row.Need<SizeFitter>().Enabled = false;
        var group = row.GameObject.Add<ToggleGroup>();
        foreach (var place in places)
        {
            place.Group = group;
            row.With(place);
        }
        return bar.With(row);
    }

    /// <summary>A place of the footer; the one where the player is stands taller.</summary>
    public static Toggle Place(SkinPiece icon, string text)
    {
        var face = Skin.FooterTab.Make().Named(text);
        var toggle = face.GameObject.Add<Toggle>();
        var on = Skin.FooterTabOn.Make(
            icon.Make().Sized(66, 66).At(0.5f, 1, 0, -14),
            Label.Of(Theme.Heading with { Size = 21 }, text, TextAlignment.MiddleCenter).Sized(104, 30).At(0.5f, 0, 0, 8)).At(0.5f, 0);
        on.IsTarget = false;
        toggle.Mark = on.GameObject;
        return toggle.With(
            icon.Make().Sized(52, 52).At(0.5f, 1, 0, -12),
            Label.Of(Theme.OnDark with { Size = 19 }, text, TextAlignment.MiddleCenter).Sized(100, 30).At(0.5f, 0, 0, 8),
            on);
    }
}
