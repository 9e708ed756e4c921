/*
 * Passes bingo calls to BingoHall; a refusal answers the same null or NoPrize that it returns
 * itself.
 */
namespace Vell.Server;

sealed partial class GameHub
{
    public object? PruchaseBingoCard(int index, string? hash) =>
        Ask(session => world.Get<BingoHall>().Sell(session.Account, index, hash), refusal: null);

    public object? BingoCardCollect() => Ask(session => world.Get<BingoHall>().Collect(session.Account), refusal: BingoHall.NoPrize);
}
