/*
 * Fills a sheet with labelled figures, one for each action, effect or look. The factories attach
 * the component and set its fields, and OnStarted later reads them to choose what to show. Show
 * makes a figure, places it and records its label; coroutines or load callbacks then bring the
 * figure to life once its assets are there. Draw only paints the labels, as the figures are
 * objects of their own below this one.
 */
using System.Collections;
using System.Numerics;
using Orvane.Battle;
using Orvane.Manager;

namespace Orvane.Gallery;

/// <summary>Shows what a kind of actor can do, over and over, a cell for each action.</summary>
public sealed class ActorSheet : Renderer
{
    const int COLUMNS = 5,
        ROWS = 7;
    const float WIDTH = 1.44f,
        HEIGHT = 1.76f,
        PAUSE = 0.6f;

    /// <summary>
    /// Its length also serves as the number of the next free cell.
    /// </summary>
    readonly List<(TextBlock Label, Vector3 Place)> labels = [];
    Func<GameObject> make = null!;
    string[] effects = [];
    float size,
        lower;
    bool isMirrored,
        showsLooks;

    /// <param name="size">For those who would not fit into a cell.</param>
    /// <param name="lower">For those whose place is at their feet.</param>
    public static ActorSheet Of(Func<GameObject> make, bool isMirrored = false, float size = 1, float lower = 0)
    {
        // The fields are set only after Add has returned, so nothing may read them before
        // OnStarted.
        var sheet = new GameObject("Actors").Add<ActorSheet>();
        (sheet.make, sheet.isMirrored, sheet.size, sheet.lower) = (make, isMirrored, size, lower);
        return sheet;
    }

    /// <summary>Figures with each of these effects instead of actions.</summary>
    public static ActorSheet OfEffects(Func<GameObject> make, params string[] effects)
    {
        var sheet = Of(make);
        sheet.effects = effects;
        return sheet;
    }

    /// <summary>Figures that are outlined, masked and so on, instead of actions.</summary>
    public static ActorSheet OfLooks(Func<GameObject> make, float size = 1, float lower = 0)
    {
        var sheet = Of(make, size: size, lower: lower);
        sheet.showsLooks = true;
        return sheet;
    }

    /// <summary>
    /// Looks go before effects, and actions are shown only when neither was asked for.
    /// </summary>
    protected override void OnStarted()
    {
        if (showsLooks)
        {
            ShowLooks();
            return;
        }
        foreach (string effect in effects)
            Hang(effect, Show(effect));
        if (effects.Length > 0)
            return;
        // None and Max get no cell.
        foreach (var action in Enum.GetValues<ActorAction>())
            if (action is not (ActorAction.None or ActorAction.Max))
                RunTied(Repeat(Show(action.ToString()), action));
    }

    void ShowLooks()
    {
        const float HOUR = 3600;
        (string Title, Action<ActorAbstract> Put)[] looks =
        [
            ("Plain", _ => { }),
            ("Outline", actor => actor.Need<SelectionEffect>().Selection(true)),
            ("Mask", actor => Cover(actor, BattleConstant.SpriteEffectType.Mask)),
            ("Plasma", actor => Cover(actor, BattleConstant.SpriteEffectType.Plasma)),
            ("Stone", actor => actor.GetMaterialList().ForEach(material => material.Set("_GrayOut", 1))),
        ];
        // Two columns at -1.75 and 1.75, with rows at 4, 0 and -4. The fifth look, i = 4, stands
        // at the left of the last row.
        foreach (var (i, (title, put)) in looks.Index())
            RunTied(WhenLoaded(Show(title, new Vector3((i % 2 - 0.5f) * 3.5f, (1 - i / 2) * 4, 1)), put));

        static void Cover(ActorAbstract actor, BattleConstant.SpriteEffectType type) =>
            actor.ActorAnimator.SpriteEffect(
                new()
                {
                    Type = type,
                    TextureName = "waves",
                    Color = Color.Hex(0x9FD8FF),
                },
                HOUR
            );

        static IEnumerator WhenLoaded(ActorAbstract actor, Action<ActorAbstract> put)
        {
            // The looks reach into materials and the animator, so they are put on only after
            // loading.
            yield return Wait.Until(() => actor.IsLoaded);
            put(actor);
        }
    }

    static void Hang(string effect, ActorAbstract actor) =>
        AssetBundleManager
            .I.LoadAsync(BattleConstant.STATUS_EFFECT_EXTERNAL_PATH + effect)
            .OnCompleted(handle =>
            {
                // Loading may end after the figure is gone, hence the check. The handle is
                // released on either path, and only after the template has been copied.
                if (actor.IsAlive() && handle.Get<GameObject>(effect) is { } template)
                    GameObject.Instantiate(template, actor.Need<ActorAttachment>().attachmentRoot.GameObject);
                handle.Release();
            });

    ActorAbstract Show(string title)
    {
        // Read before the label is added, so the first figure gets cell 0, at (-2.88, 5.28). Cell
        // 7 falls in column 2 of row 1, at (0, 3.52). Past 35 cells the rows simply go on
        // downwards.
        int cell = labels.Count;
        return Show(title, new Vector3((cell % COLUMNS - (COLUMNS - 1) / 2f) * WIDTH, ((ROWS - 1) / 2f - cell / COLUMNS) * HEIGHT, 1));
    }

    ActorAbstract Show(string title, Vector3 place)
    {
        labels.Add(
            (
                new TextBlock
                {
                    Text = title,
                    HasTags = false,
                    Size = 15,
                    Box = new Vector2(WIDTH * 100, 20),
                    Alignment = TextAlignment.MiddleCenter,
                    Wraps = false,
                },
                place
            )
        );
        var root = make().SetParent(GameObject, false);
        // Only the figure is lowered; the label keeps the place of the cell.
        root.Transform.LocalPosition = place with { Y = place.Y - lower };
        // Multiplied, so that a scale the figure came with is kept.
        root.Transform.LocalScale *= size;
        ActorAbstract.InvertScale(isMirrored, root.Transform);
        return root.GetInChildren<ActorAbstract>(true)!;
    }

    static IEnumerator Repeat(ActorAbstract actor, ActorAction action)
    {
        yield return Wait.Until(() => actor.IsLoaded);
        while (true)
        {
            // Declared inside the loop, so each round has its own flag and a late callback of an
            // earlier round can't end this one. Without a callback the cell waits on.
            bool isOver = false;
            actor.Play(action, "", () => isOver = true);
            yield return Wait.Until(() => isOver);
            yield return Wait.Seconds(PAUSE);
        }
    }

    protected override void Draw(Batch batch)
    {
        // Labels are laid out in pixels and scaled down to units. The offset is half the box
        // width, 72 of 144, which centres them, and 88 is half the cell height in the same
        // measure, which puts them at its lower edge.
        foreach (var (label, place) in labels)
            label.Draw(
                batch,
                Matrix4x4.CreateScale(1 / Sprite.DefaultPixelsPerUnit) * Matrix4x4.CreateTranslation(place) * Transform.ToWorld,
                new Vector2(-WIDTH * 50, -88),
                Color.White
            );
    }
}
