namespace Vell.ContentTool;

/// <summary>The sheets of the animated gifts: for each line of content/gift-sheets.txt an atlas whose sprites "00", "01" ... are its frames.</summary>
static class GiftSheets
{
    const int Frames = 24;

    public static IEnumerable<AtlasDescription> Read(string file, ArtFolder art, List<string> problems) => !File.Exists(file) ? [] :
        KeyedLine.Read(file).Select(line => AtlasDescription.Of($"RoomGift/EmojiSheet/{line.Key}.png", FramesOf(line), art, problems));

    static IEnumerable<KeyedLine> FramesOf(KeyedLine line)
    {
        var words = line.Value.Split(' ');
        yield return line with { Key = "private", Value = "yes" };
        for (var frame = 0; frame < Frames; frame++)
        {
            var picture = words[1 + frame * (words.Length - 1) / Frames];
            yield return line with { Key = $"{frame:00}", Value = $"{picture} {Pose(words[0], Math.Tau * frame / Frames)}" };
        }
    }

    /// <summary>An unknown motion is left for the layer to refuse.</summary>
    static string Pose(string motion, double phase) => motion switch
    {
        "shake" => $"size=88 turn={12 * Math.Sin(4 * phase):0} y={3 * Math.Cos(4 * phase):0}",
        "beat" => $"size={80 + 20 * Math.Pow(Math.Sin(phase), 2):0}",
        "bounce" => $"size=82 y={8 - 16 * Math.Abs(Math.Sin(phase)):0} turn={8 * Math.Sin(phase):0}",
        "swing" => $"size=84 turn={20 * Math.Sin(2 * phase):0}",
        _ => motion,
    };
}
