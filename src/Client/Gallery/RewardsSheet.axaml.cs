/*
 * Plays the reward animations of the sheet. The methods that take a sender and event arguments are
 * handlers for its controls, and the constructor also calls three of them itself after 0.6
 * seconds, so the sheet moves without a click.
 */
using Avalonia.Interactivity;

namespace Vell.Client;

partial class RewardsSheet : Anchored
{
    public RewardsSheet()
    {
        InitializeComponent();
        this.After(0.6, () =>
        {
            // The handlers read neither argument, so an empty event will do.
            foreach (var start in new[] { FlyGold, Collect, FlyTickets }) start(this, new());
            this.After(0.8, () => Won.Show(1_250_500));
        });
    }

    void FlyChips(object? sender, RoutedEventArgs e) => ChipBurst.SpawnCoin();

    void FlyGold(object? sender, RoutedEventArgs e)
    {
        // Raises the balance by the number of coins in the burst before they fly, so that Gold
        // already holds the new total.
        Values.MyInfo.Gold += GoldBurst.spawnCount;
        GoldBurst.SpawnCoin();
    }

    void Collect(object? sender, RoutedEventArgs e) => Spray.Show(CollectItemAnimate.Pref_Chips, Chips, () => Won.Show(1_250_500));

    void FlyTickets(object? sender, RoutedEventArgs e) => Ticket.ShowTicketAnim(3, new(-380, 0), Tickets.WorldPosition);

    void Dim(object? sender, RoutedEventArgs e) => this.Add(new DCRewardAnimation { Width = Bounds.Width, Height = Bounds.Height });
}
