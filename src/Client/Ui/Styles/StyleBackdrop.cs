using Orvane.Model.Master;

namespace Orvane.UI;

/// <summary>The stage behind a style's illustration: one for each rarity from A on, and a plain ground below that.</summary>
public sealed class StyleBackdrop : Component
{
    public const string FOLDER = "Texture/StyleStage";

    public Image shown = null!,
        coming = null!;

    public static string FileOf(Rarity rarity) => "Rare" + rarity.ToString().ToUpperInvariant();

    public void Initialize(Rarity rarity)
    {
        Show(shown, rarity, 1);
        coming.GameObject.SetActive(false);
    }

    /// <summary>Lays the stage of another rarity over the shown one, from 0 unseen to 1.</summary>
    public void Fade(Rarity rarity, float value)
    {
        Show(coming, rarity, value);
        coming.GameObject.SetActive(value > 0);
    }

    static void Show(Image image, Rarity rarity, float alpha)
    {
        image.Sprite = rarity >= Rarity.A ? Resources.Load<Sprite>($"{FOLDER}/{FileOf(rarity)}") : null;
        image.Color = (image.Sprite == null ? Theme.Plum : Color.White).WithAlpha(alpha);
    }

    public static StyleBackdrop Build()
    {
        var backdrop = Stack.Free("Backdrop").Filling().GameObject.Add<StyleBackdrop>();
        backdrop.With(
            backdrop.shown = GameObject.Ui("Shown").Add<Image>().Covering(),
            backdrop.coming = GameObject.Ui("Coming").Add<Image>().Covering()
        );
        return backdrop.Untouchable();
    }
}
