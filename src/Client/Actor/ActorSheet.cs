using System.Numerics;

namespace Orvane;

/// <summary>Shows what actors can do, over and over, a cell for each action; for the eye. Pages: a figure to the left, mirrored, on a screen.</summary>
public sealed class ActorSheet : Renderer
{
    const int COLUMNS = 5, ROWS = 7, SAMPLE = 210100;
    const float WIDTH = 1.44f, HEIGHT = 1.76f, PAUSE = 0.6f;

    readonly List<(TextBlock Label, Vector3 Place)> labels = [];

    public bool IsMirrored;

    protected override void OnStarted()
    {
        foreach (var action in Enum.GetValues<ActorAction>())
            if (action is not (ActorAction.None or ActorAction.Max))
                Show(action, labels.Count);
    }

    void Show(ActorAction action, int cell)
    {
        var place = new Vector3((cell % COLUMNS - (COLUMNS - 1) / 2f) * WIDTH, ((ROWS - 1) / 2f - cell / COLUMNS) * HEIGHT, 1);
        labels.Add((new TextBlock { Text = action.ToString(), HasTags = false, Size = 15, Box = new Vector2(WIDTH * 100, 20), Alignment = TextAlignment.MiddleCenter, Wraps = false }, place));
        var root = CharacterActor.Create(SAMPLE, false, 0, ActorAction.Idle).SetParent(GameObject, false);
        root.Transform.LocalPosition = place;
        ActorAbstract.InvertScale(IsMirrored, root.Transform);
        var actor = root.GetInChildren<CharacterActor>(true)!;
        actor.actorAnimator.SetTarget([], Vector3.Zero);
        RunTied(Repeat());

        System.Collections.IEnumerator Repeat()
        {
            yield return Wait.Until(() => actor.IsLoaded);
            while (true)
            {
                bool isOver = false;
                actor.Play(action, "", () => isOver = true);
                yield return Wait.Until(() => isOver);
                yield return Wait.Seconds(PAUSE);
            }
        }
    }

    protected override void Draw(Batch batch)
    {
        foreach (var (label, place) in labels)
            label.Draw(batch, Matrix4x4.CreateScale(1 / Sprite.DefaultPixelsPerUnit) * Matrix4x4.CreateTranslation(place), new Vector2(-WIDTH * 50, -66), Color.White);
    }
}
