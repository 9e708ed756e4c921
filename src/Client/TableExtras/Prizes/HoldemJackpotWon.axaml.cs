/*
 * Pays out a jackpot on screen. Both Show methods work out each winner's share and hand over to
 * Raise, which books the chips, replaces any earlier banner and starts Play. Play runs one timed
 * sequence: the banner slides in, chips fly to the winners, and it slides out and destroys itself.
 * What Show adds after Raise, such as the king's face or the winners' rows, goes onto a banner
 * that is already running.
 */
namespace Vell.Client;

/// <summary>The banner of a jackpot, the table's or the king's, from which the chips rain on the winners. It is made for one win and gone after it.</summary>
public sealed partial class HoldemJackpotWon : View
{
    /// <summary>
    /// Fifteen throws 0.12 seconds apart start at 1 second, so the last leaves at 2.68, well before
    /// the banner goes at 4.
    /// </summary>
    const int Flights = 15, LongestRun = 8;
    const double SlideSeconds = 0.5, RainAt = 1, FlightPace = 0.12, FlashAt = 2, GainAt = 3.5, LeaveAt = 4;

    /// <summary>
    /// Above is where the banner starts and ends, out of its resting place; the other two are where
    /// it stops.
    /// </summary>
    static readonly Point Above = new(0, 500), Rest = new(0, 204), AboveDealersCards = new(0, 356);

    public HoldemJackpotWon() => InitializeComponent();

    /// <summary>Books the shares at once, and then shows them.</summary>
    /// <param name="king">The winner of a king's jackpot, whose face the banner shows.</param>
    public static void Show(Room room, int[] sitNos, long reward, PlayerInfo? king = null)
    {
        // Without winners there is nothing to show, and the division below would fail on zero.
        if (sitNos is []) return;
        // The share is a whole number: 1000 among three gives 333 each, while the banner still
        // shows the full 1000.
        var banner = Raise(room, reward, [.. sitNos.Select(sitNo => (room.Sits[sitNo], reward / sitNos.Length))], Rest);
        if (king is null) return;
        banner.Headline.TranslationName = "Room/King/Jackpot";
        banner.Emblem.Of = "👑";
        banner.Face.Reference = king.Picture;
        banner.King.UserId = king.Id;
        banner.King.IsVisible = true;
    }

    /// <summary>High card flush: with a row for each winner, and above the dealer's cards, which are part of the win.</summary>
    public static void Show(Room room, JackpotBetWinners info)
    {
        var banner = Raise(room, info.Reward, [.. info.Sits.Select(winner => (room.Sits[winner.SitNo], winner.Reward))], AboveDealersCards);
        banner.WinnerItems.IsVisible = true;
        foreach (var winner in info.Sits)
        {
            var sit = room.Sits[winner.SitNo];
            banner.WinnerItems.Add(Row(winner, sit.Player));
            // Raise has already added the reward to the seat's chips, hence isSetChip: false for
            // this later display of the gain.
            banner.After(GainAt, () => sit.IncrementSitChip(winner.Reward, isSetChip: false));
        }
    }

    static StackPanel Row(JackpotBetWinner winner, PlayerInfo? player)
    {
        var cards = winner.Cards.Split(',');
        // The number of cards in the winning run gives the hand its name.
        var name = HandEvaluate.HandNameLocalization(cards.Length, PokerMode.HighCardFlush, isStraight: true);
        var (hand, row) = (new StackPanel(), new StackPanel { Classes = { "row" }, Spacing = 3 });
        // Every row has eight places, so rows line up: a run of five leaves the last three without
        // a card.
        for (var place = 0; place < LongestRun; place++) row.Add(new PlayingCard { Of = cards.ElementAtOrDefault(place), Width = 44, Height = 62 });
        hand.Children.AddRange(
        [
            new RichText { Classes = { "number", "centred" }, FontSize = 24, Text = $"{name}  ·  {Markup.Isolated(winner.Reward.ToDollars())}" },
            row,
        ]);
        // The player may have left the seat, in which case the face has neither id nor picture.
        var face = new UserProfileClicker { UserId = player?.Id, Content = new Avatar { Width = 96, Height = 96, Reference = player?.Picture } };
        return new() { Classes = { "row" }, Children = { face, hand } };
    }

    static HoldemJackpotWon Raise(Room room, long reward, (Sit Sit, long Share)[] winners, Point rest)
    {
        // Chips are booked before any animation, so the amounts do not depend on the banner
        // playing to its end.
        foreach (var (sit, share) in winners)
        {
            room.BookSeat(sit.SitNo, room.CurrentUserSitChip + share);
            sit.SetSitChip(sit.SitChip + share, animate: true);
        }
        // Clearing first keeps a single banner on the table when two wins come close together.
        room.Banners.DestroyChildren();
        var banner = room.Banners.Add(new HoldemJackpotWon(), Above);
        banner.TxtJackpotWonAmount.Amount = reward;
        banner.Play(room, winners, rest);
        return banner;
    }

    void Play(Room room, (Sit Sit, long Share)[] winners, Point rest)
    {
        room.Scenery.DoVell(true);
        room.PlaySound(Audio._audio.JackpotWin);
        room.Passing.Add(ParticlePresets.Confetti()).PlayOnce();
        var show = this.Sequence().Append(this.MoveTo(rest, SlideSeconds).Ease(Ease.OutBack)).Join(this.FadeTo(1, SlideSeconds));
        foreach (var (sit, share) in winners)
        {
            // Each throw carries a fifteenth of the share, rounded down. This is only for show, as
            // the chips are already booked.
            for (var flight = 0; flight < Flights; flight++)
                show.Call(RainAt + flight * FlightPace, () => FlyingBet.Throw(room.Passing, share / Flights, rest - new Point(0, 60), sit.Position));
            show.Call(FlashAt, sit.WinnerChipColorAnim);
        }
        // The scenery is switched back as the banner starts to leave, and Destroy comes last,
        // after the slide and fade.
        show.Call(LeaveAt, () => room.Scenery.DoVell(false))
            .Insert(LeaveAt, this.MoveTo(Above, SlideSeconds)).Join(this.FadeTo(0, SlideSeconds))
            .Call(this.Destroy);
    }
}
