using R3;

namespace Orvane;

/// <summary>A dialog that hands one result back.</summary>
public interface IObservableDialog<TReturn>
{
    /// <summary>Emits the result once, when the dialog closes, and ends.</summary>
    Observable<TReturn> OnReturnObservable();
}

/// <summary>A dialog without an argument.</summary>
public abstract class DialogBase<TDialog> : DialogBase;

/// <summary>A dialog that is opened with an argument.</summary>
public abstract class DialogBase<TDialog, TArgument> : DialogBase<TDialog>
{
    public TArgument Arg { get; set; } = default!;

    protected override void DialogInitialize(DialogInfo dialogInfo)
    {
        base.DialogInitialize(dialogInfo);
        Arg = dialogInfo is DialogInfo<TArgument> typed ? typed.Argument : default!;
        DialogPrepare(Arg);
    }

    protected virtual void DialogPrepare(TArgument argument) { }

    /// <summary>The sample argument used when a play script opens the dialog directly.</summary>
    public virtual void PrepareArgumentForDebug(Action<TArgument> callback) => callback(default!);
}

/// <summary>A dialog that is opened with an argument and answers with a result. The back key answers with the default value.</summary>
public abstract class DialogBase<TDialog, TArgument, TReturn> : DialogBase<TDialog, TArgument>, IObservableDialog<TReturn>
{
    OrderedSubject<TReturn>? returnObservable;
    TReturn returnValue = default!;

    public override Action? OnBack() => () => Close(default!);

    public Observable<TReturn> OnReturnObservable() => returnObservable ??= new OrderedSubject<TReturn>();

    /// <summary>The first result counts; later calls during the close animation are ignored.</summary>
    public void Close(TReturn result)
    {
        if (!IsClosing)
            returnValue = result;
        CloseAsBase();
    }

    protected override void OnClosed()
    {
        base.OnClosed();
        var result = returnObservable;
        returnObservable = null;
        result?.OnNext(returnValue);
        result?.OnCompleted();
    }

    private protected override void CompleteWithoutResult()
    {
        var result = returnObservable;
        returnObservable = null;
        result?.OnCompleted();
        // A reused instance must not return its previous result.
        returnValue = default!;
    }
}
