/*
 * Pulls steps from a lesson's iterator and shows each as a box, or waits when the step has no
 * text. Lead starts the lesson, and GoOn advances it after a press or at the end of a wait, which
 * also runs the lesson's code up to its next step. Play chooses between waiting and telling, and
 * Tell fills the box and has Light place it. Dismissing may first put a quit question, which
 * stands outside the iterator so that the lesson can be taken up where it was.
 */
using Avalonia.Controls.Primitives;

namespace Vell.Client;

/// <summary>Takes the player through the steps of a lesson. It keeps all input from the screen behind it, of which it lights one part at a time.</summary>
public sealed partial class TutorialGuide : PopupView
{
    /// <summary>
    /// Rim widens the lit area, and Gap parts it from the box. Edge is both the box's least
    /// distance from the screen's border and the corner radius of the lit hole.
    /// </summary>
    const double FadeSeconds = 0.3, Rim = 4, Gap = 24, Edge = 24;
    /// <summary>
    /// Middle converts between canvas coordinates, which start at the top left, and world
    /// positions, which start at the centre with y pointing up.
    /// </summary>
    static readonly Point Middle = new(960, 540), OverTheTable = new(0, 330);
    static readonly TutorialStep QuitQuestion = new("Tutorial/AskQuit") { NextKey = "Tutorial/Stay", QuitKey = "Tutorial/Leave" };

    IEnumerator<TutorialStep> _steps = null!;
    Action _onQuit = null!;
    TutorialStep? _shown;
    Control _veil = null!;
    Job? _playing;
    /// <summary>
    /// _canSkipNext is true only while a box stands at full size.
    /// </summary>
    bool _asksFirst, _canSkipNext;

    public TutorialGuide()
    {
        InitializeComponent();
        Next.Click += (_, _) => CallNextPopUp();
        Quit.Click += (_, _) => Dismiss();
        Keys.Pressed += CallNextPopUp;
        Halo.Tapped += (_, _) =>
        {
            // Set before moving on, because the lesson reads it while it produces the next step.
            // Tell resets it afterwards.
            HasPressedSubject = _canSkipNext;
            CallNextPopUp();
        };
    }

    /// <summary>What the player is being told; none while the table plays.</summary>
    public TutorialStep? Step => _canSkipNext ? _shown : null;

    /// <summary>The last step was left by a press on what it lit.</summary>
    public bool HasPressedSubject { get; private set; }

    /// <param name="asksFirst">Quitting is asked about before it is done.</param>
    public void Lead(Func<TutorialGuide, IEnumerable<TutorialStep>> lesson, Action onQuit, bool asksFirst)
    {
        // An iterator runs nothing yet at this point, but a plain method such as
        // PracticeLesson.Steps does its setup here.
        _steps = lesson(this).GetEnumerator();
        _onQuit = onQuit;
        _asksFirst = asksFirst;
        Open();
        GoOn();
    }

    /// <summary>A second press before the next box stands does nothing.</summary>
    public void CallNextPopUp()
    {
        if (!_canSkipNext || !IsOpen) return;
        // Staying replays the interrupted step without advancing the lesson. A wait of 2.2 s that
        // was broken off starts again in full.
        if (_shown == QuitQuestion) Play(_steps.Current);
        else GoOn();
    }

    protected override void OnApplyTemplate(TemplateAppliedEventArgs e)
    {
        base.OnApplyTemplate(e);
        _veil = e.NameScope.Get<Control>("PART_Veil");
    }

    protected override void OnDismissed()
    {
        // Stops a running wait, or the table would play on behind the question.
        _playing?.Cancel();
        // A second dismissal, with the question already shown, really quits. A step without a
        // QuitKey is left without being asked.
        if (_asksFirst && _shown != QuitQuestion && _steps.Current.QuitKey is not null)
        {
            Tell(QuitQuestion);
            return;
        }
        Close();
        (_steps.Current.Declined ?? _onQuit)();
    }

    protected override void PutAway(Control body) => body.Opacity = 0;

    protected override Sequence Move(Sequence easing, Control body, bool isIn) => easing.Append(body.FadeTo(isIn ? 1 : 0, FadeSeconds));

    static Rect AreaOf(Control subject)
    {
        var size = subject.Bounds.Size.Inflate(new(Rim));
        var centre = subject.WorldPosition;
        // A subject of 200 by 60 at (100, 200) grows to 208 by 68 and starts at (956, 306) on the
        // canvas. What lies outside the canvas is cut off.
        var area = new Rect(new Point(Middle.X + centre.X - size.Width / 2, Middle.Y - centre.Y - size.Height / 2), size);
        return area.Intersect(new Rect(Scaled.CanvasSize));
    }

    void GoOn()
    {
        if (_steps.MoveNext()) Play(_steps.Current);
        else Close();
    }

    void Play(TutorialStep step)
    {
        if (step.TextKey is not null)
        {
            Tell(step);
            return;
        }
        _shown = null;
        _canSkipNext = PopupRect.IsVisible = Halo.IsVisible = false;
        Keys.EnableButtons(step);
        BgShadow.KillTweens();
        BgShadow.FadeTo(0, FadeSeconds);
        _playing = this.After(step.Seconds, GoOn);
    }

    void Tell(TutorialStep step)
    {
        _shown = step;
        // Locked until the box has grown, so that a double press cannot skip a step.
        _canSkipNext = HasPressedSubject = false;
        PopupRect.IsVisible = true;
        Words.TranslationName = step.TextKey;
        Cards.Show(step.Cards.Split(' ', StringSplitOptions.RemoveEmptyEntries));
        Cards.IsVisible = step.Cards != "";
        // A step that wants a move can be advanced only by its betting key. A slider step without
        // a move accepts both this key and letting go of the slider.
        Next.IsVisible = step.Move is null;
        NextWords.TranslationName = step.NextKey;
        Quit.IsVisible = step.QuitKey is not null;
        if (step.QuitKey is not null) QuitWords.TranslationName = step.QuitKey;
        Keys.EnableButtons(step);
        // Light needs the box's size with the new words and cards, so the layout is brought up to
        // date first.
        UpdateLayout();

        Light(step);
        Audio.PlayOneShot(Audio._audio.ProfileActionShow);
        PopupRect.KillTweens();
        PopupRect.Scale = 0;
        PopupRect.ScaleTo(1, FadeSeconds).Ease(Ease.OutBack).OnComplete(() => _canSkipNext = true);
    }

    /// <summary>While the player is to look at the cards, nothing is dimmed and the box keeps clear of them.</summary>
    void Light(TutorialStep step)
    {
        var area = step.Subject is { } subject ? AreaOf(subject) : default;
        var isAtTable = Values.Scripts.Room is not null && step.Cards == "" && step != QuitQuestion;
        // Under the even-odd rule the inner rectangle becomes a hole in the shade. Without a
        // subject it is empty and everything is shaded.
        BgShadow.Data = new GeometryGroup
        {
            FillRule = FillRule.EvenOdd,
            Children = { new RectangleGeometry(new Rect(Scaled.CanvasSize)), new RectangleGeometry(area, Edge, Edge) },
        };
        BgShadow.KillTweens();
        BgShadow.FadeTo(isAtTable ? 0 : 1, FadeSeconds);
        Halo.IsVisible = step.Subject is not null;
        Halo.IsHitTestVisible = step.Move is null && !step.IsLive;
        // For a live step the veil gets the same hole, so that input reaches the subject itself.
        // Otherwise it covers everything.
        _veil.Clip = step.IsLive ? BgShadow.Data : null;
        PopupRect.Position = isAtTable ? OverTheTable : default;
        if (step.Subject is null) return;

        var centre = new Point(area.Center.X - Middle.X, Middle.Y - area.Center.Y);
        Halo.Width = area.Width;
        Halo.Height = area.Height;
        Halo.Position = centre;
        var box = PopupRect.Bounds.Size;
        // The box goes below a subject in the upper half and above one in the lower. For an area
        // 68 high at y 200 and a box 300 high, it moves 208 down to -8.
        var away = (centre.Y > 0 ? -1 : 1) * ((area.Height + box.Height) / 2 + Gap);
        // The farthest the box's centre may lie from the middle. A box of 600 by 300 gets 636 by
        // 366; one too large for the canvas would make Clamp throw.
        var room = Middle - new Point(box.Width / 2 + Edge, box.Height / 2 + Edge);
        PopupRect.Position = new(Math.Clamp(centre.X, -room.X, room.X), Math.Clamp(centre.Y + away, -room.Y, room.Y));
    }
}
