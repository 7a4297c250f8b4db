namespace Orvane.UI;

/// <summary>Beside a carousel whose screen only has to fill its pages.</summary>
public sealed class PageFiller : Component, IInitializePageHandler
{
    public Action<ScrollablePage>? Fill { get; set; }

    void IInitializePageHandler.OnInitializePage(ScrollablePage page) => Fill?.Invoke(page);
}
