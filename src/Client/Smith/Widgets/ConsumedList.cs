using Orvane.Model.Api;
using Orvane.UI;

namespace Orvane.Smith;

/// <summary>What a confirmation will use up, and the warnings about rare and evolved pieces among it.</summary>
public sealed class ConsumedList : Component
{
    public const float DIALOG_WIDTH = 668;

    const int COLUMNS = 4;

    [Inject]
    SmithThumbnails thumbnails = null!;

    public GridScrollView grid = null!;
    public GameObject rartiyLabelNotice = null!,
        evolutionLabelNotice = null!;

    public static ConsumedList Build()
    {
        var list = Stack.Column(Theme.NarrowGap).GameObject.Add<ConsumedList>();
        return list.With(
            list.grid = ListSheet.Grid(Cells.Labeled),
            list.rartiyLabelNotice = Label.Notice("※ レアリティS以上の装備が含まれています。", Theme.Loss).GameObject,
            list.evolutionLabelNotice = Label.Notice("※ 進化済みの装備が含まれています。", Theme.Loss).GameObject
        );
    }

    public static bool IsRare(IEquipment piece) => piece.Row.rarity > Model.Master.Rarity.A;

    public static bool IsEvolved(IEquipment piece) => piece.Stage > 0;

    public void Show(IReadOnlyList<(IEquipment Piece, int Count)> rows, bool hasRare, bool hasEvolved)
    {
        rartiyLabelNotice.SetActive(hasRare);
        evolutionLabelNotice.SetActive(hasEvolved);
        // Half a line more tells that the list goes on.
        float lines = MathF.Min(2.5f, (Math.Max(1, rows.Count) + COLUMNS - 1) / COLUMNS);
        grid.High(lines * (Cells.Labeled.Y + Theme.Gap) + 34);
        grid.Show(rows, row =>
        {
            var cell = thumbnails.Labeled(row.Piece);
            if (row.Count > 1)
                SmithControls.AddCount(cell.Thumbnail, row.Count);
            return cell;
        });
    }

    public void Clear() => grid.RemoveAll();
}
