using Orvane.Model.Master;
using Orvane.UI;

namespace Orvane.Party;

using Formation = Model.Master.Formation;

/// <summary>Where the member stands in the formation, and what the place does.</summary>
public sealed class MemberPosition : Component
{
    const float STEP = 1.2f,
        MAP_SCALE = 1.5f;

    public List<GameObject> positions = [];
    public GameObject activePosition = null!;
    public PositionUI positionUI = null!;

    public void Initialize(Formation formation, int index)
    {
        SetPosition(formation, index);
        if (
            FormationBonusContainer
                .Get(formation.positions[index].formation_bonus_id)
                .OrWarn(formation.positions[index].formation_bonus_id) is
            { } bonus
        )
            positionUI.Initialize(bonus);
    }

    public void SetPosition(Formation formation, int index)
    {
        positions.PlaceIn(formation, STEP);
        for (int i = 0; i < positions.Count; i++)
            positions[i].SetActive(i != index);
        activePosition.Rect.AnchoredPosition = formation.positions[index].Place(STEP);
    }

    public static MemberPosition Build()
    {
        var marks = Enumerable.Range(0, PartyConstant.PARTY_MEMBER_COUNT).Select(_ => FormationMap.Dot(9)).ToArray();
        var active = Skin.SliderKnob.Make().Sized(13, 13);
        var map = Stack.Free("Map", [.. marks.Select(mark => (UiPart)mark), active]).Sized(60, 60).At(0.5f, 1, 0, 2);
        map.LocalScale = new(MAP_SCALE);
        var part = Skin.DarkPanel.Make().Sized(Member.WIDTH, 126).GameObject.Add<MemberPosition>();
        (part.positions, part.activePosition, part.positionUI) = (
            [.. marks.Select(mark => mark.GameObject)],
            active.GameObject,
            PositionUI.Build()
        );
        return part.With(map, part.positionUI.At(0.5f, 0, 0, 8));
    }
}
