/*
 * Tests how translation tables are read, how a language is chosen, and how texts, amounts, times
 * and names come out in it. Localization is static, so a test that loads its own small tables
 * would spoil the built-in ones for the next. _builtIn therefore keeps the entries from before the
 * test, and Dispose writes them back through the same reader that the tests use.
 */
using System.Globalization;

namespace Vell.Client.Tests;

public class LocalizationTests : CoreTest
{
    readonly Dictionary<string, string>[] _builtIn = [.. Localization.Languages.Select(language => language.Entries)];

    public override void Dispose()
    {
        // Turns the entries back into lines of "key = value". A line break inside a value is
        // written as \n, as a raw one would cut the entry short. Zip pairs by position, so the
        // languages must still be in the order in which they were saved.
        Localization.GetNewTranslationFiles(Localization.Languages.Zip(_builtIn,
            (language, entries) => (language.Name, string.Join('\n', entries.Select(entry => $"{entry.Key} = {entry.Value.Replace("\n", "\\n")}")))));
        base.Dispose();
    }

    /// <summary>
    /// Only the first equals sign splits, /// begins a note, a line without an equals sign is
    /// skipped, and the first of two equal keys wins. A tilde falls back to English, unknown tokens
    /// become empty and doubled braces leave the bare word.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(" k = a = b /// note ", "a = b")]
    [InlineData("heading\r\nk = one\\ntwo\nk = again", "one\ntwo")]
    [InlineData("k = ~", "english")]
    [InlineData("k = {name} {nobody}} {{name}} {open", "Ada  name ")]
    [InlineData("k = {count|<b>bir</b> el|# el} oyna", "<b>12</b> el oyna")]
    public void Reads_tables_and_fills_in_tokens(string table, string text)
    {
        Localization.GetNewTranslationFiles([("en-US", "k = english"), ("tr-TR", table)]);
        Localization.SetLanguage("tr-TR");
        Localization.SetToken("name", "Ada");
        // The amount is 12 in spite of its markup, so the second form is chosen, and # is replaced
        // by the whole token, tags included.
        Localization.SetToken("count", "<b>12</b>");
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
        // There is no table for tr-CY, so the Turkish one is taken, and controls already on screen
        // must change with it.
        Assert.True(Localization.SetLanguage("tr-CY"));
        // Turkish casing turns i into İ; casing by other rules would give IYI.
        Assert.Equal(("İYİ", "iyi"), (text.Text, button.Content));
        // The text given for a missing key is returned as it stands, without the casing.
        Assert.Equal("as it is", Localization.Text("missing", "as it is", Style.ToUpper));
        window.Close();
    }

    /// <summary>Whole phrases, since the parts of each are put together from several texts.</summary>
    [AvaloniaTheory]
    [InlineData("en-US", "1 day 2 hours", "3 days ago", "7.5%", "Dec 27, 2026 09:01", "London", "Germany")]
    [InlineData("tr-TR", "1 gün 2 saat", "3 gün önce", "%7.5", "27.12.2026 09:01", "Londra", "Almanya")]
    [InlineData("ar-SA", "يوم وساعتان", "قبل 3 أيام", "7.5%", "27/12/2026 09:01", "لندن", "ألمانيا")]
    public void Times_shares_and_names_follow_the_language(
        string language, string span, string ago, string share, string moment, string city, string country)
    {
        // The inputs are easy to check by hand: 93,600 seconds are 86,400 + 7200, one day and two
        // hours, and three times 86,400 are three days.
        Localization.SetLanguage(language);
        var date = new DateTime(2026, 12, 27, 9, 1, 43);
        Assert.Equal(
            [span, ago, share, moment, city, country],
            [
                Use.ToReadableTime(93_600, isShort: false, 2),
                Use.ToTimeAgo(Use.GetTime - 3 * 86_400),
                Use.ToPercentText(0.075),
                $"{Use.ToDateText(date)} {Use.ToClockText(date)}",
                Use.ToRingName(2),
                Use.ToCountryName("de"),
            ]);
    }

    [AvaloniaTheory]
    [InlineData("en-US", "1 Ticket; 2 Tickets; $1,500 Chips")]
    [InlineData("tr-TR", "1 Bilet; 2 Bilet; $1,500 Çip")]
    [InlineData("ar-SA", "تذكرة; تذكرتان; $1,500 رقاقة")]
    public void What_is_counted_takes_its_form_from_the_amount(string language, string counted)
    {
        Localization.SetLanguage(language);
        (string Amount, string Name)[] things = [("1", "General/Tickets"), ("2", "General/Tickets"), ("$1,500", "General/Chips")];
        var texts = string.Join("; ", things.Select(thing => Localization.Amount(thing.Amount, thing.Name)));
        // The marks removed here are Unicode's directional isolates, which keep an amount in its
        // place within right-to-left text but cannot be seen in the expected strings. In Arabic
        // one and two tickets are told by the word alone, so no digit appears.
        Assert.Equal(counted, texts.Replace("\u2068", "").Replace("\u2069", ""));
    }

    [AvaloniaTheory]
    [InlineData("", "ar-EG", "ar-SA")]
    [InlineData("tr-TR", "ar-EG", "tr-TR")]
    [InlineData("n/a", "de-DE", "en-US")]
    public void Starts_with_the_stored_language_or_the_computers(string stored, string device, string chosen)
    {
        LocalSettings.Set("Localization.CurrentLanguage", stored);
        // A stored language that exists wins. An empty one leaves the choice to the device, where
        // ar-EG finds ar-SA, and if neither is known, as with n/a and de-DE, English is used.
        Localization.Init(new CultureInfo(device));
        Assert.Equal(chosen, Localization.CurrentLanguage.Name);
    }

    [AvaloniaFact]
    public void Mixed_text_is_split_into_runs_and_left_as_it_is()
    {
        // The flag marks right-to-left runs. The space and digits after the Arabic name go to the
        // left-to-right run, and the runs joined together give the text unchanged.
        Assert.Equal([("ليلى الخطيب", true), (" 42 (Lola)", false)], ArabicFixer.Runs("ليلى الخطيب 42 (Lola)"));
        Assert.Equal("ليلى 42, Şule", ArabicFixer.Fix("ليلى 42, Şule"));
    }
}
