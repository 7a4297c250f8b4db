using System.Reflection;
using Orvane.Manager;

namespace Orvane.Play;

/// <summary>Opens a view, pane or dialog by the name of its class, with the argument that the class gives for this.</summary>
static class ScreenOpener
{
    public static Type Find(string name) =>
        TryFind(name) ?? throw new InvalidOperationException($"No view, pane or dialog is called \"{name}\".");

    public static Type? TryFind(string name) =>
        Array.Find(typeof(ScreenOpener).Assembly.GetTypes(), type =>
            type.Name == name
            && !type.IsAbstract
            && (type.IsSubclassOf(typeof(ViewBase)) || type.IsSubclassOf(typeof(PaneBase)) || type.IsSubclassOf(typeof(DialogBase)))
        );

    public static void Open(Type screen)
    {
        var method = screen.GetMethod("PrepareArgumentForDebug");
        if (method == null)
            Open(Info(screen, null, null));
        else
            typeof(ScreenOpener)
                .GetMethod(nameof(OpenWithArgument), BindingFlags.Static | BindingFlags.NonPublic)!
                .MakeGenericMethod(method.GetParameters()[0].ParameterType.GetGenericArguments()[0])
                .Invoke(null, [screen, method]);
    }

    /// <summary>The argument may come later: a screen may ask the server for it.</summary>
    static void OpenWithArgument<T>(Type screen, MethodInfo prepare)
    {
        var asleep = new GameObject(screen.Name).Add(screen);
        Context.For(null).Inject(asleep);
        Action<T> open = argument => Open(Info(screen, typeof(T), argument));
        prepare.Invoke(asleep, [open]);
    }

    static object Info(Type screen, Type? argument, object? value)
    {
        var (plain, typed) =
            screen.IsSubclassOf(typeof(DialogBase)) ? (typeof(DialogInfo), typeof(DialogInfo<>))
            : screen.IsSubclassOf(typeof(ViewBase)) ? (typeof(ViewInfo), typeof(ViewInfo<>))
            : (typeof(PaneInfo), typeof(PaneInfo<>));
        object?[] values = argument == null ? [screen] : [screen, value];
        if (plain == typeof(PaneInfo))
            values = [.. values, true];
        return Activator.CreateInstance(argument == null ? plain : typed.MakeGenericType(argument), values)!;
    }

    static void Open(object info)
    {
        if (info is DialogInfo dialog)
            Context.Project.Resolve<DialogManager>().OpenDialog(dialog);
        else if (info is ViewInfo view)
            Context.Project.Resolve<ViewManager>().ChangeView(view);
        else if (Context.Project.Resolve<ViewManager>().StartedView.Alive()?.PaneManager is { } panes)
            panes.ChangePane((PaneInfo)info);
        else
            throw new InvalidOperationException("Panes open in a view that has some. Open their view first.");
    }
}
