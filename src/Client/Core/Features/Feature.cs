namespace Vell.Client;

/// <summary>
/// A feature of the client: <c>sealed class MinesFeature : Feature</c> in the feature's own folder. It is found by its base class and overrides what it needs.
/// It has no fields: what must last until the player logs out lies in <see cref="AccountState"/>. Its countdowns are a part of <see cref="VellEventHandler"/>
/// in the same folder.
/// </summary>
abstract class Feature
{
    /// <summary>What its badges show. Whoever changes what one depends on calls <see cref="CircleNotifications.Check"/>.</summary>
    public virtual IEnumerable<Badge> Badges => [];

    /// <summary>The player record has arrived, as it does with each greeting. The state follows.</summary>
    public virtual void PlayerArrived(CurrentUserInfo player) { }

    /// <summary>The reply to "/State" has arrived and lies in <see cref="Values"/>: books what it tells, and starts the countdowns.</summary>
    public virtual void StateArrived(BonusStateResponse state) { }

    /// <summary>A hand that the player took part in has ended.</summary>
    public virtual void HandPlayed(UpdateChipsInfo result) { }

    /// <summary>Any purchase: takes the totals that its result tells. The same ones may come again.</summary>
    public virtual void TakeTotals(PurchaseSuccess result) { }

    /// <summary>Any purchase, once: begins what was bought if the product is this feature's, whether its screen is there or not.</summary>
    /// <param name="endsOffer">The offer has nothing more for the player.</param>
    public virtual void Purchased(PurchaseSuccess result, bool endsOffer) { }
}
