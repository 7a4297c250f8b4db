/*
 * Defines one broad figure in two guises, the everyday one mirrored and a blow struck with closed
 * eyes amid flying flour. The Dress, Hair and Weapon entries are callbacks that hang layers on a
 * Puppet, while Moustache is painted on the face through Over. Millstone and Storm each work at
 * two depths, so that one part can lie both behind and in front of something else. Pestle serves
 * both guises and is told what its rings are made of.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.People;

/// <summary>Gantetsu the miller: a wall of a man with a moustache full of flour and a millstone over the shoulder.</summary>
static class Gantetsu
{
    /// <summary>
    /// Moustache mixes the nose from skin, so changing that colour here keeps nose and body in
    /// tune.
    /// </summary>
    static readonly SKColor flour = Hue.Of("#FFFAEE"), brick = Hue.Of("#B5533A"), oak = Hue.Of("#8B5A34"), mustard = Hue.Of("#DDA63A"), skin = Hue.Of("#E8AE80"), stone = Hue.Of("#A79CA8");

    static readonly Look everyday = new()
    {
        Build = Build.Giant, Skin = skin, Rim = mustard, Zoom = 0.94f,
        Pose = Poses.Stand with { LeftArm = new(26, 66, 0.95f), RightArm = new(34, 20, 0.95f), RightHand = Gesture.Fist, Tilt = 2, Turn = -0.2f },
        Face = new Face
        {
            Eyes = new(Hue.Of("#6A4A34"), Wide: 0.72f, Tall: 0.5f, Lid: 0.12f, Lash: 0.5f, Apart: 40, Height: 12), Brows = new(flour, 2.6f, -10, -16, 0.9f), Nose = Nose.Bulb, Mouth = Mouth.Hidden,
            Jaw = Jaw.Broad with { Crown = -128 }, Age = 0.55f, Over = Moustache, BlushStrength = 0.3f,
        },
        Hair = Bald,
        Dress =
        [
            Limbs.Legs(), Footwear.Boots(oak.Shade(0.3f), mustard, Hue.Ink, 1.5f, 1.05f), Trousers.Of(Stock.Printed(brick, Pattern.Stripes), 1.62f, 1.18f), Limbs.Arms(), Tops.Neck(),
            Tops.Shirt(flour, to: 1.05f, grow: 3), Apron, Millstone, Limbs.Band(oak, 1.62f, 1.94f), Sleeves.Plain(flour, 0.42f, 1.12f, flour.Shade(0.08f)),
        ],
        Weapon = [puppet => Pestle(puppet, oak)],
    };

    /// <summary>
    /// IsMirrored is set on the first entry and not on everyday, so 110202 does not inherit it.
    /// Storm can stand in the Weapon list because the entries are plain callbacks and need not put
    /// anything in a hand.
    /// </summary>
    public static readonly Guises Guises = new()
    {
        [110201] = everyday with { IsMirrored = true },
        [110202] = everyday with
        {
            Pose = Poses.Smash with { LeftArm = new(126, 176), RightArm = new(40, -40, 1, 0.9f), RightHand = Gesture.Fist, LeftHeld = 62, Wind = -0.4f },
            // Flour is in the air.
            Face = everyday.Face with { Eyes = everyday.Face.Eyes with { Gaze = Gaze.Asleep, Wide = 0.9f }, Brows = everyday.Face.Brows with { Angle = 18 } },
            Weapon = [puppet => Pestle(puppet, Stock.Gold), Storm],
            Headpiece = Headpieces.Band(brick, Stock.Gold),
        },
    };

    /// <summary>
    /// No locks are laid; the shine and the flour are the whole layer and rest on the bare head.
    /// </summary>
    static void Bald(Puppet puppet) => puppet.OnHead(Depth.Fringe, paper =>
    {
        paper.Flat(Shape.Blob("-52,-104 -30,-116 -8,-117 -22,-108 -44,-94"), SKColors.White.Fade(0.45f));
        // Flour where he wipes his brow.
        paper.Flat(Shape.Blob("30,-92 52,-96 66,-80 50,-74 34,-80"), flour.Fade(0.75f));
    });

    static void Moustache(Paper paper)
    {
        foreach (int side in new[] { 1, -1 })
        {
            // Each half begins 4 units beyond the middle, so the two overlap by 8 and leave no
            // gap. The nose is laid afterwards, over the top of the seam.
            using (paper.At(0, 0, isMirrored: side < 0))
            {
                paper.Lay(Shape.Blob("-4,58! 30,56 66,70 96,104 104,146! 84,124 60,122 40,112 14,104 -4,92!"), flour, 7);
                paper.Lay(Shape.Blob("2,64! 34,66 62,82 80,108! 52,100 24,92 2,86!"), flour.Lit(0.5f), 2);
            }
        }
        paper.Lay(Shape.Blob("-9,20 9,20 20,46 13,64 0,68 -13,64 -20,46"), skin.Mix(Hue.Of("#E06A50"), 0.35f), 4);
    }

    static void Apron(Puppet puppet) => puppet.OnTrunk(Depth.Belt, paper =>
    {
        puppet.Trim(paper, Shape.Blob("-34,52! 34,52! 46,96 58,150 60,262 50,306! 0,314 -50,306! -60,262 -58,150 -46,96"), Stock.Printed(oak, Pattern.None), 1.6f);
        // The straps begin at y 60, 8 inside the apron's upper edge, so that they join it without
        // a gap.
        foreach (int side in new[] { -1, 1 })
            paper.Lay(Strip.Of($"{side * 30},60 {side * 34},20 {side * 28},-6", 5, 5, 5), oak.Shade(0.2f), 3);
        paper.Lay(Shape.Blob("-26,180! 26,180! 24,228 0,236 -24,228"), oak.Lit(0.12f), 3);
        paper.Lay(Shape.Blob("-62,146! 0,152 62,146! 62,162! 0,168 -62,162!"), oak.Shade(0.3f), 3);
        foreach (var (x, y, size) in new[] { (-26f, 92f, 9f), (-14f, 110f, 5f), (30f, 250f, 10f), (20f, 268f, 5f), (8f, 74f, 4f) })
            paper.Flat(Shape.Oval(x, y, size, size * 0.8f), flour.Fade(0.75f));
    });

    static void Millstone(Puppet puppet)
    {
        puppet.Add(Depth.Cape, paper =>
        {
            // The stone is painted around 0,0, which lets one strip make all twelve grooves in
            // turns of 30 degrees. They run from 34 to 114, between the hole of 26 and the rim at
            // 124. The darker disc, shifted by 12 and 8, goes first and shows past the edge as
            // thickness.
            using (paper.At(puppet.Neck.X + 168, puppet.Neck.Y + 96, 1, 12))
            {
                paper.Lay(Shape.Circle(12, 8, 124), stone.Shade(0.4f), 9);
                paper.Lay(Shape.Circle(0, 0, 124), stone, 3);
                for (int i = 0; i < 12; i++)
                    paper.Lay(Strip.Of("0,-34 8,-76 2,-114", 2, 4.5f, 3).Turned(i * 30), stone.Shade(0.22f), 0, 1);
                paper.Lay(Shape.Circle(0, 0, 26), Hue.Ink.Lit(0.1f), 0);
            }
        });
        // The strap is a layer of its own on the trunk, because the stone lies at the cape's depth
        // and a strap drawn there would not cross the chest.
        puppet.OnTrunk(Depth.Belt, paper => paper.Lay(Strip.Of("58,2 20,50 -26,104 -60,138", 4.5f, 4.5f, 4.5f, 4.5f), mustard, 4));
    }

    static void Pestle(Puppet puppet, Stock rings) => puppet.InHand(Side.Left, paper =>
    {
        paper.Lay(Shape.Blob("-15,-190! 15,-190! 13,40 15,270! -15,270! -13,40"), oak.Lit(0.1f), 7);
        paper.Lay(Shape.Blob("-16,-180! 16,-180! 44,-250 46,-360 30,-414 0,-424 -30,-414 -46,-360 -44,-250"), oak, 8);
        paper.Lay(Shape.Blob("-16,262! 16,262! 32,306 26,344 0,352 -26,344 -32,306"), oak, 8);
        // Each ring is centred, its left edge being minus half its width, and fits the thickness
        // at its height: 92 at -376, 76 at -226, and 36 at -186 and 262. Up is negative, so the
        // test for -300 has to come before the one for -200.
        foreach (float y in new[] { -376f, -226, -186, 262 })
            paper.Lay(Shape.Box(y < -300 ? -46 : y < -200 ? -38 : -18, y, y < -300 ? 92 : y < -200 ? 76 : 36, 15, 4), rings, 3);
        paper.Flat(Shape.Blob("-30,-414 0,-424 30,-414 40,-392 14,-398 -12,-388 -40,-394"), flour.Fade(0.9f));
    });

    static void Storm(Puppet puppet)
    {
        puppet.Add(Depth.Backdrop, paper =>
        {
            // The widths taper to nothing at both ends: 30 becomes 0, 24, 30, 21, 0, one for each
            // of the five points.
            foreach (var (points, width) in new[] { ("40,960 210,1050 470,1030 660,900 690,760", 30f), ("700,420 560,300 330,250 120,330 50,480", 22f) })
                paper.Lay(Strip.Of(points, 0, width * 0.8f, width, width * 0.7f, 0), flour, 8);
        });
        puppet.Add(Depth.Air, paper =>
        {
            var chance = new Chance(21);
            // Each puff lies 250 to 350 from the point 360,720, which keeps the middle free for
            // the figure. Its y is then stretched by a tenth and raised by 70, so the ring turns
            // into a tall oval between 337 and 1107, with its centre still near 722.
            for (int i = 0; i < 26; i++)
            {
                float angle = chance.Between(0, 360), size = chance.Between(4, 13);
                var place = Knot.Around(360, 720, chance.Between(250, 350), angle);
                paper.Lay(Shape.Oval(place.X, place.Y * 1.1f - 70, size, size * 0.85f), flour, 4);
            }
        });
    }
}
