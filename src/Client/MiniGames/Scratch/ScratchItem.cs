/*
 * Hides an amount under foil and uncovers it in one of two ways. ShowAmount, reached by press or
 * click, wipes the foil once and hands the amount to the callback when the wipe is done. WinAmount
 * fades the foil, marks the cell as won or lost, and calls nobody back. Both clear IsCovered, so a
 * wipe asked for afterwards does nothing.
 */
using Avalonia.Input;

namespace Vell.Client;

/// <summary>A cell of a scratch card: a press, or a stroke across it, has a chip wipe its foil off.</summary>
public sealed class ScratchItem : Button
{
    const double Side = 172, Wipe = 0.6;

    static readonly string[] Papers = ["#FFF3D0", "#FFE2EC", "#E0F4FF", "#E6FFE4", "#F0E6FF"];

    readonly long _amount;
    readonly Action<long> _shown;
    readonly Border _paper = new() { CornerRadius = new(18), Background = Brush.Parse(Papers[Random.Shared.Next(Papers.Length)]) };
    readonly TextBlock _amountTxt = new()
    {
        Classes = { "number", "centred" }, FontSize = 46, FontWeight = FontWeight.Bold,
        Foreground = Palette.Brush("InkOnPaper"),
    };
    readonly ScratchFoil _cover = new();
    readonly Coin _chip = new() { Width = 72, Height = 72, IsVisible = false };

    public ScratchItem(long amount, Action<long> shown)
    {
        _amount = amount;
        _shown = shown;
        _amountTxt.Text = amount.ToShortDollars("0.##");
        Classes.AddRange(["bare", "silent"]);
        Content = new Panel
        {
            Width = Side, Height = Side,
            Children = { new Surface { Classes = { "well" } }, _paper, _amountTxt, _cover, _chip },
        };
    }

    public bool IsCovered { get; private set; } = true;

    protected override Type StyleKeyOverride => typeof(Button);

    public void ShowAmount()
    {
        if (!IsCovered) return;
        // Cleared before the wipe starts, so a second press during its 0.6 seconds stops at the
        // guard and the callback runs once.
        IsCovered = IsHitTestVisible = Focusable = false;
        Audio.PlayOneShot(Audio.Clip("scratch"));
        _chip.IsVisible = true;
        _chip.MoveYTo(40, 0.05).From(-40).Loops(12, Loop.Yoyo);
        _chip.FadeTo(0, 0.1).Delay(Wipe - 0.1);
        Tween.Value(0, Side, Wipe, edge =>
        {
            _chip.X = edge - Side / 2;
            // The foil is kept only right of the edge: at edge 43 it spans 43 to 172, and the
            // chip's X is 43 - 86 = -43.
            _cover.Clip = new RectangleGeometry(new Rect(edge, 0, Side - edge, Side));
        }).Ease(Ease.Linear).On(this).OnComplete(() =>
        {
            _cover.IsVisible = _chip.IsVisible = false;
            _shown(_amount);
        });
    }

    public void WinAmount(long reward)
    {
        IsCovered = IsHitTestVisible = Focusable = false;
        _cover.FadeTo(0, 0.3);
        // Compares amounts, not cells, so a losing cell is one whose amount differs from the
        // reward.
        if (_amount != reward)
        {
            this.FadeTo(0.45, 0.3);
            return;
        }
        _amountTxt.ColorTo(Palette.Color("InkGold"), 0.3);
        _amountTxt.ScaleTo(1.15, 0.4).Forever(Loop.Yoyo);
        _paper.FadeTo(0, 0.6);
    }

    protected override void OnClick()
    {
        base.OnClick();
        ShowAmount();
    }

    /// <summary>
    /// The base is not called, so a pointer acts on the press and not on the release; OnClick still
    /// serves the keyboard.
    /// </summary>
    protected override void OnPointerPressed(PointerPressedEventArgs e) => ShowAmount();
}
