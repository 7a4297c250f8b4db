using Orvane.UI;

namespace Orvane.Battle;

/// <summary>After a loss: back to the quests, or straight to a place that makes the party stronger.</summary>
[DialogManifest("Battle/BattleLoseDialog")]
public sealed class BattleLoseDialog : DialogBase<BattleLoseDialog, BattleLoseDialog.Argument>
{
    public sealed class Argument
    {
        public Action? onClose,
            onGacha,
            onStyle,
            onEquip;

        /// <summary>Advice for beginners, in place of the three ways.</summary>
        public bool showTips;
    }

    public StandardButton closeButton = null!,
        gachaButton = null!,
        styleEnhanceButton = null!,
        equipEnhanceButton = null!;
    public GameObject tips = null!,
        buttons = null!;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<BattleLoseDialog>(
            "敗北",
            d =>
                [
                    Label.Body("力及ばず、全滅してしまいました。\n準備を整えて、もう一度挑みましょう。"),
                    d.tips = Frame
                        .Inset(
                            Way(Skin.Arena, "弱点を突こう", "「弱」の付いた属性の技は大ダメージ"),
                            Way(Skin.People, "ねらいと技を選ぼう", "オートを切って、仲間の助言どおりに"),
                            Way(Skin.Equipment, "装備を確かめよう", "手に入れた武器と防具は編成で装備")
                        )
                        .GameObject,
                    d.buttons = Stack
                        .Column(
                            Theme.Gap,
                            Row.Item(out d.equipEnhanceButton, Way(Skin.Smith, "装備強化", "鍛えた武器は、総合力の数字より効く").Growing()),
                            Row.Item(out d.styleEnhanceButton, Way(Skin.Dojo, "スタイル強化", "道場でレベルを上げる").Growing()),
                            Row.Item(out d.gachaButton, Way(Skin.Summon, "ガチャ", "新しいスタイルを仲間にする").Growing())
                        )
                        .GameObject,
                    d.closeButton = Buttons.Plain("閉じる"),
                ],
            animation: DialogMotions.Lose
        );

    static RowLayout Way(SkinPiece icon, string title, string remark) =>
        Stack
            .Across(Theme.WideGap, icon.Make().Sized(56, 56), Stack.Column(0, Label.Heading(title), Label.Remark(remark)).Growing())
            .High(84);

    public override bool ClosableOnBackgroundTouch => true;

    /// <summary>Only the buttons end it.</summary>
    public override Action? OnBack() => null;

    protected override void DialogPrepare(Argument argument)
    {
        tips.SetActive(argument.showTips);
        buttons.SetActive(!argument.showTips);
        equipEnhanceButton.Show(PlayerSetting.I.UnlockSetting.BlacksmithStrengthenUnlocked);
    }

    protected override void DialogStart()
    {
        closeButton.OnClick(() => this.Answer(Arg.onClose));
        gachaButton.OnClick(() => this.Answer(Arg.onGacha));
        styleEnhanceButton.OnClick(() => this.Answer(Arg.onStyle));
        equipEnhanceButton.OnClick(() => this.Answer(Arg.onEquip));
    }

    public override void PrepareArgumentForDebug(Action<Argument> callback) => callback(new());
}
