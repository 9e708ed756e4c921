/*
 * Tests the builder that checks the client's sources against its content and writes the files to
 * be served. The constructor writes a small project without faults into a temporary folder; a test
 * then adds or replaces a file and looks at the problems, the warnings or the output. xUnit makes
 * a new instance for each test case, so every case starts from the same files, and Dispose removes
 * them.
 */
namespace Vell.ContentTool.Tests;

public sealed class CatalogueBuilderTests : IDisposable
{
    readonly string _root = Directory.CreateTempSubdirectory("vell-").FullName;

    public CatalogueBuilderTests()
    {
        Write("content/texts/Menu/en-US.txt", "Menu/Play = Play");
        Write("content/texts/Menu/tr-TR.txt", "Menu/Play = Oyna");
        Write("content/sounds/click.ogg", "click");
        Write("content/sounds/levels.txt", "click -20 -20");
        Write("content/atlases/Gems.txt", "Ruby = gem color=#f00");
        Write("content/tool/Program.cs", "");
        Write("content/videos/0.webp", "clip");
        Write("content/blacklist/words.txt", "rude");
        Write("content/art/fonts/Cairo_400Regular.ttf", "font");
        Write("content/art/pictures/1f3c6.webp", "cup");
        // All of this must pass without complaint. Keys that are put together at run time and the
        // example in a doc comment are no complete keys to look up, "As" is in no atlas written
        // here, and 🏆 is U+1F3C6, hence the picture 1f3c6.webp.
        Write("src/Client/Screen.cs", """
            Localization.Text("Menu/Play"); Localization.Text("Menu/" + name); Localization.Text($"Menu/{name}"); Localization.Text("Menu/{0}");
            Audio.Clip("click"); view.Sprite = "Ruby"; view.Sprite = "Gems/Ruby"; view.Sprite = "As"; view.Sprite = "🏆";
            /// Localization.Text("Some/Example")
            """);
    }

    public void Dispose() => Directory.Delete(_root, recursive: true);

    [Theory]
    [InlineData("src/Client/A.cs", """Localization.Text("Menu/Quit", "Quit")""", "text key \"Menu/Quit\"")]
    [InlineData("src/Client/A.cs", """Localization.Text(done ? "Menu/Quit" : "Menu/Play")""", "text key \"Menu/Quit\"")]
    [InlineData("src/Client/A.axaml", """<LocalizedText TranslationName="Menu/Quit" />""", "text key \"Menu/Quit\"")]
    [InlineData("src/Client/A.axaml", """<Button Content="{Text Menu/Quit}" />""", "text key \"Menu/Quit\"")]
    [InlineData("src/Client/A.cs", """Toast.Tell("📡", "Menu/Quit")""", "text key \"Menu/Quit\"")]
    [InlineData("content/texts/More/en-US.txt", "Menu/Play = Go", "\"Menu/Play\" is given twice")]
    [InlineData("src/Client/A.cs", """Audio.Clip("clack")""", "sound \"clack\"")]
    [InlineData("src/Client/A.axaml", """<SpriteView Sprite="Opal" />""", "sprite \"Opal\"")]
    [InlineData("src/Client/A.cs", """static readonly string Prizes = "🏆 🥇";""", "picture \"🥇\"")]
    [InlineData("content/texts/Menu/ar-SA.txt", "Menu/Quit = خروج\nMenu/Play = العب", "\"Menu/Quit\" is missing in en-US.txt")]
    [InlineData("content/atlases/More.txt", "Cup = cards/none", "no picture \"cards/none\"")]
    [InlineData("content/atlases/More.txt", "Cup = gem colour=red", "\"colour=red\" is not understood")]
    public void What_is_missing_is_told_with_its_file_and_line(string file, string line, string complaint)
    {
        // The line break puts the faulty line second, which is why every problem must name the
        // file with "(2)".
        Write(file, "\n" + line);
        var problems = Build();
        Assert.Contains(complaint, problems[0]);
        Assert.All(problems, problem => Assert.Contains(Path.GetFileName(file) + "(2): error", problem));
    }

    /// <summary>
    /// A bare number before a noun is told once per language, so the first row gives 2. Arabic with
    /// two forms is told, with four it is not, so the 1 of the fifth row comes from its bare {n}. A
    /// number that ends the text needs no forms.
    /// </summary>
    [Theory]
    [InlineData("{n} cards", "{n} بطاقات", 2)]
    [InlineData("{n|# card|# cards}", "<b>{n}</b> بطاقات", 1)]
    [InlineData("{n|# card|# cards}", "{n|بطاقة|# بطاقات}", 1)]
    [InlineData("{n|# card|# cards}", "البطاقات: {n}", 0)]
    [InlineData("{all|# card|# cards} for {n}-card hands", "{all|بطاقة|بطاقتان|# بطاقات|# بطاقة} ليد من {n} بطاقات", 1)]
    [InlineData("{userName} wins ${amount} more", "{userName} يربح {amount}", 0)]
    public void Numbers_without_their_plural_forms_are_told(string english, string arabic, int warnings)
    {
        Write("content/texts/Menu/en-US.txt", $"Menu/Cards = {english}");
        Write("content/texts/Menu/ar-SA.txt", $"Menu/Cards = {arabic}");
        Assert.Equal(warnings, new TextTables(Path.Combine(_root, "content/texts")).Warnings().Count());
    }

    [Fact]
    public void A_change_replaces_only_the_files_that_it_touches()
    {
        Assert.Empty(Build());
        var before = Served();
        Write("content/atlases/Gems.txt", "Ruby = gem color=#0f0");
        Assert.Empty(Build());
        // Intersect compares paths, not contents. One of the 7 files has come back under a new
        // name and its old one is gone, so 6 names are shared and the count stays 7.
        Assert.Equal((7, 7, 6), (before.Length, Served().Length, Served().Intersect(before).Count()));
    }

    /// <summary>
    /// Returns the problems found, none for a good project. The output lies inside _root, so a
    /// second build meets that of the first, and Dispose removes both.
    /// </summary>
    List<string> Build() => CatalogueBuilder.Build(_root, Path.Combine(_root, "out"));

    string[] Served() => Directory.GetFiles(Path.Combine(_root, "out", "content"), "*.bin");

    void Write(string file, string text)
    {
        var path = Path.Combine(_root, file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }
}
