using SkiaSharp;

namespace Orvane.Content.Pictures.People;

/// <summary>A bow in the left hand, its string drawn by the right one.</summary>
static class Bow
{
    /// <param name="limbs">Draws the bow around the fist, upright, its belly to the right.</param>
    /// <param name="reach">Where the string is tied: this far above and below the fist, this far to the right.</param>
    /// <param name="arrow">Draws an arrow that flies upwards, its nock at 0,0.</param>
    public static Part Drawn(Action<Paper> limbs, SKPoint reach, SKColor cord, Action<Paper, float> arrow) =>
        puppet =>
        {
            puppet.InHand(Side.Left, limbs);
            puppet.Add(Depth.Held, paper =>
            {
                SKPoint fist = Hands.Palm(puppet, Side.Left),
                    pull = Hands.Palm(puppet, Side.Right);
                var top = fist + Puppet.Turned(new SKPoint(reach.X, -reach.Y), puppet.Pose.LeftHeld);
                var bottom = fist + Puppet.Turned(new SKPoint(reach.X, reach.Y), puppet.Pose.LeftHeld);
                if (!puppet.Pose.IsDrawing)
                {
                    paper.Line(Shape.Corners(top.X, top.Y, bottom.X, bottom.Y), cord, 2.6f);
                    return;
                }
                using var pen = new SKPathBuilder();
                pen.MoveTo(top);
                pen.LineTo(pull);
                pen.LineTo(bottom);
                using var line = pen.Detach();
                paper.Line(line, Hue.Ink.Fade(0.35f), 4.5f);
                paper.Line(line, cord, 2.6f);
                using (paper.At(pull.X, pull.Y, 1, (fist - pull).Degrees() + 90))
                    arrow(paper, (fist - pull).Length);
            });
        };

    public static Action<Paper, float> Arrow(Stock shaft, Stock feather, Action<Paper>? head = null) =>
        (paper, draw) =>
        {
            paper.Lay(Shape.Box(-3, -draw - 78, 6, draw + 78, 2), shaft, 3);
            foreach (int side in new[] { -1, 1 })
                paper.Lay(Shape.Blob($"{side * 2},-4! {side * 15},4! {side * 15},-34 {side * 2},-48!"), feather, 2);
            using (paper.At(0, -draw - 74))
            {
                if (head != null)
                    head(paper);
                else
                    paper.Lay(Shape.Blob("0,-30! 12,2! 0,-5 -12,2!"), Stock.Silver, 3);
            }
        };
}
