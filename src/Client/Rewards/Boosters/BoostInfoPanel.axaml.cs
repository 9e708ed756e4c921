/*
 * Shows a card for each booster kind and the number now running. Show refreshes before opening
 * because ticks are followed only while the panel is shown. After that, each tick redraws all
 * cards from Values.MyInfo.Boost.
 */
namespace Vell.Client;

/// <summary>The five boosters: what each does, and how long it still runs.</summary>
public sealed partial class BoostInfoPanel : PopupView
{
    public BoostInfoPanel()
    {
        InitializeComponent();
        foreach (var type in Enum.GetValues<BoostType>()) Cards.Add(new BoosterCard(type));
        this.WhileShown(() => VellEventHandler.OnBoosterTimeTick += OnTimeTick, () => VellEventHandler.OnBoosterTimeTick -= OnTimeTick);
    }

    public static int ActiveCount => Enum.GetValues<BoostType>().Count(Values.MyInfo.Boost.IsActive);

    public void Show()
    {
        Refresh();
        Audio.PlayOneShot(Audio._audio.panelOpen);
        Open();
    }

    /// <summary>
    /// The tick's own values are ignored: Refresh reads the stored times.
    /// </summary>
    void OnTimeTick(BoostType type, string left, bool isEnd) => Refresh();

    void Refresh()
    {
        boosCountLabel.With(("activeBoostCount", ActiveCount));
        foreach (var card in Cards.Children.Cast<BoosterCard>()) card.Refresh();
    }
}
