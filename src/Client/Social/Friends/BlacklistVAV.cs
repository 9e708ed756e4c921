/*
 * Lists the blocked players, each card with a key that unblocks. The base class loads the list and
 * lays out the rows. A press takes the player out at once and then sends the request; if that
 * fails, the player is put back.
 */
namespace Vell.Client;

/// <summary>The players whom the player has blocked in any way.</summary>
public sealed class BlacklistVAV() : PlayerList("🕊️", "Friends/NoBlocked", "Friends/NoBlockedAdvice")
{
    protected override void Ask(Action<List<PlayerFriend>> reply, Action failed) => Api.Friends.BlackList(reply, failed);

    protected override PlayerCard NewCard()
    {
        var card = new PlayerCard();
        card.Presence.IsVisible = false;
        var caption = new LocalizedText { TranslationName = "Friends/Unblock" };
        var key = card.Keys.Add(new Button { Name = "unblockButton", Classes = { "small" }, Content = caption });
        key.Click += (_, _) => UnblockPlayer((PlayerFriend)card.DataContext!);
        return card;
    }

    void UnblockPlayer(PlayerFriend player)
    {
        // Loading again gives All a new list. A failure that comes after that changes only the old
        // list and leaves the rows alone.
        var (list, place) = (All, All.IndexOf(player));
        if (!list.Remove(player)) return;
        ShowRows();
        Presses.Announce(Rows); // the next player comes to this place
        Api.User.RemoveBlock(player.UserId, isRemoved =>
        {
            if (!isRemoved) PutBack();
        }, PutBack);

        void PutBack()
        {
            Toast.Tell("📡", "Request/Failed");
            // Others may have been unblocked meanwhile: place 4 in a list that is now 3 long
            // becomes 3, its end.
            list.Insert(Math.Min(place, list.Count), player);
            if (list == All) ShowRows();
        }
    }
}
