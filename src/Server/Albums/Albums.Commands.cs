/*
 * Lets commands put packs, album cards and heat wave cards into a player's collection, and stage a
 * gift at the table. Packs, album cards and gifts go through the same Win, Put and Hand as in
 * play, so the limit on unopened packs, the news and the completed sets follow; heat wave cards
 * are simply counted up.
 */
namespace Vell.Server;

sealed partial class Albums
{
    public override void AddCommands(Commands commands)
    {
        commands.Begin("Album");
        commands.Add("albumpack", "[0-3]", "wins a pack of album cards, from small to legendary", line =>
            Win(line.Account, CardPacks.OfSize((int)Math.Min(line.Number(0, 0), 3), AlbumPackWinType.HandWin)));
        commands.Add("albumcards", "COUNT [COPIES]", "puts the album's first cards into it: 10 fill a set, 200 the album", line =>
        {
            var (mine, copies) = (Of(line.Account), Math.Min(line.Number(1, 1), 99));
            for (var card = 0; card < Math.Min(line.Number(0), AlbumRules.Cards); card++)
            {
                // Put runs once for each copy, since only the first copy of a card can be news or
                // complete a set.
                for (var copy = 0; copy < copies; copy++) Put(mine, card);
            }
            Tell(line.Account);
        });
        commands.Add("heatcards", "COUNT", "puts the heat wave's first cards into its collection; 20 fill it", line =>
        {
            var mine = Of(line.Account);
            for (var card = 0; card < Math.Min(line.Number(0), mine.EventItems.Length); card++) mine.EventItems[card]++;
            Tell(line.Account);
        });
        commands.Add("cardgift", "", "has a neighbour at the table send an album card", line =>
        {
            var table = world.Tables.TableOf(line.Account);
            if (table?.SeatOf(line.Account) is not { } to || table.Seats.Find(seat => seat != to) is not { } from)
                throw new CommandException("The player must sit at a table with someone.");
            // Hand is called without Send, so the giver loses no card and no wait is noted.
            Hand(table, from, to, Random.Shared.Next(AlbumRules.Cards));
        });
    }
}
