/*
 * Offers two buttons and a knob that can be dragged to either side, all of which raise Selected.
 * The marks do not follow by themselves: the owner answers by calling Show.
 */
namespace Vell.Client;

/// <summary>Woman or man, chosen by a press or by pushing the knob between them to one side.</summary>
public sealed partial class GenderSelecter : View
{
    const int Woman = 0, Man = 1;
    const double Reach = 75, ReturnSeconds = 0.2;
    /// <summary>
    /// The pointer's place less the knob's X at the press, so the knob does not jump to the
    /// pointer; null when nothing is held.
    /// </summary>
    double? _grabbedAt;

    public GenderSelecter()
    {
        InitializeComponent();
        Female.Click += (_, _) => Selected?.Invoke(Woman);
        Male.Click += (_, _) => Selected?.Invoke(Man);
        Knob.PointerPressed += (_, press) =>
        {
            Knob.KillTweens();
            _grabbedAt = press.GetPosition(this).X - Knob.X;
        };
        Knob.PointerMoved += (_, move) =>
        {
            if (_grabbedAt is { } start) Knob.X = Math.Clamp(move.GetPosition(this).X - start, -Reach, Reach);
        };
        Knob.PointerReleased += (_, _) => Release();
        // A release can also end the capture, so Release may run twice; the cleared _grabbedAt
        // stops the second run.
        Knob.PointerCaptureLost += (_, _) => Release();
    }

    public event Action<int>? Selected;

    public void Show(int gender)
    {
        MaleCheckMark.IsVisible = gender == Man;
        FemaleCheckMark.IsVisible = gender != Man;
        MaleGround.Classes.Set("chosen", gender == Man);
        FemaleGround.Classes.Set("chosen", gender != Man);
    }

    void Release()
    {
        if (_grabbedAt is null) return;
        _grabbedAt = null;
        Knob.MoveXTo(0, ReturnSeconds);
        // X is read after the return was started, so the tween must not move the knob at once. Any
        // push off the middle counts, however small.
        if (Knob.X == 0) return;
        Audio.PlayOneShot(Audio._audio.ButtonClick);
        Selected?.Invoke(Knob.X > 0 ? Man : Woman);
    }
}
