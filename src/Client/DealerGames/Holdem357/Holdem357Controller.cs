/*
 * Follows the shared board through stages of three, five and seven cards. Show and TableCard both
 * read the cards from Room.Board, hide the slots already filled, and end in Judge, which names
 * each stage's hand and sets HasWon on the felt's keys. Clear empties the stage marks along with
 * the base table.
 */
namespace Vell.Client;

/// <summary>Hold'em 3-5-7. The table deals the seven cards; this tells after each stage what they make and which fields have won.</summary>
public sealed class Holdem357Controller : DealerTableController
{
    static readonly string[] Tints = ["ActionCall", "ActionBlind", "ActionRaise", "ActionAllIn"];

    /// <summary>
    /// The four fields stand 286 apart around the middle, at -429, -143, 143 and 429. Tints has to
    /// be declared first, as this initialiser reads it.
    /// </summary>
    static readonly DealerGame Facts = new([.. Tints.Select((tint, spot) => new BetSpot($"History/Name/{SpotName(spot)}", SpotKind.Main)
    {
        Field = new(new((spot - 1.5) * 286, -54), new(276, 212), tint, PaysOf(spot)) { NoteKey = $"Holdem357/Needs/{spot}" },
    })])
    {
        Places = PositionType.Holdem357,
        LastStep = 0,
        BetEntries = 4,
        AutoAnteReserve = 1,
        WinnerAfter = 2.9,
        ResumesWindow = false,
        CountdownPlace = TablePlaces.BesideTray,
    };

    public Holdem357Controller(Room room) : base(room, Facts) => Stages = Layer.Add(new StageMarks());

    public StageMarks Stages { get; }

    public static string SpotName(int spot) => spot == Holdem357Rules.AllLose ? "AllLose" : $"Hand{Holdem357Rules.Size(spot)}";

    public override void Show(TableState state)
    {
        base.Show(state);
        // The board is laid first, because the two calls below read its cards.
        Room.Board.Lay(Card.Split(state.Cards), state.SpecialCards);
        Stages.Fill(Room.Board.Cards.Count);
        Judge([.. Room.Board.Cards]);
    }

    public override void TableCard(TableCardInfo info)
    {
        // A copy, since the judgement waits until the street is shown and the board may have
        // changed by then.
        List<Card> cards = [.. Room.Board.Cards];
        Stages.Fill(cards.Count);
        Room.Motion.After(HandTimeline.StreetShown, () => Judge(cards));
        if (info.Type == "hand3") PlayWithSharedCards();
    }

    public override void Clear(bool isAll)
    {
        base.Clear(isAll);
        Stages.Clear();
    }

    protected override bool Invites(int spot) => Stake(spot) == 0;

    /// <summary>
    /// Spans the first ratio above zero to the last, so the ratios must rise: 0, 1 and 5 would read
    /// as 1:1 – 5:1.
    /// </summary>
    static string PaysOf(int spot) => spot == Holdem357Rules.AllLose ? $"{Holdem357Rules.AllLoseOdds}:1"
        : $"{Holdem357Rules.Ratios[spot].First(ratio => ratio > 0)}:1 – {Holdem357Rules.Ratios[spot][^1]}:1";

    void Judge(List<Card> cards)
    {
        // Whole division turns 3, 5 and 7 cards into 1, 2 and 3 stages, and an empty board into
        // none.
        var (stages, allLose) = (cards.Count / 2, Felt.Keys[Holdem357Rules.AllLose]);
        for (var stage = 0; stage < stages; stage++)
        {
            var hasWon = Holdem357Rules.Odds(stage, cards) > 0;
            Stages.Show(stage, Holdem357Rules.Hand(stage, cards), hasWon);
            Felt.Keys[stage].HasWon = hasWon;
            if (hasWon) allLose.HasWon = false;
        }
        // Fills in only a null: a stage that won has set false already, and before the last stage
        // the field stays undecided.
        if (stages == Holdem357Rules.Stages) allLose.HasWon ??= true;
    }
}
