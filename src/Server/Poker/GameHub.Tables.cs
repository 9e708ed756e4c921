/*
 * Answers requests for rooms without opening any: the room list is empty whatever is asked, and
 * joining or creating a table only pushes an error to the session.
 */
namespace Vell.Server;

sealed partial class GameHub
{
    public List<RoomItemInfo> GetRoomList(PokerMode mode, object? unused, bool? isPlaying) => [];
    public void JoinRoom(int roomId, string? password) => Refuse("JoinKo", ErrorMessageCode.RoomNotFound);
    public void HyperJoin(HyperRoom room) => Refuse("HyperJoinError", ErrorMessageCode.RoomNotFound);
    public void CreateTable(HyperRoom room) => Refuse("CreateKo", ErrorMessageCode.TypeNotAllowed);

    void Refuse(string name, ErrorMessageCode code) => Do(session => session.Push(name, new ErrorInfo { ErrorMessageCode = code }));
}
