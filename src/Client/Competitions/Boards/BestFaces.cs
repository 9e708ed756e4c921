/*
 * Three avatar buttons are built once in the constructor, and each call of Show refills them with
 * a user id and a picture. The medal lies over the face but takes no hits, so a press on it still
 * reaches the button beneath.
 */
using Avalonia.Layout;

namespace Vell.Client;

/// <summary>The faces of the best three, each with its medal. A place that nobody holds cannot be pressed.</summary>
public sealed class BestFaces : StackPanel
{
    readonly UserProfileClicker[] _places = [new(), new(), new()];

    public BestFaces()
    {
        Orientation = Orientation.Horizontal;
        Spacing = 20;
        foreach (var (index, place) in _places.Index())
        {
            place.Content = new Avatar { Width = 84, Height = 84 };
            var medal = new Picture { Of = LeaderItem.MedalOf(index + 1), Width = 38, Height = 38, Position = new(32, -28), IsHitTestVisible = false };
            Children.Add(new Panel { Children = { place, medal } });
        }
    }

    public void Show(List<(string UserId, string Picture)> best)
    {
        foreach (var (index, place) in _places.Index())
        {
            // Past the end of the list both parts come back null, so a list of one leaves the
            // second and third places empty and unpressable.
            var (userId, picture) = best.ElementAtOrDefault(index);
            place.UserId = userId ?? "";
            place.IsHitTestVisible = userId is not null;
            ((Avatar)place.Content!).Reference = picture;
        }
    }
}
