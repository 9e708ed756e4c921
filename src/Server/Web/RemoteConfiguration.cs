/*
 * Builds the configuration that tells a client which versions are current, where each service is
 * found and which features and looks are on. It is put together anew for each request from the
 * world's switches, the season and the catalogues, so a changed switch shows at the next fetch.
 * Most entries are wrapped as variants under "default"; showLogin is sent bare. While failures are
 * ordered, the request is refused instead.
 */
using System.Globalization;
using Microsoft.AspNetCore.Http;

namespace Vell.Server;

/// <summary>The document that a client fetches before anything else.</summary>
sealed class RemoteConfiguration(World world) : Feature
{
    /// <summary>
    /// Public, since the client has no token yet at this point. The two values in the path do not
    /// affect the answer.
    /// </summary>
    public override IEnumerable<Operation> Operations => [new("GET /config/prod/*/*", _ => Document()) { IsPublic = true, IsRepeatable = true }];

    Dictionary<string, object> Document()
    {
        var (switches, season) = (world.Switches, world.Get<TimeOfYear>());
        if (switches.ConfigFailures > 0)
        {
            // Counted down before the throw, as nothing after it runs.
            switches.ConfigFailures--;
            throw new WebRefusal(StatusCodes.Status503ServiceUnavailable, "The configuration is out of order.");
        }

        // The invariant culture keeps the dot a decimal point: under a culture that groups digits
        // with dots, 1.25 would be read as 125.
        var installed = double.Parse(BuildSettings.Current.Version, CultureInfo.InvariantCulture);
        // With 1.25 installed, Off gives 1.25 as current and only version, Optional gives 1.26
        // with both 1.25 and 1.26 listed, and any other demand lists 1.26 alone, which leaves the
        // installed one out. Rounding removes the binary remainder of the sum.
        var newest = switches.Update == UpdateDemand.Off ? installed : Math.Round(installed + 0.01, 2);
        return new()
        {
            ["message"] = ForAll(switches.Alert),
            ["version"] = ForAll(new VersionDto
            {
                CurrentVersion = newest,
                Versions = switches.Update == UpdateDemand.Optional ? [installed, newest] : [newest],
                AndroidUrl = SignIns.UpdateUrl,
                IosUrl = SignIns.UpdateUrl,
                DefaultUrl = SignIns.UpdateUrl,
            }),
            ["endPoint"] = ForAll(EndPointsAt(world.Urls[0])),
            ["config"] = ForAll(new Confg
            {
                ApiGetError = true,
                SocketMessageParserError = true,
                PurchaserInitializeFailed = true,
                IsFbDisable = switches.IsSocialClosed,
                NoelConcept = season.Look == ConceptType.Noel,
                ConceptType = season.Look,
                HappyYearBonus = world.Get<HouseGifts>().IsHoliday,
                PictureCache = true,
                VipSpecialShader = true,
                AdProviderType = AdProviderType.Mediation,
                LobbyMusic = "music_lounge",
            }),
            ["reporter"] = ForAll(Array.Empty<string>()),
            ["chipIcon"] = ForAll(season.Chips),
            ["events"] = ForAll(AnalyticsNames.Of(world.Catalogues)),
            ["showLogin"] = switches.ShowLogin,
        };
    }

    static Dictionary<string, object> ForAll(object variant) => new() { ["default"] = variant };

    /// <summary>
    /// The url must not end in a slash, or the addresses would hold two in a row. "{language}" is
    /// plain text here, not interpolation, and reaches the client as it stands.
    /// </summary>
    static EndPoints EndPointsAt(string url) => new()
    {
        Main = url + "/main",
        User = url + "/user",
        Bonus = url + "/bonus",
        Dealer = url + "/dealer",
        Friend = url + "/friend",
        Challenge = url + "/challenge",
        Achievement = url + "/achievement",
        Product = url + "/product",
        League = url + "/league",
        MiniGame = url + "/minigame",
        LuckyHand = url + "/luckyhand",
        Hilo = url + "/hilo",
        Hilo2 = url + "/hilo2",
        Mine = url + "/mine",
        VideoPoker = url + "/videopoker",
        CoinFlip = url + "/coinflip",
        SpinPoker = url + "/spinpoker",
        Chat = url + "/chat",
        SpecialEvent = url + "/specialevent",
        Event = url + "/event",
        Addressables = url + FileHost.Content,
        AlbumTutorialVideo = url + FileHost.Pictures + "/lessons/album-lesson.{language}.webp",
        Zelbrit = url + FileHost.Pictures,
        LotteryTutorialVideo = url + FileHost.Pictures + "/lessons/lottery-lesson.{language}.webp",
        WeeklyTutorialVideo = url + FileHost.Pictures + "/lessons/weekly-lesson.{language}.webp",
    };
}
