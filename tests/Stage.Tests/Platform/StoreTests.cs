/*
 * Checks what is kept between runs: settings, credentials in a file or a keyring, and the
 * TextStore and vaults, and also which addresses WebLinks opens. A run is played by Open, some
 * changes and Reset; a second Open then sees what was really stored. Failures come from a damaged
 * file, a refusing Disk or a keyring tool written as a shell script. The stores, WebLinks.Browser,
 * PATH and PatienceToWrite are shared by the whole process, so a test that changes them puts them
 * back.
 */
namespace Vell.Stage.Tests;

public sealed class StoreTests : SteppedTest
{
    /// <summary>
    /// xUnit makes a new instance for each test case, so no two of them share a path.
    /// </summary>
    readonly string _file = Path.Combine(Path.GetTempPath(), $"vell-{Guid.NewGuid():N}.json");

    [AvaloniaFact]
    public void Settings_outlive_a_run_in_a_file_that_only_the_user_reads()
    {
        LocalSettings.Open(_file);
        LocalSettings.Set("text", "{\"a\":\"ş\n\"}");
        LocalSettings.Set("whole", -3);
        LocalSettings.Set("part", 0.25f);
        LocalSettings.Set("gone", 1);
        LocalSettings.Delete("gone");
        // Empties the memory, as the next line checks, so what the second Open finds comes from
        // the file.
        LocalSettings.Reset();
        Assert.False(LocalSettings.Has("text"));

        LocalSettings.Open(_file);
        Assert.Equal(("{\"a\":\"ş\n\"}", -3, 0.25f), (LocalSettings.GetString("text"), LocalSettings.GetInt("whole"), LocalSettings.GetFloat("part")));
        Assert.Equal((false, 7), (LocalSettings.Has("gone"), LocalSettings.GetInt("text", 7)));
        if (!OperatingSystem.IsWindows()) Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(_file));
        LocalSettings.Reset();
        File.Delete(_file);
    }

    [AvaloniaFact]
    public void Without_a_keyring_credentials_outlive_a_run_in_a_file_that_only_the_user_reads()
    {
        var tools = Environment.GetEnvironmentVariable("PATH");
        Environment.SetEnvironmentVariable("PATH", ""); // or the test would write to the developer's own keyring
        try
        {
            CredentialStore.Open(_file);
            CredentialStore.Set("token", "sesame");
            CredentialStore.Set("old", "barley");
            CredentialStore.Delete("old");
            CredentialStore.Reset();
            Assert.False(CredentialStore.Has("token"));

            CredentialStore.Open(_file);
            Assert.Equal(("sesame", false), (CredentialStore.Get("token"), CredentialStore.Has("old")));
            // A deleted secret must leave no trace in the file.
            Assert.DoesNotContain("barley", File.ReadAllText(_file));
            if (!OperatingSystem.IsWindows()) Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(_file));
        }
        finally
        {
            CredentialStore.Reset();
            Environment.SetEnvironmentVariable("PATH", tools);
            File.Delete(_file);
        }
    }

    /// <summary>
    /// The tool stands in for the keyring: what it keeps lies in "secret". It is locked while there is a file "locked",
    /// and does not answer while there is one "silent".
    /// </summary>
    [AvaloniaFact]
    public void A_locked_keyring_loses_nothing_and_takes_the_changes_once_it_opens()
    {
        if (!OperatingSystem.IsLinux()) return;
        var tools = Environment.GetEnvironmentVariable("PATH");
        // Not with the temporary files: some systems start nothing from there.
        var folder = Directory.CreateDirectory(Path.Combine(AppContext.BaseDirectory, Path.GetRandomFileName())).FullName;
        var tool = Path.Combine(folder, "secret-tool");
        // With store as its first word the tool saves its input in secret, or exits with 1 while
        // locked. Otherwise it answers as a search does, with the secret, or with just a label
        // while locked. The odd braces are holes that yield one brace each, since a bare one would
        // open a hole in this string.
        File.WriteAllText(tool, $"""
            #!/bin/sh
            cd "$(dirname "$0")"
            [ -e silent ] && exec sleep 60
            [ "$1" = store ] && {"{"} [ -e locked ] && exit 1; exec cat > secret; {"}"}
            [ -e secret ] && echo "[/1]" && if [ -e locked ]; then echo "label = Vell"; else echo "secret = $(cat secret)"; fi
            exit 0
            """);
        File.SetUnixFileMode(tool, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);
        // In front of the old PATH, so that this tool is found before an installed one.
        Environment.SetEnvironmentVariable("PATH", $"{folder}:{tools}");
        KeyringVault.PatienceToWrite = TimeSpan.FromMinutes(1); // a busy machine may take long to start a tool
        try
        {
            CredentialStore.Open(_file);
            CredentialStore.Set("token", "sesame");
            CredentialStore.Set("mail", "a@b.c");
            CredentialStore.Reset();
            // An open keyring takes everything, and nothing is left in a file.
            Assert.False(File.Exists(_file));

            File.WriteAllText(Path.Combine(folder, "locked"), "");
            CredentialStore.Open(_file);
            Assert.Equal((null, true), (CredentialStore.Get("token"), CredentialStore.IsLocked));
            // The locked keyring takes no changes, so these have to survive Reset and reach it at
            // the next Open: device comes in, mail goes and token stays.
            CredentialStore.Set("device", "7");
            CredentialStore.Delete("mail");
            CredentialStore.Reset();

            File.Delete(Path.Combine(folder, "locked"));
            CredentialStore.Open(_file);
            Assert.Equal(("sesame", "7", null), (CredentialStore.Get("token"), CredentialStore.Get("device"), CredentialStore.Get("mail")));
            Assert.Equal((false, false), (CredentialStore.IsLocked, File.Exists(_file)));
            CredentialStore.Reset();

            File.WriteAllText(Path.Combine(folder, "silent"), "");
            CredentialStore.Open(_file);
            Assert.False(CredentialStore.Ready.IsCompleted);
            // The tool would sleep for 60 seconds; End must bring Ready to its end within 20,
            // without waiting for it.
            CredentialStore.End();
            Assert.True(CredentialStore.Ready.Wait(TimeSpan.FromSeconds(20), TestContext.Current.CancellationToken));
        }
        finally
        {
            CredentialStore.Reset();
            KeyringVault.PatienceToWrite = KeyringVault.UsualPatienceToWrite;
            Environment.SetEnvironmentVariable("PATH", tools);
            Directory.Delete(folder, recursive: true);
        }
    }

    [AvaloniaFact]
    public void A_file_that_a_scanner_holds_for_a_moment_is_written_all_the_same()
    {
        Directory.CreateDirectory(_file); // nor can a folder be replaced
        // The first try fails on the folder; pause runs before the next one and clears the way.
        new PrivateFile(_file, pause: () => Directory.Delete(_file)).Write("new");
        Assert.Equal("new", File.ReadAllText(_file));
        File.Delete(_file);
    }

    [AvaloniaFact]
    public void What_a_full_disk_has_refused_is_written_once_there_is_room()
    {
        var disk = new Disk { IsFull = true };
        var store = new TextStore(disk);
        store.Set("paid", "1");
        // The failure is reported, not thrown, and the change stays pending.
        store.Flush();
        Assert.All(Reported, fault => Assert.IsType<IOException>(fault));
        Assert.Equal("", disk.Text);
        Reported.Clear();

        disk.IsFull = false;
        // Nothing was set since, so this writes the change that was refused before.
        store.Flush();
        Assert.Contains("paid", disk.Text);
    }

    /// <summary>
    /// The first text breaks off inside the second value and the next lacks its closing brace; in
    /// both the first entry is whole and must be saved.
    /// </summary>
    [AvaloniaTheory]
    [InlineData("{\"first\":\"1\",\"second\":\"cu", "1")]
    [InlineData("{\"first\":\"1\"", "1")]
    [InlineData("\0\0\0", null)]
    [InlineData("", null)]
    public void A_damaged_file_is_kept_aside_and_what_can_be_read_of_it_stays(string text, string? first)
    {
        File.WriteAllText(_file, text);
        Assert.True(new TextStore(new PrivateFile(_file)).WasDamaged);
        Assert.Equal(text, File.ReadAllText(_file + ".damaged"));

        // Opens without damage because the first store has written back what it could read.
        var next = new TextStore(new PrivateFile(_file));
        Assert.Equal((false, first, null), (next.WasDamaged, next.Get("first"), next.Get("second")));
        File.Delete(_file);
        File.Delete(_file + ".damaged");
    }

    /// <summary>As after the Windows account was given a new password by somebody else.</summary>
    [AvaloniaFact]
    public void Credentials_that_cannot_be_decrypted_are_kept_aside()
    {
        File.WriteAllText(_file, "not even sealed");
#pragma warning disable CA1416 // Only to write a new one takes Windows.
        Assert.True(new TextStore(new WindowsVault(new PrivateFile(_file))).WasDamaged);
#pragma warning restore CA1416
        // Elsewhere the sealing of a new file fails, and that is reported once.
        if (!OperatingSystem.IsWindows()) Assert.IsType<PlatformNotSupportedException>(Assert.Single(Reported));
        Reported.Clear();
        Assert.Equal("not even sealed", File.ReadAllText(_file + ".damaged"));
        File.Delete(_file + ".damaged");
    }

    [AvaloniaTheory]
    [InlineData("https://example.com/a?b=c", true)]
    [InlineData("HTTP://example.com", true)]
    [InlineData("file:///bin/sh", false)]
    [InlineData("/bin/sh", false)]
    [InlineData("calc.exe", false)]
    [InlineData("javascript:alert(1)", false)]
    [InlineData(null, false)]
    public void Only_web_addresses_reach_the_browser(string? address, bool opens)
    {
        var browser = WebLinks.Browser;
        WebLinks.Browser = uri => Log.Add(uri.Host);
        var answer = WebLinks.Open(address);
        // Put back before the check, so that a failure does not leave the recording one in place.
        WebLinks.Browser = browser;
        // A refused address must neither return true nor reach the browser.
        Assert.Equal((opens, opens), (answer, Log is ["example.com"]));
    }

    sealed class Disk : ITextVault
    {
        public bool IsFull { get; set; }
        public string Text { get; private set; } = "";

        public IReadOnlyList<string> Read() => [];

        /// <summary>
        /// Throws before anything is assigned, so a full disk keeps its old text.
        /// </summary>
        public void Write(string text) => Text = IsFull ? throw new IOException("No space left on device") : text;

        public void SetAside() { }
    }
}
