using SkiaSharp;

namespace Orvane.Content.Pictures.People;

/// <summary>Everything that makes one guise of a person on paper. Guises are written as changes to the everyday look.</summary>
public sealed record Look
{
    public required Build Build;
    public required Pose Pose;
    public required SKColor Skin;
    public required Face Face;
    public required Part Hair;

    /// <summary>From the skin outwards.</summary>
    public required Part[] Dress;

    /// <summary>Marks a guise in the lists, where only heads are shown.</summary>
    public Part? Headpiece;

    public Part[] Weapon = [];

    /// <summary>The hand that fights.</summary>
    public Side WeaponHand = Side.Left;

    /// <summary>What nobody else carries.</summary>
    public Part[] Props = [];

    public Stock Rim = Hue.Cream;

    /// <summary>Brings small people nearer to the viewer.</summary>
    public float Zoom = 1;

    public bool IsMirrored;

    public Puppet Puppet()
    {
        var puppet = new Puppet(Build, Pose, Skin, Rim);
        Face.Wear(puppet);
        Hang(puppet);
        return puppet;
    }

    /// <summary>Puts everything but the face on a puppet.</summary>
    public void Hang(Puppet puppet)
    {
        Hair(puppet);
        Headpiece?.Invoke(puppet);
        foreach (var part in Dress.Concat(Weapon).Concat(Props))
            part(puppet);
    }
}
