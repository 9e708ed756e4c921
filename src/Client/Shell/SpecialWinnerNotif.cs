namespace Vell.Client;

/// <summary>Announces a big win at any table.</summary>
public sealed class SpecialWinnerNotif
{
    public void Show(SpecialWinnerPlayer winner) => Toast.Tell("🏆", "Notice/SpecialWinner", winner.Username, winner.Reward);
}
