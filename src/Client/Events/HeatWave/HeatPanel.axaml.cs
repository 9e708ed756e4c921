/*
 * Shows one of four questions or results over the machine, with the keys that answer it. Show sets
 * every text and key for the panel asked for, and ShowEntry refreshes the entry key and timer
 * alone, so the screen can call it on each tick. Shown is the shared state: the screen reads it to
 * bar picks and to see whether a shutdown is being displayed.
 */
namespace Vell.Client;

/// <summary>Lies over the machine while the player has something to decide: to enter, to go on or collect, to pay for a shutdown or give up.</summary>
public sealed partial class HeatPanel : View
{
    const double Fade = 0.5;

    public HeatPanel() => InitializeComponent();

    /// <summary>None while the machine is free to play on.</summary>
    public AlbumEventPanel? Shown { get; private set; }

    public void Show(AlbumEventPanel panel, PokerEventScheduleResponse running)
    {
        var (picture, texts) = panel switch
        {
            AlbumEventPanel.EntryPanel => ("🌞", "HeatWave/Entry"),
            AlbumEventPanel.StayOrGo => ("🤔", "HeatWave/StayOrGo"),
            AlbumEventPanel.Shutdown => ("🥵", "HeatWave/Shutdown"),
            _ => ("🏆", "HeatWave/Won"),
        };
        var (isShutdown, isFree) = (panel == AlbumEventPanel.Shutdown, running.UserEvent.FreePoint > 0);
        // Compared before Shown is set, so showing the same panel again refreshes it without a
        // sound.
        if (panel != Shown) Audio.PlayOneShot(panel == AlbumEventPanel.Won ? Audio.Clip("jackpot") : Audio._audio.panelOpen);
        Shown = panel;
        PanelPicture.Of = picture;
        PanelTitle.TranslationName = texts + "/Title";
        PanelText.TranslationName = texts + "/Text";
        PanelPot.Set(HeatRun.Of(running).Rewards);
        EntryPrizeText.Amount = HeatCollection.Prize;
        EnterKey.IsVisible = EntryPrizeText.IsVisible = panel == AlbumEventPanel.EntryPanel;
        WonProducts.IsVisible = !EnterKey.IsVisible;
        StayKey.IsVisible = panel == AlbumEventPanel.StayOrGo;
        CollectKey.IsVisible = panel is AlbumEventPanel.StayOrGo or AlbumEventPanel.Won;
        DiscardKey.IsVisible = isShutdown;
        FreeKey.IsVisible = isShutdown && isFree;
        // Sell comes first because the next two lines read the product it leaves in the button;
        // without one, the button stays hidden.
        BuyButton.Sell(Use.FindProduct(running.Event.ProductId));
        BuyButton.IsVisible = isShutdown && !isFree && BuyButton.product is not null;
        BuyButton.Content = Localization.Text("HeatWave/Shutdown/Pay", ("HeatwavePrice", BuyButton.product?.LocalizedPriceText));
        // Needs the new Shown, by which it decides whether the timer is seen.
        ShowEntry(running);
        this.FadeIn(Fade);
    }

    /// <summary>Whether the player can enter, and when it is free again.</summary>
    public void ShowEntry(PokerEventScheduleResponse running)
    {
        var wait = HeatRun.Wait(running);
        EnterText.TranslationName = wait == 0 ? "HeatWave/Entry/Free" : "HeatWave/Entry/Paid";
        // Entry is free at a wait of 0; before that it takes at least one point.
        EnterKey.IsEnabled = wait == 0 || running.UserEvent.Point > 0;
        EventTimerParent.IsVisible = Shown == AlbumEventPanel.EntryPanel && wait > 0;
        EventTimerText.Text = VellEventHandler.TimeText(wait);
    }

    public void Hide()
    {
        if (Shown is null) return;
        // Cleared at once and not after the fade, so the machine can be played while the panel is
        // still fading out.
        Shown = null;
        Audio.PlayOneShot(Audio._audio.panelClose);
        this.FadeOut(Fade);
    }
}
