/*
 * Request answers at once, while Launch shows a popup with stars and answers when that closes. The
 * console command arms one failure, which the named step uses up, so that the way to the store
 * page can be tried.
 */
using Avalonia.Layout;

namespace Vell.Client;

/// <summary>A desktop has no store to be rated in, so this is a small question of our own.</summary>
public sealed class StandInReview : IReviewService
{
    /// <summary>
    /// Static, so that the command reaches whichever instance is asked next; null lets both steps
    /// succeed.
    /// </summary>
    static string? _failingStep;

    public void Request(Action<bool> answer) => answer(!Fails("request"));

    public void Launch(Action<bool> answer)
    {
        if (Fails("launch"))
        {
            answer(false);
            return;
        }
        var words = new LocalizedText { Classes = { "body" }, TextAlignment = TextAlignment.Center, TranslationName = "Review/StandIn" };
        var done = new Button { Name = "Done", Classes = { "big", "go" }, MinWidth = 320, Content = Localization.Text("General/Ok") };
        done.HorizontalAlignment = HorizontalAlignment.Center;
        var sheet = new PopupView
        {
            Header = Localization.Text("Review/Rate"),
            Content = new StackPanel { Spacing = 24, Children = { new StarRow(), words, done } },
        };
        done.Click += (_, _) => sheet.Close();
        // Tied to the closing and not to the key, so closing the popup in another way also answers
        // true.
        sheet.Closed += () => answer(true);
        sheet.Open();
    }

    static bool Fails(string step)
    {
        // With "launch" armed, Request passes and leaves it armed; Launch then fails once and
        // clears it.
        var fails = _failingStep == step;
        if (fails) _failingStep = null;
        return fails;
    }

    [ConsoleCommand("failreview", "request|launch", "the next review fails at this step")]
    static string Fail(string[] words)
    {
        _failingStep = words.FirstOrDefault();
        return "Done.";
    }
}
