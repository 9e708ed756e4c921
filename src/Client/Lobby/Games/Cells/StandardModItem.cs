/*
 * Shows a game mode as a card with its stake levels. Initialize dresses it by mode, StakeChanged
 * keeps the chosen level and shows its figures, and PlayNow joins at that level. Write adds the
 * name, the number of players and, for a dynamic mode, the time left.
 */
namespace Vell.Client;

/// <summary>A game mode with its stake levels.</summary>
public sealed class StandardModItem : LobbyButtonItem
{
    /// <summary>
    /// Null until the first StakeChanged; PlayNow does nothing before that.
    /// </summary>
    StakeItem? _level;

    public StandardModItem(ModernLobbyGroupsVAV list) : base(list)
    {
        RightCaption.TranslationName = "General/Buyin";
        this.WhileShown(() => VellEventHandler.OnDynamicGameMode += OnDynamicGameMode, () => VellEventHandler.OnDynamicGameMode -= OnDynamicGameMode);
    }

    public override void Initialize(LobbyGroupModel model, int index)
    {
        base.Initialize(model, index);
        Dress(ModeLook.Of(model.Mode));
    }

    public override void MarkDots(IReadOnlyList<StakeDotObj> dots)
    {
        // Dots and levels are paired by position. A dot counts as out of reach if joining is not
        // allowed or the advisor does not find the level comfortable.
        foreach (var (dot, level) in dots.Zip(Model.Levels))
            (dot.GroupId, dot.IsOutOfReach) = (level.GroupId, !level.HyperJoinAllowed || !StakeAdvisor.IsComfortable(level));
        StakeDotObj.PinChallenges(dots, Model.Mode);
    }

    public override void StakeChanged(StakeItem level)
    {
        _level = level;
        ShowFigures(level.Stakes, level.Buyin);
    }

    /// <summary>
    /// Calls the base's version on purpose: the override below calls PressedAction, and the two
    /// would call each other without end.
    /// </summary>
    public override void PressedAction() => base.ShowRoomList();

    public override void ShowRoomList()
    {
        LocalSettings.Set("LobbyStandartModRoomViewewTutorialShowed", "Showed");
        PressedAction();
    }

    public override void PlayNow()
    {
        if (_level is null) return;
        // Too few chips lead to the store instead: with a MinBuy of 1000, 999 chips open it and
        // 1000 join.
        if (Values.MyInfo.Chip < _level.MinBuy)
        {
            Values.Scripts.Lobby?.OpenChipStore(false);
            return;
        }
        Connection.HyperJoin(Model.Mode, _level.Stake, Values.Scripts.Room is not null, -1, -1);
        base.PlayNow();
    }

    protected override void Write()
    {
        // The model must have a GameMode here, since its name and time are read from it.
        var (game, players) = (Model.GameMode!, Model.Levels.Sum(level => level.Players));
        (Title.Text, Motto.Text) = (ModeLook.Name(game.Mode), Localization.Text(ModeLook.MottoKey(game.Mode)));
        LeftCaption.TranslationName = ModeLook.StakesKey(game.Mode);
        // Set before the text that is looked up next, so that it shows the new count.
        Localization.SetToken("playing", players.ToGrouped());
        (Status.IsVisible, StatusText.Text) = (players > 0, Localization.Text("Lobby/Playing"));
        // Null hides the timer, for a mode that is not dynamic or has no time left.
        ShowTimeLeft(game is { IsDynamic: true, TimeLeft: > 0 } ? VellEventHandler.TimeText(game.TimeLeft) : null);
    }

    void OnDynamicGameMode(string time, PokerMode mode)
    {
        if (mode == Model.Mode) ShowTimeLeft(time);
    }
}
