/*
 * Ties console names to the rewards' screens, and adds commands that imitate failing videos, push
 * messages and local notifications. Methods marked Opens take no arguments and show a screen.
 * Those marked ConsoleCommand get the typed words and return the text to print: a usage or error
 * line, or GameConsole.Done.
 */
namespace Vell.Client;

/// <summary>The console's ways to the rewards' screens, and to what a phone would do.</summary>
static class RewardOpeners
{
    [Opens(ViewerType.RewardCenter)] static void Center() => Viewers.RewardCenter.Show();
    [Opens("LevelRewards")] static void Levels() => Viewers.RewardCenter.Show(RewardPage.Levels);
    [Opens("TicketCenter")] static void Cases() => Viewers.RewardCenter.Show(RewardPage.Cases);
    [Opens("ExchangeCards")] static void Cards() => Viewers.RewardCenter.Show(RewardPage.Cards);
    [Opens("CashBank")] static void Bank() => Viewers.RewardCenter.Show(RewardPage.CashBank);
    [Opens(ViewerType.Cashback)] static void BankNews() => Viewers.Cashback.Show();
    [Opens(ViewerType.LuckyBonus)] static void Wheel() => Viewers.LuckyBonus.Show();
    [Opens(ViewerType.VideoWatcher)] static void Videos() => Viewers.VideoWatcher.Show();
    /// <summary>
    /// Without an action to repeat, the box's key only closes it.
    /// </summary>
    [Opens(ViewerType.VideoErrorBox)] static void VideoError() => Viewers.VideoErrorBox.Show(null);
    [Opens(ViewerType.BoosterInfoPanel)] static void Boosters() => Viewers.BoostInfo.Show();
    [Opens(ViewerType.PromoCode)] static void Promo() => Viewers.PromoCode.Show();
    /// <summary>
    /// Zero picks the invitation page instead of the gift.
    /// </summary>
    [Opens(ViewerType.WelcomeBonus)] static void LinkInvitation() => new WelcomeBonus().Show(0);
    [Opens(ViewerType.NotificationBonus)] static void PushedCode() => NotificationBonus.Showing("WEEKEND");
    /// <summary>
    /// The Show status is the paying variant: a granted permission can bring chips.
    /// </summary>
    [Opens(ViewerType.NotificationRequest)] static void Permission() => new NotificationRequestPanel().Show(NotificationPopupStatus.Show);

    [Opens(ViewerType.ComeBack)]
    static void ComeBack() => new ComeBackBonus().Show(new() { Success = 1, Chip = 75_000_000, Gold = 3 });

    [ConsoleCommand("failvideo", "load|show [COUNT]", "the next rewarded videos cannot be fetched, or not played")]
    static string FailVideos(string[] words)
    {
        // Stands when no number is typed; with exactly two words TryParse overwrites it, and a
        // failed parse ends in the usage line.
        var count = 1;
        if (words is not [("load" or "show") and var step, ..] || words is [_, var number] && !int.TryParse(number, out count))
            return "Usage: failvideo load|show [COUNT]";
        // Only the named step gets the count: "load 3" passes 3 for loads and 0 for shows.
        TrailerAds.Fail(loads: step == "load" ? count : 0, shows: step == "show" ? count : 0);
        return GameConsole.Done;
    }

    [ConsoleCommand("pushmessage", "FIELD=VALUE...", "a push message: type=4 code=WEEKEND, or type=5 viewerType=ChipStore")]
    static string Push(string[] words)
    {
        if (PushNotifications.Service is not ConsolePushes service) return "Push messages have not started.";
        // Splits at the first equals sign only, so "code=A=B" keeps "A=B" as its value. Words
        // without the sign are dropped, and of a repeated field the first counts, since
        // ToDictionary throws on duplicate keys.
        var fields = words.Select(word => word.Split('=', 2)).Where(pair => pair.Length == 2).DistinctBy(pair => pair[0]);
        service.Deliver(new(fields.ToDictionary(pair => pair[0], pair => pair[1]), From: "console"));
        return GameConsole.Done;
    }

    [ConsoleCommand("notify", "DailyBonus|LuckyBonus [SECONDS]", "schedules a local notification")]
    static string Notify(string[] words)
    {
        // With no words the name is null, which fails to parse and gives the usage line.
        if (!Enum.TryParse<NotificationType>(words.FirstOrDefault(), ignoreCase: true, out var type)) return "Usage: notify DailyBonus|LuckyBonus [SECONDS]";
        // Two seconds unless exactly two words were typed.
        ScheduleNotification.Add(words is [_, var seconds] ? Use.OnlyNumbers(seconds) : 2, type, repeat: false);
        return GameConsole.Done;
    }
}
