namespace Vell.Client;

/// <summary>Sprays a reward out of its middle and gathers it in the counter that it belongs to. It takes no room and no input.</summary>
public class CollectItemAnimate : Anchored
{
    public const string Pref_Chips = "redChip", Pref_Golds = "gold", Pref_Ticket = "ticket";

    const int Emissions = 10;
    const double Apart = 0.05, Leg = 0.5, Done = 1.6;

    public CollectItemAnimate() => IsHitTestVisible = false;

    /// <param name="pref">The name of the sprite that flies.</param>
    public void Show(string pref, Control target, Action? callBack = null)
    {
        Audio.PlayOneShot(Audio.Clip("coin_shower"));
        var spray = this.Sequence();
        for (var i = 0; i < Emissions; i++) spray.Call(i * Apart, () => Emit(pref, target));
        if (callBack is not null) spray.Call(Done, callBack);
    }

    void Emit(string sprite, Control target)
    {
        var piece = this.Add(new CoinMaterialController { Sprite = sprite });
        (piece.Scale, piece.Angle) = (0.4, Random.Shared.Next(-30, 30));
        piece.Sequence()
            .Append(piece.MoveTo(Random.Shared.Next(-400, 400), Random.Shared.Next(-50, 500), Leg)).Join(piece.ScaleTo(1.5, Leg).Ease(Ease.OutBack))
            .Append(piece.MoveTo(target, Leg).Ease(Ease.InSine)).Join(piece.ScaleTo(0.8, Leg).Ease(Ease.InSine))
            .OnComplete(() =>
            {
                if (!target.IsGone) Use.BumpAnim(target, 0.9, 1, 0.2);
                piece.Destroy();
            });
    }
}
