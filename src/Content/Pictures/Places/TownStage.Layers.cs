using System.Numerics;
using Orvane.Home;
using static Orvane.Content.Pictures.Places.TownPieces;

namespace Orvane.Content.Pictures.Places;

// The backdrop, from the stars to the lower town.
sealed partial class TownStage
{
    void Sky(GameObject root)
    {
        var sky = Far(root, "Sky", 110, new Vector2(1, 0.7f), "sky");
        // Narrow as it is drawn, it fills the widest view.
        sky.Object.Transform.LocalScale = new Vector3(70, 1, 1);
        var heaven = Far(root, "Heaven", 100, new Vector2(0.92f, 0.7f));
        Stars(heaven);
        var moon = Far(root, "Moon", 95, new Vector2(0.86f, 0.62f));
        Glow(moon, 372, 372, 360, Color.Hex(0xFFB060, 0.34f));
        Play(
            Glow(moon, 372, 366, 240, Color.Hex(0xFFD890, 0.3f)).GameObject,
            new Clip("Breathe", 7).Alpha("", (0, 0.2f), (3.5f, 0.42f, Ease.InOutSine), (7, 0.2f, Ease.InOutSine))
        );
        Put(moon, "moon", 372, 366, 1, 0.05f);

        var clouds = Far(root, "Clouds", 90, new Vector2(0.8f, 0.56f));
        var haze = Put(clouds, "haze", -700, 320, 2.1f);
        clouds.Object.Need<HomeDistanceView>().clowd = haze;
        foreach (
            var (piece, x, y, scale, way, seconds) in new[]
            {
                ("cloud2", 40f, 236f, 0.9f, 0.5f, 46f),
                ("cloud0", 640f, 268f, 0.95f, -0.6f, 38f),
                ("cloud1", 190f, 340f, 0.72f, 0.7f, 52f),
                ("cloud1", 548f, 404f, 0.8f, -0.5f, 44f),
                ("cloud2", -380f, 330f, 1.1f, 0.8f, 58f),
                ("cloud0", 1080f, 350f, 1.1f, -0.8f, 49f),
                ("cloud2", 700f, -40f, 1.2f, 0.9f, 64f),
                ("cloud0", 60f, -190f, 1, -0.9f, 57f),
                ("cloud1", 460f, -420f, 1.1f, 0.7f, 50f),
            }
        )
        {
            var cloud = Put(clouds, piece, x, y, scale, 0.03f).GameObject;
            float at = cloud.Transform.LocalPosition.X;
            Play(
                cloud,
                new Clip("Drift", seconds).MoveX(
                    "",
                    (0, at - way),
                    (seconds / 2, at + way, Ease.InOutSine),
                    (seconds, at - way, Ease.InOutSine)
                )
            );
        }
        for (int i = 0; i < 3; i++)
            Crane(clouds, 180 + i * 74, 250 + i * 44, 0.5f + i * 0.08f, 36 + i * 1.5f);
    }

    /// <summary>Flies across the whole sky and comes again.</summary>
    void Crane(Layer layer, float x, float y, float scale, float seconds)
    {
        var crane = Put(layer, "crane0", x, y, scale, 0.06f).GameObject;
        var from = crane.Transform.LocalPosition;
        var path = new GameObject("Flight");
        path.SetParent(layer.Object, false);
        path.Transform.LocalPosition = from;
        crane.SetParent(path, false);
        crane.Transform.LocalPosition = default;
        Play(path, new Clip("Fly", seconds).Move("", (0, -11 - from.X, from.Y - 0.6f), (seconds, 11 - from.X, from.Y + 1)));
        Play(crane, new Clip("Beat", 0.96f).Sprites("", 0.24f, sprites["crane0"], sprites["crane1"], sprites["crane2"], sprites["crane1"]));
    }

    void Terraces(GameObject root)
    {
        Far(root, "Peaks", 80, new Vector2(0.7f, 0.48f), "peaks");
        Far(root, "Foothills", 70, new Vector2(0.6f, 0.4f), "foothills");
        var castle = Far(root, "Castle", 60, new Vector2(0.46f, 0.31f), "castle");
        Play(Glow(castle, 372, 560, 210, Color.Hex(0xFFB45A, 0.3f)).GameObject, Flicker);
        SkyLanterns(castle);
        var upper = Far(root, "UpperTown", 50, new Vector2(0.3f, 0.2f), "upper");
        Smoke(upper, 196, 540, 0.6f);
        Smoke(upper, 610, 546, 0.6f);
        var slope = Far(root, "Slope", 40, new Vector2(0.16f, 0.1f), "slope");
        for (int i = -1; i <= 2; i++)
            Bunting(slope, -4 + i * 378, 588 - i % 2 * 10);
    }

    void Bunting(Layer layer, float x, float y)
    {
        Put(layer, "rope", x, y, 0.5f, 0.03f);
        for (int i = 0; i < 9; i++)
        {
            var at = TownThings.OnRope(752, -12, 42, (i + 0.5f) / 9);
            Play(Put(layer, $"pennant{i % 5}", x + at.X / 2, y + at.Y / 2, 0.82f, 0.04f).GameObject, swings[(i * 2 + 1) % swings.Length]);
        }
    }

    void Shore(GameObject root)
    {
        var canal = Far(root, "Canal", 24, 0, "canal");
        var glitter = Put(canal, "glitter", TownSky.LEFT - 40, CANAL + 10, 1.85f);
        glitter.Color = Color.White.WithAlpha(0.8f);
        (canal.Object.Need<HomeDistanceView>().clowd, canal.Object.Need<HomeDistanceView>().uvDirection) = (
            glitter,
            new Vector2(-0.012f, 0)
        );
        Put(canal, "lily", -120, 1960, 1, 0.02f);
        Put(canal, "lily", 640, 2190, 1.1f, 0.02f);
        Put(canal, "lily", 1060, 2010, 0.9f, 0.02f);
        Boat(canal, "boat0", 40, 2090, 2.4f, 47);
        Boat(canal, "boat1", 900, 2160, -2.2f, 53);

        Far(root, "Square", 30, 0, "square");
        var quay = Far(root, "Quay", 22, 0, "quay");
        Put(quay, "bridge", 376, 1876, 1, 0.5f);
        var bank = Far(root, "Bank", 20, 0, "bank");
        Smoke(bank, 210, 2540, 1);
        Smoke(bank, 760, 2660, 1);
        Fireflies(bank, 360, 2400);
    }

    void Boat(Layer water, string piece, float x, float y, float way, float seconds)
    {
        var boat = Put(water, piece, x, y, 1, 0.05f).GameObject;
        float at = boat.Transform.LocalPosition.X;
        Play(
            boat,
            new Clip("Row", seconds)
                .MoveX("", (0, at), (seconds / 2, at + way, Ease.InOutSine), (seconds, at, Ease.InOutSine))
                .Turn(
                    "",
                    [.. Enumerable.Range(0, 17).Select(i => new ClipKey(i * seconds / 16, i % 2 == 0 ? -1.4f : 1.4f, Ease.InOutSine))]
                )
        );
    }
}
