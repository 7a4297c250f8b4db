using Orvane.UI;

namespace Orvane.Party;

using Party = Model.Party;

/// <summary>One member of a party, from the portrait down to the place in the formation. Each part leads to where it is changed.</summary>
public sealed class Member : Component
{
    const string PATH = "Prefab/Party/Member";
    public const float WIDTH = 136;

    public MemberStyle style = null!;
    public MemberEquipment equipment = null!;
    public MemberSkill skill = null!;
    public MemberPosition position = null!;

    /// <summary>Half of a tall screen's extra height goes to a page's four gaps, the other half to the map of the formation.</summary>
    public static float ExtraGap => Page.ExtraHeight / 8;

    public MemberStyle Style => style;

    public void Initialize(Party party, int index)
    {
        var member = party.Members[index];
        style.Initialize(member);
        equipment.Initialize(member);
        skill.Initialize(member);
        position.Initialize(party.Formation!.MasterFormation, index);
    }

    /// <summary>Releases the portrait.</summary>
    public void Clear() => style.Clear();

    [Template(PATH)]
    static GameObject Build()
    {
        var column = Stack.Column(Theme.NarrowGap + ExtraGap).Wide(WIDTH).Named(nameof(Member));
        var member = column.GameObject.Add<Member>();
        return member
            .With(
                member.style = MemberStyle.Build(),
                member.equipment = MemberEquipment.Build(),
                member.skill = MemberSkill.Build(),
                member.position = MemberPosition.Build(Page.ExtraHeight / 2)
            )
            .GameObject;
    }

    public sealed class Factory(Context container)
    {
        public Member Create(UiPart parent) => container.Instantiate(Templates.Get(PATH)!, parent.Object).Need<Member>();
    }
}
