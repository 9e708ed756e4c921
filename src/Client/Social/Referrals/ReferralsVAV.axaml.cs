/*
 * Lists the referred players with the chips they have earned for this player, and lets those chips
 * be claimed. SetItems takes the server's list, derives both sums from it and draws the rows. A
 * claim or a removal then changes the entries of that same list in place and redraws, without
 * asking the server again.
 */
using Avalonia.Layout;

namespace Vell.Client;

/// <summary>The players who redeemed this player's code, what they have earned for it, and empty places that ask for more.</summary>
public sealed partial class ReferralsVAV : DockPanel
{
    const int LeastRows = 8;
    const double CountSeconds = 1.5;

    List<ReferencesDto> _referred = [];

    public ReferralsVAV()
    {
        InitializeComponent();
        // The placeholder rule rests on isFakeItem, which ShowRows sets on the entries it pads the
        // list with.
        Rows.Row<ReferencesDto, Button>(NewPlaceholder, when: row => row.isFakeItem);
        Rows.Row<ReferencesDto, EventsRedeemFriend>(NewCard, (card, player) => card.InitFriend(player));
        ClaimButton.Click += (_, _) => ClaimChips();
    }

    /// <summary>Those that were removed count in the sums, and are not listed.</summary>
    public void SetItems(List<ReferencesDto> referred)
    {
        _referred = referred;
        // The sum must be in Values before the next line, since the badge's condition reads it
        // from there.
        ChipToClaim.Amount = Values.BonusState.RefAvailableChip = referred.Sum(player => player.AvailableAmount);
        CircleNotifications.Check(CircleType.Referral);
        // TotalAmount includes what is still unclaimed: 1,000 in total with 300 available shows
        // 700 as claimed.
        TotalChipClaimed.Amount = referred.Sum(player => player.TotalAmount) - ChipToClaim.Amount;
        ClaimButton.IsEnabled = ChipToClaim.Amount > 0;
        ShowRows(places: referred.Count);
    }

    static Button NewPlaceholder()
    {
        var words = new LocalizedText { TranslationName = "Referral/InviteOne", Classes = { "caption", "centred" }, FontSize = 22 };
        var line = new StackPanel { Classes = { "row" }, Children = { new Icon { Of = "user-plus", Width = 44, Height = 44 }, words }, Opacity = 0.7 };
        line.HorizontalAlignment = HorizontalAlignment.Center;
        var place = new Button { Classes = { "bare", "wide" }, Content = new Surface { Classes = { "well" }, Height = 124, Child = line } };
        place.Click += (_, _) => InviteFriendsButton.Share();
        return place;
    }

    EventsRedeemFriend NewCard()
    {
        var card = new EventsRedeemFriend();
        card.Removed += player =>
        {
            // The entry stays in the list and is just flagged, so ShowRows leaves it out. If one
            // of three players is removed, two cards and six placeholders remain.
            player.IsRemoved = true;
            ShowRows(places: _referred.Count(other => !other.IsRemoved));
        };
        return card;
    }

    /// <param name="places">How many of the first eight are taken.</param>
    void ShowRows(int places) => Rows.Show(_referred.Where(player => !player.IsRemoved)
        .Concat(Enumerable.Range(0, Math.Max(0, LeastRows - places)).Select(_ => new ReferencesDto { isFakeItem = true })));

    void ClaimChips() => new Claim<long>(ClaimButton)
    {
        Ask = (reply, failed) => Api.User.ReferralsClaimChip(reply, failed),
        Take = chips =>
        {
            if (chips <= 0) return null;
            Values.BonusState.RefAvailableChip = 0;
            CircleNotifications.Check(CircleType.Referral);
            // The stored amount and the badge are settled first, since they matter even when this
            // panel is gone.
            if (!this.IsGone) OnCollect(chips);
            return new() { Chips = chips };
        },
    }.Send();

    void OnCollect(long chips)
    {
        ClaimButton.IsEnabled = false;
        ChipToClaim.CountTo(0, CountSeconds);
        TotalChipClaimed.CountTo(TotalChipClaimed.Amount + chips, CountSeconds);
        // Must come before the refresh, as the cards show AvailableAmount.
        _referred.ForEach(player => player.AvailableAmount = 0);
        Rows.Refresh();
    }
}
