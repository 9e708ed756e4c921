using System.Net;

namespace Vell.Client;

// The clips of voice messages, fetched when they are first played.
public static partial class General
{
    const int MostVoiceBytes = 4 << 20;

    static VoiceClips AudioDictionary => AccountState.Of<VoiceClips>();

    public static string AudioUrl => Master.Settings.AudioUrl;

    /// <summary>A download has moved on, ended, failed or found its clip expired: the chat lists look at the record again.</summary>
    public static event Action<AudioMessage>? AudioMessageChanged;

    public static AudioMessage GetAudioMessage(string key) => AudioDictionary.TryGetValue(key, out var known) ? known : AudioDictionary[key] = new(key);

    public static void DownloadAudio(AudioMessage message)
    {
        string[] segments = [.. message.Url.Split('/').Select(ApiFamily.Escape)];
        if (message.Progress is not null || message.Url == "" || segments.Any(ApiFamily.Climbs)) return;
        var url = AudioUrl + string.Join('/', segments);
        message.Progress = 0;
        Task.Run(async () =>
        {
            try
            {
                var clip = SoundClip.Decode(message.Url, await Http.Fetch(url, MostVoiceBytes, part => Tell(() => message.Progress = part)));
                Tell(() => (message.AudioClip, message.Progress) = (clip, null));
            }
            catch (Exception fault)
            {
                Tell(() => (message.isExpired, message.Progress) = (fault is HttpRequestException { StatusCode: HttpStatusCode.NotFound }, null));
            }
        });

        void Tell(Action change) => Clock.Post(() =>
        {
            change();
            AudioMessageChanged?.Invoke(message);
        });
    }

    public sealed class AudioMessage(string key)
    {
        public string Url => key;
        public SoundClip? AudioClip { get; set; }
        /// <summary>0 to 1 while the download runs. After a failure there is neither progress nor clip, and a tap tries again.</summary>
        public float? Progress { get; set; }
        /// <summary>The host no longer has it.</summary>
        public bool isExpired { get; set; }
    }

    sealed class VoiceClips : Dictionary<string, AudioMessage>;
}
