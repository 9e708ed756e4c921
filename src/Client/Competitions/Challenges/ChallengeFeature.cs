namespace Vell.Client;

/// <summary>The tasks, as the game server tells them. The rush pass comes with them.</summary>
sealed class ChallengeFeature : Feature
{
    /// <summary>The done tasks that are paid. A task may be told as done more than once, and first in a list that pays nothing.</summary>
    static List<Challenge> Paid => AccountState.Of<List<Challenge>>();

    public static void Take(ChallengeInfo info)
    {
        Store(info);
        Values.RushInfo = info.Rush;
        VellEventHandler.SetChallenges();
        VellEventHandler.SetRushInfo();
        RushPass.RefreshAll();
        VellEventHandler.OnChallengesChanged?.Invoke();
    }

    public static void Update(ChallengeUpdateResponse update)
    {
        var before = Values.ChallengeInfov2.Unpack();
        var info = update.ChallengeInfo;
        foreach (var task in update.Updates.ConvertAll(numbers => new Challenge(numbers)))
        {
            if (task.Current < task.Target || Paid.Exists(task.IsSame)) continue;
            Books.Grant(task.Reward());
            Paid.Add(task);
        }
        Store(info);
        if (update.Rush is { } rush)
        {
            Values.RushInfo = rush;
            CircleNotifications.Check(CircleType.RushPass);
        }

        Localization.SetToken("challengeCountLeft", $"{info.Unpack().Count(challenge => challenge.Status == ChallengeStatus.InProgress)}");
        Values.Scripts.Room?.ChallengesProgress.Show(update, before);
        Challanges.Instance?.UpdateChallengeData();
        Challanges.Instance?.UpdateResponsedChallenges(update);
        AnalyticsEvents.EventSend("ChallengeCompleted");
    }

    /// <summary>A task that is not done any more, or not there, may be done and paid anew.</summary>
    static void Store(ChallengeInfo info)
    {
        Values.ChallengeInfov2 = info;
        var done = info.Unpack().FindAll(task => task.IsDone);
        Paid.RemoveAll(task => !done.Exists(task.IsSame));
    }
}
