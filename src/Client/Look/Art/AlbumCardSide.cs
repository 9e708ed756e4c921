namespace Vell.Client;

public enum AlbumCardSide
{
    Face,
    /// <summary>Its empty place in the book.</summary>
    Place,
    Back,
}
