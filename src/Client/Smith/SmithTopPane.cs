/*
 * Lays out the smithy's entry pane, a navigator character above four buttons, and leads to the
 * pane of the chosen service. Build fills the fields while it creates the layout, PanePrepare sets
 * the navigator up, and PaneStart binds the buttons. Enhancing and evolving share one selection
 * pane and differ by the SelectType given to it; selling and composing have panes of their own.
 */
using Orvane.Flux;
using Orvane.UI;

namespace Orvane.Smith;

using SelectType = SmithEquipmentSelectPane.SelectType;

/// <summary>The smith and the menu of his four services.</summary>
[PaneManifest(nameof(SmithTopPane), "Smith")]
public sealed class SmithTopPane : PaneBase<SmithTopPane>
{
    [Inject]
    SmithAction smithAction = null!;

    [Inject]
    SmithStore smithStore = null!;

    public NavigatorController navigatorController = null!;
    public StandardButton strengThenButton = null!,
        evolutionButton = null!,
        sellButton = null!,
        materialComposeButton = null!;

    public override Header.Mode HeaderMode => Header.Mode.Full;
    public override PaneConstant.PaneType PaneType => PaneConstant.PaneType.SMITH_TOP;

    internal static GameObject Build() =>
        Screens.Page<SmithTopPane>(p =>
            [
                Stack.Space(),
                p.navigatorController = NavigatorController.Build(NavigatorController.NavigatorType.Smith),
                Hall.Menu(
                    p.strengThenButton = Hall.Button(Skin.Smith, "装備強化", "武器や防具を鍛える"),
                    p.evolutionButton = Hall.Button(Skin.Star, "装備進化", "Lv.5の装備を打ち直す"),
                    p.sellButton = Hall.Button(Skin.Aurum, "装備売却", "オーラムに換える"),
                    p.materialComposeButton = Hall.Button(Skin.Compose, "素材合成", "上位の進化素材を作る")
                ),
            ]
        );

    protected override void PanePrepare()
    {
        // The flag is read before the action is called with false; in the other order the
        // navigator could miss the first view of a visit. SmithView calls the same action with
        // true when a visit begins and ends.
        navigatorController.Initialize(smithStore.isFirstTopView.Value);
        smithAction.ChangeFirstViewState(false);
    }

    /// <summary>
    /// True only once both the navigator's cue sheet is loaded and its actor exists.
    /// </summary>
    public override bool PaneStartDelegate() => navigatorController.IsCueSheetLoaded && navigatorController.IsActorCreated;

    public override void PaneStart()
    {
        // PaneManager is read at the touch, not when the handler is bound.
        strengThenButton.OnClick(() => SmithEquipmentSelectPane.Open(PaneManager!, SelectType.Enhance));
        evolutionButton.OnClick(() => SmithEquipmentSelectPane.Open(PaneManager!, SelectType.Evolve));
        sellButton.OnClick(() => PaneManager!.ChangePane<SmithSellEquipmentSelectPane>());
        materialComposeButton.OnClick(() => PaneManager!.ChangePane<SmithCompositionTopSelectPane>());
    }

    public override void OnPaneFinished() => navigatorController.InvokedTransition();
}
