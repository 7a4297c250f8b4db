/*
 * Shows an ally's HP and LP as rows of digit images. Make builds the two plates and fills the
 * image arrays; Setup then sets digits and colours from an ally. Nothing here watches the ally, so
 * Setup has to be called again after a change.
 */
using Orvane.Model.Api;
using Orvane.UI;

namespace Orvane.Battle;

/// <summary>An ally's HP and LP, shown as digits on the battlefield.</summary>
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
        // A negative value leaves the digits as they were.
        if (value < 0)
            return;
        // place is 1, 10, 100 and so on: 305 on five images gives 5, 0, 3 from the ones up and
        // hides the last two. Zero hides the whole row, and digits beyond the images are cut off.
        for (int i = 0, place = 1; i < digits.Length; i++, place *= 10)
            (digits[i].Enabled, digits[i].Sprite, digits[i].Color) = (
                place <= value,
                number[value / place % 10],
                isLow ? BattleConstant.DYING_COLOR : HP_DEFAULT_COLOR
            );
    }

    /// <summary>A small plate under the feet: HP, and beside it LP on a card of its own.</summary>
    public static GameObject Make()
    {
        var shown = GameObject.Ui("Parameters").Add<BattleDisplayParam>();
        shown.number = [.. Skin.Digits.Select(static digit => digit.Sprite)];
        // The HP digits start 36 from the right, past the LP card, which is 32 wide and pinned
        // there.
        var hp = Plate(Theme.PlumDark.WithAlpha(0.85f), width: 104, digits: 5, inset: 36, out shown.hpImage);
        var lp = Plate(Theme.Teal, width: 32, digits: 2, inset: 3, out shown.lpImage);
        return shown.With(hp.With(lp.At(Pin.Right)).At(Pin.Center, 0, -80)).GameObject;
    }

    static Image Plate(Color color, float width, int digits, float inset, out Image[] images)
    {
        const float STEP = 12;
        // The first image lies furthest right, which is the order Show needs.
        images = [.. Enumerable.Range(0, digits).Select(i => Skin.Digits[0].Make().Sized(15, 22).At(Pin.Right, inset + i * STEP))];
        var plate = Skin.Tag.Make([.. images]).Sized(width, 26);
        plate.Color = color;
        return plate;
    }
}
