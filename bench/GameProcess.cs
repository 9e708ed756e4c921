/*
 * Runs the program as a child process, with its data folder passed in the environment, and times
 * it from outside. Reached reads its output line by line until a milestone appears, ProcessorTime
 * asks the system, and Dispose ends the process. The age starts with the field initializers,
 * before the constructor launches the process, so the launch is included.
 */
using System.Diagnostics;

namespace Vell.Bench;

/// <summary>The real program, compiled ahead, and the milestones that it prints.</summary>
sealed class GameProcess : IDisposable
{
    static readonly string Game = Path.GetFullPath(Path.Combine(AppContext.BaseDirectory, "..", "play", "Vell.Play.dll"));

    readonly Stopwatch _age = Stopwatch.StartNew();
    readonly Process _process;
    readonly Task<string> _errors;

    public GameProcess(string dataFolder, params string[] options)
    {
        _process = Process.Start(new ProcessStartInfo("dotnet", [Game, "--size", "1280x720", .. options])
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
            RedirectStandardError = true,
            Environment = { ["VELL_DATA"] = dataFolder },
        })!;
        // Read from the start, so that a full error pipe cannot hold up the game; the text is only
        // used if the game ends early.
        _errors = _process.StandardError.ReadToEndAsync();
    }

    /// <summary>Of all its threads, the server's included.</summary>
    public TimeSpan ProcessorTime
    {
        get
        {
            // Process keeps values it has read; without a refresh a later reading could repeat an
            // old time.
            _process.Refresh();
            return _process.TotalProcessorTime;
        }
    }

    /// <summary>The seconds from the start of the process.</summary>
    public async Task<double> Reached(string milestone)
    {
        // One limit of 60 seconds for the whole wait, not for each line; after it the read is
        // cancelled with an exception.
        using var patience = new CancellationTokenSource(TimeSpan.FromSeconds(60));
        // Lines before the milestone are dropped, so milestones must be awaited in the order in
        // which they are printed.
        while (await _process.StandardOutput.ReadLineAsync(patience.Token) is { } line)
        {
            if (line == milestone) return _age.Elapsed.TotalSeconds;
        }
        throw new InvalidOperationException($"The game ended before \"{milestone}\": {await _errors}");
    }

    public void Dispose()
    {
        _process.Kill();
        // Kill only asks for the end; waiting makes sure that the process is gone when Dispose
        // returns.
        _process.WaitForExit();
        _process.Dispose();
    }
}
