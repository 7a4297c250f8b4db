namespace Orvane.Model;

/// <summary>How the present box is sorted: by time only; presents of one moment stand the other way round.</summary>
[InitializedAhead]
public static class SortablePresentHelper
{
    static readonly SortKey<ISortablePresent> reward = new(static one => one.RewardId),
        time = new(static one => one.ReceivedAt);

    public static List<Comparison<ISortablePresent>> GetComparisionList(SortConfig config) =>
        [reward.In(!config.IsAscending), time.In(config.IsAscending)];
}
