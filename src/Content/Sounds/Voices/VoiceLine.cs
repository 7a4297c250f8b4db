using Orvane.Content.Rows;

namespace Orvane.Content.Sounds;

/// <summary>What one of the four hosts says, as it sounds: "わ" for a particle written "は". Marks take time.</summary>
public sealed record VoiceLine(int Id, string Reading)
{
    public static readonly VoiceLine[] All =
    [
        .. TextTable.Read(MessageTexts.Voices, 4).Select(cells => new VoiceLine(int.Parse(cells[0]), cells[3])),
    ];

    /// <summary>The last one has all the tens that follow his own.</summary>
    internal Speaker Speaker => Speaker.All[Math.Min(Id / 10, Speaker.All.Length - 1)];

    /// <summary>The cue that speaks it: "dojo_12".</summary>
    public string Cue => $"{Speaker.Name.ToLowerInvariant()}_{Id}";

    /// <summary>The sheet that the cue lies in: "VOICEDojo".</summary>
    public string Sheet => $"VOICE{Speaker.Name}";

    /// <summary>How long the sound is.</summary>
    public int Milliseconds => (int)Math.Round(Speaker.Length(Reading) * 1000);
}
