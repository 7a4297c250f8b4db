using Orvane.Flux;
using Orvane.Model.Api;
using Orvane.Model.Master;
using static Orvane.Battle.BattleConstant;

namespace Orvane.Battle;

/// <summary>The commands of a turn, one for each ally: filled by hand, by repeat or by auto, and sent once.</summary>
public sealed class BattleCommandState : Singleton<BattleCommandState>
{
    [Inject]
    BattleAction action = null!;

    /// <summary>In the order of the allies. A record keeps its skill and target from turn to turn.</summary>
    readonly List<BattleRequestCommand> commandList = [];

    /// <summary>
    /// Who has a command of this turn, and whether it was chosen with an overdrive. Its target is kept when input comes back to it.
    /// </summary>
    readonly Dictionary<int, bool> decided = [];
    int commanderIndex = -1;
    bool canSendCommand;

    /// <summary>
    /// The enemies that the player has chosen by touch in this round, in the order of the allies. A choice counts for the ally that made it
    /// and for those after it that have none of their own.
    /// </summary>
    (BattleActorAbstract? Enemy, bool IsOwn)[] aims = [];

    /// <summary>The ally that chooses now.</summary>
    public BattleCharacterActor? Commander { get; private set; }
    public BattleActorAbstract? Target { get; private set; }
    public Skill? Skill { get; private set; }

    BattleRequestCommand CurrentCommand => commandList[commanderIndex];

    static BattleCharaManager Field => BattleCharaManager.I;
    static List<BattleCharacterActor> Allies => Field.Characters;

    public static bool TakesCommands(BattleCharacterActor ally) => ally.CanAction() && !ally.ReadyOnlyState();

    public void Initialize()
    {
        commandList.Clear();
        aims = new (BattleActorAbstract?, bool)[Allies.Count];
        foreach (var ally in Allies)
            commandList.Add(
                new()
                {
                    ActorId = ally.MemberID,
                    SkillId = ally.FirstSkillID,
                    TargetId = Field.Enemies[0].MemberID,
                }
            );
    }

    /// <summary>Who aimed at an enemy of the last round begins with the first of this one, not with whoever has the same place.</summary>
    public void EnterRound()
    {
        Array.Clear(aims);
        foreach (var command in commandList.Where(command => !Allies.Exists(ally => ally.MemberID == command.TargetId)))
            command.TargetId = Field.Enemies[0].MemberID;
    }

    public void TurnUpdate()
    {
        foreach (var (ally, command) in Allies.Zip(commandList))
            if (ally.ForgetUnusableSkill())
                command.SkillId = ally.FirstSkillID;
    }

    /// <summary>Begins a turn's input with the first ally that takes commands.</summary>
    public void Ready()
    {
        Commander = null;
        commanderIndex = -1;
        canSendCommand = true;
        decided.Clear();
        commandList.ForEach(command => command.OverDrive = false);
        FindNextCommander();
    }

    public bool IsExistCommander() => Allies.Exists(TakesCommands);

    /// <summary>Allies that act by themselves get ready as input passes them.</summary>
    bool FindNextCommander()
    {
        for (int index = commanderIndex + 1; index < Allies.Count; index++)
        {
            if (TakesCommands(Allies[index]))
            {
                SetCommander(index);
                return true;
            }
            if (Allies[index].CanAction())
                Allies[index].Ready(false);
        }
        return false;
    }

    void SetCommander(int index)
    {
        var ally = Allies[index];
        Choose(index, Offered(index));
        ally.PrevInspiredSkillID = 0;
        ally.Action(ActorAction.Ready);
    }

    /// <summary>The skill on which an ally's input begins.</summary>
    int Offered(int index)
    {
        var ally = Allies[index];
        int skillId = ally.PrevInspiredSkillID != 0 ? ally.PrevInspiredSkillID : commandList[index].SkillId;
        // Whoever chose a plain blow although the overdrive was on wants it.
        return decided.GetValueOrDefault(index) ? skillId : ally.WithOverDrive(skillId);
    }

    /// <summary>What an ally will use if the player only confirms from now on.</summary>
    public int ExpectedSkillOf(BattleCharacterActor ally)
    {
        int index = Allies.IndexOf(ally);
        return index > commanderIndex ? Offered(index) : commandList[index].SkillId;
    }

    void Choose(int index, int skillId)
    {
        commanderIndex = index;
        Commander = Allies[index];
        Target = Field.GetActor(CurrentCommand.TargetId);
        var skill = SkillContainer.Get(skillId) ?? SkillContainer.Get(Commander.FirstSkillID)!;
        Skill = decided.ContainsKey(index) && CurrentCommand.SkillId == skill.id ? skill : null;
        SetSkill(skill);
    }

    /// <summary>Who heals begins with the ally in the greatest need: the fallen, else whoever has lost the largest share of HP.</summary>
    public void SetSkill(Skill skill)
    {
        bool isOther = skill != Skill;
        Skill = skill;
        if (isOther && skill.skill_motion == SkillMotion.Heal)
            Target = Allies.Where(IsSelectable).MinBy(ally => ally.HpRate);
        CurrentCommand.SkillId = skill.id;
        Commander!.ShowOverDrive();
        UpdateTarget();
    }

    public void SelectTarget(BattleActorAbstract actor)
    {
        Target = actor;
        if (actor.IsEnemy() && IsSelectable(actor))
        {
            aims[commanderIndex] = (actor, true);
            for (int index = commanderIndex + 1; index < Allies.Count; index++)
                if (aims[index] is not { IsOwn: true, Enemy.IsDead: false })
                    aims[index] = (actor, false);
        }
        UpdateTarget();
    }

    /// <summary>
    /// Keeps to the enemy that the player has chosen, as long as the skill can reach it. Otherwise a target out of reach gives way to the
    /// first enemy, else ally, in reach. With nobody in reach it stays.
    /// </summary>
    public void UpdateTarget()
    {
        if (aims[commanderIndex].Enemy is { } aim && IsSelectable(aim))
            Target = aim;
        else if (Target == null || !IsSelectable(Target))
            Target = Field.Enemies.Find(IsSelectable) ?? (BattleActorAbstract?)Allies.Find(IsSelectable) ?? Target;
        if (Target != null)
            CurrentCommand.TargetId = Target.MemberID;
    }

    public bool IsSelectable(BattleActorAbstract actor) => Commander != null && Skill != null && actor.IsTargeting(Commander, Skill);

    /// <summary>Confirms the commander's choice. After the last ally the turn is sent.</summary>
    public void Next()
    {
        DecideCommand();
        if (!FindNextCommander())
            Send();
    }

    void DecideCommand()
    {
        CurrentCommand.OverDrive = Commander!.ODState.Value == OverDriveEffect.State.STANDBY;
        decided[commanderIndex] = CurrentCommand.OverDrive;
        Commander.Ready(true);
    }

    public bool CanPrev() => Allies.Take(commanderIndex).Any(TakesCommands);

    public void Prev()
    {
        for (int index = commanderIndex - 1; index >= 0; index--)
        {
            if (TakesCommands(Allies[index]))
            {
                SetCommander(index);
                return;
            }
            if (Allies[index].CanAction())
                Allies[index].ReadyCancel();
        }
    }

    /// <summary>The commander and all after it use their last skills again.</summary>
    public void Repeat()
    {
        for (int index = Math.Max(commanderIndex, 0); index < Allies.Count; index++)
        {
            if (!TakesCommands(Allies[index]))
                continue;
            bool burned = Allies[index].WillFireOverDrive;
            Choose(index, Allies[index].RecordSkillID);
            if (burned && !Allies[index].WillFireOverDrive)
                Allies[index].Attachment.PlayPopUp("前の技はOD不可", null, isReverse: false);
            DecideCommand();
        }
        Send();
    }

    /// <summary>Replaces every command of the turn. Auto never fires an overdrive.</summary>
    public void Auto(AutoType type)
    {
        foreach (var (index, ally) in Allies.Index().Where(entry => entry.Item.CanAction()))
        {
            if (TakesCommands(ally))
            {
                int skillId = ally.GetAutoSkillID(type);
                aims[index] = default;
                decided[index] = false;
                (commandList[index].SkillId, commandList[index].TargetId) = (skillId, Field.GetAutoTargetID(ally, skillId));
                commandList[index].OverDrive = false;
                if (ally.ODState.Value == OverDriveEffect.State.STANDBY)
                    ally.CheckODReady();
                Choose(index, skillId);
            }
            ally.Ready(true);
        }
        Send();
    }

    public void SetOverDrive(int memberID, bool isOD) => GetCommand(memberID)?.OverDrive = isOD;

    public BattleRequestCommand? GetCommand(int memberId) => commandList.Find(command => command.ActorId == memberId);

    void Send()
    {
        if (!canSendCommand)
            return;
        canSendCommand = false;
        action.StartActionCommand(GetCommands());
    }

    List<BattleRequestCommand> GetCommands()
    {
        var commands = new List<BattleRequestCommand>();
        foreach (var (ally, command) in Allies.Zip(commandList).Where(pair => TakesCommands(pair.First)))
        {
            command.OverDrive &= ally.IsGaugeFull;
            commands.Add(command);
        }
        return commands;
    }
}
