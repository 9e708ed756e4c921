namespace Vell.Client;

/// <summary>A white tick on a green disc, as high as it is wide.</summary>
public sealed class CheckMark : Border
{
    public CheckMark() => Child = new Icon { Of = "check-bold", Width = double.NaN, Height = double.NaN, Foreground = Brushes.White };
}
