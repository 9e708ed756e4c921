/*
 * Adds the collected chips to the player's account, takes over the new gold balance, and then
 * builds the banner from the same result. Booking is part of Show, so it must be called just once
 * for each payment. No timer closes the banner.
 */
using Avalonia.Controls.Primitives;

namespace Vell.Client;

/// <summary>Books what a table's tax has paid its owner, and tells of it until it is closed.</summary>
public sealed partial class TaxPayNotification : TopBanner
{
    public TaxPayNotification()
    {
        InitializeComponent();
        HideButton.Click += (_, _) => Hide();
    }

    public void Show(TaxPayResult result)
    {
        var table = result.Request ?? new();
        var paid = result.Response;
        // Collected is an amount to add, GoldAmount the balance that remains.
        Values.MyInfo.Chip += paid.Collected;
        Values.MyInfo.Gold = Ledger.Gold(paid.GoldAmount);
        Values.Scripts.Room?.Players.UpdateChips(Values.MyInfo.UserId, Values.MyInfo.Chip);

        Chips.Text = Localization.Amount($"<#49CD6B>{paid.Collected.ToDollars()}</color>", "General/Chips");
        // When no gold was taken, the story is told without a price.
        Story.TranslationName = paid.DecrementGold > 0 ? "Taxpay/Paid" : "Taxpay/PaidFree";
        Story.With(
            ("taxPayGoldPaid", $"<#C8A836>{paid.DecrementGold}</color>"),
            ("taxPayRoomNo", $"<#BABABA>{table.RoomId}</color>"),
            ("taxPayRoomStakes", $"<#C8A836>{Markup.Isolated($"{table.SmallBlind.ToChipKMB()}/{(2 * table.SmallBlind).ToChipKMB()}")}</color>"),
            ("taxPayRoomType", ModeLook.Name(table.Mode)));
        GoldAmount.Text = $"{Localization.Text("Taxpay/RemainingGold")}\n<sprite name=gold> {paid.GoldAmount}";
        Filler.KillTweens();
        // The old tween is stopped first, or it would write over this 0.
        Filler.Value = 0;
        Filler.To(RangeBase.ValueProperty, 1, 0.3).Delay(0.2);
        Audio.PlayOneShot(Audio._audio.Notification);
        IsVisible = false; // so that it drops in anew
        SlideIn();
    }

    public void Hide() => SlideOut();
}
