namespace Vell.Client;

/// <summary>Plays over the table when all who are left in the hand are all in. It starts by itself and is over after 1.7 seconds.</summary>
public sealed partial class VellToVellAnimate : View
{
    const double Move = 0.3, Second = 0.1, Leave = 1.4, Beside = 400, Away = 1000;

    public VellToVellAnimate() => InitializeComponent();

    protected override void OnCreated()
    {
        Center.Scale = 6;
        Right.X = -Away;
        Left.X = Away;
        Band.ScaleY = 0;
        var show = this.Sequence()
            .Insert(0, Band.ScaleYTo(1, Move)).Insert(Leave, Band.ScaleYTo(0, Move))
            .Insert(0, Right.MoveXTo(-Beside, Move)).Insert(Leave, Right.MoveXTo(Away, Move))
            .Insert(Second, Left.MoveXTo(Beside, Move)).Insert(Leave, Left.MoveXTo(-Away, Move))
            .Insert(Second, Center.ScaleTo(1, Move)).Insert(Leave, Center.MoveYTo(500, Move));
        foreach (var (piece, at) in new (Control, double)[] { (Band, 0), (Right, 0), (Left, Second), (Center, Second) })
        {
            piece.Opacity = 0;
            show.Insert(at, piece.FadeTo(1, Move)).Insert(Leave, piece.FadeTo(0, Move));
        }
    }
}
