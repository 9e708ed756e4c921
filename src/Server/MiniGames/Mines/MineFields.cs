/*
 * Runs a game of finding diamonds among hidden mines, kept in the account's MineField. Start takes
 * the stake and makes a seed, Open uncovers the chosen cells, and a cash-out pays for the diamonds
 * found. The mines are not stored: Board derives them from the seed and the number of mines, so
 * neither may change during a game. Tell replies with the seed's hash, and End closes the game and
 * reveals the seed with the whole board.
 */
namespace Vell.Server;

/// <summary>The mines game. Every reply tells the whole game, and a refused step only that.</summary>
sealed class MineFields(World world) : Feature
{
    public override IEnumerable<Operation> Operations =>
    [
        Operation.Refusable("POST /mine/Game", call => Play(call.Account, call.Body<MineRequest>()),
            refusal: call => Play(call.Account, new() { Step = MineStep.State })),
    ];

    MineConfig Config => world.Settings.Mini.Mine;

    public override void Configure(GameSettings settings, Catalogues catalogues)
    {
        settings.Mini.Mine.ChipAmounts = MiniStakes.Chips;
        settings.Mini.Mine.Ratio = 0.04;
    }

    public override void AddCommands(Commands commands)
    {
        commands.Begin("Mini games");
        commands.Add("mines", "", "tells where the mines of the running game lie", line =>
        {
            if (line.Account.Peek<MineField>() is not { IsRunning: true } field) throw new CommandException("No game is running.");
            line.Answer = string.Join(
                '\n', field.Board().Select(isMine => isMine ? '*' : '.').Chunk(5).Select(row => string.Join(' ', row)));
        });
    }

    public MineGame Play(Account account, MineRequest request)
    {
        var field = account.State<MineField>();
        switch (request.Step)
        {
            case MineStep.Start when !field.IsRunning:
                Start(account, field, request);
                break;
            // A missing list, or one longer than the board, does not match and only gets the state
            // told.
            case MineStep.Choice when field.IsRunning && request.Choice is { Length: <= MineRules.Cells } cells:
                return Open(field, cells);
            // At least one diamond must be open. Finding the last one does not pay by itself; this
            // step does.
            case MineStep.CashOut when field.IsRunning && field.Diamonds > 0:
                var game = Tell(field);
                world.Cashier.Grant(account, new() { Chips = game.Game.Win = game.State.Payout });
                return End(field, game);
        }
        if (field.IsRunning) return Tell(field);
        return new() { State = { Mine = field.Mines, Seed = field.Seed, Hash = field.Seed is null ? "" : Use.Sha512(field.Seed) } };
    }

    void Start(Account account, MineField field, MineRequest request)
    {
        // Checked before the stake is taken, so a wrong number of mines costs nothing.
        if (request.Mine is < 1 or > MineRules.MostMines) return;
        // The pattern passes only a stake that was really taken; otherwise the last game stays as
        // it was.
        if (world.Get<MiniStakes>().Take(account, Config, request.PayType, request.PayAmount) is not (> 0 and var bet)) return;
        field.IsRunning = true;
        field.PayType = request.PayType;
        field.PayAmount = request.PayAmount;
        field.Bet = bet;
        field.Mines = request.Mine;
        field.Seed = FairSeeds.NewSecret();
        // A fresh array closes all cells again and so brings Diamonds back to 0.
        field.Opened = new int[MineRules.Cells];
    }

    MineGame Open(MineField field, int[] cells)
    {
        var board = field.Board();
        List<MineTableItem> opened = [];
        // The filter runs as the loop goes and sees the cells opened so far: [7, 7] opens cell 7
        // once.
        foreach (var cell in cells.Where(cell => cell is >= 0 and < MineRules.Cells && field.Opened[cell] == MineRules.Closed))
        {
            // With 3 mines this stops at Cells - 3 diamonds, when only mines are left, so a long
            // list cannot run into one after the last diamond.
            if (field.Diamonds == MineRules.Cells - field.Mines) break;
            // Set before the item is built, because its Ratio counts this diamond too.
            field.Opened[cell] = board[cell] ? MineRules.Exploded : MineRules.Diamond;
            opened.Add(new()
            {
                Index = cell, IsMine = board[cell], IsOpen = true,
                Ratio = board[cell] ? 0 : MineRules.Pay(Config, field.Mines, field.Diamonds),
            });
            // The cells listed after a mine stay closed.
            if (board[cell]) break;
        }

        // Told after the loop, so Level and Payout include all diamonds of this request; a mine
        // then sets the payout to 0.
        var game = Tell(field);
        game.Game.Choice = opened;
        if (!opened.Exists(cell => cell.IsMine)) return game;
        game.State.Payout = 0;
        return End(field, game);
    }

    /// <summary>
    /// Shows only what the player has opened. NextPayout is what one more diamond would bring.
    /// </summary>
    MineGame Tell(MineField field) => new()
    {
        Step = MineStep.Choice,
        State = {
            PayType = field.PayType,
            PayAmount = field.PayAmount,
            Bet = field.Bet,
            Opened = [.. field.Opened],
            Level = field.Diamonds,
            Mine = field.Mines,
            Payout = MineRules.Payout(Config, field.Bet, field.Mines, field.Diamonds),
            NextPayout = MineRules.Payout(Config, field.Bet, field.Mines, field.Diamonds + 1),
            Hash = Use.Sha512(field.Seed!),
        },
    };

    static MineGame End(MineField field, MineGame game)
    {
        field.IsRunning = false;
        game.Step = MineStep.End;
        game.State.NextPayout = 0;
        game.State.Seed = field.Seed;
        // The whole board goes out only here, once the game can no longer be played on.
        game.Game.OpenAll = [.. field.Board().Select(isMine => isMine ? 1 : 0)];
        return game;
    }
}
