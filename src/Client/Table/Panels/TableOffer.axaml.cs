namespace Vell.Client;

/// <summary>
/// What <see cref="RoomPlayerMigrator"/> shows: an offer that flies out of a key, counts down, closes to a round spot and flies back into the key.
/// </summary>
public sealed partial class TableOffer : View
{
    const double FlySeconds = 0.5, CloseSeconds = 0.5, ShrinkSeconds = 0.3, BeatSeconds = 2.95;

    /// <summary>As far as the panel's corners, and just its middle.</summary>
    const double WholeRadius = 290, SpotRadius = 70;

    /// <summary>From the middle of the panel's place beside the key.</summary>
    static readonly Point Key = new(-196, 118), OverTheBoard = new(610, -232);

    public TableOffer() => InitializeComponent();

    /// <param name="isQuiet">No hand is being played, so the offer may lie on the felt, clear of the seats.</param>
    public void OpenPanel(string textKey, RoomItemInfo table, int seconds, bool isQuiet, Action? folded)
    {
        Withdraw();
        (infoText.TranslationName, timeLeft.Text, filledCircle.Value) = (textKey, $"{seconds}", 1);
        Stakes.Content = Use.ToChipRange(table.SmallBlind, table.BigBlind);
        BuyIn.Content = Use.ToChipRange(table.MinBuy, table.MaxBuy);
        mainPanel.IsVisible = true;
        mainPanel.Scale = 0;
        mainPanel.Position = Key;
        migratorIcon.IsEnabled = true;
        this.Sequence().RealTime()
            .Append(mainPanel.MoveTo(isQuiet ? OverTheBoard : default, FlySeconds).Ease(Ease.InOutSine))
            .Join(mainPanel.ScaleTo(1, FlySeconds))
            .Join(Tween.Value(1, 0, seconds + 1, left => (filledCircle.Value, timeLeft.Text) = (left, $"{Math.Ceiling(seconds * left)}")).Ease(Ease.Linear))
            .Append(Tween.Value(WholeRadius, SpotRadius, CloseSeconds, CutTo))
            .Append(mainPanel.MoveTo(Key, FlySeconds).Ease(Ease.InOutSine))
            .Append(mainPanel.ScaleTo(0, ShrinkSeconds))
            .OnComplete(() =>
            {
                (mainPanel.IsVisible, Folded.IsVisible) = (false, true);
                migratorIcon.ShakeScale(0.3, 1, vibrato: 7);
                folded?.Invoke();
            });
    }

    /// <summary>The key lights up and shakes while there is a table behind it.</summary>
    public void Beckon(bool isOpen)
    {
        migratorIcon.IsEnabled = isOpen;
        GreenBeat.KillTweens();
        GreenBeat.FadeTo(0, isOpen ? BeatSeconds : ShrinkSeconds).From(isOpen ? 1 : GreenBeat.Opacity);
        if (isOpen) migratorIcon.ShakePosition(4, 4, 1);
    }

    public void Withdraw()
    {
        this.KillTweens();
        (mainPanel.IsVisible, Folded.IsVisible, mainPanel.Clip) = (false, false, null);
    }

    void CutTo(double radius) =>
        mainPanel.Clip = new EllipseGeometry { Center = new Rect(mainPanel.Bounds.Size).Center, RadiusX = radius, RadiusY = radius };
}
