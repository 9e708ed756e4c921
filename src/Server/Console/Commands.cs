/*
 * Turns a typed line into an action on the world and a text in answer. The constructor collects
 * the commands of the server's parts under headings; Run then lets Answer find the player and the
 * command within one step of the world. Answer returns a function rather than a text, and Run
 * calls it after that step, so a slow answer does not hold up play.
 */
namespace Vell.Server;

/// <summary>The console's commands. They bring about what play alone rarely or never would; any part of the server may add its own.</summary>
sealed class Commands
{
    readonly World _world;
    /// <summary>
    /// Names are found in any case and kept in the order they were added, which is the order of the
    /// help.
    /// </summary>
    readonly OrderedDictionary<string, Command> _byName = new(StringComparer.OrdinalIgnoreCase);
    string _section = "";

    public Commands(World world)
    {
        _world = world;
        PlayerCommands.AddTo(this, world);
        TableCommands.AddTo(this, world);
        NewsCommands.AddTo(this, world);
        world.Features.Tell(feature =>
        {
            // A feature's type name is its heading unless it calls Begin itself. The help groups
            // by heading, so features that choose the same one are listed together.
            Begin(feature.GetType().Name);
            feature.AddCommands(this);
        });
        ServiceCommands.AddTo(this, world);
        Add("help", "", "the list of commands", line => line.Answer = string.Join('\n', All.GroupBy(command => command.Section)
            .SelectMany(commands => commands.Select(command => $"  {Usage(command),-41} {command.Help}").Prepend(commands.Key))
            .Append("A command means the player who connected last; begin the line with @NAME or @ID for another one.")));
    }

    public IEnumerable<Command> All => _byName.Values;

    /// <summary>The heading of the commands that are added next.</summary>
    public void Begin(string heading) => _section = heading;

    /// <summary>
    /// A name that is already taken throws, which would end the construction of the whole console.
    /// </summary>
    public void Add(string name, string arguments, string help, Action<CommandLine> run) => _byName.Add(name, new(_section, name, arguments, help, run));

    /// <summary>A step of its own: a command that fails has changed nothing.</summary>
    public string Run(string typed)
    {
        try
        {
            return _world.Run(() => Answer(typed))();
        }
        catch (Exception failure)
        {
            // An expected refusal shows its message alone, anything else the full exception with
            // its stack trace.
            return failure is CommandException or SaveException ? failure.Message : $"Fault: {failure}";
        }
    }

    static string Usage(Command command) => $"{command.Name} {command.Arguments}".TrimEnd();

    Func<string> Answer(string typed)
    {
        var words = typed.Split(' ', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
        var player = _world.Sessions.All.LastOrDefault()?.Account;
        if (words is [['@', .. var who], .. var rest])
        {
            (words, player) = (rest, _world.Accounts.Find(who) ?? _world.Accounts.All.LastOrDefault(account => account.Info.Username == who));
            if (player is null) return () => $"There is no player \"{who}\".";
        }
        if (words is not [var name, .. var arguments] || !_byName.TryGetValue(name, out var command)) return () => "Unknown command. \"help\" lists them.";

        try
        {
            var line = new CommandLine(arguments, player);
            if (player is not null) _world.Accounts.Open(player);
            command.Run(line);
            return line.AnswerFromOutside ?? (() => line.Answer);
        }
        catch (CommandException refusal)
        {
            // Only a refusal gets the usage added; other exceptions go on to Run as they are.
            throw new CommandException($"{refusal.Message} Usage: {Usage(command)}");
        }
    }
}
