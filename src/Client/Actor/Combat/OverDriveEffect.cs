/*
 * Shows at most one of the two auras that Make hangs under a common root, and plays a sound when
 * READY comes for the first time or again after OFF.
 */
using Orvane.Manager;

namespace Orvane.Battle;

/// <summary>The aura of an ally whose overdrive is ready or chosen.</summary>
public sealed class OverDriveEffect : Component
{
    public enum State
    {
        READY = 0,
        STANDBY = 1,
        OFF = 2,
    }

    public GameObject ready = null!,
        standby = null!;

    /// <summary>
    /// READY lowers it and only OFF raises it again, so READY, STANDBY, READY sounds once.
    /// </summary>
    bool canSE = true;

    public void PlayEffect(State type)
    {
        if (type == State.READY && canSE)
        {
            canSE = false;
            MediaManager.I.PlaySE("se_od_full");
        }
        canSE |= type == State.OFF;
        ready.SetActive(type == State.READY);
        standby.SetActive(type == State.STANDBY);
    }

    public static GameObject Make()
    {
        var root = new GameObject("OverDrive");
        var aura = root.Add<OverDriveEffect>();
        aura.ready = Lights.Ready().SetParent(root, false);
        aura.standby = Lights.Standby().SetParent(root, false);
        return root;
    }
}
