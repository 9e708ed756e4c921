namespace Vell.Stage;

/// <summary>The user's own folder for settings, logs and downloads. The environment variable VELL_DATA names another one.</summary>
public static class DataFolder
{
    public static string Root => Environment.GetEnvironmentVariable("VELL_DATA") is { Length: > 0 } chosen
        ? Path.GetFullPath(chosen)
        : Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Vell");

    /// <summary>
    /// The full path of a file or folder in the data folder. The folder that holds it is made;
    /// where that fails, so will the use of the path.
    /// </summary>
    public static string PathOf(string name)
    {
        var path = Path.Combine(Root, name);
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            // The start goes on until there is a window to say so in.
        }
        return path;
    }
}
