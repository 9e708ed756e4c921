namespace Vell.Client;

// The table while a panel lies over it.
public partial class Room
{
    /// <summary>The player is called back when the turn comes, or at once if it has come.</summary>
    public void CoverWith(Action closePanel)
    {
        var wasCovered = BackToGame == closePanel;
        BackToGame = closePanel;
        if (_isMyTurn && !wasCovered) Viewers.YouTurnBackToGame.Show(Math.Floor(_turnRing.Value * _turnTimeOut));
    }

    public void Uncover(Action closePanel)
    {
        if (BackToGame != closePanel) return;
        BackToGame = null;
        YouTurnBackToGame.Withdraw();
    }
}
