/*
 * Shows the menu opened during a battle, with a card for each combatant not yet dead and buttons
 * to close or retire. Parts makes one card of each kind as a pattern, and DialogPrepare clones and
 * fills these for the allies and enemies in the field. Ally figures load on their own, so
 * DialogStartDelegate holds back until they are ready, and DialogStart then wires the buttons.
 * OnClosed empties the lists for the next opening. The cards share a base class that shows the
 * name, the state icons and the tap.
 */
using System.Numerics;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.UI;
using static Orvane.Battle.BattleConstant;
using Enemy = Orvane.Model.Api.Enemy;
using StateDetail = Orvane.StateDetailExtension.StateDetail;

namespace Orvane.Battle;

/// <summary>The battle's menu: everybody who is still in the battle, each leading to their details, and the way to retire.</summary>
[DialogManifest("Battle/BattleMenuDialog")]
public sealed class BattleMenuDialog : DialogBase<BattleMenuDialog, BattleMenuDialog.Argument>
{
    public sealed record Argument(Action? onClose = null, Action? onRetire = null);

    /// <summary>Who lies is wider than a card.</summary>
    const float LYING_SCALE = 0.85f;

    [Inject]
    DotStyleThumbnailFactory dotStyleThumbnailFactory = null!;

    public StandardButton closeButton = null!,
        retireButton = null!;
    /// <summary>
    /// Patterns that DialogPrepare clones. They are not among the parts laid out in the dialog, so
    /// only their clones are seen.
    /// </summary>
    public BattleCharaInfoListObject charaListObject = null!;
    public BattleEnemyInfoListObject enemyListObject = null!;
    public Transform charaList = null!,
        enemyList = null!;

    /// <summary>
    /// The figures whose loading the dialog waits for, each with its petrified state. Filled by
    /// AddFigure, read by DialogStartDelegate and emptied by OnClosed.
    /// </summary>
    readonly List<(CharacterActor Figure, bool IsStone)> figures = [];

    [Template]
    static GameObject Build() => Frame.Dialog<BattleMenuDialog>("メニュー", Parts, width: 704);

    static UiPart[] Parts(BattleMenuDialog d)
    {
        d.charaListObject = BattleCharaInfoListObject.Build();
        d.enemyListObject = BattleEnemyInfoListObject.Build();
        return
        [
            Stack.Column(Theme.NarrowGap, Label.Heading("味方"), d.charaList = Stack.Row(4).Named("Allies").Transform),
            Stack.Column(Theme.NarrowGap, Label.Heading("敵"), d.enemyList = Stack.Column(4).Named("Enemies").Transform),
            Stack.Shared(Theme.WideGap, d.retireButton = Buttons.Danger("リタイア"), d.closeButton = Buttons.Main("閉じる")),
        ];
    }

    public override bool ClosableOnBackgroundTouch => false;

    /// <summary>The back key passes to the battle view, which asks whether to retire.</summary>
    public override Action? OnBack() => null;

    protected override void DialogPrepare(Argument argument)
    {
        var field = BattleCharaManager.I;
        foreach (var ally in field.Characters.Where(ally => !ally.IsDead))
        {
            var row = GameObject.Instantiate(charaListObject, charaList.GameObject);
            // The tap captures this ally, so each card opens the details of its own actor.
            row.Setup(ally.AllyData, () => field.OpenInfo(ally));
            AddFigure(ally, row.thumbnailParent);
        }
        foreach (var enemy in field.Enemies.Where(enemy => !enemy.IsDead))
            GameObject.Instantiate(enemyListObject, enemyList.GameObject).Setup(enemy.EnemyData, () => field.OpenInfo(enemy));
    }

    void AddFigure(BattleCharacterActor ally, Transform place)
    {
        // Breakdown is asked first, so an ally for whom both tests hold is shown lying, not
        // kneeling.
        var pose =
            ally.IsBreakDown() ? ActorAction.Dead
            : ally.IsKneelDown() ? ActorAction.Dying
            : ActorAction.StopLeft;
        // Sets the size and pose that the creation below uses, so it has to run again for each
        // ally.
        dotStyleThumbnailFactory.Initialize(Thumbnails.I.DotCharacterThumbnail192x224, pose);
        // Without a thumbnail the card stays, just without a figure, and nothing is added that the
        // dialog would wait for.
        if (dotStyleThumbnailFactory.CreateWithMasterData(StyleContainer.Get(ally.AllyData.Style.StyleId), place) is not { } thumbnail)
            return;
        if (pose == ActorAction.Dead)
            thumbnail.UICharacter.Transform.LocalScale *= new Vector3(LYING_SCALE);
        figures.Add((thumbnail.At(Pin.Bottom).UICharacter.actor, ally.IsStatus(StateDetail.Sekika)));
    }

    /// <summary>
    /// Gives true only when each figure is loaded, and at once when there are none. After a false
    /// it may be called again: figures already done just get the same value once more.
    /// </summary>
    protected override bool DialogStartDelegate()
    {
        foreach (var (figure, isStone) in figures)
        {
            if (!figure.IsLoaded)
                return false;
            // Reached only after the load check, since the image and its material are taken as
            // present here. 1 turns a petrified ally grey, and 0 sets the others back to colour.
            figure.image!.Material!.Set("_GrayOut", isStone ? 1 : 0);
        }
        return true;
    }

    protected override void DialogStart()
    {
        closeButton.OnClick(() => this.Answer(Arg.onClose), "se_cancel");
        retireButton.OnClick(() => this.Answer(Arg.onRetire));
    }

    /// <summary>
    /// Without this the next opening would add its cards to the old ones and wait for figures that
    /// are already destroyed.
    /// </summary>
    protected override void OnClosed()
    {
        figures.Clear();
        charaList.DestroyChildren();
        enemyList.DestroyChildren();
    }

    public override void PrepareArgumentForDebug(Action<Argument> callback) => callback(new());
}

/// <summary>A card of the menu that leads to a combatant's details, with the icons of what works on it.</summary>
public abstract class BattleInfoListObject : Component
{
    public Text nameText = null!;
    public Image[] abnormalStateImages = [];
    public Text noAbnormalStateText = null!;

    /// <summary>
    /// A null list of effects counts like an empty one: both bring up the text saying that nothing
    /// has changed.
    /// </summary>
    protected void Setup(string name, List<int>? specialEffectIds, Action callback)
    {
        nameText.Value = name;
        abnormalStateImages.ShowStates(specialEffectIds);
        noAbnormalStateText.Show(specialEffectIds is not { Count: > 0 });
        Need<StandardButton>().OnClick(callback);
    }

    /// <summary>
    /// Makes the frame and the text for no changes, but only sizes that text. The caller has to
    /// place it and to create the name and the state icons, which Setup relies on.
    /// </summary>
    protected static T Card<T>(float width, float height)
        where T : BattleInfoListObject, new()
    {
        var card = Buttons.Make(Skin.Row, Skin.RowPressed, null, 0).Sized(width, height).As<T>();
        card.noAbnormalStateText = BattleLook.Centered(Theme.Remark with { Size = TextSize.Tiny }, "変化なし").Sized(120, 28);
        return card;
    }
}

/// <summary>An ally in the menu.</summary>
public sealed class BattleCharaInfoListObject : BattleInfoListObject
{
    const int LOW_LP = 2;

    public Transform thumbnailParent = null!;
    public RichTextColoredNumber hpText = null!,
        lpText = null!;
    public Text bpText = null!;

    internal static BattleCharaInfoListObject Build()
    {
        // The state icons and the text for no changes sit at nearly the same spot at the bottom.
        // They don't collide, as the text is hidden once there is an effect.
        var card = Card<BattleCharaInfoListObject>(123, 364);
        var lines = Stack.Column(
            0,
            card.nameText = BattleLook.Centered(Theme.Heading with { Size = TextSize.Small }).High(34),
            Line("HP", card.hpText = InfoParts.Number(TextSize.Small)),
            Line("LP", card.lpText = InfoParts.Number(TextSize.Small)),
            Line("BP", card.bpText = Label.Of(Theme.Number with { Size = TextSize.Small }, "", TextAlignment.MiddleRight))
        );
        return card.With(
            card.thumbnailParent = Stack.Free("Figure").Sized(120, 170).At(Pin.Top, 0, 12).Untouchable(),
            lines.Wide(101).At(Pin.Top, 0, 186),
            BattleLook.StateIcons(4, 26, TextAlignment.MiddleCenter, out card.abnormalStateImages).At(Pin.Bottom, 0, 20),
            card.noAbnormalStateText.At(Pin.Bottom, 0, 18)
        );

        static RowLayout Line(string caption, Component value) =>
            Stack.Row(0, Label.Of(Theme.Remark with { Size = TextSize.Tiny }, caption).Wide(32), value.Wide(0).Growing());
    }

    public void Setup(Ally ally, Action callback)
    {
        Setup(ally.Name, ally.SpecialEffectIds, callback);
        // The cast drops the fraction of the border: a product of 249.75 gives 249.
        hpText.Show(ally.Hp, border: (int)(ally.MaxHp * DYING_BORDER));
        lpText.Show(ally.Lp, border: LOW_LP);
        bpText.Value = ally.Bp.ToString();
    }
}

/// <summary>An enemy in the menu.</summary>
public sealed class BattleEnemyInfoListObject : BattleInfoListObject
{
    internal static BattleEnemyInfoListObject Build()
    {
        var card = Card<BattleEnemyInfoListObject>(632, 66);
        return card.With(
            card.nameText = Label.Heading().Sized(300, 40).At(Pin.Left, 22, 3),
            BattleLook.StateIcons(6, 36, TextAlignment.MiddleRight, out card.abnormalStateImages).At(Pin.Right, 66, 3),
            card.noAbnormalStateText.At(Pin.Right, 76, 3),
            Skin.Information.Make().Sized(40, 40).At(Pin.Right, 16, 3)
        );
    }

    /// <summary>
    /// Passes on to the base Setup with the name and effects only, so the menu shows no HP for
    /// enemies.
    /// </summary>
    public void Setup(Enemy enemy, Action callback) => Setup(enemy.Name, enemy.SpecialEffectIds, callback);
}
