namespace Vell.Client;

/// <summary>A heart that fills when the player is liked, and empties when that is taken back.</summary>
public sealed class LikeHeart : Panel
{
    readonly SpriteView _filled = new() { Sprite = "❤️", FillDirection = FillDirection.Up };

    public LikeHeart() => Children.AddRange([new SpriteView { Sprite = "🩷", Grey = 1, Opacity = 0.5 }, _filled]);

    public void Show(bool isLiked, double seconds = 0) => Use.DOFillAmount(_filled, isLiked ? 1 : 0, seconds);
}
