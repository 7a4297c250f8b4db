using System.Numerics;
using Orvane.Manager;
using Orvane.Model.Master;
using Orvane.UI;

namespace Orvane.Battle;

/// <summary>What the battle's templates have in common.</summary>
static class BattleLook
{
    public static readonly Color Weak = Color.Hex(0xF2672E),
        Resist = Color.Hex(0x4C8DF0);

    /// <summary>For the words that fill the screen.</summary>
    public static readonly TextStyle Announcement = new(Serif: true, TextSize.Announcement, Theme.Cream, Theme.CrimsonDark, 7);

    public static Text Centered(TextStyle style, string text = "") => Label.Of(style, text, TextAlignment.MiddleCenter);

    /// <summary>An area of one colour with the wave pattern.</summary>
    public static Image Cloth(string name, Color color)
    {
        var waves = Skin.WavePattern.Make().Filling();
        waves.Mode = ImageMode.Tiled;
        return Images.Plain(name, color).With(waves);
    }

    /// <summary>Gold lines along the upper and the lower edge.</summary>
    public static Image Hemmed(this Image band, float width = 5) => band.With(Hem(1, width), Hem(0, width));

    public static Image Hem(float anchorY, float width)
    {
        var hem = Images.Plain("Hem", Theme.Gold);
        hem.Rect.AnchorMin = new Vector2(0, anchorY);
        hem.Rect.AnchorMax = new Vector2(1, anchorY);
        return hem.Sized(0, width);
    }

    /// <summary>A small coloured card with a word.</summary>
    public static Image Tag(string text, Color color, TextStyle? style = null) =>
        Skin.Tag.Make(Centered(style ?? Theme.Small, text).Filling()).Tinted(color);

    /// <summary>Lets clips fade the part with all that is in it.</summary>
    public static T Fading<T>(this T part)
        where T : Component
    {
        part.GameObject.GetOrAdd<CanvasGroup>();
        return part;
    }

    /// <summary>Adds a component to the part's object, which takes its name.</summary>
    public static T As<T>(this Component part)
        where T : Component, new() => part.Named(typeof(T).Name).GameObject.Add<T>();

    public static void Show(this Component part, bool isShown) => part.GameObject.SetActive(isShown);

    /// <summary>A row of places for the icons of special effects.</summary>
    public static RowLayout StateIcons(int count, float size, TextAlignment alignment, out Image[] icons)
    {
        icons = [.. Enumerable.Range(0, count).Select(_ => Images.EmptyIcon(size))];
        var row = Stack.Across(2, [.. icons]).Sized(count * (size + 2), size);
        row.Alignment = alignment;
        return row;
    }

    /// <summary>Shows as many of the effects as there are places. One without a master row leaves its place empty.</summary>
    public static void ShowStates(this Image[] icons, List<int>? specialEffectIds)
    {
        foreach (var (i, icon) in icons.Index())
        {
            var effect = SpecialEffectContainer.Get(specialEffectIds?.ElementAtOrDefault(i) ?? 0);
            icon.Sprite = effect == null ? null : AbnormalStateIcon.I.Hud.GetById(effect.state_icon);
            icon.Show(icon.Sprite != null);
        }
    }

    /// <summary>Loads the cut-in picture of each style. One that is missing is null.</summary>
    public static void LoadCutins(IReadOnlyList<int> styleIds, Action<Sprite?[]> onLoaded)
    {
        var names = styleIds
            .Select(id =>
                (Bundle: string.Format(AssetConstant.STYLE_ASSET_BUNDLE, id), File: string.Format(AssetConstant.STYLE_CUTIN_ASSET_FILE, id))
            )
            .ToArray();
        AssetBundleManager
            .I.MultiLoadAsync([.. names])
            .OnCompleted(handles =>
            {
                onLoaded([.. handles.Zip(names, (handle, name) => handle.Get<Sprite>(name.File))]);
                Array.ForEach(handles, handle => handle.Release());
            });
    }
}
