/*
 * Compares the cost of a new text in a plain text block and in rich text, without a display. Time
 * sets, measures and arranges one label again and again, and prints the average for a round in
 * microseconds.
 */
using System.Diagnostics;
using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;
using Vell.Client;
using Vell.Stage;

namespace Vell.Bench;

static class RichTextBenchmarks
{
    [Benchmark("text: labels laid out")]
    static void Labels()
    {
        App.WithoutDisplay().SetupWithoutStarting();
        Time("a new amount in a plain text block", new TextBlock(), n => $"${n:N0}");
        Time("... in rich text", new RichText(), n => $"${n:N0}");
        Time("... that shrinks to fit", new RichText { MinFontSize = 8, Width = 60 }, n => $"${n:N0}");
        Time("a chat line with tags, link and emoji", new RichText(), n => $"<b><#5FE0FF><link=7>Yuki</link></color></b> won <sprite name=gold> {n:N0} 🎉");
    }

    static void Time(string what, TextBlock label, Func<int, string> text)
    {
        const int Rounds = 20_000;
        // The label stands in no window from which it could inherit the font, so it is set by
        // hand.
        label.FontFamily = (FontFamily)Application.Current!.FindResource("TextFont")!;
        var watch = new Stopwatch();
        // The rounds below zero are the warm-up, and the watch starts at 0. The numbers run from
        // 980,000 to 1,019,999.
        for (var i = -Rounds; i < Rounds; i++)
        {
            if (i == 0) watch.Start();
            // The text differs in each round; with the same one the layout would still be valid
            // and Measure would have nothing to do.
            label.Text = text(1_000_000 + i);
            label.Measure(new Size(600, 100));
            label.Arrange(new Rect(0, 0, 600, 100));
        }
        Figure.Print(what, $"{watch.Elapsed.TotalMicroseconds / Rounds:0} µs");
    }
}
