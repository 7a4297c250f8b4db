/*
 * Holds three looks for one figure, keyed by number; the second and third are copies of the first
 * with some members replaced. Their functions run on a Puppet and register callbacks by Depth, and
 * the callbacks draw on a Paper. The cape's tail reads wind and draft from the pose and the kite
 * string reads the right wrist, so both follow a change of pose, while the shape of the hair is
 * fixed. Colours come first because the looks below read them during static initialisation.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.People;

/// <summary>Kodama, who goes to fetch the wind: goggles, a patched cape with a tail of bows, a kite with a face.</summary>
static class Kodama
{
    static readonly SKColor moss = Hue.Of("#7C9A48"), apricot = Hue.Of("#F2A25C"), cream = Hue.Of("#FFF1D6"), sky = Hue.Of("#4FB3B0"), wood = Hue.Of("#8A5A3C");

    static readonly Look everyday = new()
    {
        Build = Build.Child with { Leg = 316, Arm = 168 }, Zoom = 1.12f, Skin = Hue.Of("#FBD9B4"), Rim = cream,
        Pose = Poses.Draw with { Wind = 0.7f, Turn = -0.3f },
        Face = new Face { Eyes = new(Hue.Of("#D9822B"), Wide: 1.04f, Lash: 0.8f), Brows = new(moss.Shade(0.45f), 1.2f, -8), Mouth = Mouth.Laugh, Jaw = Jaw.Child, Marks = Freckles },
        Hair = Hair,
        Dress =
        [
            Limbs.Legs(), Footwear.Boots(wood, sky, wood.Shade(0.4f), 1.42f, 1.1f), Limbs.Arms(), Tops.Neck(),
            Trousers.Of(Stock.Printed(apricot, Pattern.Checks), 0.82f, 1.24f, cream),
            Tops.Shirt(cream, to: 1.12f, grow: 9), Tops.Belt(wood, 0.76f, 0.09f, 11), Sleeves.Plain(cream, 0.72f, 1.34f),
            KiteCape, Limbs.Band(sky, 1.5f, 1.9f),
        ],
        Weapon = [Bow.Drawn(Stick, new(30, 176), Hue.Cream, Bow.Arrow(wood, sky))],
        Props = [puppet => Kite(puppet, 560, 330, 12)],
    };

    /// <summary>
    /// Members not named here come from everyday. 110102 winks because OtherEye copies the open eye
    /// and changes just its gaze. 110103 sets no Props and so keeps the kite at 560,330, and its
    /// Marks has to call Freckles itself, since setting Marks replaces the earlier painter instead
    /// of adding to it.
    /// </summary>
    public static readonly Guises Guises = new()
    {
        [110101] = everyday,
        [110102] = everyday with
        {
            Pose = Poses.DrawHigh with { Wind = 0.3f, Draft = -0.85f },
            IsMirrored = true,
            Face = everyday.Face with { Mouth = Mouth.Smirk, OtherEye = everyday.Face.Eyes with { Gaze = Gaze.Asleep }, Brows = everyday.Face.Brows with { Angle = 9 } },
            Props = [puppet => Kite(puppet, 92, 720, -16)],
            Weapon = [Bow.Drawn(Stick, new(30, 176), Hue.Cream, Bow.Arrow(wood, sky, paper => Toys.Pinwheel(paper, 0, -6, 34, 10, apricot, cream, sky))), Whirl],
            Headpiece = Headpieces.Plume(sky, Stock.Silver),
        },
        [110103] = everyday with
        {
            Pose = Poses.Float with { LeftHand = Gesture.Grip, LeftHeld = -12, LeftArm = new(48, 146), RightArm = new(30, -124, 0.9f, 0.7f), RightHand = Gesture.Rest, NearArm = Side.Right, Wind = 0.45f, Draft = -0.3f },
            Face = everyday.Face with { Mouth = Mouth.Calm, Eyes = everyday.Face.Eyes with { Lid = 0.3f }, Marks = paper => { Freckles(paper); paper.Flat(Shape.Flower(0, -58, 9), Hue.Crimson); } },
            Dress =
            [
                Limbs.Legs(cream, 0.5f), Footwear.Shoes(sky, Stock.Gold), Limbs.Arms(), Tops.Neck(),
                Capes.Bands(Stock.Printed(cream, Pattern.Flowers, apricot.Fade(0.5f)), sky),
                Tops.Wrap(Stock.Printed(sky, Pattern.Clouds), cream, apricot), Sleeves.Hanging(Stock.Printed(cream, Pattern.Waves, sky.Lit(0.5f)), apricot, 128),
                Cloth.Panels([cream, cream, cream, cream, cream, cream, cream], 1.16f, 104, Hem.Pointed, depth: Depth.UnderSkirt),
                Cloth.Panels([Sail(sky), Sail(apricot), Sail(sky), Sail(apricot), Sail(sky)], 0.84f, 84, Hem.Pointed),
                Tops.Belt(apricot, 0.72f, 0.16f),
                puppet => puppet.OnHead(Depth.Near, paper =>
                {
                    Toys.Pinwheel(paper, -86, -104, 46, 20, cream, apricot, sky);
                    Toys.Pinwheel(paper, 92, -96, 34, 50, cream, sky, apricot);
                }),
            ],
            Weapon = [WindSpear],
        },
    };

    /// <summary>
    /// The ground colour is fixed and just the stripe varies, so the alternating skirt panels read
    /// as one cloth.
    /// </summary>
    static Stock Sail(SKColor stripe) => Stock.Printed(Hue.Of("#FFF8E8"), Pattern.Stripes, stripe.Fade(0.55f), 1.4f);

    static void Freckles(Paper paper)
    {
        foreach (var (x, y) in new[] { (-66f, 50f), (-56f, 56f), (-48f, 49f), (66f, 50f), (56f, 56f), (48f, 49f) })
            paper.Flat(Shape.Circle(x, y, 2.6f), Hue.Of("#C9764A").Fade(0.8f));
    }

    static void Hair(Puppet puppet)
    {
        puppet.OnHead(Depth.BackHair, paper =>
        {
            var hair = new Locks(paper, puppet, moss);
            // The outline is lopsided: it reaches 196 on the right but 124 on the left, so the
            // hair looks blown to one side. This is drawn in and does not change with Pose.Wind.
            hair.Sheet("0,-138 78,-122 122,-60 168,-26! 134,10 196,44! 136,60 168,104! 96,104 40,112 -50,108 -104,96! -124,20 -118,-60 -76,-122", hair.Dark, 8);
            hair.Lock("60,-90 130,-40 150,20 214,34", moss, 5, 14, 24, 18, 0);
            hair.Lock("50,-40 116,20 130,66 190,90", moss.Bright(0.1f), 5, 12, 22, 16, 0);
        });
        puppet.OnHead(Depth.Fringe, paper =>
        {
            var hair = new Locks(paper, puppet, moss);
            hair.Dome(moss);
            hair.Lock("-50,-130 -98,-86 -112,-30 -96,44", moss, 6, 12, 24, 18, 0);
            hair.Lock("-60,-132 -70,-88 -52,-44 -16,-18", moss, 6, 14, 27, 20, 0);
            hair.Lock("-50,-134 -20,-90 12,-48 50,-24", hair.Light, 6, 14, 28, 20, 0);
            hair.Lock("-20,-136 44,-100 82,-56 118,-38", moss, 6, 14, 28, 21, 0);
            hair.Lock("20,-134 92,-92 106,-20 132,36", moss.Bright(0.1f), 6, 12, 24, 18, 0);
        });
        puppet.OnHead(Depth.Hat, paper =>
        {
            paper.Lay(Strip.Of("-119,-62 -60,-84 0,-91 60,-84 119,-62", 8, 9, 9, 9, 8), wood, 4);
            foreach (int side in new[] { -1, 1 })
            {
                // The lenses are 70 apart with a radius of 32, which leaves a gap of 6 where the
                // strap shows as the bridge. They are laid after the strap to cover the rest of
                // its middle.
                paper.Lay(Shape.Circle(side * 35, -92, 32), new Stock(Hue.Amber, Foil.Copper), 6);
                paper.Lay(Shape.Circle(side * 35, -92, 24), sky.Shade(0.25f), 1);
                // The glint has the same offset in both lenses instead of being mirrored, so the
                // light seems to come from one side.
                paper.Flat(Shape.Blob($"{side * 35 - 15},-98! {side * 35 - 2},-111 {side * 35 + 8},-110 {side * 35 - 10},-88!"), SKColors.White.Fade(0.6f));
            }
        });
    }

    static void KiteCape(Puppet puppet)
    {
        // Capes.Cape returns a part, which is called at once with this puppet; without the last
        // brackets no cape would be added.
        Capes.Cape(Stock.Printed(sky, Pattern.Lattice, sky.Bright(0.2f)), apricot, 0.52f, 1.1f, Hem.Ragged, 4)(puppet);
        puppet.Add(Depth.Cape, paper =>
        {
            // The tail of bows streams from the cape's hem.
            float wind = puppet.Pose.Wind, draft = puppet.Pose.Draft;
            // way runs from 0 at the hem to 1 at the tip. Draft is multiplied by way, so it lifts
            // the tip and leaves the start in place. With Wind 0.3 and Draft -0.85 the start is
            // 22,190 from the neck and the tip about 115,-22, a little above neck height. The sine
            // adds a ripple of up to 18 units.
            SKPoint At(float way) => puppet.Neck + new SKPoint((40 + way * 170) * (wind + 0.25f), 190 + way * 150 + draft * way * 420 + MathF.Sin(way * 6) * 18);
            paper.Lay(Strip.Of([At(0), At(0.33f), At(0.66f), At(1)], [4, 4, 4, 4]), cream, 4);
            for (int i = 0; i < 4; i++)
            {
                // Bows sit at 0.18, 0.45, 0.72 and 0.99 of the tail and shrink from 44 to 35; a
                // fifth would lie beyond the end of the ribbon.
                var place = At(0.18f + i * 0.27f);
                paper.Bow(place.X, place.Y, 44 - i * 3, i % 2 == 0 ? apricot : Hue.Crimson, cream);
            }
        });
        puppet.OnTrunk(Depth.Collar, paper =>
        {
            paper.Lay(Shape.Blob("-74,22 -46,-8 0,8 46,-8 74,22 52,50 0,62 -52,50"), sky, 6);
            foreach (var (x, y, turn, color) in new[] { (-44f, 26f, -14f, apricot), (36f, 34f, 10f, cream) })
            {
                using (paper.At(x, y, 1, turn))
                {
                    paper.Lay(Shape.Box(-11, -11, 22, 22, 2), color, 2);
                    paper.Line(Shape.Curve("-14,-8 14,-8"), Hue.Wine, 1.4f);
                }
            }
            paper.Lay(Shape.Circle(0, 24, 10), Hue.Crimson, 3);
        });
    }

    /// <summary>
    /// The looks pass this painter to Bow.Drawn with the point 30,176, which lies just inside the
    /// stick's ends at 34 and 182 up or down. If the stick is reshaped, that point has to follow.
    /// </summary>
    static void Stick(Paper paper)
    {
        paper.Lay(Strip.Of("34,-182 6,-120 -6,0 6,120 34,182", 4, 7, 8, 7, 4), wood, 6);
        foreach (float y in new[] { -130f, -70, 70, 130 })
            paper.Lay(Shape.Box(-8, y - 7, 20, 14, 3), apricot, 2);
    }

    static void Whirl(Puppet puppet) => puppet.Add(Depth.Air, paper =>
    {
        foreach (var (x, y, size, turn) in new[] { (118f, 420f, 40f, 0f), (610f, 300f, 52f, 25f), (640f, 760f, 36f, 50f), (88f, 900f, 30f, 10f) })
            Toys.Pinwheel(paper, x, y, size, turn, cream, apricot, sky);
    });

    static void WindSpear(Puppet puppet) => puppet.InHand(Side.Left, paper =>
    {
        Forge.Shaft(paper, 270, 330, Hue.Of("#FFF1D6").Shade(0.1f), Stock.Gold);
        Forge.Blade(paper, 290, 96, 18);
        // Laid last and centred at -262, so the wheel covers the joint between the shaft, given
        // 270, and the blade, which starts at 290.
        Toys.Pinwheel(paper, 0, -262, 84, 15, cream, sky, apricot);
    });

    static void Kite(Puppet puppet, float x, float y, float turn)
    {
        puppet.Add(Depth.Backdrop, paper =>
        {
            var wrist = puppet.Arm(Side.Right).End;
            // The string is drawn before the kite's own shift and turn, because the wrist is in
            // the figure's coordinates. Its middle point is moved 20 sideways and 30 down to make
            // it sag: a kite at 560,330 and a wrist at 300,600 give 450,495. The kite then covers
            // the upper end.
            paper.Line(Shape.Curve([new(x, y + 30), new((x + wrist.X) / 2 + 20, (y + wrist.Y) / 2 + 30), new(wrist.X, wrist.Y)]), cream, 2.2f);
            using (paper.At(x, y, 1, turn))
            {
                paper.Lay(Strip.Of("0,92 24,140 -16,180 20,226", 4, 5, 5, 4), cream, 4);
                paper.Bow(16, 138, 40, apricot, cream);
                paper.Bow(-8, 184, 36, sky, cream);
                // The crimson diamond is the frame. The three panels laid on it are smaller, 65
                // wide against 74, and stop at -18 above and -12 below, so crimson shows as a
                // border and a crossbar 6 units high.
                paper.Lay(Shape.Corners(0, -104, 74, -18, 0, 96, -74, -18), Hue.Crimson, 8);
                paper.Lay(Shape.Corners(0, -94, 65, -18, 0, -18), apricot, 2);
                paper.Lay(Shape.Corners(0, -94, -65, -18, 0, -18), cream, 2);
                paper.Lay(Shape.Corners(-65, -12, 65, -12, 0, 84), cream, 2);
                paper.Flat(Shape.Circle(-22, 8, 8), Hue.Ink);
                paper.Flat(Shape.Circle(22, 8, 8), Hue.Ink);
                // Both highlights are shifted 2 left and 3 up from their eye, the same way on each
                // side, so the two eyes look in one direction.
                paper.Flat(Shape.Circle(-24, 5, 3), SKColors.White);
                paper.Flat(Shape.Circle(20, 5, 3), SKColors.White);
                paper.Line(Shape.Curve("-12,28 0,38 12,28"), Hue.Crimson, 4);
            }
        });
    }
}
