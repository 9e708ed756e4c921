namespace Vell.Server;

/// <summary>The commands that push news which no play on this server brings about. They only show it: no account gains anything.</summary>
static class NewsCommands
{
    public static void AddTo(Commands commands, World world)
    {
        commands.Begin("Messages");
        commands.Add("say", "TEXT", "a message from the house", line => line.Account.Push("UserMessage", new UserMessage { Message = line.Rest(0) }));
        commands.Add("push", "NAME [JSON]", "pushes any message as it is typed", line =>
        {
            if (line.Words.Length > 1) line.Account.Push(line.Word(0), line.Node(1));
            else line.Account.Push(line.Word(0));
        });
    }
}
