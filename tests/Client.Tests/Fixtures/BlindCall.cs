using System.Reflection;

namespace Vell.Client.Tests;

/// <summary>Calls the entries of a class without knowing them, so that a new one is covered as soon as it is written.</summary>
static class BlindCall
{
    public static IEnumerable<MethodInfo> Entries(Type type) =>
        type.GetMethods(BindingFlags.Public | BindingFlags.Static | BindingFlags.DeclaredOnly).Where(method => !method.IsSpecialName);

    /// <summary>With plain arguments, and nobody waiting for the reply.</summary>
    public static void Make(MethodInfo entry)
    {
        if (entry.IsGenericMethod) entry = entry.MakeGenericMethod(typeof(object));
        entry.Invoke(null, [.. entry.GetParameters().Select(parameter => Plain(parameter.ParameterType))]);
    }

    static object? Plain(Type type) =>
        type == typeof(string) ? "x"
        : type.IsSubclassOf(typeof(Delegate)) ? null
        : type.IsArray ? Array.CreateInstance(type.GetElementType()!, 0)
        : Activator.CreateInstance(type);
}
