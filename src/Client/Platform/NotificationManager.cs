namespace Orvane.Title;

/// <summary>Knows what the player may be reminded of while the game is away. Times are Unix seconds.</summary>
public sealed class NotificationManager : Component
{
    public int StaminaFilledTime { get; set; }
    public int TrainingEnergyEmptyTime { get; set; }
    public int[]? ExpeditionEndTimes { get; set; }
}
