/*
 * Receives the room's messages about jackpot, crown and experience, and passes each to the seats,
 * the badges and the chat. Both kinds of ante end in PayAnte, which updates the payer's stack and
 * throws the chips towards the prize. Clear empties the displays.
 */
namespace Vell.Client;

/// <summary>What is played for beside the pot: the jackpot, the crown, experience.</summary>
public sealed class RoomPrizes
{
    const double AntePace = 0.05;

    readonly Room _room;

    public RoomPrizes(Room room) => (_room, King) = (room, new(room));

    public JackPotIcon JackPotIcon { get; } = new();
    public KingOfTableController King { get; }
    public PrizeBadge FirstPrize { get; } = new() { IsVisible = false, Emblem = { Of = "🏆" }, Caption = { TranslationName = "SitNGo/WinnerTakes" } };

    /// <summary>What the winner of a tournament takes; 0 while that is not known.</summary>
    public void ShowFirstPrize(long chips) => (FirstPrize.IsVisible, FirstPrize.Chips.Amount) = (chips > 0, chips);

    public void Clear()
    {
        ShowFirstPrize(0);
        King.KingOfTheTable(null, isAnimate: false);
        JackPotIcon.SetChip(0);
        // The payout table is closed only if it exists.
        if (!Viewers.IsNull(ViewerType.JackpotPayoutTable)) Viewers.JackpotPayoutTable.Close();
    }

    public void BetJp(BetJackpot info)
    {
        foreach (var (place, bet) in info.Bet.Index())
        {
            // Entries with fewer than four values are skipped, but still use up their place in the
            // stagger.
            if (bet is not [var sitNo, var amount, var sitChips, var balance, ..]) continue;
            if (sitNo == _room.CurrentUserSitNo) _room.SetChip(sitChips, balance);
            PayAnte((int)sitNo, amount, sitChips, place);
        }
    }

    public void JackPotWinner(JackpotWinnerInfo info)
    {
        DealerChat.Set(LogSetType.JackPotWinner, info);
        _room.TakeFromJackpot(info.Reward, info.RoomJackpot);
        HoldemJackpotWon.Show(_room, info.Sits, info.Reward);
        if (info.Sits.Contains(_room.CurrentUserSitNo)) AnalyticsEvents.EventSend("JackpotWin");
    }

    public void KingOfTheTable(long[] state)
    {
        // The same mark of a won jackpot that the controller reads, here used for the chat line.
        if (state is [_, _, _, _, 1, ..]) DealerChat.Set(LogSetType.KingJackpotWinner, state);
        King.KingOfTheTable(state, isAnimate: true);
    }

    public void KingOfTheTableAnte(KingOfTableAnte info)
    {
        foreach (var (place, payer) in info.Sits.Index())
        {
            if (payer is not [var sitNo, var sitChips, ..]) continue;
            _room.BookSeat((int)sitNo, _room.CurrentUserSitChip - info.Ante);
            PayAnte((int)sitNo, info.Ante, sitChips, place);
        }
        // A message without a jackpot is made up for by adding the antes to the last known one:
        // 1000 with four antes of 50 gives 1200.
        King.SetJackpot(info.Jackpot > 0 ? info.Jackpot : King.Jackpot + info.Ante * info.Sits.Count);
    }

    public void EarnedXp(XpEarneds info)
    {
        // Booked before the seat shows it, because LevelViewer counts up to this total. A viewer
        // without a seat still gets the points, only no bar.
        Values.MyInfo.LevelInfo.Xp += info.XpEarned;
        _room.Sits.ElementAtOrDefault(_room.CurrentUserSitNo)?.ShowXp(info);
    }

    /// <summary>
    /// The seat number must exist, as it is used as an index without a check. Each place adds 0.05
    /// seconds, so the third payer's chips leave after 0.1.
    /// </summary>
    void PayAnte(int sitNo, long amount, long sitChips, int place)
    {
        _room.Sits[sitNo].SetSitChip(sitChips);
        FlyingBet.Throw(_room.Passing, amount, _room.Sits[sitNo].Position, TablePlaces.Prize, place * AntePace);
    }
}
