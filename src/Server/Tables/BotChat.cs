/*
 * Holds the lines by occasion and picks one that suits a bot's flag. BotCrowd recognises Thanks by
 * reference, so the array itself must be passed and not a copy.
 */
namespace Vell.Server;

/// <summary>What bots say at the table.</summary>
static class BotChat
{
    public static readonly string[] Hello = ["hi all", "Hello!", "gl everyone", "evening 👋", "selam", "مرحبا", "hola", "let's play 😎"];
    public static readonly string[] Goodbye = ["gg", "bye all", "gotta go, gl", "enough for today 👋", "iyi oyunlar"];
    public static readonly string[] Won = ["😎", "ty", "finally!", "ship it 🔥", "lucky me 🍀", "that's more like it", "😁"];
    public static readonly string[] Lost = ["nh", "ouch", "wow...", "😭", "I knew it", "well played", "not my day 😅"];
    public static readonly string[] Thanks = ["thanks!", "ty 🙏", "very kind", "cheers 🍻", "😍"];

    static readonly Dictionary<string, string> SpokenIn = new() { ["selam"] = "tr", ["iyi oyunlar"] = "tr", ["مرحبا"] = "sa eg", ["hola"] = "es mx" };

    /// <summary>One of the lines, but none in the language of other countries.</summary>
    public static string Pick(string[] lines, string flag)
    {
        // A line without an entry falls back to the flag itself and so suits everyone; "hola"
        // suits only "es" and "mx". Each array needs such a common line, or there may be nothing
        // left to pick from.
        var known = Array.FindAll(lines, line => SpokenIn.GetValueOrDefault(line, flag).Contains(flag));
        return known[Random.Shared.Next(known.Length)];
    }
}
