/*
 * Measures a private chat of 2,000 messages in two ways. Opening times five arrivals of the
 * history up to the finished layout, and Scrolling measures frames while the lines move towards
 * the start.
 */
using System.Diagnostics;
using Vell.Client;
using Vell.Stage;

namespace Vell.Bench;

static class ChatBenchmarks
{
    const int Messages = 2000, Openings = 5;
    const double UnitsASecond = 1500;

    /// <summary>From the history's arrival until its last rows are laid out.</summary>
    [Benchmark("chat: a conversation of 2,000 messages opens at its end")]
    static void Opening() => WindowBench.Run(WindowBench.Large, () => SocialSamples.Conversation([]), async () =>
    {
        var times = new List<double>();
        for (var round = 0; round < Openings; round++)
        {
            await Task.Delay(1000);
            // The history is made before the watch starts, so its making is not counted.
            var (chat, history) = (Viewers.ChatBox.PrivateChatVAV, SocialSamples.History(Messages));
            var watch = Stopwatch.StartNew();
            chat.Loading.Show(() => chat.SetMessages(history));
            // Lays out at once, which puts the layout inside the measured time and lets the check
            // below look for the last row.
            chat.UpdateLayout();
            times.Add(watch.Elapsed.TotalMilliseconds);
            // A time only counts if the chat opened at its end, where the last item has a row.
            if (chat.Lines.RowOf(chat.Lines.Items.Count - 1) is null) throw new InvalidOperationException("The last message is not in sight.");
        }
        // Printed apart, because the first opening also pays for costs that come once, such as
        // compiling methods.
        Figure.Print("the first time", $"{times[0]:0} ms", "100 ms");
        Figure.Print("later, at worst", $"{times.Skip(1).Max():0} ms", "100 ms");
    });

    [Benchmark("chat: a conversation of 2,000 messages, scrolled, 1920 x 1080")]
    static void Scrolling() => WindowBench.Measure(WindowBench.Large, () => SocialSamples.Conversation(SocialSamples.History(Messages), box =>
    {
        var lines = box.PrivateChatVAV.Lines;
        // Scaling by the seconds keeps the speed steady at any frame rate: a frame of 1/60 s moves
        // 25 units.
        Clock.EachFrame(seconds => lines.Offset -= UnitsASecond * seconds);
    }));
}
