/*
 * A toggle with a caption like that of Action_Button, whose Label property it shares, and a filler
 * that grows when the box is ticked and shrinks when it is not.
 */
using Avalonia.Controls.Primitives;

namespace Vell.Client;

/// <summary>A box that chooses a move while others act, to be made as soon as the turn comes.</summary>
public sealed partial class ButtonActionChecker : ToggleButton
{
    public static readonly StyledProperty<string?> LabelProperty = Action_Button.LabelProperty.AddOwner<ButtonActionChecker>();

    public ButtonActionChecker()
    {
        InitializeComponent();
        Caption.Label[!TextBlock.TextProperty] = this[!LabelProperty];
        // Hangs on the state and not on the click, so ticks set by code move the filler too.
        IsCheckedChanged += (_, _) => Fill(IsChecked == true ? 1 : 0);
    }

    public PlayerActionType playerActionType { get; set; }
    public string? Label { get => GetValue(LabelProperty); set => SetValue(LabelProperty, value); }

    protected override Type StyleKeyOverride => typeof(ToggleButton);

    public void CallChip(long amount) => Caption.ShowAmount(amount);

    void Fill(double scale)
    {
        Filler.KillTweens();
        Filler.ScaleTo(scale, 0.2).Ease(scale > 0 ? Ease.OutBack : Ease.OutQuad);
    }
}
