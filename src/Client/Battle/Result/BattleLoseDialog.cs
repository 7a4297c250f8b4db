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

        /// <summary>Somebody of the party has the experience for a level: the dojo is then offered below the advice, too.</summary>
        public bool canEnhanceStyle;

        /// <summary>He had announced his chains, which auto doesn't heed.</summary>
        public bool isAgainstBoss;
    }

    public StandardButton closeButton = null!,
        gachaButton = null!,
        styleEnhanceButton = null!,
        equipEnhanceButton = null!,
        spendExpButton = null!;
    public GameObject bossAdvice = null!,
        tips = null!,
        equipTip = null!,
        buttons = null!;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<BattleLoseDialog>(
            "敗北",
            d =>
                [
                    Label.Body("力及ばず、全滅してしまいました。\n準備を整えて、もう一度挑みましょう。"),
                    d.bossAdvice = Label
                        .Body("ボスの「次は」が出たら、手当てか総攻撃を。\nオートの手当ては、倒れかけてからです。")
                        .GameObject,
                    d.tips = Stack
                        .Column(
                            Theme.Gap,
                            Frame.Inset(
                                Way(Skin.Arena, "弱点を突こう", "「弱」の付いた属性の技は大ダメージ"),
                                Way(Skin.People, "ねらいと技は、助言どおりに", "仲間の助言は、次も戦いの前に聞けます"),
                                d.equipTip = Way(Skin.Equipment, "装備を確かめよう", "手に入れた武器と防具は編成で装備").GameObject
                            ),
                            Row.Item(
                                out d.spendExpButton,
                                Way(Skin.Dojo, "スタイル強化", "道場へ。ためたEXPでレベルが上がります").Growing()
                            )
                        )
                        .GameObject,
                    d.buttons = Stack
                        .Column(
                            Theme.Gap,
                            Row.Item(out d.equipEnhanceButton, Way(Skin.Smith, "装備強化", "鍛えた武器と防具は、総合力より効く").Growing()),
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
        bossAdvice.SetActive(argument.isAgainstBoss);
        tips.SetActive(argument.showTips);
        buttons.SetActive(!argument.showTips);
        equipTip.SetActive(!argument.canEnhanceStyle);
        spendExpButton.Show(argument.canEnhanceStyle);
        equipEnhanceButton.Show(PlayerSetting.I.UnlockSetting.BlacksmithStrengthenUnlocked);
    }

    protected override void DialogStart()
    {
        closeButton.OnClick(() => this.Answer(Arg.onClose));
        gachaButton.OnClick(() => this.Answer(Arg.onGacha));
        styleEnhanceButton.OnClick(() => this.Answer(Arg.onStyle));
        spendExpButton.OnClick(() => this.Answer(Arg.onStyle));
        equipEnhanceButton.OnClick(() => this.Answer(Arg.onEquip));
    }

    public override void PrepareArgumentForDebug(Action<Argument> callback) => callback(new());
}
