namespace Vell.Server;

static class RewardCommands
{
    /// <summary>A command that changes one player's bonuses, and has the client ask for them anew.</summary>
    public static void AddReward(this Commands commands, World world, string name, string arguments, string help, Action<CommandLine> change)
    {
        commands.Add(name, arguments, help, line =>
        {
            change(line);
            world.Sessions.Refresh(line.Account);
        });
    }
}
