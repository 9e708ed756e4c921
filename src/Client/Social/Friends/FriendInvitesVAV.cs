/*
 * Loads the waiting requests each time the list is shown and lets the player accept or ignore
 * them. An answer goes out through FriendRequests, while flags on the request itself tell its card
 * what to show. FriendRequests.Renewed, heard only while the list is shown, then brings what still
 * waits, and Follow merges that with the rows on screen.
 */
namespace Vell.Client;

/// <summary>The friend requests that wait for an answer. One that is answered stays, saying so, until the list is loaded again.</summary>
public sealed class FriendInvitesVAV : Decorator
{
    readonly LoadingPanel _loading = new() { EmptyPicture = "📨", EmptyTitle = "Friends/NoRequests", EmptyAdvice = "Friends/NoRequestsAdvice" };

    public FriendInvitesVAV()
    {
        Child = _loading;
        _loading.Children.Add(Rows.Row<PlayerRequest, PlayerCard>(NewCard, UpdateViewsHolder));
        this.WhenShown(() => _loading.Load<List<PlayerRequest>>((reply, failed) => Api.Friends.Invites(reply, failed), SetRequests));
        this.WhileShown(() => FriendRequests.Renewed += Follow, () => FriendRequests.Renewed -= Follow);
    }

    public RecycledList Rows { get; } = new() { Columns = 2, Spacing = 12 };

    static void UpdateViewsHolder(PlayerCard card, PlayerRequest request)
    {
        card.Show(request.User!);
        // IsAccept stands for answered in either way, as ignoring sets it too; friendReqIgnored
        // then picks the words.
        card.Keys.IsVisible = !request.IsAccept;
        card.Keys.IsEnabled = !request.IsProcessing;
        card.Note.Text = Localization.Text(!request.IsAccept ? "ModernLobby/Inbox/FriendRequestMessage"
            : request.friendReqIgnored ? "ModernLobby/Inbox/FriendRequestIgnored" : "ModernLobby/Inbox/FriendRequestAccepted");
    }

    void SetRequests(List<PlayerRequest> requests)
    {
        Rows.Show(requests.Where(request => request is { User: not null, IsAccept: false }), keepPlace: false);
        Values.InvitesCount = Rows.Items.Count;
    }

    /// <summary>Those answered here stay; whoever is new stands first.</summary>
    void Follow(List<PlayerRequest> waiting)
    {
        // Kept are requests under way, unanswered ones that still wait, and answered ones that
        // wait no more. An unanswered one that is gone drops out; an answered one that waits again
        // is replaced by the new object, with its keys back.
        var kept = Rows.Items.Cast<PlayerRequest>()
            .Where(request => request.IsProcessing || waiting.Exists(other => other.Id == request.Id) != request.IsAccept).ToList();
        _loading.Show(() => Rows.Show(waiting.Where(request => !kept.Exists(other => other.Id == request.Id)).Concat(kept)));
    }

    PlayerCard NewCard()
    {
        var card = new PlayerCard();
        card.Presence.IsVisible = card.ChipText.IsVisible = false;
        card.Note.IsVisible = true;
        card.AddKey<PlayerRequest>("x-bold", "Friends/Ignore", IgnoreInvite);
        card.AddKey<PlayerRequest>("check-bold", "Friends/Accept", request => AcceptInvite(card, request), "go").Name = "acceptButton";
        return card;
    }

    void AcceptInvite(PlayerCard card, PlayerRequest request)
    {
        request.IsProcessing = true;
        Rows.Refresh();
        // The callback runs before FriendRequests asks for the list again, so Follow finds the
        // flags already set. If the request was refused as gone, IsAccept stays false and Follow
        // drops the row.
        FriendRequests.Accept(request.User!.UserId, isAccepted =>
        {
            request.IsProcessing = false;
            request.IsAccept = isAccepted;
            Rows.Refresh();
            // Cards are reused for other rows, so this one cheers only if it still shows the same
            // request.
            if (isAccepted && card.IsShown && card.DataContext == request) card.Cheer(sparkles: true);
        });
    }

    void IgnoreInvite(PlayerRequest request)
    {
        // Marked before the reply comes; only a failure takes the mark back and returns the keys.
        Mark(isIgnored: true);
        FriendRequests.Ignore(request.User!.UserId, () => Mark(isIgnored: false));

        void Mark(bool isIgnored)
        {
            request.IsAccept = request.friendReqIgnored = isIgnored;
            Rows.Refresh();
        }
    }
}
