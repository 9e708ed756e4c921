/*
 * Checks who may find, open, enter, leave and be voted out of a table, and what its owner earns
 * from it. The tests ask Tables directly, where a null answer means success and anything else
 * carries an error code. Votes and the owner's share of the rake are settled while the world runs,
 * so those tests play on with UntilNext or Step before they look.
 */
namespace Vell.Server.Tests;

public class TableAccessTests : TableTest
{
    [Fact]
    public void The_lists_have_busy_tables_with_room_at_every_stake_and_only_sizes_with_a_layout()
    {
        foreach (var game in Tables.LobbyItems.Where(game => game.IsEnable))
        {
            var list = Tables.List(game.Mode, null);
            var busy = list.FindAll(table => table.SitsFilled > 1 && table.SitsFilled < table.MaxPlayers);
            // A stake counts as served only by a table with at least two seated and a seat free,
            // so a newcomer can play at once.
            Assert.All(game.Stakes, level => Assert.Contains(busy, table => table.MinBuy == level.Stake[2]));
            Assert.All(list, table => Assert.Contains(table.MaxPlayers, table.Mode.IsDealerTable() ? (int[])[3, 5, 7] : [3, 5, 7, 9]));
        }
        Assert.All(Tables.List(PokerMode.Elite, null), table => Assert.StartsWith("ELITE-", table.Name));
        Assert.All(Tables.List(PokerMode.Any, true), table => Assert.True(table.SitsFilled >= (table.Mode.IsDealerTable() ? 1 : 2)));
    }

    /// <summary>
    /// A refusal of null means that the guest gets in. Invisible characters and line ends around a
    /// password do not matter, but capitals do, and a high VIP level opens neither private nor
    /// invited tables.
    /// </summary>
    [Theory]
    [InlineData(RoomAccessType.Private, "\u200Bsesame\n", 0, null)]
    [InlineData(RoomAccessType.Private, "Sesame", 7, ErrorMessageCode.IncorrectPassword)]
    [InlineData(RoomAccessType.Private, null, 0, ErrorMessageCode.IncorrectPassword)]
    [InlineData(RoomAccessType.Invite, "sesame", 7, ErrorMessageCode.RoomEntryOnlyInvite)]
    [InlineData(RoomAccessType.Vip, "", 1, ErrorMessageCode.RoomEntryOnlyVip)]
    [InlineData(RoomAccessType.Vip, "", 2, null)]
    public void The_door_opens_to_the_right_guest_and_to_whomever_the_owner_invites(RoomAccessType access, string? password, int vip, ErrorMessageCode? refusal)
    {
        var (owner, guest) = (Person(), Person());
        (owner.Account.Info.VipInfo.VipLevel, guest.Account.Info.VipInfo.VipLevel) = (2, vip);
        Tables.Create(owner.Account, Wish(access: access));
        var roomId = owner.Table!.Info.RoomId;
        Assert.Equal(refusal, Tables.Join(guest.Account, roomId, password)?.ErrorMessageCode);
        Assert.Equal(refusal is null, guest.Table is not null);

        Assert.True(Tables.Invite(owner.Account, guest.Account.Id));
        // The invitation replaces password and level alike, so the same guest now enters without
        // either.
        Assert.Null(Tables.Join(guest.Account, roomId, null));
        // A guest may pass on invitations at a VIP table only; elsewhere that is left to the
        // owner.
        Assert.Equal(access == RoomAccessType.Vip, Tables.Invite(guest.Account, Person().Account.Id));
    }

    [Fact]
    public void Unfit_tables_are_not_created()
    {
        var owner = Person().Account;
        (Action<HyperRoom> Spoil, ErrorMessageCode Code)[] cases =
        [
            (wish => wish.Stake = [], ErrorMessageCode.StakesNotAllowed),
            (wish => wish.Stake = [1, .. wish.Stake[1..]], ErrorMessageCode.StakesNotAllowed),
            (wish => wish.Mode = (PokerMode)99, ErrorMessageCode.TypeNotAllowed),
            (wish => wish.MaxPlayer = 6, ErrorMessageCode.MaxPlayersNotAllowed),
            (wish => (wish.AccessType, wish.Password) = (RoomAccessType.Private, "\u200B"), ErrorMessageCode.PasswordNullOrEmpty),
            (wish => wish.AccessType = RoomAccessType.Vip, ErrorMessageCode.OnlyVip),
            (wish => wish.JackpotRatio = 2, ErrorMessageCode.JackpotRatioNotAllowed),
            (wish => wish.Stake = Tables.LobbyItems[0].Stakes[^1].Stake, ErrorMessageCode.NotEnoughChips),
        ];
        // Each case starts from a fresh wish that it spoils in one way, so the code can only come
        // from that fault. The last one asks for the highest stake, which the owner cannot pay.
        foreach (var (spoil, code) in cases)
        {
            var wish = Wish();
            spoil(wish);
            Assert.Equal(code, Tables.Create(owner, wish)?.ErrorMessageCode);
        }
    }

    [Fact]
    public void Without_spectators_one_sits_or_stays_outside()
    {
        var (owner, guest, wish) = (Person(), Person(), Wish(seats: 3, access: RoomAccessType.Private));
        wish.IsSpectatorOff = true;
        Tables.Create(owner.Account, wish);
        var table = owner.Table!;
        Tables.Join(guest.Account, table.Info.RoomId, "sesame");
        table.StandUp(guest.Seat!);
        // Standing up would make him a spectator, so he leaves the table altogether.
        Assert.Null(guest.Table);

        // With all three seats taken, a newcomer could only watch and is refused despite the right
        // password.
        table.Bots.Keep(3);
        Assert.Equal(ErrorMessageCode.RoomSpectorOff, Tables.Join(guest.Account, table.Info.RoomId, "sesame")?.ErrorMessageCode);
    }

    /// <summary>
    /// Proposing counts as a yes, and the target's own no does not count. With the other vote
    /// pending it is 1 to 0 and he goes; with a no it is 1 to 1 and he stays.
    /// </summary>
    [Theory]
    [InlineData(KickChoice.Pending, true)]
    [InlineData(KickChoice.No, false)]
    public void A_vote_needs_more_yes_than_no(KickChoice second, bool isKicked)
    {
        var players = AmongThemselves(PokerMode.Holdem, 0, 0, 0);
        var (table, target, gold) = (players[0].Table!, players[2], players[0].Account.Info.Gold);
        table.Kicks.Propose(players[0].Seat!, target.Account.Id);
        // A second proposal during the vote changes nothing: the target stays the same and the
        // gold is taken once.
        table.Kicks.Propose(players[0].Seat!, players[1].Account.Id);
        table.Kicks.Cast(target.Account, KickChoice.No);
        table.Kicks.Cast(players[1].Account, second);
        UntilNext(players[0], "VoteKickComplete", Call);

        Assert.Equal(gold - World.Settings.Config.Limits.VoteKickGoldAmount, players[0].Last<CurrentUserInfo>("CurrentUserInfo").Gold);
        Assert.Equal(isKicked, players[0].Last<bool>("VoteKickComplete"));
        if (isKicked) Until(() => target.Count("Kicked") == 1, Call);
        Assert.Equal(isKicked ? ErrorMessageCode.KickedFromRoom : null, Tables.Join(target.Account, table.Info.RoomId, "sesame")?.ErrorMessageCode);
    }

    /// <summary>
    /// The vote passes in the middle of a hand, but the seat is cleared only after it, so the aces
    /// still bring him the pot.
    /// </summary>
    [Fact]
    public void Who_is_voted_out_still_wins_the_hand_he_is_in()
    {
        var players = AmongThemselves(PokerMode.Holdem, 0, 0, 0);
        Force(players[0], "2c 7d 9h Js 3c", "Qs Qh", "Ks Kh", "As Ah");
        UntilNext(players[0], "TableCard", Call);
        players[0].Table!.Kicks.Propose(players[0].Seat!, players[2].Account.Id);
        players[0].Table!.Kicks.Cast(players[1].Account, KickChoice.Yes);
        UntilNext(players[2], "Kicked", Call);
        Assert.True(players[2].Balance > Rich);
    }

    /// <summary>
    /// With the jackpot ratio at 1, what the owner does not get of the rake goes into the jackpot.
    /// At VIP level 0 he gets a quarter, at level 6 it is 35 percent. The payment at closing costs
    /// no gold, so it also reaches an owner who has none.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0.25)]
    [InlineData(3, 6, 0.35)]
    public void The_owner_gets_his_share_of_the_rake_when_the_empty_table_closes(int gold, int vipLevel, double ratio)
    {
        var players = AmongThemselves(PokerMode.Holdem, 0, 0);
        var table = players[0].Table!;
        var jackpot = table.Jackpot!.Chips;
        (players[0].Account.Info.Gold, table.Record.JackpotRatio) = (gold, 1);
        var (owner, roomId) = (players[0].Account, table.Info.RoomId);
        owner.Info.VipInfo.VipLevel = vipLevel;
        UntilNext(players[0], "Clear", Call);
        Array.ForEach(players, player => Tables.Leave(player.Account));
        // Taken before Step, since the empty table closes and pays only when the world runs on.
        var before = owner.Info.Chip;
        Step();
        var share = (long)(players[0].Last<long>("MakeTax") * ratio);
        Assert.Equal((share, before + share), (players[0].Last<TaxPayResult>("TaxPay").Response.Collected, owner.Info.Chip));
        Assert.Equal((gold, players[0].Last<long>("MakeTax") - share), (owner.Info.Gold, table.Jackpot.Chips - jackpot));
        Assert.Null(Tables.Find(roomId));
    }

    [Fact]
    public void The_owner_has_no_share_in_what_the_townsfolk_pay()
    {
        var onlooker = Person();
        Tables.Create(onlooker.Account, Wish());
        var jackpot = onlooker.Table!.Jackpot!.Chips;
        Until(() => onlooker.Count("MakeTax") > 3);
        Assert.Equal((0, jackpot), (onlooker.Last<long>("TaxPayCollectable"), onlooker.Table.Jackpot.Chips));

        var players = AmongThemselves(PokerMode.Holdem, 0, 0, 0);
        MakeTownsman(players[2]);
        UntilNext(players[0], "TaxPayCollectable", Shove);
        // Three equal stacks are in, one of them a townsman's, so two thirds of the rake came from
        // people and the owner gets a quarter of that. A rake of 120 gives 80 and then 20.
        Assert.Equal(players[0].Last<long>("MakeTax") * 2 / 3 / 4, players[0].Last<long>("TaxPayCollectable"));
    }

    /// <summary>
    /// Collecting from an open table costs one gold, so the share must be worth at least that much
    /// in chips and the owner must have the gold. Otherwise TaxPay reports no success, and the
    /// share stays on the table untouched.
    /// </summary>
    [Theory]
    [InlineData(MiniStakes.GoldToChip, 1, true)]
    [InlineData(MiniStakes.GoldToChip, 0, false)]
    [InlineData(MiniStakes.GoldToChip - 1, 1, false)]
    public void An_open_table_pays_its_owner_only_what_is_worth_the_gold(long share, int gold, bool isPaid)
    {
        var owner = Person();
        Tables.Create(owner.Account, Wish(access: RoomAccessType.Private));
        (owner.Account.Info.Gold, owner.Table!.Record.Collectable) = (gold, share);
        UntilNext(owner, "TaxPay");
        Assert.Equal((isPaid ? gold - 1 : gold, isPaid ? Rich + share : Rich), (owner.Account.Info.Gold, owner.Account.Info.Chip));
        Assert.Equal((isPaid, isPaid ? 0 : share), (owner.Last<TaxPayResult>("TaxPay").Response.Success, owner.Table.Record.Collectable));
    }
}
