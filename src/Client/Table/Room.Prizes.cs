namespace Vell.Client;

// What is played for beside the pot: the jackpot, the crown, a tournament's prize, experience.
public partial class Room
{
    /// <summary>What the wheel has drawn, which the state of a table does not tell a player who comes back.</summary>
    (int RoomId, long Prize) _lastSpin;

    public RoomJackpot RoomJackpot { get; private set; } = new();
    public bool HasJackpot => RoomJackpot.Payout is [.., > 0];

    public void SetJp(RoomJackpot jackpot)
    {
        RoomJackpot = jackpot;
        var (icon, chips) = (Prizes.JackPotIcon, jackpot.Payout.LastOrDefault());
        icon.IsSpelledOut = Info?.Mode is PokerMode.Trio or PokerMode.HighCardFlush;
        if (icon is { IsVisible: true, IsSpelledOut: true })
            CoroutineDictionary.PlayNewCoroutine("Room_SetRoomJackpot", () => icon.SetJackpot(chips), 0.65);
        else icon.SetChip(chips);
        JackpotPayoutTable.Refresh();
    }

    /// <param name="rest">What the server says is left; else the prize comes off the jackpot.</param>
    public void TakeFromJackpot(long prize, RoomJackpot? rest)
    {
        if (RoomJackpot.Payout is [.., var chips]) RoomJackpot.Payout[^1] = Math.Max(0, chips - prize);
        SetJp(rest ?? RoomJackpot);
    }

    public void SpinStart(SpinStart info)
    {
        _lastSpin = (Info!.RoomId, info.WinningPayout);
        SitNGoPrize.Show(this, info);
        CoroutineDictionary.PlayNewCoroutine("Room_SpinPrize", () => Prizes.ShowFirstPrize(info.WinningPayout), SitNGoPrize.StaySeconds);
    }

    public void OverArena(OverArenaResult result)
    {
        TableProgress.BookTournament(result, Info!);
        if (TableProgress.CountsForRing(Info!)) SitNGoResult.Show(this, result);
        else new TournamentResult(Info!, result).Open(Back);
    }

    public void LevelUp(LevelUpInfo info)
    {
        Players.Change(info.UserId, listed => listed.Level = info.Level);
        SitOf(info.UserId)?.LevelUp(info.Level);
        if (info.UserId == Values.MyInfo.UserId) TableProgress.BookLevel(info);
    }

    /// <summary>Of a tournament; 0 while it is not known.</summary>
    long FirstPrizeOf(RoomInfo table) =>
        table.MaxPlayers != RoomInfo.SpinSeats ? HouseRules.FirstPrize(table.MinBuy)
        : _isGameStart && _lastSpin.RoomId == table.RoomId ? _lastSpin.Prize
        : 0;

    /// <summary>Offers the hand meter after the fourth hand, and the jackpot after every tenth up to the hundredth.</summary>
    void ShowHints()
    {
        var (hands, settings) = (TableProgress.HandsPlayed, Values.PlayerSettings);
        if (!settings.HandMeter && hands == 4 && Facts.HasHandMeter) new HandMeterNotification(this).Show();
        if (!settings.Jackpot && hands is >= 10 and <= 100 && hands % 10 == 0 && RoomJackpot.Payout.Any(payout => payout > 0))
            Viewers.JackpotNotification.Show();
    }
}
