namespace Vell.Client;

/// <summary>Puts a static method that returns a control into the gallery. The name is "area-thing", such as "table-showdown".</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class SampleAttribute(string name) : Attribute
{
    public string Name => name;
}
