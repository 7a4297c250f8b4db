/*
 * Checks that the glyphs of a hidden text can be made before it is first shown. The test counts
 * the missing glyphs, starts the drawing task, waits for the workers and runs a frame, after which
 * none may be missing.
 */
namespace Engine.Tests;

public sealed class GlyphsAheadTests : IDisposable
{
    public GlyphsAheadTests() => Display.FillsBatchesHeadless = true;

    public void Dispose()
    {
        Display.FillsBatchesHeadless = false;
        FrameLoop.Reset();
    }

    /// <summary>
    /// Repeated characters count once, while an outline or another size needs a further glyph.
    /// </summary>
    [Theory]
    [InlineData("鱗", 0, 1)]
    [InlineData("鰭 鰭", 0, 2)] // the space counts, too
    [InlineData("鯱", 2, 2)] // with its outline
    [InlineData("<b>鱚</b><size=40>鱚</size>", 0, 2)]
    public void A_hidden_text_gets_its_glyphs_before_it_is_drawn(string value, float outline, int glyphs)
    {
        var screen = GameObject.Ui("screen");
        var text = GameObject.Ui("text").SetParent(screen, false).Add<Text>();
        (text.Value, text.Size, text.OutlineWidth) = (value, 31, outline);
        screen.SetActive(false);
        Assert.Equal(glyphs, Missing(text));

        var drawing = Tasks.Run(GlyphsAhead.Draw(screen));
        Assert.True(Workers.WaitUntilAtMost(0, TimeSpan.FromSeconds(30)));
        // The workers are done, but the task itself goes on only in a frame.
        FrameLoop.Run(Time.STEP);
        Assert.True(drawing.IsFinished);
        Assert.Equal(0, Missing(text));
        // With nothing missing, the task ends without waiting for a frame.
        Assert.True(Tasks.Run(GlyphsAhead.Draw(screen)).IsFinished);
    }

    static int Missing(Text text)
    {
        HashSet<(GlyphSheet Sheet, int Rune)> missing = [];
        text.FindMissingGlyphs(missing);
        return missing.Count;
    }
}
