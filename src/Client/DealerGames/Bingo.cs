namespace Vell.Client;

/// <summary>The bingo card beside the table.</summary>
public sealed class Bingo
{
    public static void CheckCard(BingoCard? card)
    {
        if (card is not null) Values.TableState?.BingoCard = card;
    }
}
