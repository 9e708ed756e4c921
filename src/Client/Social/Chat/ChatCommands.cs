/*
 * Console commands that write into the input line of the chat on top. Both go through InOpenChat,
 * which changes nothing and returns a hint when another popup, or none, is on top.
 */
using System.Globalization;
using System.Text;

namespace Vell.Client;

/// <summary>For trying how the chat draws characters that its keyboard does not have.</summary>
static class ChatCommands
{
    const string Keycap = "#\uFE0F\u20E3";

    [ConsoleCommand("keycap", "", "appends the keycap # to the line of the open chat")]
    static string SetEmoji(string[] words) => InOpenChat(input => input.Append(Keycap));

    /// <summary>
    /// "1F600" is parsed as hexadecimal to 128512. Missing or unreadable words, surrogates such as
    /// D800 and values above 10FFFF lead to the hint instead.
    /// </summary>
    [ConsoleCommand("codepoint", "HEX", "replaces the line of the open chat with that character")]
    static string OnEditTestEmo(string[] words) =>
        int.TryParse(words.FirstOrDefault(), NumberStyles.HexNumber, CultureInfo.InvariantCulture, out var code) && Rune.TryCreate(code, out var character)
            ? InOpenChat(input => input.Chat_Input.Text = character.ToString())
            : "Give a code point in hexadecimal digits, such as 1F600.";

    static string InOpenChat(Action<ChatInputBar> type)
    {
        if (PopupView.Top is not ChatBox chat) return "Open the chat first.";
        type(chat.Input);
        return "Done.";
    }
}
