using System.Numerics;
using Orvane.Play;

namespace Orvane.Tests;

/// <summary>Where the texts on the screen stand: within their boxes, on their cards, and not below something else.</summary>
static class TextPlacement
{
    /// <summary>The letters at a line's ends have some air in theirs.</summary>
    const float AIR = 4;

    /// <summary>Names the first text that leaves its place, is covered, or lies on a button that isn't its own, or returns null.</summary>
    public static string? FindFault()
    {
        var shown = Scenes.FindAll<Graphic>().Where(Finder.IsShown).ToList();
        // Whoever strolls through the town passes behind its buttons, with his name.
        var texts = shown.OfType<Text>().Where(text => text.Value.Length > 0 && text.Get<global::Orvane.Home.Name>() == null).ToList();
        var buttons = shown.OfType<Image>().Where(IsFaceWithoutText).ToList();
        if (texts.Find(LeavesItsBox) is { } large)
            return $"\"{large.Value}\" takes {SeenWidth(large):0} x {large.PreferredHeight:0} pixels and has {large.Rect.Size:0}";
        var whole = texts.Where(text => !IsScrolledAway(text)).ToList();
        foreach (var (i, text) in whole.Index())
        {
            if (CardOf(text) is { } card && !Holds(Area(card.Rect), Words(text)))
                return $"\"{text.Value}\" runs over the edge of its card";
            if (whole.Skip(i + 1).FirstOrDefault(later => Cuts(later, text)) is { } cover)
                return $"\"{text.Value}\" is covered by \"{cover.Value}\"";
            if (buttons.Find(button => Lies(text, button, shown)) is { } face)
                return $"\"{text.Value}\" lies on {face.GameObject.GetInParents<Control>()!.Name}";
        }
        return null;
    }

    /// <summary>What scrolls past in a mask has a box without a height.</summary>
    static bool LeavesItsBox(Text text) =>
        text.Rect.Size.Y > 0
        && text.Overflow == TextOverflow.Show
        && (text.PreferredHeight > text.Rect.Size.Y + 3 || !text.Wraps && SeenWidth(text) > text.Rect.Size.X + AIR);

    static float SeenWidth(Text text) => text.PreferredWidth * text.FittedSize / text.Size;

    /// <summary>Whether a text that is drawn later covers a part of this one, with its card if it has one of its own.</summary>
    static bool Cuts(Text later, Text text)
    {
        if (later.GameObject.GetInParents<Canvas>() != text.GameObject.GetInParents<Canvas>())
            return false;
        var cover = CardOf(later) is { } card && !text.Transform.IsBelow(card.Transform) ? Area(card.Rect) : Words(later);
        var words = Words(text);
        return Math.Min(cover.Right, words.Right) - Math.Max(cover.X, words.X) > AIR
            && Math.Min(cover.Top, words.Top) - Math.Max(cover.Y, words.Y) > AIR
            && (!Holds(cover, words) || CardOf(text) is { } own && !Holds(cover, Area(own.Rect)));
    }

    static bool IsFaceWithoutText(Image image) =>
        image.Sprite != null && image.GameObject.GetInParents<Control>() is { } control && control.GameObject.GetInChildren<Text>() == null;

    /// <summary>Whether the text and the button's face meet, and no card of the text's own parts them.</summary>
    static bool Lies(Text text, Image face, List<Graphic> shown)
    {
        if (face.GameObject.GetInParents<Canvas>() != text.GameObject.GetInParents<Canvas>())
            return false;
        var (words, area) = (Words(text), Area(face.Rect));
        return Math.Min(area.Right, words.Right) - Math.Max(area.X, words.X) > AIR
            && Math.Min(area.Top, words.Top) - Math.Max(area.Y, words.Y) > AIR
            && !(CardOf(text) is { } card && shown.IndexOf(card) > shown.IndexOf(face));
    }

    /// <summary>The nearest picture that the text stands on. A caption below an icon stands on what is behind the icon.</summary>
    static Image? CardOf(Text text) =>
        Parents(text).Select(part => part.Get<Image>()).FirstOrDefault(image => image is { IsLive: true } && HasMiddleOf(text, image.Rect));

    /// <summary>Whether a window hides it, or cuts it above or below: there it can be scrolled into sight.</summary>
    static bool IsScrolledAway(Text text)
    {
        var words = Words(text);
        return Parents(text)
            .Where(part => part.Get<RectMask>() != null || part.Get<SpriteCutout>() != null)
            .Select(part => Area(part.Rect))
            .Any(window => !window.Contains(words.Center) || words.Y < window.Y - AIR || words.Top > window.Top + AIR);
    }

    static IEnumerable<GameObject> Parents(Text text)
    {
        for (var part = text.GameObject.Parent; part != null && part.Get<Canvas>() == null; part = part.Parent)
            yield return part;
    }

    static bool HasMiddleOf(Text text, RectTransform rect) => Area(rect).Contains(Words(text).Center);

    static bool Holds(Rect outer, Rect inner) =>
        inner.X > outer.X - AIR && inner.Right < outer.Right + AIR && inner.Y > outer.Y - AIR && inner.Top < outer.Top + AIR;

    /// <summary>What the lines take of the text's box, or beyond it.</summary>
    static Rect Words(Text text)
    {
        var box = text.Rect.Area;
        var size = new Vector2(text.Wraps ? Math.Min(text.PreferredWidth, box.Width) : SeenWidth(text), text.PreferredHeight);
        var start = box.Min + (box.Size - size) * new Vector2((int)text.Alignment % 3, 2 - (int)text.Alignment / 3) / 2;
        return InCanvas(text.Rect, start, start + size);
    }

    static Rect Area(RectTransform rect) => InCanvas(rect, rect.Area.Min, rect.Area.Max);

    /// <summary>The bounds in the canvas's pixels, of a rectangle that may be scaled and turned.</summary>
    static Rect InCanvas(RectTransform rect, Vector2 min, Vector2 max)
    {
        var canvas = rect.GameObject.GetInParents<Canvas>()!.Transform;
        var corners = new[] { min, max, new(min.X, max.Y), new(max.X, min.Y) }
            .Select(corner => canvas.WorldToLocal(rect.LocalToWorld(new Vector3(corner, 0))))
            .ToList();
        return Rect.FromCorners(new(corners.Min(c => c.X), corners.Min(c => c.Y)), new(corners.Max(c => c.X), corners.Max(c => c.Y)));
    }
}
