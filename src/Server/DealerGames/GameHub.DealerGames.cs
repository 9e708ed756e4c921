/*
 * Passes a seated player's bets and answers to the table's house, each answer under its method's
 * name. Without a house nothing happens; null counts become an empty bet.
 */
namespace Vell.Server;

sealed partial class GameHub
{
    public void Bet(long[]? counts) => Seated((table, seat) => table.House?.Bet(seat, counts ?? []));

    public void Ready() => Seated((table, seat) => table.House?.Answer(seat, nameof(Ready)));

    public void BlackJackInsurance(bool take) => Seated((table, seat) => table.House?.Answer(seat, nameof(BlackJackInsurance), take ? 1 : 0));

    public void Choice(int choice) => Seated((table, seat) => table.House?.Answer(seat, nameof(Choice), choice));
}
