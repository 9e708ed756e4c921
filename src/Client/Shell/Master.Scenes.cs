namespace Vell.Client;

// One scene at a time: "Login", "Lobby", "Room" or "TutorialRoom".
public static partial class Master
{
    const double LobbySettles = 2;

    /// <summary>Behind the present scene, with the screen that will come after it.</summary>
    static Wings? _next;

    /// <summary>"Main" until the first scene is loaded.</summary>
    public static string ActiveScene { get; private set; } = "Main";

    /// <summary>With the next frame, and in the order asked. The scene that stood before is destroyed with all its popups.</summary>
    public static void LoadScene(string scene) => Clock.NextFrame(() =>
    {
        if (GameWindow.Current is not { } window) return;
        _logo?.Destroy();
        _logo = null;
        window.Scene?.Retire();
        YouTurnBackToGame.Withdraw();
        if (ActiveScene != "Main") CoroutineDictionary.CancelAllCoroutines(ActiveScene);

        ActiveScene = scene;
        switch (scene)
        {
            case "Login":
                if (Values.MyInfo.UserId is { Length: > 0 }) AccountState.End();
                Viewers.EndPersonal();
                Prepare<Login>(window);
                Enter(window);
                Values.Scripts.Loader.Toggle(false);
                break;
            case "Lobby":
                Connection.LoadingLobby = false;
                Values.Scripts.Lobby = Prepare<Lobby>(window);
                Enter(window);
                RoomBackground.Prepare(PokerMode.Holdem);
                var lobby = window.Scene!;
                lobby.After(LobbySettles, () =>
                {
                    ShortPauses.Begin();
                    Rehearsal.Begin();
                    Rehearsal.Build(lobby, Prepare<Room>(window));
                });
                Values.Scripts.Loader.Toggle(false);
                break;
            case "Room" or "TutorialRoom":
                RoomBackground.Prepare(Values.TableState!.RoomInfo.Mode);
                var room = Values.Scripts.Room = Prepare<Room>(window);
                Enter(window);
                room.RoomInit(LobbyPushes.AsOfNow(Values.TableState!));
                GameplayTutorial.RoomLoaded(room);
                break;
        }
    });

    public static void LoaderText(string text) => Values.Scripts.Loader.Title.Text = text;

    /// <summary>The coming scene's screen, made now unless it was before: then it costs the change of scene little.</summary>
    static T Prepare<T>(GameWindow window) where T : Control, new()
    {
        if (_next is not { IsGone: false, Screen: T })
        {
            _next?.Destroy();
            _next = new(new T(), new(window.Root.Width, window.Root.Height)) { ZIndex = Depth.Scene };
            window.Root.Children.Add(_next);
        }
        return (T)_next.Screen;
    }

    /// <summary>Laid out at once, so that its places are known.</summary>
    static void Enter(GameWindow window)
    {
        (var scene, _next) = (_next!, null);
        window.Scene = scene;
        scene.Enter();
        Presses.Announce(scene.Screen);
        ShortPauses.PutAside();
        scene.UpdateLayout();
    }
}
