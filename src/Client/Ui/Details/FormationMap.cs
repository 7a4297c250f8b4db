using System.Numerics;
using Orvane.Model.Master;

namespace Orvane.UI;

using Formation = Model.Master.Formation;

/// <summary>How the five places of a formation are drawn, small or large.</summary>
static class FormationMap
{
    public const int PLACES = 5;

    /// <summary>The cell in the middle. Rows count downwards.</summary>
    const int MIDDLE = 25;

    /// <param name="step">The length of a cell.</param>
    public static Vector2 Place(this FormationBase.Position position, float step) =>
        new Vector2(position.x - MIDDLE, MIDDLE - position.y) * step;

    public static void PlaceIn(this List<GameObject> marks, Formation formation, float step)
    {
        foreach (var (mark, position) in marks.Zip(formation.positions))
            mark.Rect.AnchoredPosition = position.Place(step);
    }

    /// <summary>A dark field with numbered marks, in the order of the members.</summary>
    public static Image Build(float size, float mark, List<GameObject> marks)
    {
        var field = Skin.DarkPanel.Make().Sized(size, size);
        for (int i = 1; i <= PLACES; i++)
            marks.Add(
                Dot(mark)
                    .With(
                        Label
                            .Of(Theme.Heading with { Size = Math.Max(TextSize.Tiny, mark * 0.6f) }, $"{i}", TextAlignment.MiddleCenter)
                            .Filling()
                    )
                    .GameObject
            );
        return field.With([.. marks.Select(one => (UiPart)one)]);
    }

    public static Image Dot(float size)
    {
        var dot = Skin.RoundButton.Make().Sized(size, size);
        dot.IsTarget = false;
        return dot;
    }
}
