/*
 * Runs a table where players take bets back instead of adding them: Decisions offers the viewer
 * the two keys, and Choice carries out what any seat has decided, using the step as the index of
 * the spot.
 */
namespace Vell.Client;

/// <summary>Three equal bets. At each step the one on the spot of that number may be pulled back.</summary>
sealed class RidemController : DealerTableController
{
    static readonly DealerGame Facts = new(
        BetSpot.Ante, new("History/Name/Bet1", SpotKind.Matched), new("History/Name/Bet2", SpotKind.Matched),
        new("History/Name/Lucky3", SpotKind.Side), new("History/Name/Lucky6", SpotKind.Side))
    {
        Places = PositionType.Ridem,
        CountdownPlace = TablePlaces.BesideTray,
        LastStep = 2,
        BetEntries = 5,
        RepeatsMatched = false,
        TotalEntry = 5,
    };

    public RidemController(Room room) : base(room, Facts)
    {
        var name = new LocalizedText { TranslationName = "History/Name/Lucky6", Classes = { "centred" } };
        // The name goes by the third board card, index 2, and on Layer, while the card outlines go
        // on Felt.
        Layer.Add(new Border { Classes = { "pill", "spotName" }, Child = name }, TablePlaces.BoardCard(PokerMode.Ridem, 2).Place - new Point(0, 86));
        for (var index = 0; index < room.Facts.BoardSize; index++) Felt.Add(CardPlace(), TablePlaces.BoardCard(PokerMode.Ridem, index).Place);
    }

    public override void Choice(TrioBetInfo choice)
    {
        Decided(choice);
        IReady(choice.SitNo);
        // Only a negative entry pulls a bet back. Zero, or a list too short for the step, lets it
        // ride and writes nothing to the chat. A negative entry at index 1 in step 1 collects the
        // stack on spot 1.
        if (choice.Bet.ElementAtOrDefault(choice.Step) >= 0) return;
        Bets.Collect(choice.SitNo, choice.Step);
        DealerChat.Set(LogSetType.TrioBet, choice);
    }

    protected override IEnumerable<Decision> Decisions(int step, long ante) =>
        [new(Localization.Text("Dealer/PullBack"), Choices.PullBack, "gold", Stake(step)), new(Localization.Text("Dealer/Ride"), Choices.Pass)];

    static Border CardPlace() =>
        new() { Width = 122, Height = 166, CornerRadius = new(12), BorderThickness = new(2), BorderBrush = Palette.Brush("InkGold"), Opacity = 0.35 };
}
