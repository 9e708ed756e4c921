/*
 * Draws one PlayerRequest and passes its key press on to the accept action. Rows are reused, so
 * Show sets each part afresh from the request and its InboxKind. An accepted gift may show a
 * breakdown in TopShower instead of a text; Celebrate animates it, and _isCelebrated keeps later
 * calls of Show from disturbing that.
 */
using static Vell.Rules.PlayerRequestType;

namespace Vell.Client;

/// <summary>A row of the inbox: open, awaited, collected or refused.</summary>
public sealed partial class InboxViewsHolder : Border
{
    /// <summary>
    /// Blank rather than null, so that HasBreakdown and the comparison in Show work from the start.
    /// </summary>
    PlayerRequest _request = new();
    bool _isCelebrated;

    public InboxViewsHolder(Action<PlayerRequest> accept, Panel sky)
    {
        InitializeComponent();
        TopShower.Sky = sky;
        AcceptButton.Click += (_, _) => accept(_request);
    }

    protected override Type StyleKeyOverride => typeof(Border);

    /// <summary>
    /// Winnings from a desk carry WinningsIndex and show a plain text, as do the other kinds.
    /// </summary>
    bool HasBreakdown => _request is { IsAccept: true, Type: Gift or VellGift, Index: not HouseRules.WinningsIndex };

    public void Show(PlayerRequest request)
    {
        // A redraw of the same request keeps the mark; another request clears it. It has to come
        // before _request is replaced.
        _isCelebrated &= request == _request;
        _request = request;
        var kind = InboxKind.Of(request.Type, request.User?.UserId);
        ShowSender(request, kind);

        // What was really granted once collected, and until then what was offered.
        var chips = request.Earnings?.GrantedReward ?? request.Chip;
        GiftText.IsVisible = !HasBreakdown;
        GiftText.TranslationName = request.IsAccept ? kind.Collected ?? "Inbox/PrizeGot" : kind.Message;
        // The amount is in full just after collecting and short otherwise.
        GiftText.With(InboxKind.Amount(_isCelebrated ? chips.ToDollars() : chips.ToShortDollars()), kind.SourceName, ("PlayOffIndex", request.Index));
        // A celebrated breakdown is left alone, since showing it at rest would cut its animation
        // short.
        if (!HasBreakdown) TopShower.Hide();
        else if (!_isCelebrated) TopShower.Show(request.Earnings, animate: false);

        PlayVideo.IsVisible = request.Type >= DailyVideo;
        AcceptText.TranslationName = PlayVideo.IsVisible ? "Inbox/Watch" : "General/Collect";
        // A refused row has neither key, loader nor checkmark and is dimmed below.
        AcceptButton.IsVisible = request is { IsAccept: false, IsProcessing: false, IsFailed: false };
        Loader.IsVisible = request.IsProcessing;
        Checkmark.IsVisible = request.IsAccept;
        Opacity = request.IsFailed ? 0.55 : 1;
    }

    /// <summary>It has just been collected. True when a breakdown plays, which calls <paramref name="launched"/> once the list may move again.</summary>
    public bool Celebrate(Action launched)
    {
        // Set first, so that the next redraw finds it. Without a breakdown nothing calls launched,
        // which the result tells the caller.
        _isCelebrated = true;
        Use.BumpAnim(Checkmark, 0, 1, 0.6);
        if (HasBreakdown) TopShower.Show(_request.Earnings, animate: true, launched);
        return HasBreakdown;
    }

    void ShowSender(PlayerRequest request, InboxKind kind)
    {
        // For other kinds the user id may be that of a desk, so no player is drawn.
        var sender = request.Type is Gift or ChipGift ? request.User : null;
        User.IsVisible = Clicker.IsVisible = sender is not null;
        LeagueIcon.IsVisible = request.Type == LeagueUp;
        // One of player, league icon and emblem is visible. A gift without its user falls back to
        // the emblem.
        Emblem.IsVisible = sender is null && !LeagueIcon.IsVisible;
        Emblem.Of = kind.Picture;
        if (LeagueIcon.IsVisible) Use.ToLeagueObj(LeagueIcon, request.Index);
        // The fields below keep the values of an earlier request, but they are hidden.
        if (sender is null) return;
        Clicker.UserId = sender.UserId;
        Clicker.Opacity = request.IsAccept ? 0.5 : 1;
        Face.Reference = sender.Picture;
        Country.Of = sender.Flag;
        Level.Text = $"{sender.Level}";
        UserName.Text = Markup.Literal(sender.Username);
    }
}
