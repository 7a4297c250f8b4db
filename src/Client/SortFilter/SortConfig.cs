using System.Text.Json.Serialization;

namespace Orvane.Model;

/// <summary>What a list is sorted by, and in which direction.</summary>
public sealed class SortConfig
{
    public enum Order
    {
        Ascending,
        Descending,
    }

    public enum Element
    {
        GetAt,
        Rarity,
        CombatPower,
        StyleLevel,
        WeaponType,
        Level,
        Evolution,
        WeaponPower,
        Series,
        Hp,
        Lp,
        InitialBp,
        MaxBp,
        RecoveryBp,
        Wanryoku,
        Tairyoku,
        Kiyousa,
        Subayasa,
        Chiryoku,
        Seishin,
        Ai,
        Miryoku,
        AddWanryoku,
        AddTairyoku,
        AddKiyousa,
        AddSubayasa,
        AddChiryoku,
        AddSeishin,
        AddAi,
        AddMiryoku,
        ResistZan,
        ResistDa,
        ResistTotsu,
        ResistNetsu,
        ResistRei,
        ResistRai,
        ResistYou,
        ResistInn,
        ResistDoku,
        ResistKurayami,
        ResistSutan,
        ResistMahi,
        ResistNemuri,
        ResistKonran,
        ResistMiryou,
        ResistKyousenshi,
        ResistSekika,
        ResistKizetsu,
        ReceivedAt,
    }

    [JsonPropertyName("sort_element")]
    public Element SortElement { get; set; }

    [JsonPropertyName("sort_order")]
    public Order SortOrder { get; set; }

    [JsonPropertyName("IsAscending")]
    public bool IsAscending => SortOrder == Order.Ascending;

    [JsonPropertyName("IsDescending")]
    public bool IsDescending => SortOrder == Order.Descending;

    public SortConfig() { }

    public SortConfig(SortAndFilterConfig.Target target) => Reset(target);

    /// <summary>Back to how a list of this kind is sorted at first.</summary>
    public void Reset(SortAndFilterConfig.Target target) =>
        (SortOrder, SortElement) = (
            Order.Descending,
            target switch
            {
                SortAndFilterConfig.Target.Character => Element.Hp,
                SortAndFilterConfig.Target.StyleLevel => Element.StyleLevel,
                SortAndFilterConfig.Target.PresentBox => Element.ReceivedAt,
                >= SortAndFilterConfig.Target.StyleCombatPower and <= SortAndFilterConfig.Target.Accessory => Element.Rarity,
                _ => Element.GetAt,
            }
        );

    public SortConfig Clone() => (SortConfig)MemberwiseClone();

    public bool IsActive(Element element) => element == SortElement;

    public bool IsLike(SortConfig other) => (SortElement, SortOrder) == (other.SortElement, other.SortOrder);

    public void SetOrder(bool isAscending) => SortOrder = isAscending ? Order.Ascending : Order.Descending;
}
