/*
 * Registers the requests about account deletion, review prompts, tutorial steps and feedback, and
 * adds the open tutorials and the review flag to a player's state. The handlers change the Account
 * itself or the Opinions kept on it. Scheduling a deletion stores DeletionDue and sets a timer
 * that calls Accounts.DeleteThoseDue, which compares the dates itself. Timers are lost with the
 * process, so Start sets them again from the accounts.
 */
using static Vell.Server.Operation;

namespace Vell.Server;

/// <summary>What follows an account through its life: the tutorial at its beginning, feedback and the request for a review, and its deletion.</summary>
sealed class AccountCare(World world) : Feature
{
    const int Day = 86_400, DeletionDelay = 14 * Day, ReviewPause = 14 * Day;
    const int ReviewFromLevel = 8, FinishedBit = 63;

    public override IEnumerable<Operation> Operations =>
    [
        Query("GET /user/AccountDelete", call => Deletion(call.Account)),
        Noting("POST /user/AccountDelete/*", call => Schedule(call.Account, call.Value<bool>(0) ? call.Body<DeleteAccountDto>() : null)),
        Noting("GET /user/SetReview/*", call => NoteReview(call.Account, call.Value<bool>(0))),
        Noting("POST /user/tutorial", call => NoteTutorial(call.Account, call.Body<UserTutorial>())),
        Noting("POST /user/Feedback", call => NoteFeedback(call.Account, call.Body<FeedbackInfo>())),
    ];

    public override void Start()
    {
        foreach (var account in world.Accounts.All.Where(account => account.Deletion is not null)) DeleteWhenDue(account);
    }

    public override void AddToState(Account account, BonusStateResponse state)
    {
        // FindAll builds a new list, so finished tutorials are left out of the reply but stay on
        // the account.
        state.UserTutorials = world.Switches.IsTutorialOff ? [] : account.Tutorials.FindAll(tutorial => !tutorial.IsCompleted(FinishedBit));
        state.ShowReview = !account.HasReviewed && account.Info.LevelInfo.Level >= ReviewFromLevel
            && world.Now >= Math.Max(account.Since + Day, account.Peek<Opinions>()?.NextReviewRequest ?? 0);
    }

    public override void AddCommands(Commands commands) =>
        commands.Add("tutorial", "again|off", "starts the player's tutorial anew, or spares everybody theirs", line =>
        {
            // The switch is the world's: "off" ends tutorials for everybody, and another word
            // allows them again.
            world.Switches.IsTutorialOff = line.Word(0) == "off";
            if (world.Switches.IsTutorialOff) return;
            // One fresh entry replaces the whole list, and with it the noted steps.
            line.Account.Tutorials = [new()];
            world.Accounts.Save(line.Account);
            line.Answer = "It begins with the next sign-in.";
        });

    /// <summary>Steps only add up, so that two posts may overtake each other.</summary>
    static void NoteTutorial(Account account, UserTutorial posted) => account.Tutorials.Find(known => known.Key == posted.Key)?.StateBits |= posted.StateBits;

    static void NoteFeedback(Account account, FeedbackInfo feedback)
    {
        var sent = account.State<Opinions>().Feedbacks;
        // A score of 7 is kept as 5, and a missing message as an empty one.
        sent.Add(new() { Score = Math.Clamp(feedback.Score, 0, 5), Message = string.Concat((feedback.Message ?? "").Take(HouseRules.LongestFeedback)) });
        if (sent.Count > Opinions.Kept) sent.RemoveAt(0);
    }

    void NoteReview(Account account, bool isComplete)
    {
        // A later "false" cannot undo a review once given, while the pause starts anew with either
        // answer.
        account.HasReviewed |= isComplete;
        account.State<Opinions>().NextReviewRequest = world.Now + ReviewPause;
    }

    DeleteAccountDto? Deletion(Account account)
    {
        // The countdown is worked out at each query, since a stored one would soon be out of date.
        account.Deletion?.DeletionTime = world.SecondsUntil(account.DeletionDue);
        return account.Deletion;
    }

    void Schedule(Account account, DeleteAccountDto? request)
    {
        // Must be read before the next line overwrites it.
        var wasScheduled = account.Deletion is not null;
        account.Deletion = request;
        // A null request cancels: DeleteThoseDue passes over accounts without a Deletion, so the
        // old timer may still fire. A repeated request replaces the form but keeps the first date.
        if (request is null || wasScheduled) return;
        // At the end of the last day, so that all of today fourteen days are left.
        account.DeletionDue = world.Now + DeletionDelay + world.SecondsToEndOfDay;
        DeleteWhenDue(account);
    }

    void DeleteWhenDue(Account account) => world.After(TimeSpan.FromSeconds(world.SecondsUntil(account.DeletionDue)), world.Accounts.DeleteThoseDue);
}
