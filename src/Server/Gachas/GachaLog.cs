namespace Orvane.Server.Gachas;

/// <summary>How often the player has drawn.</summary>
sealed class GachaLog
{
    public Dictionary<int, Uses> ByButton = [];

    /// <summary>The step that comes next, by gacha.</summary>
    public Dictionary<int, int> Steps = [];

    /// <summary>The last draw of a step, by gacha.</summary>
    public Dictionary<int, Uses> ByStepUp = [];

    public sealed class Uses
    {
        public int Count,
            LastAt;

        /// <summary>The start of the gacha's run.</summary>
        public int Run;
    }
}
