/*
 * Shows one formation as a small map beside its name, flavor text and two buttons. Build adds the
 * component to a panel first, then stores the widgets in its fields while the tree is put
 * together. SetFormation fills them and has to run before the buttons do anything, since their
 * handlers are set there. SetPosition moves only the map and leaves the texts and buttons as they
 * were.
 */
using Orvane.Manager;
using Orvane.UI;

namespace Orvane.Party;

using Formation = Model.Master.Formation;

/// <summary>A formation's name and its places on a small map, with buttons for its details and for changing it.</summary>
public sealed class FormationInfo : Component
{
    const float MAP = 140;

    [Inject]
    DialogManager dialogManager = null!;

    public Text formationName = null!,
        description = null!;
    public StandardButton detailButton = null!,
        changeButton = null!;
    public List<GameObject> positions = [];

    public static FormationInfo Build()
    {
        var i = Frame.Panel().Padded(Theme.Gap, Theme.Gap).GameObject.Add<FormationInfo>();
        return i.With(
            Stack.Row(
                Theme.Gap,
                FormationMap.Build(MAP, 24, i.positions),
                Stack
                    .Column(
                        Theme.NarrowGap,
                        i.formationName = Label.Of(Theme.Name with { Size = TextSize.Heading }),
                        i.description = Label.Remark().Wrapping().High(64)
                    )
                    .Growing(),
                Stack
                    .Column(
                        Theme.NarrowGap,
                        i.changeButton = Buttons.Plain("陣形変更").High(66),
                        i.detailButton = Buttons.Plain("陣形詳細").High(66)
                    )
                    .Wide(186)
            )
        );
    }

    /// <param name="onChange">None hides the change button.</param>
    public void SetFormation(Formation formation, Action? onChange = null)
    {
        formationName.Value = formation.name;
        description.Value = formation.flavor_text;
        SetPosition(formation);
        detailButton.OnClick(() => dialogManager.OpenDetail(formation));
        // Without a callback the button is hidden and its handler is left alone; with one, it is
        // shown and gets the new handler. PartyPositionPane passes a callback that opens the
        // choice of formations.
        changeButton.GameObject.SetActive(onChange != null);
        if (onChange != null)
            changeButton.OnClick(onChange);
    }

    public void SetPosition(Formation formation) => positions.PlaceIn(formation, 2);
}
