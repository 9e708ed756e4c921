namespace Vell.Rules;

// Nothing in the game itself uses these: they are there for callers from outside.
public static class RecordsForOthers
{
    extension(BaccaratInfo table)
    {
        public void Clear()
        {
            table.Player.Clear();
            table.Banker.Clear();
        }
    }

    extension(DragonTigerInfo table)
    {
        public void Clear()
        {
            table.Dragon.Clear();
            table.Tiger.Clear();
        }
    }

    extension(PublicMessage line)
    {
        /// <summary>Whether this is a notice, which is set tighter and never counts as unread.</summary>
        public bool IsExtra() =>
            line.Type is MessageType.ChatBanned or MessageType.Room_In_Out or MessageType.Sit_In_Out or MessageType.Gifts_Emoji;
    }
}
