using Orvane.UI;

namespace Orvane.Home;

/// <summary>Slides a column of buttons aside, for a free view of the town, and back.</summary>
public sealed class HomeMenuList : Component
{
    const float SECONDS = 0.24f,
        ASIDE = 150;

    public Animator animator = null!;
    public StandardButton toggleButton = null!;
    public Image btnImage = null!;
    public Sprite? onSprite,
        offSprite;

    bool isOut = true;

    protected override void OnStarted() =>
        toggleButton.OnClick(
            () =>
            {
                isOut = !isOut;
                btnImage.Sprite = isOut ? offSprite : onSprite;
                animator.SetTrigger(isOut ? "Out" : "In");
            },
            "se_slide"
        );

    /// <summary>The column hangs below its toggle.</summary>
    internal static HomeMenuList Build(params ReadOnlySpan<UiPart> buttons)
    {
        var menu = GameObject.Ui("MenuList").Add<HomeMenuList>();
        menu.animator = menu.GameObject.Add<Animator>();
        menu.animator.Model = new AnimatorModel()
            .State("Start")
            .State("In", new Clip("In").MoveX("List", (0, 0), (SECONDS, ASIDE, Ease.InCubic)))
            .State("Out", new Clip("Out").MoveX("List", (0, ASIDE), (SECONDS, 0, Ease.OutCubic)));
        menu.toggleButton = Buttons.Small(Skin.ArrowRight).Named("MenuListToggle");
        menu.toggleButton.Transform.LocalScale = new(0.62f);
        menu.btnImage = menu.toggleButton.GetInChildren<CanvasGroup>(true)!.GetInChildren<Image>(true)!;
        (menu.onSprite, menu.offSprite) = (Skin.ArrowLeft.Sprite, Skin.ArrowRight.Sprite);
        return menu.With(Stack.Free("List", buttons).Sized(100, 440).At(1, 1, 0, -52), menu.toggleButton.At(1, 1, 0, 0));
    }
}
