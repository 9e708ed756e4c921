/*
 * Adds the commands that act on the server as a whole or on its connections. Many of them only
 * write a field of world.Switches. Those added through Configure also tell every session that the
 * configuration has changed, while the rest work at once on the clock, the tokens or the sessions.
 * The commands that send players elsewhere get their address from OtherServer.
 */
using System.Text.Json.Nodes;

namespace Vell.Server;

/// <summary>The commands that make the services move, change or fail.</summary>
static class ServiceCommands
{
    /// <summary>
    /// The names are also the words typed after "alert", in any case, so renaming a member changes
    /// the command.
    /// </summary>
    enum AlertKind { Off, Closable, Blocking }

    public static void AddTo(Commands commands, World world)
    {
        var (switches, sessions) = (world.Switches, world.Sessions);

        commands.Begin("The service");
        Configure("alert", "off|closable|blocking [TEXT]", "the message at start-up", line =>
        {
            var kind = line.Choice<AlertKind>(0);
            switches.Alert = new() { IsShowMessage = kind != AlertKind.Off, IsShowCloseButton = kind == AlertKind.Closable, Message = line.Rest(1) };
        });
        Configure("update", "off|optional|forced", "announces a newer version", line => switches.Update = line.Choice<UpdateDemand>(0));
        Configure("showlogin", "on|off", "whether a new player sees the sign-in screen", line => switches.ShowLogin = line.Word(0) != "off");
        // The switch is stored the other way round: "off" sets IsSocialClosed, any other word
        // clears it.
        Configure("social", "on|off", "signing in through the social network; while it is off, its accounts can move to a mail sign-in",
            line => switches.IsSocialClosed = line.Word(0) == "off");

        commands.Add("failconfig", "COUNT", "the next configuration requests fail", line => switches.ConfigFailures = (int)line.Number(0));
        // Both values are read before either is stored, so an unreadable count leaves the earlier
        // setting as it was.
        commands.Add("failweb", "COUNT [ROUTE]", "the next web requests fail, or those for one operation",
            line => (switches.WebFailures, switches.FailingRoute) = ((int)line.Number(0), line.Rest(1)));
        commands.Add("losereply", "COUNT", "the next claims, bets or moves are played, but their replies are lost",
            line => switches.LostReplies = (int)line.Number(0));
        commands.Add("failcontent", "[LABEL]", "the content of one label cannot be had", line => switches.FailingLabel = line.Words.FirstOrDefault());
        // Without a code the refusal is set to null, which takes back an earlier one; "failsignin"
        // works the same way.
        commands.Add("faillogin", "[CODE]", "the hub refuses every connection",
            line => switches.LoginRefusal = line.Words is [] ? null : line.Choice<ErrorMessageCode>(0));
        commands.Add("failsignin", "[CODE]", "the web service refuses every sign-in and link",
            line => switches.SignInRefusal = line.Words is [] ? null : line.Choice<LoginResultCode>(0));
        // The wait is capped at 600,000 milliseconds, which is ten minutes.
        commands.Add("slow", "MILLISECONDS", "every web request waits",
            line => switches.WebDelay = TimeSpan.FromMilliseconds(Math.Min(line.Number(0), 600_000)));
        commands.Add("late", "MILLISECONDS", "every web request is carried out at once, but its reply waits",
            line => switches.ReplyDelay = TimeSpan.FromMilliseconds(Math.Min(line.Number(0), 600_000)));
        commands.Add("days", "[COUNT]", "lets days pass, for good; 0.25 is six hours", line =>
        {
            // Fraction is used because Number rounds to whole numbers and would turn 0.25 into 0.
            // It takes no sign, so time cannot be turned back.
            world.Skip(TimeSpan.FromDays(line.Words is [] ? 1 : line.Fraction(0, most: 3660)));
            // Whatever the players see that depends on the time is out of date after the jump, so
            // each one is sent his state anew.
            foreach (var session in sessions.All) sessions.Refresh(session.Account);
            line.Answer = $"It is now {world.Time.GetUtcNow():u}.";
        });
        commands.Add("expire", "", "all access tokens expire", _ => world.Tokens.ExpireAll());
        commands.Add("cut", "", "every connection breaks", _ => sessions.CutAll());
        commands.Add("state", "[JSON]", "overrides members of the bonus state, such as {\"d\":0}", line =>
        {
            // JSON that is no object, such as a plain number, leaves an empty set and so removes
            // the earlier overrides.
            switches.State = line.Node(0) as JsonObject ?? [];
            foreach (var session in sessions.All) sessions.Refresh(session.Account);
        });

        commands.Add("redirect", "", "the next connection goes to the other port", line => line.Account.Push("RedirectServer", OtherServer(line)));
        // A player without a session is passed over in silence, and the answer is still "Done."
        commands.Add("move", "[TEXT]", "moves the player to the other port at once",
            line => line.Account.Session?.SendAway("Message", new() { Message = line.Rest(0), TransferServer = OtherServer(line) }));
        commands.Add("restart", "[SECONDS] [TEXT]", "announces a restart, to end on the other port", line =>
        {
            // Thirty seconds if none are given, a day at most. A text needs the seconds before it,
            // because the first word is always read as a number.
            var time = TimeSpan.FromSeconds(Math.Min(line.Number(0, 30), 86_400));
            // The notice counts in milliseconds, so 30 seconds are sent as 30,000, while SendAway
            // gets the same span as a TimeSpan.
            var notice = new Deployment { DeployScheduleTime = (float)time.TotalMilliseconds, Message = line.Rest(1), TransferServer = OtherServer(line) };
            foreach (var session in sessions.All) session.SendAway("AllDisconnectClient", notice, time);
        });

        // The change comes before the push, so a client that asks again at once finds the new
        // values. If the change throws, nobody is told.
        void Configure(string name, string arguments, string help, Action<CommandLine> change) => commands.Add(name, arguments, help, line =>
        {
            change(line);
            sessions.PushToAll("RemoteConfigChanged");
        });

        // Picks the first hub address that is not the one the player is connected to. With a
        // single address that is already in use, First throws; a player without a session gets the
        // first of the list.
        string OtherServer(CommandLine line) => world.Urls.Select(url => url + GameHub.Path).First(hub => hub != line.Account.Session?.Server);
    }
}
