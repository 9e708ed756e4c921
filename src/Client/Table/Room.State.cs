namespace Vell.Client;

// What the table knows of the hand and of the viewer's part in it.
public partial class Room
{
    public RoomInfo? Info { get; internal set; }
    public ModeFacts Facts => ModeFacts.Of(Info?.Mode ?? PokerMode.Holdem);
    public bool IsDealerTable => Info?.Mode.IsDealerTable() == true;

    /// <summary>The viewer's hand as it was last ranked; none without cards.</summary>
    public HandResponse? CurrentUserHand => _reader.CurrentUserHandResponse();

    /// <summary>At trio and Ridem: the viewer has a stake on what the own cards make with the three in the middle.</summary>
    public bool HasSixCardBet =>
        Facts.SixCardSpot is { } spot && DealerTable?.Bets.First(CurrentUserSitNo, spot) is not null;

    public bool CurrentUserIsSit => CurrentUserSitNo >= 0;

    /// <summary>-1 while watching.</summary>
    public int CurrentUserSitNo { get; internal set; } = -1;
    /// <summary>The server has booked the hand that lies on the table.</summary>
    public bool IsHandCounted { get; private set; }

    public bool CurrentUserIsInRound { get; internal set; }
    public bool CurrentUserIsAllIn { get; internal set; }
    public long CurrentUserSitChip { get; internal set; }

    /// <summary>The viewer's bet on this street.</summary>
    public long CurrentUserPot { get; internal set; }

    /// <summary>The highest bet of this street.</summary>
    public long RoundPot { get; internal set; }

    /// <summary>What has been collected in the middle.</summary>
    public long GamePot { get; internal set; }

    /// <summary>0 before the flop, 1 flop, 2 turn, 3 river.</summary>
    public int RoundStep { get; internal set; }

    /// <summary>The street on which the viewer last acted.</summary>
    public int MyRoundActionStep { get; internal set; } = -1;

    /// <summary>The seat that is drawn at the bottom.</summary>
    public int RingIndex { get; internal set; } = 2;

    /// <summary>The key of the text that says what the viewer gives up by leaving now.</summary>
    public string CostOfLeaving => !CurrentUserIsSit ? "Room/Leave/Free"
        : Info!.IsTournament && _isGameStart ? "Room/Leave/Tournament"
        : DealerTable?.Bets.InUse.Any(bet => bet.Spot?.SitNo == CurrentUserSitNo) == true ? "Room/Leave/Round"
        : CurrentUserIsInRound && !IsDealerTable ? "Room/Leave/Hand"
        : "Room/Leave/Free";

    /// <summary>Closes the popups that cover the table; null without any. While there are some, the viewer's turn is announced over them.</summary>
    public Action? BackToGame => Covers.Any() ? () => Covers.Reverse().ToList().ForEach(popup => popup.Dismiss()) : null;

    static IEnumerable<PopupView> Covers =>
        PopupView.Opened.Where(popup => popup is { CanDismiss: true, ZIndex: < Depth.Loader } && !popup.Classes.Contains("beside"));
}
