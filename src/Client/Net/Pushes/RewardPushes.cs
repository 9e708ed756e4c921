namespace Vell.Client;

/// <summary>The player has earned something, or someone has won big.</summary>
static class RewardPushes
{
    public static void TaxPay(TaxPayResult result)
    {
        if (result.Response?.Success == true) Viewers.TaxPayNotification.Show(result);
        if (Connection.Room is { Info: { } info } room && info.RoomId == result.Request?.RoomId) room.Hosting.SetTaxPay(result);
    }

    public static void ChallengeInfo(ChallengeInfo info)
    {
        Values.ChallengeInfov2 = info;
        Values.RushInfo = info.Rush;
        CircleNotifications.Check(CircleType.ChallengeButton);
        VellEventHandler.SetChallenges();
        VellEventHandler.SetRushInfo();
        RushPass.RefreshAll();
        ModernLobbyGroupsVAV.Instance?.MarkDots();
    }

    public static void ChallengeUpdate(ChallengeUpdateResponse update)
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

        if (Connection.Lobby is { } lobby)
        {
            Localization.SetToken("challengeCountLeft", $"{info.Unpack().Count(challenge => challenge.Status == ChallengeStatus.InProgress)}");
            lobby.TicketUpdate();
        }

        Connection.Room?.ChallengesProgress.Show(update, before);
        Challanges.Instance?.UpdateChallengeData();
        Challanges.Instance?.UpdateResponsedChallenges(update);
        CircleNotifications.Check(CircleType.ChallengeButton);
        AnalyticsEvents.EventSend("ChallengeCompleted");
    }

    public static void Achieved(int[] ids)
    {
        Master.Log("Achieved: " + Use.ToJson(ids), "white");
        Values.CollectableAchievement += ids.Length;
        foreach (var id in ids) Viewers.UnLockAchievement.Show(id);
    }

    public static void UpdateChipBox(ChipBox box)
    {
        Values.MyInfo.ChipBox = box;
        VellEventHandler.SetChipBoxExpire(box.Expire);
        ChipBoxPanel.Instance?.UpdateBox();
        ChipBoxIcon.Instance?.UpdateChipBoxIcon();
        Connection.Lobby?.SetChipBox();
        CircleNotifications.Check(CircleType.ChipBox);
    }

    public static void UpdateCashBank(long chips)
    {
        Values.BonusState.CashBank = chips;
        CircleNotifications.Check(CircleType.Cashbank);
    }

    public static void UpdateBoost(Boost boost)
    {
        Values.MyInfo.Boost = boost;
        VellEventHandler.SetBooster();
    }

    public static void RewardTicket(int tickets)
    {
        Values.BonusState.Ticket += tickets;
        Connection.Lobby?.TicketUpdate();
    }

    public static void WinAlbumPack(AlbumPackItem pack)
    {
        if (!Use.CheckAlbumIsUsable()) return;
        AlbumPacks.Add(pack);
        if (Connection.Room is not { } room) return;
        room.queue.Add(pack.Id ?? "", () => Viewers.RoomAlbumPanel.Show(pack), isUniq: true);
        room.ShowNextScreen();
    }

    public static void SpecialWinner(SpecialWinnerPlayer winner)
    {
        if (Values.PlayerSettings.SpecialWinnerNotif) Viewers.SpecialWinnerNotif.Show(winner);
    }
}
