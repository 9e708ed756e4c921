/*
 * Checks how the client fetches its start document, picks the variant that applies and decides
 * whether to go on. The scripted server plays four hosts and answers with _document, which each
 * test alters before it calls Fetch. Fetch starts either RemoteConfig.Init, the way at the start,
 * or SocketApply, the refetch while running. HasGoneOn tells whether the login scene was reached,
 * and AskedHosts which hosts were asked and in what order.
 */
using System.Text.Json.Nodes;

namespace Vell.Client.Tests;

public class RemoteConfigTests : ScriptedTest
{
    /// <summary>
    /// Each section but showLogin holds variants by key, with "default" as the one to fall back on.
    /// The test framework makes a new instance for each test, so changes to the document do not
    /// carry over.
    /// </summary>
    readonly JsonObject _document = JsonNode.Parse("""
        {
          "message": { "default": {} },
          "version": { "default": { "CurrentVersion": 2.4, "Versions": [2.4], "AndroidUrl": "https://example.com/update" } },
          "endPoint": { "default": { "Main": "main" } },
          "config": { "default": { "LobbyMusic": "default" } },
          "reporter": { "default": [] },
          "chipIcon": { "default": [{ "Url": "off" }, { "Url": "on", "IsActive": true }] },
          "events": { "default": [] },
          "showLogin": "TRUE"
        }
        """)!.AsObject();

    public RemoteConfigTests()
    {
        // Version 2.4 matches both the allowed versions and the variant key used below. The four
        // addresses differ only in their first path segment, 1 to 4.
        Master.Settings = Master.Settings with { Version = "2.4", ConfigUrls = [.. "1234".Select(host => $"{Server.Url}/{host}")] };
        Server.Answer = _ => (200, _document.ToJsonString());
    }

    static bool HasGoneOn => Values.ShowLoginScene;

    /// <summary>
    /// The host is the character after the leading slash: "/3/prod/..." gives 3. Requests without
    /// "/prod/" are left out.
    /// </summary>
    string AskedHosts => string.Concat(Server.Requests.Where(request => request.Target.Contains("/prod/")).Select(request => request.Target[1]));

    [AvaloniaFact]
    public void The_most_specific_variant_wins_and_keys_compare_exactly()
    {
        var variants = _document["config"]!;
        (variants["ANDROID"], variants["2.4"]) = (new JsonObject { ["LobbyMusic"] = "ANDROID" }, null);
        // The keys go from the least to the most specific, and earlier ones stay in the document,
        // so each new key has to beat all before it. "ANDROID" must never win because of its case,
        // and the null under "2.4" must be passed over in the first two rounds.
        foreach (var key in new[] { "default", "android", "2.4", Use.ToMd5(Master.GetUniqueId()) })
        {
            variants[key] = new JsonObject { ["LobbyMusic"] = key };
            Fetch(RemoteConfig.SocketApply);
            Assert.Equal((key, "on"), (Values.Config.LobbyMusic, Values.LobbyChip?.Url));
        }

        // Four fetches, each answered by the first host, so no other was asked.
        Assert.Equal("1111", AskedHosts);
        Assert.DoesNotContain(Breadcrumbs, line => line.Contains(Master.GetUniqueId()));
    }

    [AvaloniaTheory]
    [InlineData(503, ""), InlineData(200, "<html>")]
    public void Four_hosts_are_tried_and_then_one_with_every_press(int status, string text)
    {
        Server.Answer = _ => (status, text);
        RemoteConfig.Init();
        Until(() => Master.StartupError is not null);
        // One start goes through the four hosts before it gives up. A further press asks a single
        // host, beginning again with the first, hence 12341. A page that is not JSON counts as a
        // failure just like a 503.
        Assert.Equal("1234", AskedHosts);
        if (status == 503) Assert.Equal("Config Response Error", Master.StartupError);

        RemoteConfig.Init();
        Until(() => Master.StartupError is not null);
        Assert.Equal("12341", AskedHosts);
    }

    [AvaloniaTheory]
    [InlineData("showLogin", null), InlineData("config", """{"ios":{}}"""), InlineData("endPoint", "{}"), InlineData("version", "3")]
    public void A_document_that_does_not_apply_fails_at_once(string key, string? value)
    {
        if (value is null) _document.Remove(key);
        else _document[key] = JsonNode.Parse(value);
        Fetch(RemoteConfig.Init);
        Assert.NotNull(Master.StartupError);
        // The document arrived and could be read, so asking another host would not help: one
        // request, an error, and no login scene.
        Assert.Equal(("1", false), (AskedHosts, HasGoneOn));
    }

    /// <summary>
    /// With 2.4 running, a current version of 2.5 offers the update. The start still goes on while
    /// 2.4 is in the allowed list, and stops once only 2.5 is.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(2.4, "[2.4]", false, true), InlineData(2.5, "[2.4, 2.5]", true, true), InlineData(2.5, "[2.5]", true, false)]
    public void An_update_is_offered_or_forced(double current, string allowed, bool offered, bool goesOn)
    {
        var rule = _document["version"]!["default"]!;
        (rule["CurrentVersion"], rule["Versions"]) = (current, JsonNode.Parse(allowed));
        Fetch(RemoteConfig.Init);
        Assert.Equal((offered, goesOn), (!Viewers.IsNull(ViewerType.UpdateBox), HasGoneOn));
        Assert.Equal(!goesOn, Values.TokenResponse?.Success == LoginResultCode.ApplicationUpdate);
    }

    [AvaloniaTheory]
    [InlineData(true), InlineData(false)]
    public void A_message_without_close_button_ends_the_start(bool closable)
    {
        Localization.SetLanguage("tr-TR");
        // The Turkish text is empty, so the English one is shown although the language is Turkish.
        _document["message"]!["default"] = JsonNode.Parse($$$"""
            { "IsShowMessage": true, "IsShowCloseButton": {{{Json.Write(closable)}}}, "MessageType": 2, "LangMessages": { "tr-TR": "", "en-US": "Back soon" } }
            """);
        Fetch(RemoteConfig.Init);
        Assert.Equal(("Back soon", closable), (ErrorBox.Message, HasGoneOn));
    }

    [AvaloniaFact]
    public void A_refetch_never_takes_away_addresses_or_the_token()
    {
        var points = Values.EndPoints;
        (_document["endPoint"], _document["version"]!["default"]!["CurrentVersion"]) = (new JsonObject(), 2.5);
        // A refetch must not undo a running session: the empty endPoint leaves the addresses
        // alone, and the newer version only adds the update address beside the token. The rest,
        // such as the lobby music, is applied.
        Fetch(RemoteConfig.SocketApply);
        Assert.Equal((points, "first-token", "https://example.com/update"), (Values.EndPoints, Values.TokenResponse?.Token, Values.TokenResponse?.UpdateUrl));
        Assert.Equal(("default", false), (Values.Config.LobbyMusic, HasGoneOn));
    }

    void Fetch(Action start)
    {
        // Without this the document of an earlier fetch would end the wait below at once.
        RemoteConfig.Config = null;
        start();
        Until(() => RemoteConfig.Config is not null);
    }
}
