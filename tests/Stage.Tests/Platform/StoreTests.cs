namespace Vell.Stage.Tests;

public sealed class StoreTests : SteppedTest
{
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

        var next = new TextStore(new PrivateFile(_file));
        Assert.Equal((false, first, null), (next.WasDamaged, next.Get("first"), next.Get("second")));
        File.Delete(_file);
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
        WebLinks.Browser = browser;
        Assert.Equal((opens, opens), (answer, Log is ["example.com"]));
    }
}
