/*
 * Draws bare skin and the tight coverings on it: gloves, stockings and bands. Each method returns
 * a function that reads limbs from the puppet and queues tubes along them, where 0 is the start of
 * a limb and 2 its end. Arms are queued together with their side, legs without one.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.People;

/// <summary>Bare arms, hands and legs, with whatever lies tight upon them.</summary>
static class Limbs
{
    static readonly Side[] both = [Side.Left, Side.Right];

    /// <summary>Arms and hands.</summary>
    public static Part Arms(Stock? glove = null, Stock? skin = null) =>
        puppet =>
        {
            foreach (var side in both)
            {
                puppet.Add(
                    Depth.Arm,
                    paper => paper.Lay(Tube.Of(puppet, puppet.Arm(side), 0, 2.04f, 18.5f, 18, 14.5f, 14.5f, 10.5f), skin ?? puppet.Skin, 5),
                    side
                );
                // A glove changes only the hand; the arm above keeps the skin.
                Hands.Add(puppet, side, glove ?? skin);
            }
        };

    /// <summary>Legs down to the ankles; stockings may cover them up to a height from 0 at the hip to 2.</summary>
    public static Part Legs(Stock? stocking = null, float from = 0, Stock? skin = null, Side? only = null) =>
        puppet =>
        {
            foreach (var side in both.Where(side => only == null || only == side))
            {
                var leg = puppet.Leg(side);
                // A stocking from the hip hides the whole leg, so the skin is laid only when part
                // of it can show.
                if (stocking == null || from > 0)
                    puppet.Add(Depth.Legs, paper => paper.Lay(Tube.Of(puppet, leg, 0, 2.05f, 32, 30, 22, 21, 14), skin ?? puppet.Skin, 6));
                if (stocking is { } cover)
                    puppet.Add(Depth.Legs, paper =>
                        paper.Lay(Tube.Of(puppet, leg, from, 2.05f, 33 - from * 8, 28 - from * 4, 23, 21.5f, 15), cover, 3)
                    );
            }
        };

    /// <summary>The bare trunk, for short tops.</summary>
    public static Part Trunk(Stock? skin = null) =>
        puppet =>
        {
            puppet.Add(Depth.Shoes, paper => paper.Lay(Tops.Around(puppet, 0, 1.08f, 0), skin ?? puppet.Skin, 5));
            // Seen from behind, the trunk has no mark on the belly.
            if (!puppet.Pose.IsAway)
                puppet.OnTrunk(Depth.Shoes, paper =>
                    paper.Line(Shape.Curve("0,160 1,166 0,171"), (skin ?? puppet.Skin).Color.Shade(0.3f), 3)
                );
        };

    /// <summary>A band around a limb: bracelets, garters, bandages.</summary>
    public static Part Band(
        Stock stock,
        float from,
        float to,
        bool isLeg = false,
        Side? only = null,
        float width = 1.12f,
        Depth depth = Depth.Cuff
    ) =>
        puppet =>
        {
            foreach (var side in both.Where(side => only == null || only == side))
            {
                var limb = isLeg ? puppet.Leg(side) : puppet.Arm(side);
                // A straight-line estimate of the limb's width at each end, widened to lie over
                // it. An arm at 1 gives 14.5 * 1.12, about 16.2; a leg there 22.5 * 1.12, or 25.2.
                float start = (isLeg ? 31 - from * 8.5f : 18.5f - from * 4) * width,
                    end = (isLeg ? 31 - to * 8.5f : 18.5f - to * 4) * width;
                puppet.Add(
                    depth,
                    paper => paper.Lay(Tube.Of(puppet, limb, from, to, start, (start + end) / 2, end), stock, 3),
                    isLeg ? null : side
                );
            }
        };
}
