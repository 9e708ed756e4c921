/*
 * Lays out the hi-lo page and switches it between the list of modes and the board. When the page
 * is shown, Reset hides both; ShowModes then brings up the list, and ShowGame swaps it for the
 * board. Demonstration chains these calls from a handler of its own, which relies on the
 * constructor's Reset having run first.
 */
namespace Vell.Client;

/// <summary>A layout of hi-lo by modes, with no game behind it: it sends nothing, and its keys only hide themselves.</summary>
public sealed partial class HiloGameScript : MiniGamePage
{
    public HiloGameScript()
    {
        InitializeComponent();
        SetUp(MiniGameLook.Hilo, null);
        foreach (var key in (Button[])[LowButton, HighButton, ReSelectButton, ClaimButton]) key.Click += (_, _) => HideButtons();
        DeckPanel.Lay(null);
        this.WhenShown(Reset);
    }

    public long WinAmount { get; private set; }

    /// <summary>With made-up modes, any of which shows the game page and its two animations.</summary>
    public static HiloGameScript Demonstration()
    {
        var shell = new HiloGameScript();
        // The figures grow with the enum's value: a mode of value 2 costs 10 and has a jackpot of
        // 4,000,000,000. The L suffix matters, as that shift would overflow an int.
        var modes = new MiniGameModeResult
        {
            Mods = [.. Enum.GetValues<PayType>().Select(mode => new MiniGameMode
            {
                PayType = mode, Price = 5 * (int)mode, Jackpot = 1_000_000_000L << (int)mode,
            })],
            DailyFree = { Available = true, TimeLeft = 3725 },
        };
        shell.WhenShown(() => shell.ShowModes(modes, mode =>
        {
            shell.ShowGame(mode);
            shell.OpenNewCard();
            shell.SetWinAmount(mode.Jackpot / 100, 1.2);
        }));
        return shell;
    }

    public void ShowModes(MiniGameModeResult modes, Action<MiniGameMode> start)
    {
        ModeItem.Fill(ModPanel, modes, "HiloDailyFree", start);
        ModPanel.IsVisible = true;
    }

    public void ShowGame(MiniGameMode mode)
    {
        JackpotTxt.Amount = mode.Jackpot;
        ModPanel.IsVisible = false;
        GamePanel.IsVisible = ChoiceButtons.IsVisible = true;
    }

    public void HideButtons() => ChoiceButtons.IsVisible = ClaimOrReSelectButtons.IsVisible = false;

    /// <summary>
    /// WinAmount takes the new sum at once, while the label starts counting towards it only after
    /// the delay.
    /// </summary>
    public void SetWinAmount(long winAmount, double delay) =>
        WinTxt.CountTo(WinAmount = winAmount, 0.5).Ease(Ease.InOutFlash).Delay(delay);

    public void OpenNewCard()
    {
        DeckPanel.Turn("");
        DeckPanel.Advance(1.2);
    }

    void Reset()
    {
        WinTxt.Amount = WinAmount = 0;
        Levels.SetLevel(0);
        ModPanel.IsVisible = GamePanel.IsVisible = false;
        HideButtons();
    }
}
