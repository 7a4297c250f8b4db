using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>What one class wants injected; found once per class.</summary>
sealed class InjectionPlan
{
    static readonly ConcurrentDictionary<Type, InjectionPlan> plans = [];
    const BindingFlags OWN = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    readonly List<(FieldInfo Field, InjectAttribute Wish)> fields = [];
    readonly List<MethodInfo> methods = [];

    InjectionPlan(Type type)
    {
        for (var at = type; at != null && at != typeof(object) && at != typeof(Component); at = at.BaseType)
        {
            fields.InsertRange(
                0,
                at.GetFields(OWN)
                    .Where(field => field.IsDefined(typeof(InjectAttribute)))
                    .Select(field => (field, field.GetCustomAttribute<InjectAttribute>()!))
            );
            // An overridden injection method runs once, from the most derived class.
            methods.InsertRange(
                0,
                DeclaredMethods
                    .Of(at)
                    .OfType<MethodInfo>()
                    .Where(method =>
                        method.IsDefined(typeof(InjectAttribute), false)
                        && !methods.Any(known => known.GetBaseDefinition() == method.GetBaseDefinition())
                    )
            );
        }
    }

    public static InjectionPlan Of(Type type) => plans.GetOrAdd(type, static type => new InjectionPlan(type));

    public void Fill(object target, Context context)
    {
        foreach (var (field, wish) in fields)
        {
            var type = field.FieldType;
            var value = context.Find(type, target.GetType());
            if (value == null && !wish.Optional)
                throw new InvalidOperationException(
                    $"{target.GetType().Name}.{field.Name} wants a {type.Name}, and no context binds one. Bind it in an installer, or mark the field Optional."
                );
            field.SetValue(target, value);
        }
        foreach (var method in methods)
            method.Invoke(
                target,
                [
                    .. method
                        .GetParameters()
                        .Select(parameter =>
                            context.Find(parameter.ParameterType, target.GetType())
                            ?? (
                                parameter.HasDefaultValue
                                    ? null
                                    : throw new InvalidOperationException(
                                        $"{target.GetType().Name}.{method.Name} wants a {parameter.ParameterType.Name}, and no context binds one."
                                    )
                            )
                        ),
                ]
            );
    }
}
