/*
 * Ties a player to the owner of the code he redeems, and credits that owner as the player rises.
 * The tie is stored on both sides: ReferrerId in the player's book, and a Share under the player's
 * id in the owner's. Redeem sets both and Remove undoes both, so they must change together. Earn
 * only adds to the Share; the chips reach the owner's balance when he calls Claim.
 */
using Microsoft.AspNetCore.Http;

namespace Vell.Server;

/// <summary>
/// A player who redeems another's code gets a welcome. The code's owner gets one too once that player has come some way, and a share of each level prize.
/// </summary>
sealed class Referrals(World world) : Feature
{
    /// <summary>
    /// In the state it marks a player without a referrer; in the RemoveReferrer route it means the
    /// caller's own referrer.
    /// </summary>
    const string OwnReferrer = "-";

    public override IEnumerable<Operation> Operations =>
    [
        Operation.Query("GET /user/Referrer", call => Overview(call.Account)),
        Operation.Refusable("GET /user/ReferralsClaimCode/*", call => Redeem(call.Account, call[0]), _ => Refusal("Not now.")),
        Operation.Refusable("GET /user/ReferralsClaimChip", call => Claim(call.Account), _ => 0),
        Operation.Refusable("GET /user/RemoveReferrer/*", call => Remove(call.Account, call[0]), _ => throw Stays()),
    ];

    public override void AddToState(Account account, BonusStateResponse state)
    {
        var book = account.State<ReferralBook>();
        state.RefId = book.ReferrerId ?? OwnReferrer;
        state.RefAvailableChip = Available(account);
    }

    public override void LevelRose(Account account, LevelUpInfo news)
    {
        // Multiplied before the whole-number division, which rounds down: at 10 percent, 1,255
        // chips would earn 125.
        Earn(account, news.Chip * ReferralRules.LevelPercent / 100);
        WelcomeReferrer(account);
    }

    public ReferralsClaimResponse Redeem(Account account, string code)
    {
        var book = account.State<ReferralBook>();
        var owner = world.Accounts.All.FirstOrDefault(other => ReferralRules.CodeOf(other.Id).Equals(code, StringComparison.OrdinalIgnoreCase));
        if (ReferrerOf(account) is not null) return Refusal("There is a referrer already.");
        // Nobody can redeem his own code, nor that of a player whom he referred himself.
        if (owner is null || owner == account || ReferrerOf(owner) == account) return Refusal("This code cannot be redeemed.");

        var referred = owner.State<ReferralBook>().Referred;
        // TryAdd keeps the Share of a player who comes back, with its total and unclaimed chips;
        // only the removal mark is cleared.
        referred.TryAdd(account.Id, new());
        referred[account.Id].IsRemoved = false;
        book.ReferrerId = owner.Id;
        // Must be read before HasRedeemed is set on the next line, or the first code would bring
        // nothing.
        var welcome = book.HasRedeemed ? 0 : ReferralRules.Welcome;
        book.HasRedeemed = true;
        world.Cashier.Pay(account, welcome);
        book.OwesWelcome |= welcome > 0;
        // Credits the owner at once if the player already has the level; otherwise LevelRose tries
        // again later. ReferrerId has to be set by now, because Earn looks the owner up through
        // it.
        WelcomeReferrer(account);
        Tell(owner);
        return new() { Success = 1, Reward = welcome, RefPlayer = Card(owner.Id, new()) };
    }

    static long Available(Account account) => account.State<ReferralBook>().Referred.Values.Sum(share => share.Available);

    static ReferralsClaimResponse Refusal(string reason) => new() { Error = reason };

    Account? ReferrerOf(Account account) => world.Accounts.Find(account.Peek<ReferralBook>()?.ReferrerId);

    void WelcomeReferrer(Account referred)
    {
        if (referred.Info.LevelInfo.Level < ReferralRules.LevelForReferrer || referred.Peek<ReferralBook>()?.OwesWelcome != true) return;
        // Cleared before the credit, so later level rises do not bring the welcome again.
        referred.State<ReferralBook>().OwesWelcome = false;
        Earn(referred, ReferralRules.Welcome);
    }

    void Earn(Account referred, long chips)
    {
        // Without a referrer, or without a Share in his book, the chips are dropped silently.
        if (ReferrerOf(referred) is not { } referrer || !referrer.State<ReferralBook>().Referred.TryGetValue(referred.Id, out var share)) return;
        share.Total += chips;
        share.Available += chips;
        Tell(referrer);
    }

    /// <summary>Somebody has come by the player's code, has left, or has earned him something.</summary>
    static void Tell(Account referrer) => referrer.Push("Referrals", Available(referrer));

    /// <summary>
    /// The referrer's card gets an empty Share, so its amounts are zero.
    /// </summary>
    ReferencesResult Overview(Account account) => new()
    {
        MyRefferer = ReferrerOf(account) is { } referrer ? Card(referrer.Id, new()) : null,
        Referencess = [.. account.State<ReferralBook>().Referred.Select(entry => Card(entry.Key, entry.Value))],
    };

    ReferencesDto Card(string id, ReferralBook.Share share)
    {
        var card = new ReferencesDto { UserId = id, TotalAmount = share.Total, AvailableAmount = share.Available, IsRemoved = true };
        // A removed or vanished player keeps only id and amounts on the card, still marked as
        // removed.
        if (share.IsRemoved || world.Accounts.Find(id) is not { } player) return card;
        card.IsRemoved = false;
        card.Username = player.Info.Username;
        card.ChipAmount = player.Info.Chip;
        card.Level = player.Info.LevelInfo.Level;
        card.PictureUrl = player.Info.PictureUrl;
        card.Flag = player.Info.Flag;
        card.PlayerOnline = world.Presence.Of(player);
        return card;
    }

    long Claim(Account account)
    {
        var shares = account.State<ReferralBook>().Referred.Values;
        // Summed before the shares are emptied: 300 and 200 pay 500 and leave both at 0. Total is
        // untouched, and shares of removed players count too.
        var chips = shares.Sum(share => share.Available);
        foreach (var share in shares) share.Available = 0;
        world.Cashier.Pay(account, chips);
        return chips;
    }

    // The client reads no reply, only the status.
    static WebRefusal Stays() => new(StatusCodes.Status409Conflict, "This tie cannot be ended now.");

    bool Remove(Account account, string id)
    {
        // Either side may end the tie, so the roles are sorted out first; from here on the
        // direction no longer matters.
        var (referrer, referred) = id == OwnReferrer ? (ReferrerOf(account), account) : (account, world.Accounts.Find(id));
        if (referrer is null || referred is null || ReferrerOf(referred) != referrer) throw Stays();
        // Charged last, so nobody pays for a tie that does not exist. The caller pays, whichever
        // side he is on.
        if (world.Cashier.Charge(account, gold: world.Settings.Config.Limits.RemoveReferralGoldAmount) is not null) throw Stays();
        referred.State<ReferralBook>().ReferrerId = null;
        // The entry stays, so what it has earned can still be claimed.
        referrer.State<ReferralBook>().Referred[referred.Id].IsRemoved = true;
        if (referrer != account) Tell(referrer);
        return true;
    }
}
