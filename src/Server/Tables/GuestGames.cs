namespace Vell.Server;

/// <summary>Rare games that share one place in the lobby: each is a guest there for a week, then the next one comes.</summary>
sealed class GuestGames(World world) : Feature
{
    const int WeekDays = 7, FirstMonday = 4;

    static readonly PokerMode[] Guests = [PokerMode.VellRoyal, PokerMode.KingOfOmaha];

    /// <summary>The last week whose guest was let in. What the console opens or closes afterwards stays so for the rest of it.</summary>
    int _week = -1;

    int _ahead;

    public override void AddCommands(Commands commands) => commands.Add("guestgame", "", "the next game comes to the lobby for a limited time", _ =>
    {
        _ahead++;
        Change();
    });

    public override void Start() => Renew();

    /// <summary>Lets the next guest in when the last one's week is over, and tells those who are online.</summary>
    public void Change()
    {
        if (!Renew()) return;
        foreach (var game in Games().OrderBy(game => game.IsEnable)) world.Tables.SetOpen(game, game.IsEnable);
    }

    /// <summary>Brings the lobby's games up to date, and says whether another one is in.</summary>
    public bool Renew()
    {
        var (week, day) = Math.DivRem(world.Today - FirstMonday, WeekDays);
        week += _ahead;
        foreach (var game in Games())
        {
            game.IsDynamic = true;
            game.TimeLeft = world.SecondsToEndOfDay + 86_400L * (WeekDays - 1 - day);
            game.OrderIndex = ModeCatalogue.FirstModeIndex + 2;
            if (week != _week) game.IsEnable = game.Mode == Guests[week % Guests.Length];
        }
        var isNew = week != _week;
        _week = week;
        return isNew;
    }

    List<GameMode> Games() => world.Tables.LobbyItems.FindAll(game => Guests.Contains(game.Mode));
}
