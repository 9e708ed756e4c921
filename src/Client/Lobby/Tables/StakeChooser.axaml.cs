namespace Vell.Client;

/// <summary>The stake slider of a game under the blinds and buy-in of the level it rests on. Class "large" gives it more presence.</summary>
public sealed partial class StakeChooser : StackPanel
{
    GameMode? _game;

    public StakeChooser()
    {
        InitializeComponent();
        Lower.Click += (_, _) => ChipValueSlider.Step(-1);
        Higher.Click += (_, _) => ChipValueSlider.Step(1);
        ChipValueSlider.Changed += () =>
        {
            ShowLevel();
            Use.BumpAnim(Chips, 0.8, 1, 0.5);
            Changed?.Invoke();
        };
    }

    /// <summary>The player chose another level.</summary>
    public event Action? Changed;

    /// <summary>None for a game that is closed.</summary>
    public StakeItem? Level => _game?.Stakes.ElementAtOrDefault(ChipValueSlider.Index);

    public void Show(GameMode? game, int level)
    {
        _game = game;
        ChipValueSlider.SetLevels(game?.Stakes.Count ?? 0);
        ChipValueSlider.Index = level;
        ShowLevel();
    }

    void ShowLevel()
    {
        var (index, isTournament) = (ChipValueSlider.Index, _game?.Mode.IsTournaments() == true);
        StakesLabel.TranslationName = isTournament ? "RoomList/City" : ModeLook.StakesKey(_game?.Mode ?? PokerMode.Any);
        (Txt_Stakes.Text, Txt_Buyin.Text) = (isTournament ? TableNames.City(index) : Level?.Stakes ?? "–", Level?.Buyin ?? "–");
        Chips.Amount = Level?.Stake.Sum() ?? 0;
        (Lower.IsEnabled, Higher.IsEnabled) = (index > 0, index < ChipValueSlider.Dots.Count - 1);
    }
}
