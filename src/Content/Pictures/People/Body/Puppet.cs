using SkiaSharp;

namespace Orvane.Content.Pictures.People;

/// <summary>Something worn, held or grown: it hangs its sheets on the puppet's joints.</summary>
public delegate void Part(Puppet puppet);

/// <summary>A jointed paper figure. Parts add sheets in any order; they are laid from the farthest to the nearest.</summary>
public sealed class Puppet
{
    public const float FLOOR = 1130,
        MIDDLE = 360;

    /// <summary>Added to a depth for what lies on everything else there.</summary>
    const float LAST = 0.9f;

    readonly List<(float Order, Action<Paper> Draw)> sheets = [];
    readonly Dictionary<Side, Joints> arms = [],
        legs = [];

    /// <param name="grid">Joints are moved to multiples of this, so that small pictures of one person keep their outlines from frame to frame.</param>
    public Puppet(Build build, Pose pose, SKColor skin, Stock rim, float grid = 0)
    {
        SKPoint Snap(SKPoint point) =>
            grid == 0
                ? point
                : new SKPoint(MIDDLE + MathF.Round((point.X - MIDDLE) / grid) * grid, FLOOR + MathF.Round((point.Y - FLOOR) / grid) * grid);
        (Build, Pose, Skin, Rim) = (build, pose, skin, rim);
        Ankle = 38 * (0.5f + build.Limb / 2);
        var (left, right) = (Reach(Side.Left, pose.LeftLeg, build.Leg - Ankle), Reach(Side.Right, pose.RightLeg, build.Leg - Ankle));
        Hips = Snap(new SKPoint(MIDDLE, FLOOR - pose.Lift - Ankle - Math.Max(left.End.Y, right.End.Y)));
        foreach (var (side, leg) in new[] { (Side.Left, left), (Side.Right, right) })
            legs[side] = leg.From(Hips + new SKPoint((int)side * build.Hip * 0.52f, 0));
        var spine = Turned(new SKPoint(0, -build.Trunk), pose.Lean);
        Neck = Snap(Hips + spine);
        foreach (var (side, limb) in new[] { (Side.Left, pose.LeftArm), (Side.Right, pose.RightArm) })
        {
            var shoulder =
                Neck + Turned(new SKPoint((int)side * (build.Shoulder - 4 * build.Limb), 18 + 6 * build.Limb), pose.Lean + pose.Shrug);
            arms[side] = Reach(side, limb, build.Arm).From(shoulder);
        }
        Face = Snap(Neck + Turned(new SKPoint(0, -118 * build.Head - build.Neck * 0.3f), pose.Lean * 0.4f + pose.Tilt * 0.35f));
    }

    public Build Build { get; }
    public Pose Pose { get; }
    public SKColor Skin { get; }

    /// <summary>Borders of cloth: paper, silver or gold, as the rarity deserves.</summary>
    public Stock Rim { get; }

    public SKPoint Hips { get; }
    public SKPoint Neck { get; }
    public SKPoint Face { get; }

    /// <summary>Whether everything that the looks put into one hand goes into the other.</summary>
    public bool HasSwappedHands { get; init; }

    /// <summary>How much of its length long hair keeps below the chin: figures with great heads would trail it on the ground.</summary>
    public float HairLength { get; init; } = 1;

    /// <summary>Whether this is a figure of dots, which has no room for what stands around a person.</summary>
    public bool IsSmall => HairLength < 1;

    /// <summary>How large what the hands hold is drawn: small pictures have no room for a long spear.</summary>
    public float HeldSize { get; init; } = 1;

    /// <summary>Height of the ankles above the sole.</summary>
    public float Ankle { get; }

    public Joints Arm(Side side) => arms[side];

    public Joints Leg(Side side) => legs[side];

    /// <summary>Adds a sheet in the picture's own coordinates.</summary>
    /// <param name="arm">The arm that it belongs to: the pose may raise that arm before the face or put it behind the back.</param>
    public void Add(Depth depth, Action<Paper> draw, Side? arm = null) => sheets.Add((Order(depth, arm), draw));

    /// <summary>Adds something around the middle of the face, where a face is 196 wide and reaches from -104 to 110.</summary>
    /// <param name="isLast">Lies on whatever else is at this depth.</param>
    public void OnHead(Depth depth, Action<Paper> draw, bool isLast = false) =>
        sheets.Add((Order(depth, null) + (isLast ? LAST : 0), paper =>
            {
                using (paper.At(Face.X, Face.Y, Build.Head, Pose.Tilt))
                    draw(paper);
            }));

    /// <summary>Adds something on the trunk, drawn for shoulders 60 to both sides of 0,0 (the neck) and hips at 228; it grows with the build.</summary>
    public void OnTrunk(Depth depth, Action<Paper> draw) => Add(depth, paper =>
        {
            using (paper.At(Neck.X, Neck.Y, 1, Pose.Lean))
            {
                paper.Canvas.Scale(Build.WidthAt(0.2f) / 59, Build.Trunk / 228);
                draw(paper);
            }
        });

    /// <summary>Adds something to a hand, upright along the angle at which the pose holds things; 0,0 lies in the fist.</summary>
    public void InHand(Side side, Action<Paper> draw, Depth depth = Depth.Held)
    {
        if (HasSwappedHands)
            side = side == Side.Left ? Side.Right : Side.Left;
        AtPalm(side, draw, depth, HeldSize);
    }

    /// <summary>The same for the hands themselves, which nothing swaps.</summary>
    public void AtPalm(Side side, Action<Paper> draw, Depth depth, float size = 1) =>
        Add(
            depth,
            paper =>
            {
                var place = Hands.Palm(this, side);
                using (paper.At(place.X, place.Y, size, side == Side.Left ? Pose.LeftHeld : Pose.RightHeld))
                    draw(paper);
            },
            side
        );

    /// <param name="isBodyOnly">Leaves out what floats behind and in front.</param>
    public void Draw(Paper paper, bool isBodyOnly = false)
    {
        foreach (var (order, draw) in sheets.OrderBy(sheet => sheet.Order))
        {
            if (!isBodyOnly || order != (int)Depth.Backdrop && order != (int)Depth.Air)
                draw(paper);
        }
    }

    /// <summary>Draws only what lies between two depths.</summary>
    public void Draw(Paper paper, Depth from, Depth to)
    {
        foreach (
            var (order, draw) in sheets.Where(sheet => sheet.Order >= (int)from && sheet.Order < (int)to + 1).OrderBy(sheet => sheet.Order)
        )
            draw(paper);
    }

    /// <summary>Lays cloth upon its rim.</summary>
    public void Trim(Paper paper, SKPath shape, Stock stock, float width = 3, float lift = 6) => paper.Trim(shape, stock, Rim, width, lift);

    float Order(Depth depth, Side? arm)
    {
        if (arm != null && arm == Pose.NearArm)
            return (int)Depth.Near + (int)depth / 100f;
        if (arm != null && arm == Pose.FarArm)
            return (int)Depth.BehindBody + (int)depth / 100f;
        // Seen from behind, hair and capes hang in front of the body.
        return !Pose.IsAway
            ? (int)depth
            : depth switch
            {
                Depth.Cape => (int)Depth.Cuff + 0.5f,
                Depth.BackHair => (int)Depth.Collar + 0.5f,
                _ => (int)depth,
            };
    }

    static Joints Reach(Side side, Limb limb, float length)
    {
        var upper = Direction(side, limb.Upper).Times(length * 0.52f * limb.UpperLength);
        return new Joints(default, upper, upper + Direction(side, limb.Lower).Times(length * 0.48f * limb.LowerLength));
    }

    static SKPoint Direction(Side side, float outwards)
    {
        var (sin, cos) = MathF.SinCos(outwards * MathF.PI / 180);
        return new SKPoint((int)side * sin, cos);
    }

    public static SKPoint Turned(SKPoint point, float degrees)
    {
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        return new SKPoint(point.X * cos - point.Y * sin, point.X * sin + point.Y * cos);
    }
}

/// <summary>Shoulder, elbow and wrist; or hip, knee and ankle.</summary>
public readonly record struct Joints(SKPoint Start, SKPoint Middle, SKPoint End)
{
    public Joints From(SKPoint origin) => new(Start + origin, Middle + origin, End + origin);

    /// <summary>A point on the way: 0 the start, 1 the middle joint, 2 the end.</summary>
    public SKPoint At(float way) => way <= 1 ? Start.Towards(Middle, way) : Middle.Towards(End, way - 1);

    /// <summary>The direction of the lower half in degrees clockwise from the right.</summary>
    public float Heading => (End - Middle).Degrees();
}
