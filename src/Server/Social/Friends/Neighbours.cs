/*
 * Lets bots act towards players through the same Friendships, PrivateMessages and table calls that
 * serve people. Greet and Ask in Friendships lead to Consider, which answers waiting requests
 * after a delay, and HandFinished answers them sooner or has a tablemate ask. CatchUp runs when a
 * player's requests are read and does the day's work once. Delayed steps check the situation again
 * when they run, because the player or the seat may be gone by then.
 */
namespace Vell.Server;

/// <summary>What the townsfolk do for a player: they accept, ask, send gifts, answer and come when invited. Unasked, only between hands.</summary>
sealed class Neighbours(World world) : Feature
{
    const int HandsBetweenRequests = 30, MostGiftsADay = 8, EnoughWaiting = 3;

    public override void Greet(Session session) => Consider(session.Account);

    public override void HandFinished(FinishedHand hand)
    {
        var player = hand.Account;
        AnswerRequests(player);
        // The hand is counted even if nothing follows. At 30, 60 and so on a tablemate may ask,
        // but with three requests waiting the turn is lost until the next multiple.
        if (++player.State<Neighbourhood>().Hands % HandsBetweenRequests != 0 || Circle.Of(player).Requests.Count >= EnoughWaiting) return;
        if (Stranger(player, hand.Table.Seats.Select(seat => seat.Account)) is { } tablemate) Ask(tablemate, player);
    }

    /// <summary>What they did while the player was away: a first request for a newcomer, and each day some gifts.</summary>
    public void CatchUp(Account player)
    {
        var known = player.State<Neighbourhood>();
        if (known.Day >= world.Gifts.Today) return;
        // Day 0 marks a player who was never caught up with, so this has to come before the day is
        // set.
        if (known.Day == 0 && Stranger(player, world.Accounts.Bots) is { } greeter) world.Friends.Ask(greeter, player, isAnnounced: false);
        known.Day = world.Gifts.Today;
        var friends = world.Friends.Of(player).FindAll(friend => friend.IsBot);
        // About half of the bot friends send a gift, rounded up and at most 8: 1 of 1, 3 of 5, 8
        // of 20.
        foreach (var friend in friends.Shuffle().Take(Math.Min(MostGiftsADay, (friends.Count + 1) / 2))) world.Friends.SendGift(friend, player);
    }

    /// <summary>The player's friend requests are answered in a few seconds, or else after the hand.</summary>
    public void Consider(Account player)
    {
        if (!Asked(player).Any()) return;
        world.After(Seconds(3, 6), () =>
        {
            // For a seated player it starts a new wait. The chain ends once no request is left,
            // for instance because HandFinished has answered them.
            if (world.Tables.SeatOf(player) < 0) AnswerRequests(player);
            else Consider(player);
        });
    }

    public void Ask(Account bot, Account player)
    {
        if (world.Friends.Ask(bot, player)) world.Presence.Wake(bot);
    }

    public void Answer(Account bot, Account player, string? text) => world.After(Seconds(1, 3), () =>
    {
        world.Presence.Wake(bot);
        // Read when the delay is over, so the language and the locked table are those of that
        // moment.
        var (language, invites) = (player.Settings.Language, SmallTalk.IsAboutTables(text) && world.Get<TownTables>().HasLockedTable(bot));
        var answer = invites ? SmallTalk.InvitationTo(TownTables.PasswordOf(bot), language) : SmallTalk.AnswerTo(text, language);
        world.Get<PrivateMessages>().Send(bot, player, MessageType.Text, answer);
    });

    /// <summary>False when there is no seat to take.</summary>
    public bool Come(Account bot, GameTable table)
    {
        // True means only that the bot sets out. The seat may be taken in the meantime, so HasSeat
        // is asked again before it sits down.
        if (!world.Presence.Of(bot).IsOnline || !HasSeat()) return false;
        world.After(Seconds(2, 4), () =>
        {
            if (HasSeat()) table.Bots.Seat(bot);
        });
        return true;

        bool HasSeat() => table.Visitors.Count > 0 && table.HasFreeSeat && table.SeatOf(bot) is null && table.Kicks.Refusal(bot) is null;
    }

    /// <summary>
    /// Leaves out bots whom the player has asked himself, since a request back would make them
    /// friends at once.
    /// </summary>
    public Account? Stranger(Account player, IEnumerable<Account> among) =>
        among.Shuffle().FirstOrDefault(other => other.IsBot && world.Friends.CanAsk(other, player) && !world.Friends.HasAsked(player, other));

    static TimeSpan Seconds(double least, double most) => TimeSpan.FromSeconds(double.Lerp(least, most, Random.Shared.NextDouble()));

    /// <summary>
    /// A player without a session has no requests to answer here, so they wait until the next
    /// greeting.
    /// </summary>
    IEnumerable<Account> Asked(Account player) =>
        player.Session is null ? [] : world.Accounts.Bots.Where(bot => world.Friends.HasAsked(player, bot));

    void AnswerRequests(Account player)
    {
        foreach (var bot in Asked(player))
        {
            // A request that cannot be accepted, as when a side is full, is deleted; otherwise
            // Consider would find it again and again.
            if (world.Friends.Accept(bot, player) != FriendResponseStatus.Success) bot.State<Circle>().Requests.Remove(player.Id);
            world.Friends.SendGift(bot, player, isAnnounced: true);
            world.Presence.Wake(bot);
        }
    }

    /// <summary>
    /// Day is the last one caught up with, and Hands is the total of finished hands.
    /// </summary>
    sealed class Neighbourhood
    {
        public int Day { get; set; }
        public int Hands { get; set; }
    }
}
