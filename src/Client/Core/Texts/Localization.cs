using System.Globalization;

namespace Vell.Client;

/// <summary>Every text that a player reads, by key, in the player's language.</summary>
public static class Localization
{
    const string LanguageKey = "Localization.CurrentLanguage";
    static readonly Dictionary<string, string> Tokens = [];

    /// <summary>The first is the default, and answers for keys that another lacks. The fonts of all of them ship with the program.</summary>
    public static IReadOnlyList<Language> Languages { get; } = [new("en-US"), new("tr-TR"), new("ar-SA")];

    public static Language CurrentLanguage
    {
        get;
        private set => (field, Markup.Culture) = (value, value.Name == "tr-TR" ? value.Culture : CultureInfo.InvariantCulture);
    } = Languages[0];

    /// <summary>How the computer writes the time of day; all else follows the player's language.</summary>
    public static CultureInfo DeviceCulture { get; set; } = CultureInfo.InvariantCulture;

    public static event Action? OnLocalizationChanged;
    public static event Action? OnTokenChanged;

    /// <summary>Starts with the language chosen last, else with the computer's.</summary>
    public static void Init(CultureInfo device)
    {
        CurrentLanguage = GetLanguage(LocalSettings.GetString(LanguageKey, "")) ?? WithLanguagePart(device.Name) ?? Languages[0];
        UpdateTranslations();
    }

    /// <summary>The fallback is given back as it is: without tokens and casing.</summary>
    public static string Text(string? name, string? fallback = null, Style style = Style.Default) => Text(name, fallback, style, []);

    /// <summary>With the values of its tokens: <c>Text(key, ("count", 3))</c>. A value from outside is made literal by the caller.</summary>
    public static string Text(string? name, params (string Name, object? Value)[] tokens) => Text(name, null, Style.Default, tokens);

    internal static string Text(string? name, string? fallback, Style style, (string Name, object? Value)[] tokens) =>
        Entry(name) is { } text ? Translation.FormatText(text, style, tokens) : fallback ?? "";

    /// <summary>Things in a row, with the comma of the player's language between them.</summary>
    public static string List<T>(IEnumerable<T> things) => string.Join(CurrentLanguage.Name == "ar-SA" ? "، " : ", ", things);

    /// <summary>An amount, which may have markup, and the name of what it counts in the form for that many: "$1,500 Chips", "1 Ticket".</summary>
    public static string Amount(string amount, string name, Style style = Style.Default) =>
        Text($"{name}/Amount", null, style, [("amount", $"\u2068{amount}\u2069")]);

    /// <summary>What the texts that read so in English say in the player's language.</summary>
    public static IEnumerable<string> FromEnglish(string text) =>
        Languages[0].Entries.Where(entry => entry.Value.Equals(text, StringComparison.OrdinalIgnoreCase)).Select(entry => Text(entry.Key)).Distinct();

    /// <summary>Sets what "{name}" stands for in all texts. A value from outside is made literal by the caller.</summary>
    public static void SetToken(string name, string? value, bool updateTranslations = false)
    {
        Tokens[name] = value ?? "";
        if (updateTranslations) OnTokenChanged?.Invoke();
    }

    public static string? GetToken(string name) => Tokens.GetValueOrDefault(name);

    public static Language? GetLanguage(string? code) => Use.IsCultureCode(code) ? WithLanguagePart(code!) : null;

    public static bool SetLanguage(string? code)
    {
        if (code == CurrentLanguage.Name || GetLanguage(code) is not { } language) return false;
        CurrentLanguage = language;
        LocalSettings.Set(LanguageKey, language.Name);
        UpdateTranslations();
        return true;
    }

    /// <summary>Takes the downloaded tables, each named by its culture code.</summary>
    public static void GetNewTranslationFiles(IEnumerable<(string Name, string Text)> files)
    {
        foreach (var (name, text) in files) Languages.FirstOrDefault(language => language.Name == name)?.LoadFromSource(text);
        UpdateTranslations();
    }

    public static void UpdateTranslations() => OnLocalizationChanged?.Invoke();

    static string? Entry(string? name) => name is null ? null : CurrentLanguage.Entries.GetValueOrDefault(name) ?? Languages[0].Entries.GetValueOrDefault(name);

    static Language? WithLanguagePart(string code) => Languages.FirstOrDefault(language => language.Name.Split('-')[0] == code.Split('-')[0]);
}
