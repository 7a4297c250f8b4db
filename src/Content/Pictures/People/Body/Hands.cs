/*
 * Draws a hand at the end of each arm it is asked for, in the gesture that the pose names. Add
 * only queues sheets on the puppet; the drawing runs later, when the puppet lays its sheets by
 * depth. A grip becomes two sheets, so that a held thing can lie between palm and fingers, and
 * other gestures are a single sheet. Shapes are written for a level right hand with the wrist at
 * 0,0 and the fingers towards positive x; only the closed fingers of a grip are written around the
 * shaft instead.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.People;

/// <summary>Hands as cut-outs: fingers that hold, point, offer and greet.</summary>
static class Hands
{
    /// <summary>The middle of the palm.</summary>
    public static SKPoint Palm(Puppet puppet, Side side)
    {
        // Goes on from the wrist in the direction of the forearm, 16.8 dots for a Hand of 1.12.
        // The lower bound of 1 avoids dividing by zero when elbow and wrist coincide; the result
        // is then the wrist itself.
        var arm = puppet.Arm(side);
        var along = arm.End - arm.Middle;
        return arm.End + along.Times(15 * puppet.Build.Hand / Math.Max(1, along.Length));
    }

    /// <param name="glove">What the hand wears; the skin when left out.</param>
    public static void Add(Puppet puppet, Side side, Stock? glove = null)
    {
        // A glove replaces the skin for the whole hand, creases included, since their colour is
        // derived from the same stock.
        var stock = glove ?? puppet.Skin;
        var gesture = side == Side.Left ? puppet.Pose.LeftHand : puppet.Pose.RightHand;
        var arm = puppet.Arm(side);
        if (gesture == Gesture.Grip)
        {
            // Depth.Held comes after Palm and before Fingers, so this half ends up behind the
            // shaft. Passing the side lets both halves follow an arm that the pose puts near or
            // far.
            puppet.Add(
                Depth.Palm,
                paper => AtWrist(paper, puppet, side, () => paper.Lay(Shape.Blob("-12,-12 4,-17 20,-14 26,0 20,15 4,17 -12,12"), stock, 4)),
                side
            );
            // AtPalm sets 0,0 in the palm and turns the paper by the held angle, so these fingers
            // follow the shaft and not the forearm.
            puppet.AtPalm(side, paper => Wrap(paper, puppet, side, stock), Depth.Fingers);
            return;
        }
        puppet.Add(Depth.Fingers, paper => AtWrist(paper, puppet, side, () => Draw(paper, gesture, stock)), side);
    }

    static void AtWrist(Paper paper, Puppet puppet, Side side, Action draw)
    {
        var arm = puppet.Arm(side);
        // Heading turns the x axis along the forearm. The outlines begin some 10 dots behind the
        // wrist, so they overlap the arm's end.
        using (paper.At(arm.End.X, arm.End.Y, puppet.Build.Hand, arm.Heading))
        {
            // The thumb lies at the upper edge of a level right hand; the left one is its mirror image.
            if (side == Side.Left)
                paper.Canvas.Scale(1, -1);
            draw();
        }
    }

    /// <summary>Four fingers around a shaft that runs upright through 0,0, and the thumb across them.</summary>
    static void Wrap(Paper paper, Puppet puppet, Side side, Stock stock)
    {
        var arm = puppet.Arm(side);
        float held = side == Side.Left ? puppet.Pose.LeftHeld : puppet.Pose.RightHeld;
        // The paper is already turned by the held angle, so the forearm is turned back by it to
        // compare both in the shaft's frame. In Poses.Stand the left forearm still runs leftwards
        // after that, x being about -0.84 of its length, so it comes from the right and the fist
        // is mirrored.
        var toWrist = Puppet.Turned(arm.End - arm.Middle, -held);
        // The palm lies on the wrist's side of the shaft; the fingers come round from beyond it.
        bool isFromRight = toWrist.X < 0;
        // AtPalm is called with its default size of 1, so the build's hand size has to be applied
        // here to match the palm sheet.
        using (paper.At(0, 0, puppet.Build.Hand, isMirrored: isFromRight))
        {
            using var fist = Shape.Blob("-13,-17! 4,-19 15,-15 17,-4 17,6 14,16 4,19 -13,16! -16,0");
            paper.Lay(fist, stock, 3.5f);
            var crease = Crease(stock);
            // Three creases part the fist into four fingers.
            foreach (string line in new[] { "-3,-8.5 6,-9.5 15,-8", "-4,0.5 6,0 16,1", "-3,9 6,9.5 14,9.5" })
                paper.Line(Shape.Curve(line), crease, 1.7f);
            // Laid last, as the thumb crosses the fingers and their creases.
            paper.Lay(Shape.Blob("-16,-5 -12,-15 -2,-20 7,-18 8,-12 0,-10 -8,-3"), stock, 1.6f, 1);
        }
    }

    static void Draw(Paper paper, Gesture gesture, Stock stock)
    {
        var crease = Crease(stock);
        // Grip never gets here, because Add handles it; a new gesture needs its own case or
        // nothing is drawn.
        switch (gesture)
        {
            case Gesture.Rest:
                // The thumb goes down before the hand, which then covers its root; in the gestures
                // where it crosses the palm it comes after.
                paper.Lay(Shape.Blob("-2,-8 8,-16 22,-22 30,-18 26,-12 16,-8 6,-2"), stock, 2, 1);
                paper.Lay(Shape.Blob("-10,-10 6,-13 18,-12 32,-9 43,-3! 44,3 38,9 22,13 6,13 -10,10"), stock, 3.5f);
                foreach (string line in new[] { "24,-5 34,-3 41,1", "24,1 32,3 38,6", "23,7 28,8 32,9" })
                    paper.Line(Shape.Curve(line), crease, 1.6f);
                break;
            case Gesture.Open:
                using (var palm = Shape.Blob("-10,-10 6,-15 22,-14 27,0 22,15 6,14 -10,10"))
                {
                    // Fingers, thumb and palm become one outline, so no edge shows where they
                    // meet.
                    using var hand = Join(
                        palm,
                        Finger(20, -10, 43, -22),
                        Finger(23, -3, 52, -8),
                        Finger(23, 5, 51, 8),
                        Finger(19, 11, 42, 21),
                        Finger(6, -11, 18, -31, 5)
                    );
                    paper.Lay(hand, stock, 3.5f);
                }
                paper.Line(Shape.Curve("8,-9 17,-3 19,7"), crease, 1.5f);
                break;
            case Gesture.Point:
                using (var palm = Shape.Blob("-10,-10 6,-14 22,-13 27,-3 26,10 18,15 4,14 -10,10"))
                {
                    // Only the pointing finger is joined on; the folded ones are suggested by the
                    // two creases below.
                    using var hand = Join(palm, Finger(18, -9, 50, -13, 4.8f));
                    paper.Lay(hand, stock, 3.5f);
                }
                foreach (string line in new[] { "16,-2 22,-2 27,-1", "15,5 21,5 26,6" })
                    paper.Line(Shape.Curve(line), crease, 1.6f);
                paper.Lay(Shape.Blob("-2,-11 8,-12 18,-7 23,0 18,4 10,0 0,-2"), stock, 1.4f, 1);
                break;
            case Gesture.Offer:
                paper.Lay(Shape.Blob("-10,-10 4,-12 20,-10 38,-13 52,-18! 54,-13 46,-4 28,6 10,11 -10,10"), stock, 3.5f);
                paper.Line(Shape.Curve("26,-3 38,-7 48,-13"), crease, 1.5f);
                paper.Lay(Shape.Blob("-2,-10 8,-18 20,-26 27,-26 25,-19 15,-8 4,-3"), stock, 1.8f, 1);
                break;
            case Gesture.Fist:
                paper.Lay(Shape.Blob("-12,-13 4,-17 20,-15 27,-6 27,7 20,16 4,17 -12,13"), stock, 4);
                foreach (string line in new[] { "16,-8 22,-8 27,-7", "16,0 22,0 28,0", "15,8 21,8 26,8" })
                    paper.Line(Shape.Curve(line), crease, 1.7f);
                paper.Lay(Shape.Blob("-4,-14 6,-15 16,-10 22,-2 18,3 10,-2 0,-5"), stock, 1.6f, 1);
                break;
            case Gesture.Pinch:
                using (var palm = Shape.Blob("-10,-10 6,-13 20,-10 22,2 18,13 4,13 -10,10"))
                {
                    // The three free fingers belong to the hand's outline. The pinching two are
                    // laid over it as strips of their own, their tips close together at 38,-10 and
                    // 36,-6.
                    using var hand = Join(palm, Finger(17, 4, 42, 6), Finger(15, 9, 36, 19), Finger(12, 11, 26, 28, 4));
                    paper.Lay(hand, stock, 3.5f);
                }
                paper.Lay(Strip.Of([new(14, -6), new(28, -16), new(38, -10)], [5, 4.6f, 3.6f], true), stock, 1.6f, 1);
                paper.Lay(Strip.Of([new(4, -7), new(20, -6), new(36, -6)], [5.4f, 5, 3.6f], true), stock, 1.6f, 1);
                break;
        }
    }

    /// <summary>
    /// A straight strip through root, midpoint and tip that keeps its width for the first half and
    /// then narrows to 0.8 of it, from 5.2 to 4.16 by default.
    /// </summary>
    static SKPath Finger(float x, float y, float tipX, float tipY, float width = 5.2f) =>
        Strip.Of([new(x, y), new((x + tipX) / 2, (y + tipY) / 2), new(tipX, tipY)], [width, width, width * 0.8f], true);

    /// <summary>
    /// Takes over the fingers and disposes them, so pass fresh ones. The palm stays the caller's,
    /// and so does the returned path, to be disposed there.
    /// </summary>
    static SKPath Join(SKPath palm, params ReadOnlySpan<SKPath> fingers)
    {
        // A copy, because the loop disposes each former outline and must not dispose the caller's
        // palm.
        var hand = new SKPath(palm);
        foreach (var finger in fingers)
        {
            // Op returns a new path, so the previous one is released at the end of each round.
            using var before = hand;
            hand = before.Op(finger, SKPathOp.Union);
            finger.Dispose();
        }
        return hand;
    }

    static SKColor Crease(Stock stock) => stock.Color.Mix(Hue.Of("#B5483C"), 0.45f);
}
