namespace Vell.Client;

static class FriendNews
{
    /// <summary>Call once, when the page is built: it hears who comes and goes while it is shown, whatever other pages do.</summary>
    public static void Follow(Control page, Action<PlayerState> changed) =>
        page.WhileShown(() => Values.FriendsStateAction += changed, () => Values.FriendsStateAction -= changed);
}
