using System.Globalization;

namespace Vell.Client.Tests;

public class LocalizationTests : CoreTest
{
    readonly Dictionary<string, string>[] _builtIn = [.. Localization.Languages.Select(language => language.Entries)];

    public override void Dispose()
    {
        Localization.GetNewTranslationFiles(Localization.Languages.Zip(_builtIn,
            (language, entries) => (language.Name, string.Join('\n', entries.Select(entry => $"{entry.Key} = {entry.Value.Replace("\n", "\\n")}")))));
        base.Dispose();
    }

    [AvaloniaTheory]
    [InlineData(" k = a = b /// note ", "a = b")]
    [InlineData("heading\r\nk = one\\ntwo\nk = again", "one\ntwo")]
    [InlineData("k = ~", "english")]
    [InlineData("k = {name} {nobody}} {{name}} {open", "Ada  name ")]
    public void Reads_tables_and_fills_in_tokens(string table, string text)
    {
        Localization.GetNewTranslationFiles([("en-US", "k = english"), ("tr-TR", table)]);
        Localization.SetLanguage("tr-TR");
        Localization.SetToken("name", "Ada");
        Assert.Equal(text, Localization.Text("k"));
    }

    [AvaloniaFact]
    public void Bound_texts_follow_the_language_and_its_casing()
    {
        Localization.GetNewTranslationFiles([("en-US", "k = win"), ("tr-TR", "k = iyi")]);
        var (text, button) = (new LocalizedText { TranslationName = "k", Casing = Style.ToUpper }, new Button());
        button.Bind(ContentControl.ContentProperty, new TextExtension("k").ProvideValue());
        var window = new Window { Content = new Panel { Children = { text, button } } };
        window.Show();
        Assert.Equal(("WIN", "win"), (text.Text, button.Content));
        Assert.True(Localization.SetLanguage("tr-CY"));
        Assert.Equal(("İYİ", "iyi"), (text.Text, button.Content));
        Assert.Equal("as it is", Localization.Text("missing", "as it is", Style.ToUpper));
        window.Close();
    }

    [AvaloniaTheory]
    [InlineData("", "ar-EG", "ar-SA")]
    [InlineData("tr-TR", "ar-EG", "tr-TR")]
    [InlineData("n/a", "de-DE", "en-US")]
    public void Starts_with_the_stored_language_or_the_computers(string stored, string device, string chosen)
    {
        LocalSettings.Set("Localization.CurrentLanguage", stored);
        Localization.Init(new CultureInfo(device));
        Assert.Equal(chosen, Localization.CurrentLanguage.Name);
    }

    [AvaloniaFact]
    public void Mixed_text_is_split_into_runs_and_left_as_it_is()
    {
        Assert.Equal([("ليلى الخطيب", true), (" 42 (Lola)", false)], ArabicFixer.Runs("ليلى الخطيب 42 (Lola)"));
        Assert.Equal("ليلى 42, Şule", ArabicFixer.Fix("ليلى 42, Şule"));
    }
}
