using System.Reflection;
using Autofac.Core.Activators.Reflection;

namespace Engine;

/// <summary>Services may keep their constructor to themselves.</summary>
sealed class AnyConstructor : IConstructorFinder
{
    public ConstructorInfo[] FindConstructors(Type type) =>
        type.GetConstructors(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic);
}
