/*
 * Makes a present sortable by reward id and time and filterable by its reward, which is the
 * present itself.
 */
using Orvane.Model.Api;

namespace Orvane.Model;

/// <summary>A present in the box, or one of those already opened.</summary>
public sealed class SortableFilterablePresent(GameObject? go, PresentBox present)
    : ListEntry(go),
        ISortablePresent,
        IFilterablePresent,
        IListEntry<SortableFilterablePresent>
{
    public override int Id => present.Id;
    public PresentBox Present => present;
    /// <summary>
    /// Starts from the present and can be replaced without altering the present or the reward that
    /// the filter looks at.
    /// </summary>
    public int RewardId { get; set; } = present.RewardId;
    /// <summary>
    /// An opened present counts from its opening, an unopened one from its arrival.
    /// </summary>
    public int ReceivedAt => present.OpenedAt ?? present.ReceivedAt;
    public IReward Reward => present;

    public static IEnumerable<Comparison<SortableFilterablePresent>> GetComparisions(SortConfig config) =>
        SortablePresentHelper.GetComparisionList(config);

    public static Func<SortableFilterablePresent, bool> GetIsFiltered(FilterConfig config) => FilterablePresentHelper.GetIsFiltered(config);
}
