using System.Globalization;
using System.Text.Json.Nodes;

namespace Vell.Server;

/// <summary>What was typed after a command's name. Whatever is missing or unreadable ends the command with a <see cref="CommandException"/>.</summary>
sealed class CommandLine(string[] words, Account? player)
{
    public string[] Words => words;

    /// <summary>The player meant: the one named with "@", else the one who connected last.</summary>
    public Account Account => player ?? throw new CommandException("Nobody is online.");

    public string Answer { get; set; } = "Done.";

    /// <summary>Asked once the world goes on, since it may take as long as it likes.</summary>
    public Func<string>? AnswerFromOutside { get; set; }

    public string Word(int position) => words.ElementAtOrDefault(position) ?? throw new CommandException("Something is missing.");

    /// <summary>The words from this one on.</summary>
    public string Rest(int position) => string.Join(' ', words.Skip(position));

    /// <summary>A whole number from 0 up; "2.5m" is two and a half million, and so for k, b and t.</summary>
    public long Number(int position, long? fallback = null)
    {
        if (position >= words.Length && fallback is not null) return fallback.Value;
        var word = Word(position);
        var thousands = "kmbt".IndexOf(char.ToLowerInvariant(word[^1])) + 1;
        return double.TryParse(thousands > 0 ? word[..^1] : word, NumberStyles.AllowDecimalPoint, CultureInfo.InvariantCulture, out var number)
            && number * Math.Pow(1000, thousands) is < 1e17 and var amount
            ? (long)Math.Round(amount)
            : throw new CommandException($"\"{word}\" is no fit number.");
    }

    /// <summary>A number from 0 up to a limit, such as "0.25".</summary>
    public double Fraction(int position, double most) =>
        double.TryParse(Word(position), NumberStyles.AllowDecimalPoint, CultureInfo.InvariantCulture, out var number) && number <= most
            ? number
            : throw new CommandException($"\"{Word(position)}\" is no number from 0 to {most}.");

    /// <summary>A member of an enumeration, by name or number.</summary>
    public T Choice<T>(int position) where T : struct, Enum =>
        Enum.TryParse<T>(Word(position), true, out var choice) ? choice : throw new CommandException($"Choose from {string.Join(", ", Enum.GetNames<T>())}.");

    /// <summary>The JSON that the words from this one on make.</summary>
    public JsonNode? Node(int position) =>
        Json.TryRead<JsonNode>(Rest(position), out var node, out var failure) ? node : throw new CommandException(failure.Message);
}
