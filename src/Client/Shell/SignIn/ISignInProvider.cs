namespace Vell.Client;

/// <summary>An outside service that vouches for a player: a social network, a platform's account or its games profile.</summary>
public interface ISignInProvider
{
    /// <summary>Answers on any thread, with none when the player cancels or the service fails. Who is signed in already is not asked again.</summary>
    void SignIn(Action<SignInIdentity?> answer);

    void SignOut();
}
