using Autofac;

namespace Engine;

/// <summary>
/// Holds what can be injected: one for the project, one for each scene, one for each view that has installers.
/// A context asks its parent for what it lacks.
/// </summary>
public sealed class Context : IDisposable
{
    static readonly List<Context> all = [];
    static Context? project;

    readonly Context? parent;
    readonly List<object> services = [];
    readonly List<ITickable> ticked = [];

    /// <summary>For whom something is bound here or above. Asking the container for every other class takes longer than all else.</summary>
    readonly HashSet<Type> readers;
    ILifetimeScope scope = null!;

    Context(Context? parent) => (this.parent, readers) = (parent, [.. parent?.readers ?? []]);

    /// <summary>The context that lives as long as the process; empty until InstallProject.</summary>
    public static Context Project => project ??= Install(null, [], null);

    /// <summary>Where the context's own objects stand; none for the project.</summary>
    public GameObject? Holder { get; private set; }

    public static Context InstallProject(params Installer[] installers)
    {
        project?.Dispose();
        return project = Install(null, installers, null);
    }

    /// <summary>The context of the nearest object above that has one, else the scene's, else the project's.</summary>
    public static Context For(GameObject? at)
    {
        for (var above = at; above != null; above = above.Parent)
            if (above.Get<ContextMark>() is { Context: { } found })
                return found;
        return at?.Scene?.Context ?? Scenes.Active.Context ?? Project;
    }

    internal static Context InstallScene(GameObject[] roots) =>
        Install(Project, [.. roots.SelectMany(root => root.Components.OfType<Installer>())], null);

    static Context Install(Context? parent, IReadOnlyList<Installer> installers, GameObject? holder)
    {
        var context = new Context(parent) { Holder = holder };
        Bindings bindings = null!;
        void Configure(ContainerBuilder builder)
        {
            builder.RegisterInstance(context).ExternallyOwned();
            bindings = new Bindings(builder, context);
            foreach (var installer in installers)
            {
                parent?.Inject(installer);
                installer.Install(bindings);
            }
            bindings.Register();
            context.readers.UnionWith(bindings.Declared.Select(binding => binding.Reader).OfType<Type>());
        }
        if (parent == null)
        {
            var builder = new ContainerBuilder();
            Configure(builder);
            context.scope = builder.Build();
        }
        else
            context.scope = parent.scope.BeginLifetimeScope(Configure);
        all.Add(context);

        foreach (var binding in bindings.Declared)
        {
            bool isService = typeof(IInitializable).IsAssignableFrom(binding.Type) || typeof(ITickable).IsAssignableFrom(binding.Type);
            if (!binding.IsEager && !isService)
                continue;
            var thing = context.Find(binding.Type, binding.Reader);
            if (!isService || thing == null || context.services.Contains(thing))
                continue;
            context.services.Add(thing);
            if (thing is ITickable tickable)
                context.ticked.Add(tickable);
        }
        return context;
    }

    /// <summary>Runs the start steps in the order of binding.</summary>
    public void StartServices()
    {
        foreach (var service in services.ToArray())
            if (service is IInitializable starting)
                Guard.Run(service, starting.Initialize);
    }

    internal static void RunTicks()
    {
        for (int i = 0; i < all.Count; i++)
        for (int j = 0, count = all[i].ticked.Count; j < count && i < all.Count && j < all[i].ticked.Count; j++)
            try
            {
                all[i].ticked[j].Tick();
            }
            catch (Exception error)
            {
                Log.Error(all[i].ticked[j], error);
            }
    }

    public T Resolve<T>()
        where T : class =>
        (T?)Find(typeof(T), null) ?? throw new InvalidOperationException($"No context binds a {typeof(T).Name}. Bind it in an installer.");

    public T? TryResolve<T>()
        where T : class => (T?)Find(typeof(T), null);

    /// <summary>What is bound for this reader comes first, then what is bound for everybody.</summary>
    internal object? Find(Type type, Type? reader)
    {
        if (TemplateWriter.ElementOf(type) is { } element)
            return FindList(element, type, reader);
        for (var at = reader; at != null && at != typeof(object); at = at.BaseType)
            if (readers.Contains(at) && scope.TryResolveKeyed(at, type, out var own))
                return own;
        return scope.TryResolve(type, out var found) ? found : null;
    }

    object FindList(Type element, Type type, Type? reader)
    {
        var many = typeof(IEnumerable<>).MakeGenericType(element);
        var found = reader != null && readers.Contains(reader) ? ((IEnumerable<object>)scope.ResolveKeyed(reader, many)).ToArray() : [];
        if (found.Length == 0)
            found = [.. (IEnumerable<object>)scope.Resolve(many)];
        var array = Array.CreateInstance(element, found.Length);
        found.CopyTo(array, 0);
        return type.IsArray ? array : Activator.CreateInstance(type, array)!;
    }

    /// <summary>A plain object or component alone; of a game object, its whole tree.</summary>
    public void Inject(object target)
    {
        if (target is GameObject tree)
            InjectTree(tree);
        else
            InjectionPlan.Of(target.GetType()).Fill(target, this);
    }

    /// <summary>Installs the contexts inside a sleeping tree and injects every component, inactive ones too.</summary>
    void InjectTree(GameObject tree)
    {
        var context = tree.Get<Installer>() == null ? this : InstallAt(tree);
        for (int i = 0; i < tree.Components.Count; i++)
            context.Inject(tree.Components[i]);
        for (int i = 0; i < tree.Transform.ChildCount; i++)
            context.Inject(tree.Transform.Child(i));
        if (context != this)
            context.StartServices();
    }

    Context InstallAt(GameObject tree)
    {
        // Installers of a scene's root were installed with the scene.
        var installers = tree.Components.OfType<Installer>().ToArray();
        var mark = tree.Get<ContextMark>();
        if (mark?.Context != null || installers.Any(installer => installer.IsInstalledBy(this)))
            return this;
        if (mark == null)
            tree.Adopt(mark = new ContextMark());
        return mark.Context = Install(this, installers, tree);
    }

    /// <summary>Copies a template whose components are injected from here, and activates it below the parent.</summary>
    public GameObject Instantiate(GameObject template, GameObject? parent = null, bool isActive = true)
    {
        var copy = TreeCopy.Make(template);
        copy.Name += "(Clone)";
        return Place(copy, parent, isActive);
    }

    /// <summary>Injects a sleeping tree from here, and activates it below the parent.</summary>
    public GameObject Place(GameObject tree, GameObject? parent = null, bool isActive = true)
    {
        if (!isActive)
            tree.SetActive(false);
        Inject(tree);
        if (parent != null)
            tree.SetParent(parent, false);
        else
            tree.Place();
        return tree;
    }

    /// <summary>Makes a plain class: constructor arguments that are not given come from the context, then its fields.</summary>
    public T Make<T>(params object[] arguments)
        where T : class
    {
        var given = arguments.ToList();
        var made = (T)PlainClass.Make(typeof(T), parameter =>
            {
                int at = given.FindIndex(parameter.ParameterType.IsInstanceOfType);
                if (at < 0)
                    return Find(parameter.ParameterType, typeof(T))
                        ?? throw new InvalidOperationException(
                            $"{typeof(T).Name} wants a {parameter.ParameterType.Name}: give it, or bind it."
                        );
                var value = given[at];
                given.RemoveAt(at);
                return value;
            });
        Inject(made);
        return made;
    }

    internal T NewObject<T>()
        where T : Component, new()
    {
        var thing = new GameObject(typeof(T).Name);
        var component = new T();
        thing.Adopt(component);
        Inject(component);
        if (Holder != null)
            thing.SetParent(Holder, false);
        else if (parent == null)
            Scenes.Persistent.Add(thing);
        else
            thing.Place();
        return component;
    }

    public void Dispose()
    {
        if (!all.Remove(this))
            return;
        foreach (var below in all.Where(other => other.parent == this).ToArray())
            below.Dispose();
        Guard.Run(this, scope.Dispose);
    }

    internal static void Reset()
    {
        foreach (var context in all.ToArray())
            context.Dispose();
        project = null;
    }
}

/// <summary>Ties a context to the object that carries its installers.</summary>
sealed class ContextMark : Component
{
    public Context? Context { get; set; }

    protected internal override void OnDestroyed() => Context?.Dispose();
}
