/*
 * Turns a wheel to a result that SpinStart already holds, reveals the prize and closes. Show
 * removes an older wheel before it opens a new one; OnCreated starts the spin and the countdown
 * side by side, with ShowPrize at the end of the one and Begin at the end of the other.
 */
namespace Vell.Client;

/// <summary>The wheel that draws what the winner of a spin tournament takes.</summary>
public sealed partial class SitNGoPrize : PopupView
{
    public const double StaySeconds = 7;

    const string Countdown = "SpinModeSpinner";
    const double TurnSeconds = 4;

    static readonly string[] Pictures = ["🍀", "💰", "💎", "👑"];

    readonly SpinStart _spin;

    public SitNGoPrize(SpinStart spin)
    {
        _spin = spin;
        InitializeComponent();
        Prize.Amount = spin.WinningPayout;
        // Pictures repeat after four slices, and each slice that equals the highest payout gets
        // the mark.
        Wheel.Of = string.Join(',', spin.Payouts.Select((chips, slice) =>
            $"{chips.ToShortDollars()} {Pictures[slice % Pictures.Length]}{(chips == spin.Payouts.Max() ? "!" : "")}"));
    }

    public static void Show(Room room, SpinStart spin)
    {
        Clear(room);
        new SitNGoPrize(spin).Open(room.Back);
    }

    public static void Clear(Room room) => room.Back.Children.OfType<SitNGoPrize>().FirstOrDefault()?.Destroy();

    protected override void OnCreated()
    {
        // Equal payouts resolve to the last such slice, and a payout that is not on the wheel to
        // slice 0.
        var slice = Math.Max(0, _spin.Payouts.LastIndexOf(_spin.WinningPayout));
        // One second of delay and four of turning leave about two of the seven for the prize.
        Wheel.Spinner.StopOn(slice, TurnSeconds).Delay(1).OnComplete(ShowPrize);
        Timer.StartNew(new() { TimerName = Countdown, TimeLeft = StaySeconds, StartOnTick = true, OnTick = Count, OnEnd = _ => Begin(), destroyCheck = this });
    }

    void Count(float seconds)
    {
        Localization.SetToken("spinTimeLeft", $"<b><color=red>{(int)seconds}</color></b>");
        Start.Text = Localization.Text("SitNGo/StartsIn");
    }

    void Begin()
    {
        Start.Text = Localization.Text("Room/Starting");
        Close();
    }

    void ShowPrize()
    {
        Caption.TranslationName = "SitNGo/WinnerTakes";
        Prize.IsVisible = true;
        Prize.ScaleTo(1, 0.4).From(0).Ease(Ease.OutBack);
        Audio.PlayOneShot(Audio.Clip("win_small"));
    }
}
