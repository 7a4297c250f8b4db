using System.Collections;
using R3;

namespace Orvane.Manager;

/// <summary>
/// The one stack of modal dialogs. Makes or reuses the dialog, stacks it over a blurred picture of the screen,
/// runs its life, and hands its result to whoever opened it.
/// </summary>
public sealed partial class DialogManager : IInitializable, IDisposable
{
    const int CLEANUP_INTERVAL = 1;

    [Inject]
    DialogFactory dialogFactory = null!;

    [Inject]
    ViewManager viewManager = null!;

    /// <summary>Open dialogs, closed ones kept for reuse, and those that wait for their deletion.</summary>
    readonly InsertableStack<DialogBase> dialogStack = [];
    readonly HashSet<DialogBase> initialising = [];
    readonly Dictionary<int, bool> dialogCanvasChildrenActiveList = [];
    readonly DialogBackdrop backdrop = new();
    IDisposable? cleanupObservable;
    int sortingOrder = SystemDefine.CANVAS_SORTING_LAYER;

    /// <summary>The newest dialog that neither closes nor waits for its deletion.</summary>
    public DialogBase? CurrentDialog => dialogStack.Find(dialog => dialog.IsAlive() && !dialog.IsClosing && !dialog.IsPendingToDelete);

    public void Initialize() =>
        cleanupObservable = Observable.Interval(TimeSpan.FromSeconds(CLEANUP_INTERVAL), FrameTimers.Unscaled).Subscribe(_ => Cleanup());

    public void OpenDialog<TDialog>()
        where TDialog : DialogBase => OpenDialog(new DialogInfo(typeof(TDialog)));

    public void OpenDialog<TDialog, TArgument>(TArgument argument)
        where TDialog : DialogBase => OpenDialog(new DialogInfo<TArgument>(typeof(TDialog), argument));

    /// <summary>Nothing opens until somebody subscribes, and each subscription opens a dialog of its own.</summary>
    public Observable<TReturn> OpenDialogAsObservable<TDialog, TArgument, TReturn>(TArgument argument)
        where TDialog : DialogBase => OpenDialogAsObservable<TReturn>(new DialogInfo<TArgument>(typeof(TDialog), argument));

    public Observable<TReturn> OpenDialogAsObservable<TReturn>(DialogInfo dialogInfo) =>
        new ColdStream<TReturn>(observer =>
        {
            if (OpenDialog(dialogInfo) is { } dialog)
                return dialog is IObservableDialog<TReturn> answering ? answering.OnReturnObservable().Forward(observer) : Disposable.Empty;
            observer.OnCompleted();
            return Disposable.Empty;
        });

    public DialogBase? OpenDialog(DialogInfo dialogInfo)
    {
        BackActionManager.I.Lock();
        if (LoadDialog(dialogInfo) is not { } dialog)
        {
            BackActionManager.I.Unlock();
            return null;
        }
        dialog.RunTied(OpenDialogInternal(dialog, dialogInfo));
        return dialog;
    }

    DialogBase? LoadDialog(DialogInfo dialogInfo)
    {
        DialogBase dialog;
        try
        {
            dialog = PopCacheDialog(dialogInfo.DialogType) ?? dialogFactory.Create(dialogInfo.DialogName);
        }
        catch (InvalidOperationException error)
        {
            Log.Error(dialogInfo.DialogType.Name, error);
            return null;
        }
        dialog.GameObject.SetActive(false);
        if (IsSystemDialog(dialog))
            LoadingViewManager.I.Adopt(dialog);
        else if (viewManager.CurrentView.IsAlive())
            dialog.GameObject.SetParent(viewManager.CurrentView.GameObject, false);
        sortingOrder++;
        if (dialog.Canvas is { } canvas)
            canvas.SortingOrder = sortingOrder;
        return dialog;
    }

    /// <summary>The oldest closed instance of the class.</summary>
    DialogBase? PopCacheDialog(Type type)
    {
        dialogStack.RemoveAll(dialog => !dialog.IsAlive());
        var cached = dialogStack.FindLast(dialog => dialog.GetType() == type && !dialog.GameObject.ActiveSelf && !dialog.IsPendingToDelete);
        if (cached != null)
            dialogStack.Remove(cached);
        return cached;
    }

    IEnumerator OpenDialogInternal(DialogBase dialog, DialogInfo dialogInfo)
    {
        dialogStack.Push(dialog);
        bool hasBackdrop = !dialogInfo.IsTransparent && !IsSystemDialog(dialog);
        if (hasBackdrop)
            backdrop.Capture(viewManager.CurrentView.Alive()?.PaneManager?.CurrentPane.Alive());
        dialog.Transform.SetAsLastSibling();
        dialog.GameObject.SetActive(true);
        SetCanvasChildrenActive(dialog, false);
        var guard = dialog.GameObject.GetOrAdd<ScreenTouch>();
        guard.Enabled = true;

        initialising.Add(dialog);
        yield return dialog.Initialize(dialogInfo, () => OnDialogClosed(dialog, hasBackdrop));
        initialising.Remove(dialog);

        guard.Enabled = false;
        SetCanvasChildrenActive(dialog, true);
        RegisterBackAction();
        SetMask(dialog);
        dialog.Open();
        yield return null;
        CheckCanvas();
    }

    /// <summary>Runs once per opening, also when the dialog was destroyed before it could close.</summary>
    void OnDialogClosed(DialogBase dialog, bool hasBackdrop)
    {
        initialising.Remove(dialog);
        if (dialog.IsAlive())
            dialog.GameObject.SetActive(false);
        RegisterBackAction();
        if (hasBackdrop)
            backdrop.StepBack();
        SetMask(null);
        CheckCanvas();
    }

    /// <summary>The key stays locked while any dialog still prepares.</summary>
    void RegisterBackAction()
    {
        BackActionManager.I.RegisterDialog(CurrentDialog);
        initialising.RemoveWhere(dialog => !dialog.IsAlive());
        if (initialising.Count == 0)
            BackActionManager.I.Unlock();
    }

    void SetMask(DialogBase? dialog) => backdrop.PlaceMask(dialog ?? CurrentDialog);

    void CheckCanvas() => backdrop.CheckCanvas(dialogStack, CurrentDialog);

    /// <summary>Hides what stands in the dialog while it prepares, and gives each child the state it had at first.</summary>
    void SetCanvasChildrenActive(DialogBase dialog, bool active)
    {
        foreach (var child in dialog.Transform.Children.ToArray())
        {
            int id = child.GameObject.InstanceId;
            if (!active)
            {
                dialogCanvasChildrenActiveList.TryAdd(id, child.GameObject.ActiveSelf);
                child.GameObject.SetActive(false);
            }
            else if (dialogCanvasChildrenActiveList.TryGetValue(id, out bool recorded))
                child.GameObject.SetActive(recorded);
        }
    }

    /// <summary>These two tell of trouble and ask for an answer; they outlive the screens below.</summary>
    static bool IsSystemDialog(DialogBase dialog) => dialog is SystemErrorDialog or NetworkErrorDialog;

    /// <summary>Closes every open dialog. Those that tell of trouble only go with the return to the title.</summary>
    public void CloseAll(bool isReturnToTitle = false)
    {
        foreach (var dialog in dialogStack.ToArray())
            if (dialog.IsAlive() && dialog.GameObject.ActiveSelf && (isReturnToTitle || !IsSystemDialog(dialog)))
                dialog.Close();
        SetMask(null);
        CheckCanvas();
        dialogCanvasChildrenActiveList.Clear();
        backdrop.ForgetPane();
        BackActionManager.I.RegisterDialog(CurrentDialog);
    }

    public void DeleteAll(bool isReturnToTitle = false)
    {
        CloseAll(isReturnToTitle);
        foreach (var dialog in dialogStack)
            if (dialog.IsAlive() && (isReturnToTitle || !IsSystemDialog(dialog)))
                dialog.Delete();
        sortingOrder = SystemDefine.CANVAS_SORTING_LAYER;
    }

    void Cleanup()
    {
        foreach (var dialog in dialogStack)
            if (dialog.IsAlive() && dialog.IsPendingToDelete)
                dialog.GameObject.Destroy();
        dialogStack.RemoveAll(dialog => !dialog.IsAlive());
    }

    public void Dispose()
    {
        cleanupObservable?.Dispose();
        dialogStack.Clear();
        dialogCanvasChildrenActiveList.Clear();
    }
}
