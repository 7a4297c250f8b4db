using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.UI;

namespace Orvane.Dojo;

/// <summary>A style's level and its eight bonus rates, before and after. Rates count from those of level 1.</summary>
public sealed class LevelUpPanel : Component
{
    const int STATS = 8;

    public Text beforeLevel = null!;
    public NumberPanel afterLevel = null!;

    /// <summary>In the order of <see cref="Status"/>.</summary>
    public Text[] beforeRates = new Text[STATS],
        afterRates = new Text[STATS];
    public Text remark = null!;

    /// <param name="extraRow">Stands between the level and the rates.</param>
    public static LevelUpPanel Build(UiPart extraRow)
    {
        var panel = Frame.Panel().GameObject.Add<LevelUpPanel>();
        var level = Stack.Row(
            Theme.WideGap,
            Label.Name("Lv.").Fitted(),
            panel.beforeLevel = Label.Name().Fitted(),
            Skin.ChangeArrow.Make().Sized(52, 52),
            panel.afterLevel = Stagecraft.GoldNumber(2, 76)
        );
        var rates = Frame.Inset();
        // A name of three letters needs this room before a rate above 100 %.
        rates.Need<ColumnLayout>().Padding = new Border(Theme.Gap, 14, Theme.Gap, 14);
        for (int i = 0; i < STATS; i += 2)
            rates.With(Stack.Shared(Theme.WideGap, panel.BuildRate(i), panel.BuildRate(i + 1)));
        return panel.With(level, Frame.Divider(), extraRow, rates, panel.remark = Label.Remark().Centered());
    }

    RowLayout BuildRate(int stat)
    {
        static Text Rate() => Label.Of(Theme.Number with { Size = TextSize.Small }, "", TextAlignment.MiddleRight).Sized(98, 40);
        return Stack.Row(
            2,
            Label.Remark(((Status)stat).ToDisplayName()).Wide(0).Growing(),
            beforeRates[stat] = Rate(),
            Skin.ChangeArrow.Make().Sized(22, 22),
            afterRates[stat] = Rate()
        );
    }

    public void SetParameter(StyleDetail before, StyleDetail after)
    {
        beforeLevel.Value = $"{before.Level}";
        afterLevel.SetNumber(after.Level);
        int[] least = Stats.MinRates(StyleContainer.Get(after.StyleId)!);
        for (int i = 0; i < STATS; i++)
        {
            float from = Stats.Rates(before)[i] - least[i];
            beforeRates[i].Value = ParameterStringFormat(from);
            SetAddValue(afterRates[i], from, Stats.Rates(after)[i] - least[i]);
        }
    }

    /// <summary>A leap of the combat power is explained beside it: the card of the bonus may have been tapped away.</summary>
    public void Explain(IEnumerable<Model.Master.StyleBonus> bonuses)
    {
        int gain = bonuses.Where(bonus => bonus.style_bonus_type == StyleBonusType.AddAllParameter).Sum(bonus => bonus.style_bonus_value);
        remark.Value = gain > 0 ? $"スタイルボーナスで、全能力値が{gain}上がりました" : "HPは、戦いと遠征で増えます";
    }

    static void SetAddValue(Text label, float before, float after)
    {
        label.Value = ParameterStringFormat(after);
        (after > before ? FontMaterials.I.NumberPlus : FontMaterials.I.NumberZero)?.Apply(label);
    }

    static string ParameterStringFormat(float value) => $"+{value:F2}%";
}
