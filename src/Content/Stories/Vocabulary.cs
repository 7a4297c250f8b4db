using System.Numerics;
using Orvane.Content.Cast;
using Orvane.Content.Pictures.People;

namespace Orvane.Content.Stories;

/// <summary>The names that directions use, and what they stand for in the engine's language.</summary>
static class Vocabulary
{
    public static readonly Dictionary<string, Vector2> Places = new()
    {
        ["left"] = new(-1.6f, 0),
        ["center"] = new(0, 0),
        ["right"] = new(1.6f, 0),
    };

    public static readonly Dictionary<string, StopDirection> Directions = new()
    {
        ["left"] = StopDirection.Left,
        ["right"] = StopDirection.Right,
        ["front"] = StopDirection.Down,
        ["back"] = StopDirection.Up,
    };

    /// <summary>Frames of a dot figure.</summary>
    public static readonly Dictionary<string, int> Poses = new()
    {
        ["front"] = 1,
        ["ready"] = 9,
        ["point"] = 12,
        ["leap"] = 14,
        ["pray"] = 16,
        ["shine"] = 17,
        ["flinch"] = 18,
        ["sit"] = DotPoses.SEATED,
        ["tired"] = 19,
        ["lie"] = 20,
        ["cheer"] = 21,
        ["sing"] = 22,
    };

    public static readonly Dictionary<string, Mood> Moods = Enum.GetValues<Mood>().ToDictionary(mood => mood.ToString().ToLowerInvariant());

    /// <summary>What a mark above the head says about the face below it.</summary>
    public static readonly Dictionary<string, Mood> MoodsOfMarks = new()
    {
        ["anger"] = Mood.Angry,
        ["sweat"] = Mood.Sad,
        ["..."] = Mood.Sad,
        ["note"] = Mood.Glad,
        ["heart"] = Mood.Glad,
    };

    /// <summary>Movements on the spot, from the object and its side: 1 when it looks to the left, else -1.</summary>
    public static readonly Dictionary<string, Func<string, int, string>> Gestures = new()
    {
        ["hop"] = (it, _) => $"tween.jump target={it}, power=0.5, duration=0.35, ease=Linear",
        ["bounce"] = (it, _) => $"tween.jump target={it}, power=0.35, numberJumps=3, duration=0.8, ease=Linear",
        ["nod"] = (it, _) => $"tween.punchPosition target={it}, y=-0.14, vibrato=3, elasticity=0, duration=0.6, ease=Linear",
        ["shiver"] = (it, _) => $"tween.shakePosition target={it}, x=0.1, vibrato=24, duration=0.7, ease=Linear",
        ["sway"] = (it, _) => $"tween.punchRotation target={it}, z=14, vibrato=4, elasticity=1, duration=1.4, ease=Linear",
        ["bow"] = (it, side) => $"tween.rotate target={it}, z={22 * side}, duration=0.6, loopCount=2, loopType=Yoyo, ease=OutCubic",
        ["spin"] = (it, side) => $"tween.rotate target={it}, z={360 * side}, duration=0.8, ease=InOutSine",
    };

    /// <summary>For the scenery's light and for single performers.</summary>
    public static readonly Dictionary<string, string> Tints = new()
    {
        ["day"] = "ffffffff",
        ["dawn"] = "ffd0c4ff",
        ["dusk"] = "f4bcb0ff",
        ["dim"] = "a898c0ff",
        ["night"] = "6070c8ff",
        ["dark"] = "382c54ff",
        ["deep"] = "5898e0ff",
        ["ghost"] = "ffffff78",
    };

    /// <summary>Effects on the whole picture.</summary>
    public static readonly Dictionary<string, string> Looks = new()
    {
        ["memory"] = "cameraEffect.color type=Sepia\ninFade.color start=fff4df00, end=fff4df24, duration=0.5",
        ["frozen"] = "cameraEffect.color type=GrayScale",
        ["water"] = "cameraEffect.water",
        ["rush"] = "cameraEffect.radialblur factor=0.04, duration=0.4",
        ["off"] = "cameraEffect.off\ninFade.off",
    };

    public static readonly Dictionary<string, string> Music = new()
    {
        ["daily"] = "bgm_110002",
        ["dark"] = "bgm_110003",
        ["tender"] = "bgm_110004",
        ["danger"] = "bgm_120002",
        ["festival"] = "bgm_120011",
    };

    /// <summary>The stories tell that they cast no shadow.</summary>
    public static readonly string[] Shadowless = ["アンドン", "ハクシ"];

    /// <summary>The mood in the rest of a step; calm where it names none.</summary>
    public static Mood MoodOf(string[] rest) => rest is [var mood] ? Moods.Named(mood, "mood") : Mood.Calm;

    public static T Named<T>(this IReadOnlyDictionary<string, T> known, string name, string kind) =>
        known.TryGetValue(name, out var value)
            ? value
            : throw new ScreenplayException($"there is no {kind} \"{name}\", only {string.Join(" ", known.Keys)}");
}
