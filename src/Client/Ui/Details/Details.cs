using Orvane.Manager;
using Orvane.Model.Api;
using Orvane.Model.Master;

namespace Orvane.UI;

/// <summary>The way to the detail dialog of anything.</summary>
public static class Details
{
    public static void OpenDetail(this DialogManager dialogs, SkillStatus skill, bool isInherited = false) =>
        dialogs.OpenDialog<BattleSkillInfoDialog, BattleSkillInfoDialog.Argument>(new() { PlayerSkill = skill, IsInherited = isInherited });

    public static void OpenDetail(this DialogManager dialogs, Skill skill) =>
        dialogs.OpenDialog<BattleSkillInfoDialog, BattleSkillInfoDialog.Argument>(new() { MasterSkill = skill });
}
