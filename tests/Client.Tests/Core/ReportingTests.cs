/*
 * Checks what the logger lets out: secrets are masked, a fault inside the reporting itself is
 * contained, and damaged stored data costs one report. Reports collects what would have been
 * posted.
 */
using System.Text.Json;

namespace Vell.Client.Tests;

public class ReportingTests : CoreTest
{
    /// <summary>
    /// None of these texts is valid JSON, so each one throws and is quoted in a report. The escaped
    /// quote in the password and the unclosed token would defeat a mask that stops at the first
    /// quote or needs a closing one. The last case has no key name and is masked through
    /// Secrets.Add.
    /// </summary>
    [AvaloniaTheory]
    [InlineData("""{"Success":1,"Token":"hunter2hunter2","Servers":[""")]
    [InlineData("""{"oauthMail":{"password" : "a\"hunter2"}, broken""")]
    [InlineData("""{"token":"hunter2""")]
    [InlineData("ws://host/hub?pw=hunter2&ver=1")]
    [InlineData("GET /prod/hunter2-device/True")]
    public void Secrets_stay_out_of_reports(string text)
    {
        Secrets.Add("hunter2-device");
        Assert.ThrowsAny<JsonException>(() => Use.ToDeSerialize<TokenResponse>(text));
        var report = Assert.Single(Reports);
        Assert.StartsWith("ToDeserialize error: ", report.condition);
        Assert.Contains("***", report.customMessage);
        Assert.DoesNotContain("hunter2", Json.Write(report));
    }

    [AvaloniaFact]
    public void A_fault_while_reporting_goes_no_further()
    {
        var posts = 0;
        Logger.Post = _ =>
        {
            posts++;
            Logger.Log("again", null, null);
            throw new InvalidOperationException();
        };
        Logger.Log("first", null, null);
        Logger.Log("a plain warning", null, null, "Warning");
        Assert.Equal(1, posts);
    }

    [AvaloniaFact]
    public void Mutes_outlive_the_run_and_a_damaged_list_and_reports_do_not()
    {
        LocalSettings.Set("MuteList", "not a list");
        // Muting toggles: the second call for "b" returns false and lifts the mute.
        Assert.Equal([true, true, false], [MuteList.MutePlayer("a"), MuteList.MutePlayer("b"), MuteList.MutePlayer("b")]);
        Assert.True(MuteList.ReportPlayer("c"));
        MuteList.Reset();
        AccountState.End();
        Assert.Equal([true, false, false], [MuteList.PlayerIsMute("a"), MuteList.PlayerIsMute("b"), MuteList.PlayerIsReported("c")]);
        Assert.Single(Reports);
    }
}
