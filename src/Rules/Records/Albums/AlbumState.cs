/*
 * Gives meaning to the integers in AlbumUser.Completed, whose new array starts as all InProgress,
 * or 0.
 */
namespace Vell.Rules;

public enum AlbumState
{
    InProgress,
    Completed,
    Collected,
}
