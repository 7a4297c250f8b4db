using System.Numerics;
using Orvane.Content.Cast;
using Orvane.Model.Master;

namespace Orvane.Content.Stories;

/// <summary>Speech, narration and choices.</summary>
partial class ScriptWriter
{
    const string VOICE = "(声)",
        HIDDEN_NAME = "？？？";

    /// <summary>An unseen object that the box follows. It is put below the speaker, so that the tail moves and the box stays.</summary>
    const string TAIL = "tail";

    /// <summary>On the canvas: the box's middle, which leaves a battle's auto buttons free, its top, and how far below its target it hangs.</summary>
    const float BOX_Y = -462,
        BOX_TOP = -364,
        BOX_DISTANCE = 200;

    /// <summary>From the middle of a figure to a tail that passes it.</summary>
    const float BESIDE_FIGURE = 0.85f;

    enum Window
    {
        None,
        Speech,
        Narration,
        Unknown,
    }

    readonly HashSet<string> unnamed = [];
    Window window;
    string? lastSpeaker;
    Dictionary<string, Performer>? beforeChoice;
    Dictionary<string, Performer>? afterFirstBranch;

    bool DirectWords(string[] step)
    {
        switch (step)
        {
            case ["unnamed", var who]:
                unnamed.Add(Character(who).name);
                break;
            case ["named", var who]:
                unnamed.Remove(Character(who).name);
                break;
            case ["unveiled", var who]:
                Unveil(who);
                break;
            case ["?", var answers]:
                Ask(answers.Split('｜'));
                break;
            case ["[1]"] when beforeChoice == null:
                beforeChoice = new(stage);
                Branch("if _SELECTION == 0");
                break;
            case ["[2]"] when beforeChoice != null:
                (afterFirstBranch, stage) = (stage, new(beforeChoice));
                Branch("else");
                break;
            case ["[]"] when afterFirstBranch != null:
                JoinBranches(afterFirstBranch);
                (beforeChoice, afterFirstBranch) = (null, null);
                Branch("endif");
                break;
            default:
                return false;
        }
        return true;
    }

    /// <summary>From here on the character's second guise gives its face, its portrait and its figure.</summary>
    void Unveil(string who)
    {
        int veiled = Character(who).dot_id;
        cast[who] = Array.Find(tables.Array<DramaCharacter>(), row => row.name == who && row.dot_id != veiled)
            ?? throw new ScreenplayException($"{who} wears no veil");
        if (!stage.TryGetValue(who, out var figure))
            return;
        Leave(who, "set");
        Enter(who, figure.Place, ["set"]);
    }

    /// <param name="speaker">None for narration.</param>
    void Speak(string? speaker, string words)
    {
        isAlongside = false;
        Open();
        Mood? named = null;
        if (speaker?.Split('(', ')') is [var who, var manner, ""] && Vocabulary.Moods.TryGetValue(manner, out var felt))
            (speaker, named) = (who, felt);
        if (speaker == null)
            Use(Window.Narration);
        else if (speaker.EndsWith(VOICE))
            OpenBox(speaker[..^VOICE.Length], null, Mood.Calm);
        else
        {
            string name = stage.ContainsKey(ENEMY + speaker) ? ENEMY + speaker : Character(speaker).name;
            var figure = stage.GetValueOrDefault(name)
                ?? throw new ScreenplayException($"{speaker} is not on stage; bring them in, or write \"{speaker}{VOICE}\"");
            var mood = MoodOfWords(name, named);
            CalmListeners(name, mood);
            TurnToSpeaker(name);
            OpenBox(speaker, hasPortrait ? null : figure, mood);
        }
        foreach (string one in stage.Keys.ToList())
            ShowMood(one);
        string routine =
            speaker != null ? "Say"
            : isCinema ? "Subtitle"
            : "Tell";
        int rowLetters = speaker != null && !unnamed.Contains(speaker) ? PageRows.BESIDE_FACE : PageRows.WHOLE_BOX;
        foreach (string page in Pages.Of(Checked(words), rowLetters))
            script.Put($"sub {routine} {PageRows.Of(page, rowLetters)}, {ScriptText.Number(Pages.SECONDS_A_LETTER)}");
        foreach (var (name, performer) in stage.ToList())
            stage[name] = performer with { IsTurned = false };
        isInMoment = false;
    }

    /// <param name="figure">Whom the tail points at; none for a box without a tail.</param>
    void OpenBox(string speaker, Performer? figure, Mood mood)
    {
        int id = InMood(speaker, mood);
        if (figure == null)
            CloseWindows();
        Use(Window.Speech);
        script.Put(
            unnamed.Contains(speaker)
                ? $"floatingbox.down.on name={HIDDEN_NAME}, file=, y={BOX_Y}"
                : $"floatingbox.down.onID masterId={script.Face(id)}, y={BOX_Y}"
        );
        if (figure == null)
            return;
        float y = camera.Y + (BOX_Y + BOX_DISTANCE) / Sprite.DefaultPixelsPerUnit / zoom;
        script.Put($"transform.position target={TAIL}, {ScriptText.At(new Vector2(TailBelow(figure), y))}");
        script.Put($"floatingbox.down.follow target={TAIL}");
    }

    /// <summary>Where the tail points up at the speaker, and at nobody who stands between the speaker and the box.</summary>
    float TailBelow(Performer speaker)
    {
        float x = speaker.Place.X,
            boxTop = camera.Y + BOX_TOP / Sprite.DefaultPixelsPerUnit / zoom;
        var between = stage.Values.FirstOrDefault(one =>
            one.Kind == PerformerKind.Figure
            && one.Place.Y + one.Height < speaker.Place.Y + speaker.Height / 2
            && one.Place.Y + one.Height > boxTop
            && Math.Abs(one.Place.X - x) < BESIDE_FIGURE
        );
        return between == null ? x : between.Place.X + (x < between.Place.X ? -BESIDE_FIGURE : BESIDE_FIGURE);
    }

    /// <summary>The listeners look at the speaker, who looks at the one who spoke before, or else at the nearest, or at the audience.</summary>
    void TurnToSpeaker(string speaker)
    {
        var place = stage[speaker].Place;
        var listeners = stage.Where(pair => pair.Value.Kind == PerformerKind.Figure && pair.Key != speaker).ToDictionary();
        foreach (var (name, listener) in listeners)
            TurnByItself(name, Seen(listener, place));
        var addressed = listeners.GetValueOrDefault(lastSpeaker ?? "") ?? listeners.Values.MinBy(one => Vector2.Distance(one.Place, place));
        var direction = addressed == null ? StopDirection.Down : Seen(stage[speaker], addressed.Place);
        if (speaker != lastSpeaker || stage[speaker].Facing is null or StopDirection.Up || addressed == null)
            TurnByItself(speaker, direction);
        lastSpeaker = speaker;
    }

    /// <summary>Towards a point, but nobody turns their back to the audience unless directed to.</summary>
    static StopDirection Seen(Performer figure, Vector2 point) =>
        figure.Towards(point) switch
        {
            StopDirection.Up => point.X > figure.Place.X ? StopDirection.Right : StopDirection.Left,
            var direction => direction,
        };

    void TurnByItself(string name, StopDirection direction)
    {
        if (stage[name] is { Kind: PerformerKind.Figure, IsPosed: false, IsTurned: false } figure && figure.Facing != direction)
            Turn(name, direction);
    }

    void Use(Window wanted)
    {
        if (window != wanted)
            CloseWindows();
        window = wanted;
    }

    void CloseWindows()
    {
        if (window != Window.None)
            script.Put("sub CloseWindows");
        window = Window.None;
    }

    /// <summary>The words before it stay in their box while the player chooses.</summary>
    void Ask(string[] answers)
    {
        if (window is Window.None or Window.Unknown)
            throw new ScreenplayException("a choice has to follow the words that it answers");
        if (answers.Any(answer => Checked(answer).Any(letter => char.IsWhiteSpace(letter) || letter is '[' or ']')))
            throw new ScreenplayException("answers can't hold spaces or brackets");
        script.Put($"selection num={answers.Length}, answers=[{string.Join(", ", answers)}]");
    }

    void Branch(string command)
    {
        script.Put(command);
        (window, lastSpeaker) = (Window.Unknown, null);
    }

    /// <summary>Both branches must leave everybody at the same place; who faces different ways is turned anew.</summary>
    void JoinBranches(Dictionary<string, Performer> other)
    {
        foreach (string name in stage.Keys.Union(other.Keys).ToList())
        {
            var (first, second) = (other.GetValueOrDefault(name), stage.GetValueOrDefault(name));
            if (first == null || second == null || (first.Object, first.Place) != (second.Object, second.Place))
                throw new ScreenplayException($"the branches leave {name} at different places");
            if (first != second)
                stage[name] = second with { Facing = null, IsPosed = false, IsMoving = first.IsMoving || second.IsMoving };
        }
    }

    /// <summary>The command language reads these signs itself.</summary>
    static string Checked(string words) =>
        words.IndexOfAny([',', '=', '{', '}', '"', '$', ';']) < 0
            ? words
            : throw new ScreenplayException("scripts can't carry one of its signs");
}
