/*
 * Shows the jackpot, the tickets on sale and the places taken in the running draw. Show first
 * fills the page from the stored packet and then fetches a fresh one, so there is something to see
 * before the reply comes. SetValues rebuilds the jackpot and tickets, while FillPlayers renews
 * only the seats and the number still free. A purchase refills the seats, and a timer fetches
 * again while the page is shown and the player holds a ticket.
 */
namespace Vell.Client;

/// <summary>The running lottery and its four tickets, each of which brings chips and plays for a share of the jackpot.</summary>
public sealed partial class SpecialLottery : OfferPage
{
    const int Slots = 4;
    const double RefreshSeconds = 4;

    public SpecialLottery()
    {
        InitializeComponent();
        for (var seat = 0; seat < OfferRules.LotterySeats; seat++) Seats.Add(new LotterySeat(104));
        FairButton.Click += (_, _) => Ask(new LotteryWinnersList());
        VideoButton.Click += (_, _) => Viewers.TutorialVideo.Show(Values.EndPoints!.LotteryTutorialVideo);
        this.WhenPurchased(ProductType.Lottery, _ => FillPlayers());
        this.WhileShown(() => Clock.Every(RefreshSeconds, FollowOwnDraw));
    }

    static SpecialLotteryPacket Packet => Values.BonusState.SpecialLotteryPacket;

    public void Show(bool isUserCall)
    {
        // The button shows only when there is an address to play, and its click handler relies on
        // that when it reads EndPoints without a check.
        VideoButton.IsVisible = Values.Scripts.Lobby is not null && !string.IsNullOrEmpty(Values.EndPoints?.LotteryTutorialVideo);
        SetValues();
        FillPlayers();
        Begin(ProductType.Lottery, isUserCall ? "LotteryButtonClick" : "SpecialOfferLotteryPageAutoView", "LotteryPageClosed");
        Fetch();
    }

    void Fetch() => Api.Bonus.GetLottery(packet =>
    {
        Values.BonusState.LotteryPacket = packet;
        // The prizes on the tickets follow from the jackpot, so the cards are rebuilt only when
        // that has changed and not at every timed reply.
        if (Jackpot.Amount != ShownJackpot()) SetValues();
        FillPlayers();
    }).CancelWith(this);

    /// <summary>Who holds a ticket sees the places fill.</summary>
    void FollowOwnDraw()
    {
        // Without a running draw the comparison is null against true, which is false, and nothing
        // is asked.
        if (Packet.Info?.Players.Exists(player => player.UserId == Values.MyInfo.UserId) == true) Fetch();
    }

    static long ShownJackpot() => OfferRules.LotteryJackpot(Values.MyInfo.Benefit(), Packet.Jackpot);

    internal void SetValues()
    {
        // Set first, because the prize of each ticket below is reckoned from this amount.
        Jackpot.Amount = ShownJackpot();
        var products = OnSale(ProductType.Lottery).Take(Slots).ToList();
        var winPack = Benefit.AlbumPack(Use.GetSideProducts(OfferRules.LotteryWin, isSegment: true).AlbumPack);
        Tickets.DestroyChildren();
        foreach (var (index, product) in products.Index())
        {
            // Counts from the end: four products become tickets 0 to 3, but three become 1 to 3,
            // so the last product is always the highest ticket.
            var ticket = (LotteryType)(index + Slots - products.Count);
            var extras = Use.GetSideProducts(product.Id, isSegment: true);
            // The final value already includes the multiplier, and both the card's main figure and
            // its extras read it from here.
            extras.Chip = product.GetValues(isVl: true, extras.Multiplier).FinalValue;
            extras.VipPoint = product.VipPoint;
            var prize = Markup.Isolated(OfferRules.LotteryPrize(Ratios, ticket, Jackpot.Amount).ToShortDollars("0.##"))
                + (winPack is null ? "" : $" + <sprite name={winPack.Sprite}>");
            var card = Tickets.Add(new PacketCard { Width = 416 });
            card.Show(product, (int)ticket + 2, Localization.Text($"OfferGames/Lottery/Ticket/{ticket}"), extras.Chip,
                Localization.Text("OfferGames/Lottery/PlaysFor", ("prize", prize)), new LotteryTicket(ticket) { Width = 270, Height = 160, Angle = -7 });
            card.Caption.Foreground = LotterySeat.InkOf(ticket);
            (card.Note.FontSize, card.Note.Height, card.Note.Foreground) = (40, 62, Palette.Brush("InkGold"));
            card.ShowExtras(extras);
        }
    }

    internal void FillPlayers()
    {
        var players = Packet.Info?.Players ?? [];
        // Places past the end of the list get null, which empties seats still filled from a former
        // draw.
        foreach (var (index, seat) in Seats.Children.Cast<LotterySeat>().Index()) seat.Show(players.ElementAtOrDefault(index));
        // With ten seats and three players seven are free; more players than seats count as none
        // free.
        Waiting.With(("free", Math.Max(0, OfferRules.LotterySeats - players.Count)));
    }
}
