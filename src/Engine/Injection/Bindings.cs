using Autofac;
using Autofac.Builder;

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
        Add(typeof(T), binding =>
            builder
                .RegisterType<T>()
                .FindConstructorsWith(new AnyConstructor())
                .OnActivated(e => Context.Inject(e.Instance))
                .SingleInstance()
                .Configured(typeof(T), binding)
        );

    /// <summary>A component on an object of its own, which lives as long as the context.</summary>
    public Binding OnNewObject<T>()
        where T : Component, new() =>
        Add(typeof(T), binding => builder.Register(_ => Context.NewObject<T>()).SingleInstance().Configured(typeof(T), binding));

    /// <summary>A thing made by the installer. It is injected when the context is ready.</summary>
    public Binding Instance<T>(T thing)
        where T : class =>
        Add(thing is Component ? thing.GetType() : typeof(T), binding =>
            builder.RegisterInstance(thing).ExternallyOwned().Configured(typeof(T), binding)
        );

    /// <summary>Made by a function that may ask the context.</summary>
    public Binding From<T>(Func<Context, T> make)
        where T : class => Add(typeof(T), binding => builder.Register(_ => make(Context)).SingleInstance().Configured(typeof(T), binding));

    Binding Add(Type type, Action<Binding> register)
    {
        var binding = new Binding(type, register);
        Declared.Add(binding);
        return binding;
    }

    internal void Register()
    {
        foreach (var binding in Declared)
            binding.Register(binding);
    }
}

/// <summary>One binding and its options.</summary>
public sealed class Binding
{
    internal readonly Type Type;
    internal readonly Action<Binding> Register;
    internal bool IsEager,
        HasInterfaces;
    internal Type? Reader;

    internal Binding(Type type, Action<Binding> register) => (Type, Register) = (type, register);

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
}

static class BindingOptions
{
    public static void Configured<TLimit, TActivator, TStyle>(
        this IRegistrationBuilder<TLimit, TActivator, TStyle> registration,
        Type type,
        Binding binding
    )
    {
        var services = new List<Type> { type };
        if (binding.HasInterfaces)
            services.AddRange(binding.Type.GetInterfaces());
        foreach (var service in services)
            if (binding.Reader is { } reader)
                registration.Keyed(reader, service);
            else
                registration.As(service);
    }
}
