namespace Vell.Client;

// What is played for beside the pot: the jackpot, the crown, a tournament's prize, experience.
public partial class Room
{
    const double AntePace = 0.05;

    /// <summary>As in <see cref="TableState.KingOfTable"/>; empty where no crown is played for.</summary>
    long[] _king = [];

    public RoomJackpot RoomJackpot { get; private set; } = new();
    public bool HasJackpot => RoomJackpot.Payout is [.., > 0];

    public void SetJp(RoomJackpot jackpot)
    {
        RoomJackpot = jackpot;
        if (HasJackpot) Prize.Show("💎", Localization.Text("Room/Jackpot"), jackpot.Payout[^1]);
        else if (!Info!.Mode.IsKing()) Prize.IsVisible = false;
    }

    public void BetJp(BetJackpot info)
    {
        foreach (var (place, bet) in info.Bet.Index())
        {
            if (bet is not [var sitNo, var amount, var sitChips, var balance, ..]) continue;
            if (sitNo == CurrentUserSitNo) SetChip(sitChips, balance);
            PayAnte((int)sitNo, amount, sitChips, place);
        }
    }

    public void JackPotWinner(JackpotWinnerInfo info)
    {
        if (info.RoomJackpot is { } rest) SetJp(rest);
        PayPrize(Localization.Text("Room/Jackpot"), info.Sits, info.Reward);
    }

    public void KingOfTheTableAnte(KingOfTableAnte info)
    {
        foreach (var (place, payer) in info.Sits.Index())
        {
            if (payer is not [var sitNo, var sitChips, ..]) continue;
            BookSeat((int)sitNo, CurrentUserSitChip - info.Ante);
            PayAnte((int)sitNo, info.Ante, sitChips, place);
        }
        if (_king is [var king, var beat, var level, ..]) ShowKing([king, beat, level, info.Jackpot]);
    }

    /// <param name="state">As in <see cref="TableState.KingOfTable"/>.</param>
    public void KingOfTheTable(long[] state)
    {
        if (state is [>= 0 and var king, _, _, var jackpot, 1, ..])
        {
            PayPrize(Localization.Text("Room/King/Jackpot"), [(int)king], jackpot);
            state = [-1, 0, 0, 0];
        }
        ShowKing(state);
    }

    public void SpinStart(SpinStart info) => SitNGoPrize.Show(this, info);

    public void OverArena(OverArenaResult result)
    {
        TableProgress.BookTournament(result, Info!);
        SitNGoResult.Show(this, result);
    }

    public void EarnedXp(XpEarneds info)
    {
        Values.MyInfo.LevelInfo.Xp += info.XpEarned;
        if (CurrentUserIsSit) Float($"+{info.XpEarned} XP", "gain", PlaceOf(CurrentUserSitNo).Sit + new Point(-140, -40));
    }

    public void LevelUp(LevelUpInfo info)
    {
        Players.Change(info.UserId, listed => listed.Level = info.Level);
        SitOf(info.UserId)?.LevelUp(info.Level);
        if (info.UserId == Values.MyInfo.UserId) TableProgress.BookLevel(info.Level, info.Xp, info.EndXp, info.Ticket);
    }

    void ShowKing(long[] state)
    {
        if ((_king = state) is not [var king, var beat, var level, var jackpot, ..]) return;
        foreach (var sit in Sits) sit.SetKing(sit.SitNo == king);
        Localization.SetToken("kingBeat", Markup.Isolated(beat.ToShortDollars()));
        Localization.SetToken("kingWins", $"{level}");
        Prize.Show("👑", Localization.Text("Room/King/Jackpot"), jackpot, Localization.Text(king < 0 ? "Room/King/None" : "Room/King/Beat"));
    }

    void PayAnte(int sitNo, long amount, long sitChips, int place)
    {
        Sits[sitNo].SetSitChip(sitChips, false);
        FlyingBet.Throw(Passing, amount, PlaceOf(sitNo).Sit, TableLayout.Prize, place * AntePace);
    }

    void PayPrize(string title, int[] sitNos, long reward)
    {
        if (sitNos.Length == 0) return;
        var share = reward / sitNos.Length;
        foreach (var sitNo in sitNos)
        {
            AddToSeat(sitNo, share);
            FlyingBet.Throw(Passing, share, TableLayout.Prize, PlaceOf(sitNo).Sit, 0);
        }
        HandViewer.Show(title, WhoWins([.. sitNos], reward), isOwn: true);
        Reveal(Shine, true);
        Passing.Add(ParticlePresets.Confetti()).Play();
        PlaySound(Audio._audio.JackpotWin);
    }

    /// <summary>Offers the hand meter after the fourth hand, and the jackpot after every tenth up to the hundredth.</summary>
    void ShowHints()
    {
        var (hands, settings) = (TableProgress.HandsPlayed, Values.PlayerSettings);
        if (!settings.HandMeter && hands == 4) new HandMeterNotification(this).Show();
        if (!settings.Jackpot && hands is >= 10 and <= 100 && hands % 10 == 0 && RoomJackpot.Payout.Any(payout => payout > 0))
            Viewers.JackpotNotification.Show();
    }
}
