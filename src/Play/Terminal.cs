using System.Runtime.InteropServices;
using System.Text;

namespace Vell.Play;

/// <summary>The terminal that the game was started from. The game may run in its background ("./play &amp;"), and outlive it.</summary>
sealed class Terminal(TextWriter screen) : TextWriter
{
    const int ReadInBackground = 21, Ignore = 1;

    public override Encoding Encoding => screen.Encoding;

    public static void Open()
    {
        Console.SetOut(new Terminal(Console.Out));
        Console.SetError(new Terminal(Console.Error));
        if (OperatingSystem.IsWindows()) return;

        // A program in the background is stopped if it reads the terminal, and also if it sets it up, which .NET does by itself after Ctrl+Z.
        _ = signal(ReadInBackground, Ignore);
        GCHandle.Alloc(PosixSignalRegistration.Create(PosixSignal.SIGCONT, resuming => resuming.Cancel = true)); // Unheld, it would end as garbage.
    }

    /// <summary>Answers typed lines from a thread of its own, until the input ends.</summary>
    public static void Listen(Func<string, string> answer) => new Thread(() =>
    {
        // Console.In sets up a terminal, too.
        var isShared = !OperatingSystem.IsWindows() && !Console.IsInputRedirected;
        do
        {
            try
            {
                using var typed = isShared ? new StreamReader("/dev/tty") : Console.In;
                while (typed.ReadLine() is { } line) Console.WriteLine(answer(line));
                return;
            }
            catch (Exception refusal) when (refusal is IOException or UnauthorizedAccessException)
            {
                Thread.Sleep(1000); // Another program is in front. The input that "nohup" gives can never be read.
            }
        }
        while (isShared);
    })
    { IsBackground = true, Name = "Server console" }.Start();

    public override void Write(char letter) => Write($"{letter}");

    public override void WriteLine(string? line) => Write(line + NewLine);

    public override void Write(string? text)
    {
        try { screen.Write(text); }
        catch (IOException) { } // Nobody is left to read it.
    }

    [DllImport("libc")] static extern nint signal(int number, nint handler);
}
