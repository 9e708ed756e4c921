/*
 * Marks the stage of AlbumUser.EventState, which starts at InProgress because that is 0.
 */
namespace Vell.Rules;

public enum AlbumEventStatus
{
    InProgress,
    Completed,
    Rewarded,
}
