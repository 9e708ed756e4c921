namespace Vell.Client;

/// <summary>Tells the server which games the player has open, so that it pushes their news.</summary>
static class OpenScreens
{
    static List<ClientActiveScreen> Open => AccountState.Of<List<ClientActiveScreen>>();

    public static void Add(ClientActiveScreen screen)
    {
        Open.Add(screen);
        Connection.ToggleScreen(screen, true);
    }

    public static void Remove(ClientActiveScreen screen)
    {
        if (Open.Remove(screen) && !Open.Contains(screen)) Connection.ToggleScreen(screen, false);
    }

    /// <summary>A new connection knows of none, and what was pushed meanwhile is lost.</summary>
    public static void TellAgain()
    {
        Open.ForEach(screen => Connection.ToggleScreen(screen, true));
        CoinFlipScreen.Instance?.CatchUp();
    }
}
