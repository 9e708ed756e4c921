using System.Reflection;

namespace Vell.Client;

/// <summary>Finds what features have marked with an attribute, so that no central list has to name them.</summary>
static class Marked
{
    const BindingFlags AnyStatic = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    public static IEnumerable<(T Mark, Type Type)> Types<T>() where T : Attribute =>
        from type in typeof(Marked).Assembly.GetTypes()
        from mark in type.GetCustomAttributes<T>(inherit: false)
        select (mark, type);

    public static IEnumerable<(T Mark, MethodInfo Method)> Methods<T>() where T : Attribute =>
        from type in typeof(Marked).Assembly.GetTypes()
        from method in type.GetMethods(AnyStatic)
        from mark in method.GetCustomAttributes<T>()
        select (mark, method);
}
