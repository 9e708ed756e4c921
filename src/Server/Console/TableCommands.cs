/*
 * Registers console commands that set up the table of the player who types them, or the tables of
 * the world. AddTo gives each command a handler that runs when its line is entered; the local
 * functions at the end turn the line into a table, seat, game or cards, and throw a
 * CommandException when there is none. The commands for cards and multiplier change nothing in the
 * running hand: they leave values on the deck or dealer for a later deal to pick up. The others
 * act at once through the table or world.Tables.
 */
namespace Vell.Server;

/// <summary>The console's commands for tables. Most mean the table that the player is at.</summary>
static class TableCommands
{
    /// <summary>
    /// Upper bound for manytables, whatever count is typed.
    /// </summary>
    const int MaxExtraTables = 20_000;

    public static void AddTo(Commands commands, World world)
    {
        commands.Begin("Tables");
        commands.Add("tables", "", "the tables with people at them", line => line.Answer = string.Join('\n', world.Tables.Visited
            .Select(table => $"{table.Info.Name}, {table.Info.Mode}: "
                + string.Join(", ", table.SeatList().Select(seat => $"{seat.Name} {seat.Chip.ToChipKMB("0.##")}")))
            .DefaultIfEmpty("Nobody is at a table.")));
        commands.Add("board", "CARDS", "the next board or cards from the shoe, such as As Kd 7h; that hand will fail the fairness check",
            line => Table(line).Dealer.Deck.ForcedBoard = Cards(line));
        // Keyed by seat number, so a second call before the deal replaces the first. Cards is
        // evaluated before the assignment, so a mistyped card leaves the old entry in place.
        commands.Add("holes", "CARDS", "the player's next cards; that hand will fail the fairness check",
            line => Table(line).Dealer.Deck.ForcedHoles[Seat(line).SitNo] = Cards(line));
        commands.Add("rivals", "CARDS", "the next two cards of each other player; that hand will fail the fairness check", line =>
        {
            var (table, own) = (Table(line), Seat(line));
            // Pairs of cards go to the others in the order of table.Seats, and Zip stops at the
            // shorter side. Four cards among three rivals serve the first two, and the third is
            // dealt from the deck as usual.
            foreach (var (rival, cards) in table.Seats.Where(seat => seat != own).Zip(Cards(line).Chunk(2)))
                table.Dealer.Deck.ForcedHoles[rival.SitNo] = cards;
        });
        commands.Add("dealer", "CARDS", "the dealer's next hole cards; where the dealer's hand lies on the board, use board",
            line => Table(line).Dealer.Deck.ForcedHoles[FairDeck.DealerSeat] = Cards(line));
        commands.Add("multiplier", "TIMES", "the next round's pay multiplier, 2 to 5, in the games that have one", line =>
        {
            if (Table(line).Dealer is not CardGameDealer { HasMultiplier: true } dealer) throw new CommandException("This game has no multiplier.");
            // Clamped before the cast, so that a huge number cannot overflow the int: 0 becomes 2
            // and 9 becomes 5. The dealer uses the value for one deal and then clears it.
            dealer.ForcedMultiplier = (int)Math.Clamp(line.Number(0), 2, 5);
        });
        commands.Add("cutcard", "", "the cut card comes next, in the games with a shoe",
            line => (Table(line).Dealer as ShoeDealer ?? throw new CommandException("This game has no shoe.")).CutNext());
        commands.Add("jackpot", "", "deals the player a royal flush against four queens", line =>
        {
            // Both refusals come before the first write, so a refused command leaves the deck as
            // it was.
            var (table, seat) = (Table(line), Seat(line));
            if (table.Jackpot is null) throw new CommandException("This table has no jackpot.");
            if (table.House is not null) throw new CommandException("Against the house, stack the deck with holes and board.");
            // With the board's Qs, Js and Ts the player's As Ks make the royal flush, and Qd Qc
            // join Qs and Qh for the four queens. The five cards and both hands must share no
            // card.
            table.Dealer.Deck.ForcedBoard = ["Qs", "Qh", "Ts", "Js", "2d"];
            table.Dealer.Deck.ForcedHoles[seat.SitNo] = ["As", "Ks"];
            // The first other seat gets the queens; a player who sits alone still gets his own
            // cards and the board.
            if (table.Seats.Find(other => other != seat) is { } rival) table.Dealer.Deck.ForcedHoles[rival.SitNo] = ["Qd", "Qc"];
            line.Answer = "Play the next hand to the showdown, with the jackpot switched on in the settings.";
        });
        commands.Add("bots", "COUNT", "the table keeps this many bots", line => Table(line).Bots.Keep((int)Math.Min(line.Number(0), 9)));
        commands.Add("votekick", "", "the bots vote the player out", line => Table(line).Kicks.Open(line.Account, botsAgree: 1));
        // The first bot in seat order is the one voted on.
        commands.Add("votebot", "", "a vote against a bot, for the player to join", line => Table(line).Kicks.Open(
            Table(line).Seats.Find(seat => seat.Account.IsBot)?.Account ?? throw new CommandException("No bot sits here."), botsAgree: 0.5));
        commands.Add("rebate", "", "the rake has earned the table's owner a payout, and he gets it now", line =>
        {
            var ownership = Table(line).Ownership ?? throw new CommandException("This table has no owner.");
            // The least payout is added before PayOut runs, on top of what was already
            // collectable. The owner is looked up first, so a table without one keeps its record
            // unchanged.
            Table(line).Record.Collectable += TableOwnership.LeastPayout;
            ownership.PayOut();
        });
        commands.Add("closemode", "MODE", "closes a game", line => world.Tables.SetOpen(Game(line), false));
        commands.Add("openmode", "MODE", "opens a game", line => world.Tables.SetOpen(Game(line), true));
        commands.Add("manytables", "MODE COUNT", "opens more tables at the lowest stakes, for a long list", line =>
        {
            var (game, level) = (Game(line), Game(line).Stakes[0]);
            // A count of zero or less opens nothing.
            for (var left = Math.Min(line.Number(1), MaxExtraTables); left > 0; left--)
            {
                // The remainder walks through the sizes that the stakes allow, so the tables come
                // out mixed. With three sizes, a count of 4 takes the indexes 1, 0, 2, 1.
                var size = level.MaxPlayers[left % level.MaxPlayers.Length];
                // Next(size) stays below size, so at least one seat is left free of bots.
                world.Tables.OpenExtra(game.Mode, level, size, bots: Random.Shared.Next(size));
            }
        });
        const string hosting = "a friend, or else a stranger, opens a hold'em table at the lowest stakes: Public, Private, Invite or Vip";
        commands.Add("hosttable", "ACCESS [PASSWORD]", hosting, line =>
        {
            var wish = new HyperRoom { AccessType = line.Choice<RoomAccessType>(0) };
            // The second word is read for a private table and ignored for the other kinds.
            if (wish.AccessType == RoomAccessType.Private) wish.Password = line.Word(1);
            var level = world.Tables.LobbyItems.Find(game => game.Mode == wish.Mode)!.Stakes[0];
            // Tables without an owner put a null in the set, which matches no bot. Bots that own a
            // table already are passed over below.
            var hosts = world.Tables.All.Select(table => table.Ownership?.Owner).ToHashSet();
            var leastVip = wish.AccessType == RoomAccessType.Vip ? HouseRules.VipTableLevel : 0;
            // True ranks above false, so MaxBy prefers a friend of the player. Shuffling first
            // makes the choice random among several friends, or among strangers when no friend
            // qualifies.
            var host = world.Accounts.Bots.Where(bot => bot.Info.VipInfo.VipLevel >= leastVip && !hosts.Contains(bot))
                .Shuffle().MaxBy(bot => world.Friends.AreFriends(line.Account, bot))!;
            var table = world.Tables.OpenOwned(host, wish, level);
            table.Bots.Keep(3);
        });
        commands.Add("refuse", "[CODE]", "refuses the next claim, bet or move; with a code, the next request for a table or a seat", line =>
        {
            // A call with a code also takes back a plain refusal that is still waiting, while a
            // call without one leaves NextRefusal untouched.
            world.Switches.RefusesNext = line.Words is [];
            if (line.Words is []) return;
            var (code, info) = (line.Choice<ErrorMessageCode>(0), line.Account.Info);
            // The amounts asked for are twice the player's own plus one, so that they exceed what
            // he has even at zero: 0 gives 1, and 500 gives 1001.
            world.Tables.NextRefusal = code switch
            {
                ErrorMessageCode.NotEnoughChips => Refusals.Chips(2 * info.Chip + 1, info.Chip),
                ErrorMessageCode.NotEnoughGold => Refusals.Gold(2 * info.Gold + 1, info.Gold),
                ErrorMessageCode.KickedFromRoom => Refusals.Of(code, 60),
                ErrorMessageCode.SitBlocked => Refusals.Of(code, world.Tables.TableOf(line.Account)?.SeatList() ?? []),
                _ => Refusals.Of(code),
            };
        });

        GameTable Table(CommandLine line) => world.Tables.TableOf(line.Account) ?? throw new CommandException("The player is at no table.");

        TableSeat Seat(CommandLine line) => Table(line).SeatOf(line.Account) ?? throw new CommandException("The player has no seat.");

        GameMode Game(CommandLine line) =>
            world.Tables.LobbyItems.Find(game => game.Mode == line.Choice<PokerMode>(0)) ?? throw new CommandException("That is no game of the lobby.");

        // Checks the typed cards against the deck of this table's mode and size, so a card that a
        // short deck lacks is refused. The deck's own spelling is returned: "as,KD" becomes As and
        // Kd. One unknown card fails the whole list.
        string[] Cards(CommandLine line)
        {
            var deck = Deck.Of(Table(line).Info.Mode, Table(line).Info.MaxPlayers);
            return [.. line.Rest(0).Split([' ', ','], StringSplitOptions.RemoveEmptyEntries).Select(text =>
                deck.FirstOrDefault(card => card.Value.Equals(text, StringComparison.OrdinalIgnoreCase))?.Value
                ?? throw new CommandException($"\"{text}\" is not in this table's deck."))];
        }
    }
}
