namespace Vell.Client;

/// <summary>The way to the running event, whose card lies out of sight. Its note tells the points that wait to be played.</summary>
public sealed class LobbyEventKey : LobbyKey
{
    public LobbyEventKey()
    {
        Classes.AddRange(["side", "ready"]);
        IsVisible = false;
        Click += (_, _) =>
        {
            if (Running is { } running) Values.Scripts.Lobby?.OpenEvent(running);
        };
        VellEventHandler.OnPokerEventPointUpdate += OnPointUpdate;
        this.WhenGone(() => VellEventHandler.OnPokerEventPointUpdate -= OnPointUpdate);
    }

    static PokerEventScheduleResponse? Running => Values.BonusState.Events.Find(PokerEventGroupModel.IsListed);

    public void Refresh()
    {
        var running = Running;
        // The sit-and-go's board needs this place for its way back.
        IsVisible = running is not null && ModernLobbyGroupsVAV.Instance?.GetCurrentMod() != PokerMode.SitNGo;
        if (running is null) return;
        Picture = EventTheme.Of(running.Event.Type).Point;
        Caption = $"Event/Name/{running.Event.Type}";
        Note = running.UserEvent.Point > 0 ? running.UserEvent.Point.ToGrouped() : null;
    }

    void OnPointUpdate(PokerEventScheduleResponse running, bool hasRisen) => Refresh();
}
