using System.Runtime;
using Avalonia.Media.TextFormatting;

namespace Vell.Client;

/// <summary>What is slow only the first time is done once on idle cores, while the main thread makes the window.</summary>
public static class WarmUp
{
    static readonly Type[] FirstRecords =
    [
        typeof(ConfigAlert), typeof(VersionDto), typeof(EndPoints), typeof(Confg), typeof(OauthInfo), typeof(TokenResponse),
        typeof(LoginOkInfo), typeof(CurrentUserInfo), typeof(ChallengeInfo), typeof(BonusStateResponse),
    ];

    /// <summary>Has the runtime compile, on a core of its own, what the last start had to compile. It ignores a list from another build.</summary>
    public static void CompileAsLastTime()
    {
        var profile = DataFolder.PathOf("start.profile");
        ProfileOptimization.SetProfileRoot(Path.GetDirectoryName(profile)!);
        ProfileOptimization.StartProfile(Path.GetFileName(profile));
    }

    /// <summary>Ends the list for the next start; else the end of the program does.</summary>
    internal static void RememberWhatWasCompiled() => Task.Run(() => ProfileOptimization.StartProfile(null));

    /// <summary>The first request costs both sides many times what the next one does.</summary>
    public static void Ask(string server) => _ = Http.Client.GetAsync(server);

    internal static void ShapeText()
    {
        var face = new Typeface((FontFamily)Application.Current!.FindResource("TextFont")!);
        Task.Run(() => new TextLayout("v1", face, 20, null).Dispose());
    }

    internal static void Begin()
    {
        Task.Run(() => Artwork.Encoded("🪙").Dispose());
        Task.Run(() => Features.All.Count);
        Task.Run(async () =>
        {
            foreach (var record in FirstRecords) Json.Hub.GetTypeInfo(record);
            await new HubSocket("http://localhost").Build().DisposeAsync();
        });
    }
}
