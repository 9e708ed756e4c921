/*
 * Checks the server's web side by sending it HTTP requests and comparing the status codes and
 * replies. A test gets its client either from Player(), signed in, or from NewClient(), which has
 * yet to sign in, and the client then signs requests or sends them bare. Server.Command plays the
 * operator: it changes what the running server does, and the following requests must show the
 * change. World gives the expected values for boards and pictures, and Time moves the clock where
 * age matters. The order of commands and requests within a test is therefore part of what it
 * checks.
 */
using System.Net;
using System.Text.Json;
using static System.Net.HttpStatusCode;

namespace Vell.Server.Tests;

public sealed class WebServiceTests : ServerTest
{
    const string Configuration = "/config/prod/device/False";

    /// <summary>
    /// A field initializer runs before the base constructor, so the folder exists however early
    /// Options is read. xUnit makes a new instance for each test case, which gives each its own
    /// folder.
    /// </summary>
    readonly DirectoryInfo _content = Directory.CreateTempSubdirectory("vell-content-");

    protected override ServerOptions Options => base.Options with { ContentFolder = _content.FullName };

    public override ValueTask DisposeAsync()
    {
        _content.Delete(recursive: true);
        return base.DisposeAsync();
    }

    /// <summary>
    /// Each round signs a fresh request and then spoils one thing, because a request message can be
    /// sent only once and a second change would hide which one was noticed. Together the four show
    /// that two headers, the path and the body are all covered by the check.
    /// </summary>
    [Fact]
    public async Task A_request_that_was_tampered_with_is_refused()
    {
        var client = await Player();
        Action<HttpRequestMessage>[] tamperings = [
            request => request.Headers.Remove(Use.Hdr()),
            request => request.Headers.Remove("ts"),
            request => request.RequestUri = new(Server.Url + "/user/Feedback"),
            request => request.Content = new StringContent("""{"l":"xx-XX"}"""),
        ];
        foreach (var tamper in tamperings)
        {
            var request = client.Signed("/user/SaveSettings", new PlayerSettings());
            tamper(request);
            Assert.Equal(Unauthorized, await client.StatusOf(request));
        }
    }

    [Fact]
    public async Task A_replay_is_refused_but_not_a_question_asked_twice_in_a_moment()
    {
        var client = await Player();
        // Both helpers pass the same stamp on every call, so a second call looks like a replay of
        // the first.
        Task<HttpStatusCode> Change() => client.StatusOf(client.Signed("/user/ChangePassword", new ChangePasswordRequest(), stamp: -1));
        Task<HttpStatusCode> Question() => client.StatusOf(client.Signed("/bonus/State", stamp: -1));

        // The elements are awaited from left to right. The second password change is a Conflict at
        // once, while the repeated bonus question still passes because no time has gone by.
        Assert.Equal([OK, Conflict, OK, OK], [await Change(), await Change(), await Question(), await Question()]);
        Time.Advance(TimeSpan.FromMinutes(1));
        // One minute later the same question with the same stamp is too old to repeat, so the
        // tolerance for questions is a short one.
        Assert.Equal(Conflict, await Question());
    }

    /// <summary>
    /// Each row goes out correctly signed by a signed-in player, so the refusal comes from the
    /// content and not from the signature. The rows cover an unknown product, an escaped slash
    /// inside an item name, a word the route cannot read, an array as the settings body and a
    /// number that is no known board type.
    /// </summary>
    [Theory]
    [InlineData("/product/Nothing?offerId=", "{}", NotImplemented)]
    [InlineData("/achievement/Items/a%2Fb", null, NotFound)]
    [InlineData("/user/SetReview/Perhaps", null, BadRequest)]
    [InlineData("/user/SaveSettings", "[]", BadRequest)]
    [InlineData("/user/Leaders", """{"type":99}""", BadRequest)]
    public async Task What_cannot_be_served_is_plainly_refused(string path, string? body, HttpStatusCode status) =>
        Assert.Equal(status, await (await Player()).StatusOf(path, Json.Read<object>(body)));

    [Fact]
    public async Task A_big_report_is_taken_without_a_sign_in()
    {
        // The stack trace alone takes at least 200,000 bytes, since ş needs two in UTF-8. The
        // escape character in the condition must reach the log as a space, so that a client's text
        // cannot steer the terminal that shows it.
        Assert.Equal(OK, await NewClient().StatusOf("/main/log/", new VellException { condition = "Oops\u001B[2J", stackTrace = new('ş', 100_000) }));
        Assert.StartsWith("Client report: Oops [2J", Assert.Single(Log));
    }

    [Fact]
    public async Task The_configuration_follows_its_switches()
    {
        var client = await Player();
        // Asks for the whole configuration anew on every call and picks out the "default" variant
        // under the key, so each use sees the state left by the last command.
        async Task<T> Variant<T>(string key) => Use.Cast<T>((await client.Ask<JsonElement>(Configuration)).GetProperty(key).GetProperty("default"))!;

        // The server announces its first configuration address without the last three segments.
        // Adding them must give the very path that these tests ask for.
        Assert.Equal(Server.Url + Configuration, Server.Settings.ConfigUrls[0] + "/prod/device/False");
        Assert.Equal(Server.Url + "/user", (await Variant<EndPoints>("endPoint")).User);
        Assert.Distinct((await Variant<List<EventModel>>("events")).Select(model => model.Name));
        // "off" reports the client's own version as current, "optional" a different one while
        // still listing the client's as allowed, and "forced" a different one without listing it.
        foreach (var (demand, isNewest, isAllowed) in new[] { ("off", true, true), ("optional", false, true), ("forced", false, false) })
        {
            Server.Command($"update {demand}");
            // The notice has to be taken in before asking again; it also proves that connected
            // clients are told of each change.
            await client.Expect("RemoteConfigChanged");
            var (version, own) = (await Variant<VersionDto>("version"), Json.Read<double>(BuildSettings.Current.Version));
            Assert.Equal((isNewest, isAllowed), (version.CurrentVersion == own, version.Versions.Contains(own)));
        }

        Server.Command("alert blocking Back at noon");
        Assert.True(await Variant<ConfigAlert>("message") is { IsShowMessage: true, IsShowCloseButton: false, Message: "Back at noon" });
        // The number is how many requests will fail: with 1, the next one gets 503 and the one
        // after it is served again.
        Server.Command("failconfig 1");
        Assert.Equal([ServiceUnavailable, OK], [await client.StatusOf(Configuration), await client.StatusOf(Configuration)]);
    }

    /// <summary>
    /// Ids here must equal positions, without gaps, because they are used as indexes. A list that
    /// is too short or out of order would point at the wrong entry.
    /// </summary>
    [Fact]
    public async Task The_sign_in_reply_holds_all_that_the_screens_index()
    {
        var reply = await NewClient().SignIn(new() { Sn = SN.GuestAndroid, Key = "device" });
        var (settings, rewards) = (reply.Settings!, reply.Settings!.Config.Rewards);

        Assert.Equal(Enumerable.Range(0, 8), settings.Vip.Select(vip => vip.Id));
        Assert.Equal(Enumerable.Range(0, 30), settings.League.Leagues.Select(league => league.Id));
        // Pairs each league with the next and asks for a target of at least 1 and below the next
        // one's. The slice drops the last league, so with 30 leagues the pairs run from (0, 1) to
        // (27, 28) and the target of league 29 is left out.
        Assert.All(settings.League.Leagues.Zip(settings.League.Leagues[1..^1]), pair => Assert.InRange(pair.First.Target, 1, pair.Second.Target - 1));
        Assert.Equal((12, 30, 30), (rewards.luckyBonus.Length, rewards.Achievement.Length, settings.Config.Targets.Achievement.Length));
        Assert.Equal([8, 8, 12], settings.Config.Ratios.SOTrioWheel.Select(wheel => wheel.Length));
        // Searching the JSON for "[]" finds an empty array at any depth, which saves walking
        // through the objects.
        Assert.DoesNotContain("[]", Json.Write(new object[] { settings.Mode, settings.Mini, settings.Config.Ratios, rewards }));
        Assert.Distinct(reply.Emojis!.Select(gift => gift.Id));
        Assert.Equal(Enumerable.Range(0, 200), reply.Album!.Sets.SelectMany(set => set.Items).Select(card => card.Index));
        Assert.All(reply.Album.Sets.SelectMany(set => set.Items), card => Assert.InRange(card.Star, 1, 5));

        // Dealer pictures come as full addresses, while bots hold only a path that has to be put
        // behind /pictures. They are fetched by a client that has not signed in, with plain
        // unsigned requests.
        string[] pictures = [.. reply.Dealers![PokerMode.Any], .. World.Accounts.Bots.Select(bot => $"{Server.Url}/pictures{bot.Info.PictureUrl}").Distinct()];
        var client = NewClient();
        foreach (var picture in pictures) Assert.Equal(OK, await client.StatusOf(new HttpRequestMessage(HttpMethod.Get, picture)));
    }

    [Fact]
    public async Task The_boards_rank_everyone_and_name_the_askers_place()
    {
        var client = await Player();
        Task<Leaders.LeadersData<T>> Board<T>(Leaders.LeadersType type, string? flag = null) =>
            client.Ask<Leaders.LeadersData<T>>("/user/Leaders", new Leaders.LeadersData<T> { Type = type, Flag = flag });

        var world = await Board<List<Leaders.LeaderPlayer>>(Leaders.LeadersType.WorldChip);
        Assert.Equal(World.Accounts.All.Select(account => account.Info.Chip).OrderDescending().Take(100), world.Data!.Select(row => row.ChipAmount));
        // A place is one more than the number of accounts with strictly more chips: with three
        // richer accounts it is 4, and equal ones do not push the player down.
        Assert.Equal(1 + World.Accounts.All.Count(account => account.Info.Chip > client.Me.Chip), world.CurrentUser!.Index);
        Assert.Equal(world.Data![0].Username, (await client.Ask<PlayerProfile>($"/user/Profile/{world.Data[0].UserId}")).Username);
        // The flag is asked for in capitals and comes back in small letters. Comparing the
        // distinct flags with one value also fails on an empty board.
        Assert.Equal(["tr"], (await Board<List<Leaders.LeaderPlayer>>(Leaders.LeadersType.CountryChip, "TR")).Data!.Select(row => row.Flag).Distinct());

        Server.Command("leaguechips 900t");
        var playOff = await Board<List<Leaders.LeaderPlayer>>(Leaders.LeadersType.PlayOff);
        // The command has lifted the player to the top of the play-off. The time left is in
        // seconds: five and a half days are 132 hours, or 475,200 seconds.
        Assert.Equal((client.Me.UserId, (5 * 24 + 12) * 3600), (playOff.Data![0].UserId, playOff.TimeLeftPlayOff));
        Assert.NotEmpty((await Board<Leaders.LeadersAllCountriesResult>(Leaders.LeadersType.AllCountries)).Data!.Countries);
        Assert.Equal("2026-02", (await Board<List<Leaders.AllSeasons>>(Leaders.LeadersType.AllSeasons)).Data![0].SeasonId);
        Assert.Equal(5, (await Board<List<RingsMainResult>>(Leaders.LeadersType.RingsMain)).Data!.Count);
        Assert.Equal(5, (await client.Ask<List<GlobalJackPotCandidateResponse>>("/bonus/GlobalJackpot/SitNGo")).Count);
    }

    [Fact]
    public async Task Content_comes_in_ranges_and_one_label_can_fail()
    {
        File.WriteAllText(Path.Combine(_content.FullName, "catalogue.json"), """[{"Digest":"aa","Labels":["fonts"]},{"Digest":"bb","Labels":["texts"]}]""");
        foreach (var name in new[] { "aa.bin", "bb.bin" }) File.WriteAllText(Path.Combine(_content.FullName, name), "0123456789");
        var client = NewClient();
        // Asks for everything from byte 7 on, which leaves "789" of the ten digits. A new message
        // is built per call because one cannot be sent twice.
        HttpRequestMessage Get(string path) => new(HttpMethod.Get, Server.Url + path) { Headers = { Range = new(7, null) } };

        Assert.Equal("789", await (await client.Send(Get("/content/Android/aa.bin?r=x"))).Content.ReadAsStringAsync(TestContext.Current.CancellationToken));
        Server.Command("failcontent fonts");
        Assert.Equal(ServiceUnavailable, await client.StatusOf(Get("/content/Android/aa.bin")));
        Assert.Equal(PartialContent, await client.StatusOf(Get("/content/Android/bb.bin")));
        // The separators are escaped because Uri would fold a plain "../" away before sending, and
        // the server would not get to see it.
        foreach (var path in new[] { "/content/", "/pictures/..%2Fvell.settings.json", "/pictures/%2E%2E%5Cvell.settings.json" })
            Assert.Equal(NotFound, await client.StatusOf(Get(path)));
    }

    [Fact]
    public async Task The_console_page_obeys_no_other_site()
    {
        var client = await Player();
        Task<HttpStatusCode> Post(string header, string value) => client.StatusOf(
            new HttpRequestMessage(HttpMethod.Post, Server.ConsoleUrl) { Content = new StringContent("gold 1"), Headers = { { header, value } } });

        Assert.Equal(OK, await client.StatusOf(new HttpRequestMessage(HttpMethod.Get, Server.ConsoleUrl)));
        // A foreign Origin is forbidden, and a foreign Host gets 421, which guards against another
        // name being pointed at this server.
        Assert.Equal([Forbidden, MisdirectedRequest], [await Post("Origin", "https://example.com"), await Post("Host", "example.com")]);
        // Browsers send the word "null" as Origin for pages without one of their own, such as
        // sandboxed frames, so it must not pass as a missing header.
        Assert.Equal(Forbidden, await Post("Origin", "null"));
        // A status code does not prove that the command was left undone, so the balance is looked
        // at before and after the permitted post. The leading space keeps "11 gold" from matching.
        Assert.DoesNotContain(" 1 gold", Server.Command("who"));
        Assert.Equal(OK, await Post("Origin", Server.Url));
        Assert.Contains(" 1 gold", Server.Command("who"));
    }
}
