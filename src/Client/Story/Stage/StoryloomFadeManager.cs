using Orvane.Storyloom.Command;
using Orvane.Title;
using Orvane.UI;

namespace Orvane.Storyloom;

/// <summary>A sheet of colour over the whole story, windows and controls included.</summary>
public sealed class StoryloomFadeManager : Component
{
    sealed class Fading : TimedChange;

    public Image image = null!;

    public bool IsFading => Get<Fading>() != null;

    internal static StoryloomFadeManager Build()
    {
        var fade = GameObject.Ui("Fade").Add<StoryloomFadeManager>().Filling();
        fade.image = fade.GameObject.Add<Image>();
        fade.image.IsTarget = false;
        return fade;
    }

    public void SetFadeOut() => SetColor(Color.Black);

    public void SetFadeIn() => SetColor(Color.Clear);

    public void SetColor(Color color) => image.Color = color;

    /// <summary>From the present colour; it replaces a running fade, and skipping completes it.</summary>
    public void Fade(float duration, Color to, bool wait) => TimedChange.Tint<Fading>(image, to, duration, wait);

    /// <summary>Draws the title's curtain over the finished story, as the ground for its rewards.</summary>
    public void CloseCurtain(Action onClosed)
    {
        const float SECONDS = 0.45f;
        Half(-1);
        Half(1).OnCompleted(onClosed);

        Tween Half(int side)
        {
            var half = TitlePieces.Curtain.Make();
            half.IsTarget = true;
            this.With(half);
            float reach = half.Rect.Size.X / 2;
            half.Transform.LocalScale = new(-side, 1, 1);
            half.Transform.LocalPosition = new(side * (Canvas.Width / 2f + reach), 0, 0);
            return half.Transform.MoveXTo(side * reach, SECONDS);
        }
    }
}
