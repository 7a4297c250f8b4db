/*
 * Shows an ally's gauge, life values and eight stats on one page. Build creates the number
 * components and places them in two grids; Initialize writes an ally's values into them and can be
 * called again for another ally. The stats go through CharaStatusInfoText, which remembers the
 * base value and colours it by the buffed one, so SetBorder must come before SetColor.
 */
using Orvane.Model.Api;
using Orvane.UI;
using static Orvane.Battle.BattleConstant;

namespace Orvane.Battle;

/// <summary>An ally's numbers.</summary>
public sealed class StatusInfoPanel : Component
{
    const int LOW_LP = 1;

    /// <summary>
    /// Sorted by numeric value and cut to the lowest eight; Initialize lists its pairs in this
    /// order.
    /// </summary>
    static readonly Model.Status[] statuses = Enum.GetValues<Model.Status>()[..8];

    public Gauge odGauge = null!;
    public RichTextColoredNumber hp = null!,
        lp = null!,
        bp = null!;
    public Text recovery = null!;

    /// <summary>In the order of Status.</summary>
    public CharaStatusInfoText[] stats = [];

    internal static StatusInfoPanel Build()
    {
        var panel = Stack.Column(Theme.Gap).As<StatusInfoPanel>();
        panel.stats = [.. statuses.Select(_ => CharaStatusInfoText.Build())];
        Component[] life =
        [
            InfoParts.Cell("HP", panel.hp = InfoParts.Number()),
            InfoParts.Cell("LP", panel.lp = InfoParts.Number()),
            InfoParts.Cell("BP", panel.bp = InfoParts.Number()),
            InfoParts.Cell("回復BP", panel.recovery = Label.Number()),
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
        // Cast before dividing, so the gauge receives a fraction and not a whole number.
        odGauge.Value = (float)ally.OdGauge / BattleCharacterActor.FULL_GAUGE;
        ShowOutOf(hp, ally.Hp, ally.MaxHp, border: (int)(ally.MaxHp * DYING_BORDER));
        ShowOutOf(lp, ally.Lp, ally.MaxLp, border: LOW_LP);
        // Compared with itself, BP stays at the border and gets no high or low colour.
        ShowOutOf(bp, ally.Bp, ally.MaxBp, border: ally.Bp);
        recovery.Value = ally.RecoverBp.ToString();

        var buff = ally.StatusBuff;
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
        // The base value is passed first, then the value with its buff. For 50 with a buff of 10
        // the calls are SetBorder(50) and SetColor(60).
        for (int i = 0; i < stats.Length; i++)
        {
            stats[i].SetBorder(values[i].Value);
            stats[i].SetColor(values[i].Value + values[i].Buff);
        }
    }

    static void ShowOutOf(RichTextColoredNumber number, int value, int max, int border)
    {
        // The maximum is baked into the format, so it must be renewed before each Show: 80 of 120
        // uses "{0}/120".
        number.format = $"{{0}}/{max}";
        number.Show(value, border);
    }
}

/// <summary>Shows the base value of a stat, in the colour of what buffs make of it.</summary>
public sealed class CharaStatusInfoText : Component
{
    public RichTextColoredNumber text = null!;

    /// <summary>
    /// The base value, kept because SetColor needs it both as the number to show and to work out
    /// the buff.
    /// </summary>
    int border;

    internal static CharaStatusInfoText Build()
    {
        var number = InfoParts.Number();
        var stat = number.GameObject.Add<CharaStatusInfoText>();
        stat.text = number;
        return stat;
    }

    /// <summary>
    /// Also resets the colour: with the base value passed on as the buffed one, the difference is
    /// zero.
    /// </summary>
    public void SetBorder(int value) => SetColor(border = value);

    /// <summary>
    /// Takes the buffed value but displays the base. With a base of 50, SetColor(60) works out a
    /// buff of 10 and shows 50 against a border of 40.
    /// </summary>
    public void SetColor(int number) => text.ShowBuffed(border, number - border);
}
