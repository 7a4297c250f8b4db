/*
 * Holds the measures from which Puppet computes a figure's joints, with a set of ready builds to
 * choose from. Lengths place the hips above the floor, the neck above the hips and the wrists away
 * from the shoulders, while Head, Limb and Hand are factors around 1. WidthAt joins Chest, Waist
 * and Hip into one outline with the help of Mix and Ease, and Puppet.OnTrunk stretches cloth by
 * it.
 */
namespace Orvane.Content.Pictures.People;

/// <summary>How somebody is grown, in dots of the full illustration. Widths are half widths.</summary>
public sealed record Build
{
    /// <summary>
    /// Puppet takes the ankle off Leg before it parts the rest at the knee: with Limb 1 the ankle
    /// is 38, so 362 of 400 remain, about 188 above the knee and 174 below. Arms start 4 times Limb
    /// inside Shoulder, legs at 0.52 of Hip.
    /// </summary>
    public float Leg = 400,
        Trunk = 228,
        Arm = 200,
        Head = 1,
        Neck = 17,
        Shoulder = 60,
        Chest = 58,
        Waist = 46,
        Hip = 52,
        Limb = 1,
        Hand = 1.12f;

    /// <summary>
    /// Whatever a build leaves out keeps the default above, as Old does with Neck 17. These objects
    /// are shared and their fields writable, so make variants using "with", which copies.
    /// </summary>
    public static readonly Build Girl = new(),
        Woman =
            new()
            {
                Leg = 462,
                Trunk = 238,
                Arm = 216,
                Head = 0.92f,
                Shoulder = 62,
                Chest = 58,
                Waist = 42,
                Hip = 54,
            },
        Boy =
            new()
            {
                Leg = 372,
                Trunk = 212,
                Arm = 196,
                Shoulder = 64,
                Chest = 60,
                Waist = 52,
                Hip = 50,
            },
        Man =
            new()
            {
                Leg = 482,
                Trunk = 258,
                Arm = 240,
                Head = 0.9f,
                Neck = 21,
                Shoulder = 84,
                Chest = 78,
                Waist = 60,
                Hip = 56,
                Limb = 1.15f,
                Hand = 1.12f,
            },
        Slim =
            new()
            {
                Leg = 488,
                Trunk = 250,
                Arm = 236,
                Head = 0.9f,
                Neck = 17,
                Shoulder = 72,
                Chest = 64,
                Waist = 50,
                Hip = 50,
                Hand = 1.05f,
            },
        Child =
            new()
            {
                Leg = 286,
                Trunk = 186,
                Arm = 158,
                Head = 1.03f,
                Neck = 15,
                Shoulder = 52,
                Chest = 54,
                Waist = 52,
                Hip = 50,
                Limb = 0.95f,
                Hand = 0.92f,
            },
        Giant =
            new()
            {
                Leg = 400,
                Trunk = 318,
                Arm = 286,
                Head = 0.9f,
                Neck = 44,
                Shoulder = 136,
                Chest = 142,
                Waist = 128,
                Hip = 104,
                Limb = 1.9f,
                Hand = 1.5f,
            },
        Stout =
            new()
            {
                Leg = 320,
                Trunk = 262,
                Arm = 206,
                Head = 0.96f,
                Neck = 30,
                Shoulder = 92,
                Chest = 112,
                Waist = 142,
                Hip = 108,
                Limb = 1.25f,
                Hand = 1.08f,
            },
        Old =
            new()
            {
                Leg = 318,
                Trunk = 214,
                Arm = 188,
                Head = 0.98f,
                Shoulder = 60,
                Chest = 64,
                Waist = 66,
                Hip = 60,
            };

    /// <summary>Half the width of the trunk, from 0 at the neck to 1 at the hips.</summary>
    public float WidthAt(float height) =>
        height switch
        {
            < 0.3f => Mix(Chest * 1.02f, Chest, height / 0.3f),
            < 0.62f => Mix(Chest, Waist, Ease((height - 0.3f) / 0.32f)),
            _ => Mix(Waist, Hip, Ease(Math.Min(1, (height - 0.62f) / 0.38f))),
        };

    /// <summary>
    /// Does not clamp share. For Girl at height 0.46 the eased share is 0.5, which gives 52, midway
    /// between chest 58 and waist 46.
    /// </summary>
    static float Mix(float from, float to, float share) => from + (to - from) * share;

    /// <summary>
    /// Starts and ends level, so the outline has no corner at the waist. It holds only from 0 to 1:
    /// 1.5 would give 0 again, hence the cap in WidthAt.
    /// </summary>
    static float Ease(float share) => share * share * (3 - 2 * share);
}
