/*
 * Shows one party member's figure and counts the gained experience into the total. Initialize must
 * come first: it stores the base, the gain and the enhance flag, and draws the state before the
 * count. Play then lets ResultGauge drive Show with a rate, and finishes with the tag and the
 * figure's animation.
 */
using System.Globalization;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.UI;
using IEnumerator = System.Collections.IEnumerator;

namespace Orvane.Battle;

/// <summary>One party member in the result: its figure, and the experience that flows into its total.</summary>
public sealed class StyleExp : Component
{
    /// <summary>
    /// The doubled braces survive the interpolation as {0}, the place for the number. Both the
    /// running text and the final text use this format, so they look alike when one replaces the
    /// other.
    /// </summary>
    static readonly string GAIN = $"<color={Theme.InkFaded.ToHex()}>EXP</color> +{{0}}";

    [Inject]
    DotStyleThumbnailFactory factory = null!;

    public Transform charaTransform = null!;
    public Text baseText = null!,
        gainedText = null!;

    /// <summary>What is left to flow into the total; then the whole gain takes its place.</summary>
    public RichTextFormat addText = null!;
    public GameObject styleEventAbilityIcon = null!,
        enhanceTag = null!;
    public BonusFactorLabel bonusFactorLabel = null!;

    DotCharacterThumbnail? chara;
    int baseExp,
        addExp;
    /// <summary>
    /// Kept from Initialize until the end of Play, since the tag must not appear before the
    /// experience has been counted.
    /// </summary>
    bool canEnhance;

    internal static StyleExp Build()
    {
        var slot = Stack.Free("").Sized(132, 244).As<StyleExp>();
        return slot.With(
            slot.charaTransform = Stack.Free("Figure").Sized(132, 170).At(Pin.Top).Untouchable(),
            slot.baseText = BattleLook.Centered(Theme.Number).Wide(124).At(Pin.Bottom, 0, 30),
            slot.addText = Gain().Formatted(GAIN),
            slot.gainedText = Gain(),
            slot.styleEventAbilityIcon = Skin.Star.Make().Sized(34, 34).At(Pin.TopRight, 2, 8).GameObject,
            slot.bonusFactorLabel = BonusFactorLabel.Build().At(Pin.TopLeft, 4, 10),
            slot.enhanceTag = BattleLook
                .Centered(Theme.OnPicture with { Color = Theme.GoldLight }, "強化可能")
                .Wide(130)
                .At(Pin.Bottom, 0, 66)
                .GameObject
        );
    }

    static Text Gain() => BattleLook.Centered(Theme.Raised with { Size = TextSize.Body }).Wide(124).At(Pin.Bottom, 0, 4);

    /// <param name="canEnhance">The experience pays a level in the dojo.</param>
    public void Initialize(StyleGrowth growth, bool hasEventAbility, bool canEnhance)
    {
        this.canEnhance = canEnhance;
        enhanceTag.SetActive(false);
        baseExp = growth.BeforeExp;
        // The gain is the difference of the totals: 1000 before and 1250 after give 250.
        addExp = growth.AfterExp - growth.BeforeExp;
        // Initialize may run again on the same slot, so the earlier figure is removed before a new
        // one is made.
        chara.Alive()?.GameObject.Destroy();
        factory.Initialize(Thumbnails.I.DotCharacterThumbnail144x176, ActorAction.WalkLeft);
        chara = factory.CreateWithMasterData(StyleContainer.Get(growth.Style.StyleId), charaTransform)?.At(Pin.Bottom);
        styleEventAbilityIcon.SetActive(hasEventAbility);
        bonusFactorLabel.SetFactorRate(growth.Factor);
        gainedText.Value = string.Format(CultureInfo.InvariantCulture, GAIN, addExp.Grouped());
        // Draws the starting state. With a gain of 0 the final text is visible at once, since
        // nothing is left to flow.
        Show(0);
    }

    public IEnumerator Play()
    {
        yield return ResultGauge.Run(Show, this);
        enhanceTag.SetActive(canEnhance);
        chara?.UICharacter.PlayAnimation(ActorAction.StatusUp, isForce: true);
    }

    void Show(float rate)
    {
        // Rounded up, so a small rate already moves a point. With a base of 1000 and a gain of
        // 250, a rate of 0.25 gives 62.5, hence 63: the total reads 1063 and 187 are left. At rate
        // 1 the remainder is 0 and the gained text takes over.
        int shown = (int)MathF.Ceiling(rate * addExp);
        baseText.Value = (baseExp + shown).Grouped();
        addText.SetStrings((addExp - shown).Grouped());
        addText.Show(shown < addExp);
        gainedText.Show(shown == addExp);
    }
}
