/*
 * Checks that a sheet is painted anew only when its content changes, and that one key in a
 * workshop is made once however many threads ask for it. Both tests store into a temporary folder,
 * and the first counts its files to learn how often the press painted. xUnit builds a new instance
 * for each test, so no test meets the files of the other.
 */
using Orvane.Content.Making;
using Orvane.Content.Pictures;
using SkiaSharp;

namespace Orvane.Content.Tests.Pictures;

public sealed class SheetPressTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("press-").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    int Painted => Directory.GetFiles(folder, "*", SearchOption.AllDirectories).Length;

    [Fact]
    public void A_sheet_is_painted_again_only_when_its_strokes_or_bitmaps_change()
    {
        var workshop = new Workshop(folder);
        // The 2 by 2 bitmap lands on pixels 3 and 4 both ways, so (4, 4) shows the dot and (0, 0)
        // the ground. The dot's colour lives only in the bitmap's pixels, not in the drawing
        // calls.
        byte[] Press(SKColor ground, SKColor dot) => SheetPress.Press(Sheet.Single("texture/sample", "sample", 8, 8, canvas =>
                {
                    using var bitmap = new SKBitmap(2, 2);
                    bitmap.Erase(dot);
                    using var image = SKImage.FromBitmap(bitmap);
                    canvas.DrawColor(ground);
                    canvas.DrawImage(image, 3, 3, SKSamplingOptions.Default);
                }) with { IsExact = true }, workshop);

        byte[] first = Press(SKColors.Red, SKColors.White);
        using (var picture = SKBitmap.Decode(first))
            Assert.Equal((SKColors.Red, SKColors.White), (picture.GetPixel(0, 0), picture.GetPixel(4, 4)));
        Assert.Equal(first, Press(SKColors.Red, SKColors.White));
        Assert.Equal(1, Painted);

        // Each call changes one input alone, stroke or bitmap, so each adds one file: 1 + 2 = 3.
        Assert.NotEqual(first, Press(SKColors.Blue, SKColors.White));
        Assert.NotEqual(first, Press(SKColors.Red, SKColors.Black));
        Assert.Equal(3, Painted);
    }

    [Fact]
    public void Threads_that_want_the_same_thing_make_it_once_and_share_it()
    {
        var workshop = new Workshop(folder);
        var key = Hash128.Of([1]);
        int made = 0;
        byte[] Make() => [(byte)++made];
        Thread? other = null;
        workshop.Get(key, () =>
        {
            // Started inside the first maker, so the second request surely overlaps it.
            other = new Thread(() => workshop.Get(key, Make));
            other.Start();
            // Stopped also ends the wait, so a thread that made its own copy fails the count below
            // instead of hanging the test. The thread must stay in the foreground: Background is a
            // flag added to the state, and the comparison would then miss a waiting thread.
            while (other.ThreadState is not (ThreadState.WaitSleepJoin or ThreadState.Stopped))
                Thread.Yield();
            return Make();
        });
        other!.Join();
        Assert.Equal(1, made);
    }
}
