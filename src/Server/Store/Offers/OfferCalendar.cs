using System.Globalization;

namespace Vell.Server;

/// <summary>Which offers run when: they take turns, three at a time, and each has its turn once a week.</summary>
sealed class OfferCalendar(World world) : Feature
{
    const long Week = 7 * 86_400;
    /// <summary>What a player has seen shows itself again on the next day: not on the same, nor right after midnight.</summary>
    const int Rest = 16 * 3600;
    const int AtATime = 3;

    /// <summary>In the lobby an offer opens as soon as its card is in the middle, so none lies on the way from one game to another.</summary>
    const int AfterTheGames = 100;

    /// <summary>Those of each feature are spread evenly over the week.</summary>
    public IReadOnlyList<Offer> All => field ??=
    [
        .. world.Features.All.Select(feature => feature.Offers.ToList())
            .SelectMany(offers => offers.Select((offer, index) => (Offer: offer, Place: (index + 0.5) / offers.Count)))
            .OrderBy(placed => placed.Place).Select(placed => placed.Offer),
    ];

    IReadOnlyList<Offer> Rota => field ??= [.. All.Where(offer => offer.TakesTurns)];

    long Turn => Week / Rota.Count;

    public override void Configure(GameSettings settings, Catalogues catalogues) => settings.Config.Limits.OfferDisplayLimit = 1;

    public override void AddCommands(Commands commands)
    {
        commands.Begin("The store");
        commands.Add("offer", "[ID]", "starts an offer now; without an id, lists them", line =>
        {
            if (line.Words is [var id]) Force(id);
            var running = Running();
            line.Answer = string.Join(' ', Rota.Select(offer => running.Exists(run => run.Offer == offer) ? $"[{offer.Id}]" : offer.Id));
        });
    }

    public override void AddToState(Account account, BonusStateResponse state) => state.Offers = [.. ListedFor(account).Select(Describe)];

    /// <summary>The newest first, and then those that take no turns.</summary>
    public List<OfferRun> Running()
    {
        var turn = world.Now / Turn;
        var planned = Enumerable.Range(0, AtATime).Select(age => RunOf(Rota[(int)((turn - age) % Rota.Count)], (turn - age) * Turn));
        var starts = world.Peek<ForcedOffers>()?.Starts ?? [];
        var forced = All.Where(offer => starts.ContainsKey(offer.Id)).Select(offer => RunOf(offer, starts[offer.Id]));
        var inTurn = forced.Concat(planned).Where(run => run.End > world.Now).OrderByDescending(run => run.Start).DistinctBy(run => run.Offer);
        return [.. inTurn, .. All.Select(offer => offer.OwnRun(world)).OfType<OfferRun>()];
    }

    /// <summary>An offer that the player can see now; none for any other ids.</summary>
    public OfferVisit? Visit(Account account, string offerId, string scheduleId) =>
        VisitsOf(account).FirstOrDefault(visit => visit.Run.Offer.Id == offerId && visit.Run.ScheduleId == scheduleId);

    /// <summary>
    /// The run that a purchase was made in, which may be over: what was paid is delivered however late it comes.
    /// One that has lost its schedule counts for the latest run.
    /// </summary>
    public OfferVisit Visit(Purchase purchase, Offer offer)
    {
        var begun = purchase.ScheduleId?.Split('-')[^1];
        var isNamed = long.TryParse(begun, CultureInfo.InvariantCulture, out var start) && start > 0 && start <= world.Now;
        var latest = Running().Find(run => run.Offer == offer) ?? RunOf(offer, 0);
        return new(world, purchase.Buyer, isNamed && (latest.Start == 0 || start < latest.Start) ? RunOf(offer, start) : latest);
    }

    static OfferScheduleResult Describe(OfferVisit visit, int index)
    {
        var (offer, start, end) = visit.Run;
        return new()
        {
            Type = offer.Type,
            OfferId = offer.Id,
            ScheduleId = visit.Run.ScheduleId,
            EventId = offer.EventId(visit.World),
            StartTime = start,
            EndTime = end,
            TimeLeft = visit.SecondsLeft,
            OrderIndex = (short)(AfterTheGames + index),
            AutoShow = offer.Areas.Contains(OfferShowArea.AutoShow),
            RepeatTime = Rest,
            O = new DynamicOfferBonusResponse
            {
                Id = offer.Id,
                StoreImage = offer.Picture,
                IsCollectable = offer.IsCollectable(visit),
                IsLobby = offer.Areas.Contains(OfferShowArea.Lobby),
                IsStore = offer.Areas.Contains(OfferShowArea.ChipStore),
                ShowArea = offer.Areas,
            },
        };
    }

    OfferRun RunOf(Offer offer, long start) => new(offer, start, start + AtATime * Turn);

    IEnumerable<OfferVisit> ListedFor(Account account) => VisitsOf(account).Where(visit => !visit.Run.Offer.IsUsedUp(visit));

    IEnumerable<OfferVisit> VisitsOf(Account account)
    {
        var unfinished = All.Select(offer => offer.Unfinished(world, account) is { } start ? RunOf(offer, start) : null).OfType<OfferRun>();
        return Running().Concat(unfinished).DistinctBy(run => run.Offer).Select(run => new OfferVisit(world, account, run));
    }

    void Force(string id)
    {
        if (Rota.All(offer => offer.Id != id)) throw new CommandException($"Choose from {string.Join(", ", Rota.Select(offer => offer.Id))}.");
        world.State<ForcedOffers>().Starts[id] = world.Now;
        foreach (var session in world.Sessions.All) world.Sessions.Refresh(session.Account);
    }
}
