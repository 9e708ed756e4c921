namespace Vell.Client;

/// <summary>The viewer's cards, the name of the hand that they make, and the meter of its chance to win.</summary>
public partial class OwnHand : View
{
    const double FillSeconds = 0.5, Rim = 28;

    public OwnHand()
    {
        InitializeComponent();
        Clear();
    }

    public List<Card> Cards { get; private set; } = [];
    public string HandName => HandType.Text ?? "";

    /// <summary>What the meter shows or is on its way to, from 0 to 1.</summary>
    public double Odds { get; private set; }

    public void Clear()
    {
        (Cards, Odds, HandType.Text) = ([], 0, "-");
        CurrentUserHandNameValueStraightFlush.Hide();
        HandBar.KillTweens();
        (HandBar.ScaleX, HandBar.Background) = (0, new SolidColorBrush(Colors.Odds(0)));
        FollowSetting();
    }

    /// <param name="pace">When the first card leaves and how long after it each next one; none to lay them down at once.</param>
    internal void Deal(Room room, string[] cards, (double Delay, double RoundTime)? pace)
    {
        Cards = [.. cards.Select(text => new Card(text))];
        var mode = room.Info?.Mode ?? PokerMode.Holdem;
        var panel = TablePlaces.OwnCards(mode);
        (Meter.Position, Meter.Width) = (new(panel.X, panel.Y), Positions.CurrentUserSize(mode).X + Rim);
        CurrentUserHandNameValueStraightFlush.Position = Meter.Position + new Point(Meter.Width / 2 + 10, 0);
        Gauge.IsVisible = room.Facts.HasHandMeter;
        var dealing = room.Motion.Sequence();
        foreach (var (index, text) in cards.Index())
        {
            var card = room.CardPool.GetCard(room.CurrentUserSitNo, index, CurrentUserCardsParent);
            var (place, angle, scale) = TablePlaces.OwnCard(mode, index, cards.Length);
            var at = pace?.Delay + index * pace?.RoundTime ?? 0;
            card.Scale = 0;
            card.SetCardValue(text, isAnimate: pace is not null, delay: at);
            dealing.Insert(at, card.ScaleTo(scale, 0.3)).Join(card.MoveTo(place, HandTimeline.CardFlight)).Join(card.TurnTo(angle, 0.35));
            if (pace is not null) room.Motion.After(at, () => room.PlaySound(Audio._audio.Deal));
        }
        if (pace is null) dealing.Complete();
    }

    public void ShowName(string name, string? second = null)
    {
        if (second is not null && Values.PlayerSettings.HandMeter) CurrentUserHandNameValueStraightFlush.ShowHand(second);
        if (name != HandName && Meter.IsVisible) Meter.PunchScale(0.1, 0.3, vibrato: 6);
        HandType.Text = name;
        FollowSetting();
    }

    public void FillHandBar(double odds)
    {
        if (Cards.Count == 0) return; // the viewer stood up while the odds were being worked out
        HandBar.KillTweens();
        HandBar.ScaleXTo(odds, FillSeconds).Ease(Ease.Linear);
        HandBar.To(Border.BackgroundProperty, Colors.Odds(odds), FillSeconds).Ease(Ease.Linear);
        if (Values.PlayerSettings.HandMeter) Audio.PlayOneShot(MeterSound(Odds, odds));
        Odds = odds;
    }

    public void FollowSetting()
    {
        if (Cards.Count > 0 && Values.PlayerSettings.HandMeter) Meter.FadeIn();
        else if (Meter.IsVisible) Meter.FadeOut();
    }

    internal static SoundClip MeterSound(double before, double odds) =>
        (odds > before ? Audio._audio.HandmeterPos : Audio._audio.HandmeterNeg)[(int)(Math.Clamp(odds, 0, 1) * 7)];
}
