namespace Vell.Client;

static class FriendNews
{
    /// <summary>The player has a friend more, or one less.</summary>
    public static event Action? Changed;

    public static void Count(int friends)
    {
        Values.MyInfo.FriendsCount = friends;
        Changed?.Invoke();
    }

    /// <summary>Call once, when the page is built: it hears who comes and goes while it is shown, whatever other pages do.</summary>
    public static void Follow(Control page, Action<PlayerState> changed) =>
        page.WhileShown(() => Values.FriendsStateAction += changed, () => Values.FriendsStateAction -= changed);
}
