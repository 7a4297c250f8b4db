/*
 * Cuts the hair over the forehead. Each method first lays `Dome` as the base and then locks or
 * strips that start near the crown, going from underneath to on top. `Locks` moves only points
 * below y 30 or more than 118 from the middle, so roots stay fixed to the dome and just the
 * longest tips answer to wind.
 */
namespace Orvane.Content.Pictures.People;

/// <summary>What falls over the forehead. All fringes are cut for the same dome and fit every back.</summary>
static class Fringe
{
    /// <summary>Parted high on one side and swept over.</summary>
    public static void Swept(Locks hair)
    {
        hair.Dome(hair.Color);
        // The roots gather around x 26 to 34, which makes the parting; the locks fall away from it
        // to both sides.
        hair.Lock("26,-134 88,-108 106,-48 96,32", hair.Color, 6, 10, 26, 20, 0);
        hair.Lock("26,-134 64,-100 78,-54 66,-10", hair.Light, 5, 10, 26, 20, 0);
        hair.Lock("30,-134 -58,-118 -104,-56 -98,36", hair.Color, 6, 10, 30, 21, 0);
        hair.Lock("30,-134 -34,-108 -70,-60 -64,-8", hair.Color, 6, 10, 30, 23, 0);
        hair.Lock("32,-134 -2,-100 -24,-58 -14,-14", hair.Light, 6, 10, 28, 20, 0);
    }

    /// <summary>Cut straight above the eyes.</summary>
    public static void Blunt(Locks hair, float low = -12)
    {
        hair.Dome(hair.Color);
        float end = low;
        // Seven strips stand 26 apart but are 30 wide at y -70, so they overlap by 4 and show no
        // gap. The cut rises 1.5 for each step outwards: with `low` -12 the middle ends at -12 and
        // the outermost at -16.5.
        for (int i = -3; i <= 3; i++)
        {
            float x = i * 26;
            hair.Sheet(
                FormattableString.Invariant(
                    $"{x * 0.5f - 9},-136 {x * 0.5f + 9},-136 {x + 15},-70 {x + 14.5f},{end - MathF.Abs(i) * 1.5f}! {x - 14.5f},{end - MathF.Abs(i) * 1.5f}! {x - 15},-70"
                ),
                i % 2 == 0 ? hair.Color : hair.Color.Bright(0.1f),
                3
            );
        }
        // Comes last so that the band of light crosses the strips instead of being covered by
        // them.
        hair.Shine();
    }

    /// <summary>Rough points in all directions.</summary>
    public static void Spiky(Locks hair)
    {
        // The forehead edge at -76 lies 10 lower than the default, which closes the base behind
        // the gaps between the points.
        hair.Dome(hair.Color, -2, -76);
        hair.Lock("-60,-120 -104,-70 -114,-10 -92,42", hair.Color, 6, 16, 27, 18, 0);
        hair.Lock("60,-120 106,-70 114,-12 94,40", hair.Color.Bright(0.1f), 6, 16, 27, 18, 0);
        hair.Lock("-30,-128 -76,-84 -82,-40 -66,0", hair.Color, 6, 16, 27, 18, 0);
        hair.Lock("40,-128 80,-84 82,-46 62,-4", hair.Color.Bright(0.1f), 6, 16, 27, 18, 0);
        hair.Lock("30,-132 36,-84 26,-44 6,-6", hair.Color, 6, 16, 27, 18, 0);
        hair.Lock("10,-134 -24,-92 -40,-52 -28,-2", hair.Light, 6, 14, 28, 19, 0);
    }

    /// <summary>A curtain to both sides of a middle parting.</summary>
    public static void Parted(Locks hair, float length = 30)
    {
        // The edge at -104 lies 18 higher than the default, so forehead shows beneath the parting.
        hair.Dome(hair.Color, -6, -104);
        hair.Lock(FormattableString.Invariant($"0,-136 64,-112 100,-58 102,{length}"), hair.Color, 6, 10, 28, 22, 0);
        hair.Lock(FormattableString.Invariant($"0,-136 -64,-112 -100,-58 -102,{length}"), hair.Color, 6, 10, 28, 22, 0);
        // The inner locks end 40 above the outer ones: at length 30 they stop at -10.
        hair.Lock(FormattableString.Invariant($"2,-136 40,-106 72,-66 82,{length - 40}"), hair.Light, 5, 8, 22, 16, 0);
        hair.Lock(FormattableString.Invariant($"-2,-136 -40,-106 -72,-66 -82,{length - 40}"), hair.Color.Bright(0.12f), 5, 8, 22, 16, 0);
    }

    /// <summary>One long sweep that hides the eye on the viewer's right.</summary>
    public static void OverEye(Locks hair)
    {
        hair.Dome(hair.Color);
        hair.Lock("-34,-134 -80,-106 -104,-54 -98,34", hair.Color, 6, 10, 25, 19, 0);
        hair.Lock("-34,-134 -56,-104 -76,-64 -74,-20", hair.Light, 5, 10, 22, 16, 0);
        // The two broad locks cross from x -40 to the far side and reach y 60 and 70. They follow
        // the short side so that they lie over its roots.
        hair.Lock("-40,-134 60,-120 108,-50 96,60", hair.Color, 6, 12, 36, 26, 0);
        hair.Lock("-40,-134 34,-112 74,-40 62,70", hair.Color.Bright(0.08f), 7, 12, 36, 30, 0);
        hair.Lock("-40,-136 8,-104 38,-46 34,20", hair.Light, 6, 10, 28, 21, 0);
    }

    /// <summary>Short and neat, combed to one side.</summary>
    public static void Combed(Locks hair)
    {
        // A shallow dome, since the locks run mostly sideways from a parting near x 50.
        hair.Dome(hair.Color, -18, -92);
        hair.Lock("48,-128 92,-98 106,-56 98,2", hair.Color, 5, 12, 20, 14, 0);
        hair.Lock("50,-130 -20,-128 -86,-90 -102,-14", hair.Color, 6, 12, 26, 24, 0);
        hair.Lock("50,-132 0,-116 -56,-84 -84,-40", hair.Light, 5, 10, 22, 18, 0);
        hair.Lock("52,-130 22,-104 -18,-80 -52,-64", hair.Color.Bright(0.1f), 5, 8, 20, 16, 0);
    }
}
