/*
 * Builds the menu icons from small sheets around 0,0, with y growing downwards. Sign wraps a
 * drawing in OnBacking, which moves to the piece's middle, scales a field 52 units wide to its
 * width and has Backing draw the result on cream. White symbols and the change arrow go through
 * Middle instead, with neither scaling nor backing. Inside an icon, sheets laid later cover
 * earlier ones, and many joins rely on that.
 */
using Orvane.UI;
using SkiaSharp;
using static Orvane.Content.Pictures.Shape;

namespace Orvane.Content.Pictures.Interface;

/// <summary>The icons of menus: small paper things on a cream backing, readable on light and dark cards.</summary>
static class Signs
{
    /// <summary>
    /// Methods with a parameter called paper hide the colour of that name, so only the icon
    /// functions, whose parameter is p, can reach it.
    /// </summary>
    static readonly SKColor red = Ink.Crimson,
        gold = Hue.Gold,
        teal = Ink.Teal,
        cream = Ink.Cream,
        wood = Hue.Of("#9A5F3C"),
        paper = Hue.Of("#F3D7A8"),
        blue = Hue.Of("#4C78B8"),
        green = Hue.Of("#4FA865");

    /// <summary>
    /// The functions run when a piece is drawn, but the shapes given to White are cut at once,
    /// while the table is built. The empty star alone measures from the piece's corner, hence its
    /// width / 2.
    /// </summary>
    public static readonly Piece[] All = [Sign(Skin.Jewel, p => Gem(p, Hue.Of("#E8478B"))), Sign(Skin.Aurum, p =>
        {
            p.Lay(Circle(0, 0, 20), Stock.Gold, 2, 1.4f);
            p.Lay(Circle(0, 0, 14.5f), Hue.Of("#F6C85A"), 0, 1.2f);
            p.Flat(Star(0, 0, 11, 4, 0.42f), Hue.Of("#9C5C18"));
        }), Sign(Skin.Stamina, p =>
        {
            p.Lay(Blob("5,-22! -15,3! -2,3! -7,22! 16,-5! 3,-5! 12,-22!"), green, 2, 1.4f, 0.25f);
            // The highlight shares the corners 5,-22 and -15,3 with the bolt, so it lies exactly
            // along its left edge.
            p.Flat(Blob("5,-22! -15,3! -9,3! 8,-22!"), green.Lit(0.5f));
        }), Sign(Skin.Medal, p =>
        {
            // The two straps mirror each other and cross, the second on top. They end at 0 and the
            // medal begins at -7, so it hides their ends.
            p.Lay(Corners(-12, -22, -1, -22, 4, -2, -6, 0), red, 1.5f);
            p.Lay(Corners(12, -22, 1, -22, -4, -2, 6, 0), Ink.Night.Lit(0.12f), 1.5f);
            p.Lay(Circle(0, 7, 14), Stock.Silver, 2, 1.3f);
            p.Flat(Star(0, 7, 9, 5, 0.46f), Hue.Of("#5E6A8C"));
        }), Sign(Skin.Ticket, p =>
        {
            // Turning the paper tilts the ticket with its line and star as one, so these can keep
            // upright coordinates.
            using (p.At(0, 0, 1, -14))
            {
                p.Lay(Ticket(-22, -13, 44, 26, 5), Hue.Of("#F2B25C"), 2, 1.2f);
                p.Line(Corners(9, -10, 9, 10), cream, 1.5f);
                p.Flat(Star(-6, 0, 9, 5, 0.46f), red);
            }
        }), Sign(Skin.Home, p => House(p, red)), Sign(Skin.Quest, p =>
        {
            // The pole covers -17 to -12 and the cloth starts at -12; moving one of them opens a
            // gap.
            p.Lay(Box(-17, -21, 5, 43, 2), wood, 1.5f);
            p.Lay(Blob("-12,-19! 0,-23 8,-16 20,-19! 14,-8! 20,4! 8,5 0,0 -12,4!"), red, 2, 1.3f);
            p.Flat(Star(0, -9, 6, 5, 0.46f), cream);
        }), Sign(Skin.People, p =>
        {
            // The smaller figure comes first and therefore stands behind the other.
            Person(p, 8, -3, 0.86f, teal);
            Person(p, -6, 1, 1, red);
        }), Sign(Skin.Guild, p =>
        {
            p.Lay(Corners(0, -24, 11, -20, 0, -16), gold, 0.8f, 0.9f);
            p.Lay(Box(-17, -3, 34, 24, 1), cream, 1.6f, 1.2f);
            p.Lay(Corners(0, 3, 8, 21, -8, 21), red.Shade(0.4f), 0, 0.8f);
            p.Lay(Blob("0,-18! 22,0! 18,7 13,3! 9,8 4,3! 0,8 -4,3! -9,8 -13,3! -18,7 -22,0!"), red, 2, 1.3f);
            // Multiplying x by -1 and 1 gives two mirrored stripes that meet at the roof's peak.
            foreach (int side in new[] { -1, 1 })
                p.Flat(Corners(0, -16, side * 4.5f, 3, side * 13, 3), cream);
        }), Sign(Skin.Summon, p =>
        {
            // The upper cap is laid before the body and the lower one after it, so the body
            // overlaps the one by 1 and is overlapped by the other.
            p.Lay(Box(-8, -22, 16, 6, 2), Ink.Plum, 1);
            p.Lay(Blob("-10,-17! 10,-17! 19,0 10,17! -10,17! -19,0"), Hue.Of("#E8583C"), 2, 1.3f);
            // Ribs bulge from 4.95 at the ends to 9 in the middle, on either side. They need
            // invariant formatting because commas already part the coordinates.
            foreach (float x in new[] { -9f, 9f })
                p.Line(Curve(FormattableString.Invariant($"{x * 0.55f},-16 {x},0 {x * 0.55f},16")), Hue.Of("#B5303C").Fade(0.6f), 1.2f);
            p.Lay(Star(0, 0, 11, 5, 0.48f), Hue.Of("#FFE9A0"), 0.8f, 0.8f);
            p.Lay(Box(-8, 16, 16, 6, 2), Ink.Plum, 1);
        }), Sign(Skin.Shop, p =>
        {
            // The handle ends at -3, below the bag's upper edge at -8, so the bag must follow to
            // hide the ends.
            p.Line(Curve("-8,-3 -8,-15 0,-20 8,-15 8,-3"), wood, 3.6f);
            p.Lay(Blob("-17,-8! 17,-8! 20,21! -20,21!"), teal, 2, 1.3f);
            p.Lay(Flower(0, 7, 10, 5, -90), cream, 0.8f, 0.8f);
            p.Flat(Circle(0, 7, 2.6f), gold);
        }), Sign(Skin.Menu, p =>
        {
            // The bars start at -17.5, -4.5 and 8.5; each is 9 high, which leaves gaps of 4.
            for (int i = -1; i <= 1; i++)
                p.Lay(Box(-19, i * 13 - 4.5f, 38, 9, 4.5f), i == 0 ? gold : red, 1.5f, 1.1f);
        }), Sign(Skin.Gift, p =>
        {
            p.Lay(Box(-17, -5, 34, 26, 2), red, 2, 1.3f);
            p.Lay(Box(-4, -5, 8, 26), gold, 0, 0.8f);
            // The lid covers the top of the box along with its ribbon, so the ribbon is laid once
            // more on the lid.
            p.Lay(Box(-20, -11, 40, 10, 2), red.Lit(0.16f), 1.5f, 1.2f);
            p.Lay(Box(-4, -11, 8, 10), gold, 0, 0.8f);
            p.Lay(Blob("0,-11! -8,-23 -18,-20 -14,-12"), gold, 1, 1);
            p.Lay(Blob("0,-11! 8,-23 18,-20 14,-12"), gold, 1, 1);
        }), Sign(Skin.Mission, p =>
        {
            p.Lay(Box(-14, -18, 28, 36, 1), paper, 2, 1.1f);
            foreach (var (y, width) in new[] { (-9f, 18f), (-2f, 18f), (5f, 11f) })
                p.Flat(Box(-9, y, width, 3, 1.5f), wood);
            // The rolls come last to cover the sheet's ends at -18 and 18.
            p.Lay(Box(-18, -22, 36, 7, 3.5f), red, 1.2f, 1);
            p.Lay(Box(-18, 15, 36, 7, 3.5f), red, 1.2f, 1);
        }), Sign(Skin.Mail, p =>
        {
            p.Lay(Box(-21, -14, 42, 29, 2.5f), teal, 2, 1.3f);
            p.Line(Corners(-20, 14, -4, 0, 4, 0, 20, 14), teal.Shade(0.3f), 1.4f);
            // The flap lies over the folds drawn before it, and the seal then covers its tip at 5.
            p.Lay(Blob("-21,-14! 21,-14! 2,5 -2,5"), teal.Lit(0.2f), 1.4f, 1.1f);
            p.Lay(Circle(0, 3, 5.5f), red, 1, 1);
        }), Sign(Skin.Notice, p =>
        {
            // The clapper reaches from 12 to 22 and the bell, laid over it, ends at 15, so only
            // its lower part looks out.
            p.Lay(Circle(0, 17, 5), wood, 1);
            p.Lay(Blob("-19,15! -13,7 -13,-8 0,-19 13,-8 13,7 19,15!"), gold, 2, 1.4f, 0.2f);
            p.Lay(Circle(0, -19, 3.4f), gold, 0.6f, 0.8f);
            p.Flat(Box(-14, 7, 28, 2.6f, 1), Hue.Of("#A9661B"));
        }), Sign(Skin.Equipment, p =>
        {
            // The sword is drawn first and turned by 38 degrees, so the shield covers part of it.
            using (p.At(3, -1, 1, 38))
                Sword(p, 26);
            p.Lay(Blob("-20,-4! -8,-7 4,-4! 3,12 -8,21! -19,12"), red, 2, 1.3f);
            p.Lay(Blob("-16,-1! -8,-3 0,-1! -1,10 -8,16! -15,10"), gold, 0.5f, 1);
        }), Sign(Skin.Formation, p =>
        {
            p.Lay(Box(-21, -21, 42, 42, 6), green.Shade(0.25f), 2, 1.3f);
            // Five places, symmetrical above and below: one at the right, two near the middle and
            // two at the left.
            foreach (var (x, y) in new[] { (12f, 0f), (1f, -10f), (1f, 10f), (-12f, -13f), (-12f, 13f) })
                p.Lay(Circle(x, y, 5.4f), gold, 1, 1);
        }), Sign(Skin.Bag, p =>
        {
            p.Line(Curve("-6,-15 -5,-22 5,-22 6,-15"), wood, 3.4f);
            // This box is 4 wider than the bag on each side. The bag covers the rest, and what is
            // left looks like side pockets.
            p.Lay(Box(-21, 0, 42, 17, 5), wood, 1.4f, 1);
            p.Lay(Box(-17, -16, 34, 37, 8), red, 2, 1.3f);
            p.Lay(Box(-11, 5, 22, 12, 3), red.Lit(0.16f), 1, 1);
            p.Lay(Blob("-17,-8! -14,-17 14,-17 17,-8! 17,-1! 0,3 -17,-1!"), red.Lit(0.16f), 1.4f, 1.2f);
            p.Lay(Box(-3, -3, 6, 9, 2), gold, 0.8f, 0.9f);
        }), Sign(Skin.Compose, p =>
        {
            // Two small hexagons stand 11 above and below the middle; the arrow leads from them to
            // a larger one.
            foreach (float y in new[] { -11f, 11f })
                p.Lay(Corners(-21, y - 5, -14, y - 9, -7, y - 5, -7, y + 5, -14, y + 9, -21, y + 5), teal, 1.4f, 1.2f);
            p.Lay(Corners(-5, -3, 0, -3, 0, -8, 7, 0, 0, 8, 0, 3, -5, 3), red, 1, 1);
            p.Lay(Corners(8, -7, 15, -13, 22, -7, 22, 7, 15, 13, 8, 7), gold, 1.8f, 1.3f, 0.2f);
        }), Sign(Skin.Smith, p =>
        {
            p.Lay(Blob("-20,3! 20,3! 14,11 6,12 8,21! -10,21! -8,12 -16,10"), Hue.Of("#5E6A8C"), 2, 1.2f);
            // The hammer has its own origin and tilt. Its head covers the handle's left end, so
            // the handle goes first.
            using (p.At(2, -7, 1, -28))
            {
                p.Lay(Box(-2.5f, -4, 26, 5, 2.5f), wood, 1.2f);
                p.Lay(Box(-10, -12, 12, 21, 2.5f), Hue.Of("#8E9ABB"), 1.6f, 1.3f);
            }
        }), Sign(Skin.Dojo, p =>
        {
            // These are left edges, not middles: posts 5 wide at -14 and 9 cover -14 to -9 and 9
            // to 14, evenly about 0.
            foreach (float x in new[] { -14f, 9f })
                p.Lay(Box(x, -12, 5, 34, 1), red, 1.4f);
            p.Lay(Box(-17, -6, 34, 5, 1), red.Shade(0.12f), 1.2f);
            p.Lay(Blob("-23,-21! 0,-16 23,-21! 20,-12! 0,-9 -20,-12!"), red.Lit(0.08f), 1.6f, 1.3f);
            p.Lay(Box(-4, -10, 8, 9, 1), gold, 0.6f, 0.7f);
        }), Sign(Skin.Technique, p =>
        {
            // The pages lie 4 further right and down than the cover's far edges, so the cover
            // leaves a strip of them visible there.
            p.Lay(Box(-14, -18, 33, 40, 1), cream, 1.6f, 1);
            p.Lay(Box(-19, -22, 34, 40, 2), teal, 1.4f, 1.3f);
            p.Lay(Box(-19, -22, 8, 40, 2), teal.Shade(0.35f), 0, 1);
            p.Lay(Star(2, -2, 16, 4, 0.36f), gold, 1.2f, 1.2f);
        }), Sign(Skin.Story, p =>
        {
            p.Lay(Blob("-22,-12! 0,-9! 22,-12! 22,15! 0,19! -22,15!"), red, 2, 1.1f);
            // The two pages mirror each other and meet along x = 0 in two tones, which makes the
            // fold.
            p.Lay(Blob("0,-8! -7,-15 -19,-15! -19,10! -7,10 0,15!"), cream, 0.8f, 1);
            p.Lay(Blob("0,-8! 7,-15 19,-15! 19,10! 7,10 0,15!"), paper, 0.8f, 1);
            foreach (float y in new[] { -8f, -2f, 4f })
                p.Flat(Box(-15, y, 10, 2, 1), wood.Fade(0.7f));
            p.Flat(Star(10, -2, 5.5f, 5, 0.46f), red);
        }), Sign(Skin.Arena, p =>
        {
            // The sword is the same on both sides of its own axis, so turning it by 42 and -42 is
            // enough to cross a pair; the second lies on top.
            foreach (bool isMirrored in new[] { false, true })
                using (p.At(0, 2, 1, isMirrored ? -42 : 42))
                    Sword(p, 26);
        }), Sign(Skin.Gamepad, p =>
        {
            p.Lay(Blob("-12,-13 0,-11 12,-13 20,-6 23,11 17,16 9,6 -9,6 -17,16 -23,11 -20,-6"), Hue.Of("#6F7FB4"), 2, 1.4f, 0.2f);
            p.Lay(
                Corners(-13, -8, -8, -8, -8, -4, -4, -4, -4, 1, -8, 1, -8, 5, -13, 5, -13, 1, -17, 1, -17, -4, -13, -4),
                cream,
                0.6f,
                0.8f
            );
            p.Lay(Circle(8, 1, 3.6f), gold, 0.6f, 0.9f);
            p.Lay(Circle(14, -5, 3.6f), red, 0.6f, 0.9f);
        }), Sign(Skin.Settings, p =>
        {
            p.Lay(Gear(0, 0, 21, 8, 11), Hue.Of("#8A7FA8"), 2, 1.4f);
            using var ring = Circle(0, 0, 11);
            using var hole = Circle(0, 0, 6.2f);
            // Cutting the small circle out of the larger one leaves a ring 11 - 6.2 = 4.8 wide.
            p.Lay(ring.Op(hole, SKPathOp.Difference), gold, 0.8f, 1);
        }), Sign(Skin.Help, p => Letter(p, "?", teal)), Sign(Skin.Information, p => Letter(p, "i", blue)), Sign(Skin.Sort, p =>
        {
            p.Lay(Corners(-10, -20, 0, -7, -6, -7, -6, 18, -14, 18, -14, -7, -20, -7), red, 1.8f, 1.2f);
            // This is the first arrow with all signs reversed, so it is turned by half a circle
            // and points down.
            p.Lay(Corners(10, 20, 0, 7, 6, 7, 6, -18, 14, -18, 14, 7, 20, 7), teal, 1.8f, 1.2f);
        }), Sign(Skin.Filter, p =>
        {
            p.Lay(Blob("-20,-17! 20,-17! 5,3! 5,15! -5,21! -5,3!"), teal, 2, 1.3f);
            // The rim ends at -13 and so hides the funnel's upper edge at -17.
            p.Lay(Box(-21, -21, 42, 8, 4), teal.Lit(0.2f), 1.2f, 1.2f);
        }), Sign(Skin.Lock, p =>
        {
            // The bow's ends at 2 disappear behind the body, which begins at -3.
            p.Line(Curve("-10,2 -10,-12 0,-19 10,-12 10,2"), Hue.Of("#8E9ABB"), 5);
            p.Lay(Box(-16, -3, 32, 25, 4), gold, 2, 1.4f, 0.2f);
            p.Flat(Circle(0, 7, 4), Ink.Brown);
            p.Flat(Box(-1.8f, 8, 3.6f, 8, 1.5f), Ink.Brown);
        }), Sign(Skin.Star, p => p.Lay(Star(0, 1.5f, 22, 5, 0.5f), Stock.Gold, 2, 1.4f)), new(Skin.StarEmpty, (p, width, _) => Controls.Hollow(p, Star(width / 2, width / 2 + 1.5f, 20, 5, 0.5f), Ink.Apricot.Fall(0.3f), 2)), Sign(Skin.Clock, p =>
        {
            p.Lay(Circle(0, 0, 21), red, 2, 1.3f);
            p.Lay(Circle(0, 0, 16), cream, 0.5f, 1);
            p.Line(Corners(0, 1, 0, -11), Ink.Brown, 3);
            p.Line(Corners(0, 1, 8, 5), Ink.Brown, 3);
        }), Sign(Skin.Sound, p =>
        {
            p.Lay(Blob("-20,-7! -10,-7! 2,-18! 2,18! -10,7! -20,7!"), red, 2, 1.3f);
            p.Line(Curve("8,-8 12,0 8,8"), gold, 3.6f);
            p.Line(Curve("14,-14 20,0 14,14"), gold, 3.6f);
        }), Sign(Skin.Skip, p =>
        {
            // The right arrow comes first because the left one's tip at 1 overlaps its edge at 0.
            p.Lay(Corners(0, -16, 20, 0, 0, 16), red.Shade(0.12f), 1.6f, 1.2f);
            p.Lay(Corners(-19, -16, 1, 0, -19, 16), red, 1.6f, 1.2f);
        }), Sign(Skin.Auto, p =>
        {
            using var ring = new SKPaint { Style = SKPaintStyle.Stroke, StrokeWidth = 8 };
            using var arc = new SKPathBuilder();
            // The arc starts at -50 degrees and sweeps 280, so it ends at 230 and leaves a gap of
            // 80 centred on the top.
            arc.AddArc(new SKRect(-15, -15, 15, 15), -50, 280);
            using var curve = arc.Detach();
            // Lay takes a filled shape, so the stroke is turned into its outline: 8 wide on a
            // radius of 15 covers 11 to 19.
            using var band = ring.GetFillPath(curve);
            p.Lay(band, teal, 1.8f, 1.2f);
            using (p.At(-11.5f, -9.6f, 1, -50))
                p.Lay(Corners(-11, 3, 11, 3, 0, -12), teal, 1, 1.2f);
        }), Sign(Skin.Check, p => p.Lay(Blob("-21,2! -13,-6! -5,3! 13,-18! 21,-11! -4,18!"), green, 2, 1.4f)), Sign(Skin.Trash, p =>
        {
            p.Lay(Blob("-14,-9! 14,-9! 11,21! -11,21!"), Hue.Of("#8A7FA8"), 2, 1.3f);
            // The numbers are the slots' middles, so half their width of 2.4 is taken off.
            foreach (float x in new[] { -6f, 0, 6f })
                p.Flat(Box(x - 1.2f, -2, 2.4f, 17, 1.2f), Ink.Night.Fade(0.6f));
            // The knob reaches down to -14 and the lid, laid after it, starts at -16 and closes
            // the join.
            p.Lay(Box(-5, -20, 10, 6, 2), Hue.Of("#6E6390"), 0.8f);
            p.Lay(Box(-18, -16, 36, 7, 3), Hue.Of("#A79CC4"), 1.4f, 1.2f);
        }), Sign(Skin.Warning, p =>
        {
            p.Lay(Blob("0,-22! 22,18! -22,18!"), gold, 2, 1.5f, 0.2f);
            p.Flat(Blob("-3.4,-9! 3.4,-9! 2,6! -2,6!"), Ink.PlumDark);
            p.Flat(Circle(0, 11, 2.9f), Ink.PlumDark);
        }), new(Skin.ChangeArrow, Middle(p => p.Lay(Corners(-18, -6, 1, -6, 1, -15, 19, 0, 1, 15, 1, 6, -18, 6), Hue.Of("#E59A3A"), 1.2f, 1.3f, 0.2f))), White(Skin.Plus, Corners(-5, -19, 5, -19, 5, -5, 19, -5, 19, 5, 5, 5, 5, 19, -5, 19, -5, 5, -19, 5, -19, -5, -5, -5)), White(Skin.Minus, Box(-19, -5, 38, 10)), White(Skin.Cross, Corners(-4.5f, -18, 4.5f, -18, 4.5f, -4.5f, 18, -4.5f, 18, 4.5f, 4.5f, 4.5f, 4.5f, 18, -4.5f, 18, -4.5f, 4.5f, -18, 4.5f, -18, -4.5f, -4.5f, -4.5f).Turned(45)), White(Skin.ArrowLeft, Head(180)), White(Skin.ArrowRight, Head(0)), White(Skin.ArrowUp, Head(-90)), White(Skin.ArrowDown, Head(90)), White(Skin.BackArrow, Blob("-20,-6! -4,-20! -4,-11! 12,-10 20,4 14,19! 12,6 4,0 -4,0! -4,8!"))];

    /// <summary>Sheets around the middle, on their backing.</summary>
    static Piece Sign(SkinPiece skin, Action<Paper> draw) => new(skin, OnBacking(draw));

    /// <summary>
    /// The drawing must use the Paper it is handed, which wraps the canvas that Backing passes in.
    /// The scale follows the width alone, 104 giving 2, while the height only places the middle.
    /// </summary>
    public static Action<Paper, float, float> OnBacking(Action<Paper> draw) =>
        (paper, width, height) =>
        {
            using (paper.At(width / 2, height / 2, width / 52))
                Backing.Draw(paper.Canvas, 1.5f, Ink.Cream, canvas => draw(new Paper(canvas)));
        };

    /// <summary>
    /// Coordinates stay in the piece's own pixels here, so such shapes do not grow with the skin's
    /// size.
    /// </summary>
    static Action<Paper, float, float> Middle(Action<Paper> draw) =>
        (paper, width, height) =>
        {
            using (paper.At(width / 2, height / 2))
                draw(paper);
        };

    /// <summary>
    /// The function keeps the shape for as long as the table lives, so it must not be disposed of
    /// after drawing.
    /// </summary>
    static Piece White(SkinPiece skin, SKPath shape) => new(skin, Middle(paper => paper.Lay(shape, Ink.White, 0, 0, 0)));

    /// <summary>
    /// At 0 the tip at 12,0 points right; as y grows downwards, 90 points down and -90 up.
    /// </summary>
    static SKPath Head(float turn) => Blob("-9,-19! 12,0! -9,19! -14,13! -1,0! -14,-13!").Turned(turn);

    static void Letter(Paper paper, string letter, SKColor color)
    {
        paper.Lay(Circle(0, 0, 21), color, 2, 1.4f, 0.18f);
        using var text = Lettering.Outline(letter, 0, 0, 31, isSerif: false);
        // A glyph's outline seldom lies evenly about its starting point, so it is centred by its
        // bounds: if they run from 2 to 12, it moves by -7.
        paper.Lay(text.Moved(-text.Bounds.MidX, -text.Bounds.MidY), Ink.Cream, 0.8f, 0.7f);
    }

    /// <summary>
    /// The whole outline is laid first and the facets reuse its corners. No facet covers the upper
    /// right and the lower left triangle, which therefore keep the plain colour.
    /// </summary>
    public static void Gem(Paper paper, SKColor color)
    {
        paper.Lay(Corners(-12, -17, 12, -17, 22, -5, 0, 20, -22, -5), color, 2, 1.3f);
        paper.Flat(Corners(-12, -17, 12, -17, 8, -5, -8, -5), color.Mix(SKColors.White, 0.62f));
        paper.Flat(Corners(-12, -17, -8, -5, -22, -5), color.Mix(SKColors.White, 0.38f));
        paper.Flat(Corners(-8, -5, 8, -5, 0, 20), color.Mix(SKColors.White, 0.24f));
        paper.Flat(Corners(8, -5, 22, -5, 0, 20), color.Shade(0.16f));
    }

    static void House(Paper paper, SKColor color)
    {
        paper.Lay(Box(-14, -5, 28, 26, 1), Ink.Cream, 1.6f, 1.2f);
        paper.Lay(Blob("-5,21! -5,9 0,5 5,9 5,21!"), color.Shade(0.35f), 0, 0.8f);
        // The roof goes last to cover the wall's upper edge. The door needs no such care, as it
        // ends at 21 together with the wall.
        paper.Lay(Corners(0, -22, 23, -2, 18, 5, 0, -10, -18, 5, -23, -2), color, 2, 1.4f);
    }

    static void Person(Paper paper, float x, float y, float size, SKColor color)
    {
        // Body, head and hair follow one another so that the head covers the shoulders and the
        // hair the head. They are placed for size 1, and the paper does the moving and scaling.
        using (paper.At(x, y, size))
        {
            paper.Lay(Blob("-15,21! -13,7 0,1 13,7 15,21!"), color, 1.8f, 1.3f);
            paper.Lay(Circle(0, -9, 9.5f), Hue.Of("#F6C79A"), 1.4f, 1.2f);
            paper.Lay(Blob("-10,-8! -11,-18 0,-22 11,-18 10,-8! 4,-13 -4,-13"), color.Shade(0.45f), 0.5f, 0.8f);
        }
    }

    /// <summary>A sword that points up; its fist is at 0,0 plus the hilt.</summary>
    static void Sword(Paper paper, float length)
    {
        // Length changes the blade alone: 26 puts its shoulders at -22 and its tip at -29. The
        // blade ends at 7, where the guard from 6 to 11 covers it, so the guard has to come later.
        paper.Lay(Corners(-4, 7, -4, 4 - length, 0, -3 - length, 4, 4 - length, 4, 7), Stock.Silver, 1.5f, 1.1f);
        paper.Lay(Box(-2.3f, 9, 4.6f, 11, 2), wood, 0.8f);
        paper.Lay(Box(-9, 6, 18, 5, 2.5f), gold, 1, 1.1f);
        paper.Lay(Circle(0, 20.5f, 3), gold, 0.6f, 0.8f);
    }
}
