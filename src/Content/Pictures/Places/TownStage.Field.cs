using System.Numerics;
using Orvane.Home;
using Orvane.UI;

namespace Orvane.Content.Pictures.Places;

// What stands among the people.
sealed partial class TownStage
{
    readonly Clip[] swings =
    [
        Swinging("SwingA", 3.2f, 3.5f),
        Swinging("SwingB", 3.9f, -4.5f),
        Swinging("SwingC", 4.6f, 3),
        Swinging("SwingD", 2.7f, -2.5f),
    ];

    static readonly Clip Flicker = new Clip("Flicker", 3.1f).Alpha(
        "",
        (0, 0.3f),
        (0.4f, 0.38f),
        (0.9f, 0.31f),
        (1.3f, 0.4f),
        (1.9f, 0.33f),
        (2.4f, 0.39f),
        (3.1f, 0.3f)
    );

    /// <summary>What is put up apart from the town itself, and may change with the season.</summary>
    public IReadOnlyList<GameObject> Decorations =>
        field ??= [
            Decoration("FlowerTubLeft", "tub0", 176, 922),
            Decoration("FlowerTubRight", "tub1", 580, 922),
            Decoration("FruitStall", "stall0", -120, 970),
            Decoration("SweetStall", "stall1", 876, 966),
        ];

    GameObject Decoration(string name, string piece, float x, float y)
    {
        var made = new GameObject(name);
        made.Add<SpriteRenderer>().Sprite = sprites[piece];
        var area = Piece(piece).Area;
        made.Transform.LocalPosition = new Vector3(ToWorld(x + area.MidX, y + area.MidY), 0);
        return made;
    }

    void Field(GameObject root)
    {
        var field = new GameObject("Field");
        field.Add<HomeBackGroundObject>();
        field.SetParent(root, false);
        var square = new Layer(field, default);
        Door(square, "shop", 34, 850, HomeDoor.TransitionType.Shop, "sign_shop", 90, -116, new Vector2(2.4f, 2.6f));
        Door(square, "hall", 712, 852, HomeDoor.TransitionType.Gacha, "sign_gacha", 0, -128, new Vector2(2.2f, 3));
        Door(square, "dojo", -352, 848, HomeDoor.TransitionType.Dojo, "sign_dojo", 0, -152, new Vector2(2.8f, 1.9f));
        var smithy = Door(square, "smithy", 1076, 850, HomeDoor.TransitionType.Smith, "sign_smith", -74, -92, new Vector2(3, 2.4f));
        Smoke(new Layer(smithy, ToWorld(1076, 850) + Offset("smithy")), 1167, 520, 1.1f);
        Play(
            Glow(new Layer(smithy, ToWorld(1076, 850) + Offset("smithy")), 1140, 812, 130, Color.Hex(0xFF8A3C, 0.35f)).GameObject,
            Flicker
        );

        Fountain(square);
        foreach (var (x, y) in new[] { (206f, 1008f), (546f, 1008f), (-236f, 1120f), (984f, 1110f), (150f, 1560f), (604f, 1560f) })
            LampPost(square, x, y);
        foreach (
            var (piece, x, y, scale) in new[]
            {
                ("tree0", -204f, 872f, 1f),
                ("tree1", 866f, 872f, 1),
                ("tree1", -500f, 1420f, 1.15f),
                ("tree0", 1010f, 1440f, 1.2f),
                ("tree0", -120f, 1500f, 0.8f),
            }
        )
            Put(square, piece, x, y, scale);
        foreach (
            var (piece, x, y) in new[]
            {
                ("parasol0", -60f, 1240f),
                ("parasol1", 836f, 1250f),
                ("parasol1", -330f, 1210f),
                ("bench", 20f, 1420f),
                ("bench", 730f, 1420f),
                ("tub1", -220f, 1330f),
                ("tub0", 980f, 1330f),
            }
        )
            Put(square, piece, x, y);
        foreach (float x in new[] { -44f, 764 })
        {
            var mast = Put(square, "mast", x, 880).GameObject;
            var top = new Layer(mast, ToWorld(x, 880) + Offset("mast"));
            Play(Put(top, x < 0 ? "banner0" : "banner1", x + 5, 268).GameObject, Swinging("Wave", 4.3f, 2.2f));
        }

        var ropes = new GameObject("Ropes");
        ropes.SetParent(root, false);
        ropes.Transform.LocalPosition = new Vector3(0, 0, 0.45f);
        for (int i = -1; i <= 1; i++)
            LanternRope(new Layer(ropes, default), -44 + i * 808, 214);

        var decorations = new GameObject("Decorations");
        decorations.Add<HomeDecoration>().decorations.AddRange(Decorations);
        decorations.SetParent(root, false);
        Petals(root);
    }

    static Vector2 Offset(string piece) => new(Piece(piece).Area.MidX / 100, -Piece(piece).Area.MidY / 100);

    GameObject Door(
        Layer square,
        string piece,
        float x,
        float y,
        HomeDoor.TransitionType type,
        string sign,
        float signX,
        float signY,
        Vector2 touched
    )
    {
        var house = Put(square, piece, x, y).GameObject;
        Put(new Layer(house, ToWorld(x, y) + Offset(piece)), sign, x + signX, y + signY, 1, 0.001f);
        var hit = house.Add<HitBox>();
        (hit.Size, hit.Offset) = (touched, -Offset(piece) + new Vector2(0, touched.Y / 2));
        house.Add<AddAction>();
        house.Add<HomeDoor>().type = type;
        return house;
    }

    void Fountain(Layer square)
    {
        var basin = Put(square, "basin", 376, 916).GameObject;
        var water = new Layer(basin, ToWorld(376, 916) + Offset("basin"));
        Put(water, "column", 376, 902, 1, 0.0002f);
        Play(
            Put(water, "jets0", 376, 900, 1, 0.0004f).GameObject,
            new Clip("Run", 0.4f).Sprites("", 0.1f, sprites["jets0"], sprites["jets1"], sprites["jets2"], sprites["jets3"])
        );
        Spray(water, 376, 806);
    }

    void LampPost(Layer square, float x, float y)
    {
        var post = Put(square, "lamppost", x, y).GameObject;
        var arms = new Layer(post, ToWorld(x, y) + Offset("lamppost"));
        Lantern(arms, "lantern1", x - 34, y - 131, 0.7f, 0);
        Lantern(arms, "lantern1", x + 34, y - 131, 0.7f, 2);
        // Its light on the stones.
        var pool = Glow(arms, x, y + 4, 120, Color.Hex(0xFFB860, 0.3f), -0.3f);
        pool.Transform.LocalScale *= new Vector3(1, 0.36f, 1);
    }

    void LanternRope(Layer ropes, float x, float y)
    {
        Put(ropes, "rope", x, y, 1.075f);
        const int count = 7;
        for (int i = 0; i < count; i++)
        {
            var at = TownThings.OnRope(752, -12, 42, (i + 0.5f) / count);
            Lantern(ropes, $"lantern{i * 2 % 3}", x + at.X * 1.075f, y + at.Y * 1.075f, 0.86f, i);
        }
    }

    void Lantern(Layer layer, string piece, float x, float y, float scale, int swing)
    {
        var lantern = Put(layer, piece, x, y, scale, 0.0006f).GameObject;
        Play(lantern, swings[swing % swings.Length]);
        var halo = new GameObject("Glow");
        var view = halo.Add<SpriteRenderer>();
        (view.Sprite, view.SharedMaterial, view.Color) = (sprites["halo"], light, Color.Hex(0xFFA040, 0.34f));
        halo.SetParent(lantern, false);
        (halo.Transform.LocalPosition, halo.Transform.LocalScale) = (new Vector3(0, -0.31f, -0.0001f), new Vector3(0.62f, 0.62f, 1));
        if (swing % 2 == 0)
            Play(halo, Flicker);
    }
}
