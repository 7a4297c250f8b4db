/*
 * Shows whether a choice is taken without keeping that choice itself. Refresh asks isChosen,
 * stores the answer in IsOn and colours the chip by it, so a change made elsewhere shows only
 * after the next Refresh.
 */
using Orvane.UI;

namespace Orvane.SortFilter;

/// <summary>A chip for one choice among others, coloured while it is chosen.</summary>
public sealed class ChoiceButton : Component
{
    public Image face = null!;
    public Text label = null!;

    Func<bool> isChosen = static () => false;

    public bool IsOn { get; private set; }

    public static ChoiceButton Make(string text, Sprite? icon, Func<bool> isChosen, Action onClick)
    {
        // 42 leaves room for the icon, which starts at 8 and is 34 wide; without an icon 8 is
        // enough.
        var label = Label.Of(Theme.Remark, text, TextAlignment.MiddleCenter).Filling(icon == null ? 8 : 42, 4, 8);
        var button = Buttons.Make(Skin.Tag, Skin.Tag, null, 2, label).Sized(130, 50).Named(text);
        button.OnClick(onClick);
        if (icon != null)
        {
            var picture = GameObject.Ui("Icon").Add<Image>().Sized(34, 34).At(0, 0.5f, 8);
            (picture.Sprite, picture.IsTarget) = (icon, false);
            label.Rect.Parent!.GameObject.Need<CanvasGroup>().With(picture);
        }
        var choice = button.GameObject.Add<ChoiceButton>();
        (choice.face, choice.label, choice.isChosen) = (button.Need<Image>(), label, isChosen);
        // Asks isChosen at once, so the state behind it must exist before Make is called.
        choice.Refresh();
        return choice;
    }

    public void Refresh()
    {
        IsOn = isChosen();
        (face.Color, label.Color) = IsOn ? (Theme.Teal, Theme.Cream) : (Color.White, Theme.Ink);
    }
}
