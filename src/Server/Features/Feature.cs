namespace Vell.Server;

/// <summary>
/// A feature of the server: <c>sealed class Mines(World world) : Feature</c> in a folder of its own. It is found by its base class, reached as
/// <c>world.Get&lt;Mines&gt;()</c>, and overrides what it needs; its constructor does no work. What must last lies in <see cref="Account.State{T}"/>
/// or <see cref="World.State{T}"/>, never in a field. Its hub methods are a part of <see cref="GameHub"/> in the same folder.
/// </summary>
abstract class Feature
{
    public virtual IEnumerable<Operation> Operations => [];

    /// <summary>What it has the calendar put on sale. Asked once, before <see cref="Configure"/> has ended.</summary>
    public virtual IEnumerable<Offer> Offers => [];

    /// <summary>Puts in its numbers, products and side products. There are no accounts yet.</summary>
    public virtual void Configure(GameSettings settings, Catalogues catalogues) { }

    public virtual void AddCommands(Commands commands) { }

    /// <summary>The world is open: takes up what the last run left unfinished.</summary>
    public virtual void Start() { }

    public virtual void AddToSignIn(Account account, TokenResponse reply) { }

    public virtual void AddToLogin(Account account, LoginOkInfo greeting) { }

    /// <param name="player">A copy, about to be pushed as "CurrentUserInfo".</param>
    public virtual void AddToPlayer(Account account, CurrentUserInfo player) { }

    public virtual void AddToState(Account account, BonusStateResponse state) { }

    public virtual void AddToProfile(Account account, Account viewer, PlayerProfile profile) { }

    /// <summary>A player has connected and been sent the player record; the lobby or the table follows.</summary>
    public virtual void Greet(Session session) { }

    public virtual void Disconnected(Session session) { }

    public virtual void ScreenToggled(Session session, ClientActiveScreen screen, bool isOpen) { }

    /// <summary>A person's hand at any table has ended. The new balances have been told.</summary>
    public virtual void HandFinished(FinishedHand hand) { }

    public virtual void BotHandFinished(FinishedHand hand) { }

    public virtual void TournamentFinished(FinishedTournament result) { }

    /// <summary>The level's prize is paid, and the player is about to be told.</summary>
    public virtual void LevelRose(Account account, LevelUpInfo news) { }

    /// <summary>The account holds the new league.</summary>
    public virtual void LeagueRose(Account account, int formerLeague) { }

    public virtual void VideoWatched(Account account) { }

    /// <summary>Before anything is booked: whether a product of this feature cannot be had now. The buyer gets its price in chips instead.</summary>
    public virtual bool Refuses(Purchase purchase) => false;

    /// <summary>For a product of this feature: begins what was bought, and says what the store is to grant and to answer.</summary>
    public virtual void Deliver(Purchase purchase) { }

    /// <summary>Any purchase, once it is booked.</summary>
    public virtual void Purchased(Purchase purchase) { }

    /// <summary>Books the kinds of a reward that this feature owns. Only <see cref="Cashier.Grant"/> calls it.</summary>
    public virtual void Grant(Account account, Reward reward) { }

    /// <summary>An account is deleted, and its own states with it: drops what other accounts and the world know of it.</summary>
    public virtual void Forget(Account account) { }
}
