/*
 * Measures how fast pushes get from received bytes to a handler. Run keeps the main thread in the
 * dispatcher's loop with a moving window, while Measure plays the network on a pool thread. Send
 * parses a number of frames and waits until the handler has counted them all, so that expected and
 * handledAt belong to one batch at a time. The class is also the crash reporter, and drops what it
 * gets.
 */
using System.Buffers;
using System.Diagnostics;
using System.Text;
using Avalonia;
using Avalonia.Threading;
using Vell.Client;

namespace Vell.Bench;

/// <summary>From the bytes on the network's thread to the record in a handler on the main thread, with breadcrumbs masked and a window in motion.</summary>
sealed class PushBenchmarks : ICrashReporter
{
    const int Burst = 200_000, Singles = 500;

    [Benchmark("pushes: from the network to a handler")]
    static void Run()
    {
        // Without a display the main thread also does the drawing, which lengthens the rare waits.
        var hasDisplay = !OperatingSystem.IsLinux() || Environment.GetEnvironmentVariable("DISPLAY") is { Length: > 0 };
        (hasDisplay ? App.OnDesktop() : App.WithoutDisplay()).SetupWithoutStarting();
        var window = new GameWindow(new Size(1280, 720));
        window.Root.Children.Add(new LoadingRing { Width = 200, Height = 200 });
        window.Show();
        Logger.Crashes = new PushBenchmarks();
        Secrets.Add(Use.NewGuid);
        Values.Scripts.Room = new();

        using var done = new CancellationTokenSource();
        var measuring = Task.Run(Measure);
        // Ends the loop however the measurement ends; after a failure the main thread would
        // otherwise never return from MainLoop.
        measuring.ContinueWith(_ => done.Cancel(), TaskScheduler.Default);
        Dispatcher.UIThread.MainLoop(done.Token);
        // Throws again what went wrong in Measure, so that the process ends with an error.
        measuring.GetAwaiter().GetResult();
    }

    static void Measure()
    {
        var (expected, handledAt) = (0, 0L);
        using var allHandled = new SemaphoreSlim(0);
        PushTable.AtTable["PA"] = (_, payload) =>
        {
            // Only raises count down. With three expected, the first two leave 2 and 1 and return;
            // the third reaches 0 and goes on to the signal.
            if (Use.Cast<PlayerActionInfo>(payload)?.Action != ActionType.Raise || --expected > 0) return;
            // Taken in the handler itself, so that waking the waiting thread is not counted.
            handledAt = Stopwatch.GetTimestamp();
            allHandled.Release();
        };
        var protocol = new PushProtocol(Connection.Socket.Receive, fault => throw fault);
        var action = Json.WriteWhole(new PlayerActionInfo { Action = ActionType.Raise });
        // A message in SignalR's JSON form: type 1 is an invocation, and the character 1E ends the
        // message.
        var frame = Encoding.UTF8.GetBytes($$"""{"type":1,"target":"PA","arguments":[{{action}}]}""" + '\u001e');

        // A warm-up of 50,000 pushes, whose time is dropped.
        Send(Burst / 4);
        Figure.Print("pushes through the dispatcher", $"{Burst / Send(Burst).TotalSeconds:N0} a second", "at least 50,000");

        List<double> waits = [];
        // One push at a time, each handled before the next is sent, with a pause between them:
        // this measures the wait alone, without a queue.
        for (; waits.Count < Singles; Thread.Sleep(3)) waits.Add(Send(1).TotalMilliseconds);
        waits.Sort();
        Figure.Print("from arrival to handler, median", $"{waits[Singles / 2]:0.00} ms", "below 16.7 ms");
        // With 500 sorted waits this is index 495, so four are longer or equal.
        Figure.Print("from arrival to handler, 99 in 100", $"{waits[Singles * 99 / 100]:0.00} ms", "below 16.7 ms");

        TimeSpan Send(int count)
        {
            expected = count;
            var start = Stopwatch.GetTimestamp();
            for (var i = 0; i < count; i++)
            {
                // Parsing moves the sequence forward, so each round needs a new one over the same
                // bytes.
                var input = new ReadOnlySequence<byte>(frame);
                protocol.TryParseMessage(ref input, null!, out _);
            }

            // A lost push would keep the count above 0 for good; the limit of a minute turns that
            // into an error.
            return allHandled.Wait(TimeSpan.FromMinutes(1)) ? Stopwatch.GetElapsedTime(start, handledAt) : throw new TimeoutException("Pushes were lost.");
        }
    }

    void ICrashReporter.Breadcrumb(string line) { }
    void ICrashReporter.SetUserId(string userId) { }
    void ICrashReporter.SetKey(string key, string value) { }
    void ICrashReporter.NonFatal(string message) { }
}
