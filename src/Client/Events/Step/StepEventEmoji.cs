/*
 * Builds a radio key from an emoji's still picture, a play mark and a loading ring. An emoji that
 * cannot be collected is grey, faint and disabled. StepEventEmojis sets IsChecked after the
 * constructor has hooked up ShowChoice, so the emoji chosen at the start reacts as a clicked one
 * does.
 */
using Avalonia.Layout;

namespace Vell.Client;

/// <summary>One emoji to choose from. An animated one bears a mark, and moves while it is the choice.</summary>
public sealed class StepEventEmoji : RadioButton
{
    public StepEventEmoji(Emoji emoji, bool isCollectable)
    {
        Id = emoji.Id;
        Classes.Add("key");
        Width = Height = 88;
        Padding = default;
        IsEnabled = isCollectable;
        Play.IsVisible = emoji.IsAnimate;
        Emoji.Grey = isCollectable ? 0 : 1;
        Emoji.ShowStill(RoomGiftType.Event, Id);
        Content = new Panel { Width = 76, Height = 76, Opacity = isCollectable ? 1 : 0.3, Children = { Emoji, Play, Loadring } };
        IsCheckedChanged += (_, _) => ShowChoice();
    }

    public int Id { get; }
    public GiftPicture Emoji { get; } = new() { Width = 60, Height = 60 };
    public LoadingRing Loadring { get; } = new() { Width = 36, Height = 36, IsVisible = false };

    public Icon Play { get; } =
        new() { Of = "play", Width = 20, Height = 20, HorizontalAlignment = HorizontalAlignment.Right, VerticalAlignment = VerticalAlignment.Bottom };

    protected override Type StyleKeyOverride => typeof(RadioButton);

    void ShowChoice()
    {
        // Runs on losing the choice too, which puts the still picture back. The mark's visibility
        // tells whether the emoji is animated: if so, the ring shows until loaded is called,
        // otherwise the picture gets a punch.
        Emoji.ShowStill(RoomGiftType.Event, Id);
        Loadring.IsVisible = IsChecked == true && Play.IsVisible;
        if (Loadring.IsVisible) Emoji.Animate(Id, loaded: () => Loadring.IsVisible = false);
        else if (IsChecked == true) Emoji.PunchAngle(20, 0.6);
    }
}
