/*
 * Sends requests through the Api groups to a scripted server and checks their address, signature
 * and body, and which callback ends them. Server.Answer sets status and text for a request: 0
 * leaves it unanswered until it times out, and -1 breaks it off without a status. Callbacks write
 * "reply" or "failed" into _heard, and the tests wait with Until for that list to grow before they
 * assert. Profile packs this into one stock question that returns the word it ended in. Reports
 * and Breadcrumbs show what was reported and logged meanwhile.
 */
using Avalonia.Media.Imaging;

namespace Vell.Client.Tests;

public class ApiTests : ScriptedTest
{
    /// <summary>
    /// The test class is created anew for a test or theory row, so the list starts empty and holds
    /// the outcomes in the order they came.
    /// </summary>
    readonly List<string> _heard = [];

    [AvaloniaFact]
    public void A_request_is_signed_over_target_token_time_and_body()
    {
        // The message mixes a non-ASCII letter, a plus sign and a surrogate pair, so the signature
        // only matches if it was made over the very text that arrives as the body.
        Ask<string>((c, e) => Api.User.Feedback(new() { Message = "Şahane +1 😀" }, c, e));
        // Without a token response the second request still goes out, with "-" in the token's
        // place both in its header and in the signed text.
        Values.TokenResponse = null;
        Ask<string>((c, e) => Api.User.FlagUpdate("é ü", c, e));

        var (post, get) = (Server.Requests.First(), Server.Requests.Last());
        Assert.Equal(("POST", "application/json"), (post.Method, post.Headers["Content-Type"]));
        Assert.Equal(("android", Master.Settings.Version), (post.Headers["os"], post.Headers["ver"]));
        // The comparison stops before the emoji, which leaves open whether it travels escaped or
        // as it is.
        Assert.StartsWith("{\"message\":\"Şahane +1 ", post.Body);
        Assert.Equal(("GET", false), (get.Method, get.Headers.ContainsKey("Content-Type")));
        foreach (var (request, token) in new[] { (post, "first-token"), (get, "-") })
        {
            // The four parts are joined without separators, and the "body" header repeats this
            // text while the signature header holds the MD5 of prefix plus text. Use.GetTime is
            // read again here, so the test only holds while the clock stands still after sending.
            var signed = request.Target + token + Use.GetTime + request.Body;
            Assert.Equal((token, $"{Use.GetTime}", signed), (request.Headers["Authorization"], request.Headers["ts"], request.Headers["body"]));
            Assert.Equal(Use.ToMd5(Master.Settings.SignaturePrefix + signed), request.Headers[Master.Settings.SignatureHeader]);
        }
    }

    /// <summary>
    /// An argument must not be able to open a new segment or a query. "a b#c/..?%" becomes
    /// a%20b%23c%2F..%3F%25: slash, hash and question mark are escaped, while the dots and the @ of
    /// a mail address stay. An optional argument that is null drops its segment, as the two
    /// ChipTransfer rows show.
    /// </summary>
    [AvaloniaFact]
    public void Arguments_become_one_segment_each()
    {
        // This receiver turns up as toUserId=a%26b in the rows for gift1 and offer1, while chips1
        // goes out with the field empty.
        LocalSettings.Set("gift1", "a&b");
        // The entry is found by "p", the store id of the product. Buying offer1 therefore sends "o
        // 1" as offerId=o%201 and "s" as offerScheduleId, and other products leave both empty.
        LocalSettings.Set(Values.PurchasesProcessKey, """[{"p":"offer1","o":"o 1","s":"s"}]""");
        (string Expected, Action Call)[] operations =
        [
            ("GET /User/NameUpdate/a%20b%23c%2F..%3F%25", () => Api.User.NameUpdate("a b#c/..?%", null)),
            ("GET /User/SendMailVerification/ann@mail.example", () => Api.User.SendMailVerification("ann@mail.example", null)),
            ("GET /User/Block/u1/ChipSend/True", () => Api.User.Block("u1", BlockType.ChipSend, true, null)),
            ("GET /User/ChipTransfer?p=2", () => Api.User.ChipTransfer(2, null, null)),
            ("GET /User/ChipTransfer/False?p=2", () => Api.User.ChipTransfer(2, false, null)),
            ("POST /User/AccountDelete/False", () => Api.User.SetAccountDelete(null, false)),
            ("POST /Bonus/LuckySpin/1", () => Api.Bonus.LuckySpin(1, null, null)),
            ("GET /Bonus/SpecialWinners/Omaha?handId=3&isJackpot=True", () => Api.Bonus.SpecialWinners(PokerMode.Omaha, "handId=3&isJackpot=True", null)),
            ("GET /Challenge/Skip/Daily/Omaha/3",
                () => Api.Challenge.Skip(new() { ChallengeSort = ChallengeSort.Daily, Mode = PokerMode.Omaha, Index = 3 }, null)),
            ("DELETE /Chat/channels/u1", () => Api.Chat.RemoveChannel("u1")),
            ("GET /MiniGame/Scratch/Start/DailyFree", () => Api.Scratch.Start(PayType.DailyFree, null)),
            ("GET /CoinFlip/Create/5000/abc/1", () => Api.CoinFlip.Create("abc", 5000, 1, null)),
            ("POST /Product/Purchases?offerId=&offerScheduleId=&toUserId=", () => Buy("chips1")),
            ("POST /Product/Purchases?offerId=&offerScheduleId=&toUserId=a%26b", () => Buy("gift1")),
            ("POST /Product/Purchases?offerId=o%201&offerScheduleId=s&toUserId=a%26b", () => Buy("offer1")),
        ];
        foreach (var (expected, call) in operations)
        {
            // The calls get no callbacks, so the arrival at the server is the only sign that one
            // was sent. Clearing first lets Single prove that one call makes one request.
            Server.Requests.Clear();
            call();
            Until(() => !Server.Requests.IsEmpty);
            Assert.Equal(expected, $"{Server.Requests.Single().Method} {Server.Requests.Single().Target}");
        }

        static void Buy(string id) => Api.Products.SendPurchase(new() { Definition = new() { StoreSpecificId = id } }, null);
    }

    [AvaloniaFact]
    public void A_request_that_cannot_be_addressed_fails_unsent()
    {
        // A segment made only of dots cannot be protected by escaping, because URL handling folds
        // ".." into the path above. The call has to fail instead of reaching another address.
        Api.User.Profile("..", _ => _heard.Add("reply"), Failed);
        // Without end points there is no address for the bonus group, and that too must end in the
        // failure action, not in an exception or in silence.
        Values.EndPoints = null;
        Api.Bonus.State(_ => _heard.Add("reply"), Failed);
        Until(() => _heard.Count == 2);
        Assert.Equal(["failed", "failed"], _heard);
        Assert.Empty(Server.Requests);
    }

    /// <summary>
    /// A row gives status, text and a piece of the one report expected, or null where the failure
    /// goes unreported, as for the text "null" and for 304. The text one character over
    /// Json.MaxLength fails despite its status 200, and the zero character in "bro\0ken" is gone
    /// from the report, which reads R:broken.
    /// </summary>
    [AvaloniaFact]
    public void Every_bad_reply_ends_in_the_failure_action_and_is_reported_once()
    {
        (int Status, string Text, string? Report)[] replies =
        [
            (200, """{"i":"u1","n":""", "ToDeserialize error: "), (200, "<html>", "ToDeserialize error: "), (200, "[1]", "ToDeserialize error: "),
            (200, new string('[', 5000), "ToDeserialize error: "), (200, "null", null), (304, "", null),
            (200, new string(' ', Json.MaxLength + 1), "St:Error Sc:200"), (500, "bro\0ken", "St:Finished Sc:500 M:Internal Server Error R:broken Ex:"),
            (403, "", "Sc:403"), (-1, "", "St:Error Sc: M: R: Ex:"),
        ];
        foreach (var (status, text, report) in replies)
        {
            Server.Answer = _ => (status, text);
            Assert.Equal("failed", Profile());
            // The expected piece may lie in the condition or in the custom message, so both are
            // joined before the search.
            if (report is null) Assert.Empty(Reports);
            else Assert.Contains(report, Assert.Single(Reports).condition + Reports[0].customMessage);
            // Without this the next row would find the report of this one, and Assert.Single would
            // fail.
            Reports.Clear();
        }
    }

    [AvaloniaFact]
    public void Bare_replies_are_read_by_their_kind()
    {
        // " True " has a capital and blanks around it, so it is no valid JSON, yet it must be read
        // as true. "null" is a proper answer to GetAccountDelete, whereas a profile that comes as
        // "null" counts as failed.
        Server.Answer = request => (200, request.Target.Contains("AccountDelete") ? "null" : " True ");
        Assert.True(Ask<bool>((c, e) => Api.User.RemoveBlock("u1", c, e)));
        Assert.Null(Ask<DeleteAccountDto?>((c, e) => Api.User.GetAccountDelete(c, e)));
        Api.User.ReActiveChat(_ => _heard.Add("reply"), Failed);
        // The pattern asks for exactly one entry, so a "reply" heard here would keep the wait from
        // ever being fulfilled.
        Until(() => _heard is ["failed"]);
    }

    /// <summary>
    /// Silence (0) and a broken connection (-1) send the request on to the fallback, but 500 is an
    /// answer and ends it at the main server.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(0, 200, "reply"), InlineData(-1, 200, "reply"), InlineData(0, 0, "failed"), InlineData(500, 200, "failed")]
    public void Only_an_unanswered_request_goes_once_to_the_fallback(int atMain, int atFallback, string outcome)
    {
        Profile();
        // Both prefixes lead to the same scripted server, and the "/spare" in the target tells the
        // second sending from the first.
        Master.Settings = Master.Settings with { MainApiPrefix = Server.Url, FallbackApiPrefix = Server.Url + "/spare" };
        Server.Answer = request => request.Target.StartsWith("/spare") ? (atFallback, "{}") : (atMain, "");

        // Only a request that will get no answer is hurried: a slow machine must not time out the others.
        ApiRequest.Patience = PatienceFor(atMain);
        // The patience is changed right after the call, so the first sending must have taken its
        // own by then and the second takes the new one. With (0, 200) the first gives up after 0.1
        // s and the fallback gets the usual time.
        Assert.Equal(outcome, Profile(onceSent: () => ApiRequest.Patience = PatienceFor(atFallback)));
        Assert.Equal(atMain == 500 ? 0 : 1, Breadcrumbs.Count(line => line.StartsWith($"API GET {Server.Url}/spare")));
        // A request rescued by the fallback leaves no report; only the final failure is reported,
        // and once.
        Assert.Equal(outcome == "failed" ? 1 : 0, Reports.Count);
        if (atFallback == 0) Assert.Contains("St:TimedOut", Reports[0].customMessage);

        static TimeSpan PatienceFor(int status) => status == 0 ? TimeSpan.FromSeconds(0.1) : ApiRequest.UsualPatience;
    }

    /// <summary>What the first sending may have changed is not known from the answer to the second.</summary>
    [AvaloniaTheory]
    [InlineData("lost", 7, "Refresh[]"), InlineData("lost", 0, "/bonus/State"), InlineData("never reached", 7, ""), InlineData("only a question", 0, "")]
    [InlineData("only a report", 0, ""), InlineData("lost on the login screen", 0, "")]
    public void After_a_lost_reply_the_server_is_asked_once_how_things_stand(string first, long order, string expected)
    {
        Connect();
        Server.Order = order;
        // The client learns here how far the server's numbering has come. With 7 it can ask over
        // the hub with Refresh[], with 0 it has to ask /bonus/State instead.
        Connection.OnMessage("Mark", null, order);
        // Nothing is expected to listen on this port, so the first sending cannot have changed
        // anything, and the success of the fallback calls for no question.
        var main = first == "never reached" ? "http://127.0.0.1:1" : Server.Url;
        Master.Settings = Master.Settings with { MainApiPrefix = main, FallbackApiPrefix = Server.Url + "/spare" };
        Values.EndPoints = new() { Main = main, Bonus = main + "/bonus", User = main + "/user" };
        (Values.BonusState.IsReady, Values.BonusState.BonusesDealt) = (true, true);
        if (first == "lost on the login screen") Values.MyInfo = new();
        Values.MyInfo.Chip = 1000;
        // The two exact targets come first, because the last arm breaks off whatever does not go
        // to the fallback and would swallow the follow-up questions as well.
        Server.Answer = request => request.Target switch
        {
            "/bonus/State" => (200, """{"c":{"s":1,"e":{"g":5}}}"""),
            "/user/Profile/me" => (200, """{"i":"me","c":1100}"""),
            var target => (target.StartsWith("/spare") ? 200 : -1, """{"s":0}"""),
        };

        var heard = new List<(bool IsRepeated, long Granted)>();
        if (first == "only a question") Profile();
        else if (first == "only a report") Api.Get(Api.Log.Point, _heard.Add, Failed, new VellException());
        else Api.Bonus.Daily(reply => heard.Add((ApiRequest.IsRepeated, reply.Success)), Failed);
        Until(() => heard.Count + _heard.Count > 0 && ApiRequest.UnderWay == 0);
        CatchUp();
        // The question is sent with a delay, so the clock has to move before the second wait;
        // without the step the test would look too early and see no question at all.
        Clock.Step(1);
        Until(() => ApiRequest.UnderWay == 0);
        // IsRepeated is true only where the first sending may have arrived. For a question or a
        // report the list is empty and this check passes by itself.
        Assert.All(heard, reply => Assert.Equal((first.StartsWith("lost"), 0), reply));
        var asked = Link.Calls.Concat(Server.Requests.Select(request => request.Target)).Where(call => call is "Refresh[]" or "/bonus/State");
        Assert.Equal(expected, string.Join(' ', asked));
        Assert.Equal((true, expected == "/bonus/State" ? 1100 : 1000), (Values.BonusState.BonusesDealt, Values.MyInfo.Chip));
    }

    /// <summary>The profile may lack the chips on the player's seat.</summary>
    [AvaloniaFact]
    public void At_a_table_the_question_for_the_chips_waits_until_that_is_left()
    {
        Connect();
        Server.Answer = request => (200, request.Target.Contains("Profile") ? """{"i":"me","c":1100}""" : "{}");
        (Values.MyInfo.Chip, Values.Scripts.Room) = (1000, new());
        Ledger.ReplyLost();
        Until(() => ApiRequest.UnderWay == 0);
        // While Room is set the question is put off, not dropped: no profile is asked for even
        // after the delay, and once Room is null the chips go from 1000 to 1100.
        Clock.Step(1.1);
        Assert.DoesNotContain(Server.Requests, request => request.Target.Contains("Profile"));
        Values.Scripts.Room = null;
        RunUntil(() => Values.MyInfo.Chip == 1100);
    }

    [AvaloniaFact]
    public void A_forbidden_request_is_dropped_and_the_next_carries_a_new_token()
    {
        Connect();
        Server.Results["ReToken"] = "\"second-token\"";
        Server.Answer = request => (request.Headers["Authorization"] == "second-token" ? 200 : 403, "{}");
        // The refused request is not sent again, as the count of two shows; it only causes the
        // token to be fetched over the hub, which the second Profile then carries.
        Assert.Equal(["failed", "reply"], [Profile(), Profile()]);
        Assert.Equal(["ReToken[]"], Link.Calls);
        Assert.Equal((2, 0), (Server.Requests.Count, Reports.Count));
    }

    [AvaloniaFact]
    public void A_question_ends_with_its_asker()
    {
        var asker = new Border();
        Api.User.Profile("u2", _ => _heard.Add("late"), Failed).CancelWith(asker);
        // This blocks the thread instead of running its waiting work, so the reply cannot be
        // delivered before the asker is destroyed.
        Assert.True(SpinWait.SpinUntil(() => !Server.Requests.IsEmpty, TimeSpan.FromMinutes(1)));
        asker.Destroy();
        // A whole further question gives the first reply time to come through; had it been
        // delivered, "late" would stand in the list.
        Profile();
        Assert.Equal(["reply"], _heard);
        Assert.Empty(Reports);
    }

    /// <summary>
    /// The secret comes in a readable reply, in a truncated one and in the text of a server error,
    /// since these take different ways into the logs.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(200, """{"Success":1,"Secret":"hunter2"}"""), InlineData(200, """{"Secret":"hunter2","""), InlineData(500, "hunter2")]
    public void A_sign_in_reply_stays_out_of_all_logs(int status, string text)
    {
        Server.Answer = _ => (status, text);
        Api.User.Oauth(new(), _ => _heard.Add("reply"), Failed);
        Until(() => _heard.Count == 1);
        Assert.DoesNotContain("hunter2", string.Concat(Breadcrumbs) + Json.Write(Reports));
    }

    /// <summary>
    /// If a failed report were reported in its turn, a server that is down could keep the client
    /// reporting without end.
    /// </summary>
    [AvaloniaFact]
    public void A_failed_error_report_is_not_reported()
    {
        Server.Answer = _ => (500, "");
        Api.Get(Api.Log.Point, null, Failed, new VellException());
        Until(() => _heard.Count == 1);
        Assert.Empty(Reports);
    }

    [AvaloniaTheory]
    [InlineData(200, true), InlineData(403, false), InlineData(-1, false)]
    public void An_upload_tells_whether_it_was_taken(int status, bool taken)
    {
        Server.Answer = _ => (status, "");
        using var picture = new RenderTargetBitmap(new(4, 4));
        // The failure callback is ignored, so a refused or broken upload must also come through
        // the first one, as false.
        Assert.Equal(taken, Ask<bool>((c, _) => Api.User.PictureUpload(isFree: true, picture, c)));
        Assert.Equal(taken, Ask<bool>((c, _) => Api.UploadAudio("sound"u8.ToArray(), new() { ToId = "u1", Type = MessageType.Audio, Data = "12" }, c)));

        var (first, last) = (Server.Requests.First(), Server.Requests.Last());
        Assert.Equal(("/User/PictureUpload/True", "/Chat/privateMessage"), (first.Target, last.Target));
        Assert.Matches("(?s)name=media; filename=a.jpg.*PNG", first.Body);
        // The \r after a value marks its end, so "12" could not pass as the start of a longer
        // number. Type 2 is the numeric form of MessageType.Audio.
        Assert.Matches("(?s)name=test; filename=sound.mp3.*sound\r.*name=toId\\s+u1\r.*name=type\\s+2\r.*name=data\\s+12\r", last.Body);
        // An upload is signed over target, token and time alone, and there is no "body" header.
        Assert.Equal((Use.Tos(last.Target + "first-token" + Use.GetTime), false), (last.Headers[Use.Hdr()], last.Headers.ContainsKey("body")));
    }

    void Failed() => _heard.Add("failed");

    string Profile(Action? onceSent = null)
    {
        var before = _heard.Count;
        Api.User.Profile("u1", _ => _heard.Add("reply"), Failed);
        onceSent?.Invoke();
        Until(() => _heard.Count > before);
        // Only what was added since the call counts, so earlier outcomes do not disturb, and
        // Single fails if both callbacks ran by now.
        return Assert.Single(_heard[before..]);
    }
}
