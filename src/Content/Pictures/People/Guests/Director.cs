/*
 * Describes the director as one Look, whose parts are methods that take a puppet and hang painting
 * callbacks on its head, trunk, hand or the air around it. Hat stands in the Hair slot and brings
 * the hair along, Tie closes the Dress list, and Baton and Posters fill the weapon and prop slots.
 * The callbacks paint later, when they are handed a paper.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.People;

/// <summary>The director of the theatre: whoever looks at the picture should find room under this hat.</summary>
static class Director
{
    static readonly SKColor crimson = Hue.Of("#B5303C"),
        gold = Hue.Of("#E9B44C"),
        cream = Hue.Of("#FFF4DF"),
        chestnut = Hue.Of("#7A4A34"),
        plum = Hue.Of("#4A3560");

    /// <summary>
    /// Must stay below the colours: static fields are set in textual order, and this initializer
    /// reads them, so above them it would get transparent defaults. Baton names the right hand
    /// itself, so WeaponHand has to change together with it.
    /// </summary>
    public static readonly Look Look = new()
    {
        Build = Build.Slim with { Leg = 462 },
        Skin = Hue.Of("#F6D2B0"),
        Rim = gold,
        Pose = Poses.Bow with
        {
            LeftArm = new(70, 104),
            LeftHand = Gesture.Open,
            RightArm = new(40, 126),
            RightHand = Gesture.Grip,
            RightHeld = 10,
            Lean = -4,
            Tilt = -5,
        },
        Face = new Face
        {
            Eyes = new(Hue.Of("#8A5A3C"), Lash: 0.8f),
            Mouth = Mouth.Grin,
            Jaw = Jaw.Girl,
        },
        Hair = Hat,
        Dress =
        [
            Limbs.Legs(),
            Footwear.Boots(Hue.Ink, Stock.Gold, Hue.Ink, 1.24f),
            Trousers.Of(cream, 1.4f, 1.1f),
            Limbs.Arms(cream),
            Tops.Neck(),
            Tops.Shirt(cream),
            Cloth.Panels([crimson, crimson, null, null, crimson, crimson], 1.5f, 56, Hem.Pointed, 0.74f, Depth.UnderSkirt),
            Tops.Shirt(Stock.Printed(plum, Pattern.Hemp), 0.18f, 0.9f, 5),
            Tops.Jacket(Stock.Printed(crimson, Pattern.None), 0.86f, 0.38f),
            Sleeves.Plain(crimson, 1.86f, 1.2f, Stock.Gold),
            Tie,
        ],
        Weapon = [Baton],
        WeaponHand = Side.Right,
        Props = [Posters],
    };

    /// <summary>
    /// The shadow reaches down to y 46 and 100 to each side, against 98 for the widest part of the
    /// face. It therefore covers the eyes, while the grin at Jaw.Girl's mouth height of 78 stays in
    /// view.
    /// </summary>
    static void Hat(Puppet puppet)
    {
        puppet.OnHead(Depth.BackHair, paper =>
        {
            var hair = new Locks(paper, puppet, chestnut);
            Fall.Bob(hair, 74);
            hair.Pair("90,10 126,50 130,96", chestnut, 5, 14, 17, 0);
        });
        puppet.OnHead(Depth.Hat, paper =>
        {
            // The brim's shadow keeps the secret of who it is.
            paper.Lay(Shape.Blob("-100,-60! 0,-84 100,-60! 100,20 62,40 0,46 -62,40 -100,20"), Hue.Of("#3A1A30"), 0, 0);
            paper.Lay(Shape.Blob("-98,-44! -120,-260 0,-282 120,-260 98,-44! 0,-64"), crimson, 9);
            paper.Lay(Shape.Blob("-100,-56! -104,-106! 0,-128 104,-106! 100,-56! 0,-76"), Stock.Gold, 4);
            // The brim follows crown and band so that it hides their lower ends.
            paper.Lay(Shape.Blob("-186,-20 -120,-58 0,-74 120,-58 186,-20 120,-22 0,-38 -120,-22"), crimson.Shade(0.16f), 9);
            using (paper.At(66, -140, 0.9f, 20))
                Mataza.Ticket(paper, 0, 0, 0);
            paper.Lay(Strip.Of("-92,-90 -140,-170 -120,-250 -170,-300", 6, 19, 16, 0), cream, 5);
        });
    }

    static void Tie(Puppet puppet) => puppet.OnTrunk(Depth.Collar, paper =>
        {
            // Multiplying x by side mirrors the lapel: 10 to 60 on one side, -10 to -60 on the
            // other.
            foreach (int side in new[] { -1, 1 })
                paper.Lay(
                    Shape.Blob($"{side * 10},0! {side * 34},-24! {side * 60},8 {side * 48},66! {side * 20},92!"),
                    crimson.Lit(0.12f),
                    4
                );
            // Comes after the lapels, so the knot covers the place where they meet.
            paper.Bow(0, 18, 58, plum, Stock.Gold);
            foreach (float y in new[] { 92f, 120, 148 })
                paper.Lay(Shape.Star(0, y, 8, 5), Stock.Gold, 2);
        });

    static void Baton(Puppet puppet) => puppet.InHand(Side.Right, paper =>
        {
            Forge.Shaft(paper, 130, 190, plum, Stock.Gold, 7, 2);
            paper.Lay(Shape.Star(0, -150, 34, 5), Stock.Gold, 5);
        });

    static void Posters(Puppet puppet) => puppet.Add(Depth.Air, paper =>
        {
            foreach (var (x, y, turn) in new[] { (96f, 300f, -12f), (624f, 260f, 14f), (86f, 860f, 16f) })
            {
                // The card runs from -42 to 42 and -56 to 56, so it turns about its own centre and
                // the writing turns with it.
                using (paper.At(x, y, 1, turn))
                {
                    paper.Lay(Shape.Ticket(-42, -56, 84, 112, 9), Hue.Card, 6);
                    // The word is set upright by writing its two characters separately, 42 apart
                    // in height.
                    paper.Write("開", 0, 4, 46, crimson, 0.5f, true);
                    paper.Write("演", 0, 46, 46, crimson, 0.5f, true);
                }
            }
        });
}
