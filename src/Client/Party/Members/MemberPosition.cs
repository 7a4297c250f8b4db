/*
 * Draws a small map of the formation with one member's place marked, and the bonus of that place
 * below it. Build makes a dot for each place and one knob, Initialize sets them out and passes the
 * bonus on to PositionUI. SetPosition moves only the marks and leaves the bonus text as it was.
 */
using Orvane.Model.Master;
using Orvane.UI;

namespace Orvane.Party;

using Formation = Model.Master.Formation;

/// <summary>Where the member stands in the formation, and what the place does.</summary>
public sealed class MemberPosition : Component
{
    const float STEP = 1.2f,
        HEIGHT = 126,
        MAP_SCALE = 1.3f,
        WIDEST_MAP_SCALE = 1.8f;

    public List<GameObject> positions = [];
    public GameObject activePosition = null!;
    public PositionUI positionUI = null!;

    public void Initialize(Formation formation, int index)
    {
        SetPosition(formation, index);
        int bonusId = formation.positions[index].formation_bonus_id;
        if (FormationBonusContainer.Get(bonusId).OrWarn(bonusId) is { } bonus)
            positionUI.Initialize(bonus);
    }

    public void SetPosition(Formation formation, int index)
    {
        positions.PlaceIn(formation, STEP);
        // The dot at the member's own place is hidden, since the knob stands there instead.
        for (int i = 0; i < positions.Count; i++)
            positions[i].SetActive(i != index);
        activePosition.Rect.AnchoredPosition = formation.positions[index].Place(STEP);
    }

    public static MemberPosition Build(float extraHeight)
    {
        var p = Skin.DarkPanel.Make().High(HEIGHT + extraHeight).GameObject.Add<MemberPosition>();
        p.positions = [.. Enumerable.Range(0, PartyConstant.PARTY_MEMBER_COUNT).Select(_ => FormationMap.Dot(9).GameObject)];
        p.activePosition = Skin.SliderKnob.Make().Sized(15, 15).GameObject;
        var map = Stack.Free("Map", [.. p.positions, p.activePosition]).At(Pin.Center, 0, 12);
        // Without extra height the scale is 1.3. It grows with the panel and stops at 1.8, which
        // is reached at about 48 extra.
        map.LocalScale = new(MathF.Min(MAP_SCALE * (1 + extraHeight / HEIGHT), WIDEST_MAP_SCALE));
        return p.With(map, p.positionUI = PositionUI.Build().At(Pin.Bottom, 0, 6));
    }
}
