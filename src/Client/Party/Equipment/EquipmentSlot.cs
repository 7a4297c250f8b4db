using Orvane.Flux;
using Orvane.Model;
using Orvane.UI;

namespace Orvane.Party;

using Party = Model.Party;

/// <summary>The list of what a member could wear in one of the four slots.</summary>
public abstract class EquipmentSlot : Component
{
    protected const string NOTHING = "装備できるものがありません";

    [Inject]
    protected PlayerDataStore playerDataStore = null!;

    [Inject]
    protected Cells cells = null!;

    public GridScrollView gridScrollView = null!;

    /// <summary>The pane's button; it serves the list that is shown.</summary>
    public SortAndFilterButton sortFilterButton = null!;

    /// <summary>Lists the pieces. A choice changes <see cref="EquipmentEdit.Changed"/>.</summary>
    /// <param name="onChosen">Gets the member as it would be with its old piece, or none when the two pieces are alike.</param>
    public abstract void Show(EquipmentEdit edit, Action<EquippedStyle?> onChosen);

    /// <summary>Who else of the party wears the piece that was chosen, and the piece's name.</summary>
    public abstract (EquippedStyle Owner, string Name)? FindOwner(EquipmentEdit edit);

    /// <summary>Also clears the marks: they are flags of the player's records, which other lists show too.</summary>
    public abstract void Clear();

    public static T Build<T>(System.Numerics.Vector2 cell, SortAndFilterButton sortFilterButton)
        where T : EquipmentSlot, new()
    {
        var list = ListSheet.Grid(cell, NOTHING).Growing().Named($"{typeof(T).Name}List");
        var slot = list.GameObject.Add<T>();
        slot.gridScrollView = list;
        slot.sortFilterButton = sortFilterButton;
        return slot;
    }
}

/// <summary>One member of a party, and the copy of it that the player is equipping.</summary>
public sealed record EquipmentEdit(Party Party, EquippedStyle Original, EquippedStyle Changed);

/// <typeparam name="TEntry">A piece as an entry of the sorted list.</typeparam>
/// <typeparam name="TRecord">The player's record of a piece, which carries the marks.</typeparam>
public abstract class EquipmentSlot<TEntry, TPiece, TRecord> : EquipmentSlot
    where TEntry : ListEntry, IListEntry<TEntry>
    where TRecord : class, IMarkable, IEquippable
{
    protected const string SELECT_SOUND = "se_select";

    EquipmentEdit edit = null!;
    Action<EquippedStyle?> onChosen = null!;
    TPiece nothing = default!;

    protected abstract SortAndFilterConfig LoadConfig();
    protected abstract IEnumerable<TEntry> FindEntries(EquippedStyle member);
    protected abstract TPiece MakeEmpty(EquippedStyle member);
    protected abstract TPiece PieceOf(TEntry entry);
    protected abstract TRecord RecordOf(TPiece piece);
    protected abstract (int Id, string Name) MasterOf(TPiece piece);
    protected abstract TPiece WornBy(EquippedStyle style);
    protected abstract void Wear(EquippedStyle style, TPiece piece);
    protected abstract bool IsEquipped(EquippedStyle style, TRecord record);
    protected abstract Cell MakeCell(TRecord record);

    /// <summary>What the list says when the player owns nothing for it.</summary>
    protected virtual string TellNothing(EquippedStyle member) => NOTHING;

    SortedGrid<TEntry> Pieces =>
        field ??= new(gridScrollView, sortFilterButton, MakeEntryCell)
        {
            FirstCell = () => MakeDetachCell(RecordOf(nothing), () => Choose(nothing)),
        };

    TRecord RecordOf(TEntry entry) => RecordOf(PieceOf(entry));

    public override void Show(EquipmentEdit edit, Action<EquippedStyle?> onChosen)
    {
        (this.edit, this.onChosen) = (edit, onChosen);
        nothing = MakeEmpty(edit.Original);
        gridScrollView.emptyText = TellNothing(edit.Original);
        Pieces.Show(FindEntries(edit.Original), LoadConfig());
        foreach (var record in Pieces.Entries.Select(RecordOf))
        {
            record.IsEquippedByOwn = IsEquipped(edit.Original, record);
            record.IsEquippedByOther = !record.IsEquippedByOwn && edit.Party.Members.Exists(member => IsEquipped(member, record));
        }
        MarkChosen();
    }

    UiPart MakeEntryCell(TEntry entry)
    {
        var (cell, thumbnail) = MakeMarkedCell(RecordOf(entry));
        thumbnail.OnClick(() => Choose(PieceOf(entry)), SELECT_SOUND);
        thumbnail.DetailOnLongPress(Pieces.Shown.Select(RecordOf));
        return cell;
    }

    protected Cell MakeMarkedCell(TRecord record)
    {
        var cell = MakeCell(record);
        Helper.AddSelectionCursor(cell.Thumbnail, record);
        Helper.AddEquippedIcon(cell.Thumbnail, record);
        return cell;
    }

    /// <summary>The first cell, which stands for wearing nothing.</summary>
    protected virtual UiPart MakeDetachCell(TRecord placeholder, Action detach)
    {
        var detachButton = Buttons.Plain("外す").Named("DetachButton");
        detachButton.OnClick(detach, SELECT_SOUND);
        return detachButton;
    }

    void Choose(TPiece piece)
    {
        Wear(edit.Changed, piece);
        MarkChosen();
        var original = WornBy(edit.Original);
        var before = MasterOf(original).Id == MasterOf(piece).Id ? null : edit.Changed.Clone();
        if (before != null)
            Wear(before, original);
        onChosen(before);
    }

    void MarkChosen()
    {
        RecordOf(nothing).IsMarked = MasterOf(WornBy(edit.Changed)).Id == 0;
        foreach (var record in Pieces.Entries.Select(RecordOf))
            record.IsMarked = IsEquipped(edit.Changed, record);
    }

    public override (EquippedStyle Owner, string Name)? FindOwner(EquipmentEdit edit)
    {
        var piece = WornBy(edit.Changed);
        var owner = edit.Party.Members.Find(member => member.StyleId != edit.Changed.StyleId && IsEquipped(member, RecordOf(piece)));
        return owner == null ? null : (owner, MasterOf(piece).Name);
    }

    public override void Clear()
    {
        foreach (var record in Pieces.Entries.Select(RecordOf))
            record.IsMarked = record.IsEquippedByOwn = record.IsEquippedByOther = false;
        Pieces.Clear();
    }
}
