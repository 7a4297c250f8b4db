using System.Numerics;
using Orvane.UI;

namespace Orvane.Quest;

/// <summary>A row of the area list or the quest list. A new one waits beside the screen and then slides in.</summary>
public abstract class SlidingRow : Component
{
    public StandardButton button = null!;

    /// <summary>The local x at which a new row waits.</summary>
    public float slideInStartPosition;
    public float slideInDuration = 0.5f;

    public StandardButton Button => button;

    /// <summary>The list plays the sounds of its taps itself.</summary>
    protected static T Build<T>(SkinPiece face, float slideFrom)
        where T : SlidingRow, new()
    {
        var root = GameObject.Ui(typeof(T).Name);
        root.Rect.SizeDelta = new Vector2(QuestSkin.ROW_WIDTH, QuestSkin.ROW_HEIGHT);
        root.Add<SelectScaleFitScrollItem>().distance = 1.5f;
        var row = root.Add<T>();
        row.slideInStartPosition = slideFrom;
        row.button = face.Make().Named("Button").GameObject.Add<StandardButton>();
        row.button.buttonSEName = "";
        row.button.buttonAnimator = row.button.GameObject.Add<Animator>();
        row.button.buttonAnimator.Model = new AnimatorModel()
            .State("Release", new Clip("Release").Scale("", (0, 1)))
            .State("Pressed", new Clip("Pressed").Scale("", (0, 1), (0.06f, 0.975f)));
        return row.With(row.button);
    }

    public void Hidden() => button.Transform.SetX(slideInStartPosition);

    public void SlideIn(Action? callback = null)
    {
        Hidden();
        StandardButton.PlaySE("se_slide");
        button.Transform.MoveXTo(0, slideInDuration).Eased(Ease.OutBack).OnCompleted(() => callback?.Invoke());
    }
}
