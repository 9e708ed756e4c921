namespace Vell.Client.Studies;

/// <summary>Cards on the table with their total; X is the middle of the cards, Y their upper edge.</summary>
public record Hand(string Cards, string Total, double X, double Y, double Turn = 0, double Scale = 1)
{
    public string[] Each => Cards.Split(' ').Select(c => c == "?" ? "" : c).ToArray();
    public string Place => FormattableString.Invariant($"scale({Scale}) rotate({Turn}deg)");
    public bool Best => Total == "Blackjack";
}
