namespace Vell.Client;

/// <summary>What is slow only the first time is done once on idle cores, while the main thread makes the window.</summary>
static class WarmUp
{
    static readonly Type[] FirstRecords =
    [
        typeof(ConfigAlert), typeof(VersionDto), typeof(EndPoints), typeof(Confg), typeof(OauthInfo), typeof(TokenResponse),
        typeof(LoginOkInfo), typeof(CurrentUserInfo), typeof(ChallengeInfo), typeof(BonusStateResponse),
    ];

    public static void Begin()
    {
        Task.Run(() => Artwork.SkiaPicture("🪙").Encode().Dispose());
        Task.Run(async () =>
        {
            foreach (var record in FirstRecords) Json.Hub.GetTypeInfo(record);
            await new HubSocket("http://localhost").Build().DisposeAsync();
        });
    }
}
