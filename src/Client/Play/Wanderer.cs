using System.Collections;
using System.Numerics;
using Orvane.Battle;
using Orvane.Gacha;
using Orvane.Model.ServerData;
using Orvane.Quest;
using Orvane.Title;
using Orvane.UI;

namespace Orvane.Play;

/// <summary>
/// An impatient player who hardly knows the screens. It makes random gestures without waiting for overlays or animations, and
/// prefers the controls that it has touched least and that lead to screens where it has seldom been. Now and then hours pass, and the
/// window is minimised for minutes, or up to the end of a day, a month or a season.
/// </summary>
sealed class Wanderer(Driver driver, Random random, bool withFaults)
{
    const int REPORTED_STEPS = 25,
        STEPS_PER_FAULT = 40,
        STEPS_PER_CLOCK_SHIFT = 400,
        STEPS_PER_PAUSE = 200,
        STEPS_PER_BATTLE_WATCH = 10,
        STEPS_PER_BATTLE_EVENT = 20,
        WAY_ON_WEIGHT = 6;
    const float LONGEST_SILENCE = 60,
        LONGEST_TURN = 20,
        LONGEST_AUTO_BATTLE = 600;

    static readonly string[] texts = ["ハル", "a", " ", "0", "4", "1990", "2015", "<color=red>{0}", "😀", "が\u3099", new('あ', 120)];
    static readonly Key[] keys = [Key.Enter, Key.Backspace, Key.Delete, Key.Left, Key.Home, Key.Tab];
    static readonly Vector2[] swipes = [new(0, -400), new(0, 400), new(-400, 0), new(400, 0)];
    static readonly string[] battleEvents = ["win", "lose", "rank", "chain", "inspire", "gauges"];
    static readonly string[] faults =
    [
        "server fail * 1 4000",
        "server fail * 1 4000",
        "server drop * 1",
        "server lose * 1",
        "server lose * 3",
        "server delay 1500 * 1",
        "server delay 6000 * 1",
        "server status * 1 503",
        "server garble * 1",
        "server fail * 1 5004",
        "server lose assets 5",
        "server sign-out",
    ];

    readonly Queue<string> lastSteps = [];
    readonly HashSet<Type> met = [];
    readonly Dictionary<string, int> touchCounts = [];
    readonly Dictionary<string, int> visitCounts = [];

    /// <summary>For each control, the screen that followed when it was last pressed.</summary>
    readonly Dictionary<string, string> destinations = [];
    string? aimedAt,
        lastPressed;
    Component? lastFront;
    int count;
    double answeredAt;
    bool hasPressedControl;

    static RawInput Input => Display.Window.Input;

    public string Report() =>
        $"{count} steps; the last ones:\n  {string.Join("\n  ", lastSteps)}\n"
        + $"never met: {string.Join(' ', ScreenOpener.All.Except(met).Select(screen => screen.Name))}\n";

    public IEnumerator Play(int steps)
    {
        if (withFaults)
        {
            yield return driver.Run("allow \"was not loaded\"");
            yield return driver.Run("allow \"is silent: its sheet\"");
            // What is reloaded in the background may fail in silence.
            yield return driver.Run("allow \"(4000: switched) and nobody handles it\"");
        }
        answeredAt = Time.Real;
        while (count < steps)
        {
            count++;
            if (withFaults && random.Next(STEPS_PER_FAULT) == 0)
                yield return driver.Run(Note(Pick(faults)));
            if (random.Next(STEPS_PER_CLOCK_SHIFT) == 0)
                yield return driver.Run(Note($"clock +{random.Next(1, 9)}h"));
            if (random.Next(STEPS_PER_PAUSE) == 0)
            {
                double start = Time.Real;
                yield return driver.Run(Note($"minimise {PauseSeconds()}{(random.Next(3) == 0 ? " asleep" : "")}"));
                answeredAt += Time.Real - start;
            }
            // With faults, or in the tutorial, the server may have no battle to change.
            if (!withFaults && AsksForCommands && !TutorialProgress.IsTutorial() && random.Next(STEPS_PER_BATTLE_EVENT) == 0)
                yield return driver.Run(Note($"server battle {Pick(battleEvents)}"));

            var (front, content) = (Front.Name, Content());
            hasPressedControl = false;
            yield return Gesture();
            yield return Frames(random.Next(10) == 0 ? random.Next(20, 90) : random.Next(1, 8));

            // A clock that ticks by itself is no answer, and neither is a button that is pressed to no effect.
            if (Front.Name != front || hasPressedControl && Content() != content)
                answeredAt = Time.Real;
            else if (Time.Real - answeredAt > LONGEST_SILENCE)
                driver.Fail($"Nothing has answered a touch for {LONGEST_SILENCE} s of game time.");
        }
    }

    /// <summary>Mostly some time of a day. An end comes within a minute after the pause, so that play goes on over it.</summary>
    int PauseSeconds()
    {
        var now = TimeManager.Now;
        var today = DateOnly.FromDateTime(now);
        var (end, hour) = random.Next(24) switch
        {
            0 => (Season.StartOf(today).AddDays(Season.Days), 4),
            1 => (new DateOnly(now.Year, now.Month, 1).AddMonths(1), 0),
            < 5 => (today.AddDays(1), 0),
            < 10 => (today.AddDays(1), 4),
            _ => (today, 0),
        };
        return end == today
            ? random.Next(1, random.Next(2) == 0 ? 600 : 86400)
            : (int)Math.Max(1, (end.ToDateTime(new TimeOnly(hour, 0)) - now).TotalSeconds - random.Next(60));
    }

    IEnumerator Gesture() =>
        random.Next(100) switch
        {
            _ when IsInBattle && random.Next(STEPS_PER_BATTLE_WATCH) == 0 => WatchBattle(),
            // Otherwise the back key would end most battles in their first turn.
            < 85 when Front.Dialog is BattleRetireDialog => Back(),
            < 30 when InputField.Focused != null => Type(),
            < 30 when Front.Pane is GachaAnimationPane => Drag(),
            < 62 => Touch("tap", random.Next(1, 5)),
            < 74 => DoubleTap(),
            < 80 => Touch("hold", random.Next(20, random.Next(8) == 0 ? 300 : 80)),
            < 90 => Drag(),
            < 92 => Wheel(),
            < 94 => Type(),
            _ => Back(),
        };

    IEnumerator Touch(string kind, int frames) => Press(Aim(kind), frames);

    /// <summary>Straight swipes, ways in any direction, and those of a finger that only trembles or slips.</summary>
    IEnumerator Drag()
    {
        var way = random.Next(4) switch
        {
            < 2 => Pick(swipes),
            2 => new Vector2(random.Next(-500, 500), random.Next(-700, 700)),
            _ => new Vector2(random.Next(-60, 60), random.Next(-60, 60)),
        };
        return Press(Aim($"drag by {way.X},{way.Y}"), random.Next(2, 15), way);
    }

    static bool IsInBattle => Front.Dialog == null && Front.View is BattleTopView;
    static bool IsOnAuto => PhaseStep.Store is { AutoType: not BattleConstant.AutoType.None };
    static bool AsksForCommands => IsInBattle && !IsOnAuto && PhaseStep.Current == BattleConstant.Sequence.COMMAND;

    /// <summary>Switches auto on or off where that can be done, and waits until a dialog or a scene opens or the battle asks for commands.</summary>
    IEnumerator WatchBattle()
    {
        bool wantsAuto = random.Next(5) == 0;
        Note(wantsAuto ? "watch the battle on auto" : "wait for the next turn");
        if (wantsAuto != IsOnAuto && Scenes.Find<AutoButton>() is { } auto)
        {
            var toggle = PhaseStep.Store?.AutoType == BattleConstant.AutoType.Attack ? auto.normalButton : auto.fullButton;
            if (Finder.Reach(toggle.GameObject) is { } place)
                yield return Press(place, 2);
        }
        double end = Time.Real + (IsOnAuto ? LONGEST_AUTO_BATTLE : LONGEST_TURN);
        for (; IsInBattle && !AsksForCommands && BattleDrama.Running == null && Time.Real < end; NoteFront())
        {
            var turn = PhaseStep.Store?.TurnResult;
            yield return driver.Run("quickly wait 0.5");
            // A long battle is no silence while its turns go on.
            if (PhaseStep.Store?.TurnResult != turn)
                answeredAt = Time.Real;
        }
    }

    IEnumerator DoubleTap()
    {
        var place = Aim("double tap");
        yield return Press(place, 1);
        yield return Frames(random.Next(1, 12));
        yield return Press(place, 1);
    }

    IEnumerator Press(Vector2 place, int frames, Vector2 way = default)
    {
        Input.RecordMove(place);
        Input.RecordButton(true);
        for (int i = 1; i <= frames; i++)
        {
            yield return Frames(1);
            if (Pointer.Held is { IsInteractable: true })
                (hasPressedControl, lastPressed) = (true, aimedAt);
            Input.RecordMove(place + way * i / frames);
        }
        Input.RecordButton(false);
        yield return Frames(1);
    }

    IEnumerator Wheel()
    {
        Input.RecordMove(Aim("wheel"));
        Input.RecordWheel(random.Next(-5, 6));
        yield break;
    }

    IEnumerator Type()
    {
        var (text, key) = (Pick(texts), Pick(keys));
        Note($"type \"{text[..Math.Min(text.Length, 16)]}\", {key}");
        Input.RecordText(text);
        yield return Frames(1);
        Input.RecordStroke(key);
    }

    IEnumerator Back()
    {
        Note("back");
        Input.RecordKey(Key.Escape, true);
        Input.RecordStroke(Key.Escape);
        yield return Frames(random.Next(1, random.Next(4) == 0 ? 60 : 15));
        Input.RecordKey(Key.Escape, false);
    }

    /// <summary>A point on something touchable, or now and then any point.</summary>
    Vector2 Aim(string gesture)
    {
        aimedAt = null;
        if (random.Next(6) > 0)
            foreach (var (thing, name, _) in Targets())
                if (Finder.Reach(thing) is { } place)
                {
                    aimedAt = name;
                    touchCounts[name] = touchCounts.GetValueOrDefault(name) + 1;
                    Note($"{gesture} {thing.Parent?.Name}/{thing.Name} at {Describe(place)}");
                    return place;
                }
        var anywhere = new Vector2(random.Next(Screen.Width), random.Next(Screen.Height));
        Note($"{gesture} at {Describe(anywhere)}");
        return anywhere;
    }

    /// <summary>In random order, weighted towards the least familiar.</summary>
    IEnumerable<(GameObject Thing, string Name, int Weight)> Targets()
    {
        var targets = Scenes
            .FindAll<Component>()
            .Where(part => part is Control { IsLive: true } or HitBox or IDragTarget)
            .Select(part => (Thing: part.GameObject, Name: NameOf(part), Weight: LeadsOn(part) ? WAY_ON_WEIGHT : 1))
            .ToArray();
        random.Shuffle(targets);
        return targets.OrderBy(target => Familiarity(target.Name) * random.NextDouble() / target.Weight);
    }

    /// <summary>Main buttons, and the rows of areas and quests: the way into a battle is long.</summary>
    static bool LeadsOn(Component part) => part.Get<ButtonLook>()?.up == Skin.MainButton.Sprite || part.GetInParents<SlidingRow>() != null;

    /// <summary>The cells of a list share one name. Header and footer are the same on every screen, or they would lead away from each new one.</summary>
    static string NameOf(Component part) =>
        part.GetInParents<Header>() != null || part.GetInParents<Footer>() != null
            ? part.Name
            : Front.Name + part.GameObject.Path + part.GetInChildren<Text>()?.Value.FirstOrDefault();

    int Familiarity(string control) =>
        1 + touchCounts.GetValueOrDefault(control) + (destinations.TryGetValue(control, out string? screen) ? visitCounts[screen] : 0);

    IEnumerator Frames(int frames)
    {
        for (int i = 0; i < frames; i++)
        {
            yield return null;
            NoteFront();
        }
    }

    void NoteFront()
    {
        foreach (var screen in (ReadOnlySpan<Component?>)[Front.View, Front.Pane, Front.Dialog])
            if (screen != null)
                met.Add(screen.GetType());
        if (!Front.HasStarted || Front.Screen == lastFront)
            return;
        lastFront = Front.Screen;
        visitCounts[Front.Name] = visitCounts.GetValueOrDefault(Front.Name) + 1;
        if (lastPressed != null)
            destinations[lastPressed] = Front.Name;
        lastPressed = null;
    }

    /// <summary>A hash of the active texts and controls.</summary>
    static int Content()
    {
        var hash = new HashCode();
        foreach (var part in Scenes.FindAll<Component>())
            if (part is Text text)
                hash.Add(text.Value);
            else if (part is Control control)
                hash.Add((control.InstanceId, control.Interactable));
        return hash.ToHashCode();
    }

    string Note(string step)
    {
        lastSteps.Enqueue($"{count}, frame {Time.FrameCount}, {Front.Name}: {step}");
        if (lastSteps.Count > REPORTED_STEPS)
            lastSteps.Dequeue();
        return step;
    }

    /// <summary>From the upper left corner, as in the screen's tree.</summary>
    static string Describe(Vector2 place) => $"{place.X:0},{Screen.Height - place.Y:0}";

    T Pick<T>(T[] choices) => choices[random.Next(choices.Length)];
}
