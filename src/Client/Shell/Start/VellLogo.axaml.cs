namespace Vell.Client;

/// <summary>The game's logo: its sign before a fan of aces, between chips.</summary>
public sealed partial class VellLogo : View
{
    public VellLogo() => InitializeComponent();

    /// <summary>The sign pops up, the aces fan out from behind it and the chips drop; all is at rest within 0.8 seconds.</summary>
    public void Enter()
    {
        Sign.ScaleTo(1, 0.45).From(0.7).Ease(Ease.OutBack);
        foreach (var (index, card) in Fan.Children.Index())
        {
            card.MoveTo(card.Position, 0.45).From(new Point(0, -40)).Delay(0.1 + index * 0.06).Ease(Ease.OutBack);
            card.TurnTo(card.Angle, 0.45).From(0).Delay(0.1 + index * 0.06).Ease(Ease.OutBack);
            card.ScaleTo(1, 0.3).From(0).Delay(0.1 + index * 0.06);
        }
        foreach (var stack in Chips.Children) stack.ScaleTo(1, 0.35).From(0).Delay(0.4).Ease(Ease.OutBack);
    }
}
