namespace Orvane.Model;

/// <summary>How the present box is sorted: by time only; ties are ordered by reward id in the opposite direction.</summary>
[InitializedAhead]
public static class SortablePresentHelper
{
    static readonly SortKey<ISortablePresent> reward = new(static one => one.RewardId),
        time = new(static one => one.ReceivedAt);

    public static List<Comparison<ISortablePresent>> GetComparisionList(SortConfig config) =>
        [reward.In(!config.IsAscending), time.In(config.IsAscending)];
}
