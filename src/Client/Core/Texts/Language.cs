using System.Globalization;
using System.Reflection;

namespace Vell.Client;

/// <summary>One language and its table: a line a text, "key = text /// comment".</summary>
public sealed class Language(string name)
{
    const string Separator = " = ", NewLine = "\\n", Comment = " /// ", Untranslated = "~";

    static readonly Assembly Program = typeof(Language).Assembly;

    /// <summary>The culture code.</summary>
    public string Name => name;

    /// <summary>For its capitals and its alphabet. A computer may lack the data of languages, and then has none but the invariant one.</summary>
    public CultureInfo Culture
    {
        get
        {
            try { return CultureInfo.GetCultureInfo(name); }
            catch (CultureNotFoundException) { return CultureInfo.InvariantCulture; }
        }
    }

    /// <summary>The table that the program was built with, until a downloaded one takes its place.</summary>
    public Dictionary<string, string> Entries { get => field ??= Parse(BuiltIn()); private set; }

    public void LoadFromSource(string source) => Entries = Parse(source);

    string BuiltIn() =>
        string.Join('\n', Program.GetManifestResourceNames().Where(file => file.EndsWith(name + ".txt", StringComparison.Ordinal)).Select(Read));

    static string Read(string file)
    {
        using var reader = new StreamReader(Program.GetManifestResourceStream(file)!);
        return reader.ReadToEnd();
    }

    static Dictionary<string, string> Parse(string source)
    {
        var entries = new Dictionary<string, string>();
        foreach (var line in source.Split('\r', '\n'))
        {
            if (line.Split(Separator, 2, StringSplitOptions.TrimEntries) is not [var key, var text]) continue;
            if (text.LastIndexOf(Comment, StringComparison.Ordinal) is >= 0 and var comment) text = text[..comment].Trim();
            if (text is not ("" or Untranslated)) entries.TryAdd(key, text.Replace(NewLine, "\n"));
        }
        return entries;
    }
}
