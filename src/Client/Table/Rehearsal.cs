namespace Vell.Client;

/// <summary>
/// Does what is slow only the first time while the lobby rests or a table is being opened, so that the first hand, and the first look at what
/// players open most, run as smoothly as any other.
/// </summary>
static class Rehearsal
{
    const double DrawnAfter = 0.6, Turn = 0.5;

    /// <summary>Each is built, filled and laid out once, unseen, and thrown away.</summary>
    static readonly Func<Room, Control>[] Screens =
    [
        _ => new ProfileViewer(),
        _ => Filled(new ChipStore(), store => store.Init()),
        _ => new ChallengesPage(Filled(new Challanges(), tasks => tasks.Refresh())),
        _ => Filled(new AlbumScreen(), album => album.Set()),
        room => Filled(new MuteKickVAV(room), players => players.Rows.Show((PlayerInfo[])[new()])),
        _ => Filled(new DealerChat { IsVisible = true }, history => history.Seats.Children.AddRange(history.Rows)),
    ];

    static readonly Type[] Messages =
    [
        typeof(int), typeof(long), typeof(bool), typeof(BetJackpot), typeof(PlayerActionInfo), typeof(DealHolesInfo), typeof(CallOptionInfo),
        typeof(RaiseOptionInfo), typeof(List<AllInWarInfo>), typeof(TableCardInfo), typeof(WinnersInfo), typeof(DefaultWinnerInfo),
        typeof(List<long>), typeof(List<UpdateChipsInfo>), typeof(GameLogDto), typeof(XpEarneds), typeof(SeedInfo), typeof(BetStartInfo),
        typeof(List<TrioBetInfo>), typeof(BlackJackCard), typeof(BlackJackDealHoles), typeof(BlackJackMarkTurn), typeof(BlackJackChoiceInfo),
        typeof(HoldemBetCardInfo), typeof(PayMultipliers), typeof(BingoCard), typeof(PublicMessage), typeof(TableState),
    ];

    static Task? _work;
    static bool _hasBuilt, _hasDealt;

    /// <summary>On another thread, once: the pictures, the readers of the messages and the reckoning of odds.</summary>
    public static void Begin() => _work ??= Task.Run(() =>
    {
        _ = (Artwork.CardBack, Artwork.SkiaPicture("🔥"), Artwork.SkiaPicture("⭐"));
        foreach (var message in Messages) Json.Hub.GetTypeInfo(message);
        Card[] cards = [.. Deck.Holdem.Take(7)];
        return Task.WhenAll(
            WinOdds.OfHandAsync("2d 3s", "", "", opponents: 1),
            PlayersHand.WeighAsync([new(0, cards[..2]), new(1, cards[2..4])], cards[4..], new()));
    });

    /// <summary>One screen after another, once, for as long as the lobby is there.</summary>
    public static void Build(Control lobby, Room room)
    {
        if (_hasBuilt || Clock.IsManual) return;
        _hasBuilt = true;
        var root = GameWindow.Current!.Root;
        foreach (var (turn, screen) in Screens.Index())
            lobby.After((turn + 1) * Turn, () => root.Add(new Wings(screen(room), new(root.Width, root.Height))).Destroy(Turn));
    }

    /// <summary>Deals a silent hand to one seat, once, which the set-up clears before it is seen.</summary>
    public static void Deal(Room room)
    {
        if (_hasDealt) return;
        _hasDealt = true;
        room.OwnHand.Deal(room, ["Ah", "Kd"], pace: null);
        room.Sits[0].DealCards(0, 0, 3, animate: false);
        FlyingBet.Throw(room.Passing, 1, default, default);
        room.Passing.Add(new Pot()).SetPot(1, ActionType.BigBlind);
        room.UpdateLayout();
        room.CardPool.CardsClear();
    }

    /// <summary>The first collections after a screen is built and first drawn take longer than a frame: better now than in the deal.</summary>
    public static void Collect(Room room)
    {
        if (Clock.IsManual) return;
        room.UpdateLayout();
        GC.Collect(1);
        room.After(DrawnAfter, () => GC.Collect(1));
    }

    static T Filled<T>(T screen, Action<T> fill)
    {
        fill(screen);
        return screen;
    }
}
