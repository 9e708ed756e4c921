namespace Vell.Client;

/// <summary>A box on a lift, with its reward inside. Its position is the middle of the box.</summary>
sealed class BoxLift : Anchored
{
    const double Inside = 0, LidSeconds = 0.32;

    readonly Panel _mask = new();
    readonly BoxArt _lid = new(isLid: true) { Width = 220, Height = 46, Pivot = new(0, 0), Position = new(-110, 72) };

    public BoxLift(int index)
    {
        Width = Height = 0;
        Key = new()
        {
            Name = $"Box{index}", Classes = { "bare" },
            Content = new Border { Width = 240, Height = 260, Background = Brushes.Transparent },
        };
        Children.AddRange([_mask, new BoxArt(isLid: false) { Width = 200, Height = 600, Y = -220 }, _lid, Key]);
    }

    public Button Key { get; }
    public RewardData Reward { get; private set; } = null!;
    public Control Item => _mask;

    public void Fill(RewardData reward)
    {
        Reward = reward;
        _mask.DestroyChildren();
        _mask.Children.Add(reward.NewView());
        _mask.IsVisible = false;
        _mask.Y = Inside;
    }

    /// <summary>The lid swings up, and the reward rises so far.</summary>
    public void Open(double height)
    {
        _lid.TurnTo(105, LidSeconds).Ease(Ease.OutBack);
        _mask.IsVisible = true;
        _mask.MoveYTo(height, 0.5);
    }

    public void Shut()
    {
        _mask.MoveYTo(Inside, 0.5).OnComplete(() => _mask.IsVisible = false);
        _lid.TurnTo(0, LidSeconds).Delay(0.2);
    }
}
