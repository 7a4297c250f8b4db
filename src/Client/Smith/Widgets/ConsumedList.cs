/*
 * Lists the pieces that a confirmation will consume, under up to three warnings: rare, evolved,
 * and still useful. Build creates the warnings and the grid once; Show then switches, words and
 * colours them for the given rows and sizes the grid to their number. The caller decides whether
 * the rare and evolved warnings appear, while their counts and colour come from the rows, so both
 * must describe the same pieces. Clear empties the grid alone.
 */
using System.Numerics;
using Orvane.Model.Api;
using Orvane.UI;

namespace Orvane.Smith;

/// <summary>What a confirmation will use up, and the warnings about rare and evolved pieces among it.</summary>
public sealed class ConsumedList : Component
{
    public const float DIALOG_WIDTH = 668;

    /// <summary>More would let whole names touch one another.</summary>
    const int COLUMNS = 3;

    /// <summary>
    /// Horizontal gap between cells; the vertical one is Theme.Gap.
    /// </summary>
    const float APART = 50;

    [Inject]
    SmithThumbnails thumbnails = null!;

    public GridScrollView grid = null!;
    public GameObject rartiyLabelNotice = null!,
        evolutionLabelNotice = null!,
        reserveNotice = null!;
    public Text rarityCounts = null!,
        reserveNames = null!;

    public static ConsumedList Build()
    {
        var list = Stack.Column(Theme.NarrowGap).GameObject.Add<ConsumedList>();
        list.grid = ListSheet.Grid(Cells.Labeled);
        list.grid.content.Need<GridLayout>().Spacing = new Vector2(APART, Theme.Gap);
        return list.With(
            list.rartiyLabelNotice = Warning("レアリティS以上が含まれています", list.rarityCounts = Words().Fitted()),
            list.evolutionLabelNotice = Warning("進化済みの装備が含まれています"),
            list.reserveNotice = Warning("まだ使えそうな装備です", list.reserveNames = Words().Fitted()),
            list.grid
        );
    }

    /// <summary>
    /// Without a second text, as for evolved pieces, the row holds the icon and the words only.
    /// </summary>
    static GameObject Warning(string text, UiPart more = default)
    {
        var row = Stack.Row(Theme.Gap, Skin.Warning.Make().Sized(36, 36), Words(text).Fitted(), more);
        return Skin.Tag.Make(row.Filling()).Tinted(Theme.Crimson).High(52).GameObject;
    }

    static Text Words(string text = "") => Label.Of(Theme.OnDark, text);

    /// <summary>
    /// Compares by the order of the enum, so a rarity declared after A with a higher value counts
    /// as rare.
    /// </summary>
    public static bool IsRare(IEquipment piece) => piece.Row.rarity > Model.Master.Rarity.A;

    public static bool IsEvolved(IEquipment piece) => piece.Stage > 0;

    /// <param name="owned">All the player's pieces of the same kind.</param>
    public void Show(IReadOnlyList<(IEquipment Piece, int Count)> rows, IEnumerable<IEquipment> owned, bool hasRare, bool hasEvolved)
    {
        // Those that no other warning speaks of.
        var reserve = Reserve.Of(owned);
        // Rare and evolved pieces are left out even when they are in reserve, because their own
        // warnings cover them.
        string[] missed =
        [
            .. rows.Select(row => row.Piece)
                .Where(piece => reserve.Contains(piece) && !IsRare(piece) && !IsEvolved(piece))
                .Select(piece => piece.Row.name),
        ];
        reserveNotice.SetActive(missed.Length > 0);
        // Three names become the first one followed by "ほか2点"; a single name stands alone.
        reserveNames.Value = missed.Length > 1 ? $"{missed[0]} ほか{missed.Length - 1}点" : string.Concat(missed);
        rartiyLabelNotice.SetActive(hasRare);
        evolutionLabelNotice.SetActive(hasEvolved);
        // Enhancement materials are made to be used up: their warning is a quiet one.
        rartiyLabelNotice.Need<Image>().Color = rows.Any(row => IsRare(row.Piece) && !row.Piece.IsMaterial)
            ? Theme.Crimson
            : Theme.InkFaded;
        // Counts are summed per rarity, highest first: two rows of the same rarity with counts 2
        // and 1 show as ×3.
        rarityCounts.Value = string.Join(
            "　",
            rows.Where(row => IsRare(row.Piece))
                .GroupBy(row => row.Piece.Row.rarity)
                .OrderByDescending(same => same.Key)
                .Select(same => $"{same.Key.ToString().ToUpperInvariant()}×{same.Sum(row => row.Count)}")
        );
        // Half a line more tells that the list goes on.
        float lines = MathF.Min(2.5f, (Math.Max(1, rows.Count) + COLUMNS - 1) / COLUMNS);
        // The integer division above rounds up to whole lines: 0 to 3 rows give 1, 4 to 6 give 2,
        // and from 7 on the cap of 2.5 holds.
        grid.High(lines * (Cells.Labeled.Y + Theme.Gap) + 34);
        grid.ShowLabeled(rows, row =>
        {
            var cell = thumbnails.Labeled(row.Piece);
            // A lone piece keeps the cell's usual name; the whole name goes below only when there
            // are several.
            if (rows.Count > 1)
                cell.Root.Need<LabeledThumbnail>().WriteWholeNameBelow();
            if (row.Count > 1)
                ThumbnailLook.AddCount(cell.Thumbnail, row.Count);
            return cell;
        });
    }

    public void Clear() => grid.RemoveAll();
}
