/*
 * Lays out a grid of actors, each repeating one action. OnStarted calls Show for the actions; Show
 * makes an actor, places it and starts Repeat, which plays the action again after each end. The
 * labels list also counts the cells taken so far, and Draw writes the labels at the places kept
 * with them.
 */
using System.Collections;
using System.Numerics;

namespace Orvane;

/// <summary>Shows what a kind of actor can do, over and over, a cell for each action; for the eye.</summary>
public sealed class ActorSheet : Renderer
{
    /// <summary>
    /// The 35 cells hold the 34 actions that remain without None and Max; a longer ActorAction soon
    /// needs more rows.
    /// </summary>
    const int COLUMNS = 5, ROWS = 7;
    const float WIDTH = 1.44f, HEIGHT = 1.76f, PAUSE = 0.6f;

    readonly List<(TextBlock Label, Vector3 Place)> labels = [];
    Func<GameObject> make = null!;
    float size;
    bool isMirrored;

    /// <param name="size">For those who would not fit into a cell.</param>
    public static ActorSheet Of(Func<GameObject> make, bool isMirrored = false, float size = 1)
    {
        var sheet = new GameObject("Actors").Add<ActorSheet>();
        (sheet.make, sheet.isMirrored, sheet.size) = (make, isMirrored, size);
        return sheet;
    }

    protected override void OnStarted()
    {
        foreach (var action in Enum.GetValues<ActorAction>())
            if (action is not (ActorAction.None or ActorAction.Max))
                Show(action, labels.Count);
    }

    void Show(ActorAction action, int cell)
    {
        // Centres the grid on this object: cell 7 is column 2, row 1, and so lies at X 0, Y 3.52.
        var place = new Vector3((cell % COLUMNS - (COLUMNS - 1) / 2f) * WIDTH, ((ROWS - 1) / 2f - cell / COLUMNS) * HEIGHT, 1);
        labels.Add((new TextBlock { Text = action.ToString(), HasTags = false, Size = 15, Box = new Vector2(WIDTH * 100, 20), Alignment = TextAlignment.MiddleCenter, Wraps = false }, place));
        var root = make().SetParent(GameObject, false);
        root.Transform.LocalPosition = place;
        root.Transform.LocalScale *= size;
        ActorAbstract.InvertScale(isMirrored, root.Transform);
        RunTied(Repeat(root.GetInChildren<ActorAbstract>(true)!, action));
    }

    static IEnumerator Repeat(ActorAbstract actor, ActorAction action)
    {
        yield return Wait.Until(() => actor.IsLoaded);
        while (true)
        {
            bool isOver = false;
            // The next round needs the callback: an action that never reports its end leaves its
            // cell waiting.
            actor.Play(action, "", () => isOver = true);
            yield return Wait.Until(() => isOver);
            yield return Wait.Seconds(PAUSE);
        }
    }

    protected override void Draw(Batch batch)
    {
        // The text is laid out in pixels: -WIDTH * 50 is half of the 144 wide box, which centres
        // it on the cell.
        foreach (var (label, place) in labels)
            label.Draw(batch, Matrix4x4.CreateScale(1 / Sprite.DefaultPixelsPerUnit) * Matrix4x4.CreateTranslation(place) * Transform.ToWorld, new Vector2(-WIDTH * 50, -88), Color.White);
    }
}
