namespace Vell.Client;

/// <summary>The dealer as company: a face, the key that tips, a place for gifts, and a few words now and then.</summary>
public sealed partial class DealerTip : View
{
    static readonly Point AtPokerTable = new(0, 378);

    readonly Room _room;
    Job? _thanks;

    public DealerTip(Room room)
    {
        InitializeComponent();
        _room = room;
        TipButton.Click += (_, _) =>
        {
            if (CanSend) Connection.DealerTip();
        };
    }

    public bool CanSend => _room is { CurrentUserIsSit: true, Info: { IsTournament: false } info } && _room.CurrentUserSitChip >= info.SmallBlind;

    /// <summary>Any one of the pictures that the server has for the game.</summary>
    public static string? GetDealer(PokerMode mode) =>
        (Values.Dealers.GetValueOrDefault(mode) ?? Values.Dealers.GetValueOrDefault(PokerMode.Any))?.Shuffle().FirstOrDefault();

    public void Show(RoomInfo info)
    {
        // A dealer's table has a whole figure, which reaches up to the edge of the screen.
        var hasFigure = info.Mode.IsDealerTable();
        (IsVisible, Portrait.IsVisible) = (ModeFacts.Of(info.Mode).HasCroupier, !hasFigure);
        (this.Position, TipButton.Position, DealerGift.Home) =
            hasFigure ? (TablePlaces.Figure, new Point(104, -28), new Point(-116, -12)) : (AtPokerTable, new(50, -34), new(-68, -24));
        (DealerChatBubble.Pivot, DealerChatBubble.Position) = hasFigure ? (new Point(0, 0), new Point(56, 12)) : (new(0.5, 0), new(0, 44));
        DealerChatBubble.Classes.Set("aside", hasFigure);
        if (!hasFigure) girl.Reference = GetDealer(info.Mode);
        ShowButton();
    }

    public void ShowButton() => TipButton.IsVisible = CanSend;

    public void Clear()
    {
        _thanks?.Cancel();
        DealerGift.Stop();
        DealerChatBubble.Hide();
    }

    /// <summary>Of two tips in one second, the later is thanked.</summary>
    public void ThankYou(string? userName)
    {
        _thanks?.Cancel();
        _thanks = this.After(1, () =>
        {
            Localization.SetToken("FriendUserName", Markup.Isolated(userName));
            Text(Localization.Text("DealerTip/ThankYou"));
        });
    }

    public void Text(string markup) => DealerChatBubble.SetText(markup);
}
