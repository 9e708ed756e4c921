/*
 * Moves the clock or sets the season and checks what changes for the player: the look of the game,
 * the guest game in the lobby, the weekend's cheaper pack and the present for an account's
 * anniversary. The seasons are tested on TimeOfYear alone, and the rest through a running server
 * with "dress", "days" or Time.Advance. The expected values count from the fixture's start at noon
 * on a Tuesday.
 */
using System.Text.Json;

namespace Vell.Server.Tests;

/// <summary>What the date alone brings.</summary>
public class CalendarTests : ServerTest
{
    /// <summary>
    /// The rows give the first and last day of each season, and Default the days just outside.
    /// Easter runs from the Sunday before to the Monday after: in 2026 it falls on 5 April. 2038
    /// has the latest date possible, and 2049 and 2076 are the years in which the simple formula is
    /// a week late.
    /// </summary>
    [Theory]
    [InlineData("2026-12-01 2027-01-06", ConceptType.Noel)]
    [InlineData("2026-02-07 2026-02-14", ConceptType.Valentine)]
    [InlineData("2026-03-11 2026-03-17", ConceptType.SaintPatricks)]
    [InlineData("2026-03-29 2026-04-06 2038-04-25 2049-04-18 2076-04-19", ConceptType.Easter)]
    [InlineData("2026-01-07 2026-02-15 2026-03-10 2026-03-28 2026-04-07 2026-11-30", ConceptType.Default)]
    public void The_game_is_dressed_for_the_season(string days, ConceptType look) =>
        Assert.All(days.Split(' '), day => Assert.Equal(look, TimeOfYear.Of(DateOnly.Parse(day))));

    [Fact]
    public async Task A_season_has_a_chip_of_its_own_whose_picture_is_there()
    {
        var client = await Player();
        foreach (var look in Enum.GetValues<ConceptType>())
        {
            Server.Command($"dress {look}");
            await client.Expect("RemoteConfigChanged");
            var document = await client.Ask<JsonElement>("/config/prod/device/False");
            var chips = Use.Cast<List<LobbyChipModel>>(document.GetProperty("chipIcon").GetProperty("default"))!;
            // The default look has no chip of its own; every other has exactly one.
            Assert.Equal(look == ConceptType.Default ? 0 : 1, chips.Count);
            foreach (var chip in chips)
                Assert.Equal(System.Net.HttpStatusCode.OK, await client.StatusOf(new HttpRequestMessage(HttpMethod.Get, $"{Server.Url}/pictures{chip.Url}")));
        }
    }

    [Fact]
    public async Task A_rare_game_is_in_the_lobby_for_a_week_and_gives_its_place_to_the_next()
    {
        var client = await Player();
        var first = Guest((await Greeting()).LobbyItems);
        // Twelve hours to midnight and five whole days lead to the end of Sunday, 475,200 seconds
        // away.
        Assert.Equal(5 * 86_400 + 43_200, first.TimeLeft); // from a Tuesday's noon

        for (var day = 0; day < 6; day++) Time.Advance(TimeSpan.FromDays(1));
        // The change comes in two messages, and the new game is only in the second.
        await client.Expect("GameModesChanged"); // the old one has gone
        Assert.NotEqual(first.Mode, Guest(await client.Expect<List<GameMode>>("GameModesChanged")).Mode);

        async Task<LoginOkInfo> Greeting()
        {
            await client.Connect();
            return await client.Expect<LoginOkInfo>("LoginOk");
        }

        static GameMode Guest(List<GameMode> games) => Assert.Single(games, game => game is { IsDynamic: true, IsEnable: true });
    }

    [Fact]
    public async Task At_the_weekend_one_pack_costs_half_in_place_of_its_usual_price()
    {
        Assert.Equal("", await Halved());
        // Three days after Tuesday is Friday, when the offer already stands; seven more lead to
        // the next one, with another pack.
        Server.Command("days 3");
        var pack = await Halved();
        Assert.StartsWith("chip_d50_", pack);
        // Without "d50_" the id is that of the pack at its usual price, which must be off the
        // shelf meanwhile.
        Assert.DoesNotContain(await Packs(), product => product.Id == pack.Replace("d50_", ""));
        Server.Command("days 7");
        Assert.NotEqual(pack, await Halved());

        async Task<string> Halved() => string.Join(' ', (await Packs()).Where(product => product.IsDiscounted()).Select(product => product.Id));

        async Task<List<Product>> Packs() => (await NewClient().SignIn(new() { Sn = SN.GuestAndroid, Key = "device" })).Products!
            .FindAll(product => product is { Type: ProductType.Chip, Enable: true });
    }

    [Fact]
    public async Task An_accounts_anniversary_brings_a_present_once()
    {
        var reply = await SignIn();
        Server.Command("days 8");
        var present = (await SignIn()).VellGift;
        Assert.True(present > 0);
        Assert.Equal(0, (await SignIn()).VellGift);
        // The first chips plus a single present: the sign-in that reported 0 paid nothing either.
        Assert.Equal(reply.FirstLogin + present, (await Player()).Me.Chip);

        Task<TokenResponse> SignIn() => NewClient().SignIn(new() { Sn = SN.GuestAndroid, Key = "device" });
    }
}
