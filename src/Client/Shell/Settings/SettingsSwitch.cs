/*
 * Describes each switch as data: IsOn reads the present state and Turn sets it, while
 * SettingsToggle draws the row and calls both. Sections gives the switches in the order in which
 * SettingsPanel lists them. Those made by Saved write through SettingsPanel.Change, which raises
 * Changed and sends the settings to the server; ShowFPS is turned directly and takes no part in
 * that.
 */
namespace Vell.Client;

/// <summary>A switch of the settings: what it shows, and what turning it does.</summary>
public sealed record SettingsSwitch(string Picture, string Name, Func<bool> IsOn, Action<bool> Turn)
{
    /// <summary>
    /// Read anew at each use, so the switches follow when Values.PlayerSettings is replaced by
    /// another object.
    /// </summary>
    static PlayerSettings Own => Values.PlayerSettings;

    /// <summary>
    /// A Name is the row's key in SettingsPanel.Toggles and part of its text key, so "Music" is
    /// labelled by "Settings/Music". It need not match the property: "Leagues" sets MiniLeague. A
    /// name used twice would leave only the later row in Toggles.
    /// </summary>
    public static (string Heading, SettingsSwitch[] Switches)[] Sections =>
    [
        ("Settings/Section/Sound",
        [
            Saved("🔔", "Sound", () => Own.Sound, on => Own.Sound = on),
            Saved("🎷", "Music", () => Own.Music, on => Own.Music = on),
            Saved("👏", "ClapSound", () => Own.CrowdApplause, on => Own.CrowdApplause = on),
            Saved("📳", "Vibrate", () => Own.Vibrate, on => Own.Vibrate = on),
        ]),
        ("Settings/Section/Table",
        [
            Saved("🔁", "Autorebuy", () => Own.AutoReBuy, on => Own.AutoReBuy = on),
            Saved("💰", "Autotopoff", () => Own.AutoTopOff, on => Own.AutoTopOff = on),
            Saved("🎰", "Jackpot", () => Own.Jackpot, on => Own.Jackpot = on),
            Saved("🌡️", "HandMeter", () => Own.HandMeter, on => Own.HandMeter = on),
            Saved("🔮", "PossibleHand", () => Own.PossibleHand, on => Own.PossibleHand = on),
            Saved("🔥", "VellToVellAnim", () => Own.VellToVellAnim, on => Own.VellToVellAnim = on),
            Saved("💬", "ChatBubble", () => Own.ChatBubble, on => Own.ChatBubble = on),
            Saved("🎁", "Emoji", () => Own.Emoji, on => Own.Emoji = on),
            Saved("🛡️", "Leagues", () => Own.MiniLeague, on => Own.MiniLeague = on),
        ]),
        ("Settings/Section/People",
        [
            Saved("🤝", "FriendInvite", () => Own.FriendInvite, on => Own.FriendInvite = on),
            Saved("✉️", "GameInvite", () => Own.GameInvite, on => Own.GameInvite = on),
            Saved("💝", "ChipReceive", () => Own.AllowChipReceive, on => Own.AllowChipReceive = on),
            Saved("👀", "FriendState", () => Own.FriendState, on => Own.FriendState = on),
            Saved("🗨️", "LobbyChat", () => Own.LobbyChat, on => Own.LobbyChat = on),
            Saved("🏆", "SpecialWinner", () => Own.SpecialWinnerNotif, on => Own.SpecialWinnerNotif = on),
        ]),
        ("Settings/Section/Display",
        [
            Saved("❄️", "Snow", () => Own.Snow, on => Own.Snow = on),
            new("⏱️", "ShowFPS", () => ShowFPS.IsOn, ShowFPS.Show),
        ]),
    ];

    /// <summary>One of the player's settings, which the server keeps.</summary>
    static SettingsSwitch Saved(string picture, string name, Func<bool> isOn, Action<bool> set) =>
        new(picture, name, isOn, on => SettingsPanel.Change(_ => set(on)));
}
