namespace Vell.Client;

/// <summary>A coin, chip or ticket that tumbles while it is shown, out of step with the others.</summary>
public class CoinMaterialController : SpriteView
{
    const double Tilt = 58, RadiansASecond = 11;

    public CoinMaterialController()
    {
        (Width, Height, IsHitTestVisible) = (64, 64, false);
        var phase = Random.Shared.NextDouble() * Math.Tau;
        this.WhileShown(() => Clock.EachFrame(_ => this.AngleY = Tilt * Math.Sin(phase + Clock.Now * RadiansASecond)));
    }
}
