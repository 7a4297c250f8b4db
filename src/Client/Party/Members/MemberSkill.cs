/*
 * Puts the icon of a member's inherited skill on a button, or a faded plus if there is none.
 */
using Orvane.Model;
using Orvane.UI;

namespace Orvane.Party;

/// <summary>The skill that a member has inherited.</summary>
public sealed class MemberSkill : Component
{
    public StandardButton changeButton = null!;
    public Image icon = null!;

    public void Initialize(EquippedStyle equippedStyle)
    {
        var skill = equippedStyle.InheritedSkill.MasterSkill;
        bool isInherited = skill.id >= 1;
        // Sprite and color are both set in either case, so a skill that follows an empty slot does
        // not keep the faded tint of the plus.
        icon.Sprite = isInherited ? SkillIcon.I.Get(skill.skill_icon) : Skin.Plus.Sprite;
        icon.Color = isInherited ? Color.White : Theme.InkFaded;
    }

    public static MemberSkill Build()
    {
        var icon = Images.EmptyIcon(44);
        var button = Buttons
            .Row(Stack.Across(Theme.NarrowGap, icon, Label.Heading("継承").Fitted()).Filling(16, 4))
            .High(68)
            .Named("SkillButton");
        var s = button.GameObject.Add<MemberSkill>();
        s.changeButton = button;
        s.icon = icon;
        return s;
    }
}
