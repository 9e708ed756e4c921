namespace Vell.Client;

/// <summary>A log that never takes more than twice its limit: when it is full it replaces its ".1" and begins anew. For any thread.</summary>
public sealed class RotatingFile(string path, int mostBytes = 512 * 1024)
{
    readonly Lock _writing = new();

    /// <summary>What cannot be written is lost: a log has nowhere to report to.</summary>
    public void Append(string text)
    {
        lock (_writing)
        {
            try
            {
                var file = new FileInfo(path);
                file.Directory!.Create();
                if (file.Exists && file.Length + text.Length > mostBytes) File.Move(path, path + ".1", overwrite: true);
                File.AppendAllText(path, $"{DateTime.UtcNow:u} {text}\n");
            }
            catch (Exception fault) when (fault is IOException or UnauthorizedAccessException) { }
        }
    }
}
