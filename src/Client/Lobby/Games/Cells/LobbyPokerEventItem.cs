/*
 * Shows a running event as a card with its theme, the time left and the player's points.
 * Initialize takes the points from the model, and later updates replace them in _eventPoint, from
 * which Write shows them. Time ticks are heard only while the card is shown.
 */
namespace Vell.Client;

/// <summary>A running event, with the player's points in it.</summary>
public sealed class LobbyPokerEventItem : LobbyButtonItem
{
    long _eventPoint;

    public LobbyPokerEventItem(ModernLobbyGroupsVAV list) : base(list)
    {
        (LiveDot.IsVisible, Status.IsVisible) = (false, true);
        VellEventHandler.OnPokerEventPointUpdate += OnPokerEventPointUpdate;
        // Point updates are heard until the card is gone, not just while it shows, so that one out
        // of sight does not miss a change.
        this.WhenGone(() => VellEventHandler.OnPokerEventPointUpdate -= OnPokerEventPointUpdate);
        this.WhileShown(() => VellEventHandler.OnPokerEventTimeTick += OnTick, () => VellEventHandler.OnPokerEventTimeTick -= OnTick);
    }

    /// <summary>
    /// Keeps the card's words visible even when the server's picture has come.
    /// </summary>
    protected override bool HasNameInPicture => false;

    PokerEventScheduleResponse Schedule => ((PokerEventGroupModel)Model).EventModel;

    EventTheme EventTheme => EventTheme.Of(Schedule.Event.Type);

    public override void Initialize(LobbyGroupModel model, int index)
    {
        // Must come before the base call, which runs Write and so shows the points.
        _eventPoint = ((PokerEventGroupModel)model).EventModel.UserEvent.Point;
        base.Initialize(model, index);
        Dress(new(Paints.Mix(EventTheme.Sky[1], EventTheme.Sky[2], 0.5f), "", EventTheme.Point, "💰", EventTheme.Item));
        Download(StatusIcon, Schedule.Event.CounterIcon);
    }

    public override void PlayNow() => Values.Scripts.Lobby?.OpenEvent(Schedule);

    protected override void OnSelected()
    {
        base.OnSelected();
        // Selecting opens the event only if the lobby has its event screen already; otherwise it
        // takes a press.
        if (Values.Scripts.Lobby?.Screens.Event is not null) PlayNow();
    }

    protected override void Write()
    {
        Title.Text = EventTheme.NameOf(Schedule.Event);
        (Motto.Text, StatusText.Text) = (Localization.Text("Lobby/EventMotto"), _eventPoint.ToGrouped());
        ShowTimeLeft(VellEventHandler.TimeText(Schedule.TimeLeft));
    }

    /// <summary>
    /// Either id is enough, so news of the same event under another schedule counts as well.
    /// </summary>
    bool IsMine(string id, string schedule) => id == Schedule.Event.Id || schedule == Schedule.ScheduleId;

    void OnTick(PokerEventType type, string time, string id, string schedule, bool ended)
    {
        if (IsMine(id, schedule)) ShowTimeLeft(time);
    }

    void OnPokerEventPointUpdate(PokerEventScheduleResponse running, bool changed)
    {
        if (!IsMine(running.Event.Id, running.ScheduleId)) return;
        _eventPoint = running.UserEvent.Point;
        Write();
    }
}
