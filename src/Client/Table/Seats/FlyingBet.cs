namespace Vell.Client;

/// <summary>Chips that cross the table and are gone: an ante, a tip, a present.</summary>
public static class FlyingBet
{
    const double Seconds = 0.7;

    public static void Throw(Panel layer, long amount, Point from, Point to, double delay = 0)
    {
        var stack = layer.Add(new ChipStack { Width = 76, Height = 66, Amount = amount, Scale = 0, MayLag = true, IsHitTestVisible = false }, from);
        stack.Sequence()
            .Append(stack.JumpTo(to, 50, Seconds).Ease(Ease.InOutSine)).Join(stack.ScaleTo(1, 0.2))
            .Append(stack.ScaleTo(0, 0.2).Ease(Ease.InBack))
            .Call(stack.Destroy)
            .Delay(delay);
    }
}
