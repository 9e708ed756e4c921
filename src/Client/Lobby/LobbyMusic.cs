namespace Vell.Client;

/// <summary>The music of the lobby: the configured track over and over, or in winter one track after another at random.</summary>
static class LobbyMusic
{
    static readonly string[] WinterTracks = ["music_pop", "music_lounge"];

    /// <summary>Fades in now, and out when the lobby is gone.</summary>
    public static void PlayIn(Lobby lobby)
    {
        PlayNext(lobby);
        ScreenMusic.Begin(Audio.Music, 1, isLowest: true);
        lobby.WhenGone(() => ScreenMusic.End(Audio.Music, 1));
    }

    static void PlayNext(Lobby lobby)
    {
        var isWinter = Values.Config.NoelConcept;
        if (Use.LoadClip(isWinter ? WinterTracks[Random.Shared.Next(WinterTracks.Length)] : Values.Config.LobbyMusic ?? "") is not { } clip) return;
        ScreenMusic.Change(Audio.Music, clip);
        if (!isWinter) return;
        clip.LoadAsync().ContinueWith(_ => Clock.Post(() =>
        {
            if (clip.Length > 0 && !lobby.IsGone) lobby.After(clip.Length, () => PlayNext(lobby), realTime: true);
        }));
    }
}
