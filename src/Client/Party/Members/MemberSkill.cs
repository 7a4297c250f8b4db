using Orvane.Model;
using Orvane.Model.Master;
using Orvane.UI;

namespace Orvane.Party;

/// <summary>The skill that a member has inherited.</summary>
public sealed class MemberSkill : Component
{
    public StandardButton changeButton = null!;
    public Image icon = null!;
    public Text caption = null!;

    public void Initialize(EquippedStyle equippedStyle)
    {
        var skill = equippedStyle.InheritedSkill.MasterSkill;
        bool isInherited = skill.id >= 1;
        icon.Sprite = isInherited ? SkillIcon.I.Get(skill.skill_icon) : Skin.Plus.Sprite;
        icon.Color = isInherited ? Color.White : Theme.InkFaded;
    }

    public static MemberSkill Build()
    {
        var icon = GameObject.Ui("Icon").Add<Image>().Sized(46, 46).At(0, 0.5f, 14);
        var caption = Label.Of(Theme.Heading with { Size = 21 }, "継承").Sized(58, 30).At(0, 0.5f, 66);
        icon.IsTarget = false;
        var button = Buttons.Make(Skin.Row, Skin.RowPressed, null, 4, icon, caption).Sized(Member.WIDTH, 68).Named("SkillButton");
        var part = button.GameObject.Add<MemberSkill>();
        (part.changeButton, part.icon, part.caption) = (button, icon, caption);
        return part;
    }
}
