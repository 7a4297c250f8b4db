using System.Numerics;
using Orvane.UI;

namespace Orvane.Storyloom;

/// <summary>
/// The buttons of a choice, above the words that they answer. The script and the game's time stand still until one is pressed.
/// </summary>
public sealed class StoryloomSelector : Component
{
    public const float PADDING = 120;

    /// <summary>Where the first button stands: above everybody's face, and far from the box of words, where one taps to read on.</summary>
    const float HIGHEST = 420;

    /// <summary>More would cover the words.</summary>
    public const int MOST_BUTTONS = 7;

    public StandardButton buttonTemplate = null!;

    StoryloomEngine story = null!;

    [Template(StoryloomConstant.SELECTOR_PATH)]
    static GameObject Build()
    {
        var selector = GameObject.Ui(nameof(StoryloomSelector)).Add<StoryloomSelector>();
        selector.buttonTemplate = Buttons.Plain("").Sized(420, 92).Captioned(out var caption);
        caption.Name = "Text";
        selector.buttonTemplate.GameObject.SetActive(false);
        selector.GameObject.Add<FadeIn>();
        return selector.With(selector.buttonTemplate).Sized(Canvas.Width, 6 * PADDING).GameObject;
    }

    /// <param name="answers">The captions, or none for plain numbers.</param>
    public void Init(int selectionNum, params string[] answers)
    {
        story = StoryloomEngine.Running;
        foreach (int index in Enumerable.Range(0, selectionNum))
        {
            var button = GameObject.Instantiate(buttonTemplate, GameObject).Named($"SelectorButton[{index}]");
            button.GameObject.SetActive(true);
            button.Transform.LocalPosition = new Vector3(0, Rect.OffsetMax.Y - PADDING * (index + 1), 0);
            button.GameObject.Find("Text")!.Need<Text>().Value = answers.ElementAtOrDefault(index) ?? $"select={index + 1}";
            button.OnClick(() => OnClick(index));
        }
        // Whoever goes on tapping where the words were read must not answer with those taps, however quick or slow they are.
        float finger = story.UIManager.UICanvas.Rect.FromScreen(Pointer.Position)?.Y ?? 0;
        float height = PADDING * (selectionNum - 1),
            reach = height / 2 + PADDING * 0.75f;
        bool isUnderFinger = MathF.Abs(finger - (HIGHEST - height / 2)) < reach;
        float first = HIGHEST - (isUnderFinger ? MathF.Min(2 * reach, PADDING * (MOST_BUTTONS - selectionNum)) : 0);
        Rect.AnchoredPosition = new(0, first - (Rect.OffsetMax.Y - PADDING));
        story.Variables.SetVariable(Variables.SELECTION, 0);
        // What follows the answer is for reading.
        story.State.DisableSkipAll();
        story.State.Pause = true;
    }

    public void OnClick(int index)
    {
        story.Variables.SetVariable(Variables.SELECTION, index);
        GameObject.Destroy();
    }

    protected override void OnDestroyed() => story?.State.Pause = false;
}
