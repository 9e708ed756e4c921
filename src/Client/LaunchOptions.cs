using System.Globalization;

namespace Vell.Client;

/// <summary>The command line: each option is a word that begins with "--", followed by its values.</summary>
public sealed class LaunchOptions(string[] args)
{
    /// <summary>The size of the window or picture: --size 1280x720.</summary>
    public Size? Size => this["--size"]?.Split('x') switch
    {
        null => null,
        [var width, var height] when Number(width) >= 16 && Number(height) >= 9 => new Size(Number(width), Number(height)),
        _ => throw new FormatException("--size takes a width and a height, such as 1280x720."),
    };

    /// <summary>How long a sample plays before its picture is taken.</summary>
    public double Seconds => this["--at"] is { } seconds ? Number(seconds) : 2;

    public string? this[string option] => ValuesOf(option).FirstOrDefault();

    public bool Has(string option) => args.Contains(option);

    public string[] ValuesOf(string option) => [.. args.SkipWhile(word => word != option).Skip(1).TakeWhile(word => !word.StartsWith("--"))];

    static double Number(string text) => double.Parse(text, CultureInfo.InvariantCulture);
}
