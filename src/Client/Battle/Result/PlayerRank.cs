using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.UI;
using IEnumerator = System.Collections.IEnumerator;

namespace Orvane.Battle;

/// <summary>The player's rank with its gauge, which fills by the experience won.</summary>
public sealed class PlayerRank : Component
{
    /// <summary>What is left to flow into the gauge; then the whole gain takes its place.</summary>
    public Text addRankPt = null!;
    public Text rank = null!,
        gainedRankPt = null!;
    public Gauge rankGauge = null!;
    public RichTextFormat oddExp = null!;
    public BonusFactorLabel bonusFactorLabel = null!;

    int beforeExp,
        afterExp;

    public bool IsLevelUp => GetLevel(afterExp) > GetLevel(beforeExp);

    internal static PlayerRank Build()
    {
        var view = Stack.Free("").High(104).As<PlayerRank>();
        var seal = Skin.RankSeal.Make(
            BattleLook.Centered(Theme.Small, "ランク").Wide(70).At(Pin.Center, 0, 20),
            view.rank = BattleLook.Centered(Theme.Title).Wide(76).At(Pin.Center, 0, -12)
        );
        return view.With(
            seal.Sized(104, 104).At(Pin.Left),
            Label.Remark("ランク経験値").Wide(140).At(Pin.TopLeft, 124, 6),
            view.bonusFactorLabel = BonusFactorLabel.Build().At(Pin.TopLeft, 270, 6),
            view.addRankPt = Label.Of(Theme.Raised, "", TextAlignment.MiddleRight).At(Pin.TopRight, 6),
            view.gainedRankPt = Label.Of(Theme.Raised, "", TextAlignment.MiddleRight).At(Pin.TopRight, 6),
            view.rankGauge = Gauge.Make(Theme.Gold).Filling(120, 36, 0, 40),
            view.oddExp = Label
                .Of(Theme.Remark, "", TextAlignment.MiddleRight)
                .Wide(400)
                .At(Pin.BottomRight, 6, 2)
                .Formatted("次のランクまで {0}")
        );
    }

    public static int GetLevel(int exp) => Model.Levels.OfPlayer(exp, PlayerExpTableContainer.Array);

    public void Initialize(PlayerGrowth growth)
    {
        beforeExp = growth.BeforeExp;
        afterExp = growth.AfterExp;
        bonusFactorLabel.SetFactorRate(growth.Factor);
        gainedRankPt.Value = $"+{(afterExp - beforeExp).Grouped()}";
        Show(0);
    }

    public IEnumerator Play() => ResultGauge.Run(Show, this);

    void Show(float rate)
    {
        int now = beforeExp + (int)(rate * (afterExp - beforeExp)),
            level = GetLevel(now),
            from = PlayerExpTableContainer.Get(level)!.exp;
        int? next = PlayerExpTableContainer.Get(level + 1)?.exp;
        rank.Value = level.ToString();
        addRankPt.Value = $"+{(afterExp - now).Grouped()}";
        addRankPt.Show(now < afterExp);
        gainedRankPt.Show(now == afterExp);
        rankGauge.Value = (float)(now - from) / (next - from) ?? 1;
        oddExp.SetStrings((next - now)?.Grouped() ?? (IsLevelUp ? "-" : "0"));
    }
}

/// <summary>A new rank, with the stamina that it brings.</summary>
[DialogManifest("Battle/BattleRankUpDialog")]
public sealed class BattleRankUpDialog : DialogBase<BattleRankUpDialog, BattleRankUpDialog.Argument>
{
    public sealed record Argument(PlayerGrowth PlayerGrowth, Action? OnClose = null);

    public Text emblem = null!,
        beforeRank = null!,
        afterRank = null!,
        beforeStamina = null!,
        afterStamina = null!,
        beforeStaminaMax = null!,
        afterStaminaMax = null!;
    public StandardButton okButton = null!;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<BattleRankUpDialog>("ランクアップ！", d =>
            [
                Stack
                    .Free(
                        "Emblem",
                        Skin.Rays.Make()
                            .Tinted(Theme.Gold)
                            .Sized(340, 340)
                            .Animated(new Clip("Turn").Turn("", (0, 0), (6, -90)), isLoop: true),
                        Skin.RankSeal.Make(d.emblem = BattleLook.Centered(Theme.Title with { Size = TextSize.Giant }).Filling(20, 0, 20))
                            .Sized(156, 156)
                    )
                    .High(200),
                Frame.Inset(
                    Row.BeforeAfter("ランク", out d.beforeRank, out d.afterRank),
                    Row.BeforeAfter("スタミナ", out d.beforeStamina, out d.afterStamina),
                    Row.BeforeAfter("スタミナ上限", out d.beforeStaminaMax, out d.afterStaminaMax)
                ),
                d.okButton = Buttons.Main("OK"),
            ]
        );

    public override bool ClosableOnBackgroundTouch => true;

    protected override void DialogPrepare(Argument argument)
    {
        var growth = argument.PlayerGrowth;
        beforeRank.Value = $"{PlayerRank.GetLevel(growth.BeforeExp)}";
        emblem.Value = afterRank.Value = $"{PlayerRank.GetLevel(growth.AfterExp)}";
        beforeStamina.Value = $"{growth.BeforeStamina}";
        afterStamina.Value = $"{growth.AfterStamina}";
        beforeStaminaMax.Value = $"{growth.BeforeMaxStamina}";
        afterStaminaMax.Value = $"{growth.AfterMaxStamina}";
    }

    protected override void DialogStart() => okButton.OnClick(Close);

    protected override void OnClosed() => Arg.OnClose?.Invoke();

    public override void PrepareArgumentForDebug(Action<Argument> callback) =>
        callback(
            new(
                new()
                {
                    AfterExp = PlayerExpTableContainer.Array[1].exp,
                    BeforeStamina = 45,
                    AfterStamina = 96,
                    BeforeMaxStamina = 50,
                    AfterMaxStamina = 51,
                }
            )
        );
}
