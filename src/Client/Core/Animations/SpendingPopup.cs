namespace Vell.Client;

/// <summary>An amount, or a short notice such as "Copied", that rings, rises and fades. Hidden until it is shown.</summary>
public class SpendingPopup : Border
{
    public static readonly StyledProperty<string?> TextProperty = TextBlock.TextProperty.AddOwner<SpendingPopup>();

    public SpendingPopup()
    {
        (IsVisible, IsHitTestVisible) = (false, false);
        Child = new RichText { [!TextProperty] = this[!TextProperty] };
    }

    /// <summary>Markup.</summary>
    public string? Text { get => GetValue(TextProperty); set => SetValue(TextProperty, value); }
    public double AnimSpeed { get; set; } = 0.5;
    public double Delay { get; set; } = 0.5;
    public Point stayPosition { get; set; }
    public Point goPosition { get; set; } = new(0, 90);

    /// <summary>Null for a silent one.</summary>
    public SoundClip? AudioBellRing { get; set; } = Audio.Clip("bell");

    /// <summary>Tells for a moment, under a balance or else beside it, what has come or gone.</summary>
    public static void ShowUnder(Control balance, Panel layer, string markup, bool isSilent = false)
    {
        if (!balance.IsShown) return; // its screen has been closed meanwhile
        var popup = layer.Add(new SpendingPopup { Delay = 1, Text = markup, Opacity = 0, IsVisible = true });
        if (isSilent) popup.AudioBellRing = null;
        popup.goPosition = layer.ToLocal(FreePlace.Near(balance.WorldPosition, popup, aside: 400, owner: balance));
        popup.stayPosition = popup.goPosition - new Point(0, 40);
        FreePlace.KeepFree(popup);
        popup.Show();
        popup.Destroy(2.4);
    }

    public void Show() => SpendingAnim(null);

    public void Show(long amount) => SpendingAnim("+" + amount.ToDollars());

    /// <summary>The action runs when the slide ends, or when another run cuts it short.</summary>
    public void SpendingAnim(string? SpentAmount, Action? OnFinishedAction = null)
    {
        this.CompleteTweens();
        this.KillTweens(); // the fade-out that completing the slide has begun
        if (!string.IsNullOrEmpty(SpentAmount)) Text = SpentAmount;
        (Opacity, this.Position, IsVisible) = (0, stayPosition, true);
        Audio.PlayOneShot(AudioBellRing);
        this.FadeTo(1, AnimSpeed);
        this.MoveTo(goPosition, AnimSpeed)
            .OnComplete(() => this.FadeTo(0, AnimSpeed).Delay(Delay).OnComplete(() => IsVisible = false))
            .OnComplete(OnFinishedAction);
    }

    public void Clear()
    {
        this.KillTweens();
        IsVisible = false;
    }
}
