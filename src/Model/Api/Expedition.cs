using System.Text.Json.Serialization;

namespace Orvane.Model.Api;

/// <summary>One expedition; it has times while it runs, and counts down to its end.</summary>
public class Expedition : ExpeditionBase, ITimer
{
    Action? finished;
    bool isFinishTold;

    /// <summary>Client only: the game clock in Unix seconds. The client sets it.</summary>
    public static Func<int> Clock { get; set; } = () => 0;

    /// <summary>A place holder for an expedition that the server does not list yet.</summary>
    [JsonIgnore]
    public bool IsLocked { get; set; }

    [JsonIgnore]
    public bool IsNew { get; set; }

    public static Expedition NewLockedExpedition(Master.Expedition masterData) =>
        new()
        {
            ExpeditionId = masterData.id,
            IsLocked = true,
            CharacterIds = [],
        };

    public bool CanGo => !IsLocked && StartAt == null && EndAt == null;
    public bool IsReady => CanGo && CharacterIds?.Count == ExpeditionFormula.PARTY;
    public bool IsDuringExpedition => !CanGo && Clock() < EndAt;
    public bool IsCompleted => !IsLocked && !CanGo && !IsDuringExpedition;

    [JsonIgnore]
    public int LeftTime { get; private set; }

    public event Action<int>? Ticked;

    /// <summary>Comes once; to those who ask afterwards, at once.</summary>
    public event Action Finished
    {
        add
        {
            if (isFinishTold)
                value();
            else
                finished += value;
        }
        remove => finished -= value;
    }

    public void Tick()
    {
        LeftTime = Math.Max(0, EndAt - Clock() ?? 0);
        if (EndAt == null)
            return;
        if (LeftTime == 0 && finished is { } told)
        {
            (finished, isFinishTold) = (null, true);
            told();
        }
        Ticked?.Invoke(LeftTime);
    }
}
