/*
 * Times how long a text block takes to lay out and draw 1,000 characters into a batch.
 */
using System.Numerics;
using Engine;

namespace Bench;

/// <summary>Laying out a long Japanese text whose glyphs are known.</summary>
static class TextFigures
{
    const string Story =
        "むかしむかし、あるところに「おじいさん」とおばあさんが住んでいました。おじいさんは山へ芝刈りに、おばあさんは川へ洗濯に行きました。";

    public static void Run()
    {
        // One repeat more than the division gives, so the cut at 1,000 never runs past the end.
        var text = string.Concat(Enumerable.Repeat(Story, 1000 / Story.Length + 1))[..1000];
        var block = new TextBlock { Size = 24, Box = new Vector2(600, 1200) };
        var batch = new Batch();
        int turn = 0;
        var time = Timing.OfCpu(200, () =>
        {
            // The text differs from the one before in each run, yet keeps its 1,000 characters:
            // one goes in front, one comes at the end.
            block.Text = ++turn % 2 == 0 ? text : text[1..] + "。";
            batch.Begin(Matrix4x4.Identity, new PixelRect(0, 0, 720, 1280), 1);
            block.Draw(batch, Matrix4x4.Identity, Vector2.Zero, Color.White);
        });
        Figure.MedianAtMost("1,000 Japanese characters laid out", time, 1);
    }
}
