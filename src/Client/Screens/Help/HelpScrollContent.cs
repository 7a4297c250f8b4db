namespace Orvane.Help;

/// <summary>One picture of a help text.</summary>
public sealed class HelpScrollContent : Component
{
    [Inject]
    SpriteLoader spriteLoader = null!;

    public Image helpImage = null!;

    CanvasGroup? canvasGroup;

    (string Bundle, string File)? shown;

    public void Initialize(int helpId, int id)
    {
        Release();
        var (bundle, file) = (string.Format(AssetConstant.HELP_ASSET_BUNDLE, helpId), string.Format(AssetConstant.HELP_IMG_FILE, id));
        shown = (bundle, file);
        spriteLoader.Set(helpImage, bundle, file);
    }

    public void Clear(int helpId, int id) => Release();

    /// <summary>A carousel of two pages fills a page again without clearing it.</summary>
    void Release()
    {
        if (shown is { } held)
            spriteLoader.Clear(held.Bundle, held.File);
        shown = null;
    }

    public void Fade(float val)
    {
        canvasGroup ??= GameObject.GetOrAdd<CanvasGroup>();
        canvasGroup.Alpha = val;
        canvasGroup.TakesTouches = val >= 1;
    }
}
