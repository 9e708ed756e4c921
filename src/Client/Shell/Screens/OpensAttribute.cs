namespace Vell.Client;

/// <summary>Marks the <c>static void Name()</c> by which the console's "open" reaches a screen. It makes up what the screen needs to be shown.</summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public sealed class OpensAttribute(string name) : Attribute
{
    public OpensAttribute(ViewerType screen) : this(screen.ToString()) { }

    public string Name => name;

    /// <summary>The screen belongs to a table.</summary>
    public bool AtTable { get; init; }
}
