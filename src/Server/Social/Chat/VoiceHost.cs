/*
 * Checks, delivers, stores and serves voice clips. Take validates the upload and sends a text of
 * the form "seconds:key" to a friend or to the sender's table; only when that succeeds does it
 * shelve the clip and charge the gold. SendClip later finds the bytes by that key. VoiceShelf
 * holds the expiry times and a VoiceClip the bytes of each key, and Shelve changes both together.
 */
using Microsoft.AspNetCore.Http;

namespace Vell.Server;

/// <summary>Takes voice messages for gold and hosts their clips for a week. A clip's key cannot be guessed, so fetching it needs no token.</summary>
sealed class VoiceHost(World world) : Feature
{
    public const string Path = "/voice";

    /// <summary>The one clip that the townsfolk have, as a message's text.</summary>
    public const string Whistle = "3:" + WhistleKey;

    const string WhistleKey = "whistle.mp3";
    const int KeptSeconds = 7 * 86_400, MostClips = 100;

    public override IEnumerable<Operation> Operations => [Operation.Refusable("POST /chat/privateMessage", call => Take(call), _ => throw Refusal())];

    /// <summary>
    /// Only the last segment of the path counts as the key. An unknown or expired key gives 404.
    /// </summary>
    public Task SendClip(HttpContext context) => world.Run(() => Find(context.Request.Path.Value!.Split('/')[^1])) is { } clip
        ? TypedResults.Bytes(clip, "audio/mpeg").ExecuteAsync(context)
        : context.Refuse(StatusCodes.Status404NotFound);

    // The client reads no reply, only the status.
    static WebRefusal Refusal() => new(StatusCodes.Status422UnprocessableEntity, "The voice message cannot be sent.");

    /// <summary>
    /// Accepts an ID3 tag or the eleven set bits that begin an MPEG audio frame; it looks no
    /// further into the file.
    /// </summary>
    static bool IsMp3(byte[] file) => file is [(byte)'I', (byte)'D', (byte)'3', ..] or [0xFF, >= 0xE0, ..];

    byte[]? Find(string key)
    {
        // Expiry is checked here because old clips are dropped only when a new one is shelved.
        // With no shelf the comparison with null is false, so nothing is found.
        if (key != WhistleKey) return world.Peek<VoiceShelf>()?.Expiries.GetValueOrDefault(key) > world.Now ? world.Peek<VoiceClip>(key)?.Mp3 : null;
        using var reader = new BinaryReader(typeof(VoiceHost).Assembly.GetManifestResourceStream(WhistleKey)!);
        return reader.ReadBytes((int)reader.BaseStream.Length);
    }

    bool Take(WebCall call)
    {
        var (sender, price) = (call.Account, world.Settings.Config.Limits.SoundSendGoldAmount);
        if (call.File("test") is not { } clip || !IsMp3(clip) || sender.Info.Gold < price) throw Refusal();
        if (!int.TryParse(call.Field("data"), out var seconds) || seconds is < 1 or > HouseRules.LongestVoiceSeconds) throw Refusal();

        var key = $"{Use.NewGuid}.mp3";
        var text = $"{seconds}:{key}";
        // With a receiver it is a private message; without one the sender must be at a table.
        var isSent = call.Field("toId") is { Length: > 0 } receiverId
            ? world.Get<PrivateMessages>().Send(sender, world.Accounts.Find(receiverId), MessageType.Audio, text) == PrivateMessages.Sent
            : world.Tables.TableOf(sender) is not null && world.Sessions.Say(sender, MessageType.Audio, text);
        // Shelving waits for this check, so a refused message pushes out no older clip.
        if (!isSent) throw Refusal();
        Shelve(key, clip);
        return world.Cashier.Charge(sender, gold: price) is null;
    }

    void Shelve(string key, byte[] clip)
    {
        var expiries = world.State<VoiceShelf>().Expiries;
        var newestFirst = expiries.OrderByDescending(entry => entry.Value).ToList();
        // Places count from 0, so the newest 99 unexpired clips stay and the new one makes 100.
        foreach (var (oldKey, _) in newestFirst.Where((entry, place) => entry.Value <= world.Now || place >= MostClips - 1))
        {
            expiries.Remove(oldKey);
            world.Drop<VoiceClip>(oldKey);
        }
        expiries[key] = world.Now + KeptSeconds;
        world.State<VoiceClip>(key).Mp3 = clip;
    }

    sealed class VoiceShelf
    {
        public Dictionary<string, long> Expiries { get; set; } = [];
    }

    sealed class VoiceClip
    {
        public byte[] Mp3 { get; set; } = [];
    }
}
