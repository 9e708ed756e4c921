/*
 * Keeps the list that a tween enters in its constructor and leaves when a sequence takes it in.
 * Advance moves the tweens on, then sweeps out the ended ones and lays endless ones with a hidden
 * element in that element's resting list, from which they return when it is shown. Their time
 * stands still meanwhile, as only Advance adds to it.
 */
using System.Runtime.CompilerServices;

namespace Vell.Stage;

/// <summary>All tweens that are no part of a sequence.</summary>
static class RunningTweens
{
    static readonly List<Tween> Running = [];
    /// <summary>Endless tweens of hidden elements: they ask for no frames, and only their element keeps them alive.</summary>
    static readonly ConditionalWeakTable<Control, List<Tween>> Resting = [];

    public static bool Any => Running.Exists(tween => tween.IsActive);

    public static void Add(Tween tween)
    {
        Running.Add(tween);
        Clock.Plan();
    }

    public static void Remove(Tween tween)
    {
        var index = Running.LastIndexOf(tween);
        if (index >= 0) Running.RemoveAt(index);
    }

    /// <summary>Those of an element or with a tag.</summary>
    public static List<Tween> Of(object key) =>
        [.. Running.Concat(Resting.SelectMany(entry => entry.Value)).Where(tween => tween.IsActive && (tween.Target == key || key.Equals(tween.Label)))];

    public static void Advance()
    {
        // The count is read beforehand to leave out tweens that callbacks append; the second test
        // is for callbacks that shorten the list.
        for (int i = 0, count = Running.Count; i < count && i < Running.Count; i++)
        {
            var tween = Running[i];
            try { tween.Advance(); }
            catch (Exception fault)
            {
                tween.Kill();
                Faults.Report(nameof(Tween), fault);
            }
            // A tween whose element is gone is inactive but not yet killed, so its Ended is still
            // to be called.
            if (!tween.IsActive) tween.Kill();
        }
        Running.RemoveAll(tween => !tween.IsActive || TryRest(tween));
    }

    public static void Clear()
    {
        Running.Clear();
        // Emptied, not dropped, since the callbacks on the element hold these same lists.
        foreach (var (_, tweens) in Resting) tweens.Clear();
    }

    static bool TryRest(Tween tween)
    {
        // A finite tween goes on while hidden, so that it still reaches its end and its callbacks.
        if (double.IsFinite(tween.Duration) || tween.Target is not { IsShown: false } element) return false;
        var tweens = Resting.GetValue(element, RestWith);
        tweens.RemoveAll(other => !other.IsActive);
        tweens.Add(tween);
        return true;
    }

    static List<Tween> RestWith(Control element)
    {
        List<Tween> tweens = [];
        element.WhenShown(() =>
        {
            tweens.ForEach(Add);
            tweens.Clear();
        });
        // Advance does not visit resting tweens, so they are killed from here.
        element.WhenGone(() => tweens.ForEach(tween => tween.Kill()));
        return tweens;
    }
}
