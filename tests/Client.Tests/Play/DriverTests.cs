using Engine.Tests;
using Orvane.Play;
using Orvane.UI;

namespace Orvane.Tests.Play;

/// <summary>Scripts touch what a player could touch, wait for it, and say what stood in the way.</summary>
public sealed class DriverTests : IDisposable
{
    readonly Stage stage = new();
    readonly List<string> clicked = [];
    readonly StandardButton button;

    public DriverTests()
    {
        // Another test may have started the whole client.
        Finder.Fronts.Clear();
        Finder.Obstacles.Clear();
        button = stage.Show(Buttons.Main("はじめる").Named("startButton"));
        button.OnClick(() => clicked.Add("main"));
        stage.Frames();
    }

    public void Dispose() => stage.Dispose();

    string? Run(string script)
    {
        var printed = new List<string>();
        var driver = new Driver(script) { Print = printed.Add };
        while (driver.Advance())
            stage.Frames();
        return driver.Failure ?? string.Join("\n", printed);
    }

    [Theory]
    [InlineData("tap startButton")]
    [InlineData("tap \"はじめる\"")]
    [InlineData("tap Canvas/startButton\nsee \"はじ\"\nsame startButton \"はじめる\"\nunseen \"終わる\"")]
    public void A_thing_is_found_by_name_path_or_text(string script)
    {
        Assert.Equal("", Run(script));
        Assert.Equal(["main"], clicked);
    }

    [Fact]
    public void A_covered_button_is_not_tapped_and_the_failure_says_why()
    {
        var cover = GameObject.Ui("cover").Add<TouchArea>().Filling();
        stage.Show(cover);
        var failure = Run("frames 1\ntap startButton 0.5");
        Assert.StartsWith("line 2: tap startButton 0.5", failure);
        Assert.Contains("covered by Canvas/cover", failure);
        Assert.Contains("startButton", failure);
        Assert.Empty(clicked);
    }

    [Fact]
    public void A_tap_waits_for_its_button()
    {
        button.GameObject.SetActive(false);
        Tasks.Run(Later());
        Assert.Equal("", Run("tap startButton"));
        Assert.Equal(["main"], clicked);

        System.Collections.IEnumerator Later()
        {
            yield return Wait.Seconds(1);
            button.GameObject.SetActive(true);
        }
    }

    [Fact]
    public void The_tree_tells_names_texts_places_and_what_is_hidden()
    {
        stage.Show(Buttons.Plain("やめる").Named("endButton")).GameObject.SetActive(false);
        var tree = Run("tree")!.Split('\n', StringSplitOptions.TrimEntries);
        Assert.Contains(tree, line => line.StartsWith("startButton") && line.EndsWith("228,597  264x86"));
        Assert.Contains(tree, line => line.StartsWith("Label \"はじめる\""));
        Assert.Contains(tree, line => line.StartsWith("endButton") && line.EndsWith("hidden"));
    }

    [Theory]
    [InlineData("tap a\njump b", "Line 2: there is no step \"jump\"")]
    [InlineData("drag a 5", "Line 1: \"drag a 5\" has too few words: drag needs 3")]
    public void A_script_with_a_mistake_names_its_line(string script, string message) =>
        Assert.StartsWith(message, Assert.Throws<FormatException>(() => new Driver(script)).Message);
}
