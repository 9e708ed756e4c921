/*
 * Tests the bingo card from purchase to payout. Some tests buy and collect through a connected
 * client and restart the server in between; others call BingoHall.Play on a card directly to check
 * rows, prizes and the average return. A card's numbers are drawn from the hash given at purchase,
 * so the same hash lays out the same card.
 */
namespace Vell.Server.Tests;

public sealed class BingoTests : ServerTest
{
    static readonly string Hash = Use.Sha256("bingo");

    protected override bool IsSaved => true;

    [Fact]
    public async Task A_card_is_sold_only_for_its_price_a_packet_that_exists_and_a_true_hash()
    {
        var client = await Player();
        Server.Command("gold 9");
        // Packet 2 costs more than the 9 gold, -1 and 14 do not exist, and the last hash has the
        // right length but ends in a character that is not hexadecimal.
        foreach (var (packet, hash) in new[] { (2, Hash), (-1, Hash), (14, Hash), (1, null), (1, ""), (1, Hash[1..] + "x") })
            Assert.Null(await Buy(client, packet, hash));
        Assert.Equal((9, BingoCardState.WaitPurchase), (AccountOf(client).Info.Gold, AccountOf(client).State<BingoPlayer>().Card.State));

        var card = (await Buy(client, 1, Hash))!;
        // The card is the first 25 of the deck that the hash yields, so anyone with the hash can
        // work it out again.
        Assert.Equal(Deck.GetCards(Hash).Take(25).Select(each => each.Value), card.Cards);
        Assert.Equal((4, BingoCardState.InProgress, 25, 70_000_000), (AccountOf(client).Info.Gold, card.State, card.Life, card.Prize));
    }

    [Fact]
    public async Task The_card_and_the_wait_for_a_free_one_outlast_a_restart_and_the_prize_is_paid_once()
    {
        var client = await Player();
        var (chips, gold) = (client.Me.Chip, client.Me.Gold);
        var card = (await Buy(client, 0, Hash))!;
        Assert.Equal(-1, await client.Call<long>("BingoCardCollect"));
        Time.Advance(TimeSpan.FromHours(1));
        await Restart();

        client = await Player();
        Assert.Equal(card.Cards, AccountOf(client).State<BingoPlayer>().Card.Cards);
        // A free card comes every twelve hours; one has passed, so eleven are left, and the
        // restart did not begin the wait anew.
        Assert.Equal(11 * 3600, (await client.Ask<BonusStateResponse>("/bonus/State")).FreeBingo);
        Assert.Null(await Buy(client, 0, Hash));
        World.Run(() => BingoHall.Play(AccountOf(client).State<BingoPlayer>().Card, card.Cards));
        // Playing all 25 numbers fills five rows, five columns and two diagonals. These 12 lines
        // and the 5 rewards a card starts with make 17.
        Assert.Equal(17 * card.CardPrize, await client.Call<long>("BingoCardCollect"));
        Assert.Equal(-1, await client.Call<long>("BingoCardCollect"));
        Time.Advance(TimeSpan.FromHours(11));
        await Restart();

        client = await Player();
        Assert.Equal(-1, await client.Call<long>("BingoCardCollect"));
        Assert.NotNull(await Buy(client, 0, Hash));
        // The chips rose by one prize only, and packet 0 took no gold either time.
        Assert.Equal((chips + 17 * card.CardPrize, gold), (AccountOf(client).Info.Chip, AccountOf(client).Info.Gold));
    }

    [Theory]
    [InlineData("0 1 2 3 9", 0), InlineData("3 4 5 6 7", 0), InlineData("20 21 22 23 24", 1), InlineData("4 9 14 19 24", 1)]
    [InlineData("0 6 12 18 24 4 8 16 20", 2)]
    public void Each_full_row_column_and_diagonal_adds_a_reward(string cells, int lines)
    {
        // The starting prize is 5 * 10 = 50. Cells are numbered row by row, so 3 to 7 are
        // neighbours in number but cross a row's end and make no line; the two diagonals share
        // cell 12.
        var card = new BingoCard { Cards = BingoRules.Draw(Hash), Life = 2, CardPrize = 10 };
        BingoHall.Play(card, [.. cells.Split(' ').Select(cell => card.Cards[int.Parse(cell)])]);
        Assert.Equal((50 + 10 * lines, BingoCardState.InProgress), (card.Prize, card.State));
        // A hand without cards still costs a life, and the second of two lives ends the card.
        BingoHall.Play(card, []);
        Assert.Equal((50 + 10 * lines, BingoCardState.Complete), (card.Prize, card.State));
    }

    /// <summary>Dragon tiger shows two cards a hand, blackjack about three, the studs five, hold'em up to seven and Omaha up to nine.</summary>
    [Theory]
    [InlineData(2, 49), InlineData(3, 66), InlineData(5, 104), InlineData(7, 125), InlineData(9, 133)]
    public void A_card_returns_about_what_its_gold_is_worth(int cardsAHand, int percent)
    {
        const int Cards = 2000, ChipsAGold = 35_000_000;
        // The fixed seed makes the simulated average the same on each run.
        var (config, random, deck) = (World.Settings.Mini.Bingo, new Random(1), Deck.Holdem.Select(card => card.Value).ToArray());
        var won = 0L;
        for (var bought = 0; bought < Cards; bought++)
        {
            var card = new BingoCard { Cards = BingoRules.Draw(Hash), Life = config.Life[2], CardPrize = config.CardReward(2) };
            while (card.State != BingoCardState.Complete)
            {
                // The whole deck is shuffled for each hand, so cards do not repeat within a hand
                // but may return in the next.
                random.Shuffle(deck);
                BingoHall.Play(card, deck[..cardsAHand]);
            }
            won += card.Prize;
        }
        // Starting with 100.0 keeps the divisions from being cut to whole numbers. At 49 percent a
        // gold brings back about 17,150,000 of its 35,000,000 chips.
        Assert.Equal(percent, 100.0 * won / Cards / config.Golds[2] / ChipsAGold, tolerance: 3);
    }

    static Task<BingoCard?> Buy(TestClient client, int packet, string? hash) => client.Call<BingoCard?>("PruchaseBingoCard", packet, hash);

    /// <summary>
    /// Looks the account up at each call, because a restart replaces the World and an account kept
    /// from before would be stale.
    /// </summary>
    Account AccountOf(TestClient client) => World.Accounts.Find(client.Me.UserId)!;
}
