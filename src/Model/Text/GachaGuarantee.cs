using Orvane.Model.Api;

namespace Orvane.Model;

/// <summary>
/// A gacha has one deck for its guaranteed places, but not each of its buttons has such a place. Whoever reads the deck's rates is told which.
/// </summary>
public static class GachaGuarantee
{
    /// <summary>"「十人を招く」の最後の1人": the places that are drawn from the guaranteed deck.</summary>
    public static string PlacesOf(IEnumerable<GachaButton> buttons) =>
        string.Join(
            'と',
            buttons
                .Where(button => button.IsKakutei)
                .OrderBy(button => button.SortOrder)
                .Select(button => button.DrawCount == 1 ? $"「{button.Name}」" : $"「{button.Name}」の最後の1人")
        );
}
