/*
 * Leads through Steps in their order. ChoseStep takes the first step not yet ended and
 * CreateInformation lays the hole, box, arrow and hand around its subject; StepPass marks it ended
 * and returns to ChoseStep. When no step is left, ShowEnd offers the chips and Collect claims
 * them. The ended marks sit on the steps themselves, so a new run needs new steps.
 */
using Avalonia.Interactivity;

namespace Vell.Client;

/// <summary>Walks the player through a screen: all but the subject of a step is dimmed, and a box tells what it is. A few chips are its end.</summary>
public sealed partial class PageTutorial : View
{
    const double Halo = 14, Gap = 30, Rim = 24;

    /// <summary>
    /// Where world position 0, 0 lies on the canvas. World y grows upwards and canvas y downwards,
    /// hence the minus for y in CreateInformation.
    /// </summary>
    static readonly Point Middle = new(960, 540);

    TutorialSteps? _step;

    public PageTutorial()
    {
        InitializeComponent();
        NextStep.Click += (_, _) => StepPass();
        CollectButton.Click += (_, _) => Collect();
    }

    /// <summary>Its chips did not come through, so the lesson has to be given again.</summary>
    public event Action? Unpaid;

    public bool IsOn => Parent is not null && IsHitTestVisible;

    /// <summary>The beginning of the keys of its texts.</summary>
    public string StepLocalization { get; init; } = "";

    public IReadOnlyList<TutorialSteps> Steps { get; init; } = [];

    public void Show()
    {
        (GameWindow.Current!.Scene ?? GameWindow.Current.Root).Add(this).FadeIn(0.3).From(0);
        ChoseStep();
    }

    public void StepPass()
    {
        // No step is current once the end is shown, so a late press does nothing.
        if (_step is null || !IsHitTestVisible) return;
        _step.StepEnd = true;
        if (_step.IsOutPage) _step.StepObject.IsVisible = false;
        // Without this, a later press of the same key would pass a step that is not its own. For a
        // step without a hand there is nothing to remove.
        _step.StepObject.RemoveHandler(Button.ClickEvent, OnPressed);
        ChoseStep();
    }

    public void Hide()
    {
        if (Parent is not null) this.FadeOut(0.3).OnEnd(this.Destroy);
    }

    /// <summary>What Escape does: it ends the step, not the screen below.</summary>
    public void Dismiss()
    {
        if (CollectButton.IsVisible) Collect();
        else StepPass();
    }

    public void Collect() => new Claim<BonusResponse>(CollectButton)
    {
        Ask = AskReward,
        Take = reply =>
        {
            Hide();
            return Reward.Of(reply);
        },
        RefusalKey = "ChipBox/Tutorial/PaidBefore",
    }.Send();

    /// <summary>A server that does not know this reward leaves it to the client.</summary>
    void AskReward(Action<BonusResponse> reply, Action failed)
    {
        // Declared ahead of the call because the failure callback reads it, which needs the call
        // to have returned by then. An unknown request is answered with a reply made here, so it
        // takes the same way through Take as a real one. Any other failure closes the lesson and
        // raises Unpaid.
        ApiRequest? request = null;
        request = Api.Bonus.TutorialReward(reply, () =>
        {
            if (request!.IsUnknown)
            {
                reply(new() { Success = 1, Chip = RewardRules.TutorialChips });
                return;
            }
            Hide();
            Unpaid?.Invoke();
            failed();
        });
    }

    void OnPressed(object? sender, RoutedEventArgs press) => StepPass();

    void ChoseStep()
    {
        _step = Steps.FirstOrDefault(step => !step.StepEnd);
        // The && binds first: the lesson ends when no step is left, or at a break step if the box
        // is a super one.
        if (_step is null || _step.IsBreakAction && Values.MyInfo.ChipBox.IsSuperBox)
        {
            _step = null;
            ShowEnd();
            return;
        }
        if (_step.IsOutPage) _step.StepObject.IsVisible = true;
        // A subject that is not on screen has its step passed at once, which comes back here for
        // the next one.
        if (!_step.StepObject.IsShown)
        {
            StepPass();
            return;
        }
        _step.PageEvent?.Invoke();
        CreateInformation(_step);
    }

    void CreateInformation(TutorialSteps step)
    {
        StepText.TranslationName = $"{StepLocalization}/{step.StepId}";
        NextStep.IsVisible = !step.IsHand;
        InformationRect.IsVisible = Arrow.IsVisible = step.IsBoxActive;
        // The box is measured in SetInfoPos, so the new text has to be laid out first.
        UpdateLayout();

        var centre = step.StepObject.WorldPosition;
        var size = step.StepObject.Bounds.Size.Inflate(new(Halo));
        // From world centre to canvas corner: a subject of 200 by 80 grows to 228 by 108 with the
        // halo, and at centre 100, 50 its hole starts at 946, 436.
        Dim(new Rect(new Point(Middle.X + centre.X - size.Width / 2, Middle.Y - centre.Y - size.Height / 2), size));
        StepAreaObject.Position = centre;
        StepAreaObject.Width = size.Width;
        StepAreaObject.Height = size.Height;
        SetInfoPos(centre, size, step.Position);

        HandImage.KillTweens();
        HandImage.IsVisible = step.IsHand;
        if (!step.IsHand) return;
        step.StepObject.AddHandler(Button.ClickEvent, OnPressed);
        HandImage.Position = centre + new Point(50, -130);
        HandImage.Scale = 1;
        HandImage.MoveTo(centre + new Point(20, -60), 1).Forever(Loop.Yoyo);
        HandImage.ScaleTo(0.8, 1).Forever(Loop.Yoyo);
    }

    void SetInfoPos(Point centre, Size subject, InformationPositions side)
    {
        var way = side switch
        {
            InformationPositions.Left => new Point(-1, 0),
            InformationPositions.Right => new Point(1, 0),
            InformationPositions.Up => new Point(0, 1),
            _ => new Point(0, -1),
        };
        var box = InformationRect.Bounds.Size;
        Arrow.Position = centre + new Point(way.X * (subject.Width / 2 + Gap), way.Y * (subject.Height / 2 + Gap));
        var place = Arrow.Position + new Point(way.X * box.Width / 2, way.Y * box.Height / 2);
        // How far the box's centre may move from the middle and still keep the rim: 636 by 416 for
        // a box of 600 by 200.
        var room = Middle - new Point(box.Width / 2 + Rim, box.Height / 2 + Rim);
        InformationRect.Position = new(Math.Clamp(place.X, -room.X, room.X), Math.Clamp(place.Y, -room.Y, room.Y));
    }

    void ShowEnd()
    {
        HandImage.KillTweens();
        // An empty hole dims the whole canvas.
        Dim(default);
        StepAreaObject.IsVisible = Arrow.IsVisible = HandImage.IsVisible = NextStep.IsVisible = false;
        InformationRect.Position = default;
        StepText.TranslationName = $"{StepLocalization}/End";
        CollectButton.Content = "+" + RewardRules.TutorialChips.ToDollars();
        InformationRect.IsVisible = CollectButton.IsVisible = true;
    }

    /// <summary>The hole lets presses through too.</summary>
    void Dim(Rect hole) => Dimming.Data = new GeometryGroup
    {
        FillRule = FillRule.EvenOdd,
        Children = { new RectangleGeometry(new Rect(Scaled.CanvasSize)), new RectangleGeometry(hole, Rim, Rim) },
    };
}
