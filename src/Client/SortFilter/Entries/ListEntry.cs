namespace Orvane.Model;

/// <summary>One thing of a sorted list, with the row that shows it once there is one.</summary>
public abstract class ListEntry(GameObject? go)
{
    public GameObject? Item { get; private set; } = go;

    /// <summary>Tells the thing from all others of its list, also after the player's records were loaded anew.</summary>
    public abstract int Id { get; }

    public void SetItem(GameObject? go) => Item = go;

    /// <summary>Sets the caption to the value that the list is sorted by.</summary>
    public virtual void SetCaption(SortConfig config) { }
}

/// <summary>How a kind of entry is sorted and filtered.</summary>
public interface IListEntry<in T>
{
    /// <summary>One stable sort each, in this order: the last one decides.</summary>
    static abstract IEnumerable<Comparison<T>> GetComparisions(SortConfig config);

    static abstract Func<T, bool> GetIsFiltered(FilterConfig config);
}

/// <summary>An entry whose row has a short text below its picture.</summary>
public abstract class CaptionedEntry(GameObject? go) : ListEntry(go), ICaptionable
{
    public string Caption { get; private set; } = "";

    /// <summary>An element without a caption keeps the previous one.</summary>
    public sealed override void SetCaption(SortConfig config) => Caption = CaptionOf(config.SortElement) ?? Caption;

    protected abstract string? CaptionOf(SortConfig.Element element);

    protected static string? CaptionOf(SortConfig.Element element, IStatus status) =>
        element switch
        {
            SortConfig.Element.Hp => $"HP {status.Hp}",
            SortConfig.Element.Lp => $"LP {status.Lp}",
            SortConfig.Element.InitialBp => $"初期BP {status.InitialBp}",
            SortConfig.Element.MaxBp => $"最大BP {status.MaxBp}",
            SortConfig.Element.RecoveryBp => $"回復BP {status.RecoveryBp}",
            _ when element.ToStatus() is { } one => $"{one.ToDisplayName()} {status.GetStatus(one)}",
            _ => null,
        };
}
