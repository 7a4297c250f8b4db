using Orvane.Model;

namespace Orvane.UI;

/// <summary>Which values a status table shows beside the eight stats. Each includes those before it.</summary>
public enum StatusLines
{
    Hp,
    Lp,
    Bp,
}

/// <summary>Life, the eight stats, and what a style adds to them: LP and BP.</summary>
public class StatusRichText : StatTable
{
    /// <summary>Of HP and LP; the stats follow.</summary>
    internal const int FIRST_STAT = 2;

    /// <param name="before">For tables that compare.</param>
    public void Initialize(IStatus status, IStatus? before = null) => Show(status, before, Read);

    static int Read(IStatus status, int index) =>
        index switch
        {
            0 => status.Hp,
            1 => status.Lp,
            10 => status.InitialBp,
            11 => status.MaxBp,
            12 => status.RecoveryBp,
            _ => status.GetStatus(Statuses[index - FIRST_STAT]),
        };

    public static StatusRichText Build(float width, StatusLines lines = StatusLines.Lp, float line = LINE) =>
        Build<StatusRichText>(width, lines, line, compares: false);

    internal static T Build<T>(float width, StatusLines lines, float line, bool compares)
        where T : StatTable, new()
    {
        string[] bp = lines == StatusLines.Bp ? ["初期BP", "最大BP", "回復BP"] : [];
        var table = Build<T>(["HP", "LP", .. StatusNames, .. bp], width, line, compares);
        table["LP"].name.GameObject.Parent!.SetActive(lines != StatusLines.Hp);
        return table;
    }
}

/// <summary>The same with room for what a change adds or takes.</summary>
public sealed class StatusNumber : StatusRichText
{
    public static new StatusNumber Build(float width, StatusLines lines = StatusLines.Lp, float line = LINE) =>
        Build<StatusNumber>(width, lines, line, compares: true);
}

/// <summary>What a style makes of a character's stats: a rate and an addition for each. Its lines match those of a status table.</summary>
public sealed class StyleBonus : StatTable
{
    public void Initialize(Style style)
    {
        int?[] plain = [null, style.Lp, style.InitialBp, style.MaxBp, style.RecoveryBp];
        foreach (var (cell, number) in cells.Except(StatCells).Zip(plain))
            cell.Show(number);
        foreach (var (cell, status) in StatCells.Zip(Statuses))
        {
            cell.value.Need<RichTextColoredFloat>().SetValue(style.GetBonusRate(status) - 100);
            cell.change!.SetNumber(style.GetSumBonusParam(status));
        }
    }

    IEnumerable<Cell> StatCells => cells.Skip(StatusRichText.FIRST_STAT).Take(Statuses.Length);

    public static StyleBonus Build(float width, StatusLines lines = StatusLines.Lp, float line = LINE)
    {
        var table = StatusRichText.Build<StyleBonus>(width, lines, line, compares: true);
        foreach (var cell in table.StatCells)
            cell.value.GameObject.Add<RichTextColoredFloat>().format = "{0:0}%";
        return table;
    }
}

/// <summary>Marks beside the stats of a status table that tell how well each grows.</summary>
public sealed class StatusPromotion : Component
{
    public List<Image> marks = [];

    public void Initialize(IStatusPromotion promotion)
    {
        for (int i = 0; i < marks.Count; i++)
            marks[i].Sprite = StatusPromotionIcon.I.Get(promotion.GetPromotion((Status)i));
    }

    /// <summary>A layer to lay over the table, or over several that take turns in one place.</summary>
    public static StatusPromotion Over(StatTable table)
    {
        var layer = Stack.Free("Promotion").Filling().GameObject.Add<StatusPromotion>();
        foreach (var cell in table.cells.Skip(StatusRichText.FIRST_STAT).Take((int)Status.MAX))
        {
            var place = cell.name.GameObject.Parent!.Rect;
            float size = cell.name.Size + 3;
            var (left, top) = (
                place.AnchoredPosition.X + cell.name.Size * 3 + 2,
                place.AnchoredPosition.Y - (place.SizeDelta.Y - size) / 2
            );
            layer.marks.Add(ThumbnailLook.Mark("Mark", size).At(0, 1, left, top).Untouchable());
            layer.With(layer.marks[^1]);
        }
        return layer;
    }
}
