namespace Vell.Server;

/// <summary>A seat's part in a round against the house. It stays in the round when its player leaves, and what it wins follows the player.</summary>
sealed class Punter(World world, TableSeat seat, int spots) : Wager(spots)
{
    /// <summary>This round's part of <see cref="Account.LeftInPlay"/>.</summary>
    long _leftInPlay;

    public TableSeat Seat => seat;
    public int SitNo => seat.SitNo;
    public Account Account => seat.Account;
    public long StartChips { get; } = seat.Chips;
    public string Seed { get; set; } = "";

    /// <summary>The seat was given up, and its number may be another's by now: nothing more is pushed about it.</summary>
    public bool HasLeft { get; private set; }

    public bool HasShown { get; set; }

    /// <summary>For the hand history: what was put on each spot, and the results once they are paid.</summary>
    public long[] Placed { get; } = new long[spots];

    public long[] Results { get; } = new long[spots];

    /// <summary>Of the round so far: chips on the felt count as lost.</summary>
    public long Profit { get; private set; }

    public long Jackpot { get; set; }

    public bool CanStake(long chips) => !HasLeft && seat.Chips >= chips;

    /// <summary>Moves chips from the seat to a spot; a negative amount moves them back.</summary>
    public void Stake(int spot, long chips)
    {
        Stakes[spot] += chips;
        Placed[spot] += chips;
        Receive(-chips);
    }

    /// <summary>Clears a spot and pays its result.</summary>
    public void Settle(int spot, long result)
    {
        Receive(Proceeds(Stakes[spot], result));
        (Stakes[spot], Results[spot]) = (0, result);
        Book();
    }

    /// <summary>What is decided goes to the account before it is shown. What still lies on the felt is the player's, should the round never end.</summary>
    public void Book()
    {
        if (!HasLeft) seat.Book(due: Stakes.Sum());
        else if (!Account.IsBot) LeaveInPlay(Stakes.Sum());
    }

    public void Receive(long chips)
    {
        Profit += chips;
        if (!HasLeft)
        {
            seat.Chips += chips;
        }
        else if (chips > 0 && !Account.IsBot)
        {
            world.Cashier.Pay(Account, chips);
            LeaveInPlay(Math.Max(0, _leftInPlay - chips));
            world.Sessions.Refresh(Account);
        }
    }

    /// <param name="isInPlay">The round is not booked yet.</param>
    public void Leave(bool isInPlay)
    {
        HasLeft = true;
        if (isInPlay && !Account.IsBot) LeaveInPlay(Stakes.Sum());
    }

    /// <summary>The round is booked: what it has cost is lost for good.</summary>
    public void Close() => LeaveInPlay(0);

    /// <summary>The round will not end: who has left it gets the stakes back, by what the account says of them.</summary>
    public void Void()
    {
        if (!HasLeft || Math.Min(Account.LeftInPlay, Placed.Sum()) is not (> 0 and var stakes)) return;
        Account.LeftInPlay -= stakes;
        world.Cashier.Pay(Account, stakes);
        world.Sessions.Refresh(Account);
    }

    /// <summary>The record of a "Bet", a "Choice" or a result.</summary>
    public TrioBetInfo Report(long[] amounts, int step = 0) =>
        new() { SitNo = SitNo, Bet = amounts, SitInChip = seat.Chips, ChipAmount = seat.Balance, Step = step };

    void LeaveInPlay(long chips)
    {
        Account.LeftInPlay += chips - _leftInPlay;
        _leftInPlay = chips;
        world.Accounts.Save(Account);
    }
}
