namespace Vell.Client;

/// <summary>The game's own share of the local console: what a phone would do to it, and ways into every screen.</summary>
public static class GameConsole
{
    public const string Done = "Done.";

    static readonly TimeSpan Patience = TimeSpan.FromSeconds(10);

    static readonly Dictionary<string, (ConsoleCommandAttribute Mark, Func<string[], string> Run)> ByName = Marked.Methods<ConsoleCommandAttribute>()
        .ToDictionary(found => found.Mark.Name, found => (found.Mark, found.Method.CreateDelegate<Func<string[], string>>()), StringComparer.OrdinalIgnoreCase);

    public static IEnumerable<ConsoleCommandAttribute> Commands => ByName.Values.Select(command => command.Mark).OrderBy(mark => mark.Name);

    /// <summary>On the game's thread; none for a line that is not the game's.</summary>
    public static string? Run(string line) =>
        line.Split(' ', StringSplitOptions.RemoveEmptyEntries) is [var name, .. var words] && ByName.TryGetValue(name, out var command)
            ? command.Run(words)
            : null;

    /// <summary>From any other thread.</summary>
    public static string Ask(string line)
    {
        var answer = new TaskCompletionSource<string>();
        Clock.Post(() =>
        {
            try { answer.SetResult(Run(line) ?? ""); }
            catch (Exception fault) { answer.SetResult($"Fault: {fault}"); }
        });
        return answer.Task.Wait(Patience) ? answer.Task.Result : "The game does not answer.";
    }
}
