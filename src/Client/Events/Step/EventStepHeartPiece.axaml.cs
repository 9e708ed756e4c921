namespace Vell.Client;

/// <summary>A cell of the board. Its heart shows its prize until the marker has passed it.</summary>
public sealed partial class EventStepHeartPiece : Anchored
{
    readonly bool _hasHeart;

    /// <param name="cell">None for the start, and where the level names no prize.</param>
    public EventStepHeartPiece(int id, StepCell? cell, EventTheme theme)
    {
        InitializeComponent();
        _hasHeart = id > 0 && cell?.IsBlackHole != true;
        Heart.IsVisible = id > 0 && cell?.Type is not (EventRewardType.Backward or EventRewardType.Forward or EventRewardType.SuperSpin);
        if (!Heart.IsVisible) Prize.Width = Prize.Height = 104;
        StepText.Text = id == 0 ? "" : $"{id}";
        if (id == 0)
        {
            Prize.Sprite = "🏡";
            StepValue.Text = Localization.Text("StepEvent/Start");
        }
        else if (cell is not null)
        {
            var value = cell.Type.IsChips() ? EventPage.RaisedChips(cell.Value) : cell.Value;
            Prize.Sprite = EventPrizes.Sprite(cell.Type, theme, cell.Value);
            StepValue.Text = EventPrizes.Amount(cell.Type, value, isShort: true);
            if (cell.IsSuperSpin) Stone.Stroke = Palette.Brush("RimGold");
            if (cell.IsBlackHole) Stone.Fill = Palette.Brush("Danger");
        }
        Label.IsVisible = !string.IsNullOrEmpty(StepValue.Text);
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
