namespace Orvane.Content.Pictures.People;

/// <summary>What the face of a dot figure shows.</summary>
public enum DotMood
{
    Usual,
    Closed,
    Happy,
    Hurt,
    Calm,
    Sad,
    Angry,
    Startled,
}

/// <summary>Eyes, cheeks and mouth, set dot by dot: at this size no scissors are fine enough.</summary>
/// <param name="x">The middle of the face lies between this dot and the one before it.</param>
/// <param name="place">Where a dot of the upright figure lands in the picture.</param>
sealed class DotFace(DotPaper paper, Face face, bool isDark, int x, int y, DotMood mood, Func<int, int, (int X, int Y)> place)
{
    /// <summary>On black fur, eyes are drawn in light.</summary>
    readonly byte line = isDark ? DotPalette.EYE_LIGHT : DotPalette.INK;

    public void Draw(View view)
    {
        if (view == View.Up)
            return;
        bool isLeft = view == View.Left;
        int middle = isLeft ? -5 : -1;
        if (face.Mouth != Mouth.Hidden && IsCovered(isLeft ? -8 : -5) && IsCovered(isLeft ? -2 : 3) && !IsSkin(middle, 6))
        {
            // Behind a veil, eyes are only guessed.
            foreach (int column in isLeft ? new[] { -7, -2 } : [-4, 3])
                for (int row = 1; row < 3; row++)
                    Set(column, row, DotPalette.BLUSH);
            return;
        }
        // Seen from the side, the far eye is half hidden by the nose's line.
        Eye(isLeft ? -8 : -5, true, isLeft, face.Eyes);
        Eye(isLeft ? -2 : 3, false, isLeft, face.OtherEye ?? face.Eyes);
        foreach (int cheek in isLeft ? new[] { 0, 1 } : [-7, -6, 5, 6])
            Set(cheek, 4, DotPalette.BLUSH, onSkin: true);
        if (face.Mouth == Mouth.Hidden)
            return;
        if (mood is DotMood.Sad or DotMood.Angry or DotMood.Startled)
        {
            DrawMouth(middle);
            return;
        }
        Set(middle, 6, DotPalette.MOUTH);
        Set(middle + 1, 6, DotPalette.MOUTH);
        if (mood == DotMood.Happy || mood == DotMood.Usual && face.Mouth is Mouth.Grin or Mouth.Laugh or Mouth.Fang)
        {
            Set(middle - 1, 6, DotPalette.MOUTH);
            Set(middle + 2, 6, DotPalette.MOUTH);
            Set(middle, 7, DotPalette.MOUTH);
            Set(middle + 1, 7, DotPalette.MOUTH);
            Set(middle, 6, DotPalette.WHITE);
            Set(middle + 1, 6, DotPalette.WHITE);
        }
    }

    void DrawMouth(int middle)
    {
        string[] rows = mood switch
        {
            DotMood.Sad => [" mm ", "m  m"],
            DotMood.Angry => ["mwwm", "mmmm"],
            _ => [" mm ", "m  m", " mm "],
        };
        int top = rows.Length > 2 ? 5 : 6;
        for (int row = 0; row < rows.Length; row++)
        for (int column = 0; column < rows[row].Length; column++)
            if (rows[row][column] != ' ')
                Set(middle - 1 + column, top + row, rows[row][column] == 'w' ? DotPalette.WHITE : DotPalette.MOUTH);
    }

    /// <summary>Brow and eye from the temple to the nose: the first row lies above the usual eye. "#" is a line, "e" the iris.</summary>
    static readonly Dictionary<DotMood, string[]> moved = new()
    {
        [DotMood.Sad] = ["  ##", "##  ", "    ", " ## ", " eE "],
        [DotMood.Angry] = ["##  ", " ###", "   #", " #w ", " eE "],
        [DotMood.Startled] = [" ## ", " ww ", "w##w", "w##w", " ww "],
    };

    /// <summary>Feelings take the whole eye: at this size a brow alone can't be told from a lid.</summary>
    void DrawMoved(string[] rows, int left, bool isOuterLeft, bool isFar)
    {
        foreach (var (row, dots) in rows.Index())
        foreach (var (column, dot) in dots.Index())
        {
            // The far temple lies behind the edge of the face.
            if (dot == ' ' || isFar && column == 0)
                continue;
            Set(
                isOuterLeft ? left - 1 + column : left + 2 - column,
                row - 1,
                dot switch
                {
                    'w' => DotPalette.WHITE,
                    'e' => DotPalette.EYE,
                    'E' => DotPalette.EYE_LIGHT,
                    _ => line,
                }
            );
        }
    }

    /// <param name="left">The left one of two columns.</param>
    void Eye(int left, bool isOuterLeft, bool isSide, Eye eye)
    {
        if (eye.Gaze == Gaze.None || IsCovered(left))
            return;
        int outer = isOuterLeft ? left - 1 : left + 2,
            inner = isOuterLeft ? left + 1 : left;
        var gaze = mood switch
        {
            DotMood.Closed => Gaze.Asleep,
            DotMood.Happy => Gaze.Laughing,
            _ => eye.Gaze,
        };
        if (mood == DotMood.Hurt)
        {
            (int X, int Y)[] cross = isOuterLeft ? [(0, 1), (1, 2), (0, 3)] : [(1, 1), (0, 2), (1, 3)];
            foreach (var (dotX, dotY) in cross)
                Set(left + dotX, dotY, line);
            return;
        }
        bool isShut = gaze is Gaze.Asleep or Gaze.Laughing;
        if (gaze != Gaze.Blank && moved.TryGetValue(mood, out string[]? rows))
        {
            // Who mostly keeps them shut opens them in anger and surprise.
            bool staysShut = isShut && mood == DotMood.Sad;
            DrawMoved(staysShut ? rows[..2] : rows, left, isOuterLeft, isSide && isOuterLeft);
            if (!staysShut)
                return;
        }
        switch (gaze)
        {
            case Gaze.Asleep or Gaze.Laughing:
                int middle = gaze == Gaze.Asleep ? 3 : 2,
                    ends = 5 - middle;
                Set(left - 1, ends, line);
                Set(left, middle, line);
                Set(left + 1, middle, line);
                Set(left + 2, ends, line);
                return;
            case Gaze.Blank:
                for (int row = 0; row < 4; row++)
                    Set(left + row % 3 / 2, row, line);
                return;
        }
        int top = eye.Tall < 0.78f || eye.Lid > 0.4f ? 1 : 0;
        Set(left, top, line);
        Set(left + 1, top, line);
        if (eye.Lash >= 0.9f && !(isSide && isOuterLeft))
            Set(outer, top, line);
        for (int row = top + 1; row < 4; row++)
        {
            Set(outer == left - 1 ? left : left + 1, row, row == 3 ? DotPalette.EYE : line);
            Set(
                inner,
                row,
                row == 3 ? DotPalette.EYE_LIGHT
                    : row == top + 1 ? DotPalette.WHITE
                    : DotPalette.EYE
            );
        }
    }

    /// <summary>Whether hair, a hat or a mask hides the eye.</summary>
    bool IsCovered(int left)
    {
        int skin = 0;
        for (int row = 1; row < 4; row++)
        for (int column = 0; column < 2; column++)
            if (IsSkin(left + column, row))
                skin++;
        return skin < 3;
    }

    bool IsSkin(int dotX, int dotY)
    {
        var (atX, atY) = place(x + dotX, y + dotY);
        return DotPalette.IsSkin(paper[atX, atY]);
    }

    void Set(int dotX, int dotY, byte index, bool onSkin = false)
    {
        if (onSkin && !IsSkin(dotX, dotY))
            return;
        var (atX, atY) = place(x + dotX, y + dotY);
        paper[atX, atY] = index;
    }
}
