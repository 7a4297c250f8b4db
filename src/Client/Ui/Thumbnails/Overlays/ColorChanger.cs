using Orvane.Model;
using R3;

namespace Orvane.UI;

/// <summary>Darkens a thumbnail while its model is disabled.</summary>
public sealed class ColorChanger : Overlay<IDisable>
{
    /// <summary>Defaults to all images that are active when this component is created.</summary>
    public List<Image> images = [];

    Color[] ownColors = [];

    protected override void OnCreated()
    {
        if (images.Count == 0)
            images = AllInChildren<Image>();
        ownColors = [.. images.Select(image => image.Color)];
        base.OnCreated();
    }

    protected override IDisposable Follow(IDisable model) => model.Watch(static one => one.IsDisabled).Subscribe(Shade);

    void Shade(bool isDisabled)
    {
        for (int i = 0; i < images.Count; i++)
            images[i].Color = (isDisabled ? ownColors[i] * Theme.Dimmed : ownColors[i]).WithAlpha(images[i].Color.A);
    }
}

/// <summary>Darkens a thumbnail permanently and shows an icon on it that keeps its colours.</summary>
public abstract class Shade : Component
{
    public Image icon = null!;

    public void Initialize(ThumbnailBase thumbnail)
    {
        thumbnail.GameObject.GetOrAdd<ColorChanger>().Initialize(new Disabler());
        icon.Color = Color.White;
    }

    sealed class Disabler : IDisable
    {
        public bool IsDisabled => true;
    }

    protected static T Build<T>(float size)
        where T : Shade, new()
    {
        var padlock = Skin.Lock.Make().Untouchable().Sized(size * 0.5f, size * 0.5f);
        var shade = padlock.GameObject.Add<T>();
        shade.icon = padlock;
        return shade;
    }
}

/// <summary>A skill that the style has yet to learn.</summary>
public sealed class UnmasteredSkill : Shade
{
    public static UnmasteredSkill Build(float size) => Build<UnmasteredSkill>(size);
}

/// <summary>An ability that a later level brings.</summary>
public sealed class LockedAbility : Shade
{
    public static LockedAbility Build(float size) => Build<LockedAbility>(size);
}
