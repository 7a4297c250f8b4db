using System.Collections;
using R3;

namespace Orvane.Manager;

/// <summary>
/// The stack of modal dialogs: creates or reuses a dialog, opens it, and hands its result to the caller.
/// Masks, hidden canvases and the back key are never changed step by step: Refresh derives them from the stack.
/// </summary>
public sealed partial class DialogManager : IInitializable, IDisposable
{
    const int CLEANUP_INTERVAL = 1;

    /// <summary>One opening of a dialog, from OpenDialog until it has closed or is destroyed.</summary>
    sealed class Opening(DialogBase dialog, DialogInfo info) : IBackable
    {
        public DialogBase Dialog => dialog;
        public bool IsSystem { get; } = IsSystemDialog(dialog);
        public bool HasSnapshot => !IsSystem && !info.IsTransparent;
        public bool IsPreparing { get; set; } = true;

        /// <summary>Closed by CloseAll: the screen is handed back without waiting for the close animation.</summary>
        public bool IsDismissed { get; set; }

        public Action? OnBack() => dialog.TakesBackKey ? dialog.OnBack() : static () => { };
    }

    [Inject]
    DialogFactory dialogFactory = null!;

    [Inject]
    ViewManager viewManager = null!;

    /// <summary>Front to back: error dialogs first, and the newest first within each kind.</summary>
    readonly InsertableStack<Opening> dialogStack = [];

    /// <summary>Every dialog object, open or cached, oldest first.</summary>
    readonly List<DialogBase> instances = [];
    readonly DialogBackdrop backdrop = new();
    readonly DialogMask systemMask = new();
    readonly DoubleClickGuard doubleClickGuard = new();
    IDisposable? cleanupObservable;
    int sortingOrder = SystemDefine.CANVAS_SORTING_LAYER;

    /// <summary>The camera of a story, which draws over the UI camera and takes the dialogs over.</summary>
    public Camera? Host { get; set; }

    /// <summary>The front dialog among those that are neither closing nor marked for deletion.</summary>
    public DialogBase? CurrentDialog =>
        dialogStack.Find(static one => one.Dialog.IsAlive() && !one.Dialog.IsClosing && !one.Dialog.IsPendingToDelete)?.Dialog;

    /// <summary>At its end, a closing dialog may lead to another screen.</summary>
    public bool IsAnyClosing => dialogStack.Exists(static one => one.Dialog.IsClosing);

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

    /// <summary>Null, with a logged error, when the dialog can't be created.</summary>
    public DialogBase? OpenDialog(DialogInfo dialogInfo)
    {
        if (LoadDialog(dialogInfo) is not { } dialog)
            return null;
        doubleClickGuard.Prepare();
        var opening = new Opening(dialog, dialogInfo);
        dialogStack.Insert(opening.IsSystem ? 0 : dialogStack.Count(one => one.IsSystem), opening);
        if (opening.HasSnapshot)
            backdrop.Capture(viewManager.CurrentView.Alive(), Host.Alive() ?? CameraUtil.UICamera);
        Refresh();
        Tasks.Run(OpenDialogInternal(opening, dialogInfo));
        return dialog;
    }

    DialogBase? LoadDialog(DialogInfo dialogInfo)
    {
        if ((FindCachedDialog(dialogInfo.DialogType) ?? CreateDialog(dialogInfo)) is not { } dialog)
            return null;
        if (IsSystemDialog(dialog))
            LoadingViewManager.I.Adopt(dialog.GameObject);
        else if (viewManager.CurrentView.IsAlive())
        {
            dialog.GameObject.SetParent(viewManager.CurrentView.GameObject, false);
            // Drawn as a part of the view's canvas, it would be below header and footer.
            dialog.Canvas?.SortsItself = true;
        }
        sortingOrder++;
        dialog.Canvas?.SortingOrder = sortingOrder;
        dialog.Transform.SetAsLastSibling();
        dialog.GameObject.SetActive(true);
        return dialog;
    }

    DialogBase? FindCachedDialog(Type type) =>
        instances.Find(dialog =>
            dialog.IsAlive() && dialog.GetType() == type && !dialog.GameObject.ActiveSelf && !dialog.IsPendingToDelete
        );

    DialogBase? CreateDialog(DialogInfo dialogInfo)
    {
        try
        {
            var dialog = dialogFactory.Create(dialogInfo.DialogName);
            Disposable.Create(dialog.EndOpening).AddTo(dialog);
            instances.Add(dialog);
            return dialog;
        }
        catch (Exception error)
        {
            Log.Error(dialogInfo.DialogType.Name, error);
            return null;
        }
    }

    IEnumerator OpenDialogInternal(Opening opening, DialogInfo dialogInfo)
    {
        var dialog = opening.Dialog;
        var preparation = dialog.RunTied(dialog.Initialize(dialogInfo, () => OnDialogClosed(opening)));
        while (preparation.IsRunning)
            yield return null;
        if (!dialog.IsAlive())
            yield break;
        if (preparation.Error != null)
        {
            dialog.GameObject.Destroy();
            if (!opening.IsSystem)
                OpenDialog<SystemErrorDialog, SystemErrorDialog.Argument>(new());
            yield break;
        }
        opening.IsPreparing = false;
        dialog.Open();
        Refresh();
    }

    void OnDialogClosed(Opening opening)
    {
        if (!dialogStack.Remove(opening))
            return;
        opening.Dialog.Alive()?.GameObject.SetActive(false);
        doubleClickGuard.Begin(opening.Dialog.ClosingPress);
        CurrentDialog?.ComeBack(opening.Dialog.ClosingPress);
        if (opening.HasSnapshot)
            backdrop.StepBack();
        Refresh();
    }

    /// <summary>
    /// For dialogs that follow one another: until the result is disposed, the blurred screen stays behind them, so that the screen
    /// doesn't open in between.
    /// </summary>
    public IDisposable KeepBackdrop()
    {
        backdrop.KeepIn(viewManager.CurrentView!.GameObject);
        return Disposable.Create(() =>
        {
            backdrop.KeepIn(null);
            Refresh();
        });
    }

    void Refresh()
    {
        var present = dialogStack.FindAll(one => one.Dialog.IsAlive() && !one.IsDismissed);
        var system = present.FindAll(one => one.IsSystem);
        var ordinary = present.FindAll(one => !one.IsSystem);

        var back = BackActionManager.I;
        back.RegisterSystem(system.FirstOrDefault());
        back.RegisterDialog(ordinary.FirstOrDefault());
        if (present.Exists(one => one.IsPreparing))
            back.Lock();
        else
            back.Unlock();

        var error = system.Find(one => !one.IsPreparing)?.Dialog;
        systemMask.Place(error, picture: null);
        // The last dialogs close when the game ends, and then nothing can be made any more.
        if (LoadingViewManager.Exists)
            LoadingViewManager.I.IsBelowError = error != null;
        var visible = ordinary.FindAll(one => !one.IsPreparing);
        if (visible is [{ HasSnapshot: true } front, ..])
        {
            int newerSnapshots = dialogStack.TakeWhile(one => one != front).Count(one => one.HasSnapshot);
            backdrop.Show(front.Dialog, newerSnapshots, covered: visible.Skip(1).Select(one => one.Dialog));
        }
        else
            backdrop.ShowPlain(visible.FirstOrDefault()?.Dialog);
    }

    /// <summary>The two error dialogs stand above overlays and all other dialogs, and survive changes of screen.</summary>
    static bool IsSystemDialog(DialogBase dialog) => dialog is SystemErrorDialog or NetworkErrorDialog;

    /// <summary>Closes every open dialog; the error dialogs only on the return to the title.</summary>
    public void CloseAll(bool isReturnToTitle = false)
    {
        foreach (var opening in dialogStack.FindAll(one => isReturnToTitle || !one.IsSystem))
        {
            opening.IsDismissed = true;
            if (opening.Dialog.IsAlive() && !opening.Dialog.IsClosing)
                opening.Dialog.Close();
        }
        Refresh();
    }

    /// <summary>Like CloseAll, and also empties the cache: the objects are destroyed within a second.</summary>
    public void DeleteAll(bool isReturnToTitle = false)
    {
        // Marked first: a dialog that a result handler opens during CloseAll is a new object, and stays.
        foreach (var dialog in instances)
            if (isReturnToTitle || !IsSystemDialog(dialog))
                dialog.Delete();
        CloseAll(isReturnToTitle);
        if (CurrentDialog == null)
            sortingOrder = SystemDefine.CANVAS_SORTING_LAYER;
    }

    void Cleanup()
    {
        foreach (var dialog in instances)
            if (dialog.IsAlive() && dialog.IsPendingToDelete)
                dialog.GameObject.Destroy();
        instances.RemoveAll(static dialog => !dialog.IsAlive());
    }

    public void Dispose()
    {
        cleanupObservable?.Dispose();
        dialogStack.Clear();
        instances.Clear();
    }
}
