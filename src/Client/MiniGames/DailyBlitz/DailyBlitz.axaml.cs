/*
 * Leads the player through the sheets of the quiz, from the introduction to the game, a prize or
 * big win, and the end. The buttons and EndGame ask for a sheet through ChangePanel, which waits,
 * fades in Board or Stage, sets Current and then calls StartGame or FillStage. FillStage works
 * from Current, StreakCount and _isPremiumAlready, so these must be right before it runs. Premium
 * is a flag in the local settings that gives a longer game.
 */
namespace Vell.Client;

/// <summary>
/// A quiz against the clock, for fun: which of two hands wins on this board? It asks no server and moves no chips.
/// </summary>
public sealed partial class DailyBlitz : MiniGamePage
{
    const string PremiumKey = "IsDailyBlitzPremiumActive", TimerName = "DailyBlitzTimer";
    const int Questions = 11, DefTimeLeft = 15, ExtraTime = 2, PremiumTime = 15;
    const double Fade = 0.3, EndWait = 2.6;

    /// <summary>
    /// The switch that is still waiting. A newer call cancels it, so the sheet asked for last is
    /// the one that opens.
    /// </summary>
    Job? _change;
    Control? _shown;
    bool _isPremiumAlready = LocalSettings.GetString(PremiumKey, "0") != "0";

    public DailyBlitz()
    {
        InitializeComponent();
        SetUp(MiniGameLook.DailyBlitz, null);
        BuildBoard();
        progressInCollect.Build(Questions);
        PlayButton.Click += (_, _) => ChangePanel(Sheet.Game);
        CollectButton.Click += (_, _) => CollectPrize();
        PremiumButton.Click += (_, _) => BuyPremiumGame();
        ClearPremiumButton.Click += (_, _) => ClearPremium();
    }

    public enum Sheet { Introduction, Game, Prize, BigWin, End }

    public Sheet Current { get; private set; }

    /// <summary>
    /// Comes on top of the 15 basic seconds: 17 in all without premium, 30 with it.
    /// </summary>
    int AddOnSeconds => _isPremiumAlready ? PremiumTime : ExtraTime;

    public void ChangePanel(Sheet sheet, double wait = 0)
    {
        // Without a right answer there is nothing to collect: missing the first question leads to
        // the end after 2.6, not to the prize after 4.
        if (sheet is Sheet.Prize or Sheet.BigWin && StreakCount == 0) (sheet, wait) = (Sheet.End, EndWait);
        // Locked at once, so that no button on the old sheet is pressed during the wait; FillStage
        // unlocks it.
        Stage.IsEnabled = false;
        _change?.Cancel();
        _change = this.After(wait, () =>
        {
            Control next = sheet == Sheet.Game ? Board : Stage;
            // Two sheets on the stage share one control, which then only fades in again.
            if (_shown != next) _shown?.FadeOut(Fade);
            next.Opacity = 0;
            (_shown = next).FadeIn(Fade);
            Current = sheet;
            if (sheet == Sheet.Game) StartGame();
            else FillStage();
        });
    }

    public void CollectPrize()
    {
        Audio.PlayOneShot(Audio.Clip("coin_shower"));
        Overlay.Add(ParticlePresets.Collect("redChip", Bar.ChipsBalance), CollectButton.WorldPosition).PlayOnce();
        Use.BumpAnim(Prize, 0, 1, 2);
        Use.BumpAnim(Bar.ChipsBalance, 0, 1, 2);
        var chips = (AmountText)Bar.ChipsBalance.Content!;
        // For show only: the display starts at 0 and counts up to the balance that the purse
        // already has.
        chips.Amount = 0;
        chips.CountTo(Purse.Chips, 2);
        ChangePanel(Sheet.End, EndWait);
    }

    public void BuyPremiumGame()
    {
        _isPremiumAlready = true;
        LocalSettings.Set(PremiumKey, "1");
        Audio.PlayOneShot(Audio.Clip("legendary"));
        // Redraws the present sheet with the crown. It must come before ChangePanel, because
        // FillStage unlocks the stage and ChangePanel locks it again for the wait.
        FillStage();
        Art.Flourish();
        ChangePanel(Sheet.Game, 2);
    }

    public void ClearPremium()
    {
        LocalSettings.Delete(PremiumKey);
        // The page keeps _isPremiumAlready as long as it lives, so it closes, and the next one
        // reads the setting anew.
        Close();
    }

    protected override void State() => ChangePanel(Sheet.Introduction);

    void FillStage()
    {
        // On the two winning sheets collecting is the one way on; the others offer play and one of
        // the two premium buttons.
        var isWon = Current is Sheet.Prize or Sheet.BigWin;
        var look = MiniGameLook.DailyBlitz.Card;
        Art.Show(look with { Top = Current == Sheet.BigWin ? "🏆" : _isPremiumAlready ? "👑" : null });
        Headline.TranslationName = Current switch
        {
            Sheet.Introduction => "Minigames/Blitz/Motto",
            Sheet.Prize => "Minigames/Blitz/WellDone",
            Sheet.BigWin => "Minigames/Blitz/Perfect",
            _ => "Minigames/Blitz/Over",
        };
        Words.Text = Current switch
        {
            Sheet.Introduction => Localization.Text("Minigames/Blitz/Intro", ("seconds", DefTimeLeft + AddOnSeconds)),
            Sheet.End => Localization.Text(_isPremiumAlready ? "Minigames/Blitz/PremiumEnd" : "Minigames/Blitz/FreeEnd"),
            _ => Localization.Text("Minigames/Blitz/ForFun"),
        };
        Prize.IsVisible = Current != Sheet.End;
        progressInCollect.IsVisible = Current != Sheet.Introduction;
        progressInCollect.SetLevel(StreakCount);
        PlayButton.Content = Localization.Text(Current == Sheet.End ? "Minigames/Blitz/Again" : "Minigames/Start");
        PlayButton.IsVisible = !isWon;
        CollectButton.IsVisible = isWon;
        PremiumButton.IsVisible = !isWon && !_isPremiumAlready;
        ClearPremiumButton.IsVisible = !isWon && _isPremiumAlready;
        Stage.IsEnabled = true;
        if (Current == Sheet.BigWin) Overlay.Add(ParticlePresets.Confetti()).PlayOnce();
    }
}
