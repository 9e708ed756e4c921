/*
 * Plays a short animated advert for a randomly picked game mode over the whole window. Play fills
 * in the look and texts, then starts one timed sequence that drives the progress bar, the sounds,
 * the effects and the countdown. Running to the end sets IsWatched, while skipping stops the
 * sequence and leaves it false; the caller reads that flag once the popup has gone.
 */
using Avalonia.Controls.Primitives;

namespace Vell.Client;

/// <summary>Five seconds in praise of one of our games.</summary>
public sealed partial class Trailer : PopupView
{
    public const int Seconds = 5;

    static readonly PokerMode[] Games =
    [
        PokerMode.Omaha, PokerMode.Turbo, PokerMode.Royal, PokerMode.Joker, PokerMode.SitNGo, PokerMode.KingOfTable,
        PokerMode.BlackJack, PokerMode.Baccarat, PokerMode.DragonTiger, PokerMode.CaribbeanStud, PokerMode.Ultimate,
    ];

    Sequence? _show;

    public Trailer()
    {
        InitializeComponent();
        // Lies just beneath the loader, so a loading screen still covers it.
        ZIndex = Depth.Loader - 1;
        Skip.Click += (_, _) => Dismiss();
    }

    /// <summary>It has run to its end.</summary>
    public bool IsWatched { get; private set; }

    public void Play()
    {
        var mode = Games[Random.Shared.Next(Games.Length)];
        var look = ModeLook.Of(mode);
        Colour.Background = new SolidColorBrush(look.Colour);
        Art.Show(look);
        Game.Text = ModeLook.Name(mode);
        Motto.Text = Localization.Text(ModeLook.MottoKey(mode));
        // Everything that the sequence brings in starts from nothing.
        Picture.Scale = Game.Scale = Motto.Opacity = 0;
        Open(GameWindow.Current!.Root);

        _show = this.Sequence().RealTime()
            .Insert(0, Bar.To(RangeBase.ValueProperty, 1, Seconds).Ease(Ease.Linear))
            .Call(0.2, () => Audio.PlayOneShot(Audio.Clip("card_shuffle")))
            .Insert(0.2, Picture.ScaleTo(1, 0.6).Ease(Ease.OutBack))
            .Call(1.1, () => Audio.PlayOneShot(Audio.Clip("win_small")))
            .Insert(1.1, Game.ScaleTo(1, 0.5).Ease(Ease.OutBack))
            .Insert(2, Motto.FadeTo(1, 0.5))
            .Call(1.6, Art.Flourish)
            .Call(3.2, Art.Flourish)
            .Call(3.2, () => ((Panel)Content!).Add(ParticlePresets.Popper(), new Point(0, 60)).PlayOnce())
            .OnComplete(End);
        for (var second = 0; second < Seconds; second++)
        {
            // Each callback needs its own copy: they run after the loop, when second is already 5.
            // Second 0 shows 5 and second 4 shows 1.
            var left = Seconds - second;
            _show.Call(second, () => Left.Text = Localization.Text("Video/RewardIn", ("seconds", left)));
        }
    }

    protected override void OnDismissed()
    {
        // Stops the sequence before closing, so End cannot mark a skipped trailer as watched.
        _show?.Kill();
        Close();
    }

    void End()
    {
        // Set before Close, because the handler that runs when the popup is gone reads it.
        IsWatched = true;
        Close();
    }
}
