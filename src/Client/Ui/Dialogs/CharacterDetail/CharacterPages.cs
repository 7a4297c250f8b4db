using Orvane.UI;

namespace Orvane;

/// <summary>One empty page for each character: a swipe or an arrow reports the index to show.</summary>
public sealed class CharacterPages : Component, IBeginPageScrollHandler
{
    public FadableScrollRect scrollRect = null!;

    Action<int>? onScrollStart;

    public static CharacterPages Make(float width, float height)
    {
        var scroll = Pages.Make<FadableScrollRect>(Stack.Free("Page").Sized(width, height), hasDots: false).Filling();
        var pages = scroll.GameObject.Add<CharacterPages>();
        pages.scrollRect = scroll;
        return pages;
    }

    public void Initialize(int count, int index, Action<int> onScrollStart)
    {
        this.onScrollStart = onScrollStart;
        scrollRect.Initialize(count, index);
    }

    void IBeginPageScrollHandler.OnBeginPageScroll(ScrollablePage page) => onScrollStart?.Invoke(page.Index);
}
