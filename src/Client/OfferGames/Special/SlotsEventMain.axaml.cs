/*
 * Runs a three-reel machine whose result is drawn at random on the client. Show puts a sample
 * event into the shared bonus state, opens the page and starts the event if the first Slots entry
 * has not started. The spin key then sets the reels turning and stops them in turn, and it stays
 * disabled until the last one stands, so spins cannot overlap.
 */
namespace Vell.Client;

/// <summary>The machine of an event that is yet to come. It runs on a sample event; its spins are its own, and pay nothing.</summary>
public sealed partial class SlotsEventMain : OfferPage
{
    /// <summary>By <see cref="SlotsResultType"/>.</summary>
    static readonly string[] SlotSprites = ["🍒", "🔔", "💰", "🪙", "🎡", "⚡", "🎴", "💎"];

    readonly Reel[] _reels = [new(), new(), new()];
    readonly SoundSource _spinning;

    public SlotsEventMain()
    {
        InitializeComponent();
        _spinning = ScreenMusic.Source(this, Audio.Clip("reel_spin"), group: "Sfx");
        foreach (var reel in _reels)
        {
            reel.Pitch = 200;
            reel.Show(SlotSprites.Shuffle(), () => new Picture { Width = 170, Height = 170 }, (piece, symbol) => piece.Of = symbol);
            Reels.Add(new Surface { Classes = { "well" }, Child = reel });
        }
        SpinButton.Click += (_, _) => SendSpinRequest();
    }

    public void Show()
    {
        var events = Values.BonusState.SpecialEvents;
        var sample = new SlotsEvent { Steps = [0, 0, 0, 0], SlotsResult = [.. Enumerable.Repeat(SlotsResultType.Chip1, 3)], Rewards = new() };
        events.Add(new() { Type = SpecialEventType.Slots, O = sample });
        Open();
        // First takes the earliest Slots entry, which may be one that was in the list before the
        // sample.
        if (Use.Cast<SlotsEvent>(events.First(item => item.Type == SpecialEventType.Slots).O) is not { EventStarted: true }) Api.SpecialEvent.StartEvent(null);
    }

    void SendSpinRequest()
    {
        SpinButton.IsEnabled = false;
        _spinning.Play();
        foreach (var (index, reel) in _reels.Index())
        {
            reel.Spin(-14);
            // The reels stop after 2, 2.5 and 3 seconds.
            this.After(2 + 0.5 * index, () =>
            {
                reel.Stop();
                reel.Place = Random.Shared.Next(SlotSprites.Length);
                reel.PunchPosition(0, -50, 0.23);
                Audio.PlayOneShot(Audio.Clip("pop_down"));
                // The last reel stops latest, so it alone ends the sound and frees the key.
                if (reel != _reels[^1]) return;
                _spinning.Stop();
                SpinButton.IsEnabled = true;
            });
        }
    }
}
