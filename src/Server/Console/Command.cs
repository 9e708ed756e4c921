namespace Vell.Server;

/// <param name="Arguments">As the help shows them: "AMOUNT", "[SECONDS]", "on|off".</param>
sealed record Command(string Section, string Name, string Arguments, string Help, Action<CommandLine> Run);
