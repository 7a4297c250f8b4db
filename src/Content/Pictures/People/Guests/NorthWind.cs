/*
 * Describes one guest as data: a `Look` that carries build, pose, face, clothes and props, with
 * `Hair` and `Gusts` handed in as drawing callbacks. Nothing is painted while the look is built;
 * the callbacks wait for a `Puppet` and then queue work at a `Depth`, which gives them the `Paper`
 * to lay shapes on. `Hair` works behind and before the head through `Locks`, so it follows the
 * wind and draft of the pose, while `Gusts` lays fixed coils on the backdrop.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.People;

/// <summary>The north wind's child, who overslept between the sails: hair that never lies down, full cheeks, a cloak of air.</summary>
static class NorthWind
{
    /// <summary>
    /// Static fields are initialised from top to bottom, and `Look` reads these colours, so they
    /// must stay above it or it would be built from empty colours.
    /// </summary>
    static readonly SKColor air = Hue.Of("#CDE9F5"),
        blue = Hue.Of("#6FB4DC"),
        white = Hue.Of("#F8FDFF"),
        apricot = Hue.Of("#F6B27C");

    /// <summary>
    /// In `Hair = Hair` the left side is the look's own member and the right side is the method
    /// below.
    /// </summary>
    public static readonly Look Look = new()
    {
        Build = Build.Child with { Leg = 262 },
        Skin = Hue.Of("#FCE8DA"),
        Rim = white,
        Zoom = 1.2f,
        Pose = Poses.Float with
        {
            LeftArm = new(70, 108),
            RightArm = new(24, -124, 0.9f, 0.78f),
            RightHand = Gesture.Fist,
            NearArm = Side.Right,
            Wind = 0.55f,
            Draft = -0.3f,
            Tilt = 8,
        },
        Face = new Face
        {
            Eyes = new(Hue.Of("#4C9BD0"), Lid: 0.36f, Lash: 0.75f),
            Brows = new(blue.Shade(0.3f), 1, -10),
            Mouth = Mouth.Pout,
            Jaw = Jaw.Child,
            BlushStrength = 0.65f,
        },
        Hair = Hair,
        Dress =
        [
            Limbs.Legs(),
            Footwear.Bare(),
            Limbs.Arms(),
            Tops.Neck(),
            Capes.Cape(Stock.Printed(blue, Pattern.Clouds, white), air, 0.78f, 1.1f, Hem.Pointed, 5),
            Cloth.Panels([air, white, air, white, air], 0.96f, 70, Hem.Pointed, 0.4f),
            Tops.Shirt(Stock.Printed(air, Pattern.Clouds, white)),
            Sleeves.Plain(air, 1, 1.8f),
            Capes.Scarf(apricot, 250, isRight: true),
        ],
        Props = [Gusts],
    };

    static void Hair(Puppet puppet)
    {
        puppet.OnHead(Depth.BackHair, paper =>
        {
            var hair = new Locks(paper, puppet, blue);
            Fall.Cropped(hair, 50);
            // The parity of the text length picks the colour. The four swirls have 41, 36, 33 and
            // 34 characters, so they come out mixed, blue, mixed, blue; adding a single digit or
            // minus sign to a coordinate flips one. The number of points picks the widths, one
            // half width for each point.
            foreach (
                string swirl in new[]
                {
                    "20,-120 110,-190 190,-150 180,-90 140,-96",
                    "60,-80 150,-110 220,-50 196,6 160,-8",
                    "70,-20 150,0 190,60 150,92 124,70",
                    "-10,-120 20,-220 100,-240 120,-196",
                }
            )
                hair.Lock(
                    swirl,
                    swirl.Length % 2 == 0 ? blue : air.Mix(blue, 0.4f),
                    6,
                    swirl.Split(' ').Length == 5 ? [20, 27, 21, 12, 0] : [20, 25, 16, 0]
                );
        });
        // The dome goes down first because the locks spring from it. It is not blown by the wind,
        // and the roots of these locks lie too near the crown to move, so the two stay joined.
        puppet.OnHead(Depth.Fringe, paper =>
        {
            var hair = new Locks(paper, puppet, blue);
            hair.Dome(blue);
            hair.Lock("-60,-132 -104,-80 -110,-20 -90,34", blue, 6, 12, 24, 18, 0);
            hair.Lock("-60,-134 -40,-84 0,-44 40,-34", hair.Light, 6, 14, 28, 20, 0);
            hair.Lock("-30,-136 40,-104 86,-60 124,-66", blue, 6, 14, 28, 20, 0);
            hair.Lock("-62,-132 -74,-84 -60,-40 -30,-16", air.Mix(blue, 0.45f), 6, 12, 25, 18, 0);
        });
    }

    /// <summary>
    /// One coil is reused three times, with place, size and mirroring coming from the tuple. The
    /// `using` ends each placement before the next begins, so they do not add up.
    /// </summary>
    static void Gusts(Puppet puppet) => puppet.Add(Depth.Backdrop, paper =>
        {
            foreach (
                var (x, y, scale, isMirrored) in new[] { (130f, 940f, 1.2f, false), (600f, 1010f, 1.3f, true), (110f, 380f, 0.9f, true) }
            )
            {
                using (paper.At(x, y, scale, 0, isMirrored))
                    paper.Lay(Strip.Of("-90,20 0,36 76,0 60,-52 14,-40 22,-12", 0, 13, 15, 12, 8, 0), white, 6);
            }
        });
}
