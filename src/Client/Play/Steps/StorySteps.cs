using System.Collections;
using Orvane.Manager;
using Orvane.Storyloom;

namespace Orvane.Play;

/// <summary>Plays a story by its name, and waits until its script runs. The town follows it.</summary>
sealed class StoryStep : Step
{
    public override string Name => "story";
    public override bool ForcesScreen => true;

    public override IEnumerator Run(ScriptLine line, Driver driver)
    {
        var before = StoryloomEngine.I;
        Context
            .Project.Resolve<ViewManager>()
            .ChangeView<StoryloomView, ViewArgument>(StoryloomView.ThenHome(line.Text(0)), LoadingType.Dot, force: true);
        driver.Waiting = "the story has not begun";
        while (StoryloomEngine.I is not { } story || story == before || !story.State.Started && !story.HasEnded)
            yield return null;
    }
}

/// <summary>
/// Taps through the running story and those chained to it, in a battle too. <c>read</c> goes to the end and gives the first answer to
/// every choice, <c>read 2</c> the second; <c>read "text"</c> stops when these words stand on the screen.
/// </summary>
sealed class ReadStep : TouchStep
{
    public override string Name => "read";
    public override int Needs => 0;
    public override int Takes => 1;
    public override float Limit => 300;

    public override IEnumerator Run(ScriptLine line, Driver driver)
    {
        string? wanted = line.Text(0) != "" && line.Word(0).IsQuoted ? line.Text(0) : null;
        int answer = wanted == null ? (int)line.Value(0, 1) : 1;
        driver.Waiting = "no story is running";
        while (StoryloomEngine.I is not { HasEnded: false })
            yield return null;
        while (StoryloomEngine.I is { HasEnded: false } story)
        {
            driver.Waiting = $"the story stands at {story.State.Place}";
            if (wanted != null && !story.State.IsTypeWriter && Finder.FindText(wanted) != null)
                yield break;
            if (NextTouch(story, answer) is { } thing && Finder.Reach(thing) is { } place)
                yield return Touch(line, place);
            yield return Wait.Frames(2);
        }
        if (wanted != null)
            throw new InvalidOperationException($"The story has ended without \"{wanted}\".");
    }

    /// <summary>None while the story goes on by itself.</summary>
    internal static GameObject? NextTouch(StoryloomEngine story, int answer) =>
        story.UIManager.GetInChildren<StoryloomSelector>() is { } choice ? choice.GameObject.Find($"SelectorButton[{answer - 1}]")
        : story.State is { ForceInput: true } or { Input: true, AutoTap: false, IsTypeWriter: false }
            ? story.StoryloomRoot.GameObject.Find(StoryloomRoot.TAP_AREA)
        : null;
}

/// <summary>
/// Reads the running story to its end and saves what stood on the screen before each touch as one picture. Arguments: the file, and the
/// number of the answer to every choice.
/// </summary>
sealed class PagesStep : WindowStep
{
    const int COLUMNS = 6;

    public override string Name => "pages";
    public override int Needs => 1;
    public override int Takes => 2;
    public override float Limit => 300;

    protected override IEnumerator Draw(ScriptLine line, Driver driver)
    {
        int answer = (int)line.Value(1, 1);
        var pictures = new List<byte[]>();
        try
        {
            while (StoryloomEngine.I is { HasEnded: false } story)
            {
                Display.SkipsPainting = true;
                if (ReadStep.NextTouch(story, answer) is { } thing && Finder.Reach(thing) != null)
                {
                    // Marks above heads are seen best in the middle of their way.
                    yield return Wait.UnscaledSeconds(0.5f);
                    Display.SkipsPainting = false;
                    yield return Wait.Frames(2);
                    pictures.Add(Display.ToPng());
                    Display.SkipsPainting = true;
                    yield return driver.Run($"tap {thing.Name}");
                }
                yield return null;
            }
        }
        finally
        {
            Display.SkipsPainting = false;
        }
        Save(line.Text(0), Picture.Join(pictures, COLUMNS), driver);
    }
}
