namespace Vell.Client;

/// <summary>Three turning stars of light that come and go over a picture, each at its own pace, for as long as they are shown.</summary>
public sealed class Shines : Anchored
{
    /// <summary>By place, and how large each star grows.</summary>
    static readonly (Point Place, double Side)[] Stars = [(new(-104, 66), 76), (new(112, 22), 60), (new(-22, -70), 48)];

    public Shines()
    {
        IsHitTestVisible = false;
        foreach (var (place, side) in Stars) this.Add(new SpriteView { Sprite = "glint", Width = side, Height = side }, place);
        this.WhileShown(Begin, Stop);
    }

    static double Between(double least, double most) => least + (most - least) * Random.Shared.NextDouble();

    static void Cycle(Control star) => star.Sequence()
        .Insert(Between(0, 3), star.ScaleTo(1, Between(0.7, 1.3)))
        .Wait(Between(2, 4))
        .Append(star.ScaleTo(0, Between(0.7, 1.3)))
        .OnComplete(() => Cycle(star));

    void Begin()
    {
        foreach (var star in Children)
        {
            star.Scale = 0;
            star.TurnBy(180, Between(0.3, 1)).Ease(Ease.Linear).Forever();
            Cycle(star);
        }
    }

    void Stop()
    {
        foreach (var star in Children) star.KillTweens();
    }
}
