/*
 * Lays out the album's sets in a scrolling list and, before showing them, works out the player's
 * progress in each.
 */
using Avalonia.Layout;

namespace Vell.Client;

/// <summary>The album's sets, two above each other.</summary>
public sealed class AlbumSetList : RecycledList
{
    public AlbumSetList()
    {
        Orientation = Orientation.Horizontal;
        Columns = 2;
        Spacing = 24;
        Padding = new(16, 16, 40, 28);
    }

    public void AddItems(Album album, AlbumUser mine)
    {
        foreach (var (index, set) in album.Sets.Index())
        {
            // Written into the album's own sets, not into copies. Rows pass this Index on when
            // clicked, and SetName builds its key from it.
            set.Index = index;
            set.Collected = mine.Owned(set.Items);
            set.News = set.Items.Count(card => mine.News.Contains(card.Index));
            set.IsCompleted = mine.StateOf(index) == AlbumState.Completed;
            set.IsCollected = mine.StateOf(index) == AlbumState.Collected;
        }
        Show(album.Sets);
    }
}
