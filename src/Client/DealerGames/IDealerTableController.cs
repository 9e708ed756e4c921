namespace Vell.Client;

/// <summary>The game that is played against the dealer at the open table. A message that only one game gets goes straight to that game's class.</summary>
public interface IDealerTableController
{
    DealerGame Game { get; }
    BetController Bets { get; }

    /// <summary>Takes the table as it was found on joining. The seats are filled and in their places by then.</summary>
    void Show(TableState state);

    void BetStart(int timeLeft, int step);
    void Bet(TrioBetInfo bet);
    void Choice(TrioBetInfo choice);
    void Winners(List<TrioBetInfo> winners);
    void BetStop();
    void IReady(int sitNo);
    void PayMultiplier(PayMultipliers multipliers, bool animate);
    void ShowPayTable();

    /// <summary>The seconds that the viewer has left to decide about his cards; 0 when he is not asked.</summary>
    int SecondsToDecide { get; }

    /// <summary>The viewer has sat down or stood up, and the seats are in new places.</summary>
    void SetBetsPosition();

    /// <summary>Comes while the player is still on the seat.</summary>
    void SitOut(int sitNo);

    /// <summary>Comes before the table gathers its cards: after each round, and with <paramref name="isAll"/> before the table is set up anew.</summary>
    void Clear(bool isAll);

    /// <summary>Places the chosen bet on a spot of the felt.</summary>
    void SendBet(int spot);

    /// <summary>Comes when the table has begun to deal the cards.</summary>
    void TableCard(TableCardInfo info);
}
