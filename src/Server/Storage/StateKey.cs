namespace Vell.Server;

/// <summary>A state is stored under the name of its type: to rename the type is to change the schema.</summary>
static class StateKey<T>
{
    public static readonly string Name = typeof(T).ToString().Replace("Vell.Server.", "").Replace("Vell.Rules.", "");
}
