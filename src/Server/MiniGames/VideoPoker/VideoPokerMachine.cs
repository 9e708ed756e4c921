/*
 * Takes a player through a packet of deals: Buy charges gold, then Deal and Draw alternate until
 * no deals are left. Play is the entry for each request; it acts only when the requested step is
 * the one the game waits for, except that levels can be raised at any step. Wins gather in the
 * game's state, and Play grants them once the last draw has made the game complete, then starts a
 * new game that carries the lasting progress on. Deal and Draw price hands through the same Pays,
 * so the suggested hold fits what the draw will pay.
 */
using System.Security.Cryptography;
using static Vell.Server.MiniStakes;

namespace Vell.Server;

/// <summary>
/// Video poker: packets of deals for gold, paid in chips when the last one is drawn. A refused step is answered with
/// the game as it stands.
/// </summary>
sealed class VideoPokerMachine(World world) : Feature
{
    public override IEnumerable<Operation> Operations =>
    [
        Operation.Refusable("POST /videopoker/Game", call => Play(call.Account, call.Body<VideoPokerRequest>()),
            call => call.Account.State<VideoPokerPlayer>().Game),
    ];

    VideoPokerConfig Config => world.Settings.Mini.VideoPoker;

    // MiniGameReturnTests measures what a packet returns with all five hands and no row raised.
    public override void Configure(GameSettings settings, Catalogues catalogues) => settings.Mini.VideoPoker = new()
    {
        Deals = [10, 10, 10, 10],
        Golds = [2, 10, 50, 200],
        Ratio = [1, 5, 25, 100],
        PayOuts = [0, 880_000, 2 * M, 3 * M, 5 * M, 7 * M, 10 * M, 30 * M, 100 * M, 800 * M],
        Jackpot = [250 * M, 1250 * M, 6 * B, 25 * B],
        JackpotTarget = [3000, 3000, 3000, 3000],
        NextTime = [3600, 3600, 3600, 3600],
        MinHandId = HandIds.StraightFlush,
        Hand3 = HandIds.OnePair,
        Hand4 = 2,
    };

    public override void AddCommands(Commands commands)
    {
        commands.Begin("Mini games");
        commands.Add("videopoker", "CARDS", "deals these five cards next, such as As Ks Qs Js Ts", line =>
        {
            // Intersect drops unknown words and repeats, so "As As Ks Qs Js" leaves four cards and
            // is refused.
            string[] cards = [.. line.Words.Intersect(Deck.Holdem.Select(card => card.Value))];
            if (cards.Length != VideoPokerRules.HandSize) throw new CommandException("Name five different cards.");
            line.Account.State<VideoPokerPlayer>().ForcedCards = cards;
        });
    }

    public VideoPokerResult Play(Account account, VideoPokerRequest request)
    {
        var player = account.State<VideoPokerPlayer>();
        var game = player.Game;
        // A pair of steps without a case changes nothing, and the game goes back as it stands.
        switch (request.Step, game.Step)
        {
            case (VideoPokerStep.Buy, VideoPokerStep.Buy): Buy(account, game, request.Packet); break;
            case (VideoPokerStep.Deal, VideoPokerStep.Deal): Deal(player); break;
            // The flags are read by card place, so there must be one for each card.
            case (VideoPokerStep.Draw, VideoPokerStep.Draw) when request.Draw.Length == VideoPokerRules.HandSize:
                Draw(account, game, request.Draw);
                break;
            case (VideoPokerStep.LevelUp, _): LevelUp(account, game, request.Level); break;
        }
        if (game.Step != VideoPokerStep.Complete) return game;

        // Payout holds the wins of this packet by hand id.
        world.Cashier.Grant(account, new() { Chips = game.State.Payout.Sum() });
        // The finished game is what gets answered, while the player already holds the next one.
        // Payout starts afresh; levels, totals and the best hand go on.
        player.Game = new()
        {
            State = { TotalPayout = game.State.TotalPayout, MaxHand = game.State.MaxHand },
            PlayerLevel = game.PlayerLevel, PlayerMaxHandId = game.PlayerMaxHandId, PlayerTotalDeals = game.PlayerTotalDeals,
        };
        return game;
    }

    static Queue<string> Shuffled(string[] without)
    {
        string[] cards = [.. Deck.Holdem.Select(card => card.Value).Except(without)];
        RandomNumberGenerator.Shuffle(cards.AsSpan());
        return new(cards);
    }

    /// <summary>
    /// Uses the level at the moment of asking, so a level raised between deal and draw is the one
    /// the draw is priced with.
    /// </summary>
    long Pays(VideoPokerResult game, int handId) =>
        VideoPokerRules.Payout(Config, game.State.Packet, handId, game.PlayerLevel[handId]);

    void Buy(Account account, VideoPokerResult game, VideoPokerPacket packet)
    {
        // The packet is checked first because it indexes Golds. Charge answers null when the gold
        // was taken.
        if (!Enum.IsDefined(packet) || world.Cashier.Charge(account, gold: Config.Golds[(int)packet]) is not null) return;
        game.Step = VideoPokerStep.Deal;
        game.State.Packet = packet;
        game.State.Deals = Config.Deals[(int)packet];
    }

    void Deal(VideoPokerPlayer player)
    {
        var (game, state) = (player.Game, player.Game.State);
        // Forced cards come first and the shuffled rest fills up to five; without a wish all five
        // are random.
        state.Cards = [.. player.ForcedCards.Concat(Shuffled(player.ForcedCards)).Take(VideoPokerRules.HandSize)];
        // PlayerLevel has an entry for each hand id, so going over it yields the pay table that
        // BestHold indexes by hand id.
        state.AutoHold = BestHold.Of(
            HandEvaluate.ToCardValues(state.Cards),
            [.. game.PlayerLevel.Select((_, handId) => Pays(game, handId))]).Hold;
        // Settled at the deal, so Draw plays the hands the player was shown.
        state.ExtraHands = VideoPokerRules.ExtraHands(Config, game.PlayerMaxHandId, game.PlayerTotalDeals);
        player.ForcedCards = [];
        game.Game = new();
        game.Step = VideoPokerStep.Draw;
    }

    void Draw(Account account, VideoPokerResult game, bool[] held)
    {
        var (state, outcome) = (game.State, game.Game);
        List<HandResponse> hands = [];
        outcome.Draw = held;
        // Index 0 is the main hand; the extra ones keep their own indexes.
        foreach (var index in state.ExtraHands.Prepend(0))
        {
            // Each hand draws from its own shuffle of the 47 cards not dealt. A discarded card
            // cannot come back, which is also what BestHold counts with.
            var rest = Shuffled(without: state.Cards);
            outcome.Cards[index] = [.. state.Cards.Select((card, place) => held[place] ? card : rest.Dequeue())];
            hands.Add(HandEvaluate.Evaluate(HandEvaluate.ToCardValues(outcome.Cards[index])));
            var handId = outcome.HandIds[index] = hands[^1].Id;
            var win = outcome.Winning[index] = Pays(game, handId);
            state.Payout[handId] += win;
            state.TotalPayout[handId] += win;
        }

        var best = hands.Max()!;
        // A hand of the same id replaces the remembered one too.
        if (best.Id >= game.PlayerMaxHandId) state.MaxHand = new() { Id = best.Id, Value = best.Total, Cards = best.GetCards };
        game.PlayerMaxHandId = Math.Max(game.PlayerMaxHandId, best.Id);
        game.PlayerTotalDeals++;
        // With 10 deals the tenth draw brings this to 0 and completes the packet.
        game.Step = --state.Deals > 0 ? VideoPokerStep.Deal : VideoPokerStep.Complete;
        // Each draw enters the race, but carries a score only from MinHandId up.
        world.Get<Races>().Enter(
            account, JackpotType.VideoPoker, (int)state.Packet, 1,
            best.Id >= Config.MinHandId ? RaceScore.OfHand(best) : null);
    }

    void LevelUp(Account account, VideoPokerResult game, int handId)
    {
        // The range is tested before it is used as an index. A high card has no level to raise.
        if (handId is < HandIds.OnePair or > HandIds.RoyalFlush || game.PlayerLevel[handId] >= VideoPokerRules.TopLevel) return;
        if (world.Cashier.Charge(account, gold: VideoPokerRules.LevelPrice(Config, game.PlayerLevel[handId])) is null)
            game.PlayerLevel[handId]++;
    }
}
