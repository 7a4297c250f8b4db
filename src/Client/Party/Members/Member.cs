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
        var column = Stack.Column(Theme.NarrowGap).Wide(WIDTH).Named(nameof(Member));
        var member = column.GameObject.Add<Member>();
        return member
            .With(
                member.style = MemberStyle.Build(),
                member.equipment = MemberEquipment.Build(),
                member.skill = MemberSkill.Build(),
                member.position = MemberPosition.Build()
            )
            .GameObject;
    }

    public sealed class Factory(Context container)
    {
        public Member Create(UiPart parent) => container.Instantiate(Templates.Get(PATH)!, parent.Object).Need<Member>();
    }
}
