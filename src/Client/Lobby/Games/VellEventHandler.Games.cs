namespace Vell.Client;

public static partial class VellEventHandler
{
    /// <summary>The games that are open, or the offers and events beside them, are others than before.</summary>
    public static Action? OnGamesChanged { get; set; }

    public static event Action<string, PokerMode>? OnDynamicGameMode;

    public static void DynamicGameMode()
    {
        foreach (var mode in Enum.GetValues<PokerMode>()) Timer.StopAndRemove($"DynamicGameMode_{mode}");
        foreach (var game in Values.LoginOk?.LobbyItems?.Where(game => game.IsDynamic) ?? [])
        {
            Start($"DynamicGameMode_{game.Mode}", game.TimeLeft, left =>
            {
                game.TimeLeft = (int)left;
                OnDynamicGameMode?.Invoke(TimeText(left), game.Mode);
            });
        }
    }
}
