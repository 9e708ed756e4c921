namespace Vell.Client.Studies;

/// <summary>One player at the table as the picture shows him; X and Y are the middle of his face.</summary>
public record Seat(string Name, string Flag, string Face, string Stack, double X, double Y,
    string Doing = "", double Time = 0, bool Cards = true, bool Out = false)
{
    public double Left => X - 110;
    public double Top => Y - 72;
    public double Opacity => Out ? 0.5 : 1;
    public ITransform TowardsTable => new ScaleTransform(X > 960 ? -1 : 1, 1);
    public bool Says => Doing != "";
    public IBrush DoingColour => Brush.Parse(Doing switch { "Raise" or "All in" => "#E0701A", "Fold" => "#6A6288", "Winner" => "#17A03E", _ => "#2C78D8" });
}
