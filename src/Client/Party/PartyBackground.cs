/*
 * Builds the three backdrops of the party screens together and shows one at a time. Build makes
 * each with Wall, which lays glow, rays and a wave pattern over a colored ground, and Initialize
 * switches between them. Nothing is rebuilt on a change, so switching only turns objects on and
 * off.
 */
using Orvane.UI;

namespace Orvane.Party;

/// <summary>What is behind the party screens: the dressing room, or a paper wall.</summary>
public sealed class PartyBackground : Component
{
    public const string DRESSING_ROOM = "Party/DressingRoom";

    const float LIGHT_SIZE = 1600;

    public enum Type
    {
        BlueNormal = 0,
        RedNormal = 1,
        RedBlur = 2,
    }

    public GameObject blueNormal = null!,
        redNormal = null!,
        redBlur = null!;

    public static PartyBackground Build()
    {
        var b = Stack.Free("Background").Filling().GameObject.Add<PartyBackground>();
        return b.With(
            b.blueNormal = Wall(Theme.Night, Theme.Teal, 0.5f, LIGHT_SIZE).With(Hall.Scenery(DRESSING_ROOM)).GameObject,
            b.redNormal = Wall(Theme.CrimsonDark, Theme.Crimson, 0.5f, LIGHT_SIZE).GameObject,
            b.redBlur = Wall(Theme.CrimsonDark, Theme.Crimson, 0.16f, LIGHT_SIZE).GameObject
        );
    }

    /// <summary>Patterned paper that fills its parent, lit from the center.</summary>
    /// <param name="sharpness">How clearly the pattern and the rays are seen.</param>
    internal static Image Wall(Color ground, Color light, float sharpness, float lightSize)
    {
        var paper = GameObject.Ui("Wall").Add<Image>().Filling();
        (paper.Sprite, paper.Color) = (Sprite.White, ground);
        var glow = Skin.Glow.Make().Sized(lightSize, lightSize);
        glow.Color = light.WithAlpha(0.75f);
        var rays = Skin.Rays.Make().Sized(lightSize, lightSize);
        // Sharpness weakens rays and waves but not the glow. At 0.5 the rays have an alpha of
        // 0.11, at 0.16 only about 0.035, so the blurred wall is nearly plain light.
        rays.Color = Theme.Gold.WithAlpha(0.22f * sharpness);
        // Tiled, so the pattern repeats over any size and is not stretched.
        var waves = Skin.WavePattern.Make().Filling();
        (waves.Mode, waves.Color) = (ImageMode.Tiled, Color.White.WithAlpha(sharpness));
        return paper.With(glow, rays, waves);
    }

    public void Initialize(Type type)
    {
        // Each wall is set on every call, so the one shown before is turned off without having to
        // be remembered.
        blueNormal.SetActive(type == Type.BlueNormal);
        redNormal.SetActive(type == Type.RedNormal);
        redBlur.SetActive(type == Type.RedBlur);
    }
}
