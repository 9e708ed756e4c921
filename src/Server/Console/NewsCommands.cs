namespace Vell.Server;

/// <summary>The commands that push news which no play on this server brings about. They only show it: no account gains anything.</summary>
static class NewsCommands
{
    public static void AddTo(Commands commands, World world)
    {
        commands.Begin("Messages");
        commands.Add("say", "TEXT", "a message from the house", line => line.Account.Push("UserMessage", new UserMessage { Message = line.Rest(0) }));
        commands.Add("lottery", "[CHIPS]", "tells everybody that a bot won the lottery", line =>
        {
            var bot = AnyBot();
            var winner = new LotteryPlayerResponse
            {
                UserId = bot.UserId,
                UserName = bot.Username,
                Picture = bot.PictureUrl,
                Flag = bot.Flag,
                Level = bot.LevelInfo.Level,
                WinAmount = line.Number(0, 5_000_000_000),
            };
            world.Sessions.PushToAll("LotteryWinnerNotif", new LotteryInfoResponse { Id = Use.NewGuid, IsComplete = true, Players = [winner] });
        });
        commands.Add("albumpack", "", "shows a won pack of album cards", line =>
            line.Account.Push("WinAlbumPack", new AlbumPackItem { Id = Use.NewGuid, Type = AlbumPackWinType.HandWin, Packs = [[3, 1, 3, 0]] }));
        commands.Add("eventpoint", "[PERCENT]", "shows progress in an event; 100 completes its level", line =>
        {
            var current = Math.Min(line.Number(0, 50), 100);
            line.Account.Push("EventPoint", new EventPointEarned { Earned = current, Current = current, Target = 100, Reward = 10, Rewarded = current / 100 });
        });
        commands.Add("push", "NAME [JSON]", "pushes any message as it is typed", line =>
        {
            if (line.Words.Length > 1) line.Account.Push(line.Word(0), line.Node(1));
            else line.Account.Push(line.Word(0));
        });

        CurrentUserInfo AnyBot() => world.Accounts.Bots.Shuffle().First().Info;
    }
}
