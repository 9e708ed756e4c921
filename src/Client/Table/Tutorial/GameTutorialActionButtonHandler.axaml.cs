using Avalonia.Interactivity;

namespace Vell.Client;

/// <summary>The betting keys of the practice table. Only the one that a step asks for can be pressed, and a finger points at it.</summary>
public sealed partial class GameTutorialActionButtonHandler : View
{
    const int FirstSliderStep = 30;
    static readonly RaiseRange Raises = new(5_000, 585_000, 10_000);
    bool _awaitsSlider;

    public GameTutorialActionButtonHandler()
    {
        InitializeComponent();
        foreach (var key in AllKeys) key.Click += (_, _) => Press(key);
        Slider.SetSettings(Raises);
        Slider.Slider.Reset(Raises.Steps, FirstSliderStep);
        Slider.RaiseChip.Text = Slider.SelectedChip.ToChipKMB("0.## ");
        Slider.AllIn.IsVisible = false;
        Slider.Slider.AddHandler(PointerReleasedEvent, (_, _) => LetGo(), RoutingStrategies.Bubble, handledEventsToo: true);
    }

    public event Action? Pressed;

    /// <summary>How much of the pot the quick raise that was pressed last stands for.</summary>
    public double PotShare { get; private set; } = 1;

    Button[] AllKeys => [Fold, Call, Check, Raise, HalfPot, WholePot];

    public void EnableButtons(TutorialStep step)
    {
        Button[] wanted = step.Move switch
        {
            PlayerActionType.Fold => [Fold],
            PlayerActionType.Call => [Call],
            PlayerActionType.Check => [Check],
            PlayerActionType.Raise => [Raise],
            PlayerActionType.Raise2 => [HalfPot, WholePot],
            _ => [],
        };
        _awaitsSlider = step.ShowsSlider && wanted is [];
        foreach (var key in AllKeys) key.IsEnabled = wanted.Contains(key);
        Bar.IsVisible = Finger.IsVisible = step.ShowsSlider || wanted is not [];
        Call.IsVisible = step.Move is PlayerActionType.Call or PlayerActionType.Fold;
        Check.IsVisible = !Call.IsVisible;
        Quick.IsVisible = step.Move == PlayerActionType.Raise2;
        Slider.IsVisible = step.ShowsSlider;
        Finger.KillTweens();
        if (Finger.IsVisible) PointAt(wanted.LastOrDefault() ?? (Control)Slider);
    }

    void PointAt(Control key)
    {
        UpdateLayout();
        var aside = key == Fold ? -24 : key == Call || key == Check ? -62 : 0; // so that the chips and the hand's name can be read
        Finger.WorldPosition = key.WorldPosition + new Point(aside, key.Bounds.Height / 2 + 44);
        Finger.MoveBy(0, 24, 0.45).Loops(8, Loop.Yoyo);
    }

    void Press(Button key)
    {
        PotShare = key == HalfPot ? 0.5 : 1;
        Pressed?.Invoke();
    }

    void LetGo()
    {
        if (_awaitsSlider) Pressed?.Invoke();
    }
}
