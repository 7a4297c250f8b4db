/*
 * Checks that a TypeWriter reveals a label's text over time, pauses at its marker and reports the
 * end once. Tests start it with a text, a time per character and a callback that writes to the
 * ended list, then tap or advance the stage.
 */
using Engine.Tests;
using Orvane.UI;

namespace Orvane.Tests;

public class TypeWriterTests : IDisposable
{
    readonly Stage stage = new();
    readonly List<string> ended = [];
    readonly Text label;
    readonly TypeWriter writer;

    public TypeWriterTests()
    {
        label = stage.Show(Label.Body().Sized(400, 100));
        // Without this the label would get no taps, which are what skips the typing.
        label.IsTarget = true;
        writer = label.GameObject.Add<TypeWriter>();
    }

    public void Dispose() => stage.Dispose();

    [Fact]
    public void A_tap_shows_the_whole_text_and_ends_the_typing_once()
    {
        writer.StartTypeWriter("あいう<wait>えお", 1, () => ended.Add("first"));
        stage.Tap(label);
        Assert.Equal(["first"], ended);
        // Five characters remain once the marker is taken out; any higher limit also shows the
        // whole text.
        Assert.True(label.VisibleCharacters >= 5);
        stage.Tap(label);
        Assert.Single(ended);
    }

    [Theory]
    [InlineData("あ<wait>い")]
    [InlineData("<color=red>あ</color><wait>い")]
    public void The_pause_comes_at_its_marker(string text)
    {
        writer.StartTypeWriter(text, TypeWriter.TEXT_TIME, () => ended.Add(text));
        stage.Advance(0.4f);
        Assert.Equal(1, label.VisibleCharacters);
        stage.Advance(0.2f);
        Assert.Single(ended);
        Assert.Equal(2, label.CharacterCount);
    }

    [Fact]
    public void A_new_text_replaces_the_one_being_typed()
    {
        writer.StartTypeWriter("あ", 0.1f, () => ended.Add("first"));
        writer.StartTypeWriter("いう", 0.5f, () => ended.Add("second"));
        // At 0.5 s per character, one of the two is visible after 0.6 s and both are done by 1.1
        // s; the replaced text never reports its end.
        stage.Advance(0.6f);
        Assert.Equal(1, label.VisibleCharacters);
        stage.Advance(0.5f);
        Assert.Equal(["second"], ended);
    }
}
