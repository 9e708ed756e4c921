namespace Vell.Client;

/// <summary>
/// A full house or better: its cards leave the reels for the middle of a dark screen, and the win is counted up. It
/// ends by itself.
/// </summary>
public sealed partial class BigWinShow : UserControl
{
    /// <summary>Seconds that it takes beside the counting.</summary>
    public const double Overhead = 5.475;

    const double AmountsAt = 1.875, CardPitch = 160;

    public BigWinShow() => InitializeComponent();

    /// <summary>True once nothing behind it shows through, false when it begins to fade.</summary>
    public event Action<bool>? Covers;

    public void Play(CardObj[] onBoard, int handId, int ratio, long win, long jackpot, double duration, SoundClip sound)
    {
        Audio.PlayOneShot(Audio.Clip("bonus_open"));
        BigWinHandName.Text = PayList.HandName(handId);
        var particles = Scene.Add(ParticlePresets.Fountain("gold redChip"), new Point(0, -560));
        particles.SiblingIndex = BigWinShadow.SiblingIndex + 1;
        particles.Area = new(1500, 0);
        particles.Speed = (1000, 1600);
        particles.Lifetime = 2;
        particles.Duration = duration + 1;

        var show = this.Sequence().Append(Veil.FadeTo(1, 0.5)).Call(() => Covers?.Invoke(true))
            .Append(BigWinShadow.FadeTo(1, 0.5));
        foreach (var (place, view) in onBoard.Index())
        {
            var card = Scene.Add(new PlayingCard
            {
                Of = view.CardValue.Value, Lit = true, Width = view.Width, Height = view.Height,
            }, view.WorldPosition);
            show.Insert(0.5 + 0.075 * place, card.MoveTo((place - 2) * CardPitch, 0, 1));
        }
        show.Insert(AmountsAt, BigWinHandBg.ScaleTo(1, 0.5).Ease(Ease.OutBack)).Call(AmountsAt, () =>
        {
            Audio.Sfx.PlayOneShot(sound, 0.75); // the opening still rings
            particles.Play();
            Count(BigWinAmount, BigWinAmount, win, duration);
            Count(BigWinRatio, BigWinRatio, ratio, duration);
            if (jackpot > 0) Count(JackpotLine, BigWinJackpotAmount, jackpot, duration);
        });
        show.Call(AmountsAt + 3 + duration, () =>
        {
            Covers?.Invoke(false);
            this.FadeOut(1).OnEnd(this.Destroy);
        });
    }

    static void Count(Control line, AmountText text, long amount, double duration)
    {
        text.CountTo(amount, duration);
        line.Sequence().Append(line.ScaleTo(1.2, duration).Ease(Ease.OutQuint))
            .Append(line.ScaleTo(1, 0.5).Ease(Ease.InOutElastic));
    }
}
