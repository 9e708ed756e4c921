/*
 * Shows a bought gift of chips in a popup and collects it on a press. Show fills the popup,
 * Collect sends the request, and a success is booked through ChipReceive.Book before Pour plays
 * the chips and sets the closing timer. The same popup serves one gift after another, so
 * _requestId decides whether a late reply still belongs to what is on screen.
 */
namespace Vell.Client;

/// <summary>A gift of chips that another player has bought, to be collected. One that is not stays in the inbox.</summary>
public sealed partial class ChipSendGiftReceive : PopupView
{
    const double ClosesAfter = 3.5;

    string _requestId = "";
    Job? _closing;

    public ChipSendGiftReceive()
    {
        InitializeComponent();
        CollectKey.Click += (_, _) => Collect(_requestId);
    }

    public void Show(ChipSended gift)
    {
        _requestId = gift.RequestId;
        // The timer of the gift before would otherwise close the popup over this one.
        _closing?.Cancel();
        Sky.DestroyChildren();
        CollectKey.IsEnabled = true;
        // The balance before collecting, from which Pour later counts up.
        chipText.Amount = Values.MyInfo.Chip;
        Clicker.UserId = gift.SenderId;
        Face.Reference = gift.Picture;
        description.With(
            ("ChipSendGifterName", $"<b>{Markup.Isolated(gift.Username)}</b>"),
            ("ChipSendGiftAmount", $"<b><{Palette.Hex("InkGold")}>{Markup.Isolated(gift.Chip.ToShortDollars())}</color></b>"));
        Audio.PlayOneShot(Audio._audio.Common_PurchaseSuccess);
        Open();
    }

    /// <summary>
    /// The id is held as a parameter because _requestId may change before the reply comes.
    /// </summary>
    void Collect(string requestId)
    {
        CollectKey.Send<AcceptGiftResponse>((reply, failed) => Api.Bonus.AcceptPruchasedGift(requestId, reply, failed), Answered, CloseIfItsOwn);

        void Answered(AcceptGiftResponse reply)
        {
            if (reply.State != AcceptGiftState.Success)
            {
                InboxVAV.TellRefusal(reply.State);
                CloseIfItsOwn();
                return;
            }
            var chips = ChipReceive.Book(reply.AcceptGifts).Chips;
            Values.InboxBonusCount = Math.Max(0, Values.InboxBonusCount - 1);
            // With this gift still open the chips pour; with another one open just the balance
            // counts up; closed, nothing is shown. The booking above is done in each case.
            if (IsOpen && _requestId == requestId) Pour(chips);
            else if (IsOpen) chipText.CountTo(Values.MyInfo.Chip);
        }

        void CloseIfItsOwn()
        {
            if (_requestId == requestId) Close();
        }
    }

    void Pour(long chips)
    {
        // Stays disabled until the next Show, so that the gift can't be sent for again while the
        // popup waits to close.
        CollectKey.IsEnabled = false;
        Use.BumpAnim(Present, 0.7, 1, 0.6);
        Audio.PlayOneShot(Audio.Clip("coin_shower"));
        var burst = Sky.Add(ParticlePresets.Collect(CollectItemAnimate.Pref_Chips, chipText, count: 16));
        burst.Arrived += () => Use.BumpAnim(chipText, 0.9, 1, 0.5);
        burst.Finished += () =>
        {
            WinPopupChip.Show(chips);
            chipText.CountTo(Values.MyInfo.Chip);
        };
        burst.PlayOnce();
        // Counted from the start of the burst, not from its end.
        _closing = this.After(ClosesAfter, Close);
    }
}
