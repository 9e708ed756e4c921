namespace Vell.Client;

/// <summary>
/// A feature of the client: <c>sealed class MinesFeature : Feature</c> in the feature's own folder. It is found by its base class and overrides what it needs.
/// It has no fields: what must last until the player logs out lies in <see cref="AccountState"/>.
/// </summary>
abstract class Feature
{
    /// <summary>What its badges show. Whoever changes what one depends on calls <see cref="CircleNotifications.Check"/>.</summary>
    public virtual IEnumerable<Badge> Badges => [];
}
