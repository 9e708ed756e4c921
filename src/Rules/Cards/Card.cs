namespace Vell.Rules;

/// <summary>A card's two-character text ("Ah", "Td", "Xs") parsed once. Compare cards by <see cref="Value"/>.</summary>
public sealed class Card
{
    public const int Ace = 14;

    /// <summary>Stands for a card that is not shown.</summary>
    public const string Hidden = "?";

    public static IReadOnlyList<string> Ranks { get; } = ["", "", "2", "3", "4", "5", "6", "7", "8", "9", "T", "J", "Q", "K", "A"];

    public Card() { }

    [JsonConstructor]
    public Card(string value) => Set(value);

    /// <param name="rank">1 to 14; both ends are the ace.</param>
    public Card(int rank, string suit) : this(Ranks[rank == 1 ? Ace : rank] + suit) { }

    public string Suit { get; private set; } = "";

    /// <summary>2 to 14; -1 for a joker.</summary>
    public int Rank { get; private set; }

    /// <summary>The rank with the ace low.</summary>
    public int Rank1 => Rank == Ace ? 1 : Rank;

    public int BlackJackRank { get; private set; }

    /// <summary>The blackjack value with the ace low.</summary>
    public int BlackJackRank1 => Rank == Ace ? 1 : BlackJackRank;

    public bool IsJoker { get; private set; }

    /// <summary>The card's text; empty while the card has none.</summary>
    public string Value { get; private set; } = "";

    /// <summary>The texts of a comma-separated row of cards, as the wire has it.</summary>
    public static string[] Split(string? row) => row?.Split(',', StringSplitOptions.RemoveEmptyEntries) ?? [];

    /// <summary>Parses a card text into this card; <see cref="Hidden"/> changes nothing.</summary>
    public void Set(string text)
    {
        if (text == Hidden) return;
        if (text.Length < 2) throw new FormatException($"\"{text}\" is not a card.");
        Rank = HandEvaluate.RankToInt(text.AsSpan(0, 1));
        BlackJackRank = Rank == Ace ? 11 : Math.Min(10, Rank);
        Suit = text[1..2];
        Value = text;
        IsJoker = Rank == -1;
    }

    /// <summary>Takes the text away; <see cref="IsJoker"/> stays as it was.</summary>
    public void Clear()
    {
        Rank = -1;
        BlackJackRank = 0;
        Value = Suit = "";
    }

    public override string ToString() => Value;
}
