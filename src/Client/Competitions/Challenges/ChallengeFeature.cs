namespace Vell.Client;

/// <summary>The tasks, as the game server tells them. The rush pass comes with them.</summary>
sealed class ChallengeFeature : Feature
{
    public static void Take(ChallengeInfo info)
    {
        Values.ChallengeInfov2 = info;
        Values.RushInfo = info.Rush;
        VellEventHandler.SetChallenges();
        VellEventHandler.SetRushInfo();
        RushPass.RefreshAll();
        VellEventHandler.OnChallengesChanged?.Invoke();
    }

    public static void Update(ChallengeUpdateResponse update)
    {
        var before = Values.ChallengeInfov2.Unpack();
        var info = Values.ChallengeInfov2 = update.ChallengeInfo;
        foreach (var task in update.Updates.ConvertAll(numbers => new Challenge(numbers)))
        {
            if (task.Current >= task.Target && before.Find(task.IsSame) is not { IsDone: true }) Books.Grant(task.Reward());
        }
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
}
