using Orvane.UI;
using R3;

namespace Orvane.Battle;

/// <summary>
/// What the boss will do next, until he acts. It stands on the commands, or else above the auto buttons: on the field it would cover faces
/// or the mark over whom the party aims at.
/// </summary>
public sealed class BattleOmen : Component
{
    /// <summary>Where it stands above the lower edge without and with the commands.</summary>
    public const float LOW = 90,
        HIGH = CommandUI.HEIGHT + 8,
        HEIGHT = 44;

    const float ENDS = 44;

    public Text label = null!;

    internal static BattleOmen Build()
    {
        var ribbon = BattleLook
            .Tag("", Theme.Crimson, Theme.OnPicture with { Size = TextSize.Body })
            .At(Pin.Bottom, 0, LOW)
            .Fading()
            .Untouchable();
        ribbon.Animated(new Clip("Pulse").Scale("", (0, 1), (0.5f, 1.05f, Ease.OutSine), (1, 1, Ease.InSine)), isLoop: true);
        var omen = ribbon.As<BattleOmen>();
        omen.label = omen.GetInChildren<Text>(true)!;
        omen.Show(false);
        return omen;
    }

    public void Show(BattleEnemyActor? boss)
    {
        this.Show(boss != null);
        if (boss == null)
            return;
        label.Value = $"{boss.BaseEnemyData?.name}、次は{boss.NextChain}！";
        this.Sized(label.PreferredWidth + ENDS, HEIGHT);
    }
}
