/*
 * Holds the two colours and the emoji pictures that give the cards of a set their look. Of picks a
 * look by the number of the set, and Motif joins its colours to one picture and a star count for a
 * card to be painted from. The heat wave's look is kept apart from the numbered ones, so Of does
 * not return it.
 */
namespace Vell.Client;

/// <summary>The colours of a set and the pictures of its cards, in their order. The first picture is the set's emblem.</summary>
sealed class SetLook(uint light, uint deep, string pictures)
{
    public static readonly SetLook HeatWave = new(0xFFFF8A1E, 0xFF8A1408,
        "☀️ 🌵 🍉 🍧 🩴 🧴 ⛱️ 🥥 🍍 🌶️ 🐪 🦂 🦩 🌡️ 🏖️ 🏜️ 🌅 🥵 🌞 🔥");

    /// <summary>
    /// The place in this array is the number of the set, so moving a row changes the look of two
    /// sets.
    /// </summary>
    static readonly SetLook[] Sets =
    [
        new(0xFF7A1FA2, 0xFF2B0A4A, "👑 💍 🏰 🤴 👸 💂 🗡️ 📜 🛡️ 🏺"),
        new(0xFFE08A1E, 0xFF6B2D05, "🦁 🐘 🦒 🦓 🦏 🐆 🦛 🦬 🐊 🦍"),
        new(0xFF1E9BD7, 0xFF06335E, "🐬 🐳 🦈 🐙 🐠 🦀 🐢 🐡 🪼 ⚓"),
        new(0xFFFF7AB8, 0xFF8C1D5C, "🍩 🧁 🍭 🍫 🍰 🍦 🍪 🍬 🍮 🎂"),
        new(0xFF17B8A6, 0xFF08413F, "🍸 🍹 🍾 🥃 🍷 🍺 🥂 🧉 🍶 ☕"),
        new(0xFF3F7FF0, 0xFF142A78, "🗽 🗼 🏯 🕌 🎡 🗿 ⛩️ 🌋 🏝️ 🏔️"),
        new(0xFFD8343C, 0xFF4D0A12, "🏎️ 🏍️ 🚗 🚁 🛥️ 🛩️ 🚀 🛵 🚜 🚂"),
        new(0xFFF2B01E, 0xFF7A4300, "🏆 🥇 🥈 🥉 🏅 🎖️ 🥊 🎯 🏁 🏟️"),
        new(0xFF5B3FD6, 0xFF160B4A, "🔮 🪄 🧙 🦉 🌙 🧞 🕯️ 🧿 🧚 🎩"),
        new(0xFF2FAE4E, 0xFF07401F, "🍀 🎲 🐞 🪙 ⭐ 🌈 🐖 🔔 🧧 💎"),
        new(0xFFC2369A, 0xFF3F0B3B, "🎸 🎷 🎺 🎻 🥁 🎹 🎤 🪗 🎧 🪕"),
        new(0xFF4461C9, 0xFF0A0F33, "🪐 👽 🛸 🌍 🛰️ 🔭 ☄️ 🤖 👾 🌠"),
        new(0xFF8BBF3A, 0xFF35520C, "🐮 🐷 🐔 🐴 🐑 🦆 🌽 🥕 🐐 🌻"),
        new(0xFFF0692A, 0xFF6B1F05, "🍕 🍔 🌮 🌭 🍟 🥙 🥨 🍿 🥟 🍜"),
        new(0xFFE83F7A, 0xFF5B0A3C, "🎠 🎢 🎪 🎭 🤡 🎈 🎉 🪅 🎆 🦚"),
        new(0xFFB5762C, 0xFF3B2007, "🦜 🗺️ 🧭 💰 ⚔️ 🗝️ 💣 🏴‍☠️ 🐚 ⛵"),
        new(0xFF57A35A, 0xFF153A26, "🦖 🦕 🥚 🦴 🐉 🐲 🦎 🐍 🌴 🐸"),
        new(0xFF6FC0EF, 0xFF154A7D, "⛄ 🎄 🎅 🦌 ❄️ 🧣 ⛸️ 🐧 🎁 🐻‍❄️"),
        new(0xFFD9A53A, 0xFF4D2C08, "👠 💄 👜 💅 🕶️ 👗 ⌚ 📿 🌹 🪩"),
        new(0xFF4B9B45, 0xFF12371A, "🦊 🐻 🦔 🐿️ 🦝 🐺 🦡 🦋 🍄 🐗"),
    ];

    /// <summary>
    /// Splits at each single space, so a doubled space would make an empty picture and shift those
    /// after it.
    /// </summary>
    readonly string[] _pictures = pictures.Split(' ');

    public uint Light => light;
    public string Emblem => _pictures[0];

    public static SetLook Of(int set) => Sets.Ratio(set);

    public AlbumMotif Motif(int position, int stars) => new(light, deep, _pictures.Ratio(position), stars);
}
