/*
 * Copies the player's shared values into the header: balances, profile, level, VIP and the offers
 * button. Each method reads the current state when called, so callers need only say that something
 * changed. Chips are shown either at once by SetChipText or counted up by ShowBalances.
 */
namespace Vell.Client;

// What the lobby shows of the player around the game list.
public sealed partial class Lobby
{
    static CurrentUserInfo Me => Values.MyInfo;

    /// <summary>Whether any offer is on sale, and whether more than one is.</summary>
    public static (bool Any, bool Several) CheckOffers()
    {
        var count = Values.BonusState.Offers.Count(offer => offer.IsOnSale);
        return (count > 0, count > 1);
    }

    public void SetChipText(bool playAnim)
    {
        Gold.Amount = Purse.Gold;
        // Gold is already set by now; leaving here spares the chips a bump when their amount is
        // the same.
        if (Chip.Amount == Purse.Chips) return;
        if (playAnim) Use.BumpAnim(Chip, 0, 1, 0.5);
        Chip.Amount = Purse.Chips;
    }

    public void SetProfileValues(string username, string flag, string picture)
    {
        (Me.Username, Me.Flag, Me.PictureUrl) = (username, flag, picture);
        Player.ShowProfile();
    }

    public void ExpUpdate()
    {
        Localization.SetToken("Level", $"<color=#FFC104>{Me.LevelInfo.Level}</color>");
        Player.ShowLevel();
    }

    public void TicketUpdate()
    {
        if (Values.BonusState.IsReady) ExpUpdate();
    }

    public void SetVip() => Player.ShowVip();

    void ShowBalances()
    {
        // While the top is hidden the new sum is not counted up unseen; Show catches up through
        // SetChipText.
        if (topMid.isHide) return;
        Chip.CountTo(Purse.Chips);
        Gold.Amount = Purse.Gold;
    }

    public void SetOffersButton()
    {
        // Before the bonus state is ready both are false, which gives the singular caption and the
        // "off" class.
        var (any, several) = Values.BonusState.IsReady ? CheckOffers() : default;
        offersButton.Caption = several ? "General/Offers" : "General/Offer";
        offersButton.Classes.Set("off", !any);
    }
}
