/*
 * Checks that a reward counts once, however replies and pushed messages overtake one another. Each
 * message carries an order number, and the ledger compares these to tell whether a balance already
 * contains a claim. The first three tests feed in messages with orders chosen by hand. The others
 * sign in to a test server, delay or lose replies there, and compare the player's chips with
 * ChipsOnServer.
 */
namespace Vell.Client.Tests;

/// <summary>A claim of 100 chips, and the server's word on the balance, which was 1000 before.</summary>
public class LedgerTests : OnlineTest
{
    /// <summary>
    /// Take "claim 4, claim 2, balance 3 1100, balance 1 1000": the claims make 1200, balance 3
    /// contains claim 2 but not claim 4 and so gives 1100 + 100, and balance 1 is older than
    /// balance 3 and changes nothing.
    /// </summary>
    [AvaloniaTheory]
    [InlineData("balance 1 1000, claim 2", 1100)]
    [InlineData("claim 2, balance 1 1000", 1100)]
    [InlineData("claim 2, balance 3 1100", 1100)]
    [InlineData("balance 3 1100, claim 2", 1100)]
    [InlineData("claim 4, claim 2, balance 3 1100, balance 1 1000", 1200)]
    [InlineData("balance 3 1100, claim 2, claim 4, balance 5 1200", 1200)]
    public void Whatever_overtakes_what_each_reward_counts_once(string messages, long expected)
    {
        Values.MyInfo.Chip = 1000;
        foreach (var message in messages.Split(", ").Select(words => words.Split(' ')))
        {
            var order = long.Parse(message[1]);
            // Grant runs inside HandleReply, which ties the reward to the order of its reply.
            if (message[0] == "claim") Ledger.HandleReply(order, () => Books.Grant(new() { Chips = 100 }));
            else Connection.OnMessage("CurrentUserInfo", Json.ToElement(new CurrentUserInfo { Chip = long.Parse(message[2]) }), order);
        }
        Assert.Equal(expected, Values.MyInfo.Chip);
    }

    [AvaloniaFact]
    public void Tickets_that_were_won_outlast_a_state_that_was_written_before()
    {
        Connection.OnMessage("RewardTicket", Json.ToElement(5), 7);
        // The state has order 6 and was written before the 5 tickets of order 7, so Ledger.Tickets
        // adds them to its 10.
        Ledger.HandleReply(6, () => Values.BonusState = new() { Ticket = Ledger.Tickets(10) });
        Assert.Equal(15, Values.BonusState.Ticket);
    }

    [AvaloniaFact]
    public void Event_points_count_once_whether_a_state_overtakes_them_or_they_a_state()
    {
        State(order: 5, points: 100);
        State(order: 8, points: 105);
        // The points of order 7 are already in the state of order 8, so the total stays at 105.
        Earn(order: 7);
        Assert.Equal(105, RunningEvents.Find("pop")!.UserEvent.Point);
        Earn(order: 10);
        // This state is older than the points of order 10; its 105 must be raised by those 5 to
        // 110.
        State(order: 9, points: 105);
        Assert.Equal(110, RunningEvents.Find("pop")!.UserEvent.Point);

        static void Earn(long order) => Connection.OnMessage("EventPoint", Json.ToElement(new EventPointEarned { EventId = "pop", Rewarded = 5 }), order);

        static void State(long order, long points) => Ledger.HandleReply(order, () =>
            RunningEvents.Take(new() { Events = [new() { UserEvent = new() { EventId = "pop", Point = points } }] }));
    }

    [AvaloniaFact]
    public void A_balance_overtakes_the_reply_to_a_claim()
    {
        SignIn();
        var before = ChipsOnServer;
        Command("late 2000");
        var isAnswered = false;
        Api.Bonus.Daily(reply =>
        {
            Books.Grant(Reward.OfEarnings(reply)!);
            isAnswered = true;
        });
        // Waits until the server has booked the claim, although its reply is still held up.
        Until(() => ChipsOnServer > before);
        Command("gold 77");
        Until(() => Values.MyInfo.Gold == 77);
        Assert.False(isAnswered);
        // The push that brought the gold also carried the chips, so the claim is in the balance
        // before its reply arrives.
        Assert.Equal(ChipsOnServer, Values.MyInfo.Chip);
        RunUntil(() => isAnswered);
        // Now Grant has run too, and the reward must not have been added a second time.
        Assert.Equal(ChipsOnServer, Values.MyInfo.Chip);
    }

    [AvaloniaFact]
    public void After_a_lost_reply_the_server_is_asked_what_it_has_booked()
    {
        SignIn();
        var before = ChipsOnServer;
        Command("losereply 2"); // it is sent again by another way
        var hasFailed = false;
        Api.Bonus.Daily(_ => Failures.Add("The reply was not lost."), () => hasFailed = true);
        Until(() => hasFailed);
        Assert.True(ChipsOnServer > before);
        // Server and client differ at this point: the claim is booked there but unknown here.
        Assert.Equal(before, Values.MyInfo.Chip);

        // Asking for the player's own profile brings the client's balance back in line with the
        // server's.
        Ask<PlayerProfile>((reply, failed) => Api.User.Profile(Values.MyInfo.UserId, reply, failed));
        Until(() => Values.MyInfo.Chip == ChipsOnServer);
    }

    [AvaloniaFact]
    public void A_main_address_that_never_answers_has_the_record_asked_for_once_a_claim()
    {
        SignIn();
        using var dead = new ScriptedServer { Answer = _ => (-1, "") };
        // Points each address that contains the main prefix to the dead server. This has to come
        // before the settings change, because Replace searches for the old prefix.
        foreach (var family in typeof(EndPoints).GetProperties().Where(family => family.PropertyType == typeof(string)))
            family.SetValue(Values.EndPoints, ((string?)family.GetValue(Values.EndPoints))?.Replace(Master.Settings.MainApiPrefix, dead.Url));
        Master.Settings = Master.Settings with { MainApiPrefix = dead.Url };

        var (player, records) = (Values.MyInfo, 0);
        Ask<BonusResponse>((reply, failed) => Api.Bonus.Daily(reply, failed));
        for (var second = 0; second < 20; second++)
        {
            Clock.Step(1);
            // Requests run in real time while Clock is stepped, so each simulated second waits for
            // them to end before it looks at the result.
            Until(() => ApiRequest.UnderWay == 0);
            CatchUp();
            if (Values.MyInfo != player) records++;
            player = Values.MyInfo;
        }
        // However many attempts the claim takes, the player's record is replaced just once.
        Assert.Equal(1, records);
        Assert.Equal(ChipsOnServer, Values.MyInfo.Chip);
    }

    [AvaloniaFact]
    public void Replies_of_both_services_name_their_place_among_the_pushes()
    {
        SignIn();
        List<long> orders = [];
        // The two services are asked in turn, so orders that were counted separately for each
        // would not rise across the three replies.
        Ask<bool>((reply, failed) => Api.User.Profile(Values.MyInfo.UserId, _ => Note(reply), failed));
        Ask<bool>((reply, failed) => Connection.BingoCardCollect(_ => Note(reply), failed));
        Ask<bool>((reply, failed) => Api.User.Profile(Values.MyInfo.UserId, _ => Note(reply), failed));
        // Equal to its own sorted and distinct form, the list must be strictly rising.
        Assert.Equal(orders.Order().Distinct(), orders);
        Assert.True(orders[0] > 0);

        void Note(Action<bool> reply)
        {
            // Read inside the callback, while the reply that it belongs to is being handled.
            orders.Add(Ledger.Order);
            reply(true);
        }
    }
}
