/*
 * Shows the shoe over the dealer's felt and backdrop, as last child, with its counts written by
 * hand.
 */
namespace Vell.Client;

static class BlackJackSamples
{
    [Sample("dealer-shoe")]
    static Control Shoe()
    {
        var shoe = new ShoeDisplay(new Room());
        shoe.DeckSet(new() { Count = 416, Cut = 300, Current = 150 });
        return new Panel { Width = 1920, Height = 1080, Children = { new RoomBackdrop(), new DealerFelt { Width = 1560, Height = 690 }, shoe } };
    }
}
