using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;

namespace Vell.Client;

/// <summary>
/// Finds what features have marked with an attribute or derived from a base class, so that no central list has to name them. It reads the program's own
/// tables: to ask the runtime for all types would load each of them, which takes a tenth of a second and 10 MB.
/// </summary>
static class Marked
{
    static readonly Module Program = typeof(Marked).Module;
    static readonly MetadataReader Tables = Read();

    public static IEnumerable<(T Mark, Type Type)> Types<T>() where T : Attribute =>
        from place in PlacesOf<T>(HandleKind.TypeDefinition)
        let type = Program.ResolveType(place)
        from mark in type.GetCustomAttributes<T>(inherit: false)
        select (mark, type);

    public static IEnumerable<(T Mark, MethodInfo Method)> Methods<T>() where T : Attribute =>
        from place in PlacesOf<T>(HandleKind.MethodDefinition)
        let method = (MethodInfo)Program.ResolveMethod(place)!
        from mark in method.GetCustomAttributes<T>()
        select (mark, method);

    /// <summary>The classes that derive from it directly.</summary>
    public static IEnumerable<Type> Kinds<T>()
    {
        var parent = MetadataTokens.EntityHandle(typeof(T).MetadataToken);
        return from handle in Tables.TypeDefinitions
               where Tables.GetTypeDefinition(handle).BaseType == parent
               select Program.ResolveType(MetadataTokens.GetToken(handle));
    }

    static IEnumerable<int> PlacesOf<T>(HandleKind kind)
    {
        var attribute = MetadataTokens.EntityHandle(typeof(T).MetadataToken);
        return (from handle in Tables.CustomAttributes
                let mark = Tables.GetCustomAttribute(handle)
                where mark.Parent.Kind == kind && mark.Constructor.Kind == HandleKind.MethodDefinition
                where Tables.GetMethodDefinition((MethodDefinitionHandle)mark.Constructor).GetDeclaringType() == attribute
                select MetadataTokens.GetToken(mark.Parent)).Distinct();
    }

    static unsafe MetadataReader Read() =>
        Program.Assembly.TryGetRawMetadata(out var start, out var length)
            ? new(start, length)
            : throw new InvalidOperationException("The program has no tables.");
}
