namespace Vell.Client;

// One scene at a time: "Login", "Lobby", "Room" or "TutorialRoom".
public static partial class Master
{
    const double LobbySettles = 2;

    /// <summary>"Main" until the first scene is loaded.</summary>
    public static string ActiveScene { get; private set; } = "Main";

    /// <summary>With the next frame, and in the order asked. The scene that stood before is destroyed with all its popups.</summary>
    public static void LoadScene(string scene) => Clock.NextFrame(() =>
    {
        if (GameWindow.Current is not { } window) return;
        _logo?.Destroy();
        window.Scene?.Retire();
        YouTurnBackToGame.Withdraw();
        if (ActiveScene != "Main") CoroutineDictionary.CancelAllCoroutines(ActiveScene);

        ActiveScene = scene;
        var layer = window.Scene = new Panel { ZIndex = Depth.Scene };
        window.Root.Children.Add(layer);
        switch (scene)
        {
            case "Login":
                if (Values.MyInfo.UserId is { Length: > 0 }) AccountState.End();
                Viewers.EndPersonal();
                Stand(layer, new Login());
                Loader.Toggle(false);
                break;
            case "Lobby":
                Connection.LoadingLobby = false;
                Stand(layer, Values.Scripts.Lobby = new Lobby());
                RoomBackground.Prepare(PokerMode.Holdem);
                layer.After(LobbySettles, Rehearsal.Begin);
                Loader.Toggle(false);
                break;
            case "Room" or "TutorialRoom":
                RoomBackground.Prepare(Values.TableState!.RoomInfo.Mode);
                Stand(layer, Values.Scripts.Room = new Room()).RoomInit(Values.TableState!);
                GameplayTutorial.RoomLoaded(Values.Scripts.Room);
                break;
        }
    });

    public static void LoaderText(string text) => Loader.Title.Text = text;

    /// <summary>Laid out at once, so that its places are known.</summary>
    static T Stand<T>(Panel layer, T screen) where T : Control
    {
        layer.Children.Insert(0, screen);
        layer.UpdateLayout();
        return screen;
    }
}
