namespace Orvane.UI;

/// <summary>Current and maximum stamina. A value above the maximum has its own colour.</summary>
public sealed class StaminaText : Component
{
    public Color normal = Theme.Ink,
        limitOver = Theme.Gain;
    public Text current = null!,
        max = null!;
    public Gauge? gauge;

    public void Set(int currentStamina, int maxStamina)
    {
        current.Value = currentStamina.ToString();
        current.Color = currentStamina > maxStamina ? limitOver : normal;
        max.Value = $"/{maxStamina}";
        if (gauge != null)
            gauge.Value = maxStamina > 0 ? (float)currentStamina / maxStamina : 0;
    }
}
