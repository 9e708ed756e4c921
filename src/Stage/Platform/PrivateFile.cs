using System.Text;

namespace Vell.Stage;

/// <summary>A file that only the user can read. It is replaced as a whole, so a crash leaves the old text or the new one.</summary>
/// <param name="pause">Waits before it tries again what did not work.</param>
sealed class PrivateFile(string path, Action? pause = null) : ITextVault
{
    const int Attempts = 10;

    readonly Action _pause = pause ?? (() => Thread.Sleep(50));

    public IReadOnlyList<string> Read() => File.Exists(path) ? [Patiently(() => File.ReadAllText(path))] : [];

    public void Write(string text)
    {
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;

        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        var draft = $"{path}.{Environment.ProcessId}.new";
        using (var file = new FileStream(draft, options))
        {
            file.Write(Encoding.UTF8.GetBytes(text));
            file.Flush(flushToDisk: true);
        }
        Move(draft, path);
    }

    public void SetAside() => Move(path, path + ".damaged");

    public void Delete()
    {
        if (File.Exists(path))
            File.Delete(path);
    }

    void Move(string from, string to) => Patiently(() =>
    {
        File.Move(from, to, overwrite: true);
        return true;
    });

    /// <summary>On Windows nobody can replace a file while a virus scanner looks through it, which takes it a moment.</summary>
    T Patiently<T>(Func<T> work)
    {
        for (var attempt = 1; ; attempt++)
        {
            try { return work(); }
            catch (Exception failure) when (failure is IOException or UnauthorizedAccessException && attempt < Attempts) { _pause(); }
        }
    }
}
