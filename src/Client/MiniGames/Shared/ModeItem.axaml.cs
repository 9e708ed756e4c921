/*
 * Fill rebuilds a list with one cell per mode, and Set dresses each cell by its metal, price and
 * jackpot. A paid cell is finished there; the free one also runs a timer that swaps the countdown
 * and the start button.
 */
namespace Vell.Client;

/// <summary>One mode of a game on offer: the day's free one, with its countdown, or one that costs gold.</summary>
public sealed partial class ModeItem : UserControl
{
    public ModeItem() => InitializeComponent();

    /// <summary>Fills a list with a cell for each mode.</summary>
    public static void Fill(Panel list, MiniGameModeResult modes, string timerName, Action<MiniGameMode> start)
    {
        list.DestroyChildren();
        foreach (var mode in modes.Mods)
            list.Add(new ModeItem { Name = $"{mode.PayType}" }).Set(mode, modes.DailyFree, timerName, start);
    }

    void Set(MiniGameMode mode, DailyFreeResult dailyFree, string timerName, Action<MiniGameMode> start)
    {
        var metal = Metal.Of(mode.PayType);
        var isFree = mode.PayType == PayType.DailyFree;
        Ground.Colour = metal.Colour;
        Emblem.Of = metal.Picture;
        TitleTxt.TranslationName = metal.NameKey;
        JackpotAmountTxt.Amount = mode.Jackpot;
        StartBtn.Classes.Add(isFree ? "gold" : "go");
        StartBtn.Content = isFree
            ? Localization.Text("Minigames/Start")
            : Localization.Amount($"{mode.Price}", "General/Gold");
        // Adds a handler each time, so Set must run once per cell; Fill keeps to this by making
        // new cells.
        StartBtn.Click += (_, _) => start(mode);
        if (!isFree) return;

        TimerBg.IsVisible = dailyFree.TimeLeft > 0;
        // The button waits until the countdown is over and the free game is available; with no
        // time left and nothing available, neither is shown.
        StartBtn.IsVisible = !TimerBg.IsVisible && dailyFree.Available;
        // The text shows whole seconds, so 3661.8 reads 01:01:01.
        Timer.StartNew(new()
        {
            TimerName = timerName, TimeLeft = dailyFree.TimeLeft, StartOnTick = true, destroyCheck = this,
            OnTick = left => TimeTxt.Text = TimeSpan.FromSeconds((long)left).ToString("c"),
            OnEnd = _ =>
            {
                TimerBg.IsVisible = !dailyFree.Available;
                StartBtn.IsVisible = dailyFree.Available;
            },
        });
    }
}
