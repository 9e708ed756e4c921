using Avalonia.Rendering;

namespace Vell.Client;

/// <summary>A betting spot of any shape: only where its picture is painted does a click place the bet.</summary>
public class AlphaClicker : SpriteView, ICustomHitTest
{
    const double LeastAlpha = 0.05;

    public AlphaClicker() => Tapped += (_, _) => Bet();

    public int Index { get; set; }
    public PokerMode Mode { get; set; }

    public bool HitTest(Point point) => AlphaAt(point) >= LeastAlpha;

    void Bet()
    {
        if (Mode is PokerMode.Baccarat or PokerMode.HoldemBet) Values.Scripts.Room?.DealerTable?.SendBet(Index);
    }
}
