namespace Vell.Client;

/// <summary>A bingo card at full size, under its five letters.</summary>
public sealed partial class BingoSheet : Surface
{
    public BingoSheet() => InitializeComponent();

    protected override Type StyleKeyOverride => typeof(Surface);

    /// <summary>The letters jump, one after the other.</summary>
    public void Cheer()
    {
        foreach (var (index, ball) in Logo.Children.Index())
        {
            ball.CompleteTweens();
            ball.PunchScale(0.5, 0.7, vibrato: 2).Delay(0.12 * index);
        }
    }
}
