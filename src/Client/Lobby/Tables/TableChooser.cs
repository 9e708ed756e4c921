namespace Vell.Client;

/// <summary>What the table list and the selector share: they lie over the lobby or a table, and a menu changes their game.</summary>
public abstract class TableChooser : PopupView
{
    PopupView? _question;

    protected TableChooser()
    {
        KeepWhenClosed = true;
        this.WhileShown(() => VellEventHandler.OnAmountChanged += ShowChips, () => VellEventHandler.OnAmountChanged -= ShowChips);
    }

    protected static IEnumerable<GameMode> OpenGames => Values.LoginOk?.LobbyItems.Where(game => game.IsEnable) ?? [];

    public abstract void SelectMode(PokerMode mode);

    protected static GameMode? OpenGame(PokerMode mode) => OpenGames.FirstOrDefault(game => game.Mode == mode);

    protected static void ShowChipStore() => Viewers.ChipStore.Show(StoreType.Chip, "ShopClickLobby");

    protected abstract void ShowChips();

    protected void Cover()
    {
        if (!IsOpen) Audio.PlayOneShot(Audio._audio.panelOpen);
        ShowChips();
        Open();
    }

    /// <summary>Opens a popup that goes when this one does.</summary>
    protected void Ask(PopupView question) => (_question = question).Open(Parent as Panel);

    protected void OpenModeMenu(PokerMode chosen, params PokerMode[] filters) =>
        Ask(new ModeMenu([.. OpenGames.Select(game => game.Mode), .. filters], chosen, SelectMode));

    protected override void OnDismissed()
    {
        _question?.Close();
        Close();
    }
}
