using Autofac;
using Autofac.Builder;
using Options = Autofac.Builder.IRegistrationBuilder<object, Autofac.Builder.SimpleActivatorData, Autofac.Builder.SingleRegistrationStyle>;

namespace Engine;

/// <summary>Collects the bindings of one context. Each is single there: one instance, shared by all who ask.</summary>
public sealed class Bindings
{
    readonly ContainerBuilder builder;
    internal readonly List<Binding> Declared = [];

    internal Bindings(ContainerBuilder builder, Context context)
    {
        this.builder = builder;
        Context = context;
    }

    public Context Context { get; }

    /// <summary>A plain class, made when first asked for.</summary>
    public Binding Single<T>()
        where T : class =>
        Add(
            typeof(T),
            container => PlainClass.Make(typeof(T), parameter => container.Resolve(parameter.ParameterType)),
            options => options.OnActivated(made => Context.Inject(made.Instance))
        );

    /// <summary>A component on an object of its own, which lives as long as the context.</summary>
    public Binding OnNewObject<T>()
        where T : Component, new() => Add(typeof(T), _ => Context.NewObject<T>());

    /// <summary>A thing made by the installer. It is injected when the context is ready.</summary>
    public Binding Instance<T>(T thing)
        where T : class => Add(thing is Component ? thing.GetType() : typeof(T), _ => thing, options => options.ExternallyOwned());

    /// <summary>Made by a function that may ask the context.</summary>
    public Binding From<T>(Func<Context, T> make)
        where T : class => Add(typeof(T), _ => make(Context));

    Binding Add(Type type, Func<IComponentContext, object> make, Action<Options>? configure = null)
    {
        var binding = new Binding(type, make, configure);
        Declared.Add(binding);
        return binding;
    }

    internal void Register()
    {
        foreach (var binding in Declared)
            binding.Register(builder);
    }
}

/// <summary>One binding and its options.</summary>
public sealed class Binding
{
    readonly Func<IComponentContext, object> make;
    readonly Action<Options>? configure;
    internal readonly Type Type;
    internal bool IsEager,
        HasInterfaces;
    internal Type? Reader;

    internal Binding(Type type, Func<IComponentContext, object> make, Action<Options>? configure) =>
        (Type, this.make, this.configure) = (type, make, configure);

    /// <summary>Made when the context is installed.</summary>
    public Binding Eager()
    {
        IsEager = true;
        return this;
    }

    /// <summary>Found under its interfaces as well as under its class.</summary>
    public Binding WithInterfaces()
    {
        HasInterfaces = true;
        return this;
    }

    /// <summary>Offered only while a T is being injected; as a list when several are.</summary>
    public Binding OnlyFor<T>()
    {
        Reader = typeof(T);
        return this;
    }

    /// <summary>
    /// All are registered as objects made by a function. For every class that the container is to know or to construct itself, it loads
    /// dozens of generic types and compiles code, which takes longer than all else when a scene begins.
    /// </summary>
    internal void Register(ContainerBuilder builder)
    {
        var options = builder.Register(make).SingleInstance();
        configure?.Invoke(options);
        foreach (var service in HasInterfaces ? [Type, .. Type.GetInterfaces()] : new[] { Type })
            if (Reader != null)
                options.Keyed(Reader, service);
            else
                options.As(service);
    }
}
