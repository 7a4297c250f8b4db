/*
 * Builds captioned grids of chips in a scrolling column. Make creates the empty panel, and
 * Initialize fills it and can be called again for other groups. The chips stay in buttonList so
 * that Refresh can reach them after a click.
 */
using System.Numerics;
using Orvane.UI;

namespace Orvane.SortFilter;

/// <summary>
/// IsChosen is asked at each refresh, so it must read the current state and not a copy from when
/// the choice was made.
/// </summary>
public sealed record Choice(string Text, Func<bool> IsChosen, Action Choose, Sprite? Icon = null);

/// <summary>Choices that belong together, under their caption.</summary>
public sealed record ChoiceGroup(string Caption, IReadOnlyList<Choice> Choices, int Columns = 4);

/// <summary>Groups of chips to scroll through. After each click all chips show anew what is chosen.</summary>
public sealed class ChoicePanel : Component
{
    const float WIDTH = 550,
        HEIGHT = 50,
        GAP = 10;

    public ScrollRect scrollRect = null!;

    readonly List<ChoiceButton> buttonList = [];

    public static ChoicePanel Make(float height)
    {
        var scroll = Scroll.Down(height);
        var panel = scroll.GameObject.Add<ChoicePanel>();
        panel.scrollRect = scroll;
        return panel;
    }

    /// <summary>Shows these groups in place of the earlier ones, from the top.</summary>
    public void Initialize(IEnumerable<ChoiceGroup> groups)
    {
        Clear();
        var content = scrollRect.Content!;
        foreach (var group in groups)
            content.With(content.ChildCount > 0 ? Frame.Divider() : null, Build(group));
        content.AnchoredPosition = Vector2.Zero;
    }

    public void Refresh()
    {
        foreach (var button in buttonList)
            button.Refresh();
    }

    /// <summary>
    /// Empties the list along with the content, so that Refresh does not reach chips that are gone.
    /// The children are copied to an array because destroying them may change the collection being
    /// walked.
    /// </summary>
    public void Clear()
    {
        buttonList.Clear();
        foreach (var child in scrollRect.Content!.Children.ToArray())
            child.GameObject.Destroy();
    }

    ColumnLayout Build(ChoiceGroup group)
    {
        // The columns share what the gaps leave of the width: four get (550 - 30) / 4 = 130 each,
        // two get 270.
        var grid = GameObject.Ui("Choices").Add<GridLayout>();
        (grid.CellSize, grid.Spacing) = (new Vector2((WIDTH - GAP * (group.Columns - 1)) / group.Columns, HEIGHT), new Vector2(GAP));
        grid.GameObject.Add<SizeFitter>().Height = true;
        foreach (var choice in group.Choices)
            grid.With(Add(choice));
        return Stack.Column(GAP, Label.Heading(group.Caption), grid).Named(group.Caption);
    }

    ChoiceButton Add(Choice choice)
    {
        buttonList.Add(ChoiceButton.Make(choice.Text, choice.Icon, choice.IsChosen, () =>
            {
                // The choice acts first, since the refresh asks for its result. One click can also
                // unset another chip, as with sort elements, so all are refreshed.
                choice.Choose();
                Refresh();
            }));
        return buttonList[^1];
    }
}
