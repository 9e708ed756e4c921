/*
 * Names the moves of the album event, numbered by their order from StartGame at 0.
 */
namespace Vell.Rules;

public enum AlbumEventAction
{
    StartGame,
    OpenBox,
    UseFree,
    Discard,
    Collect,
}
