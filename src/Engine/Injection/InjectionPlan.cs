using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>What one class wants injected; found once per class.</summary>
sealed class InjectionPlan
{
    static readonly ConcurrentDictionary<Type, InjectionPlan> plans = [];
    const BindingFlags OWN = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    readonly List<(MemberInfo Member, InjectAttribute Wish)> members = [];
    readonly List<MethodInfo> methods = [];

    InjectionPlan(Type type)
    {
        for (var at = type; at != null && at != typeof(object) && at != typeof(Component); at = at.BaseType)
        {
            members.InsertRange(
                0,
                at.GetMembers(OWN)
                    .Where(member => member is FieldInfo or PropertyInfo && member.IsDefined(typeof(InjectAttribute)))
                    .Select(member => (member, member.GetCustomAttribute<InjectAttribute>()!))
            );
            // An overridden injection method runs once, from the most derived class.
            methods.InsertRange(
                0,
                at.GetMethods(OWN)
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
        foreach (var (member, wish) in members)
        {
            var type = member is FieldInfo field ? field.FieldType : ((PropertyInfo)member).PropertyType;
            var value = context.Find(type, target.GetType());
            if (value == null && !wish.Optional)
                throw new InvalidOperationException(
                    $"{target.GetType().Name}.{member.Name} wants a {type.Name}, and no context binds one. Bind it in an installer, or mark the field Optional."
                );
            if (member is FieldInfo own)
                own.SetValue(target, value);
            else
                ((PropertyInfo)member).SetValue(target, value);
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
