namespace Vell.Client;

/// <summary>Hold'em bet shows one seat only: the viewer's, or a free one to take. All other players are the <see cref="Crowd"/>.</summary>
static class LoneSeat
{
    public static readonly SeatPlace Own = new(new(700, -220)), Others = new(new(-700, -220));

    public static SeatPlace PlaceOf(Room room, int sitNo) => sitNo == room.CurrentUserSitNo || room.Sits[sitNo].IsFree ? Own : Others;

    public static void Show(Room room)
    {
        var sits = room.Sits.Take(room.Info!.MaxPlayers).ToList();
        var shown = room.CurrentUserIsSit ? sits[room.CurrentUserSitNo] : sits.Find(sit => sit.IsFree);
        foreach (var sit in sits)
        {
            sit.IsVisible = sit == shown;
            sit.SetPosition(PlaceOf(room, sit.SitNo).Sit);
        }
    }
}
