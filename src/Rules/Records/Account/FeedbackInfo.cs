/*
 * Pairs a text, which may be null, with a whole-number score that is 0 until set.
 */
namespace Vell.Rules;

public sealed class FeedbackInfo
{
    public string? Message { get; set; }
    public int Score { get; set; }
}
