/*
 * Scripts the two gacha screens of the tutorial as coroutines: remarks first, then a press on the
 * one button that leads on. TutorialGachaSequence chooses its branch by the current step, while
 * TutorialGachaResultSequence makes its button in SetUp and presses it by index in Sequence.
 * TutorialButtton must be set before either script runs.
 */
using System.Collections;
using Orvane.Gacha;
using Orvane.Title;
using static Orvane.Tutorial.TutorialSpeaker;

namespace Orvane.Tutorial;

/// <summary>The gacha's page: the first visit leads to the draw, the second back to the town.</summary>
public sealed class TutorialGachaSequence : TutorialSequenceBase
{
    /// <summary>The draw button.</summary>
    public GameObject TutorialButtton { get; set; } = null!;

    protected override int[] StyleIds => [Inventor.StyleId];

    protected override IEnumerator Sequence()
    {
        // Every step but GACHA_1 takes this way out, with no remarks.
        if (!TutorialProgress.IsTutorial(TutorialConstant.Sequence.GACHA_1))
        {
            yield return PressInPlaceOf(footer.GetBackButtonObject(), Unshade);
            yield break;
        }
        yield return Remark(Inventor, "ようこそ、わたしの工房へ。\nこの自慢の発明品、\nじっくり見ていってね。");
        yield return Remark(Inventor, "名づけて「カーテンコール機」！\n最初の一回はわたしのおごり。\nさあ、ためしてみて。");
        view.SetFloatingBox(false);
        TutorialButtton.Need<GachaButtonBase>().PlayNormalAnimation();
        yield return PressInPlaceOf(TutorialButtton, Unshade);
    }

    /// <summary>
    /// Handed to both presses as their action: it takes button 0 out of use and lifts the mask.
    /// </summary>
    void Unshade()
    {
        view.DisableButton(0);
        view.SetMask(false);
    }
}

/// <summary>Explains the draw's result, and leads back to the gacha's page.</summary>
public sealed class TutorialGachaResultSequence : TutorialSequenceBase
{
    /// <summary>The footer's back button.</summary>
    public GameObject TutorialButtton { get; set; } = null!;

    protected override int[] StyleIds => [Inventor.StyleId, Guide.StyleId];

    protected override IEnumerator SetUp()
    {
        yield return base.SetUp();
        // Index 0 is the Inventor, the first entry of StyleIds.
        view.SetupStyle(0, TutorialStyle.PositionType.OutRight);
        // The returned index is dropped, as Sequence counts on this button being number 0.
        view.CreateButton(TutorialButtton);
    }

    protected override IEnumerator Sequence()
    {
        yield return Wait(1);
        yield return Remark(Inventor, "この機械は拍手の力で、\n遠いお芝居の世界から\n戦える役者を呼びよせるの。");
        yield return Remark(Inventor, "ふふ、目がまんまるよ。\n仕組みはむずかしいけど\n使えばすぐに慣れるわ。");
        yield return Remark(Guide, "来てくれた仲間を\nさっそく編成しやしょう。");
        view.SetFloatingBox(false);
        yield return FadeInAndOut();
        yield return Press(0);
    }
}
