namespace Vell.Client;

// Nothing in the game itself uses these: they are there for callers from outside.
public sealed partial class Lobby
{
    public void SetBonus() => TicketUpdate();
    public void SetChipBox() => ChipBoxKey.SetChipBox();
    public void LeadersTimeLeft() => LeagueKey.LeadersTimeLeft();
    public void OpenChipBoxPanel() => Viewers.ChipBoxPanel.Show();
    public void OpenBigLeague() => Viewers.BigLeague.Show(playOff: true);

    public void SetLeftSideElements()
    {
        SetChipBox();
        LeagueKey.ShowLeague();
    }
}
