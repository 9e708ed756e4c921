namespace Vell.Client;

/// <summary>A cell of the board. Its heart shows its prize until the marker has passed it.</summary>
public sealed partial class EventStepHeartPiece : Anchored
{
    readonly bool _hasHeart;

    public EventStepHeartPiece(int id, StepCell cell, EventTheme theme)
    {
        InitializeComponent();
        var isPrize = cell.Type is not (EventRewardType.Backward or EventRewardType.Forward or EventRewardType.SuperSpin);
        var value = cell.Type.IsChips() ? EventPage.RaisedChips(cell.Value) : cell.Value;
        _hasHeart = id > 0 && !cell.IsBlackHole;
        Heart.IsVisible = id > 0 && isPrize;
        if (!Heart.IsVisible) Prize.Width = Prize.Height = 104;
        Prize.Sprite = id == 0 ? "🏡" : EventPrizes.Sprite(cell.Type, theme, cell.Value);
        StepText.Text = id == 0 ? "" : $"{id}";
        StepValue.Text = id == 0 ? Localization.Text("StepEvent/Start") : EventPrizes.Amount(cell.Type, value, isShort: true);
        Label.IsVisible = StepValue.Text != "";
        if (cell.IsSuperSpin) Stone.Stroke = Palette.Brush("RimGold");
        if (cell.IsBlackHole) Stone.Fill = Palette.Brush("Danger");
    }

    /// <summary>The arrow of a cell that moves the marker.</summary>
    public Control? Arrow { get; set; }

    public bool IsPassed => _hasHeart && !Hearth.IsVisible;

    public void SetPassed(bool isPassed, bool animate)
    {
        if (!_hasHeart || isPassed == IsPassed) return;
        Hearth.IsVisible = !isPassed;
        Arrow?.IsVisible = !isPassed;
        if (!animate) return;
        if (isPassed) this.Add(ParticlePresets.Flash()).PlayOnce();
        else Hearth.ScaleTo(1, 0.5).From(0).Ease(Ease.OutBack);
    }
}
