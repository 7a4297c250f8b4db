/*
 * Describes one character as data plus drawing callbacks. The everyday look names pose, face,
 * hair, clothes and weapon, and Guises maps style ids to that look or to a changed copy of it,
 * which Wardrobe then collects. The methods below are handed over as delegates; when called with a
 * puppet they register paper callbacks at a depth, so the drawing itself comes later. Static
 * fields are set from top to bottom, so the colours must come before everyday, and everyday before
 * Guises.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.People;

/// <summary>Yukiwari, who rings the great bell in her sleep: two buns like snowballs, a coat larger than she is.</summary>
static class Yukiwari
{
    static readonly SKColor snow = Hue.Of("#F3F5FB"), ice = Hue.Of("#A9CDEB"), red = Hue.Of("#D23C46"), plum = Hue.Of("#5A3F72");

    static readonly Look everyday = new()
    {
        Build = Build.Child with { Leg = 270 }, Skin = Hue.Of("#FFEADB"), Rim = snow, Zoom = 1.18f,
        Pose = Poses.Stand with { LeftArm = new(52, 92, 0.9f), RightArm = new(20, 8), RightHand = Gesture.Rest, LeftHeld = -8, Lean = -9, Tilt = -16, Turn = -0.3f, Wind = 0, LeftLeg = new(6, 4), RightLeg = new(8, 6) },
        Face = new Face { Eyes = new(Hue.Of("#6A7FC8"), Gaze.Asleep), Brows = new(Hue.Of("#9FA9C9"), 0.9f, -12), Mouth = Mouth.Yawn, Jaw = Jaw.Child, Blush = Hue.Of("#F0606A"), BlushStrength = 0.55f, Over = Breath },
        Hair = Hair,
        Dress =
        [
            Limbs.Legs(plum), Footwear.Round(red, plum), Limbs.Arms(red), Tops.Neck(),
            Cloth.Panels([Down, Down, Down, Down, Down], 1.34f, 62, Hem.Round, 0.5f), Coat, Sleeves.Padded(Down, snow, 37), Scarf,
        ],
        Weapon = [Clapper],
    };

    /// <summary>
    /// The with copy keeps whatever it doesn't name, so the second guise shares build, skin, hair
    /// and clapper with the first. Its Dress spreads the everyday parts and adds one more, while
    /// Over = null takes away the breath bubble.
    /// </summary>
    public static readonly Guises Guises = new()
    {
        [150101] = everyday,
        [150102] = everyday with
        {
            Pose = Poses.Smash with { LeftArm = new(124, 150), LeftHeld = 30, RightArm = new(74, 112), RightHand = Gesture.Open, Lift = 46, LeftLeg = new(34, -26), RightLeg = new(22, 20), Wind = 0.35f, Draft = -0.3f, IsLeftFootFree = true, IsRightFootFree = true },
            Face = everyday.Face with { Eyes = new(Hue.Of("#5C7DE8"), Wide: 1.08f, Lash: 0.95f), Mouth = Mouth.Sing, Over = null },
            Dress = [.. everyday.Dress, Capes.Scarf(red, 260, isRight: true)],
            Props = [Rings],
            Headpiece = Headpieces.Tiara(Stock.Gold, red),
        },
    };

    /// <summary>
    /// Built anew on each read from ice alone. As a static field in this place it would still be
    /// unset when everyday, further up, reads it.
    /// </summary>
    static Stock Down => Stock.Printed(ice, Pattern.Lattice, ice.Lit(0.45f), 1.5f);

    static void Breath(Paper paper)
    {
        paper.Lay(Shape.Circle(30, 62, 15), Stock.Glass(ice, 0.7f), 3);
        // The highlight stays inside the bubble: its ends lie about 10 and 13 units from the
        // centre at 30,62, under the radius of 15.
        paper.Flat(Strip.Of("21,58 25,51 32,49", 0, 2.4f, 0), SKColors.White);
    }

    static void Hair(Puppet puppet)
    {
        puppet.OnHead(Depth.BackHair, paper =>
        {
            var hair = new Locks(paper, puppet, snow);
            Fall.Bob(hair, 88);
            foreach (int side in new[] { -1, 1 })
            {
                // The shaded disc is 6 larger than the snowy one and sits 2 further out and 4
                // lower, which leaves a rim about 1.5 wide on the upper inner side and 10.5 on the
                // lower outer one.
                paper.Lay(Shape.Circle(side * 104, -122, 58), ice.Lit(0.25f), 8);
                paper.Lay(Shape.Circle(side * 102, -126, 52), snow, 2);
                // Wound up from the outside to the middle.
                Knot[] coil = [.. Enumerable.Range(0, 19).Select(i => Knot.Around(side * 102, -126, 48 - i * 2.3f, side * i * 42 - 90))];
                // The radius falls from 48 to 6.6 over 19 knots while the angle runs through 756
                // degrees, a little over two turns; side reverses the winding. With more than 21
                // knots the radius would drop below zero.
                paper.Line(Shape.Curve(coil), snow.Shade(0.2f), 4);
                paper.Lay(Shape.Blob($"{side * 58},-108! {side * 78},-86 {side * 104},-76! {side * 96},-64 {side * 66},-74 {side * 46},-98!"), red, 4);
            }
        });
        puppet.OnHead(Depth.Fringe, paper =>
        {
            var hair = new Locks(paper, puppet, snow);
            hair.Pair("90,-50 112,10 102,60 110,104", snow, 5, 12, 17, 12, 0);
            Fringe.Blunt(hair, -2);
            foreach (var (x, y) in new[] { (-58f, -106f), (64f, -98f) })
                paper.Lay(Flake(x, y, 15), ice, 3);
        });
    }

    static void Coat(Puppet puppet)
    {
        puppet.Add(Depth.Front, paper =>
        {
            paper.Lay(Tops.Around(puppet, 0, 0.98f, 26, 10), Down, 7);
            // Two bands of 0.035 on the same height scale on which the coat runs from 0 to 0.98.
            // They repeat the coat's 26, so change the three together.
            foreach (float height in new[] { 0.36f, 0.68f })
                paper.Lay(Tops.Around(puppet, height, height + 0.035f, 26, 6), ice.Shade(0.14f), 0);
        });
        puppet.OnTrunk(Depth.Belt, paper =>
        {
            paper.Lay(Shape.Box(-13, 24, 26, 250, 10), snow, 4);
            // The toggles are 52 wide, twice the strip they close, and sit 54 apart with a sag of
            // 3 in the middle.
            foreach (float y in new[] { 76f, 130, 184 })
                paper.Lay(Strip.Of([new(-26, y), new(0, y + 3), new(26, y)], [6, 8, 6]), red, 3);
        });
    }

    static void Scarf(Puppet puppet) => puppet.OnTrunk(Depth.Collar, paper =>
    {
        paper.Lay(Shape.Blob("-84,0 -50,-34 0,-20 50,-34 84,0 88,34 50,58 0,64 -50,58 -88,34"), snow, 8);
        // Nine tufts 19 apart with a radius of 17 overlap into one roll, rising from y 30 in the
        // middle to 14 at the ends. Testing the remainder against 0 also works for negative i,
        // where odd values give -1.
        for (int i = -4; i <= 4; i++)
            paper.Lay(Shape.Circle(i * 19, 30 - MathF.Abs(i) * 4, 17), snow.Shade(i % 2 == 0 ? 0 : 0.04f), 2, 1);
    });

    /// <summary>The tongue of a bell, as long as its ringer.</summary>
    static void Clapper(Puppet puppet) => puppet.InHand(Side.Left, paper =>
    {
        paper.Lay(Shape.Blob("-11,-180! 11,-180! 14,150! -14,150!"), new Stock(Hue.Amber, Foil.Copper), 6);
        // Cutting the small circle out leaves a ring. Its lower edge is at -202 + 26 = -176, so it
        // overlaps the top of the shaft at -180 by 4.
        using var ring = Shape.Circle(0, -202, 26).Op(Shape.Circle(0, -202, 13), SKPathOp.Difference);
        paper.Lay(ring, new Stock(Hue.Amber, Foil.Copper), 5);
        // Starts at 140, 10 above the shaft's lower end, so that no gap opens between the two.
        paper.Lay(Shape.Blob("-20,140! 20,140! 58,186 66,230 46,274 0,288 -46,274 -66,230 -58,186"), Stock.Gold, 8);
        paper.Lay(Strip.Of("-62,214 0,228 62,214", 5, 7, 5), red, 3);
        paper.Lay(Strip.Of("0,-180 34,-150 16,-100 44,-60", 6, 11, 9, 0), red, 4);
    });

    /// <summary>Snow rings outwards from the stroke.</summary>
    static void Rings(Puppet puppet)
    {
        puppet.Add(Depth.Backdrop, paper =>
        {
            foreach (float radius in new[] { 330f, 385 })
            {
                // GetFillPath turns the 9 wide stroke into a closed outline, so that the ring can
                // be laid as a sheet like any other shape.
                using var pen = new SKPaint { Style = SKPaintStyle.Stroke, StrokeWidth = 9 };
                using var circle = Shape.Oval(364, 700, radius, radius * 0.42f);
                paper.Lay(pen.GetFillPath(circle), ice, 5);
            }
        });
        puppet.Add(Depth.Air, paper =>
        {
            var chance = new Chance(5);
            for (int i = 0; i < 16; i++)
            {
                var place = Knot.Around(364, 700, chance.Between(320, 380), i * 22.5f);
                // Halves the height of the circle and lowers its middle by 120 to y 820. A radius
                // of 360 thus reaches from y 640 to 1000, while x keeps its full spread.
                paper.Lay(Flake(place.X, 700 + (place.Y - 700) * 0.5f + 120, chance.Between(9, 20)), snow, 4);
            }
        });
    }

    static SKPath Flake(float x, float y, float radius)
    {
        // The second star is turned by 30 degrees, half the 60 between six points, so its shorter
        // points fall between the long ones. For a radius of 15 they reach 9.3.
        var flake = Shape.Star(x, y, radius, 6, 0.36f);
        using var other = Shape.Star(x, y, radius * 0.62f, 6, 0.5f, 30);
        return flake.Op(other, SKPathOp.Union);
    }
}
