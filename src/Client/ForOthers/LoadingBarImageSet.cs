namespace Vell.Client;

// Nothing in the game itself uses this: it is there for callers from outside.

/// <summary>A picture that waits for its screen to load the sprite named by <see cref="refer"/>.</summary>
public class LoadingBarImageSet : SpriteView
{
    public string? refer { get => Sprite; set => Sprite = value; }

    public void SetImage(IImage sprite) => Source = sprite;
}
