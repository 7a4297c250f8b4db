using Orvane.Model;
using Orvane.Model.Api;

namespace Orvane.Smith;

/// <summary>What is selected to be fed to one base, and what that gives and costs. The marks stand on the player's records.</summary>
/// <param name="owned">The player's weapons or armours, in the order of the store.</param>
public sealed class EnhanceSelection(IGrowingEquipment basePiece, IReadOnlyList<IGrowingEquipment> owned, Func<int> aurumHeld)
{
    /// <summary>The marked pieces of the grid, in the order of marking. Material units are not among them.</summary>
    readonly List<IGrowingEquipment> markedList = [];

    public event Action? Changed;

    public IGrowingEquipment Base => basePiece;
    public IReadOnlyList<IGrowingEquipment> Owned => owned;
    public int Aurum => aurumHeld();
    public int Cost { get; private set; }

    /// <summary>The base's total experience after the enhancement, before the limit of the last level.</summary>
    public int Exp => basePiece.LevelExp + (int)basePiece.SelectedExp;

    /// <summary>In the order in which the request names them and the server adds them up.</summary>
    public IEnumerable<IGrowingEquipment> Marked => owned.Where(piece => piece.IsMarked);

    /// <summary>The enhancement materials that the base can be fed.</summary>
    public IEnumerable<IGrowingEquipment> Units => owned.Where(piece => piece.IsMaterial && piece.IsFree && piece.Kind == basePiece.Kind);

    public void Toggle(IGrowingEquipment piece)
    {
        Mark(piece, !piece.IsMarked);
        Refresh();
    }

    /// <summary>Marks the first units of one kind, and unmarks the others.</summary>
    public void Choose(IReadOnlyList<IGrowingEquipment> units, int count)
    {
        foreach (var (i, unit) in units.Index())
            Mark(unit, i < count);
        Refresh();
    }

    public void Clear() => TakeInOrder([]);

    /// <summary>Replaces the selection: takes candidates until the base reaches its last level or the aurum is used up.</summary>
    public void TakeInOrder(IEnumerable<IGrowingEquipment> candidates)
    {
        foreach (var piece in owned)
            Mark(piece, false);
        float exp = 0;
        int total = 0;
        foreach (var candidate in candidates)
        {
            exp += basePiece.ExpFrom(candidate);
            total += basePiece.CostOf(candidate);
            if (total <= Aurum)
                Mark(candidate, true);
            if (total >= Aurum || IsLastLevel(basePiece.LevelExp + (int)exp))
                break;
        }
        Refresh();
    }

    /// <summary>Computes the sums, the numbers and the greying anew. A piece that has been locked loses its mark.</summary>
    public void Refresh()
    {
        basePiece.SelectedExp = Cost = 0;
        foreach (var piece in Marked)
            if (piece.IsFree)
            {
                basePiece.SelectedExp += basePiece.ExpFrom(piece);
                Cost += basePiece.CostOf(piece);
            }
            else
                Mark(piece, false);
        foreach (var (i, piece) in markedList.Index())
            piece.NumberMarked = i + 1;
        bool isLockDisable = Cost > Aurum || IsLastLevel(Exp);
        foreach (var piece in owned)
            piece.IsDisabled = !piece.IsMarked && (isLockDisable || !piece.IsFree);
        Changed?.Invoke();
    }

    /// <summary>Takes all flags back, so that no other screen shows them.</summary>
    public void End()
    {
        Changed = null;
        basePiece.SelectedExp = 0;
        foreach (var piece in owned)
            piece.IsMarked = piece.IsDisabled = false;
    }

    bool IsLastLevel(int exp) => basePiece.LevelOf(exp) == EquipmentConstant.MAX_LEVEL;

    void Mark(IGrowingEquipment piece, bool isMarked)
    {
        if (piece.IsMarked == isMarked)
            return;
        piece.IsMarked = isMarked;
        if (!isMarked)
            markedList.Remove(piece);
        else if (!piece.IsMaterial)
            markedList.Add(piece);
    }
}
