using System.Numerics;
using Orvane.Home;
using Orvane.UI;
using SkiaSharp;

namespace Orvane.Content.Pictures.Places;

/// <summary>
/// Where everything stands and what moves. Places are read off a plan: the 720 x 1280 pixels that the screen shows at first,
/// and what lies around them.
/// </summary>
sealed partial class TownStage(IReadOnlyDictionary<string, Sprite> sprites)
{
    const float WIDTH = 18,
        HEIGHT = 34,
        FIRST_VIEW = 6;

    /// <summary>What stands in the way on the square, by its foot.</summary>
    public static readonly SKRect[] Obstacles =
    [
        new(TownSky.LEFT, 0, TownSky.RIGHT, 862),
        new(268, 866, 484, 940),
        new(-210, 936, -30, 980),
        new(790, 930, 960, 976),
        new(-140, 1200, 20, 1250),
        new(756, 1210, 916, 1260),
        new(-410, 1170, -250, 1220),
        new(-50, 1390, 90, 1425),
        new(660, 1390, 800, 1425),
        new(-550, 1384, -290, 1498),
        new(795, 1394, 1065, 1508),
        new(-200, 1466, -40, 1536),
        new(TownSky.LEFT, 1690, 210, 1800),
        new(540, 1690, TownSky.RIGHT, 1800),
    ];

    readonly Material light = new(Shader.Sprite) { Name = "Light", Blend = Engine.BlendMode.Additive };

    /// <summary>A sheet with what stands on it; its place as the first view shows it.</summary>
    readonly record struct Layer(GameObject Object, Vector2 Place);

    static Vector2 ToWorld(float x, float y) => new((x - 360) / 100, FIRST_VIEW + (640 - y) / 100);

    public static Vector2 ToPlan(Vector2 place) => new(place.X * 100 + 360, (FIRST_VIEW - place.Y) * 100 + 640);

    public GameObject Build()
    {
        var root = GameObject.Ui("HomeBG");
        root.Rect.SizeDelta = new Vector2(WIDTH, HEIGHT);
        Sky(root);
        Terraces(root);
        Shore(root);
        Field(root);
        return root;
    }

    /// <summary>Goes along with the camera for its share of the way.</summary>
    Layer Far(GameObject root, string name, float depth, float share, string? piece = null) =>
        Far(root, name, depth, new Vector2(share), piece);

    Layer Far(GameObject root, string name, float depth, Vector2 share, string? piece = null)
    {
        var layer = new GameObject(name);
        var place = piece == null ? ToWorld(360, 640) : MiddleOf(piece);
        var view = layer.Add<SpriteRenderer>();
        view.Sprite = piece == null ? null : sprites[piece];
        var follow = layer.Add<HomeDistanceView>();
        (follow.distanceView, follow.share) = (view, share);
        layer.SetParent(root, false);
        layer.Transform.LocalPosition = new Vector3(place - share * new Vector2(0, FIRST_VIEW), depth);
        return new Layer(layer, place);
    }

    static TownPiece Piece(string name) => Array.Find(TownPieces.All, piece => piece.Name == name)!;

    /// <summary>Of pieces that are drawn in the plan itself.</summary>
    static Vector2 MiddleOf(string piece) => ToWorld(Piece(piece).Area.MidX, Piece(piece).Area.MidY);

    /// <summary>Puts a piece on a layer, with its own 0,0 at this point of the plan.</summary>
    SpriteRenderer Put(Layer layer, string piece, float x, float y, float scale = 1, float nearer = 0.01f)
    {
        var (area, isHanging) = (Piece(piece).Area, Piece(piece).IsHanging);
        var place = ToWorld(x, y) + (isHanging ? default : new Vector2(area.MidX, -area.MidY) * scale / 100) - layer.Place;
        var made = new GameObject(piece);
        var view = made.Add<SpriteRenderer>();
        view.Sprite = sprites[piece];
        made.SetParent(layer.Object, false);
        made.Transform.LocalPosition = new Vector3(place, -nearer);
        made.Transform.LocalScale = new Vector3(scale, scale, 1);
        return view;
    }

    SpriteRenderer Glow(Layer layer, float x, float y, float size, Color color, float nearer = 0.02f)
    {
        var halo = Put(layer, "halo", x, y, size / 128, nearer);
        (halo.SharedMaterial, halo.Color) = (light, color);
        return halo;
    }

    static void Play(GameObject thing, Clip clip)
    {
        var player = thing.Add<ClipPlayer>();
        (player.Clip, player.IsLoop, player.PlaysOnStart) = (clip, true, true);
    }

    static Clip Swinging(string name, float seconds, float degrees) =>
        new Clip(name, seconds).Turn("", (0, -degrees), (seconds / 2, degrees, Ease.InOutSine), (seconds, -degrees, Ease.InOutSine));
}
