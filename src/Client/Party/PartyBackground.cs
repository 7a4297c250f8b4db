using Orvane.UI;

namespace Orvane.Party;

/// <summary>The paper walls behind the party screens, one at a time.</summary>
public sealed class PartyBackground : Component
{
    public enum Type
    {
        BlueNormal = 0,
        RedNormal = 1,
        RedBlur = 2,
    }

    public GameObject blueNormal = null!,
        redNormal = null!,
        redBlur = null!;

    public void Initialize(Type type)
    {
        blueNormal.SetActive(type == Type.BlueNormal);
        redNormal.SetActive(type == Type.RedNormal);
        redBlur.SetActive(type == Type.RedBlur);
    }

    public static PartyBackground Build()
    {
        var background = Stack.Free("Background").Filling().GameObject.Add<PartyBackground>();
        background.blueNormal = Wall("BlueNormal", Theme.Night, Theme.Teal, Skin.WavePattern, 0.5f);
        background.redNormal = Wall("RedNormal", Theme.CrimsonDark, Theme.Crimson, Skin.WavePattern, 0.5f);
        background.redBlur = Wall("RedBlur", Theme.CrimsonDark, Theme.Crimson, Skin.WavePattern, 0.16f);
        return background.With(background.blueNormal, background.redNormal, background.redBlur);
    }

    /// <param name="sharpness">How clearly its pattern and rays are seen.</param>
    static GameObject Wall(string name, Color ground, Color light, SkinPiece pattern, float sharpness)
    {
        var paper = GameObject.Ui(name).Add<Image>().Filling();
        (paper.Sprite, paper.Color) = (Sprite.White, ground);
        var glow = Skin.Glow.Make().Sized(1500, 1500).At(0.5f, 0.5f, 0, 120);
        glow.Color = light.WithAlpha(0.75f);
        var rays = Skin.Rays.Make().Sized(1700, 1700).At(0.5f, 0.5f, 0, 120);
        rays.Color = Theme.Gold.WithAlpha(0.22f * sharpness);
        var waves = pattern.Make().Filling();
        (waves.Mode, waves.Color) = (ImageMode.Tiled, Color.White.WithAlpha(sharpness));
        return paper.With(glow, rays, waves).GameObject;
    }
}
