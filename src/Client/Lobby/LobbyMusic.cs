namespace Vell.Client;

/// <summary>The music of the lobby: the configured track over and over, or in winter one track after another at random.</summary>
static class LobbyMusic
{
    static readonly string[] WinterTracks = ["music_lounge", "music_bossa"];

    /// <summary>Fades in now, and out when the lobby is gone.</summary>
    public static void PlayIn(Lobby lobby)
    {
        Audio.Music.FadeTo(1, 1);
        lobby.WhenGone(() => Audio.MusicFadeOut(1));
        PlayNext(lobby);
    }

    static void PlayNext(Lobby lobby)
    {
        var isWinter = Values.Config.NoelConcept;
        if (Use.LoadClip(isWinter ? WinterTracks[Random.Shared.Next(WinterTracks.Length)] : Values.Config.LobbyMusic ?? "") is not { } clip) return;
        if (Audio.Music.Clip != clip) Audio.Music.Clip = clip;
        Audio.MusicPlay();
        if (!isWinter) return;
        clip.LoadAsync().ContinueWith(_ => Clock.Post(() =>
        {
            if (clip.Length > 0 && !lobby.IsGone) lobby.After(clip.Length, () => PlayNext(lobby), realTime: true);
        }));
    }
}
