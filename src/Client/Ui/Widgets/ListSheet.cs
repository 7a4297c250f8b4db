using Orvane.UI;

namespace Orvane.Party;

/// <summary>The sheet that a list lies on.</summary>
static class ListSheet
{
    public static Image Build(UiPart list, float height)
    {
        var sheet = Skin.Panel.Make().Sized(708, height);
        list.Object!.Rect.At(0.5f, 0.5f);
        return sheet.With(list);
    }
}
