using Orvane.Home;
using Orvane.Manager;
using Orvane.UI;
using R3;

namespace Orvane;

/// <summary>The bar at the bottom of the menus: a tab for each feature, and the back button. It observes the current view and pane.</summary>
public sealed partial class Footer : Component
{
    public enum ButtonType
    {
        Home = 0,
        Party = 1,
        Dojo = 2,
        Smith = 3,
        Gacha = 4,
        Shop = 5,
        Max = 6,
        None = 7,
    }

    public enum Mode
    {
        None = 0,
        Up = 1,
        Down = 2,
        Home = 3,
    }

    /// <summary>The view of each tab, in tab order.</summary>
    static readonly Type[] views =
    [
        typeof(HomeView),
        typeof(Party.PartyView),
        typeof(Dojo.DojoView),
        typeof(Smith.SmithView),
        typeof(Gacha.GachaView),
        typeof(Shop.ShopView),
    ];

    [Inject]
    ViewManager viewManager = null!;

    [Inject]
    DialogManager dialogManager = null!;

    [Inject]
    UnlockEffectCommonFactory unlockEffectFactory = null!;

    public FooterSwitch slideSwitch = null!;
    public StandardButton backButton = null!;
    public GameObject blockMask = null!;
    public ScreenCover changeCover = null!;
    public FooterButton[] buttons = [];

    readonly SerialDisposable paneObserver = new();
    readonly List<UnlockEffect> unlockEffects = [];
    ButtonType currentButtonType = ButtonType.None,
        tapped = ButtonType.None;

    public FooterSwitch SlideSwitch => slideSwitch;

    public static Type ViewOf(ButtonType type) => views[(int)type];

    public GameObject GetButtonObject(ButtonType type) => buttons[(int)type].GameObject;

    public GameObject GetBackButtonObject() => backButton.GameObject;

    protected override void OnStarted()
    {
        for (var type = ButtonType.Home; type < ButtonType.Max; type++)
            WireTab(type);
        buttons[(int)ButtonType.Smith].lockButton!.OnClick(dialogManager.TellSmithyOpener);
        slideSwitch.Initialize(
            () =>
            {
                In();
                StartUnlockAnimation();
            },
            () => Out(null),
            true
        );
        backButton.OnClick(BackActionManager.I.Back, "se_cancel");
        SetToggle(ButtonType.None);
        paneObserver.AddTo(this);
        viewManager
            .Watch(static manager => manager.CurrentView)
            .Subscribe(view =>
            {
                if (view.IsAlive())
                    LockButtons();
            })
            .AddTo(this);
        viewManager
            .Watch(static manager => manager.CurrentView)
            .Subscribe(view =>
            {
                if (!view.IsAlive())
                    return;
                if (view.PaneManager is { } panes)
                    paneObserver.Disposable = panes
                        .Watch(static manager => manager.CurrentPane)
                        .Subscribe(pane =>
                        {
                            if (pane.IsAlive())
                                ChangeMode(pane.FooterMode);
                        });
                else
                    ChangeMode(view.FooterMode);
                SetButtonType(view.GetType());
            })
            .AddTo(this);
    }

    void WireTab(ButtonType type)
    {
        var tab = buttons[(int)type];
        void Change()
        {
            // All tabs can be tapped while the bar still moves. Of two taps the later one counts.
            if (tapped != type)
                return;
            changeCover.Set(false);
            OnButtonClicked(type);
        }
        tab.OnClick(() =>
        {
            tapped = type;
            if (type == ButtonType.Home)
            {
                bool wasLeaving = changeCover.GameObject.IsActive;
                Change();
                // The town's buttons have gone aside for the tab before. If it is the town that stays, nothing else brings them back.
                if (wasLeaving && viewManager.StartedView?.PaneManager?.StartedPane is { } stayed)
                    ChangeMode(stayed.FooterMode);
                return;
            }
            changeCover.Set(true);
            if (currentButtonType == type)
                Out(Change);
            else
                AllIn(Change);
        });
    }

    void OnButtonClicked(ButtonType type)
    {
        var overlay = type == ButtonType.Home ? viewManager.CurrentView?.OverlayToHome : null;
        viewManager.ChangeView(new ViewInfo(ViewOf(type)), overlay ?? LoadingType.Freeze);
    }

    void SetButtonType(Type view)
    {
        int at = Array.IndexOf(views, view);
        currentButtonType = at < 0 ? ButtonType.None : (ButtonType)at;
        ShowCurrent();
    }

    public void ResetHomeViewType()
    {
        currentButtonType = ButtonType.Home;
        ShowCurrent();
    }

    /// <summary>The current view's tab is highlighted and returns to the view's initial pane.</summary>
    void ShowCurrent()
    {
        for (int i = 0; i < buttons.Length; i++)
            buttons[i].Show((int)currentButtonType == i);
    }

    public void SetToggle(ButtonType type)
    {
        for (int i = 0; i < buttons.Length; i++)
            buttons[i].Toggle((int)type == i);
    }

    public void SetInteractable(bool isInteractable) => blockMask.SetActive(!isInteractable);

    public void ChangeMode(Mode mode)
    {
        GameObject.SetActive(true);
        switch (mode)
        {
            case Mode.None:
                GameObject.SetActive(false);
                break;
            case Mode.Up:
                InDefault();
                break;
            case Mode.Down:
                OutDefault();
                break;
            case Mode.Home:
                SlideDefault();
                break;
        }
    }
}
