/*
 * Keeps the set of ailments of one combatant and derives from it whether the figure kneels, may
 * act or acts by itself. Changes arrive from a turn's effect or from a state record, and both end
 * in the two methods for a single state, which keep the set and the display in Attachment in step.
 * Sekika also grays the figure's materials, which has to wait until the figure is loaded.
 */
using System.Collections;
using Orvane.Model.Api;
using Orvane.Model.Master;
using StateDetail = Orvane.StateDetailExtension.StateDetail;

namespace Orvane.Battle;

/// <summary>The ailments of a combatant and what they keep it from.</summary>
partial class BattleActorAbstract
{
    static readonly StateDetail[] allStates = Enum.GetValues<StateDetail>();
    static readonly ShaderProperty grayOut = "_GrayOut";

    readonly HashSet<StateDetail> states = [];
    TaskHandle? graying;

    public bool IsStatus(StateDetail state) => states.Contains(state);

    /// <summary>
    /// Sekika is left out on purpose of the result: it bars action in CanAction, but must not make
    /// the figure kneel.
    /// </summary>
    bool IsIncapacitated => IsStatus(StateDetail.Mahi) || IsStatus(StateDetail.Nemuri) || IsStatus(StateDetail.Konran);

    public bool IsKneelDown() => IsDying || IsIncapacitated;

    /// <summary>
    /// Charmed and berserk combatants still pass, since they do act, only without a command.
    /// </summary>
    public bool CanAction() => !IsBreakDown() && !IsIncapacitated && !IsStatus(StateDetail.Sekika);

    /// <summary>Charmed or berserk: acts by itself and takes no command.</summary>
    public bool ReadyOnlyState() => IsStatus(StateDetail.Miryou) || IsStatus(StateDetail.Kyousenshi);

    /// <summary>
    /// Setting a state twice leaves one entry in the set, but the display and pose steps run again.
    /// </summary>
    public void SetStatusEffect(StateDetail state)
    {
        states.Add(state);
        Attachment.CreateStatusEffect(state);
        if (state == StateDetail.Sekika)
            SetStatusSekika(true);
        // Comes after the state is in the set, because the idle pose is chosen from it.
        if (state is StateDetail.Sutan or StateDetail.Sekika)
            Action(ActorAction.Idle);
    }

    public void DeleteStatusEffect(StateDetail state)
    {
        // A state that is not held is skipped, so callers need not check first.
        if (states.Remove(state))
            Attachment.DeleteStatusEffect(state);
    }

    /// <summary>
    /// Walks the fixed list of enum values, not the set that shrinks meanwhile.
    /// </summary>
    public void DeleteStatusEffectAll() => Array.ForEach(allStates, DeleteStatusEffect);

    /// <summary>A state that the record does not mention counts as set.</summary>
    public void UpdateStatusEffect(StateChangeInfo? stateInfo)
    {
        // Without a record nothing changes, and states that it leaves out stay as they are.
        foreach (var (state, entry) in stateInfo?.GetDictionary() ?? [])
        {
            if (entry?.Active ?? true)
                SetStatusEffect((StateDetail)state);
            else
                DeleteStatusEffect((StateDetail)state);
        }
    }

    public void SetStatusEffect(AdditionalEffect? effect)
    {
        if (effect == null || effect.Invalid)
            return;

        // The server cuts later damage at the healed HP, so the heal has to be counted, not only shown.
        Heal(effect.HpHeal ?? 0);

        // The heal above has already been counted, so a missing row costs only the state change.
        if (SpecialEffectContainer.Get(effect.SpecialEffectId) is not { } special)
        {
            Log.Warning($"The turn names special effect {effect.SpecialEffectId}, which the master data lacks.");
            return;
        }
        if (StateChangeContainer.Get(special.state_change_id) is not { } change)
            return;
        if (StateDetailExtension.IsStateChange((int)change.state_detail))
            SetStatusEffect((StateDetail)change.state_detail);
        // Runs after the new state is set, so a state that is both set and listed as cured ends up
        // removed.
        Cure(effect.NegativeStatesHeal);
        if (effect.OverDriveReset && !IsEnemy())
            Attachment.SetOverDrive(OverDriveEffect.State.OFF);
    }

    protected void Cure(List<int>? cured)
    {
        foreach (int state in cured ?? [])
            DeleteStatusEffect((StateDetail)state);
    }

    /// <summary>Turned to stone, or back; as soon as the figure is loaded.</summary>
    public virtual void SetStatusSekika(bool isSekika)
    {
        // Drops a wait that is still pending; otherwise an older call could finish later and undo
        // the newer one.
        graying?.Dispose();
        graying = RunTied(WhenLoaded());

        IEnumerator WhenLoaded()
        {
            while (!actor.IsLoaded)
                yield return null;
            SetSekika(isSekika);
        }
    }

    public void SetSekika(bool isSekika)
    {
        // 1 is gray and 0 the normal look. For an EnemyActor the animation is paused or resumed as
        // well.
        foreach (var material in actor.GetMaterialList())
            material.Set(grayOut, isSekika ? 1 : 0);
        (actor as EnemyActor)?.SAPJAnimationPause(isSekika);
    }
}
