namespace Vell.Client;

/// <summary>The picture at the head of a dialog: an emoji in a burst of light, which pops up when it is shown.</summary>
public sealed class Emblem : Panel
{
    readonly Picture _picture = new() { Width = 170, Height = 170 };

    public Emblem()
    {
        Height = 200;
        Children.Add(new Rays { Width = 400, Height = 400, Margin = new(-100), IsHitTestVisible = false });
        Children.Add(_picture);
        this.WhenShown(() => _picture.ScaleTo(1, 0.45).From(0.4).Ease(Ease.OutBack).RealTime());
    }

    public string? Of { get => _picture.Of; set => _picture.Of = value; }
}
