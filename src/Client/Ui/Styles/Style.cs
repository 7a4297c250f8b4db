/*
 * Shows a style's illustration and lets a button lift it over the dialog. A press hands the image
 * to the current dialog, starts its animation and waits for a tap; the tap, or a new Initialize
 * while it is lifted, brings it back under this component. The field tap holds the one
 * subscription of that wait.
 */
using Orvane.Manager;
using R3;

namespace Orvane.UI.Styles.StyleDetail;

/// <summary>One style's illustration inside a dialog. Its button lifts it in front of the whole dialog, until it is tapped.</summary>
public sealed class Style : Component
{
    [Inject]
    DialogManager dialogManager = null!;

    public StandardButton zoomButton = null!;
    public TabSynchronizer tabSynchronizer = null!;
    public StyleImage styleImage = null!;

    readonly SerialDisposable tap = new();

    /// <param name="tabs">The tabs that turn together with those of other styles.</param>
    public static Style Build(params Tab[] tabs)
    {
        var style = Stack.Free(nameof(Style)).Sized(Canvas.Width, Canvas.Height).GameObject.Add<Style>();
        style.tabSynchronizer = style.GameObject.Add<TabSynchronizer>();
        style.tabSynchronizer.tabs = tabs;
        return style.With(
            style.styleImage = StyleImage.Build(),
            style.zoomButton = StyleImage.ZoomButton().At(Pin.TopLeft, 16, 16).Named(nameof(zoomButton))
        );
    }

    protected override void OnCreated() =>
        zoomButton.OnClick(() =>
        {
            ZoomStyleImage();
            StartObserveStyleImage();
        });

    public void Initialize(Model.Master.Style master, ISubject<int> tabSubject)
    {
        tabSynchronizer.Initialize(tabSubject);
        if (styleImage.Transform.Parent != Transform)
            ResetStyleImage();
        styleImage.Initialize(master);
    }

    public void ZoomStyleImage()
    {
        // With no current dialog the image stays where it is and just animates.
        dialogManager.CurrentDialog?.With(styleImage);
        styleImage.StartAnimation();
    }

    /// <summary>
    /// A second call ends the earlier subscription, as a SerialDisposable holds only one.
    /// </summary>
    public void StartObserveStyleImage() => tap.Disposable = styleImage.OnClickAsObservable().Subscribe(_ => ResetStyleImage());

    public void ResetStyleImage()
    {
        tap.Disposable = null;
        styleImage.StopAnimation();
        this.With(styleImage);
        // Build puts the image before the button; the first place again keeps it beneath, so that
        // the button stays visible and can be pressed.
        styleImage.Transform.SetAsFirstSibling();
    }

    protected override void OnDestroyed() => tap.Dispose();
}
