/*
 * Presents a booked prize in a fixed order: the visible pieces pop in one after another with a
 * swoosh and a flash, then the collect button appears. LuckyBonusV2 opens it for a spin that won
 * gold.
 */
namespace Vell.Client;

/// <summary>The prize at the end of a series of videos, piece by piece. Its pack is opened when the page closes.</summary>
public sealed partial class LuckyBonusWonPage : PopupView
{
    const double PopSeconds = 0.4;

    public LuckyBonusWonPage()
    {
        InitializeComponent();
        CollectButton.Click += (_, _) => Close();
    }

    /// <param name="won">It is booked already.</param>
    public void Show(Reward won)
    {
        var pack = won.AlbumPacks.FirstOrDefault();
        chipsText.Amount = won.Chips;
        goldText.Text = Benefit.Gold(won.Gold).Line;
        albumPack.Set(pack);
        albumRect.IsVisible = albumPack.IsVisible;
        VipText.IsVisible = won.VipPoints > 0;
        VipText.Text = $"<sprite name=vip> {Benefit.VipPoints(won.VipPoints).Line}";
        // Each call of Show adds a handler, so a page is meant for one showing.
        if (pack is not null) Closed += () => AlbumPacks.Open(pack);
        Open();
        Audio.PlayOneShot(Audio._audio.LuckyRewardOpen);

        var show = this.Sequence().Wait(PopSeconds);
        foreach (var piece in new[] { chipsRect, goldRect, albumRect }.Where(piece => piece.IsVisible))
        {
            // Shrunk at once, since its own turn in the sequence may be a second away.
            piece.Scale = 0;
            show.Call(() => Audio.PlayOneShot(Audio._audio.LuckyRewardSwoosh))
                .Append(piece.ScaleTo(1, PopSeconds).Ease(Ease.OutBack))
                .Call(() => Sparkle(piece));
        }
        CollectButton.Scale = 0;
        show.Wait(0.5).Append(CollectButton.ScaleTo(1, PopSeconds).Ease(Ease.OutBack));
    }

    void Sparkle(Control piece)
    {
        var flash = ((Panel)Parent!).Add(ParticlePresets.Flash());
        // The new flash needs a layout pass before its world position can be set to that of the
        // piece.
        UpdateLayout();
        flash.WorldPosition = piece.WorldPosition;
        flash.PlayOnce();
    }
}
