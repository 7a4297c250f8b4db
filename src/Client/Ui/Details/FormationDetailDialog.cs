/*
 * Shows a formation as a map of its places with a numbered list of their bonuses. Build creates
 * the dots and text lines once and keeps them in two lists, and DialogPrepare matches these by
 * order with the formation's positions. The numbers on the lines are fixed at build time, so the
 * order of the lists must not change afterwards.
 */
using Orvane.Model.Master;

namespace Orvane.UI;

using Formation = Model.Master.Formation;

/// <summary>The bonus of each place of a formation.</summary>
[DialogManifest("Party/FormationDetailDialog")]
public sealed class FormationDetailDialog : DialogBase<FormationDetailDialog, FormationDetailDialog.Argument>
{
    public sealed class Argument
    {
        public Formation Formation = null!;
    }

    public Text formationName = null!;
    /// <summary>
    /// Filled by Line in the order of the numbers, so index 0 belongs to the line numbered 1.
    /// </summary>
    public List<Text> bonuses = [];
    /// <summary>
    /// Handed to the map when it is built; DialogPrepare moves these objects to fit the formation.
    /// </summary>
    public List<GameObject> positions = [];
    public StandardButton closeButton = null!;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<FormationDetailDialog>("陣形詳細", d =>
            [
                d.formationName = Label.Of(Theme.Name, "", TextAlignment.MiddleCenter),
                Stack.Free("Field", FormationMap.Build(250, 40, d.positions).At(0.5f, 0.5f)).Sized(560, 250),
                Frame.Inset([.. Enumerable.Range(1, FormationMap.PLACES).Select(number => Line(d, number))]),
                d.closeButton = Buttons.Plain("閉じる").Named("CloseButton"),
            ]
        );

    /// <summary>
    /// Adds its text to the dialog's list as it builds the line, so it has to be called once per
    /// place, in rising order.
    /// </summary>
    static UiPart Line(FormationDetailDialog dialog, int number)
    {
        var text = Label.Heading().Sized(440, 44).Growing();
        dialog.bonuses.Add(text);
        return Stack.Row(
            Theme.Gap,
            FormationMap
                .Dot(36)
                .With(Label.Of(Theme.Heading with { Size = TextSize.Small }, $"{number}", TextAlignment.MiddleCenter).Filling()),
            text
        );
    }

    public override bool ClosableOnBackgroundTouch => true;

    protected override void DialogPrepare(Argument argument)
    {
        var formation = argument.Formation;
        formationName.Value = formation.name;
        // Zip pairs the first line with the first position and stops at the shorter list. A bonus
        // that isn't found leaves its line empty, so no text of an earlier formation stays there.
        foreach (var (text, position) in bonuses.Zip(formation.positions))
            text.Value = FormationBonusContainer.Get(position.formation_bonus_id).OrWarn(position.formation_bonus_id)?.flavor_text ?? "";
        positions.PlaceIn(formation, 4);
    }

    protected override void DialogStart() => closeButton.OnClick(Close);

    /// <summary>
    /// Takes the first formation of the master data, which must not be empty.
    /// </summary>
    public override void PrepareArgumentForDebug(Action<Argument> callback) => callback(new() { Formation = FormationContainer.Array[0] });
}
