namespace Vell.Client;

// Nothing in the game itself uses this: it is there for callers from outside.

/// <summary>
/// The classic pay table of video poker and a colour for each hand, by hand id. The game in the lobby takes its table
/// from the server instead.
/// </summary>
public static class VideoPoker2
{
    public static IReadOnlyList<double> HandRatio { get; } = [0, 1, 2, 3, 4, 6, 9, 25, 50, 800];

    public static IReadOnlyList<Color> HandColor { get; } =
        Array.ConvertAll<uint, Color>(
            [
                0xFF5A5480, 0xFF6C7FA8, 0xFF0C8FB0, 0xFF12875A, 0xFF1E62D8, 0xFF8A2BE0, 0xFFC8247A, 0xFFB81E38,
                0xFFE2620F, 0xFFD99A12,
            ],
            Color.FromUInt32);
}
