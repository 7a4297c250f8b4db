/*
 * Builds the look of a draw button in code: name, price row, face, balloon and animations. The
 * concrete buttons' template methods call Build with their own currency icons. It fills the public
 * fields of the other half of this class, which later writes texts into them and triggers the
 * animations.
 */
using Orvane.UI;

namespace Orvane.Gacha;

// The look that all draw buttons share.
public abstract partial class GachaButtonBase
{
    /// <summary>
    /// Each is both a state of the animator built below and the trigger that the Play methods set,
    /// so the two uses must stay equal.
    /// </summary>
    const string IN = "In",
        OUT = "Out",
        RELEASE = "Release";
    const float WIDTH = 320,
        HEIGHT = 116;

    /// <summary>The name above the price, and a balloon on the upper edge.</summary>
    /// <param name="currency">What stands before the cost.</param>
    protected static T Build<T>(Func<T, UiPart[]> currency)
        where T : GachaButtonBase, new()
    {
        var button = GameObject.Ui(typeof(T).Name).Add<T>().Sized(WIDTH, HEIGHT);
        var control = button.GameObject.Add<StandardButton>();
        var cost = Theme.MainButton with { Size = TextSize.Large };
        button.buttonNameText = Label.Of(Theme.Title with { Size = TextSize.Heading }, "", TextAlignment.MiddleCenter);
        button.enableUseCountText = Label.Of(cost).Fitted();
        button.disableUseCountText = Label.Of(cost with { Color = Theme.CreamFaded }).Fitted();
        // The callback gets the button itself, so that a subclass can keep an image it makes, as
        // the ticket button does.
        var price = Stack.Row(Theme.NarrowGap, [.. currency(button), button.enableUseCountText, button.disableUseCountText]);
        var content = Stack.Free("Content", button.buttonNameText.Filling(18, 54, 18, 16), price.Wide(200).At(Pin.Bottom, 0, 17));
        // One cost label for each state of the control. ShowTexts writes the same text to both.
        control.enabledObject = button.enableUseCountText.GameObject;
        control.disabledObject = button.disableUseCountText.GameObject;

        // The clips below find this part by the name "Face", so renaming it here alone would break
        // them.
        var face = Skin.MainButton.Make(content.Filling()).Filling().Named("Face");
        var look = face.GameObject.Add<ButtonLook>();
        look.control = control;
        look.face = face;
        look.content = content.GameObject.Add<CanvasGroup>();
        (look.up, look.pressed, look.disabled) = (Skin.MainButton.Sprite, Skin.MainButtonPressed.Sprite, Skin.DisabledButton.Sprite);

        button.balloonText = Label.Of(Theme.Heading with { Size = TextSize.Tiny }, "", TextAlignment.MiddleCenter).Filling(14, 0, 14);
        var balloon = Skin.HeaderSlot.Make(button.balloonText).Sized(190, 32).At(Pin.Top, 0, -18).Named("Balloon");
        button.balloonObject = balloon.Untouchable().GameObject;
        button.buttonAnimator = button.GameObject.Add<Animator>();
        // Out leaves the face at 0.8 of its size. In starts from there and overshoots a little
        // before it settles at 1, and Release sets 1 at once.
        button.buttonAnimator.Model = new AnimatorModel()
            .State(RELEASE, new Clip(RELEASE).Scale("Face", (0, 1)))
            .State(IN, new Clip(IN).Scale("Face", (0, 0.8f), (0.3f, 1, Ease.OutBack)))
            .State(OUT, new Clip(OUT).Scale("Face", (0, 1), (0.15f, 0.8f)));
        // The balloon is added to the face and not to the button, so it scales along with it.
        return button.With(face.With(balloon));
    }

    protected static Image JewelIcon() => Skin.Jewel.Make().Sized(36, 36);

    protected static Image PaidTag() => Tags.Make("有償", Theme.Teal, 52, 28);
}
