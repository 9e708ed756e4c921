namespace Vell.Client;

/// <summary>Plays an outside service for the local server: it asks for a name, and the same name is always the same account.</summary>
sealed class StandInProvider(SN network) : ISignInProvider
{
    readonly string _sessionKey = $"session{network}";

    public void SignIn(Action<SignInIdentity?> answer)
    {
        if (CredentialStore.Has(_sessionKey))
        {
            answer(Identity());
            return;
        }
        var panel = new ProviderPanel(network) { ZIndex = Depth.Dialogs };
        panel.Closed += () =>
        {
            if (panel.Answer is { } name) CredentialStore.Set(_sessionKey, name);
            answer(panel.Answer is null ? null : Identity());
        };
        panel.Open(GameWindow.Current!.Root);
    }

    public void SignOut() => CredentialStore.Delete(_sessionKey);

    SignInIdentity Identity()
    {
        var name = CredentialStore.Get(_sessionKey)!;
        return new(Use.Sha256($"{network} {name.ToLowerInvariant()}"), name);
    }
}
