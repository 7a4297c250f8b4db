/*
 * Draws weapons and armour as paths in a space where y grows downwards and the middle is the
 * origin. Each method builds its path anew from simple shapes: holes are cut from single parts
 * with Without, the parts are merged by Join, and long weapons are drawn upright and then turned
 * onto the diagonal. Meanings and RuleIcons pass the paths on to be scaled and laid on cards, so a
 * change of size or centre here shows on each card that uses the symbol.
 */
using SkiaSharp;
using static Orvane.Content.Pictures.Scissors;
using static Orvane.Content.Pictures.Shape;

namespace Orvane.Content.Pictures.Icons;

/// <summary>Silhouettes of arms and armour that fill a circle of 20 around the middle.</summary>
static class WeaponSymbols
{
    /// <summary>
    /// Runs from the point at -23 to the end of the pommel at 24.7. Guard, grip and pommel overlap,
    /// so they merge into one silhouette without seams.
    /// </summary>
    public static SKPath Sword() =>
        Join(
                Corners(-3.6f, 7, -3.6f, -17, 0, -23, 3.6f, -17, 3.6f, 7),
                Box(-10, 7, 20, 4.6f, 2),
                Box(-2.4f, 10, 4.8f, 11, 1),
                Circle(0, 21.5f, 3.2f)
            )
            .Turned(45);

    /// <summary>As broad as a cleaver, with a slanted end: at a glance no sword.</summary>
    public static SKPath GreatSword() =>
        Join(
                Corners(-10, 3, -10, -13, 10, -29, 10, 3).Without(Box(-5.4f, -8, 2.8f, 11)),
                Box(-7, 5.4f, 14, 4, 1),
                Box(-2.8f, 9, 5.6f, 15, 1.5f)
            )
            .Turned(45);

    /// <summary>
    /// The blade reaches 21 to the right but the back only 10 to the left, hence the shift of -2.
    /// It follows the turn, so it stays purely horizontal.
    /// </summary>
    public static SKPath Axe() =>
        Join(Box(-2.6f, -20, 5.2f, 43, 2), Blob("1,-17! 12,-21 18,-23! 21,-10 18,3! 10,-2 1,-3!"), Corners(-2, -15, -10, -10, -2, -5))
            .Turned(30)
            .Moved(-2, 0);

    public static SKPath Club()
    {
        var studs = new List<SKPath>();
        // Makes four rows of two studs, at heights -0.5, -6.1, -11.7 and -17.3; they move apart
        // from 3.2 to 4.1 as the head widens.
        for (int i = 0; i < 4; i++)
            foreach (int side in new[] { -1, 1 })
                studs.Add(Circle(side * (3.2f + i * 0.3f), -0.5f - i * 5.6f, 1.5f));
        // The studs are cut from the head as holes, before the end of the grip is joined on.
        return Join(
                Blob("-2.6,20! -3,7 -7,3! -9.5,-21! 0,-24 9.5,-21! 7,3! 3,7 2.6,20!").Without([.. studs]),
                Box(-4.6f, 18, 9.2f, 4.6f, 2)
            )
            .Turned(45);
    }

    public static SKPath Fist()
    {
        // The fingers are 6.4 wide at steps of 7.2, which leaves slits of 0.8. They end at 1 and
        // the palm starts at 2, so they stay readable as fingers after the join.
        var fingers = new SKPath[4];
        for (int i = 0; i < 4; i++)
            fingers[i] = Box(-15 + i * 7.2f, -14, 6.4f, 15, 3);
        return Join([
            .. fingers,
            Blob("-15,2! 14,2! 14,11 10,15! -11,15! -15,10"),
            Box(-19, -3, 14, 6.6f, 3.3f).Turned(24, -12, 0),
            Box(-10, 17, 20, 5.4f, 1.5f),
        ]);
    }

    /// <summary>
    /// The trigger guard is a ring whose top, at -2.5, reaches into the body, whose lower edge is
    /// at -1; lowered by more than 1.5 it would float free.
    /// </summary>
    public static SKPath Pistol() =>
        Join(
            Blob("-21,-12! 15,-12! 19,-15! 21,-10! 17,-4! 17,-1! -6,-1! -8,-4! -21,-4!"),
            Blob("5,-2! 16,-2! 21,16! 10,18!"),
            Circle(0, 3, 5.5f).Without(Circle(0, 3, 2.9f))
        );

    /// <summary>A throwing knife with a ring at its end: at a glance no sword.</summary>
    public static SKPath Dagger() =>
        Join(
                Corners(0, -24, 8, -3, 3, 3, -3, 3, -8, -3).Without(Box(-0.8f, -14, 1.6f, 11)),
                Box(-2.6f, 2, 5.2f, 11),
                Circle(0, 17, 6.4f).Without(Circle(0, 17, 3))
            )
            .Turned(45);

    public static SKPath Spear() =>
        Join(
                Box(-1.9f, -9, 3.8f, 35, 1),
                Blob("0,-28! 5.5,-18 4,-8! -4,-8! -5.5,-18"),
                Box(-4.5f, -8.5f, 9, 3.4f, 1.5f),
                Blob("2,-5! 9,-2 7,9! 4,4 2,4!")
            )
            .Turned(45);

    public static SKPath Bow()
    {
        // One width for each point: the wood is thickest in the middle and thins out to the tips,
        // where the string at about 14 meets it.
        var wood = Strip.Of("14,-21 2,-17 -8,0 2,17 14,21", 1.2f, 3, 3.6f, 3, 1.2f);
        // Moved before it is turned, so the shift runs along the arrow and not across the card.
        return Join(wood, Box(12.4f, -20, 1.8f, 40), Box(-19, -1.4f, 33, 2.8f), Corners(-23, 0, -14, -5.5f, -14, 5.5f))
            .Moved(1, 0)
            .Turned(45);
    }

    /// <summary>
    /// The wedge opens the ring at the top. The stone in the middle is joined separately, so the
    /// wedge, which ends at the ring's centre, takes nothing from it.
    /// </summary>
    public static SKPath Staff() =>
        Join(
                Box(-2.1f, -9, 4.2f, 34, 1.5f),
                Circle(0, -15, 9).Without(Circle(0, -15, 5.8f), Corners(-3.4f, -27, 3.4f, -27, 0, -15)),
                Circle(0, -15, 3.2f),
                Box(-4.4f, -6, 8.8f, 3.2f, 1.5f)
            )
            .Turned(45);

    /// <summary>
    /// Left upright and made without holes, as NumberedIcons also uses it shrunk to 0.3 as a corner
    /// sign and, through Band, as the print behind a skill.
    /// </summary>
    public static SKPath Shield() => Blob("0,-21! 9,-16 18,-16! 17,4 0,22! -17,4 -18,-16! -9,-16");

    public static SKPath CrossedSwords()
    {
        using var sword = Join(
            Corners(-3.2f, 9, -3.2f, -17, 0, -23, 3.2f, -17, 3.2f, 9),
            Box(-7.5f, 9, 15, 4, 1.5f),
            Box(-2.2f, 12, 4.4f, 9, 1.5f)
        );
        using var front = sword.Turned(45);
        // The front sword, grown by 1.6, is cut out of the one behind it. Without that gap the
        // join would melt both into a plain cross.
        using var gap = front.Grown(1.6f);
        return Join(sword.Turned(-45).Without(gap), front);
    }

    public static SKPath Armor() =>
        Blob("-9,-19! -5,-13 0,-12 5,-13 9,-19! 20,-14! 17,-2! 13,-4! 14,8 11,20! 0,17 -11,20! -14,8 -13,-4! -17,-2! -20,-14!");

    public static SKPath Helmet()
    {
        using var horns = Join(
            Strip.Of("0,-6 -11,-10 -16,-24", 3.4f, 3.6f, 0),
            Strip.Of("0,-6 11,-10 16,-24", 3.4f, 3.6f, 0),
            Circle(0, -6, 4.4f)
        );
        // Only the dome is cut, so the horns stand out from it by a line of 1.4. The brim needs no
        // cut, since it starts at 6, below both the dome and the horns.
        using var gap = horns.Grown(1.4f);
        return Join(
            Blob("-14,4! -14,-9 -8,-17 0,-19 8,-17 14,-9 14,4!").Without(gap),
            horns,
            Blob("-21,9! -14,6! 14,6! 21,9! 23,20! 12,17! 11,12! -11,12! -12,17! -23,20!")
        );
    }

    public static SKPath Necklace()
    {
        using var cord = Curve("-15,-18 -13,-2 0,7 13,-2 15,-18");
        // Band gives the open curve a thickness, so that it has an area to join with the pendant,
        // whose top at 4 overlaps the cord.
        return Join(cord.Band(3.4f), Corners(0, 4, 8, 12, 0, 23, -8, 12));
    }
}
