using Orvane.Model.Api;
using Orvane.Model.Master;

namespace Orvane.Battle;

/// <summary>Reads chains from a turn's actions. An actor can act twice, so all searches start at the action's own place.</summary>
static class Chains
{
    public static bool IsNextCommandRush(List<CommandAction> actions, CommandAction command) =>
        command.Rush
        && actions.ElementAtOrDefault(actions.IndexOf(command) + 1) is { Rush: true } next
        && next.RushIndex == command.RushIndex + 1;

    /// <summary>The head and all that follow it in its chain.</summary>
    public static List<CommandAction> Members(List<CommandAction> actions, CommandAction head)
    {
        List<CommandAction> members = [head];
        while (IsNextCommandRush(actions, members[^1]))
            members.Add(actions[actions.IndexOf(members[^1]) + 1]);
        return members;
    }

    /// <summary>The first part of every skill's name, and the last part of the last one's.</summary>
    public static string JoinedName(List<CommandAction> members) =>
        members
            .Select(member => SkillContainer.Get(member.SkillId))
            .Select((skill, i) => (i < members.Count - 1 ? skill?.rush_prefix : skill?.rush_suffix) ?? "")
            .Aggregate("", Join);

    /// <summary>
    /// What ends one part and begins the next is written once: 大 and 大道具 make 大道具, 三日月 and 月見の make 三日月見の. Parts that
    /// begin with a kana are sounds, which may be repeated.
    /// </summary>
    internal static string Join(string name, string part)
    {
        int shared = part is [>= '一', ..] ? Math.Min(name.Length, part.Length) : 0;
        while (shared > 0 && !name.EndsWith(part[..shared], StringComparison.Ordinal))
            shared--;
        return name + part[shared..];
    }

    public static string EnemyName(int enemyId, CommandAction head) =>
        EnemyContainer.Get(enemyId)?.skill_slots.ElementAtOrDefault((head.SkillSlot ?? 0) - 1)?.combo_name ?? "";
}
