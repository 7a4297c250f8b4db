using SkiaSharp;

namespace Orvane.Content.Pictures.People;

public enum View
{
    Down,
    Left,
    Up,
}

/// <summary>One frame: the same kind of pose as for the great pictures, seen from one side.</summary>
public sealed record DotFrame(View View, Pose Pose, DotMood Mood = DotMood.Usual)
{
    public bool HasSparks { get; init; }

    public bool IsLying { get; init; }

    public bool IsUnarmed { get; init; }
}

/// <summary>A person two heads tall and 48 dots high, cut from the same parts as the illustration.</summary>
sealed class DotFigure
{
    /// <summary>Units of the great picture to a dot: usually, and for the tallest hats.</summary>
    const float GRID = 24.4f,
        COARSEST_GRID = 30;

    /// <summary>How far a frame may move the figure, and how small the weapon may become, so that all of it is seen.</summary>
    const int FARTHEST = 6,
        STUCK = int.MaxValue;

    const float SMALLEST = 0.5f;

    /// <summary>How far cropped hair and the head itself reach below the middle of the face, seen from behind.</summary>
    const float SHORTEST_HAIR = 14,
        NAPE = 62;

    const int FOOT = 46,
        MIDDLE = DotPaper.SIZE / 2,
        LOW = 12;

    readonly Look look;
    readonly Build build;

    public DotPalette Palette { get; }

    static Build Small(Build build) =>
        build with
        {
            Leg = 178 + (build.Leg - 200) * 0.34f,
            Trunk = 138 + (build.Trunk - 180) * 0.5f,
            Arm = 140 + (build.Arm - 160) * 0.4f,
            Head = 2.02f,
            Shoulder = 112 + (build.Shoulder - 60) * 0.75f,
            Chest = 88 + (build.Chest - 58) * 0.75f,
            Waist = 74 + (build.Waist - 46) * 0.72f,
            Hip = 72 + (build.Hip - 50) * 0.7f,
            Limb = 1.65f + (build.Limb - 1) * 0.5f,
            Hand = 2,
        };

    /// <summary>Units of the great picture to a dot: as few as leave room around hair and hat, whether the figure walks, sits or lies.</summary>
    readonly Lazy<float> grid;

    public DotFigure(Look look)
    {
        this.look = look;
        build = Small(look.Build);
        Palette = new(look.Skin, look.Face.Eyes.Color, look.Face.Blush);
        grid = new(() =>
        {
            DotFrame[] unarmed = [.. DotPoses.Unarmed];
            float found = GRID;
            while (found < COARSEST_GRID && unarmed.Any(frame => Fit(frame, found, 1) == null))
                found += 0.4f;
            return found;
        });
    }

    /// <summary>
    /// The palette numbers of a frame, row by row. What would be cut by the frame's edge is moved away from it; a weapon that still
    /// has no room is drawn smaller.
    /// </summary>
    public byte[] Draw(DotFrame frame)
    {
        for (float held = 1; held > SMALLEST; held -= 0.08f)
            if (Fit(frame, grid.Value, held) is { } dots)
                return dots;
        return Draw(frame, grid.Value, 0, 0, SMALLEST);
    }

    /// <summary>The frame with the figure moved so that nothing touches the edge; none where there is no such place.</summary>
    byte[]? Fit(DotFrame frame, float grid, float held)
    {
        int x = 0,
            y = 0,
            farthest = frame.IsLying ? 2 * FARTHEST : FARTHEST;
        while (true)
        {
            byte[] dots = Draw(frame, grid, x, y, held);
            int byX = Way(Touches(dots, Edge.Left), Touches(dots, Edge.Right), x, farthest),
                byY = Way(Touches(dots, Edge.Top), Touches(dots, Edge.Bottom), y, farthest);
            if ((byX, byY) == (0, 0))
                return dots;
            if (byX == STUCK || byY == STUCK)
                return null;
            (x, y) = (x + byX, y + byY);
        }
    }

    /// <summary>Where to move a figure that touches the edges before and behind it and was moved so far already.</summary>
    static int Way(bool isBefore, bool isBehind, int moved, int farthest) =>
        (isBefore, isBehind) switch
        {
            (false, false) => 0,
            (true, false) when moved >= 0 && moved < farthest => 1,
            (false, true) when moved <= 0 && moved > -farthest => -1,
            _ => STUCK,
        };

    enum Edge
    {
        Left,
        Top,
        Right,
        Bottom,
    }

    static bool Touches(byte[] dots, Edge edge)
    {
        const int LAST = DotPaper.SIZE - 1;
        for (int i = 0; i < DotPaper.SIZE; i++)
        {
            var (x, y) = edge switch
            {
                Edge.Left => (0, i),
                Edge.Top => (i, 0),
                Edge.Right => (LAST, i),
                _ => (i, LAST),
            };
            if (dots[y * DotPaper.SIZE + x] != 0)
                return true;
        }
        return false;
    }

    byte[] Draw(DotFrame frame, float grid, int shiftX, int shiftY, float held)
    {
        using var paper = new DotPaper(Palette);
        bool isSide = frame.View == View.Left;
        // From the side, shoulders and hips lie behind one another.
        var body = isSide
            ? build with
            {
                Shoulder = build.Shoulder * 0.5f,
                Hip = build.Hip * 0.62f,
                Chest = build.Chest * 0.82f,
                Waist = build.Waist * 0.82f,
            }
            : build;
        var pose = frame.Pose with { IsAway = frame.View == View.Up, FarArm = isSide ? Side.Right : null };
        var puppet = new Puppet(body, pose, look.Skin, look.Rim, grid)
        {
            HeldSize = held,
            HairLength = 0.42f,
            HasSwappedHands = look.WeaponHand == Side.Right,
        };
        look.Face.Wear(puppet, isBlank: true);
        (frame.IsUnarmed ? look with { Weapon = [] } : look).Hang(puppet);

        var canvas = paper.Canvas;
        canvas.Translate(shiftX, shiftY);
        if (frame.IsLying)
        {
            canvas.Translate(0, LOW);
            canvas.RotateDegrees(90, MIDDLE, MIDDLE);
        }
        canvas.Translate(MIDDLE, FOOT);
        // From behind, left is right.
        canvas.Scale(frame.View == View.Up ? -1 / grid : 1 / grid, 1 / grid);
        canvas.Translate(-Puppet.MIDDLE, -Puppet.FLOOR);
        switch (frame.View)
        {
            case View.Down:
                puppet.Draw(paper, isBodyOnly: true);
                break;
            case View.Left:
                DrawSide(paper, puppet, grid);
                break;
            case View.Up:
                DrawBack(paper, puppet);
                break;
        }
        int x = MIDDLE + (int)MathF.Round((puppet.Face.X - Puppet.MIDDLE) / grid),
            y = FOOT + (int)MathF.Round((puppet.Face.Y - Puppet.FLOOR) / grid);
        new DotFace(paper, look.Face, look.Skin.Luminance() < 0.25f, x, y, frame.Mood, (dotX, dotY) =>
            frame.IsLying ? (DotPaper.SIZE - 1 - dotY + shiftX, dotX + LOW + shiftY) : (dotX + shiftX, dotY + shiftY)
        ).Draw(frame.View);
        if (frame.HasSparks)
            DrawSparks(paper);
        return paper.Finish();
    }

    void DrawSide(DotPaper paper, Puppet puppet, float grid)
    {
        var (crown, low) = Hair();
        void Moved(float dots, Depth from, Depth to)
        {
            paper.Canvas.Save();
            paper.Canvas.Translate(dots * grid, 0);
            puppet.Draw(paper, from, to);
            paper.Canvas.Restore();
        }
        Moved(1, Depth.Cape, Depth.BackHair);
        puppet.Draw(paper, Depth.BehindBody, Depth.Collar);
        Moved(-2, Depth.Head, Depth.Head);
        low = Math.Min(low, 92);
        if (!DotPalette.IsSkin((byte)Palette.Of(crown)))
        {
            using (paper.At(puppet.Face.X, puppet.Face.Y, build.Head, puppet.Pose.Tilt))
                paper.Lay(
                    Shape.Blob(
                        FormattableString.Invariant(
                            $"-20,-118 60,-122 110,-78 122,-10 112,{low * 0.65f} 78,{low} 44,{low - 6}! 40,{low * 0.33f} 26,-20 -20,-70"
                        )
                    ),
                    crown,
                    6
                );
        }
        Moved(-1, Depth.Fringe, Depth.Fringe);
        Moved(-0.5f, Depth.Hat, Depth.Near);
    }

    void DrawBack(DotPaper paper, Puppet puppet)
    {
        var (crown, low) = Hair();
        puppet.Draw(paper, Depth.Cape, Depth.Collar);
        // What is the shaded inside of the hair from the front is its outside from here.
        paper.Recolor(crown.Color.Shade(0.3f), crown);
        using (paper.At(puppet.Face.X, puppet.Face.Y, build.Head, puppet.Pose.Tilt))
        {
            // Short hair leaves the nape free.
            if (low < NAPE)
                paper.Lay(BackOfHead(NAPE), look.Skin, 6);
            paper.Lay(BackOfHead(low), crown, 6);
            if (!DotPalette.IsSkin((byte)Palette.Of(crown)))
            {
                foreach (int i in new[] { -2, 2, -1, 1, 0 })
                    paper.Lay(
                        Strip.Of(
                            [
                                new(i * 14, -112),
                                new(i * 40, -30),
                                new(i * 44, low * 0.6f),
                                new(i * 45, low + Math.Min(30, low * 0.5f) - i * i * 6),
                            ],
                            [12, 27, 25, 6]
                        ),
                        crown,
                        2
                    );
            }
        }
        puppet.Draw(paper, Depth.Hat, Depth.Near);
    }

    static SKPath BackOfHead(float low) =>
        Shape.Blob([
            new(0, -142),
            new(78, -126),
            new(120, -66),
            new(122, Math.Min(10, low - 40)),
            new(98, low - 26),
            new(50, low - 6),
            new(0, low),
            new(-50, low - 6),
            new(-98, low - 26),
            new(-122, Math.Min(10, low - 40)),
            new(-120, -66),
            new(-78, -126),
        ]);

    (Stock Color, float Low)? hair;

    /// <summary>The colour on top of the head as seen from the front, be it hair, a hood or a bald pate, and how far down it reaches behind.</summary>
    (Stock Color, float Low) Hair()
    {
        if (hair is { } known)
            return known;
        using var paper = new DotPaper(Palette);
        var puppet = new Puppet(build, DotPoses.Standing, look.Skin, look.Rim, GRID);
        look.Face.Wear(puppet, isBlank: true);
        look.Hair(puppet);
        paper.Canvas.Translate(MIDDLE, FOOT);
        paper.Canvas.Scale(1 / GRID);
        paper.Canvas.Translate(-Puppet.MIDDLE, -Puppet.FLOOR);
        puppet.Draw(paper, Depth.BackHair, Depth.BackHair);
        int middle = FOOT + (int)MathF.Round((puppet.Face.Y - Puppet.FLOOR) / GRID);
        puppet.Draw(paper, Depth.BackHair, Depth.BackHair);
        int behind = paper[MIDDLE, middle - 4],
            low = middle;
        while (low < middle + 16 && (paper[MIDDLE - 8, low + 1] != 0 || paper[MIDDLE + 7, low + 1] != 0))
            low++;
        puppet.Draw(paper, Depth.Head, Depth.Fringe);
        int[] seen =
        [
            .. Enumerable
                .Range(middle - 11, 6)
                .SelectMany(y => Enumerable.Range(MIDDLE - 7, 14).Select(x => (int)paper[x, y]))
                .Where(dot => dot >= DotPalette.FIRST)
                .Select(dot => (int)DotPalette.Darkest((byte)dot)),
        ];
        // A little hair over a high forehead is still hair; under a hat only the back tells.
        var most = seen.Where(dot => !DotPalette.IsSkin((byte)dot)).GroupBy(dot => dot).MaxBy(group => group.Count());
        int paperFound =
            most != null && most.Count() > seen.Length * 0.28f ? most.Key
            : behind >= DotPalette.FIRST ? DotPalette.Darkest((byte)behind)
            : DotPalette.FIRST;
        var found = Palette.Colors[paperFound + 2];
        float shortest = DotPalette.IsSkin((byte)Palette.Of(found)) ? NAPE : SHORTEST_HAIR;
        hair = (found, Math.Clamp((low - middle) * GRID / build.Head, shortest, 150));
        return hair.Value;
    }

    static void DrawSparks(DotPaper paper)
    {
        foreach (var (x, y) in new[] { (6, 9), (41, 7), (9, 25), (43, 23), (3, 17) })
        {
            paper[x, y] = DotPalette.WHITE;
            paper[x - 1, y] = paper[x + 1, y] = paper[x, y - 1] = paper[x, y + 1] = DotPalette.SPARK;
        }
    }
}
