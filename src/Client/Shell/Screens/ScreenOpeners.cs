/*
 * Methods marked with OpensAttribute are gathered into a table on first use; the console command
 * looks one up, checks that the player is where it can be shown, and calls it.
 */
using System.Reflection;

namespace Vell.Client;

/// <summary>Opens any screen by its name, wherever the player is.</summary>
public static class ScreenOpeners
{
    /// <summary>
    /// Names must differ by more than case, or ToDictionary throws.
    /// </summary>
    static readonly Dictionary<string, (OpensAttribute Mark, MethodInfo Method)> ByName =
        Marked.Methods<OpensAttribute>().ToDictionary(found => found.Mark.Name, StringComparer.OrdinalIgnoreCase);

    public static IEnumerable<OpensAttribute> All => ByName.Values.Select(opener => opener.Mark).OrderBy(mark => mark.Name);

    [ConsoleCommand("open", "[SCREEN]", "opens a screen of the game; alone it lists them")]
    public static string Open(string[] words)
    {
        if (words is not [var name] || !ByName.TryGetValue(name, out var opener)) return "Screens: " + string.Join(", ", All.Select(mark => mark.Name));
        if (Values.Scripts.Room is null && opener.Mark.AtTable) return "That screen belongs to a table.";
        if (!Values.Scripts.IsInGame) return "Sign in first.";
        // Binds only to a static method without parameters that returns nothing.
        opener.Method.CreateDelegate<Action>()();
        return GameConsole.Done;
    }
}
