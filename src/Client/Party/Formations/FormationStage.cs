/*
 * Draws a formation as layers of stands, shadows, figures and bonuses inside a masked window. Show
 * clears the stage, turns the formation's cells into positions and fills the layers, so it can be
 * called again for another formation. Characters keeps the figures by place, whereas the order of
 * the figures layer only decides who is drawn in front. PositionChanger uses the empty buttons
 * layer and exchanges entries of Characters itself, then calls SortFigures.
 */
using System.Numerics;
using Orvane.Model;
using Orvane.Model.Master;
using Orvane.UI;

namespace Orvane.Party;

using Formation = Model.Master.Formation;

/// <summary>A stage on which the members of a party stand in a formation, each place with its bonus.</summary>
public sealed class FormationStage : Component
{
    public const string FLOOR = "Party/StageFloor",
        VALANCE = "Party/StageValance",
        FOOTLIGHTS = "Party/StageFootlights";

    /// <summary>The length of a formation's cell, and the size of a small figure's dot.</summary>
    const float STEP = 12,
        DOT = 2;

    static readonly Vector3 CHARACTER_POSITION_OFFSET = new(0, 40, 0),
        BONUS_OFFSET = new(0, -34, 0);

    [Inject]
    UICharacter.Factory characterFactory = null!;

    /// <summary>The layers, from back to front. Buttons is free for whoever makes the places touchable.</summary>
    public RectTransform stands = null!,
        buttons = null!,
        shadows = null!,
        figures = null!,
        bonuses = null!;

    /// <summary>By place.</summary>
    public UICharacter[] Characters { get; private set; } = [];

    /// <param name="zoom">Scales the formation, not the stage.</param>
    public static FormationStage Build(float zoom)
    {
        var s = Stack.Free("Stage").GameObject.Add<FormationStage>();
        var field = Stack.Free(
            "Field",
            s.stands = Stack.Free("Stands"),
            s.buttons = Stack.Free("Buttons"),
            s.shadows = Stack.Free("Shadows"),
            s.figures = Stack.Free("Figures"),
            s.bonuses = Stack.Free("Bonuses")
        );
        // ShowFigure reads this scale back through the parent of the figures layer, so the layers
        // must stay direct children of the field.
        field.LocalScale = new Vector3(zoom, zoom, 1);
        var window = GameObject.Ui("Window").Add<RectMask>().Filling(5, 5, 5, 5);
        window.With(Hall.Picture(FLOOR), Hall.Picture(VALANCE).At(Pin.Top), Hall.Picture(FOOTLIGHTS).At(Pin.Bottom));
        return s.With(window, Skin.ThumbnailSS.Make().Filling().Untouchable(), field.At(Pin.Center, 0, -8));
    }

    /// <summary>
    /// Gives the centre of each place in the field's own units, before zoom, in the order of the
    /// formation's cells. PositionChanger puts its buttons at the same points, which keeps them
    /// aligned with the stands.
    /// </summary>
    public static Vector3[] GetPositions(Formation formation) => [.. formation.positions.Select(cell => new Vector3(cell.Place(STEP), 0))];

    public void Show(Formation formation, List<EquippedStyle> members)
    {
        Clear();
        var positions = GetPositions(formation);
        // Zip stops at the shorter list: with five places and three members, Characters has three
        // entries and the last two places get a stand but no figure.
        Characters = [.. positions.Zip(members, ShowFigure)];
        foreach (var (position, cell) in positions.Zip(formation.positions))
        {
            Put(Skin.StandPlain.Make().Sized(104, 38), stands, position);
            var shadow = Put(GameObject.Ui("Shadow").Add<Image>().Sized(56, 16), shadows, position);
            shadow.Sprite = ShadowPictures.Middle;
            // A place whose bonus isn't found is still drawn, only without its bonus.
            if (FormationBonusContainer.Get(cell.formation_bonus_id).OrWarn(cell.formation_bonus_id) is { } bonus)
                Put(PositionUI.Build(), bonuses, position + BONUS_OFFSET).Initialize(bonus);
        }
        SortFigures();
    }

    UICharacter ShowFigure(Vector3 position, EquippedStyle member)
    {
        var figure = characterFactory.Show(member.StyledCharacter.DotId, UICharacter.Size.Small, ActorAction.ReadyFinish, figures);
        // Dots stay whole pixels at any zoom.
        float dot = DOT * figures.Parent!.LocalScale.X,
            scale = MathF.Ceiling(dot) / dot;
        // The figure's own scale makes up for the zoom. At zoom 1.1 a dot measures 2 * 1.1 = 2.2,
        // which is rounded up to 3; the scale is 3 / 2.2, about 1.36, and the dot ends at 2 * 1.1
        // * 1.36 = 3.
        figure.Transform.LocalScale = new Vector3(scale, scale, 1);
        // The offset grows with the figure, so that its feet stay on the stand.
        figure.Transform.LocalPosition = position + CHARACTER_POSITION_OFFSET * scale;
        figure.Name = $"Style{member.StyleId}";
        return figure;
    }

    /// <summary>Draws lower figures in front.</summary>
    public void SortFigures()
    {
        // Each figure is moved to the end in turn, so the one with the smallest Y comes last and
        // is drawn over the others. Characters itself keeps its order by place.
        foreach (var figure in Characters.OrderByDescending(one => one.Transform.LocalPosition.Y))
            figure.Transform.SetAsLastSibling();
    }

    static T Put<T>(T part, RectTransform layer, Vector3 position)
        where T : Component
    {
        layer.With(part.Untouchable());
        part.Transform.LocalPosition = position;
        return part;
    }

    public void Clear()
    {
        // Buttons go too, so whoever added them has to create them again after Show.
        foreach (var layer in new[] { stands, buttons, shadows, figures, bonuses })
            layer.DestroyChildren();
        Characters = [];
    }
}
