/*
 * Holds a slot's card and its home place on the board, to which the animations in LuckyGame return
 * it.
 */
namespace Vell.Client;

/// <summary>One of the twenty slots of lucky hand.</summary>
sealed class MiniGameCard : Button
{
    public const int Columns = 5, Rows = 4;
    public const double Pitch = 152;

    public MiniGameCard(int slot)
    {
        Name = $"Slot{slot}";
        Classes.AddRange(["bare", "silent"]);
        Content = new Panel { Background = Brushes.Transparent, Children = { Card } };
        // The integer division gives the row: slot 0 is at (-304, 306) and slot 19 at (304, -306),
        // measured from the board's middle.
        this.Position = Home = new((slot % Columns - 2) * Pitch, (1.5 - slot / Columns) * 204);
    }

    public CardObj Card { get; } = new() { Width = 136, Height = 190 };
    public Point Home { get; }

    protected override Type StyleKeyOverride => typeof(Button);
}
