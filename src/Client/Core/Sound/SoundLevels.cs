/*
 * Turns the embedded table into a volume factor for each recording, read once when the class is
 * first used; GainOf answers 1, no change, for unlisted names.
 */
using System.Globalization;

namespace Vell.Client;

/// <summary>The table content/sounds/levels.txt, which brings all recordings to one level: "name, loudness, loudness wanted".</summary>
static class SoundLevels
{
    static readonly Dictionary<string, double> Gains = Read();

    public static double GainOf(string sound) => Gains.GetValueOrDefault(sound, 1);

    static Dictionary<string, double> Read()
    {
        using var table = new StreamReader(typeof(SoundLevels).Assembly.GetManifestResourceStream("levels.txt")!);
        // The difference in decibels becomes an amplitude factor: from -20 to -14 is 10^(6/20),
        // about 2. A name listed twice makes ToDictionary throw.
        return table.ReadToEnd().Split('\n').Where(line => line is not ("" or ['#', ..])).Select(line => line.Split(' '))
            .ToDictionary(line => line[0], line => Math.Pow(10, (Parse(line[2]) - Parse(line[1])) / 20));
    }

    static double Parse(string figure) => double.Parse(figure, CultureInfo.InvariantCulture);
}
