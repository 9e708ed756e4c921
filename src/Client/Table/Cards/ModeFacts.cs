namespace Vell.Client;

/// <summary>How the table of a mode looks, and how its cards lie and are read. The defaults are those of the games between players.</summary>
public sealed record ModeFacts
{
    static readonly ModeFacts Poker = new(), OwnCards = new() { BoardSize = 0 }, Stud = new() { BoardIsDealers = true, HintStreets = [] };
    static readonly ModeFacts AgainstDealer = new() { DealerHasHoleCards = true, PossibleHandsTargetHandId = HandIds.TwoPair, HintStreets = [1] };

    /// <summary>0 where the game's controller lays out all cards itself.</summary>
    public int BoardSize { get; init; } = 5;

    /// <summary>The cards of the first street; each later one adds one.</summary>
    public int FlopSize { get; init; } = 3;

    /// <summary>The row in the middle is the dealer's hand, and no part of the players'.</summary>
    public bool BoardIsDealers { get; init; }

    /// <summary>The row lies in groups of three, two and two.</summary>
    public bool IsStaged { get; init; }

    /// <summary>The last card in the middle serves a side bet alone, and lies apart.</summary>
    public bool HasSideCard { get; init; }

    /// <summary>The spot of the bet on the best five of six cards.</summary>
    public int? SixCardSpot { get; init; }

    public bool DealerHasHoleCards { get; init; }

    /// <summary>From this street on the viewer's hand is measured against the dealer's open one.</summary>
    public int LastStreet { get; init; } = 3;

    /// <summary>Only hands above this one are worth a hint.</summary>
    public int PossibleHandsTargetHandId { get; init; } = HandIds.Trips;

    public int[] HintStreets { get; init; } = [1, 2];

    public bool HasHandMeter { get; init; } = true;
    public bool HasHistory { get; init; } = true;

    /// <summary>Somebody deals, who can be seen and tipped.</summary>
    public bool HasCroupier { get; init; } = true;

    /// <summary>All seats bet on the same fields, which leave no room for print on the felt.</summary>
    public bool HasBetFields { get; init; }

    /// <summary>See <see cref="LoneSeat"/>.</summary>
    public bool HasLoneSeat { get; init; }

    /// <summary>Of all seats but the one in front.</summary>
    public double SeatScale { get; init; } = 1;

    public double FrontScale => HasLoneSeat ? 1 : HasBetFields ? 1.3 : 1.5;

    public static ModeFacts Of(PokerMode mode) => mode switch
    {
        PokerMode.Trio => Stud with { BoardSize = 3, SixCardSpot = BingoRules.SixCardSpot },
        PokerMode.HighCardFlush => Stud with { BoardSize = 7, HasHandMeter = false },
        PokerMode.CaribbeanStud or PokerMode.WildCardStud => Stud,
        PokerMode.Ultimate or PokerMode.CasinoHoldem => AgainstDealer,
        PokerMode.CaribbeanHoldem => AgainstDealer with { LastStreet = 2 },
        PokerMode.HoldemBonus => AgainstDealer with { HintStreets = [1, 2] },
        PokerMode.Ridem => new()
        {
            BoardSize = 3,
            FlopSize = 1,
            HasSideCard = true,
            SixCardSpot = 4,
            PossibleHandsTargetHandId = HandIds.TwoPair,
            HintStreets = [0, 1],
        },
        PokerMode.Holdem357 => new() { BoardSize = 7, IsStaged = true, HintStreets = [], HasBetFields = true, SeatScale = 0.9 },
        PokerMode.BlackJack => OwnCards,
        PokerMode.Baccarat => OwnCards with { HasBetFields = true, SeatScale = 0.9 },
        PokerMode.DragonTiger => OwnCards with { HasBetFields = true },
        PokerMode.HoldemBet => OwnCards with { HasBetFields = true, HasLoneSeat = true, HasCroupier = false, HasHistory = false },
        _ => Poker,
    };
}
