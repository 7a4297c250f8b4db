using Orvane.Content.Cast;
using Orvane.Content.Pictures.People;
using Orvane.Content.Rows;

namespace Orvane.Content.Stories;

/// <summary>What faces show: a mark above the head or a direction moves a figure, and its next words are said in that mood.</summary>
partial class ScriptWriter
{
    void Feel(string name, Mood mood)
    {
        if (stage[name] is not { Kind: PerformerKind.Figure } figure)
            return;
        stage[name] = figure with { Mood = mood, IsMoved = true };
        ShowMood(name);
    }

    /// <summary>The mood of a figure's next words: the one that they name, the one that it was moved to, or else calm.</summary>
    Mood MoodOfWords(string name, Mood? named)
    {
        var figure = stage[name];
        var mood = named ?? (figure.IsMoved ? figure.Mood : Mood.Calm);
        stage[name] = figure with { Mood = mood, IsMoved = false };
        return mood;
    }

    /// <summary>Laughter and surprise are over when somebody else speaks in another mood, and raised arms come down.</summary>
    void CalmListeners(string speaker, Mood spoken)
    {
        foreach (var (name, it) in stage.Where(pair => pair.Key != speaker && pair.Value.Kind == PerformerKind.Figure).ToList())
        {
            bool isOver = !it.IsMoved && it.Mood is Mood.Glad or Mood.Startled && it.Mood != spoken;
            bool cheers = it.IsCheering && spoken != Mood.Glad;
            stage[name] = it with
            {
                Mood = isOver ? Mood.Calm : it.Mood,
                IsCheering = it.IsCheering && !cheers,
                IsPosed = it.IsPosed && !cheers,
            };
        }
    }

    /// <summary>Lets the small face show its mood, where the figure stands or sits and is seen from the front or the side.</summary>
    void ShowMood(string name)
    {
        var figure = stage[name];
        if (figure.Kind != PerformerKind.Figure || figure.IsWalking || figure is { IsPosed: true, IsSitting: false })
            return;
        int? frame =
            figure.IsSitting ? DotPoses.Seated(figure.Mood)
            : figure.Facing is null or StopDirection.Up ? null
            : DotPoses.Upright(figure.Mood, figure.Facing == StopDirection.Down);
        if (frame == null || frame == figure.Frame)
            return;
        bool isFlipped = figure.Facing != StopDirection.Down && figure.LooksRight;
        script.Put($"actor.changesprite target={figure.Object}, index={frame}, flip={isFlipped}");
        stage[name] = figure with { Frame = frame };
    }

    /// <summary>The row of a character whose face shows this mood.</summary>
    int InMood(string name, Mood mood) => EpisodeRows.InMood(Character(name).id, mood);
}
