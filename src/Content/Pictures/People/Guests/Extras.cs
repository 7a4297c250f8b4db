/*
 * Builds four townspeople from one base Look, villager, by copying it and replacing what differs.
 * Lady makes both women, Kimono dresses all four, and Hair turns styling actions into a Part that
 * paints at up to three depths. What a copy does not replace, such as the standing pose, follows
 * the base.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.People;

/// <summary>Townspeople without a name or a word. They stand among the figures of a story, as small figures like them.</summary>
static class Extras
{
    static readonly SKColor brown = Hue.Of("#6B4232"),
        black = Hue.Of("#3A2A3E"),
        white = Hue.Of("#E9E4E8"),
        straw = Hue.Of("#D9B064");

    /// <summary>
    /// Needs the colours above it and must itself precede the public looks, since static fields are
    /// set from top to bottom.
    /// </summary>
    static readonly Look villager = new()
    {
        Build = Build.Man,
        Pose = DotPoses.Standing,
        Skin = Hue.Of("#F3C9A2"),
        Face = new Face { Eyes = new(brown, Lash: 0.6f), Jaw = Jaw.Broad },
        Hair = Hair(brown, hair => Fall.Cropped(hair), Fringe.Combed),
        Dress = Kimono(Hue.Teal, Hue.Cream, straw, 1.7f),
    };

    public static readonly Look Man = villager,
        Woman = Lady(black, Hue.Rose, Hue.Plum),
        Grandmother = Lady(white, Hue.Of("#C9A06A"), Hue.Teal),
        Child =
            villager with
            {
                Build = Build.Child with { Leg = 170, Trunk = 130, Arm = 110, Head = 0.86f },
                Face = new Face
                {
                    Eyes = new(brown, Lash: 0.6f),
                    Jaw = Jaw.Child,
                    Mouth = Mouth.Grin,
                },
                Hair = Hair(brown, Fall.Shaggy, hair => Fringe.Blunt(hair)),
                Dress = Kimono(Hue.Sea, Hue.Cream, Hue.Gold, 0.8f),
            };

    /// <summary>
    /// Woman and Grandmother differ only in the three colours passed here.
    /// </summary>
    static Look Lady(SKColor hair, SKColor cloth, SKColor sash) =>
        villager with
        {
            Build = Build.Woman,
            Skin = Hue.Of("#F9D6B6"),
            Face = new Face { Eyes = new(Hue.Of("#7A4A34"), Lash: 1) },
            Hair = Hair(hair, locks => Fall.Bob(locks, 70), locks => Fringe.Parted(locks), Bun),
            Dress = Kimono(cloth, Hue.Cream, sash, 1.9f),
        };

    static Part[] Kimono(SKColor cloth, SKColor collar, SKColor sash, float length) =>
        [
            Limbs.Legs(),
            Footwear.Clogs(brown, sash),
            Limbs.Arms(),
            Tops.Neck(),
            Cloth.Panels([cloth, cloth, cloth], length, 14, Hem.Straight),
            Tops.Wrap(cloth, collar, collar),
            Tops.Belt(sash),
            Sleeves.Hanging(cloth, collar, 70),
        ];

    /// <summary>
    /// Locks is made inside each callback because it needs the paper of that depth. Without a top,
    /// nothing is hung at the hat's depth; only Lady passes one.
    /// </summary>
    static Part Hair(SKColor color, Action<Locks> back, Action<Locks> fringe, Action<Locks>? top = null) =>
        puppet =>
        {
            puppet.OnHead(Depth.BackHair, paper => back(new Locks(paper, puppet, color)));
            puppet.OnHead(Depth.Fringe, paper => fringe(new Locks(paper, puppet, color)));
            if (top != null)
                puppet.OnHead(Depth.Hat, paper => top(new Locks(paper, puppet, color)));
        };

    /// <summary>
    /// The lowest edge, y -120, sits 16 above the skull's crown at -104.
    /// </summary>
    static void Bun(Locks hair) => hair.Sheet("0,-206 44,-190 52,-150 30,-120 -30,-120 -52,-150 -44,-190", hair.Color, 6);
}
