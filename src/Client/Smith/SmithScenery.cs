/*
 * Builds the animated backdrop of the smithy and the helpers for layers over it. Room assembles
 * the pictures, a glow and the embers, then loops one clip that finds its moving parts by their
 * names. Page puts a Cover between that room and a pane's content. Cover and Light switch IsTarget
 * off, so touches pass to what lies beneath.
 */
using Orvane.UI;

namespace Orvane.Smith;

/// <summary>The workshop that stands behind the blacksmith's panes and shows.</summary>
public static class SmithScenery
{
    public const string FOLDER = "Smith",
        ROOM = "Workshop",
        FIRE = "Fire",
        ANVIL = "Anvil",
        HAMMER = "Hammer";

    const int EMBERS = 8;
    const float LOOP = 3.2f;

    public static Image Picture(string name) => Hall.Picture($"{FOLDER}/{name}").Named(name);

    /// <summary>The room with its burning furnace and the anvil, whose face is 50 above the center of the screen.</summary>
    public static Animator Room()
    {
        var fire = Picture(FIRE).At(Pin.Center, 0, 50);
        // With the pivot on the edge, the Stretch keys below lengthen the flames from their base
        // and not from their middle.
        fire.Rect.Pivot = new(0.5f, 0);
        var room = Stack.Free(
            "Room",
            Hall.Scenery($"{FOLDER}/{ROOM}"),
            fire,
            Light(Skin.Glow, Theme.Gold, 520).Named("Heat").At(Pin.Center, 0, 130)
        );
        // The tracks of fire and heat end on the values they start with, so the loop has no jump.
        var burning = new Clip("Burning", LOOP)
            .Stretch(
                FIRE,
                (0, 1, 1),
                (0.5f, 0.94f, 1.1f),
                (1, 1.03f, 0.95f),
                (1.6f, 0.95f, 1.12f),
                (2.1f, 1, 0.97f),
                (2.7f, 0.96f, 1.07f),
                (LOOP, 1, 1)
            )
            .Alpha("Heat", (0, 0.25f), (0.5f, 0.4f), (1, 0.22f), (1.6f, 0.45f), (2.1f, 0.25f), (2.7f, 0.36f), (LOOP, 0.25f));
        // Starts are 0.2 s apart and each flight lasts 1.6 s: the last ember flies from 1.4 to
        // 3.0, inside the loop of 3.2. As 5 and 8 share no factor, i * 5 % 8 gives each ember its
        // own column (0, 5, 2, 7...), so x starts at -84, 36, -36, 84.
        for (int i = 0; i < EMBERS; i++)
        {
            float from = i * LOOP / 2 / EMBERS,
                to = from + LOOP / 2,
                x = (i * 5 % EMBERS - 3.5f) * 24;
            room.With(Light(Skin.Twinkle, Theme.Gold, 18 + i % 3 * 8).Named($"Ember{i}"));
            burning
                .Move($"Ember{i}", (from, x, 120), (to, x * 2.2f, 380, Ease.OutQuad))
                .Alpha($"Ember{i}", (from, 0), (from + 0.2f, 1), (to, 0));
        }
        // The anvil is added after the embers, which puts it in front of them.
        return room.With(Picture(ANVIL).At(Pin.Center, -12, -56)).Filling().Looping(burning);
    }

    /// <summary>A page over the dimmed room.</summary>
    public static GameObject Page<T>(Func<T, UiPart[]> content)
        where T : PaneBase, new() => Screens.Page<T>(pane => [Cover(Theme.Shade).Loose(), .. content(pane)]);

    /// <summary>One colour over the whole screen. It takes no touches.</summary>
    public static Image Cover(Color color)
    {
        var cover = GameObject.Ui("Cover").Add<Image>().Filling();
        (cover.Color, cover.IsTarget) = (color, false);
        return cover;
    }

    public static Image Light(SkinPiece shape, Color color, float size)
    {
        var light = shape.Make().Sized(size, size);
        (light.Color, light.IsTarget) = (color, false);
        return light;
    }
}
