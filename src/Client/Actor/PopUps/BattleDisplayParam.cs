using Orvane.Model.Api;
using Orvane.UI;

namespace Orvane.Battle;

/// <summary>An ally's life in figures over their head.</summary>
public sealed class BattleDisplayParam : Component
{
    public static readonly Color HP_DEFAULT_COLOR = new(0.86f, 1, 1);

    public Sprite[] number = [];

    /// <summary>The ones first.</summary>
    public Image[] hpImage = [],
        lpImage = [];

    public void Setup(Ally ally)
    {
        Show(hpImage, ally.Hp, (float)ally.Hp / ally.MaxHp < BattleConstant.DYING_BORDER);
        Show(lpImage, ally.Lp, ally.Lp == 1);
    }

    void Show(Image[] digits, int value, bool isLow)
    {
        if (value < 0)
            return;
        for (int i = 0, place = 1; i < digits.Length; i++, place *= 10)
            (digits[i].Enabled, digits[i].Sprite, digits[i].Color) = (
                place <= value,
                number[value / place % 10],
                isLow ? BattleConstant.DYING_COLOR : HP_DEFAULT_COLOR
            );
    }

    public static GameObject Make()
    {
        var root = GameObject.Ui("Parameters");
        var shown = root.Add<BattleDisplayParam>();
        shown.number = [.. Skin.Digits.Select(static digit => digit.Sprite)];
        (shown.hpImage, shown.lpImage) = (Digits(5, 0), Digits(2, -28));
        foreach (var digit in shown.hpImage.Concat(shown.lpImage))
            shown.With(digit);
        return root;
    }

    static Image[] Digits(int count, float y) =>
        [
            .. Enumerable
                .Range(0, count)
                .Select(i =>
                {
                    var digit = Skin.Digits[0].Make().Sized(19, 28).At(0.5f, 0.5f, (count - 1) * 8.5f - i * 17, y - 90);
                    digit.IsTarget = false;
                    return digit;
                }),
        ];
}
