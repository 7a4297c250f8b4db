using Orvane.Flux;
using R3;
using static Orvane.Battle.BattleConstant;

namespace Orvane.Battle;

/// <summary>Stops game time while tips or the retire question are open. Several may hold it at once.</summary>
public sealed class BattlePause(BattleStore store)
{
    readonly HashSet<object> holds = [];

    /// <summary>Time stands still until the result is disposed.</summary>
    public IDisposable Hold()
    {
        var hold = new object();
        holds.Add(hold);
        ApplySpeed();
        return Disposable.Create(() =>
        {
            if (holds.Remove(hold))
                ApplySpeed();
        });
    }

    /// <summary>A story on the battlefield keeps its own speed.</summary>
    public void ApplySpeed()
    {
        if (holds.Count > 0)
            TimeUtil.SetTimeScale(0);
        else if (BattleDrama.Running is { } story)
            story.State.ApplySpeed();
        else
            TimeUtil.SetTimeScale(store.SpeedUpEnabled.Value ? SPEED_2X : 1);
    }

    /// <summary>Drops every hold and the double speed: results and other screens run at normal speed.</summary>
    public void Reset()
    {
        holds.Clear();
        TimeUtil.ResetTimeScale();
    }
}
