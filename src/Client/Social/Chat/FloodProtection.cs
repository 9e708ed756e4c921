namespace Vell.Client;

/// <summary>Keeps the player from saying the same again and again, or too much at once.</summary>
public sealed class FloodProtection
{
    const int MemorySeconds = 60, MostKept = 20, BurstSeconds = 20, MostInBurst = 5, BanSeconds = 120;
    const double MostAlike = 0.8;

    readonly List<(long Time, string Message)> _messages = [];

    /// <summary>Whether a typed text may be sent. One that may is noted, and may bring the ban.</summary>
    public bool CheckFlood(string text)
    {
        Forget();
        return !_messages.Exists(sent => IsAlike(text, sent.Message)) && CheckFloodPreset(text);
    }

    /// <summary>A ready-made line may be repeated, but counts.</summary>
    public bool CheckFloodPreset(string text)
    {
        Forget();
        _messages.Add((Use.GetTime, text));
        if (_messages.Count > MostKept) _messages.RemoveAt(0);
        if (_messages.Count(sent => Use.GetTime - sent.Time < BurstSeconds) > MostInBurst) VellEventHandler.SetStartChatBanned(BanSeconds, 0);
        return true;
    }

    /// <summary>The last text did not leave.</summary>
    public void ForgetLast()
    {
        if (_messages.Count > 0) _messages.RemoveAt(_messages.Count - 1);
    }

    /// <summary>How alike two texts are, from 0 to 1.</summary>
    public static double Calculate(string s, string t) => s == "" || t == "" ? 0 : 1 - (double)Distance(s, t) / Math.Max(s.Length, t.Length);

    /// <summary>Texts of very different lengths need not be compared letter by letter.</summary>
    static bool IsAlike(string s, string t) => Math.Min(s.Length, t.Length) > MostAlike * Math.Max(s.Length, t.Length) && Calculate(s, t) > MostAlike;

    /// <summary>The fewest letters to put in, take out or change.</summary>
    static int Distance(string s, string t)
    {
        int[] row = [.. Enumerable.Range(0, t.Length + 1)];
        foreach (var letter in s)
        {
            var diagonal = row[0]++;
            for (var i = 1; i < row.Length; i++)
                (diagonal, row[i]) = (row[i], Math.Min(Math.Min(row[i], row[i - 1]) + 1, diagonal + (letter == t[i - 1] ? 0 : 1)));
        }
        return row[^1];
    }

    /// <summary>Also what lies ahead, since the clock was set back.</summary>
    void Forget() => _messages.RemoveAll(sent => Use.GetTime - sent.Time is < 0 or > MemorySeconds);
}
