/*
 * Gives store tests a signed-in player with no popup open, and helpers to pay, start an offer and
 * compare the client's balances with the server's.
 */
using Avalonia.Interactivity;

namespace Vell.Client.Tests;

/// <summary>A player in the lobby who buys things.</summary>
public abstract class ShoppingTest : OnlineTest
{
    protected ShoppingTest()
    {
        SignIn();
        CloseAll();
    }

    protected static StandInShop Shop => (StandInShop)Purchaser.Instance.Service;

    protected static PurchaseSheet? Sheet => PopupView.Opened.OfType<PurchaseSheet>().SingleOrDefault();

    protected static void Press(Button key) => key.RaiseEvent(new RoutedEventArgs(Button.ClickEvent));

    /// <summary>
    /// Repeats until no popup is on top, since another may open in the two seconds after the rest
    /// are closed.
    /// </summary>
    protected void CloseAll()
    {
        do
        {
            foreach (var popup in PopupView.Opened) popup.Close();
            Clock.Step(2);
        }
        while (PopupView.Top is not null);
    }

    protected void Pay()
    {
        Press(Sheet!.Pay);
        Until(() => Sheet is null);
    }

    protected OfferScheduleResult Start(string offerId)
    {
        // Kept before the command, so that the wait ends with a new state and not with one that
        // was ready already.
        var former = Values.BonusState;
        Server.Command($"offer {offerId}");
        Until(() => Values.BonusState != former && Values.BonusState.IsReady);
        CloseAll();
        return Values.BonusState.Offers.Single(offer => offer.OfferId == offerId);
    }

    protected void AssertBooksAgree() => Assert.Equal(
        OnServer(account => (account.Info.Chip, account.Info.Gold, account.Info.VipInfo.CurrentPoint)),
        (Values.MyInfo.Chip, Values.MyInfo.Gold, Values.MyInfo.VipInfo.CurrentPoint));
}
