namespace Vell.Client;

/// <summary>What <see cref="RoomPlayerMigrator"/> shows: an offer that grows out of a key, counts down and folds back into it.</summary>
public sealed partial class TableOffer : View
{
    public TableOffer() => InitializeComponent();

    public void OpenPanel(string textKey, RoomItemInfo table, int seconds, Action? folded)
    {
        Withdraw();
        (infoText.TranslationName, timeLeft.Text, filledCircle.Value) = (textKey, $"{seconds}", 1);
        Stakes.Content = Use.ToBlindsText(table.SmallBlind, table.BigBlind);
        BuyIn.Content = Use.ToBlindsText(table.MinBuy, table.MaxBuy);
        (mainPanel.IsVisible, mainPanel.Scale, migratorIcon.IsEnabled) = (true, 0, true);
        this.Sequence().RealTime()
            .Append(mainPanel.ScaleTo(1, 0.4).Ease(Ease.OutBack))
            .Join(Tween.Value(1, 0, seconds + 1, left => (filledCircle.Value, timeLeft.Text) = (left, $"{Math.Ceiling(seconds * left)}")).Ease(Ease.Linear))
            .Append(mainPanel.ScaleTo(0, 0.3).Ease(Ease.InQuad))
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
        if (isOpen) migratorIcon.ShakePosition(4, 4, 1);
    }

    public void Withdraw()
    {
        this.KillTweens();
        mainPanel.IsVisible = Folded.IsVisible = false;
    }
}
