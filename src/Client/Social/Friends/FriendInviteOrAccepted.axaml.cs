namespace Vell.Client;

/// <summary>Tells of a friend request, to be answered on the spot, or that one was accepted. Several take turns.</summary>
public sealed partial class FriendInviteOrAccepted : SideBanner
{
    readonly List<FriendInviteAndAccept> _showners = [];
    string _userId = "";

    public FriendInviteOrAccepted()
    {
        InitializeComponent();
        AcceptButton.Click += (_, _) => Answer(() => FriendRequests.Accept(_userId, _ => { }));
        IgnoreButton.Click += (_, _) => Answer(() => FriendRequests.Ignore(_userId));
        CloseKey.Click += (_, _) => Hide();
    }

    /// <summary>Requests that have had no turn yet: each counts when it comes on screen.</summary>
    public int Uncounted => _showners.Count(friend => !friend.IsAccepted);

    public void Show(FriendInviteAndAccept friend)
    {
        // Of two who have asked each other, neither has anything left to answer.
        _showners.RemoveAll(other => other.UserId == friend.UserId);
        _showners.Add(friend);
        if (!IsVisible) OnLeft();
        else if (Invite.IsVisible && friend.UserId == _userId) Hide();
    }

    protected override void OnLeft()
    {
        if (_showners is not [var friend, ..]) return;
        _showners.RemoveAt(0);
        if (!friend.IsAccepted) Values.InvitesCount++;
        Clicker.UserId = _userId = friend.UserId;
        Face.Reference = friend.Picture;
        OwnClicker.IsVisible = friend.IsAccepted;
        OwnClicker.UserId = Values.MyInfo.UserId;
        OwnPicture.Reference = Values.MyInfo.PictureUrl;
        Words.TranslationName = friend.IsAccepted ? "Notice/FriendAccepted" : "Notice/FriendInvite";
        Words.With(("noticeName", $"<b>{Markup.Isolated(friend.Username)}</b>"));
        Invite.IsVisible = Invite.IsEnabled = !friend.IsAccepted;
        Limit.IsVisible = !friend.IsAccepted && FriendRequests.IsListFull;
        AcceptButton.IsEnabled = !Limit.IsVisible;
        SlideIn();
    }

    // Those that had no turn in this scene wait in the list.
    protected override void OnGone() => Values.InvitesCount += Uncounted;

    void Answer(Action send)
    {
        Invite.IsEnabled = false;
        Hide();
        send();
    }
}
