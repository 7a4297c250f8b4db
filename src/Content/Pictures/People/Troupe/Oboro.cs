/*
 * Builds three looks of one figure and publishes them in a table keyed by number. The looks share
 * the hair and a gown assembled by a method for a given cloth colour, and differ mainly in pose,
 * face and props. One wing method serves them all: its arguments decide how far the wings open,
 * how they lean and whether they burn. Drawing happens later, when the callbacks receive a puppet,
 * and the wings and the lamp take their place from the puppet's neck and hand.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.People;

/// <summary>Oboro, a moth in love with a stage lamp: wings with eyes for a cloak, hair like feelers, powder on the cheeks.</summary>
static class Oboro
{
    static readonly SKColor ash = Hue.Of("#D9C9A8"), rose = Hue.Of("#C98490"), amber = Hue.Of("#EDA23C"), brown = Hue.Of("#5E4058"), cream = Hue.Of("#FBEBD2");

    static readonly Look everyday = new()
    {
        Build = Build.Woman, Skin = Hue.Of("#F9DECC"), Rim = amber,
        Pose = Poses.Dance with { LeftArm = new(30, -40, 0.95f, 0.85f), LeftHand = Gesture.Rest, RightArm = new(52, 126), RightHand = Gesture.Offer, Wind = 0.05f, Turn = 0.35f, Tilt = 9, RightLeg = new(20, -26), LeftLeg = new(5, -4) },
        Face = new Face
        {
            Eyes = new(Hue.Of("#E58A1E"), Tall: 0.92f, Lid: 0.26f, Slant: 2, Lash: 1.35f, Height: 17) { Shadow = rose.Fade(0.5f) }, Brows = new(ash.Shade(0.4f), 0.8f, -8, -2), Mouth = Mouth.Smile, Jaw = Jaw.Lady, Lips = rose, BlushStrength = 0.6f,
            Blush = Hue.Of("#F08A9A"), Marks = Powder,
        },
        Hair = Hair,
        Dress = Gown(brown),
        Props = [puppet => Wings(puppet, 0.2f, false), Lamp],
    };

    /// <summary>
    /// Each later look names its own Props, which replaces the base list, so the lamp belongs to
    /// 320401 alone and the wings are passed again with new arguments.
    /// </summary>
    public static readonly Guises Guises = new()
    {
        [320401] = everyday,
        [320402] = everyday with
        {
            IsMirrored = true,
            Pose = Poses.Dance with { LeftArm = new(96, 128), LeftHand = Gesture.Open, RightArm = new(150, 196), RightHand = Gesture.Pinch, Wind = 0.5f, Turn = -0.3f, Tilt = -12, Lean = 14 },
            Face = everyday.Face with { Eyes = everyday.Face.Eyes with { Gaze = Gaze.Asleep }, Mouth = Mouth.Calm },
            Props = [puppet => Wings(puppet, 1, false, 17), Spiral],
            Headpiece = Headpieces.Pins(Stock.Silver, paper => paper.Lay(Shape.Star(0, 0, 16, 4, 0.4f), amber, 3)),
        },
        [320403] = everyday with
        {
            Pose = Poses.Float with { LeftArm = new(66, 120), RightArm = new(70, 112), LeftHand = Gesture.Offer, Lift = 76, Wind = 0.15f, Draft = -0.3f },
            Face = everyday.Face with { Eyes = everyday.Face.Eyes with { Color = Hue.Of("#FF7A2A"), Lid = 0.1f }, Mouth = Mouth.Laugh },
            Dress = Gown(Hue.Of("#7E2E46")),
            Props = [puppet => Wings(puppet, 1.16f, true), Embers],
            Headpiece = Headpieces.Tiara(Stock.Gold, Hue.Of("#FF7A2A")),
        },
    };

    /// <summary>
    /// The cloth colour goes into the dotted panels and the top, while the glassy underskirt keeps
    /// rose and ash in every look. The underskirt is longer, 1.5 against 0.86, so it shows below
    /// the hem.
    /// </summary>
    static Part[] Gown(SKColor cloth) =>
    [
        Limbs.Legs(), Footwear.Bare(), Limbs.Arms(), Tops.Neck(), Limbs.Trunk(), Cloth.Panels([Stock.Glass(rose, 0.7f), Stock.Glass(ash, 0.7f), Stock.Glass(rose, 0.7f), Stock.Glass(ash, 0.7f), Stock.Glass(rose, 0.7f)], 1.5f, 84, Hem.Pointed, 0.84f, Depth.UnderSkirt),
        Cloth.Panels([Stock.Printed(cloth, Pattern.Dots, amber.Fade(0.6f)), ash, Stock.Printed(cloth, Pattern.Dots, amber.Fade(0.6f)), ash, Stock.Printed(cloth, Pattern.Dots, amber.Fade(0.6f))], 0.86f, 54, Hem.Pointed, 0.8f),
        Tops.Shirt(Stock.Printed(cloth, Pattern.Dots, amber.Fade(0.6f)), 0.2f, 0.94f, 4), Tops.Belt(amber, 0.72f, 0.07f, 6), Ruff, Limbs.Band(amber, 1.5f, 1.62f), Limbs.Band(amber, 1.8f, 1.88f, true, width: 1.2f, depth: Depth.Front),
    ];

    static void Powder(Paper paper)
    {
        foreach (int side in new[] { -1, 1 })
        {
            foreach (var (x, y, size) in new[] { (56f, 52f, 3f), (66f, 58f, 4f), (60f, 68f, 2.6f), (72f, 50f, 2.4f) })
                paper.Flat(Shape.Circle(side * x, y, size), Hue.Of("#FFE39A"));
        }
    }

    static void Hair(Puppet puppet)
    {
        puppet.OnHead(Depth.BackHair, paper =>
        {
            var hair = new Locks(paper, puppet, ash);
            foreach (int side in new[] { -1, 1 })
            {
                // The number of strands on each side grows with HairLength: 1 gives five, 2 gives
                // ten, and 0 gives none. Each strand starts 34 lower than the last and is 2
                // thinner in the middle, and odd ones are darker, 0.16 against 0.08, so that the
                // rows can be told apart.
                for (int i = 0; i < 5 * puppet.HairLength; i++)
                    paper.Lay(Strip.Of([new(side * (92 - i * 5), 40 + i * 34), new(side * (128 - i * 3), 66 + i * 36), new(side * (106 - i * 6), 104 + i * 36)], [14, 24 - i * 2, 6]), ash.Shade(0.08f + i % 2 * 0.08f), 5);
            }
            Fall.Cropped(hair, 34);
        });
        puppet.OnHead(Depth.Fringe, paper =>
        {
            var hair = new Locks(paper, puppet, ash);
            Fringe.Parted(hair, 46);
        });
        puppet.OnHead(Depth.Hat, paper =>
        {
            var hair = new Locks(paper, puppet, ash);
            // Two soft feelers.
            foreach (int side in new[] { -1, 1 })
            {
                hair.Lock($"{side * 12},-132 {side * 40},-196 {side * 104},-226 {side * 156},-200", ash.Bright(0.2f), 5, 6, 8, 7, 0);
                for (int i = 0; i < 7; i++)
                {
                    // The sine, in radians, bends the row of barbs along the feeler. It starts
                    // near y -208, peaks around -222 at i = 2 and 3, and is back at about -196 for
                    // i = 6, while x goes from 46 to 136.
                    float x = side * (46 + i * 15), y = -196 - MathF.Sin((i + 1) * 0.45f) * 27;
                    paper.Lay(Strip.Of([new(x, y), new(x + side * 7, y + 18), new(x + side * 9, y + 34 - i * 2)], [2.6f, 4.2f, 0]), ash.Bright(0.2f), 2, 0.8f);
                }
            }
        });
        puppet.OnHead(Depth.Hat, paper => paper.Lay(Shape.Blob("0,-116! 9,-102 0,-86! -9,-102"), Stock.Gold, 3));
    }

    static void Ruff(Puppet puppet) => puppet.OnTrunk(Depth.Collar, paper =>
    {
        // The outer ring goes first because it is longer; counting down lets the shorter ring lie
        // over it. In the middle they end at y 62 and 42, and the strips shorten towards both
        // sides. Adding ring to i swaps the colours, so cream lies over ash.
        for (int ring = 1; ring >= 0; ring--)
        {
            for (int i = -5; i <= 5; i++)
                paper.Lay(Strip.Of([new(i * 8, 2), new(i * 13, 22 + ring * 16 - MathF.Abs(i) * 2.5f), new(i * 15, 42 + ring * 20 - MathF.Abs(i) * 5)], [9, 13, 0]), (i + ring) % 2 == 0 ? cream : ash, 3, 1);
        }
    });

    static void Wings(Puppet puppet, float spread, bool isBurning, float turn = 0) => puppet.Add(Depth.Cape, paper =>
    {
        foreach (int side in new[] { -1, 1 })
        {
            // The fold is the part of spread missing from 1, times 34, with its sign set by the
            // side: 0.2 gives 27.2 degrees each way, 1 gives none, and 1.16 gives 5.44 the
            // opposite way. The extra turn has the same sign on both sides, so it tips the pair as
            // a whole.
            using (paper.At(puppet.Neck.X + side * 10, puppet.Neck.Y + 40, 1, side * (1 - spread) * 34 + turn, side < 0))
            {
                // Applied after the placement, so it narrows the wing along its own width: 0.76 at
                // spread 0.2, full width at 1.
                paper.Canvas.Scale(0.7f + spread * 0.3f, 1);
                Stock lower = Stock.Printed(rose, Pattern.Scales, rose.Lit(0.25f)), upper = Stock.Printed(brown, Pattern.Scales, brown.Lit(0.2f));
                Stock rim = isBurning ? Hue.Of("#FF7A2A") : puppet.Rim;
                paper.Trim(Shape.Blob("0,60! 120,150 226,270 210,380 150,420 100,390 40,270"), lower, rim, 4, 9);
                paper.Trim(Shape.Blob("0,20! 60,-110 190,-200 300,-190! 316,-60 270,80 170,160 60,120"), upper, rim, 4, 9);
                paper.Lay(Shape.Blob("60,-64! 170,-158 276,-160! 286,-80 240,-10 120,10"), Stock.Printed(ash, Pattern.Scales, brown.Fade(0.35f)), 3);
                Spot(paper, 212, -74, 44);
                Spot(paper, 154, 316, 32);
                // Moves on to the other wing; the using scope is still closed on the way out.
                if (!isBurning)
                    continue;
                // The flames are placed in the wing's coordinates and so fold and mirror with it.
                // This turn belongs to the flame and hides the parameter of that name.
                foreach (var (x, y, turn) in new[] { (300f, -190f, 30f), (318f, -110f, 60f), (306f, -20f, 80f), (270f, 80f, 110f), (222f, 270f, 90f), (208f, 380f, 130f), (240f, -200f, 0f), (170f, -190f, -14f) })
                {
                    using (paper.At(x, y, 1.1f, turn))
                    {
                        paper.Lay(Shape.Blob("-15,12! -17,-14 2,-58! 16,-18 17,12!"), Hue.Of("#F0532E"), 5);
                        paper.Lay(Shape.Blob("-8,12! -8,-8 2,-34! 9,-10 9,12!"), Hue.Of("#FFC44A"), 1);
                    }
                }
            }
        }
    });

    static void Spot(Paper paper, float x, float y, float radius)
    {
        // The discs shrink from the full radius to 0.72 and 0.44 of it, so each must be laid after
        // the larger one.
        paper.Lay(Shape.Circle(x, y, radius), amber, 3);
        paper.Lay(Shape.Circle(x, y, radius * 0.72f), Hue.Ink, 1);
        paper.Lay(Shape.Circle(x, y, radius * 0.44f), Hue.Of("#5FB0A8"), 1);
        paper.Flat(Shape.Circle(x - radius * 0.16f, y - radius * 0.2f, radius * 0.16f), SKColors.White);
    }

    static void Lamp(Puppet puppet) => puppet.Add(Depth.Air, paper =>
    {
        // Taking the palm's position keeps the lamp and its glow with the hand whatever the pose.
        var hand = Hands.Palm(puppet, Side.Right);
        // It ends within the picture.
        paper.Glow(hand.X, hand.Y - 70, 92, amber, 0.85f);
        using (paper.At(hand.X + 10, hand.Y - 54, 1, -14))
        {
            paper.Lay(Shape.Blob("-34,-34! 34,-34! 26,26 14,40 -14,40 -26,26"), Hue.Ink.Lit(0.2f), 6);
            paper.Lay(Shape.Oval(0, -34, 36, 13), Stock.Gold, 3);
            paper.Lay(Shape.Oval(0, -34, 27, 9), Hue.Of("#FFF4C4"), 0);
            paper.Flat(Shape.Circle(-9, 4, 3.6f), Hue.Gold);
            paper.Flat(Shape.Circle(9, 4, 3.6f), Hue.Gold);
            paper.Line(Shape.Curve("-6,14 0,18 6,14"), Hue.Gold, 2.6f);
        }
    });

    static void Spiral(Puppet puppet) => puppet.Add(Depth.Air, paper =>
    {
        var chance = new Chance(6);
        for (int i = 0; i < 46; i++)
        {
            float way = i / 46f;
            // Over the 46 stars the angle runs through nearly two full turns from 20 degrees while
            // the radius shrinks from 300 towards 260. The height comes mostly from way, climbing
            // from 1080 to about 239, and 0.22 of the circle's own height is added, so the rings
            // look flat.
            var place = Knot.Around(360, 680, 300 - way * 40, way * 720 + 20);
            paper.Lay(Shape.Star(place.X + chance.Between(-16, 16), 1080 - way * 860 + (place.Y - 680) * 0.22f, chance.Between(3, 9), 4, 0.4f), i % 3 == 0 ? Stock.Gold : Hue.Of("#FFE39A"), 3);
        }
    });

    static void Embers(Puppet puppet) => puppet.Add(Depth.Air, paper =>
    {
        var chance = new Chance(61);
        for (int i = 0; i < 26; i++)
        {
            // Even embers fall on the left and odd ones on the right, which keeps x from 190 to
            // 530 clear for the figure.
            float x = i % 2 == 0 ? chance.Between(20, 190) : chance.Between(530, 700), y = chance.Between(120, 1160);
            // Scaling comes before moving because the shape is still centred on (0, 0); the other
            // way round, the position would be scaled too.
            paper.Lay(Shape.Blob("0,-10! 6,2 0,9 -6,2").Scaled(chance.Between(0.6f, 1.6f), chance.Between(0.8f, 1.8f)).Moved(x, y), i % 3 == 0 ? Stock.Gold : Hue.Of("#FF8A3C"), 4);
        }
    });
}
