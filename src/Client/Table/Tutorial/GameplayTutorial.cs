namespace Vell.Client;

/// <summary>A newcomer's guided start: a round of the lobby, the practice table, and later one hint a hand at real tables.</summary>
public sealed class GameplayTutorial
{
    public const int Hints = 6;
    const int BegunBit = 0, FinishedBit = 63;
    const double StartsAfter = 2;

    public static GameplayTutorial Instace => AccountState.Of<GameplayTutorial>();

    /// <summary>None unless the server lists the tutorial as unfinished.</summary>
    public UserTutorial? StateBitsData { get; private set; }

    /// <summary>Hands dealt to the player at real hold'em tables in this run.</summary>
    public int HandCount { get; set; }

    /// <summary>With every bonus state. A post may still be on its way, so what is known here stays known.</summary>
    public static void Create()
    {
        if (Values.BonusState.UserTutorials.Find(listed => listed.Key == UserTutorialKey.LobyTutorial) is not { } progress) return;
        progress.StateBits |= Instace.StateBitsData?.StateBits ?? 0;
        Instace.StateBitsData = progress;
    }

    public static void RoomLoaded(Room room)
    {
        if (Values.TableState!.IsTutorialTable) new TutorialGuide().Lead(new PracticeLesson(room).Steps, onQuit: Connection.ToLobby, asksFirst: true);
        else _ = new TableHints(room);
    }

    public static void BeginTutorial()
    {
        Create();
        if (Instace.StateBitsData?.IsCompleted(BegunBit) != false || Values.Scripts.Lobby is not { } lobby) return;
        Instace.Complete(BegunBit); // at once, so that a restart in the middle leads to a plain lobby
        new TutorialGuide().Lead(guide => LobbySequence(guide, lobby), onQuit: lobby.Popups.DealBonuses, asksFirst: false);
    }

    /// <summary>Whether a hint, counted from 0, has still to be opened or closed.</summary>
    public bool IsDue(int hint) => StateBitsData?.IsCompleted(hint + 1) == false;

    public void CompleteHint(int hint)
    {
        if (!IsDue(hint)) return;
        Complete(hint + 1);
        if (Enumerable.Range(0, Hints + 1).Any(bit => !StateBitsData!.IsCompleted(bit))) return;
        Complete(FinishedBit);
        Values.BonusState.UserTutorials.RemoveAll(listed => listed.Key == UserTutorialKey.LobyTutorial);
    }

    static IEnumerable<TutorialStep> LobbySequence(TutorialGuide guide, Lobby lobby)
    {
        yield return StartsAfter;
        (string Text, Control? Subject, string Event)[] stops =
        [
            ("Tutorial/Lobby/Bar", lobby.topMid, "Onboarding_lobby_bar"),
            ("Tutorial/Lobby/Tables", lobby.Bar.TablesKey, "Onboarding_tablelist"),
            ("Tutorial/Lobby/Modes", lobby.Games.currentItem, "Onboarding_modes"),
            ("Tutorial/Lobby/Stakes", lobby.Games.StakeRow, "Onboarding_stakebar"),
            ("Tutorial/Lobby/Play", lobby.Games.PlayButton, "Onboarding_joinbutton"),
        ];
        foreach (var (text, subject, name) in stops)
        {
            AnalyticsEvents.EventSend(name);
            yield return new TutorialStep(text) { Subject = subject, IsLive = subject == lobby.Games.StakeRow };
        }
        // Who has pressed the play key and needs no practice gets the seat.
        Action? declined = guide.HasPressedSubject ? lobby.Games.PlayNow : null;
        yield return new TutorialStep("Tutorial/AskJoin") { NextKey = "Tutorial/Join", QuitKey = "Tutorial/Decline", Declined = declined };
        Values.Scripts.Loader.Toggle(true, PracticeTable.Open);
    }

    [ConsoleCommand("practice", "", "opens the tutorial's practice table")]
    static string Practise(string[] words)
    {
        if (Values.Scripts.Lobby is null || Values.Scripts.Room is not null) return "Only from the lobby.";
        PracticeTable.Open();
        return "Done.";
    }

    void Complete(int bit)
    {
        StateBitsData!.SetBit(bit);
        Api.User.UpdateUserTutorialInfo(StateBitsData);
    }
}
