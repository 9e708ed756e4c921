using System.Text;

namespace Vell.Stage;

/// <summary>A file that only the user can read. It is replaced as a whole, so a crash leaves the old text or the new one.</summary>
sealed class PrivateFile(string path) : ITextVault
{
    public string? Read() => File.Exists(path) ? File.ReadAllText(path) : null;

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
        File.Move(draft, path, overwrite: true);
    }

    public void SetAside() => File.Move(path, path + ".damaged", overwrite: true);

    public void Delete()
    {
        if (File.Exists(path))
            File.Delete(path);
    }
}
