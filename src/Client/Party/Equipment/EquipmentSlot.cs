using System.Numerics;
using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model;
using Orvane.UI;

namespace Orvane.Party;

using Party = Model.Party;

/// <summary>One of the four places for equipment, with the list of what could be worn there.</summary>
public abstract class EquipmentSlot : Component
{
    const float WIDTH = 690,
        HEIGHT = 560,
        FOOT = 84;

    [Inject]
    protected PlayerDataStore playerDataStore = null!;

    [Inject]
    protected DialogManager dialogManager = null!;

    public GridScrollView gridScrollView = null!;
    public SortAndFilterButton sortFilterButton = null!;
    public StandardButton detachButton = null!;

    /// <param name="onChanged">Gets the member with the piece that it wore before, or none when it wears an equal one.</param>
    public abstract void Show(Party party, EquippedStyle originalStyle, EquippedStyle changedStyle, Action<EquippedStyle?> onChanged);

    /// <summary>A picture of what this member wears here.</summary>
    public abstract void ShowWorn(EquippedStyle style, UiPart place);

    /// <summary>Who of the party has the piece that was chosen for this member, and its name.</summary>
    public abstract (EquippedStyle? Owner, string Name) FindOwner(Party party, EquippedStyle changedStyle);

    /// <summary>The marks stand on the player's records, which other lists show too.</summary>
    public abstract void Clear();

    protected static T Build<T>(Vector2 cell)
        where T : EquipmentSlot, new()
    {
        var sheet = Skin.Panel.Make().Sized(WIDTH, HEIGHT).Named(typeof(T).Name);
        var slot = sheet.GameObject.Add<T>();
        return slot.With(
            slot.gridScrollView = Scroll.Grid(WIDTH - 12, HEIGHT - FOOT - 24, cell, 4).At(0.5f, 1, 0, -14),
            slot.detachButton = Buttons.Plain("外す").Sized(200, 72).At(0, 0, 16, 10).Named("DetachButton"),
            slot.sortFilterButton = SortAndFilterButton.Make().At(1, 0, -16, 10)
        );
    }
}

/// <typeparam name="TEntry">A piece in the List.</typeparam>
/// <typeparam name="TRecord">The player's record of it, which carries the marks.</typeparam>
public abstract class EquipmentSlot<TEntry, TPiece, TRecord> : EquipmentSlot
    where TEntry : ListEntry, IListEntry<TEntry>
    where TRecord : class, IMarkable, IEquippable
{
    SortedGrid<TEntry>? sortedGrid;
    Action<TPiece> choose = null!;

    protected abstract SortAndFilterConfig LoadConfig();
    protected abstract IEnumerable<TPiece> FindPieces(EquippedStyle member);
    protected abstract TPiece MakeEmpty(EquippedStyle member);
    protected abstract TEntry MakeEntry(TPiece piece);
    protected abstract TPiece PieceOf(TEntry entry);
    protected abstract TRecord RecordOf(TPiece piece);
    protected abstract (int Id, string Name) MasterOf(TPiece piece);
    protected abstract TPiece WornBy(EquippedStyle style);
    protected abstract void Wear(EquippedStyle style, TPiece piece);
    protected abstract bool IsEquipped(EquippedStyle style, TRecord record);
    protected abstract ThumbnailBase? MakeThumbnail(TRecord record, TEntry entry, out GameObject? cell);

    /// <summary>The pane fills all four lists before those behind the first tab have woken.</summary>
    SortedGrid<TEntry> List => sortedGrid ??= new(gridScrollView, sortFilterButton, entry => MakeCell(entry));

    public override void Show(Party party, EquippedStyle originalStyle, EquippedStyle changedStyle, Action<EquippedStyle?> onChanged)
    {
        Clear();
        var pieces = FindPieces(originalStyle).ToList();
        foreach (var record in pieces.Select(RecordOf))
        {
            record.IsEquippedByOwn = record.IsMarked = IsEquipped(originalStyle, record);
            record.IsEquippedByOther = !record.IsEquippedByOwn && party.Members.Exists(member => IsEquipped(member, record));
        }
        choose = piece =>
        {
            foreach (var entry in List.Entries)
                RecordOf(PieceOf(entry)).IsMarked = RecordOf(PieceOf(entry)) == RecordOf(piece);
            Wear(changedStyle, piece);
            onChanged(Compare(originalStyle, changedStyle));
        };
        List.Show(pieces.Select(MakeEntry), LoadConfig());
        detachButton.OnClick(() => choose(MakeEmpty(originalStyle)), "se_select");
    }

    EquippedStyle? Compare(EquippedStyle originalStyle, EquippedStyle changedStyle)
    {
        var original = WornBy(originalStyle);
        if (MasterOf(original).Id == MasterOf(WornBy(changedStyle)).Id)
            return null;
        var before = changedStyle.Clone();
        Wear(before, original);
        return before;
    }

    GameObject? MakeCell(TEntry entry)
    {
        var record = RecordOf(PieceOf(entry));
        if (MakeThumbnail(record, entry, out var cell) is not { } thumbnail)
            return null;
        Helper.AddEquippedIcon(thumbnail, record);
        Helper.AddSelectionCursor(thumbnail, record);
        thumbnail.OnClick(() => choose(PieceOf(entry)), "se_select");
        return cell;
    }

    public override (EquippedStyle? Owner, string Name) FindOwner(Party party, EquippedStyle changedStyle)
    {
        var piece = WornBy(changedStyle);
        return (party.Members.Find(member => IsEquipped(member, RecordOf(piece))), MasterOf(piece).Name);
    }

    public override void Clear()
    {
        foreach (var record in List.Entries.Select(entry => RecordOf(PieceOf(entry))))
            record.IsMarked = record.IsEquippedByOwn = record.IsEquippedByOther = false;
        List.Clear();
    }
}
