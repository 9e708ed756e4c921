using Avalonia.Controls.Shapes;

namespace Vell.Client;

/// <summary>What a player says, for three seconds over his seat.</summary>
public class SitChatBubble : StackPanel
{
    public SitChatBubble()
    {
        (IsVisible, IsHitTestVisible) = (false, false);
        Children.AddRange([new Border { Child = Words }, new Polygon { Points = [new(0, 0), new(22, 0), new(11, 13)] }]);
    }

    protected RichText Words { get; } = new() { Classes = { "centred" } };

    /// <param name="markup">Whatever a player wrote must have been made literal.</param>
    public void Set(string markup)
    {
        if (this.IsGone) return;
        Hide();
        (Words.Text, IsVisible, this.Scale) = (markup, true, 0);
        this.Sequence().Append(this.ScaleTo(1, 0.5).Ease(Ease.OutBounce)).Insert(3, this.ScaleTo(0, 0.5).Ease(Ease.OutBounce)).Call(Hide);
        Audio.PlayOneShot(General.Audio_ChatBuble);
    }

    public void Hide()
    {
        this.KillTweens();
        IsVisible = false;
    }
}
