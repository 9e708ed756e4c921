/*
 * Pays several gifts that each have a condition of their own, with the marks of what was given
 * kept in GiftsTaken. Two need no claim: AddToSignIn pays a waiting or anniversary present, and
 * AddToState pays the come-back bonus while it fills in the state. The others answer requests of
 * the client and set their mark before they pay. Holiday gifts and visits are timed by
 * world.Gifts, whereas anniversaries and the notification question go by world.Now.
 */
using static Vell.Server.Amounts;

namespace Vell.Server;

/// <summary>What the house gives for coming back, over the holidays, for allowing notifications and for the chip box's tutorial.</summary>
sealed class HouseGifts(World world) : Feature
{
    const long ComeBackChipsADay = Income.DayAway, HolidayChips = Income.Holiday;
    const int ComeBackGold = 3, MostComeBackDays = 14, HolidayPause = 6 * Hour, HandsBeforeAsking = 20, AskingPause = 7 * Day;

    /// <summary>Anniversaries of an account, in days, with the present that each brings.</summary>
    static readonly (int Days, long Chips)[] Anniversaries = [(7, 50 * Million), (30, 150 * Million), (100, 300 * Million), (365, 1000 * Million)];

    /// <summary>
    /// Null leaves it to the date. The command sets true or false for the whole server, and any
    /// word but off counts as true.
    /// </summary>
    bool? _isForcedHoliday;

    /// <summary>From the 20th of December to the 6th of January.</summary>
    public bool IsHoliday => _isForcedHoliday ?? world.Time.GetUtcNow() is { Month: 12, Day: >= 20 } or { Month: 1, Day: <= 6 };

    public override IEnumerable<Operation> Operations =>
    [
        Operation.Refusable("GET /bonus/HappyYear", call => ClaimHoliday(call.Account), call => WithHolidayWait(BonusReplies.Refused(), call.Account)),
        Operation.Refusable("GET /bonus/TutorialReward", call => ClaimTutorial(call.Account), _ => BonusReplies.Refused()),
        Operation.Refusable("POST /user/SetNotificationPreference", call => Note(call.Account, call.Body<NotificationPreference>()), _ => 0),
    ];

    public override void Configure(GameSettings settings, Catalogues catalogues) => settings.Config.Times.ComeBackBonusNextEligibleSecond = 3 * Day;

    public override void AddCommands(Commands commands)
    {
        commands.AddReward(world, "holiday", "on|off", "the holiday gift, until a restart", line =>
        {
            _isForcedHoliday = line.Word(0) != "off";
            line.Account.State<GiftsTaken>().HolidayDue = 0;
            world.Sessions.PushToAll("RemoteConfigChanged");
        });
        commands.Add("present", "[CHIPS]", "the house's present, as on an anniversary of the account, at the next sign-in",
            line => line.Account.State<GiftsTaken>().Present = line.Number(0, Anniversaries[0].Chips));
    }

    /// <summary>Not to a player who is linking the account: the chips would be missing in the balance on the screen.</summary>
    public override void AddToSignIn(Account account, TokenResponse reply)
    {
        if (account.Session is not null) return;
        var taken = account.State<GiftsTaken>();
        if (account.Since / Day < GiftClock.FirstDate) account.Since = world.Now; // the computer had lost its date
        // The count doubles as an index, which needs Anniversaries in ascending order: at 40 days
        // two entries are reached and the second brings 150 million. Someone away from day 5 to
        // day 120 gets the 300 million alone, not the smaller ones as well.
        var reached = Anniversaries.Count(anniversary => world.Now - account.Since >= anniversary.Days * (long)Day);
        // Max keeps a larger present already set at the console from being lost to the
        // anniversary's.
        if (reached > taken.Anniversaries) (taken.Present, taken.Anniversaries) = (Math.Max(taken.Present, Anniversaries[reached - 1].Chips), reached);
        (reply.VellGift, taken.Present) = (taken.Present, 0);
        world.Cashier.Pay(account, reply.VellGift);
    }

    public override void AddToState(Account account, BonusStateResponse state)
    {
        state.NextSpecialTime = HolidayWait(account);
        state.ShowNotificationPopup = NotificationQuestion(account);

        var taken = account.State<GiftsTaken>();
        // LastSeen is 0 until a first visit is noted; until then the last time online or the
        // account's start is used, by world.Now.
        var absence = taken.LastSeen > 0 ? world.Gifts.Now - taken.LastSeen : world.Now - Math.Max(account.LastOnline, account.Since);
        // The absence must be measured before this, as it moves LastSeen to now. It runs even when
        // no bonus is due, and it keeps the next state request from paying again.
        NoteVisit(taken);
        if (absence < world.Settings.Config.Times.ComeBackBonusNextEligibleSecond) return;
        // Whole days count: five and a half days pay for 5, and twenty pay for 14.
        var chips = Math.Min(absence / Day, MostComeBackDays) * ComeBackChipsADay;
        state.ComeBackBonus = world.Pay(account, Earnings.Plain(chips), new() { Gold = ComeBackGold });
    }

    /// <summary>
    /// Absence thus counts from leaving, not from the last state request.
    /// </summary>
    public override void Disconnected(Session session) => NoteVisit(session.Account.State<GiftsTaken>());

    /// <summary>An earlier version of the game had days on which the gift clock went back.</summary>
    void NoteVisit(GiftsTaken taken) => taken.LastSeen = Math.Max(taken.LastSeen, world.Gifts.Now);

    BonusResponse ClaimHoliday(Account account)
    {
        if (HolidayWait(account) > 0) return WithHolidayWait(BonusReplies.Refused(), account);
        account.State<GiftsTaken>().HolidayDue = world.Gifts.Now + HolidayPause;
        // The wait is read after HolidayDue was moved, so the reply already shows the new pause of
        // six hours.
        return WithHolidayWait(world.Pay(account, Earnings.Plain(HolidayChips), new()), account);
    }

    /// <summary>
    /// Outside the holidays the wait is the rest of the day, and being above 0 it also makes
    /// ClaimHoliday refuse.
    /// </summary>
    long HolidayWait(Account account) => IsHoliday ? world.Gifts.SecondsUntil(account.State<GiftsTaken>().HolidayDue) : world.SecondsToEndOfDay;

    BonusResponse WithHolidayWait(BonusResponse reply, Account account)
    {
        reply.NextEligibleTime = HolidayWait(account);
        return reply;
    }

    BonusResponse ClaimTutorial(Account account)
    {
        var taken = account.State<GiftsTaken>();
        if (taken.HasTutorialChips) return BonusReplies.Refused();
        taken.HasTutorialChips = true;
        return world.Pay(account, new() { Chips = RewardRules.TutorialChips });
    }

    NotificationPopupStatus NotificationQuestion(Account account)
    {
        var taken = account.State<GiftsTaken>();
        var hands = account.Played.TimePlayedProfitBigPotBigJackRefBonus[1];
        // NotificationAskedAt is set by Note when a preference arrives, not when the question is
        // shown, so a question left unanswered comes again with the next state.
        if (account.Notifications.IsNeverShow || hands < HandsBeforeAsking || world.Now < taken.NotificationAskedAt + AskingPause)
            return NotificationPopupStatus.None;
        return taken.HasNotificationChips ? NotificationPopupStatus.Allow : NotificationPopupStatus.Show;
    }

    /// <summary>Gives the chips that the first allowance earns.</summary>
    long Note(Account account, NotificationPreference preference)
    {
        var taken = account.State<GiftsTaken>();
        account.Notifications = preference;
        taken.NotificationAskedAt = world.Now;
        // Saved here because a refusal leaves on the next line without a payment; a refusal also
        // restarts the pause before the next question.
        world.Accounts.Save(account);
        if (!preference.IsNotificationAuthorized || taken.HasNotificationChips) return 0;
        taken.HasNotificationChips = true;
        return world.Pay(account, new() { Chips = RewardRules.NotificationChips }).Chip;
    }
}
