namespace Vell.Client;

/// <summary>Holds the cards on the table against the viewer's bingo card, each time one of them turns.</summary>
public sealed class BingoMarks
{
    readonly Room _room;

    public BingoMarks(Room room)
    {
        _room = room;
        room.Renewed += CheckCards;
        room.CardPool.CardTurned += () =>
        {
            if (Compare()) Changed?.Invoke();
        };
    }

    /// <summary>The bingo card, or what is hit on it.</summary>
    public event Action? Changed;

    /// <summary>The cards on the bingo card that this hand has shown so far. The server covers them when it ends.</summary>
    public HashSet<string> Hits { get; private set; } = [];

    public void CheckCards()
    {
        Compare();
        Changed?.Invoke();
    }

    /// <summary>Returns whether the hits have changed.</summary>
    bool Compare()
    {
        var (before, card) = (Hits, Bingo.BingoCard);
        HashSet<CardObj> marked = card.State == BingoCardState.InProgress ? [.. Counted().Where(view => card.Cards.Contains(view.CardValue.Value))] : [];
        foreach (var view in _room.CardPool.InUse) view.Bingo.IsVisible = marked.Contains(view);
        Hits = [.. marked.Select(view => view.CardValue.Value)];
        return !Hits.SetEquals(before);
    }

    IEnumerable<CardObj> Counted()
    {
        if (_room.IsHandCounted) return []; // a card that is bought now gains nothing by this hand
        if (_room is not { CurrentUserIsSit: true, CurrentUserSitNo: var sitNo, Info.Mode: var mode }) return [];
        var bets = _room.DealerTable?.Bets;
        var (own, middle) = (Known(sitNo), Known(CardPool.Board));
        if (own is [] && bets?.InUse.Any(bet => bet.Spot?.SitNo == sitNo) != true) return []; // seated, but not in this hand
        HashSet<string> codes = [.. BingoRules.Counted(mode, ValuesOf(own), ValuesOf(middle), _room.HasSixCardBet)];
        return own.Concat(middle).Where(view => view.IsFaceUp && codes.Contains(view.CardValue.Value));
    }

    List<CardObj> Known(int owner) => [.. _room.CardPool.SitCards(owner).Where(view => view.CardValue.Value != "")];

    static List<Card> ValuesOf(List<CardObj> views) => views.ConvertAll(view => view.CardValue);
}
