/*
 * Hosts the gifts, news and transfers as tabs and shows how many gifts were collected against the
 * limit. GiftsVAV raises Changed whenever it redraws, which brings SetCollectedText up to date
 * from Values.BonusState. Opening a chip gift, or pressing a news card, dismisses the page.
 */
namespace Vell.Client;

/// <summary>The lobby's page of what waits to be collected, with the news and the record of transfers beside it.</summary>
public sealed partial class Inbox : PageView
{
    public Inbox()
    {
        InitializeComponent();
        GiftsVAV.Changed += SetCollectedText;
        // This tab hands out the one GiftsVAV that the events are tied to, whereas the other two
        // create their view when asked.
        Tabs.Add("GiftsTab", "Inbox/Tab/Gifts", () => GiftsVAV, CircleType.Inbox);
        Tabs.Add("NewsTab", "Inbox/Tab/News", () => new NewsVAV(Dismiss));
        Tabs.Add("TransfersTab", "Inbox/Tab/Transfers", () => new ChipTransfersVAV());
        ReferralKey.Click += (_, _) => ReferralBanner.Show();
        GiftsVAV.ChipGiftOpened += Dismiss;
    }

    public InboxVAV GiftsVAV { get; } = new();

    public void Show()
    {
        // The state may have changed while the page was closed.
        SetCollectedText();
        Tabs.Select(0);
        Open();
        AnalyticsEvents.EventSend("LobbyInboxPageView");
    }

    protected override void OnDismissed()
    {
        Audio.PlayOneShot(Audio._audio.panelClose);
        AnalyticsEvents.EventSend("LobbyInboxPageClosed");
        Close();
    }

    void SetCollectedText()
    {
        var state = Values.BonusState;
        CollectedText.Text = $"{Localization.Text("General/Collected")}: {state.GiftCollected}/{state.GiftLimit}";
        CollectedBar.Value = Use.ToShare(state.GiftCollected, state.GiftLimit);
    }
}
