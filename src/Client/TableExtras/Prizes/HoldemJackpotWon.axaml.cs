namespace Vell.Client;

/// <summary>The banner of a jackpot, the table's or the king's, from which the chips rain on the winners. It is made for one win and gone after it.</summary>
public sealed partial class HoldemJackpotWon : View
{
    const int Flights = 15;
    const double SlideSeconds = 0.5, RainAt = 1, FlightPace = 0.12, FlashAt = 2, LeaveAt = 4;

    static readonly Point Above = new(0, 500), Rest = new(0, 204);

    public HoldemJackpotWon() => InitializeComponent();

    /// <summary>Books the shares at once, and then shows them.</summary>
    /// <param name="king">The winner of a king's jackpot, whose face the banner shows.</param>
    public static void Show(Room room, int[] sitNos, long reward, PlayerInfo? king = null)
    {
        if (sitNos is []) return;
        var share = reward / sitNos.Length;
        Sit[] winners = [.. sitNos.Select(sitNo => room.Sits[sitNo])];
        foreach (var sit in winners)
        {
            room.BookSeat(sit.SitNo, room.CurrentUserSitChip + share);
            sit.SetSitChip(sit.SitChip + share, animate: true);
        }
        room.Passing.Children.OfType<HoldemJackpotWon>().FirstOrDefault()?.Destroy();
        var banner = room.Passing.Add(new HoldemJackpotWon(), Above);
        banner.TxtJackpotWonAmount.Amount = reward;
        if (king is not null)
            (banner.Headline.TranslationName, banner.Face.Reference, banner.Face.IsVisible, banner.Emblem.Of) = ("Room/King/Jackpot", king.Picture, true, "👑");
        banner.Play(room, winners, share);
    }

    void Play(Room room, Sit[] winners, long share)
    {
        room.Scenery.Dim(true);
        room.PlaySound(Audio._audio.JackpotWin);
        room.Passing.Add(ParticlePresets.Confetti()).PlayOnce();
        var show = this.Sequence().Append(this.MoveTo(Rest, SlideSeconds).Ease(Ease.OutBack)).Join(this.FadeTo(1, SlideSeconds));
        foreach (var sit in winners)
        {
            for (var flight = 0; flight < Flights; flight++)
                show.Call(RainAt + flight * FlightPace, () => FlyingBet.Throw(room.Passing, share / Flights, Rest - new Point(0, 60), sit.Position));
            show.Call(FlashAt, sit.WinnerChipColorAnim);
        }
        show.Call(LeaveAt, () => room.Scenery.Dim(false))
            .Insert(LeaveAt, this.MoveTo(Above, SlideSeconds)).Join(this.FadeTo(0, SlideSeconds))
            .Call(this.Destroy);
    }
}
