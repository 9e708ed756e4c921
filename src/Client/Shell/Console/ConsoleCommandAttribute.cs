namespace Vell.Client;

/// <summary>
/// Makes a <c>static string Name(string[] words)</c> a command of the local console that runs in the game, on its thread, and
/// gives the answer.
/// </summary>
/// <param name="arguments">As the help shows them: "SCREEN", "[SECONDS]", "on|off".</param>
[AttributeUsage(AttributeTargets.Method)]
public sealed class ConsoleCommandAttribute(string name, string arguments, string help) : Attribute
{
    public string Name => name;
    public string Arguments => arguments;
    public string Help => help;
}
