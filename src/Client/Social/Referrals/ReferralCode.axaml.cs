/*
 * Runs the referral page, from loading its data to redeeming a code. Show opens the page and asks
 * the server for the referrals. The reply fills the list, and ShowReferrer then picks between the
 * entry field and the referrer's card. ReferralClaim checks a typed or linked code and sends it,
 * and a success leads back to ShowReferrer.
 */
using Avalonia.Input;

namespace Vell.Client;

/// <summary>The referral page: the player's own code, the entry for another's or else the referrer, and the players who came by this one.</summary>
public sealed partial class ReferralCode : PageView
{
    public ReferralCode()
    {
        InitializeComponent();
        InfoKey.Click += (_, _) => ReferralBanner.Show();
        CopyKey.Click += (_, _) => CopyUserId();
        RedeemKey.Click += (_, _) => ReferralClaim();
        referrerInputField.TextChanging += (_, _) => referrerInputField.Classes.Remove("wrong");
        referrerInputField.KeyDown += (_, press) =>
        {
            if (press.Key == Key.Enter) ReferralClaim();
        };
        redeemReferrer.Removed += _ => ShowReferrer(null);
        // Listens for pushes just while the page is shown. Renew refreshes the list alone and
        // leaves the referrer's part as it is.
        this.WhileShown(() => SocialPushes.ReferralsChanged += Renew, () => SocialPushes.ReferralsChanged -= Renew);

        void Renew() => Api.User.GetReferrer(result => referralsVAV.SetItems(result.Referencess));
    }

    /// <param name="reference">A code that a link has brought: it is redeemed at once for a player who has no referrer.</param>
    public static void Open(string? reference = null) => Viewers.ReferralPage.Show(reference);

    [Opens(ViewerType.ReferralPage)]
    static void OpenPlain() => Open(reference: null);

    void Show(string? reference)
    {
        codeText.Text = ReferralRules.CodeOf(Values.MyInfo.UserId);
        // Neither part is shown until the reply tells which one applies.
        redeemComplete.IsVisible = redeemIncomplete.IsVisible = false;
        Open(Parent as Panel);
        Loading.Load<ReferencesResult>(Ask, result =>
        {
            referralsVAV.SetItems(result.Referencess);
            ShowReferrer(result.MyRefferer);
            // A linked code is dropped when there is a referrer already; otherwise it takes the
            // same path as a typed one.
            if (result.MyRefferer is not null || string.IsNullOrEmpty(reference)) return;
            referrerInputField.Text = reference;
            ReferralClaim();
        });
    }

    void Ask(Action<ReferencesResult> reply, Action failed)
    {
        redeemLoader.IsVisible = true;
        Api.User.GetReferrer(reply, () =>
        {
            // A failure has to hide the loader here, because on success ShowReferrer does it.
            redeemLoader.IsVisible = false;
            failed();
        });
    }

    void CopyUserId()
    {
        CopyToClipboard.Copy(codeText.Text!);
        Toast.Tell("📋", "General/Copied");
    }

    internal void ShowReferrer(ReferencesDto? referrer)
    {
        redeemLoader.IsVisible = false;
        redeemIncomplete.IsVisible = referrer is null;
        redeemComplete.IsVisible = referrer is not null;
        if (referrer is not null) redeemReferrer.InitFriend(referrer);
    }

    void ReferralClaim()
    {
        // Trimmed a second time, because taking out the invisible characters can lay bare further
        // spaces. A null text becomes an empty code, which is refused below without a request.
        var code = Use.ClearChar8203(referrerInputField.Text?.Trim())?.Trim().ToUpperInvariant() ?? "";
        if (code.Length is 0 or > ReferralRules.LongestCode)
        {
            MarkWrong();
            return;
        }
        new Claim<ReferralsClaimResponse>(redeemIncomplete)
        {
            Ask = (reply, failed) => Api.User.ReferralsClaimCode(code, reply, failed),
            Take = reply =>
            {
                if (reply.Success == 0) return null;
                // The page may be gone when the reply comes; the reward is returned all the same.
                if (!this.IsGone) ShowReferrer(reply.RefPlayer);
                return new() { Chips = reply.Reward };
            },
            From = redeemComplete,
            RefusalKey = "Referral/WrongCode",
            Denied = MarkWrong,
        }.Send();
    }

    void MarkWrong()
    {
        referrerInputField.Classes.Set("wrong", true);
        referrerInputField.Focus();
    }
}
