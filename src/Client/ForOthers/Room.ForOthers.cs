namespace Vell.Client;

// Nothing in the game itself uses this: it is there for callers from outside.
public partial class Room
{
    public void UpdateLeague(int newLeague) => Sits.ElementAtOrDefault(CurrentUserSitNo)?.UpdateLeagueObj(newLeague);
}
