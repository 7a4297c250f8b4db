using System.Numerics;
using System.Text.RegularExpressions;

namespace Orvane.Play;

/// <summary>Resolves the target of a step: a field of a screen in front, an object by name or path, or a visible text.</summary>
public static partial class Finder
{
    /// <summary>The screens whose fields are searched, in this order: dialog, pane, view.</summary>
    public static List<Func<Component?>> Fronts { get; } = [];

    /// <summary>Each returns why input would be lost at the moment, or null.</summary>
    public static List<Func<string?>> Obstacles { get; } = [];

    /// <summary>The active object that the word names, or null.</summary>
    public static GameObject? Find(Word word)
    {
        if (word.IsQuoted)
            return FindText(word.Text)?.GameObject;
        foreach (var front in Fronts)
            if (front() is { } screen && OfField(screen, word.Text) is { IsActive: true } held)
                return held;
        return FindObject(word.Text);
    }

    static GameObject? OfField(Component screen, string name)
    {
        foreach (var field in FieldTable.Of(screen.GetType()).Fields)
            if (field.Name == name)
                return field.GetValue(screen) switch
                {
                    Component part => part.GameObject,
                    GameObject thing => thing,
                    _ => null,
                };
        return null;
    }

    static GameObject? FindObject(string path)
    {
        var names = path.Split('/');
        GameObject? found = null;
        foreach (var part in Scenes.FindAll<Component>())
            if (
                part is RectTransform or HitBox
                && part.Name.Replace("(Clone)", "") == names[^1]
                && StandsBelow(part.GameObject, names)
                && (found == null || Reach(found) == null)
            )
                found = part.GameObject;
        return found;
    }

    static bool StandsBelow(GameObject thing, string[] names)
    {
        var above = thing.Parent;
        for (int i = names.Length - 2; i >= 0; i--, above = above.Parent)
        {
            while (above != null && above.Name.Replace("(Clone)", "") != names[i])
                above = above.Parent;
            if (above == null)
                return false;
        }
        return true;
    }

    /// <summary>A visible text that equals the wanted one, else one that contains it.</summary>
    public static Text? FindText(string wanted)
    {
        Text? holding = null;
        foreach (var text in Scenes.FindAll<Text>())
        {
            if (!IsShown(text))
                continue;
            var plain = Plain(text);
            if (plain == wanted)
                return text;
            if (plain.Contains(wanted))
                holding ??= text;
        }
        return holding;
    }

    public static string Plain(Text text) => text.HasTags ? Tags().Replace(text.Value, "") : text.Value;

    [GeneratedRegex("</?(color|size|b)[^>]*>")]
    private static partial Regex Tags();

    /// <summary>Whether it is drawn, with its centre on the screen.</summary>
    public static bool IsShown(Component part)
    {
        if (!part.GameObject.IsActive || part is Graphic { IsLive: false } or Graphic { Color.A: <= 0 })
            return false;
        bool hasCanvas = false;
        for (var at = part.GameObject; at != null; at = at.Parent)
        {
            if (at.Get<Canvas>() is { } canvas)
            {
                if (!canvas.IsLive)
                    return false;
                hasCanvas = true;
            }
            if (at.Get<CanvasGroup>() is { IsLive: true, Alpha: <= 0 })
                return false;
        }
        return hasCanvas && part.Rect.ToScreen() is { } place && IsOnScreen(place);
    }

    static bool IsOnScreen(Vector2 point) => new Rect(0, 0, Screen.Width, Screen.Height).Contains(point);

    /// <summary>For an object outside the UI: the centre of its hit box, or without one the centre of the screen.</summary>
    static Vector2? ReachInWorld(GameObject thing)
    {
        if (Camera.Main is not { } camera || !thing.IsActive)
            return null;
        var place = thing.Get<HitBox>() is { } box
            ? camera.WorldToScreen(box.Transform.LocalToWorld(new Vector3(box.Offset, 0)))
            : new Vector3(Screen.Width, Screen.Height, 0) / 2;
        var point = new Vector2(place.X, place.Y);
        return IsOnScreen(point) && !Pointer.IsOverUI(point) ? point : null;
    }

    /// <summary>A point at which a touch reaches the object, or null.</summary>
    public static Vector2? Reach(GameObject thing)
    {
        if (thing.GetInParents<Canvas>() == null)
            return ReachInWorld(thing);
        if (thing.Transform is not RectTransform rect || !thing.IsActive || rect.ToScreen() is not { } middle)
            return null;
        var half = rect.Size * 0.4f;
        foreach (var share in new Vector2[] { new(0, 0), new(0, -1), new(0, 1), new(-1, 0), new(1, 0), new(-1, -1), new(1, 1) })
        {
            var point = middle + half * share;
            if (
                IsOnScreen(point)
                && Pointer.Hit(point) is { } hit
                && (hit.Transform.IsBelow(rect) || hit.GetInParents<Control>()?.GameObject == thing || BelongsTo(hit, thing))
            )
                return point;
        }
        return null;
    }

    /// <summary>A touch anywhere on a control counts for its label too.</summary>
    static bool BelongsTo(Graphic hit, GameObject thing) =>
        thing.GetInParents<Control>() is { } control && hit.Transform.IsBelow(control.Transform);
}
