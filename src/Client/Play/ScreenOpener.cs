/*
 * Brings a test script to any screen, whatever is in front when the step begins. Open waits for
 * the current screen, works out which view the target needs, signs in or enters that view if
 * necessary, and then shows the target. Show looks by reflection for a way to get an argument;
 * ShowWithArgument obtains it from a throwaway instance, Info wraps screen and argument in the
 * matching info object, and the last Show hands that to the manager for its kind. Each wait first
 * sets the driver's Waiting text, which becomes the failure message at a timeout.
 */
using System.Collections;
using System.Reflection;
using Orvane.Flux;
using Orvane.Manager;
using Orvane.Network;
using Orvane.Title;

namespace Orvane.Play;

/// <summary>Opens a view, pane or dialog from anywhere, with the argument that its PrepareArgumentForDebug supplies.</summary>
public static class ScreenOpener
{
    /// <summary>Every view, pane and dialog class of the client.</summary>
    public static IReadOnlyList<Type> All { get; } =
    [
        .. typeof(ScreenOpener)
            .Assembly.GetTypes()
            .Where(type => !type.IsAbstract && (Is<ViewBase>(type) || Is<PaneBase>(type) || Is<DialogBase>(type)))
            .OrderBy(type => type.Name, StringComparer.Ordinal),
    ];

    static ViewManager Views => Context.Project.Resolve<ViewManager>();

    /// <summary>
    /// Matches the simple class name with its case, ignoring the namespace. Null if there is none,
    /// which is how a dialog ends up without a view.
    /// </summary>
    public static Type? Find(string name) => All.FirstOrDefault(type => type.Name == name);

    static bool Is<T>(Type screen) => screen.IsSubclassOf(typeof(T));

    /// <summary>Enters the screen's view first, where it has one. Ends when the screen has been asked for, not when it has started.</summary>
    public static IEnumerator Open(Type screen, Driver driver)
    {
        driver.Waiting = "the current screen has not started";
        yield return Wait.Until(() => Front.HasStarted);
        // Null only for a dialog whose namespace leads to no view class; it then opens over
        // whatever is in front. For a pane ViewOf throws instead, and it tries the current view
        // first, so a pane that several views hold doesn't cause a change of view.
        var view = Is<ViewBase>(screen) ? screen : ViewOf(screen);
        if (view != null && NeedsSignIn(view))
        {
            // With an existing account the step "enter" runs inside this step's timeout. Without
            // one, a dialog gives up its view and opens where the script stands, but a view or
            // pane can't be shown.
            if (!Authentication.MustSignup)
                yield return driver.Run("enter");
            else if (Is<DialogBase>(screen))
                view = null;
            else
                throw new InvalidOperationException($"{screen.Name} needs a player. Begin the script with \"player new\".");
        }
        // A view that is itself the target is left to the last Show, so it is not opened twice.
        // For a pane or dialog the change is skipped when its view is already in front.
        if (view != null && view != screen && Front.View?.GetType() != view)
        {
            yield return Show(view, driver);
            driver.Waiting = $"{view.Name} has not started";
            yield return Wait.Until(() => Front.HasStarted);
        }
        yield return Show(screen, driver);
    }

    /// <summary>
    /// True for each view outside the title scene while no player data is loaded; a view without a
    /// ViewManifest counts as outside it.
    /// </summary>
    static bool NeedsSignIn(Type view) =>
        view.GetAttribute<ViewManifest>()?.SceneName != nameof(TitleScene)
        && !Context.Project.Resolve<PlayerDataStore>().IsPlayerDataLoaded;

    /// <summary>A pane belongs to the view whose template holds it, a dialog of namespace Orvane.Party to PartyView.</summary>
    static Type? ViewOf(Type screen) =>
        Is<DialogBase>(screen)
            ? screen.Namespace == typeof(Battle.BattleTopView).Namespace
                ? typeof(Battle.BattleTopView)
                : Find(screen.Namespace!.Split('.').ElementAtOrDefault(1) + "View")
            : All.Where(Is<ViewBase>).OrderBy(view => view != Front.View?.GetType()).FirstOrDefault(view => Holds(view, screen))
                ?? throw new InvalidOperationException($"No view has {screen.Name} among its panes. Add it in its view's Build.");

    /// <summary>
    /// Reads the view's template, so the view need not be open. The comparison with true turns a
    /// missing template or installer into a plain no.
    /// </summary>
    static bool Holds(Type view, Type pane) =>
        Templates.Get(new ViewInfo(view).PrefabPath)?.Get<PaneInstaller>()?.Panes.Exists(held => held.GetType() == pane) == true;

    static IEnumerator Show(Type screen, Driver driver)
    {
        if (screen.GetMethod("PrepareArgumentForDebug") is not { } prepare)
        {
            Show(Info(screen, null, null));
            yield break;
        }
        driver.Waiting = $"{screen.Name}.PrepareArgumentForDebug has not called back";
        // T is known only at run time, so it is taken from the callback parameter: a method that
        // takes Action<int> leads to ShowWithArgument<int>. Invoke returns the iterator, which is
        // then yielded as a nested routine.
        yield return typeof(ScreenOpener)
            .GetMethod(nameof(ShowWithArgument), BindingFlags.Static | BindingFlags.NonPublic)!
            .MakeGenericMethod(prepare.GetParameters()[0].ParameterType.GetGenericArguments()[0])
            .Invoke(null, [screen, prepare]);
    }

    /// <summary>The argument comes from an inactive instance, and may come late: a screen may ask the server for it.</summary>
    static IEnumerator ShowWithArgument<T>(Type screen, MethodInfo prepare)
    {
        var inactive = new GameObject(screen.Name).Add(screen);
        // A view's own services don't exist before the view does.
        if (Is<ViewBase>(screen))
            InjectAvailable(inactive, Context.For(null));
        else
            Context.For(Front.View?.GameObject).Inject(inactive);
        // Holds the finished info and not the bare argument, so that a callback with a null
        // argument still ends the wait below. It also works if the callback comes before Invoke
        // returns.
        object? info = null;
        Action<T> callback = argument => info = Info(screen, typeof(T), argument);
        // Without wrapping, an exception from the screen's own method arrives with its own
        // message, which the driver can report.
        prepare.Invoke(inactive, BindingFlags.DoNotWrapExceptions, null, [callback], null);
        yield return Wait.Until(() => info != null);
        Show(info!);
    }

    /// <summary>
    /// Sets the marked fields one by one through TryResolve, where a full Inject would demand every
    /// service.
    /// </summary>
    static void InjectAvailable(Component screen, Context context)
    {
        const BindingFlags OWN = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        var tryResolve = typeof(Context)
            .GetMethods()
            .First(method => method is { Name: nameof(Context.TryResolve), IsGenericMethod: true });
        // Reflection doesn't return the private fields of base classes, so each level of the
        // hierarchy is searched for its own.
        for (var type = screen.GetType(); type != null; type = type.BaseType)
            foreach (var field in type.GetFields(OWN).Where(field => field.IsDefined(typeof(InjectAttribute))))
                field.SetValue(
                    screen,
                    tryResolve.MakeGenericMethod(field.FieldType).Invoke(context, new object?[tryResolve.GetParameters().Length])
                );
    }

    static object Info(Type screen, Type? argument, object? value)
    {
        var (plain, typed) =
            Is<DialogBase>(screen) ? (typeof(DialogInfo), typeof(DialogInfo<>))
            : Is<ViewBase>(screen) ? (typeof(ViewInfo), typeof(ViewInfo<>))
            : (typeof(PaneInfo), typeof(PaneInfo<>));
        object?[] values = argument == null ? [screen] : [screen, value];
        // Panes take one more constructor argument than the others: a pane with the int argument 5
        // is built as PaneInfo<int>(screen, 5, true), a dialog as DialogInfo<int>(screen, 5).
        if (plain == typeof(PaneInfo))
            values = [.. values, true];
        return Activator.CreateInstance(argument == null ? plain : typed.MakeGenericType(argument), values)!;
    }

    /// <summary>
    /// The typed infos are handled through their plain base types. The pane branch needs a current
    /// view with a PaneManager, which Open has ensured by waiting for Front.HasStarted.
    /// </summary>
    static void Show(object info)
    {
        if (info is DialogInfo dialog)
            Context.Project.Resolve<DialogManager>().OpenDialog(dialog);
        else if (info is ViewInfo view)
            Views.ChangeView(view, force: true);
        else
            Views.CurrentView!.PaneManager!.ChangePane((PaneInfo)info);
    }
}
