/*
 * Lays out the pages of the battle info dialogs and writes a fighter's numbers into them.
 * InfoParts supplies the measures, tabs, cells and coloured numbers; StatusInfoPanel and
 * ResistInfoPanel arrange these in grids in Build and keep the number components in arrays. Their
 * Initialize methods then fill the arrays by index, so the order of captions, icons and values has
 * to agree throughout. A number's colour comes from its border: the base value minus the buff
 * where buffs matter, a fixed threshold elsewhere.
 */
using System.Numerics;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.UI;
using static Orvane.Battle.BattleConstant;
using Enemy = Orvane.Model.Api.Enemy;

namespace Orvane.Battle;

/// <summary>What the pages of the info dialogs are made of.</summary>
static class InfoParts
{
    /// <summary>
    /// The other widths derive from the dialog's: WIDTH takes the frame's inside margin off both
    /// sides, and PAGE_WIDTH leaves another 40 for the inset around a page.
    /// </summary>
    public const float DIALOG_WIDTH = 700,
        WIDTH = DIALOG_WIDTH - 2 * Theme.Inside,
        PAGE_WIDTH = WIDTH - 40,
        PAGE_HEIGHT = 440;

    /// <summary>
    /// The inset is 32 higher than a page. The panel hangs 16 below its top edge, which leaves 16
    /// under a panel of full height.
    /// </summary>
    public static Tab Page(string title, Component panel) =>
        Tabs.Tab(title, Skin.Inset.Make(panel.Wide(PAGE_WIDTH).At(Pin.Top, 0, 16)).Sized(WIDTH, PAGE_HEIGHT + 32)).Wide(0);

    /// <summary>Shows one page of a dialog that is still hidden, where the group does not turn the others off.</summary>
    public static void TurnTo(Tab page)
    {
        // The page must already sit in its group, as its siblings are found through the parent.
        // Inactive tabs are included because the dialog is still hidden at this point.
        foreach (var tab in page.Transform.Parent!.AllInChildren<Tab>(inactiveToo: true))
            if (tab == page)
                tab.SelectSilently();
            else
                tab.SetOn(false);
    }

    /// <summary>A number that takes its colour from how it compares with a border.</summary>
    public static RichTextColoredNumber Number(float size = TextSize.Large, bool showSign = false)
    {
        var number = Label.Of(Theme.Number with { Size = size }, "", TextAlignment.MiddleRight).Signed();
        number.showSign = showSign;
        return number;
    }

    public static void Show(this RichTextColoredNumber number, int value, int border)
    {
        // The border goes in first, so the number is written with the new one in place.
        number.border = border;
        number.SetNumber(value);
    }

    /// <summary>Shows the base value, in the colour of what a buff does to it.</summary>
    public static void ShowBuffed(this RichTextColoredNumber number, int value, int buff) => number.Show(value, border: value - buff);

    /// <summary>
    /// Columns must be above zero. The gap shrinks as columns are added: 60 for two, 40 for three,
    /// 30 for four.
    /// </summary>
    public static GridLayout Grid(int columns, float height, IEnumerable<Component> cells)
    {
        float gap = 120f / columns;
        var grid = Stack.Free("Grid", [.. cells]).GameObject.Add<GridLayout>();
        // Cells and gaps together come to exactly PAGE_WIDTH: with four columns, three gaps of 30
        // take 90 and the cells share the rest.
        grid.CellSize = new Vector2((PAGE_WIDTH - (columns - 1) * gap) / columns, height);
        grid.Spacing = new Vector2(gap, 0);
        grid.Constraint = GridConstraint.FixedColumns;
        grid.ConstraintCount = columns;
        grid.GameObject.Add<SizeFitter>().Height = true;
        return grid;
    }

    /// <summary>
    /// The value has a fixed width; the caption starts from zero and grows into what is left.
    /// </summary>
    public static RowLayout Cell(string caption, Component value) =>
        Stack.Across(Theme.NarrowGap, Label.Remark(caption).Wide(0).Growing(), value.Wide(160));

    public static RowLayout Cell(Sprite? icon, string caption, Component value)
    {
        var picture = StyleIcons.Build(34);
        picture.Sprite = icon;
        return Stack.Across(Theme.NarrowGap, picture, Label.Remark(caption).Wide(0).Growing(), value.Wide(50));
    }
}

/// <summary>An ally's numbers.</summary>
public sealed class StatusInfoPanel : Component
{
    const int LOW_LP = 1;

    /// <summary>
    /// GetValues sorts by numeric value, so these are the eight lowest. Captions are taken from
    /// here and must keep step with the pairs in Initialize.
    /// </summary>
    static readonly Model.Status[] statuses = Enum.GetValues<Model.Status>()[..8];

    public Gauge odGauge = null!;
    public RichTextColoredNumber hp = null!,
        lp = null!,
        bp = null!;
    public Text recovery = null!;

    /// <summary>In the order of Status.</summary>
    public RichTextColoredNumber[] stats = [];

    internal static StatusInfoPanel Build()
    {
        var panel = Stack.Column(Theme.Gap).As<StatusInfoPanel>();
        // The spread creates the numbers once and stores them. The grid below then receives the
        // same objects that Initialize writes to.
        panel.stats = [.. statuses.Select(_ => InfoParts.Number())];
        Component[] life =
        [
            InfoParts.Cell("HP", panel.hp = InfoParts.Number()),
            InfoParts.Cell("LP", panel.lp = InfoParts.Number()),
            InfoParts.Cell("BP", panel.bp = InfoParts.Number()),
            InfoParts.Cell("BP回復", panel.recovery = Label.Number()),
        ];
        return panel.With(
            InfoParts.Grid(2, 54, life),
            Stack.Row(Theme.Gap, Label.Remark("オーバードライブ").Sized(190, 48), panel.odGauge = Gauge.Make(Theme.Crimson).Growing()),
            Frame.Divider(),
            InfoParts.Grid(2, 58, statuses.Zip(panel.stats, (status, number) => InfoParts.Cell(status.ToDisplayName(), number)))
        );
    }

    public void Initialize(Ally ally)
    {
        // The cast makes this a floating-point division, which keeps the fraction of a partly
        // filled gauge.
        odGauge.Value = (float)ally.OdGauge / BattleCharacterActor.FULL_GAUGE;
        // The border is the dying share of the maximum, cut down to a whole number.
        ShowOutOf(hp, ally.Hp, ally.MaxHp, border: (int)(ally.MaxHp * DYING_BORDER));
        ShowOutOf(lp, ally.Lp, ally.MaxLp, border: LOW_LP);
        // BP is its own border, so the two compare as equal whatever the amount.
        ShowOutOf(bp, ally.Bp, ally.MaxBp, border: ally.Bp);
        recovery.Value = ally.RecoverBp.ToString();

        var buff = ally.StatusBuff;
        // Only its position ties a pair to its caption. A stat that is moved or added here has to
        // change in the same place among the first eight values of Status.
        ReadOnlySpan<(int Value, int Buff)> values =
        [
            (ally.Wanryoku, buff.Wanryoku),
            (ally.Tairyoku, buff.Tairyoku),
            (ally.Kiyousa, buff.Kiyousa),
            (ally.Subayasa, buff.Subayasa),
            (ally.Chiryoku, buff.Chiryoku),
            (ally.Seishin, buff.Seishin),
            (ally.Ai, buff.Ai),
            (ally.Miryoku, buff.Miryoku),
        ];
        // A base value of 50 with a buff of 10 is shown as 50 against a border of 40, hence as
        // raised; a buff of zero makes value and border equal.
        for (int i = 0; i < stats.Length; i++)
            stats[i].ShowBuffed(values[i].Value, values[i].Buff);
    }

    static void ShowOutOf(RichTextColoredNumber number, int value, int max, int border)
    {
        // The doubled braces survive interpolation as a placeholder: a maximum of 120 gives
        // "{0}/120", into which Show then puts the current value.
        number.format = $"{{0}}/{max}";
        number.Show(value, border);
    }
}

/// <summary>The resistances to the eight attributes and the ten ailments, of an ally or an enemy.</summary>
public sealed class ResistInfoPanel : Component
{
    /// <summary>An ailment never takes against this much.</summary>
    const int IMMUNE = 1000;

    /// <summary>
    /// The ten lowest values of State. They supply the captions, while DetailOf supplies icon and
    /// buff for the same index, so both enums must list the ailments in one order.
    /// </summary>
    static readonly Model.State[] ailments = Enum.GetValues<Model.State>()[..10];

    public RichTextColoredNumber[] attributes = [],
        states = [];

    /// <summary>
    /// Counts on from Doku, which requires the ten details to have consecutive values: index 0 is
    /// Doku itself, index 9 the detail nine places later.
    /// </summary>
    static StateDetail DetailOf(int index) => StateDetail.Doku + index;

    internal static ResistInfoPanel Build()
    {
        var panel = Stack.Column(Theme.NarrowGap).As<ResistInfoPanel>();
        panel.attributes = [.. TypeEnum.ElementText.Select(_ => InfoParts.Number(TextSize.Body, showSign: true))];
        panel.states = [.. ailments.Select(_ => InfoParts.Number(TextSize.Body, showSign: true))];
        return panel.With(
            Label.Heading("属性耐性"),
            InfoParts.Grid(
                4,
                54,
                panel.attributes.Select(
                    (number, i) => InfoParts.Cell(AttackAttributeIcon.I.Get((AttackAttribute)(i + 1)), TypeEnum.ElementText[i], number)
                )
            ),
            Frame.Divider(),
            Label.Heading("状態異常耐性"),
            InfoParts.Grid(
                3,
                54,
                panel.states.Select(
                    (number, i) => InfoParts.Cell(AbnormalStateIcon.I.Common.Get(DetailOf(i)), ailments[i].ToDisplayName(), number)
                )
            )
        );
    }

    /// <summary>
    /// The array follows the order of DetailOf, because Show matches each resistance to its number
    /// and its buff by index alone. InitializeEnemy has to keep the same order.
    /// </summary>
    public void InitializeAlly(Ally a) =>
        Show(
            a.GetResist,
            a.ResistBuff,
            [
                a.ResistDoku,
                a.ResistKurayami,
                a.ResistSutan,
                a.ResistMahi,
                a.ResistNemuri,
                a.ResistSekika,
                a.ResistKonran,
                a.ResistMiryou,
                a.ResistKyousenshi,
                a.ResistKizetsu,
            ]
        );

    public void InitializeEnemy(Enemy e) =>
        Show(
            e.GetResist,
            e.ResistBuff,
            [
                e.ResistDoku,
                e.ResistKurayami,
                e.ResistSutan,
                e.ResistMahi,
                e.ResistNemuri,
                e.ResistSekika,
                e.ResistKonran,
                e.ResistMiryou,
                e.ResistKyousenshi,
                e.ResistKizetsu,
            ]
        );

    /// <summary>
    /// Takes the attribute lookup as a delegate and the ailments as plain numbers, so one routine
    /// serves both Ally and Enemy. The array needs an entry for each number in states.
    /// </summary>
    void Show(Func<AttackAttribute, int> resist, ResistBuff buff, int[] stateResists)
    {
        // Attributes are counted from 1, hence index 0 asks for attribute 1. With a border of 0
        // the colour tells resistance from weakness.
        foreach (var (i, number) in attributes.Index())
            number.Show(resist((AttackAttribute)(i + 1)), border: 0);
        foreach (var (i, number) in states.Index())
        {
            // The limit itself counts as immune: 1000 shows the word, 999 still shows as a number
            // in its buff's colour.
            if (stateResists[i] >= IMMUNE)
                number.SetInvalidValue("無効");
            else
                number.ShowBuffed(stateResists[i], buff.GetAbnormalState(DetailOf(i)));
        }
    }
}
