namespace Vell.Client;

public static class BingoRecords
{
    extension(BonusStateResponse state)
    {
        /// <summary>Bingo is on for the player, or a card is in play at this table.</summary>
        public bool IsBingoActive() => state.IsBingoActive(Values.TableState?.BingoCard);
    }
}
