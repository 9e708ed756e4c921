namespace Vell.Client;

/// <summary>The way to the running event, whose card lies out of sight. Its note tells the points that wait to be played.</summary>
public sealed class LobbyEventKey : LobbyKey
{
    readonly SpriteView _point = new();
    string? _shown;

    public LobbyEventKey()
    {
        Classes.AddRange(["side", "ready"]);
        IsVisible = false;
        Content = _point;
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
        Caption = running.Event.Name is "" ? $"Event/Name/{running.Event.Type}" : Markup.Literal(running.Event.Name);
        if (_shown != running.Event.Id) ShowPoint(running.Event);
        Note = running.UserEvent.Point > 0 ? running.UserEvent.Point.ToGrouped() : null;
    }

    void OnPointUpdate(PokerEventScheduleResponse running, bool hasRisen) => Refresh();

    void ShowPoint(PokerEvent game)
    {
        _shown = game.Id;
        _point.Sprite = EventTheme.Of(game.Type).Point;
        _point.Source = null;
        Use.Download(_point, game.CounterIcon);
    }
}
