/*
 * Fills an album spread with ten fixed cards, numbered from 1, which cover star ratings 1 to 5 and
 * counts from none to 12.
 */
namespace Vell.Client.Studies;

public partial class AlbumScreen : UserControl
{
    public AlbumScreen()
    {
        InitializeComponent();
        (string Title, string Picture, int Stars, int Count)[] cards =
        [
            ("Lion King of Plains", "🦁", 5, 1), ("Old Elephant", "🐘", 4, 2), ("Tall Giraffe", "🦒", 4, 1), ("Zebra", "🦓", 3, 0), ("Rhino", "🦏", 3, 3),
            ("Leopard", "🐆", 2, 1), ("Hippo", "🦛", 2, 0), ("Bison", "🦬", 2, 12), ("Crocodile", "🐊", 1, 0), ("Gorilla", "🦍", 1, 4),
        ];
        var items = cards.Select((c, i) => new AlbumMotif("Wild Safari", 0xFFE08A1E, 0xFF6B2D05, i + 1, c.Title, c.Picture, c.Stars, c.Count,
            New: i == 2)).ToArray();
        // The first five cards go left, the rest right.
        Left.ItemsSource = items[..5];
        Right.ItemsSource = items[5..];
    }
}
