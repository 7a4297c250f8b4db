/*
 * Runs the hooks of components as their objects wake, sleep and go. Refresh compares an object's
 * wanted state with IsActive and passes a change to Wake or Sleep, which mark the subtree first
 * and call hooks after. Enable files a live component under the lists that its Hooks flags ask
 * for: the tick lists, toStart for RunStarts, living for TellPause and TellQuit. Destroy marks its
 * target and queues it in doomed, RunDestructions finishes the queue, and DestroyNow does both at
 * once. The lists are shared by all scenes and used without locks, so calls belong on one thread.
 */
namespace Engine;

/// <summary>Activates, deactivates and destroys objects in the order that components rely on.</summary>
static class Lifecycle
{
    static readonly Stack<List<GameObject>> spareLists = [];
    static readonly List<Component> toStart = [];
    static readonly List<EngineObject> doomed = [];
    static readonly TickList updates = new(c => c.OnUpdate()),
        fixedUpdates = new(c => c.OnFixedUpdate()),
        lateUpdates = new(c => c.OnLateUpdate());
    static readonly List<Component> living = [];

    public static void RunUpdates() => updates.Run();

    public static void RunFixedUpdates() => fixedUpdates.Run();

    public static void RunLateUpdates() => lateUpdates.Run();

    /// <summary>Brings the active state of a subtree up to date: parents are activated before children, and all are created before any is enabled.</summary>
    public static void Refresh(GameObject root)
    {
        // An object without a scene sleeps whatever its own switch says, and so does one below a
        // sleeping parent. Such a child wakes later, when the Wake of its parent marks it.
        bool active = root.ActiveSelf && root.Scene != null && (root.Parent?.IsActive ?? true) && !root.IsDoomed;
        if (active == root.IsActive)
            return;
        if (active)
            Wake(root);
        else
            Sleep(root);
    }

    /// <summary>Handlers may switch other objects, so each call borrows a list of its own.</summary>
    static List<GameObject> BorrowList() => spareLists.TryPop(out var list) ? list : [];

    static void Return(List<GameObject> list)
    {
        list.Clear();
        spareLists.Push(list);
    }

    static void Wake(GameObject root)
    {
        Hierarchy.Changed();
        var woken = BorrowList();
        // The subtree counts as active before the first hook runs, so a parent's OnCreated already
        // sees its children as active.
        Mark(root, woken);
        // Walks by index and reads Count anew, because a hook may add components; one that
        // ComponentAdded has already created and enabled is passed over. The test of IsActive ends
        // the walk when a hook puts the object to sleep.
        foreach (var thing in woken)
            for (int i = 0; i < thing.Components.Count && thing.IsActive; i++)
                Create(thing.Components[i]);
        foreach (var thing in woken)
            for (int i = 0; i < thing.Components.Count && thing.IsActive; i++)
                Enable(thing.Components[i]);
        Return(woken);

        static void Mark(GameObject thing, List<GameObject> woken)
        {
            thing.IsActive = true;
            woken.Add(thing);
            foreach (var child in thing.Transform.Children)
                if (child.GameObject.ActiveSelf && !child.GameObject.IsActive)
                    Mark(child.GameObject, woken);
        }
    }

    static void Sleep(GameObject root)
    {
        var stopped = BorrowList();
        Mark(root, stopped);
        // A hook may wake the object again, which ends its walk. Components not yet reached are
        // still live then, so Enable had nothing to do for them.
        foreach (var thing in stopped)
            for (int i = 0; i < thing.Components.Count && !thing.IsActive; i++)
                Disable(thing.Components[i], true);
        Return(stopped);

        static void Mark(GameObject thing, List<GameObject> stopped)
        {
            thing.IsActive = false;
            stopped.Add(thing);
            foreach (var child in thing.Transform.Children)
                if (child.GameObject.IsActive)
                    Mark(child.GameObject, stopped);
        }
    }

    public static void ComponentAdded(Component component)
    {
        if (!component.GameObject.IsActive)
            return;
        Create(component);
        Enable(component);
    }

    public static void EnabledChanged(Component component)
    {
        // While the object sleeps, nothing runs: Wake reads Enabled later, when it comes to
        // Enable.
        if (component.GameObject is not { IsActive: true })
            return;
        if (component.Enabled)
            Enable(component);
        else
            Disable(component, false);
    }

    static void Create(Component component)
    {
        if (component.IsCreated || component.IsDoomed)
            return;
        // Set before the hook, so that a nested call can't run it twice, and kept when it throws:
        // the component is still enabled and later told of its destruction.
        component.IsCreated = true;
        try
        {
            component.OnCreated();
        }
        catch (Exception error)
        {
            Log.Error(component, error);
        }
    }

    static void Enable(Component component)
    {
        // When one component's OnCreated switches on another that isn't created yet, the call ends
        // here, and the second pass of Wake enables it.
        if (component.IsLive || component.IsDoomed || !component.Enabled || !component.IsCreated || !component.GameObject.IsActive)
            return;
        component.IsLive = true;
        component.LiveCount++;
        var hooks = component.Table.Hooks;
        if ((hooks & Hooks.Update) != 0)
            updates.Add(component);
        if ((hooks & Hooks.Fixed) != 0)
            fixedUpdates.Add(component);
        if ((hooks & Hooks.Late) != 0)
            lateUpdates.Add(component);
        if ((hooks & Hooks.Application) != 0)
            living.Add(component);
        // A component switched off and on before its start is listed twice; RunStarts skips the
        // second entry, because IsStarted is set by then. Without a Started hook it counts as
        // started at once.
        if (!component.IsStarted)
        {
            if ((hooks & Hooks.Started) != 0)
                toStart.Add(component);
            else
                component.IsStarted = true;
        }
        try
        {
            component.OnEnabled();
        }
        catch (Exception error)
        {
            Log.Error(component, error);
        }
    }

    static void Disable(Component component, bool endsTasks)
    {
        if (component.IsLive)
        {
            component.IsLive = false;
            if ((component.Table.Hooks & Hooks.Application) != 0)
                living.Remove(component);
            try
            {
                component.OnDisabled();
            }
            catch (Exception error)
            {
                Log.Error(component, error);
            }
        }
        // Switching only the component off ends none of its tasks.
        if (endsTasks)
            component.StopTasks();
    }

    /// <summary>Starts whatever is live and was not started yet, also what is activated meanwhile.</summary>
    public static void RunStarts()
    {
        // Reads Count anew, so what a start hook activates is appended and started in the same
        // run. Entries that aren't live are dropped; Enable lists them again when they next go
        // live.
        for (int i = 0; i < toStart.Count; i++)
        {
            var component = toStart[i];
            if (!component.IsLive || component.IsStarted || component.IsDoomed)
                continue;
            component.IsStarted = true;
            Guard.Run(component, component.OnStarted);
        }
        toStart.Clear();
    }

    /// <summary>The object has come to stand below another one, or its scene has changed.</summary>
    public static void MovedBelow(GameObject thing, GameObject parent)
    {
        // The scene comes first, because Refresh counts an object without a scene as inactive.
        SetScene(thing, parent.Scene);
        Refresh(thing);
    }

    public static void SetScene(GameObject thing, Scene? scene)
    {
        // A matching scene at the top is taken to hold for everything below, so a subtree must
        // share one scene.
        if (thing.Scene == scene)
            return;
        thing.Scene = scene;
        foreach (var child in thing.Transform.Children)
            SetScene(child.GameObject, scene);
    }

    public static void Destroy(GameObject thing)
    {
        if (thing.IsDoomed)
            return;
        thing.Transform.Leave();
        Doom(thing);
        doomed.Add(thing);
    }

    public static void DestroyNow(GameObject thing)
    {
        if (thing.IsGone)
            return;
        if (!thing.IsDoomed)
        {
            thing.Transform.Leave();
            Doom(thing);
        }
        // An earlier Destroy may have queued the object. Its entry goes, as the last hooks run
        // right here.
        doomed.Remove(thing);
        Finish(thing);
        FrameSystems.Destroyed();
    }

    public static void Destroy(Component component)
    {
        if (component.IsDoomed)
            return;
        component.IsDoomed = true;
        component.SilenceStreams();
        doomed.Add(component);
    }

    static void Doom(GameObject thing)
    {
        thing.IsDoomed = true;
        foreach (var component in thing.Components)
        {
            component.IsDoomed = true;
            component.SilenceStreams();
        }
        foreach (var child in thing.Transform.Children)
            Doom(child.GameObject);
    }

    /// <summary>At the end of a frame: what was destroyed in it runs its last hooks, during which it tests as present once more.</summary>
    public static void RunDestructions()
    {
        // Last hooks may destroy more, which lands behind the current index and is finished in
        // this same pass.
        for (int i = 0; i < doomed.Count; i++)
        {
            if (doomed[i] is GameObject thing)
                Finish(thing);
            else
                Finish((Component)doomed[i]);
        }
        if (doomed.Count > 0)
            FrameSystems.Destroyed();
        doomed.Clear();
    }

    static void Finish(GameObject root)
    {
        if (root.IsGone)
            return;
        var all = BorrowList();
        Collect(root, all);
        // The marks are lifted for the hooks' sake, but IsActive is cleared on the whole subtree
        // before the first OnDisabled, so Enable refuses its components meanwhile. All OnDisabled
        // calls come before the first OnDestroyed.
        foreach (var thing in all)
        {
            thing.IsDoomed = false;
            foreach (var component in thing.Components)
                component.IsDoomed = false;
        }
        foreach (var thing in all)
            thing.IsActive = false;
        foreach (var thing in all)
            for (int i = 0; i < thing.Components.Count; i++)
                Disable(thing.Components[i], false);
        foreach (var thing in all)
            for (int i = 0; i < thing.Components.Count; i++)
                EndCreated(thing.Components[i]);
        foreach (var thing in all)
        {
            // A hook that called Destroy while the mark was lifted has queued the object again;
            // IsGone makes that second Finish return at once.
            thing.IsGone = thing.IsDoomed = true;
            foreach (var component in thing.Components)
            {
                component.IsDoomed = true;
                component.EndTied();
            }
            thing.Scene = null;
        }
        Return(all);

        static void Collect(GameObject thing, List<GameObject> all)
        {
            all.Add(thing);
            foreach (var child in thing.Transform.Children)
                Collect(child.GameObject, all);
        }
    }

    static void EndCreated(Component component)
    {
        // A component whose object never woke had no OnCreated and gets no OnDestroyed either.
        if (!component.IsCreated)
            return;
        try
        {
            component.OnDestroyed();
        }
        catch (Exception error)
        {
            Log.Error(component, error);
        }
    }

    static void Finish(Component component)
    {
        // The object may have been finished first, or the component dropped already; either way
        // nothing is left to do.
        if (component.GameObject.IsGone || !component.GameObject.Components.Contains(component))
            return;
        component.IsDoomed = false;
        Disable(component, false);
        EndCreated(component);
        component.IsDoomed = true;
        component.EndTied();
        component.GameObject.Drop(component);
    }

    public static void TellPause(bool paused)
    {
        // Works on a copy, because a hook that switches components changes living during the walk.
        foreach (var component in living.ToArray())
            Guard.Run(component, () => component.OnPause(paused));
    }

    public static void TellQuit()
    {
        foreach (var component in living.ToArray())
            Guard.Run(component, component.OnQuit);
    }

    /// <summary>
    /// Forgets queued work without running its hooks. spareLists can stay, since its lists are
    /// empty.
    /// </summary>
    public static void Reset()
    {
        toStart.Clear();
        doomed.Clear();
        living.Clear();
        updates.Clear();
        fixedUpdates.Clear();
        lateUpdates.Clear();
    }
}

public static class ComponentDestruction
{
    /// <summary>Destroys one component; its object stays.</summary>
    public static void Destroy(this Component component) => Lifecycle.Destroy(component);
}
