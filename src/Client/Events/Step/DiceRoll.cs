/*
 * Draws a die and plays its roll. Face picks the pips that Paint puts on the top side, and Roll
 * changes Face while the die turns and jumps, then sets it to the number that was asked for. Roll
 * hands back its sequence, so EventStepDefault can append the marker's walk and have it begin
 * after the landing.
 */
namespace Vell.Client;

/// <summary>The die of the step event.</summary>
public sealed class DiceRoll : Painting
{
    public static readonly StyledProperty<int> FaceProperty = AvaloniaProperty.Register<DiceRoll, int>(nameof(Face), 5);

    public const int Faces = 6;

    const double RollSeconds = 2;
    const int Tumbles = 22;

    /// <summary>For each face, the places of its pips on a grid of three by three.</summary>
    static readonly string[] Pips = ["4", "08", "048", "0268", "02468", "023568"];

    public int Face { get => GetValue(FaceProperty); set => SetValue(FaceProperty, value); }

    protected override double Bleed => 16;
    protected override string Subject => $"{Face}";

    /// <summary>Tumbles, and lands on that number.</summary>
    public Sequence Roll(int number)
    {
        Audio.PlayOneShot(Audio.Clip("die_roll"));
        // The turn, the jumps and the count share RollSeconds, so they end together. For whole
        // counts the faces run 1, 6, 5, 4, 3, 2 and round again, since 1 * 5 % 6 + 1 is 6 and 2 *
        // 5 % 6 + 1 is 5. The count at 22 would leave a 3, hence the Call that sets the real
        // number.
        return this.Sequence()
            .Append(this.TurnTo(-1080, RollSeconds).From(0))
            .Join(this.JumpTo(this.Position, 70, RollSeconds, jumps: 4))
            .Join(Tween.Count(0, Tumbles, RollSeconds, tumble => Face = (int)(tumble * 5 % Faces) + 1))
            .Call(() =>
            {
                Face = number;
                Audio.PlayOneShot(Audio.Clip("check_knock"));
            })
            .Append(this.PunchScale(0.25, 0.5, vibrato: 3));
    }

    protected override void Paint(Easel canvas, float width, float height)
    {
        // From here on one side of the die is 100 units, whatever its width.
        canvas.Scale(width / 100);
        using (var shadow = Paints.Fill(0x90000018).Blurred(4)) canvas.DrawRoundRect(0, 4, 100, 100, 22, 22, shadow);
        using (var side = Paints.Fill(0xFFD8A0B8)) canvas.DrawRoundRect(0, 0, 100, 100, 22, 22, side);
        using (var top = Paints.Pool(40, 30, 90, 1, 0xFFFFFFFF, 0xFFFFE0EA)) canvas.DrawRoundRect(3, 2, 94, 92, 20, 20, top);
        using var pip = Paints.Fill(0xFFD01850);
        // A digit is row * 3 + column, so 4 is the middle: 26 + 1 * 24 = 50 across and 24 + 1 * 24
        // = 48 down.
        foreach (var place in Pips.Ratio(Face - 1).Select(digit => digit - '0'))
            canvas.DrawCircle(26 + place % 3 * 24, 24 + place / 3 * 24, 9, pip);
    }
}
