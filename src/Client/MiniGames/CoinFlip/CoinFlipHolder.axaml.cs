/*
 * Keeps one row of the list in line with a game. Show refreshes the plain labels at each call, but
 * restarts the countdown and colour animation only for another game or after Shrink. The ring
 * calls ShowCountdown again with 0 at its end, which reveals the coin and the winner.
 */
namespace Vell.Client;

/// <summary>A game in the coin flip's list.</summary>
public sealed partial class CoinFlipHolder : UserControl
{
    static readonly Color DefColor =
        Color.Parse("#40805CE8"), NewColor = Color.Parse("#FF007070"), EndColor = Color.Parse("#C0300A20");

    CoinFlipDto _game = new();

    public CoinFlipHolder(Action<CoinFlipDto> open)
    {
        InitializeComponent();
        // Reads the field at the click, so the row opens the game it shows by then.
        DetailsBtn.Click += (_, _) => open(_game);
    }

    public void Show(CoinFlipDto game, bool isAmongOpen)
    {
        var isOwn = CoinFlipDetails.IsOwn(game);
        var canJoin = !game.IsComplete && !isOwn;
        Amount.Amount = game.Amount;
        Time.Text = Use.ToTimeAgo(game.IsComplete ? game.EndTime : game.StartTime);
        DetailsBtn.Content = Localization.Text(canJoin ? "Minigames/CoinFlip/Join" : "Minigames/CoinFlip/View");
        DetailsBtn.Classes.Set("go", canJoin && Values.MyInfo.Chip >= game.Amount);
        // A game that could be joined but costs more than the player's chips is dimmed, not
        // disabled.
        DetailsBtn.Opacity = canJoin && Values.MyInfo.Chip < game.Amount ? 0.55 : 1;
        Bg.Classes.Set("own", isOwn);
        // During the entrance the scale starts at 0.01, not 0, so a repeated call doesn't restart
        // it.
        if (game == _game && Bg.Scale > 0) return;

        _game = game;
        Left.Show(game.Left);
        Right.Show(game.Right);
        ShowCountdown(CoinFlipDetails.SecondsToThrow(game));
        Paint(isAmongOpen);
    }

    public void Shrink() => Bg.ScaleTo(0, 0.5);

    void ShowCountdown(long seconds)
    {
        Countdown.KillTweens();
        Countdown.IsVisible = TimeLeft.IsVisible = seconds > 0;
        Piece.IsVisible = seconds <= 0;
        // A win may already be in the data while the seconds run, so the mark waits for zero.
        Left.IsWinner = seconds <= 0 && _game.Left?.Win > 0;
        Right.IsWinner = seconds <= 0 && _game.Right?.Win > 0;
        if (seconds > 0) CoinFlipDetails.RunRing(Countdown, TimeLeft, seconds).OnComplete(() => ShowCountdown(0));
    }

    void Paint(bool isAmongOpen)
    {
        Bg.KillTweens();
        // Undoes Shrink, whose tween must be stopped first or it would go on shrinking the row.
        Bg.Scale = 1;
        // New games win over finished ones. A game just joined starts in the default colour,
        // because the fade to the end colour follows below.
        Bg.Background = new SolidColorBrush(_game.IsNew ? NewColor : isAmongOpen && _game.IsComplete && !_game.IsJoin ? EndColor : DefColor);
        if (_game.IsNew)
        {
            Bg.ScaleTo(1, 0.5).From(0.01);
            Bg.To(Border.BackgroundProperty, DefColor, 2).Delay(3);
        }
        if (_game.IsJoin) Bg.To(Border.BackgroundProperty, EndColor, 0.5);
        // The flags are cleared on the game object itself, so each animation plays once even if
        // the row is painted again.
        _game.IsNew = _game.IsJoin = false;
    }
}
