using Orvane.UI;

namespace Orvane.Party;

using Formation = Model.Master.Formation;

/// <summary>A formation's name and places on a small map, with the ways to its details and to other formations.</summary>
public sealed class FormationInfo : Component
{
    public Text formationName = null!,
        description = null!;
    public StandardButton detailButton = null!,
        changeButton = null!;
    public List<GameObject> positions = [];

    /// <param name="onChange">None hides the button to change the formation.</param>
    public void SetFormation(Formation formation, Action<Formation> onDetail, Action? onChange = null)
    {
        formationName.Value = formation.name;
        description.Value = formation.flavor_text;
        SetPosition(formation);
        detailButton.OnClick(() => onDetail(formation));
        changeButton.GameObject.SetActive(onChange != null);
        if (onChange != null)
            changeButton.OnClick(onChange);
    }

    public void SetPosition(Formation formation) => positions.PlaceIn(formation, 2);

    public static FormationInfo Build()
    {
        var card = Skin.Panel.Make().Sized(708, 214).GameObject.Add<FormationInfo>();
        card.formationName = Label.Of(Theme.Name with { Size = 34 }).Sized(480, 48).At(0, 1, 190, -10);
        card.description = Label.Body().Sized(500, 60).At(0, 1, 190, -60);
        (card.description.Size, card.description.Alignment) = (21, TextAlignment.UpperLeft);
        card.detailButton = Buttons.Plain("陣形詳細").Sized(210, 66).At(1, 0, -20, 12);
        card.changeButton = Buttons.Plain("陣形変更").Sized(210, 66).At(1, 0, -244, 12);
        return card.With(
            FormationMap.Build(160, 26, card.positions).At(0, 0.5f, 14),
            card.formationName,
            card.description,
            card.detailButton,
            card.changeButton
        );
    }
}
