/*
 * Fixes the JSON that is exchanged for tables, requests and offers. Outgoing records are compared
 * as exact text, so names, order, numeric enums and left-out members all count. Incoming texts are
 * read into records and checked through their derived members, and some make a round trip through
 * Json.ToElement and Use.Cast to show that nothing is lost on the way.
 */
namespace Vell.Rules.Tests;

public class TableWireTests
{
    /// <summary>
    /// Numbers and flags are written even at their default, but unset references are left out: a
    /// mine request has "c" only when it has a choice.
    /// </summary>
    public static TheoryData<object, string> Bodies => new() {
        { new SitBuyInSettings(), """{"s":-1,"c":0}""" },
        { new SubPlayer { Type = SubPlayerType.Last100, Enable = true }, """{"t":1,"e":true}""" },
        { new SendMessageRequestFrom { ToId = "u1", Data = "hi" }, """{"i":"u1","d":"hi","t":0}""" },
        { new UserTutorial { StateBits = long.MinValue }, """{"key":0,"stateBits":-9223372036854775808}""" },
        { new MineRequest { Step = MineStep.State }, """{"s":-1,"t":0,"a":0,"m":0}""" },
        { new MineRequest { Step = MineStep.Choice, Choice = [3, 24] }, """{"s":1,"t":0,"a":0,"m":0,"c":[3,24]}""" },
        { new HiloRequest { Step = HiloStep.Life }, """{"s":4,"p":0,"c":[0,0,0]}""" },
        { new Hilo2Request { Step = Hilo2Step.Choice, Choice = Hilo2Choice.Black }, """{"s":1,"t":0,"a":0,"c":3}""" },
        { new VideoPokerRequest { Step = VideoPokerStep.LevelUp, Level = 2 }, """{"s":4,"p":0,"d":[false,false,false,false,false],"l":2}""" },
        { new SpinPokerRequest { PayType = MiniGamePayType.Gold, PayAmount = 5, Line = 8 }, """{"t":1,"a":5,"l":8}""" },
        { new EventSpinRequest(), """{"s":0,"p":0}""" },
        { new PurchaseProcessResult { ProductId = "offer_5", ScheduleId = "s1", OfferId = "o1" }, """{"p":"offer_5","s":"s1","o":"o1"}""" },
        { new OfferShowSequence { Id = "o1", ExpireTime = 9 }, """{"id":"o1","showTime":0,"expireTime":9,"autoShow":false}""" },
        {
            new Leaders.LeadersData<List<RingsResult>> { Type = Leaders.LeadersType.Rings, GroupId = RingPointType.Onyx },
            """{"type":8,"timeLeft":0,"timeLeftPlayOff":0,"groupId":3}"""
        },
    };

    /// <summary>
    /// Rows of type object cannot be listed one by one at discovery, hence the switch that turns it
    /// off.
    /// </summary>
    [Theory]
    [MemberData(nameof(Bodies), DisableDiscoveryEnumeration = true)]
    public void A_request_has_its_exact_form(object record, string text) => Assert.Equal(text, Json.Write(record));

    [Fact]
    public void A_table_wish_asks_for_anything_until_told_otherwise() => Assert.Equal(
        """{"s":[],"p":null,"m":0,"a":0,"x":-1,"jr":-1,"to":false,"so":false,"HyperJoinAllowed":false}""", Json.WriteWhole(new HyperRoom()));

    [Fact]
    public void A_joined_table_is_read_down_to_its_cards()
    {
        // The card members come as "Value" and "value" on purpose, since both spellings must be
        // read. The empty "m" must still give a multiplier of 1.
        var state = Json.Read<TableState>("""
            {"i":{"i":7,"s":[50,100,1000,20000],"t":33,"a":1,"ip":true},"t":-1,"tt":15000,"k":null,"m":{},"isTutorialTable":true,
             "s":[{"s":2,"c":900,"a":6,"i":{"i":"u1","n":"Ada"}}],
             "bi":{"p":[{"Suit":"h","Rank":9,"Value":"9h"},{"value":"Ks"},{"Value":"7d"}],"b":[{"Value":"As"}]}}
            """)!;

        var room = state.RoomInfo;
        Assert.Equal((7, 100, 20000, true, false), (room.RoomId, room.BigBlind, room.MaxBuy, room.IsSecure, room.IsVip));
        Assert.Equal((-1, 15000, 1, true), (state.Turn, state.TurnTimeOut, state.Multipliers!.Multiplier, state.IsTutorialTable));
        Assert.Equal((ActionType.SmallBlind, "Ada"), (state.Sits[0].ActionType, state.Sits[0].UInfo.Name));
        Assert.Null(state.KingOfTable);

        // The cards are counted after a round trip, so writing must keep them too. 9 + 0 + 7 = 16
        // counts as 6 and the ace as 1.
        var baccarat = Use.Cast<TableState>(Json.ToElement(state))!.BaccaratInfo!;
        Assert.Equal((6, 1), (baccarat.PlayerValue, baccarat.BankerValue));
    }

    /// <summary>
    /// Equal neighbours in "s" merge into one amount. Missing arrays leave 0 seats and spectators
    /// allowed; otherwise the seats are the second number of "p" and the spectator flag is the
    /// third of "t".
    /// </summary>
    [Theory]
    [InlineData("""{"s":[100,100,2000,2000]}""", "100", "2K", 0, false)]
    [InlineData("""{"s":[500,1000,1500,2000000],"p":[3,9,4],"t":[false,false,true,false]}""", "500 / 1K", "1.5K / 2M", 9, true)]
    public void A_list_row_unpacks_its_arrays(string text, string stakes, string buyIn, int seats, bool noSpectators)
    {
        var row = Json.Read<RoomItemInfo>(text)!;
        Assert.Equal((stakes, buyIn, seats, noSpectators), (row.Stakes, row.Buyin, row.MaxPlayers, row.IsSpectorOff));
    }

    [Fact]
    public void A_stake_level_that_says_nothing_of_it_has_a_jackpot_and_can_be_joined_quickly() =>
        Assert.Equal((0.1, true), Json.Read<StakeItem>("{}") is { } level ? (level.JackpotRatio, level.HyperJoinAllowed) : default);

    [Fact]
    public void Only_an_explicit_null_says_that_no_season_ended()
    {
        Assert.NotNull(Json.Read<BonusStateResponse>("{}")!.LeagueResult);
        // Here the null must survive writing as well; if it were left out, reading would bring the
        // non-null default back.
        Assert.Null(Use.Cast<BonusStateResponse>(Json.ToElement(new BonusStateResponse { LeagueResult = null }))!.LeagueResult);
    }

    [Fact]
    public void Loosely_typed_members_become_records_when_asked()
    {
        var offer = Json.Read<DynamicOfferResponse>("""{"t":5,"x":[{"id":2,"value":{"type":5,"model":{"second":60,"type":3}}}]}""")!;

        // Casting the offer's model does not convert the model inside each side product, which
        // needs its own cast below.
        var box = Assert.Single(Use.Cast<List<KeyValue<OfferRandomWinType, SideProduct>>>(offer.Model)!);
        Assert.Equal((OfferRandomWinType.Win, BoostType.League), (box.Id, Use.Cast<Booster>(box.Value!.Model)!.Type));
    }

    [Fact]
    public void A_challenge_travels_as_fourteen_numbers()
    {
        // The order is the format: progress and target are at index 6 and 7, the chips at 9, the
        // rush points at 12. Comparing the whole array at the end covers the numbers not checked
        // by name.
        long[] packed = [7, 3, 1, 0, 3, 2, 150, 300, 1, 5000, 0, 2, 10, 4];
        var challenge = new Challenge(packed);

        Assert.Equal((PokerMode.HighCardFlush, ChallengeStatus.InProgress, ChallengeSort.Daily), (challenge.Mode, challenge.Status, challenge.ChallengeSort));
        Assert.Equal((150, 300), (challenge.Current, challenge.Target));
        Assert.Equal((5000, 2, 10), (challenge.Reward_Chip, challenge.Reward_Ticket, challenge.Reward_RushPoint));
        Assert.Equal(packed, challenge.ToArry());
    }
}
