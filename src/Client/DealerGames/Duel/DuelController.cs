namespace Vell.Client;

/// <summary>Baccarat and dragon tiger: all seats bet on the same two hands, which the dealer plays out from the shoe.</summary>
public sealed class DuelController : DealerTableController
{
    public DuelController(Room room, DuelGame game) : base(room, game.Round)
    {
        Shoe = Layer.Add(new ShoeDisplay(room));
        Cards = Layer.Add(new DuelCards(this, game));
    }

    public ShoeDisplay Shoe { get; }
    public DuelCards Cards { get; }

    /// <summary>A round without a bet leaves nothing to repeat.</summary>
    protected override bool IsWorthRepeating => true;

    public override void Show(TableState state)
    {
        base.Show(state);
        var (first, second, deck) = state switch
        {
            { BaccaratInfo: { } table } => (table.Player, table.Banker, table.DeckInfo),
            { DragonTigerInfo: { } table } => (table.Dragon, table.Tiger, table.DeckInfo),
            _ => ([], [], new()),
        };
        Shoe.DeckSet(deck);
        first.ForEach(card => Cards.AddCard(0, card.Value, isAnimate: false));
        second.ForEach(card => Cards.AddCard(1, card.Value, isAnimate: false));
    }

    /// <summary>There is no other window, whatever its step.</summary>
    public override void BetStart(int timeLeft, int step)
    {
        if (step != -1 && (timeLeft >= 1 || Room.Info!.Mode.IsDragonTiger())) OpenWindow(timeLeft, step: 0);
    }

    public override void Choice(TrioBetInfo choice) { }

    public override void Clear(bool isAll)
    {
        base.Clear(isAll);
        Cards.Clear();
        Shoe.Sweep(isAnimate: !isAll);
    }

    public void Deal(BlackJackCard info)
    {
        Cards.AddCard(info.Hand, info.Card, isAnimate: true);
        DealerChat.Set(LogSetType.BaccaratCard, info);
    }

    /// <summary>A side bet needs no main one.</summary>
    protected override bool Takes(int spot) => true;
}
