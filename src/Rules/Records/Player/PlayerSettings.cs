namespace Vell.Rules;

/// <summary>The player's options. The server keeps them and hands them back with its greeting.</summary>
public sealed class PlayerSettings
{
    /// <summary>Raised with every setting, changed or not, so that the sound desk follows.</summary>
    public event Action<bool>? SoundSet, MusicSet;

    /// <summary>A culture code, or "n/a" while the player has none.</summary>
    [JsonPropertyName("l")] public string? Language { get; set; }

    [JsonPropertyName("v")] public bool Vibrate { get; set; }
    [JsonPropertyName("s")] public bool Sound { get; set => Switch(out field, value, SoundSet); }
    [JsonPropertyName("m")] public bool Music { get; set => Switch(out field, value, MusicSet); }
    [JsonPropertyName("c")] public bool ChatBubble { get; set; }
    [JsonPropertyName("f")] public bool FriendInvite { get; set; }
    [JsonPropertyName("g")] public bool GameInvite { get; set; }
    [JsonPropertyName("ac")] public bool AllowChipReceive { get; set; } = true;
    [JsonPropertyName("a")] public bool AutoReBuy { get; set; }
    [JsonPropertyName("t")] public bool AutoTopOff { get; set; }
    [JsonPropertyName("j")] public bool Jackpot { get; set; }
    [JsonPropertyName("e")] public bool Emoji { get; set; }
    [JsonPropertyName("ml")] public bool MiniLeague { get; set; }
    [JsonPropertyName("fs")] public bool FriendState { get; set; }
    [JsonPropertyName("p")] public bool PossibleHand { get; set; }
    [JsonPropertyName("h")] public bool HandMeter { get; set; }
    [JsonPropertyName("r")] public bool VellToVellAnim { get; set; }
    [JsonPropertyName("lc")] public bool LobbyChat { get; set; }
    [JsonPropertyName("ca")] public bool CrowdApplause { get; set; } = true;
    [JsonPropertyName("b")] public bool Blur { get; set; } = true;
    [JsonPropertyName("sn")] public bool Snow { get; set; } = true;
    [JsonPropertyName("sw")] public bool SpecialWinnerNotif { get; set; } = true;
    [JsonPropertyName("lw")] public bool LotteryWinnerNotif { get; set; } = true;

    static void Switch(out bool flag, bool on, Action<bool>? listeners)
    {
        flag = on;
        listeners?.Invoke(on);
    }
}
