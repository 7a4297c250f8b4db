/*
 * Draws one figure in two guises, as a helmsman with an axe and as a captain with an anchor. The
 * second Look is copied from the first and replaces the clothes, hat, pose and weapon, while the
 * wheel and the beard's braid carry over. Hat and Axe serve both guises through a flag that
 * lambdas in the Look fix. Anchor is the shared piece, scaled for the captain's hat, the braid and
 * the weapon. The right leg is left out of the limbs and footwear in both guises, and Peg supplies
 * it.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.People;

/// <summary>Rokubu, old helmsman with six harbours' debts: one eye, a braided beard, a wooden leg, a ship's wheel behind him.</summary>
static class Rokubu
{
    /// <summary>
    /// These colours are read by the initialisers below, which run in textual order, so they have
    /// to stay first.
    /// </summary>
    static readonly SKColor white = Hue.Of("#F4F1EC"), teal = Hue.Of("#1B5D66"), straw = Hue.Of("#DDB765"), rust = Hue.Of("#A85334"), skin = Hue.Of("#DDA077"), wood = Hue.Of("#7D4A33");

    /// <summary>
    /// Only the left leg and shoe are requested, so Peg must stay in the Dress list or the figure
    /// loses its right leg below the trousers.
    /// </summary>
    static readonly Look everyday = new()
    {
        Build = Build.Old with { Leg = 330 }, Skin = skin, Rim = rust, Zoom = 1.12f,
        Pose = Poses.Stand with { LeftArm = new(48, 74, 0.95f), RightArm = new(34, -20, 0.95f, 0.9f), RightHand = Gesture.Rest, LeftHeld = -4, Lean = -8, Tilt = 4, Turn = -0.25f, Wind = 0.2f },
        Face = new Face
        {
            Eyes = new(Hue.Of("#3E7D8C"), Wide: 0.84f, Tall: 0.66f, Lid: 0.2f, Lash: 0.5f, Height: 16), OtherEye = new(Hue.Ink, Gaze.Asleep, 0.84f, 0.6f, Lash: 0.5f, Height: 20),
            Brows = new(white, 2.4f, -8, -16, 0.9f), Nose = Nose.Bulb, Mouth = Mouth.Hidden, Jaw = Jaw.Old, Age = 0.8f, Over = Beard, Marks = paper => paper.Line(Shape.Curve("38,-22 46,12 42,48"), Hue.Of("#B5483C"), 3),
        },
        Hair = puppet => Hat(puppet, isCaptain: false),
        Dress =
        [
            Limbs.Legs(only: Side.Left), Footwear.Clogs(wood, rust, null, Side.Left), Trousers.Of(Stock.Printed(teal, Pattern.Waves), 1.2f, 1.5f, rust), Peg, Limbs.Arms(), Tops.Neck(),
            Tops.Wrap(Stock.Printed(teal, Pattern.Stripes), Hue.Cream, rust), Tops.Belt(rust, 0.72f, 0.12f), Sleeves.Plain(teal, 1.5f, 1.4f, rust), Straw,
        ],
        Weapon = [puppet => Axe(puppet, isAnchor: false)],
        Props = [Wheel, Braid],
    };

    /// <summary>
    /// Dress is replaced as a whole, so a garment added to everyday does not reach the captain; it
    /// has to be entered in both lists. The brows change only their angle, and the sleeping eye and
    /// scar are inherited.
    /// </summary>
    public static readonly Guises Guises = new()
    {
        [140201] = everyday,
        [140202] = everyday with
        {
            IsMirrored = true,
            Face = everyday.Face with { Brows = everyday.Face.Brows with { Angle = 12 } },
            Pose = Poses.Shoulder with { LeftArm = new(66, 124), LeftHeld = -10, RightArm = new(62, 100), RightHand = Gesture.Point, Lean = 2, Tilt = -4, Turn = 0.25f, Wind = 0.4f },
            Dress =
            [
                Limbs.Legs(only: Side.Left), Footwear.Boots(wood, Stock.Gold, Hue.Ink, 1.2f, only: Side.Left), Trousers.Of(Hue.Cream, 1.2f, 1.4f), Peg, Limbs.Arms(), Tops.Neck(),
                Capes.Cape(Stock.Printed(teal, Pattern.Waves), rust, 0.8f, 1.05f, Hem.Straight), Tops.Shirt(Hue.Cream), Cloth.Panels([teal, null, null, teal], 1.2f, 40, Hem.Straight, 0.8f),
                Tops.Jacket(Stock.Printed(teal, Pattern.Waves), 1.06f, 0.3f), Tops.Belt(straw, 0.74f, 0.1f), Sleeves.Plain(Stock.Printed(teal, Pattern.Waves), 1.86f, 1.36f, Stock.Gold), Buttons, Straw,
            ],
            Hair = puppet => Hat(puppet, isCaptain: true),
            Weapon = [puppet => Axe(puppet, isAnchor: true)],
        },
    };

    /// <summary>
    /// Painted as the face's Over layer, from the beard's mass up to the nose. The face hides its
    /// own mouth, so the lips are laid here between beard and moustache.
    /// </summary>
    static void Beard(Paper paper)
    {
        paper.Lay(Shape.Blob("-100,20! -84,66 -50,76 0,80 50,76 84,66 100,20! 112,90 84,150 44,176 0,184 -44,176 -84,150 -112,90"), white.Shade(0.16f), 8);
        foreach (int side in new[] { -1, 1 })
            paper.Lay(Strip.Of($"{side * 76},50 {side * 78},106 {side * 44},160", 6, 22, 8), white.Shade(0.07f), 5);
        paper.Lay(Shape.Blob("-16,84! 0,88 16,84! 8,98 -8,98"), Hue.Of("#8E2438"), 0, 0);
        foreach (int side in new[] { -1, 1 })
            paper.Lay(Strip.Of($"{side * 4},68 {side * 40},70 {side * 74},96 {side * 96},128", 8, 19, 14, 0), white, 6);
        // The nose comes last so that it covers the inner ends of the moustache, which start
        // beside it at y 68.
        paper.Lay(Shape.Blob("-9,20 9,20 19,46 12,62 0,66 -12,62 -19,46"), skin.Mix(Hue.Of("#E0604C"), 0.4f), 5);
    }

    static void Hat(Puppet puppet, bool isCaptain)
    {
        // Registered before the choice of hat, so both guises have the same white hair underneath.
        puppet.OnHead(Depth.BackHair, paper => Fall.Bob(new Locks(paper, puppet, white), 92));
        puppet.OnHead(Depth.Hat, paper =>
        {
            if (isCaptain)
            {
                puppet.Trim(paper, Shape.Blob("-196,-26! -160,-116 -70,-176 0,-196 70,-176 160,-116 196,-26! 100,-74 0,-84 -100,-74"), Stock.Printed(teal, Pattern.Waves), 6, 9);
                paper.Lay(Strip.Of("40,-150 110,-220 90,-290 160,-316", 6, 22, 19, 0), white, 6);
                // The anchor's parts lie between y 14 and 150 in its own units, so at scale 0.5
                // from -176 they fall between about -169 and -101, on the front of the hat.
                Anchor(paper, 0, -176, 0.5f, Stock.Gold);
                // Leaves only this drawing; the straw hat below is the other case.
                return;
            }
            paper.Lay(Shape.Blob("0,-210! 60,-150 130,-96 196,-32! 90,-52 0,-58 -90,-52 -196,-32! -130,-96 -60,-150"), straw, 10);
            // Seven ribs fan out from the crown. The squared term makes the ends follow the
            // drooping brim: y is -52 in the middle, -50.4 beside it and -37.6 at x 162. Such
            // fractions need invariant formatting, because a decimal comma would split one number
            // into two.
            for (int i = -3; i <= 3; i++)
                paper.Line(Shape.Curve(FormattableString.Invariant($"{i * 3},-200 {i * 24},-130 {i * 54},{-52 + i * i * 1.6f}")), straw.Shade(0.3f).Fade(0.7f), 2.4f);
            paper.Lay(Strip.Of("-92,-124 0,-112 92,-124", 7, 8, 7), rust, 3);
            paper.Line(Shape.Curve("-96,-46 -92,60"), rust, 3);
            paper.Line(Shape.Curve("96,-46 92,60"), rust, 3);
        });
    }

    /// <summary>A rain cape of rice straw in two tiers.</summary>
    static void Straw(Puppet puppet) => puppet.OnTrunk(Depth.Collar, paper =>
    {
        // The longer, darker tier goes first so that the short one overlaps it.
        foreach (var (tier, shade) in new[] { (1, 0.16f), (0, 0f) })
        {
            for (int i = -6; i <= 6; i++)
            {
                // Strands shorten by 2 for each step from the middle: 80 down to 68 in the lower
                // tier, 44 down to 32 in the upper.
                float x = i * 11, length = 44 + tier * 36 - MathF.Abs(i) * 2;
                // The factors on x spread the strand outwards as it falls: for i = 6 it goes from
                // 46.2 through 82.5 to 102.3. Wind shifts only the loose end, by 3.2 at wind 0.2.
                paper.Lay(Strip.Of([new(x * 0.7f, -6), new(x * 1.25f, length * 0.55f), new(x * 1.55f + puppet.Pose.Wind * 16, length)], [7, 10, 0]), straw.Shade(shade + (i % 2 == 0 ? 0.07f : 0)), 3, 1);
            }
        }
        // The cord is laid after both tiers, over the strands' upper ends at the neck.
        paper.Lay(Strip.Of("-34,-6 0,8 34,-6", 6, 7, 6), rust, 4);
    });

    /// <summary>The beard's braid and its anchor. Small figures have no room for it.</summary>
    static void Braid(Puppet puppet)
    {
        // Returns before anything is registered, so a small figure gets neither braid nor anchor.
        if (puppet.IsSmall)
            return;
        // Attached to the head so that the braid follows its tilt, though it is layered at the
        // collar's depth.
        puppet.OnHead(Depth.Collar, paper =>
        {
            // Each link sits 30 lower than the last and is 1.5 narrower in the middle. The fourth
            // ends at y 280, inside the clasp at 270 to 282, from which the anchor hangs.
            for (int i = 0; i < 4; i++)
            {
                // Each strand starts at 20 on its own side and ends at 12 on the other, so the
                // pair crosses; the right one is laid second and passes on top.
                foreach (int side in new[] { -1, 1 })
                    paper.Lay(Strip.Of(FormattableString.Invariant($"{side * 20},{150 + i * 30} {side * 4},{172 + i * 30} {-side * 12},{190 + i * 30}"), 8, 15 - i * 1.5f, 4), side < 0 ? white : white.Shade(0.06f), 4);
            }
            paper.Lay(Shape.Box(-12, 270, 24, 12, 4), rust, 3);
            Anchor(paper, 0, 284, 0.4f, Stock.Gold);
        });
    }

    static void Peg(Puppet puppet)
    {
        var leg = puppet.Leg(Side.Right);
        puppet.Add(Depth.Shoes, paper =>
        {
            // The leg's end is lowered by the ankle height, so the peg reaches the ground as a
            // shod foot would.
            var foot = new SKPoint(leg.End.X, leg.End.Y + puppet.Ankle);
            paper.Lay(Strip.Of([leg.At(1.12f), leg.At(1.5f), foot], [17, 13, 8]), wood, 5);
            // The copper cuff starts slightly above the wood, at 1.1 against 1.12, and is wider,
            // so it hides the peg's upper end.
            paper.Lay(Strip.Of([leg.At(1.1f), leg.At(1.26f)], [21, 20]), Stock.Copper, 3);
        });
    }

    static void Buttons(Puppet puppet) => puppet.OnTrunk(Depth.Belt, paper =>
    {
        // Rows are 28 apart except for the last step of 56, which leaves the place at y 168 empty.
        foreach (float y in new[] { 84f, 112, 140, 196 })
        {
            paper.Lay(Shape.Circle(-28, y, 6), Stock.Gold, 2);
            paper.Lay(Shape.Circle(28, y, 6), Stock.Gold, 2);
        }
    });

    static void Axe(Puppet puppet, bool isAnchor) => puppet.InHand(Side.Left, paper =>
    {
        // The two lengths swap with the weapon but add up to 460 either way; the anchor is fixed
        // at y -250, matching its first length.
        Forge.Shaft(paper, isAnchor ? 250 : 210, isAnchor ? 210 : 250, wood, puppet.Rim, 8, 3);
        if (isAnchor)
        {
            // The half turn points the anchor away from the hand. Its lowest point, 150 × 1.35 -
            // 60 = 142.5, ends up at y -392.5, while the shank begins near -209 and so overlaps
            // the shaft.
            using (paper.At(0, -250, 1, 180))
                Anchor(paper, 0, -60, 1.35f, Stock.Silver);
            return;
        }
        paper.Lay(Shape.Blob("-8,-206! -8,-130! -40,-118 -92,-92! -104,-170 -86,-246! -42,-218"), Stock.Silver, 7);
        paper.Lay(Shape.Blob("8,-200! 8,-150! 52,-150 62,-130! 66,-176"), Stock.Silver, 6);
    });

    static void Anchor(Paper paper, float x, float y, float scale, Stock metal)
    {
        // Callers give the origin above the anchor, not its centre: the shank starts 14 units
        // below it and the arms curve down to 150, both times scale.
        using (paper.At(x, y, scale))
        {
            paper.Lay(Strip.Of("-74,84 -56,128 0,150 56,128 74,84", 0, 15, 17, 15, 0), metal, 6);
            paper.Lay(Shape.Box(-9, 14, 18, 130, 4), metal, 4);
            paper.Lay(Shape.Box(-42, 34, 84, 14, 6), metal, 4);
            foreach (int side in new[] { -1, 1 })
                paper.Lay(Shape.Blob($"{side * 74},66! {side * 92},104! {side * 52},98!"), metal, 3);
        }
    }

    static void Wheel(Puppet puppet) => puppet.Add(Depth.Backdrop, paper =>
    {
        // Hung from the neck, so the wheel follows the pose; the tilt of 14 turns spokes, rim and
        // studs together.
        using (paper.At(puppet.Neck.X + 18, puppet.Neck.Y + 46, 1, 14))
        {
            for (int i = 0; i < 8; i++)
            {
                // Eight turns of 45 degrees close the circle. The spokes reach 222 from the
                // centre, 54 beyond the rim, which forms the handles.
                using (paper.At(0, 0, 1, i * 45))
                    paper.Lay(Shape.Blob("-8,0! 8,0! 7,-170 13,-206 0,-222 -13,-206 -7,-170"), wood, 6);
            }
            using var outer = Shape.Circle(0, 0, 168);
            using var inner = Shape.Circle(0, 0, 134);
            // Cutting the inner circle from the outer leaves a band 34 wide, through which the
            // spokes' gaps stay open. It is a new path, so both circles can be disposed when the
            // drawing ends.
            paper.Lay(outer.Op(inner, SKPathOp.Difference), wood.Lit(0.12f), 7);
            // Radius 151 is the middle of the band between 134 and 168, and the extra 22.5 degrees
            // put each stud halfway between two spokes.
            for (int i = 0; i < 8; i++)
                paper.Lay(Shape.Circle(0, -151, 7).Turned(i * 45 + 22.5f), Stock.Gold, 2);
        }
    });
}
