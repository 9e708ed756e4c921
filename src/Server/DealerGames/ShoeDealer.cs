namespace Vell.Server;

/// <summary>A game that is dealt from a <see cref="Server.Shoe"/>.</summary>
abstract class ShoeDealer(World world, GameTable table) : HouseDealer(world, table)
{
    protected Shoe Shoe { get; } = new();

    public override void Describe(TableState state, Account viewer)
    {
        base.Describe(state, viewer);
        state.SeedHash = Shoe.Hashes;
    }

    public void CutNext()
    {
        Shoe.CutNext();
        PushShoe();
    }

    protected override IEnumerable<double> Prepare()
    {
        var isNew = Shoe.ShuffleIfDue();
        PushShoe();
        if (isNew) Table.Push("SeedDeck", Shoe.Hashes);
        return isNew ? [1] : [];
    }

    /// <summary>A shoe outlasts the round, so there is nothing to reveal.</summary>
    protected override void ProveFair() { }

    /// <summary>The console's "holes" and "dealer" are the opening cards of these seats, its "board" those that follow.</summary>
    protected void ForceCards(params int[] sits)
    {
        var opening = Enumerable.Range(0, 2).SelectMany(index => sits.Select(sitNo => Deck.ForcedHoles.GetValueOrDefault(sitNo)?.ElementAtOrDefault(index)));
        Shoe.Forced.Clear();
        foreach (var card in opening.Concat(Deck.ForcedBoard)) Shoe.Forced.Enqueue(card);
        Deck.ForcedHoles.Clear();
        Deck.ForcedBoard = [];
    }

    void PushShoe() => Table.Push($"{Table.Info.Mode}Deck", Shoe.Info);
}
