using Orvane.Help;
using Orvane.Manager;
using Orvane.Model.Master;
using Orvane.UI;
using R3;

namespace Orvane;

/// <summary>The bar at the top of the menus: currencies, the screen's title, its notice and its help. It observes the current view and pane.</summary>
public sealed partial class Header : Component
{
    public enum Mode
    {
        None = 0,
        Full = 1,
        Resource = 2,
        Title = 3,
    }

    /// <summary>Fully shown, title only, or hidden.</summary>
    public enum State
    {
        Lower = 0,
        Middle = 1,
        Upper = 2,
    }

    [Inject]
    ViewManager viewManager = null!;

    [Inject]
    DialogManager dialogManager = null!;

    public RectTransform slideRect = null!;
    public HeaderPlayerResource resource = null!;
    public HeaderTitle title = null!;
    public HeaderMarquee marquee = null!;
    public StandardButton help = null!;
    public GameObject blockMaskObject = null!;

    readonly SerialDisposable paneObserver = new();
    Animator animator = null!;
    State state = State.Lower;
    Mode mode = Mode.Resource;

    public GameObject HelpButtonObject => help.GameObject;

    protected override void OnStarted()
    {
        animator = Need<Animator>();
        paneObserver.AddTo(this);
        viewManager
            .Watch(static manager => manager.CurrentView)
            .Subscribe(view =>
            {
                if (!view.IsAlive())
                    return;
                if (view.PaneManager is { } panes)
                {
                    Follow(panes);
                    return;
                }
                paneObserver.Disposable = null;
                ChangeMode(view.HeaderMode);
                Tell(PaneConstant.PaneType.NONE);
            })
            .AddTo(this);
    }

    void Follow(PaneManager panes) =>
        paneObserver.Disposable = panes
            .Watch(static manager => manager.CurrentPane)
            .Subscribe(pane =>
            {
                if (!pane.IsAlive())
                    return;
                ChangeMode(pane.HeaderMode);
                Tell(pane.PaneType);
            });

    /// <summary>The title, notice and help of the current screen.</summary>
    internal void Tell(PaneConstant.PaneType pane)
    {
        var data = HeaderConstant.Get((int)pane)
            ?? throw new InvalidOperationException(
                $"{pane} has no title. Add one to {nameof(HeaderConstant)}.{nameof(HeaderConstant.HeaderMaster)}."
            );
        title.SetText(data.titleName);
        var notice = MarqueeContainer.Get(data.marqueeId);
        marquee.GameObject.SetActive(notice != null);
        marquee.SetMessage(notice?.text ?? "");
        ChangeHelpButtonStatus(ScreenInHelpContainer.Get(data.helpId));
    }

    public void ChangeMode(Mode mode)
    {
        this.mode = mode;
        if (mode is < Mode.None or > Mode.Title)
            return;
        slideRect.GameObject.SetActive(mode != Mode.None);
        if (mode == Mode.None)
            return;
        resource.GameObject.SetActive(mode != Mode.Title);
        title.GameObject.SetActive(mode != Mode.Resource);
        marquee.GameObject.SetActive(mode != Mode.Resource);
        Show();
    }

    public void Show()
    {
        if (mode is Mode.Full or Mode.Resource)
            MoveTo(State.Lower);
        else if (mode == Mode.Title)
            MoveTo(State.Middle);
    }

    public void Hide()
    {
        if (mode != Mode.None)
            MoveTo(State.Upper);
    }

    void MoveTo(State next)
    {
        if (state == next)
            return;
        state = next;
        animator.SetTrigger("To" + next);
    }

    public void SetInteractable(bool isInteractable) => blockMaskObject.SetActive(!isInteractable);

    void ChangeHelpButtonStatus(ScreenInHelp? row)
    {
        help.GameObject.SetActive(row != null);
        if (row == null)
            return;
        var argument = new HelpDialogBase.Argument { title = row.title, helpIds = Tuple.Create(row.id, row.banners) };
        help.OnClick(() => HelpDialogHelper.OpenHelpDialogBySize(dialogManager, argument, row.size));
    }
}
