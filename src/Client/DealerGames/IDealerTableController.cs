namespace Vell.Client;

/// <summary>The game that is played against the dealer at the open table.</summary>
public interface IDealerTableController
{
    void Bet(TrioBetInfo bet);
    void Choice(TrioBetInfo choice);
    void Winners(List<TrioBetInfo> winners);
    void BetStop();

    /// <summary>Places the chosen bet on a spot of the felt, in the games that have such spots.</summary>
    void SendBet(int spot) { }
}
