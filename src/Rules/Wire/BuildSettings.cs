namespace Vell.Rules;

/// <summary>What a deployment fixes, from vell.settings.json beside the program. Client and server read the same file.</summary>
/// <param name="Version">Read as one number, so "1.52" and never "1.5.2".</param>
/// <param name="ConfigUrls">The hosts of the remote configuration, tried in turn.</param>
/// <param name="FallbackApiPrefix">Replaces <paramref name="MainApiPrefix"/> in a request that got no answer.</param>
/// <param name="GameServerUrl">The hub, where the sign-in reply names none.</param>
/// <param name="AudioUrl">The folder of the voice messages, with its slash: a message's key follows directly.</param>
/// <param name="RandomPictureUrl">The service that answers "/500/500?r=" and any text with a picture.</param>
/// <param name="StoreUrl">The page on which the game can be rated.</param>
/// <param name="InviteHost">Of the links with which players invite others; <paramref name="InviteTracker"/> marks them as such.</param>
public sealed record BuildSettings(
    string Version, string SignatureHeader, string SignaturePrefix,
    string[] ConfigUrls, string MainApiPrefix, string FallbackApiPrefix, string GameServerUrl, string AudioUrl,
    string InviteHost, string InviteTracker, string RewardedAdUnit,
    string RandomPictureUrl, string StoreUrl)
{
    public static BuildSettings Current { get; } = Json.Read<BuildSettings>(File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "vell.settings.json")))!;

    /// <summary>These settings with every address moved to the port of a local server.</summary>
    public BuildSettings OnPort(int port)
    {
        string Moved(string url) => new UriBuilder(url) { Port = port }.Uri.AbsoluteUri.TrimEnd('/');
        return this with
        {
            ConfigUrls = [.. ConfigUrls.Select(Moved)],
            MainApiPrefix = Moved(MainApiPrefix),
            FallbackApiPrefix = Moved(FallbackApiPrefix),
            GameServerUrl = Moved(GameServerUrl),
            AudioUrl = Moved(AudioUrl) + "/",
            RandomPictureUrl = Moved(RandomPictureUrl),
        };
    }
}
