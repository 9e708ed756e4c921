/*
 * Sends a typed code to the server and shows either the gift or the reason for a refusal. Claim
 * posts the trimmed text, Answered takes the reply, and RewardShow plays once the popup has
 * closed. A refusal stamps its time in LastError, which AccountState holds outside the popup, so
 * that Show can pick up a running lock.
 */
using Avalonia.Controls.Primitives;
using Avalonia.Input;

namespace Vell.Client;

/// <summary>Takes a promotional code. After a wrong one it takes no other for some seconds, also when it is opened anew.</summary>
public sealed partial class PromoCode : PopupView
{
    const int LockSeconds = 10, ReasonSeconds = 3;

    public PromoCode()
    {
        InitializeComponent();
        Submit.Click += (_, _) => Claim();
        CollectButton.Click += (_, _) => Close();
        Code.KeyDown += (_, press) =>
        {
            if (press.Key == Key.Enter) Claim();
        };
    }

    public static bool IsOnCooldown => LockLeft > 0;

    /// <summary>
    /// Zero or less means free: refused at 100, it gives 10 - (104 - 100) = 6 at 104, and 0 at 110.
    /// </summary>
    static long LockLeft => LockSeconds - (Use.GetTime - AccountState.Of<LastError>().At);

    public static string ReasonOf(BonusResponse refusal)
    {
        var status = (PurchaseStatus)refusal.Success;
        // A number that the enum does not know is told as Failed.
        return Localization.Text($"Settings/PromoCodeFail/{(Enum.IsDefined(status) ? status : PurchaseStatus.Failed)}");
    }

    public void Show()
    {
        Open();
        Code.Focus();
        Cooldown();
    }

    public void Claim()
    {
        // Enter comes here without the button, so a disabled Submit alone would not hold the lock.
        if (IsOnCooldown || Code.Text?.Trim() is not { Length: > 0 } code) return;
        Submit.Send<BonusResponse>((reply, failed) => Api.Bonus.UsePromoCode(code, reply, failed), Answered);
    }

    void Answered(BonusResponse reply)
    {
        if (reply.Success != 1)
        {
            if (!this.IsGone) Refuse(ReasonOf(reply));
            return;
        }
        // Booked before the test for a closed popup: the server has accepted the code, and only
        // the display may be skipped.
        var gift = Bonuses.Book(reply);
        if (this.IsGone) return;
        Purse.HoldBack(this, gift.Chips, gift.Gold);
        Closed += () => RewardShow.Play(gift);
        Main.IsVisible = false;
        Result.FadeIn().From(0);
        Gift.Show(gift);
        Focus();
    }

    void Refuse(string reason)
    {
        AccountState.Of<LastError>().At = Use.GetTime;
        Audio.PlayOneShot(Audio._audio.Error);
        Error.Text = reason;
        Error.KillTweens();
        Error.Sequence().Append(Error.FadeTo(1, 0.3).From(0)).Insert(ReasonSeconds, Error.FadeTo(0, 0.3));
        Code.Classes.Add("wrong");
        Code.ShakePosition(12, 0, 0.4);
        Cooldown();
    }

    void Cooldown()
    {
        if (!IsOnCooldown) return;
        Submit.IsEnabled = false;
        Filler.Opacity = 1;
        // With 6 of 10 seconds left the bar starts at 0.6 and empties in those 6 seconds; only
        // then is Submit enabled again.
        Filler.Value = (double)LockLeft / LockSeconds;
        Filler.To(RangeBase.ValueProperty, 0, LockLeft).Ease(Ease.Linear).RealTime().OnComplete(() =>
        {
            Submit.IsEnabled = true;
            Filler.Opacity = 0;
            Code.Classes.Remove("wrong");
        });
    }

    sealed class LastError
    {
        public long At { get; set; }
    }
}
