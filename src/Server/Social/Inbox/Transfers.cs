/*
 * Writes chip transfers and table income into the TransferBook of the players concerned, and
 * serves them newest first. Note and NoteTaxPay only record; moving the chips is the caller's
 * work. Entries are appended, so the lists stay oldest first and each query reverses a copy.
 */
namespace Vell.Server;

/// <summary>The record of chips that players gave each other, and of what their own tables paid them.</summary>
sealed class Transfers(World world) : Feature
{
    /// <summary>
    /// MostKept limits each list of a book and also the page number that may be asked for.
    /// </summary>
    const int MostKept = 200, PageSize = 20;

    public override IEnumerable<Operation> Operations =>
    [
        Operation.Query("GET /user/ChipTransfer", call => Page(call, isSent: null)),
        Operation.Query("GET /user/ChipTransfer/*", call => Page(call, call.Value<bool>(0))),
        Operation.Query("GET /user/TaxPay", call => call.Account.State<TransferBook>().TaxPays.AsEnumerable().Reverse().ToList()),
    ];

    /// <summary>
    /// Names, balances and levels are copied as they stand at the call, so when it comes before the
    /// payment it shows the balances from before.
    /// </summary>
    public void Note(Account from, Account to, long chips, long commission = 0)
    {
        var transfer = new ChipTransfer
        {
            Id = Use.NewGuid,
            FromUserId = from.Id,
            FromUserName = from.Info.Username,
            FromPictureUrl = from.Info.PictureUrl,
            FromFlag = from.Info.Flag,
            FromChip = from.Info.Chip,
            FromLevel = from.Info.LevelInfo.Level,
            UserId = to.Id,
            UserName = to.Info.Username,
            PictureUrl = to.Info.PictureUrl,
            Flag = to.Info.Flag,
            ToChip = to.Info.Chip,
            Level = to.Info.LevelInfo.Level,
            Chip = chips,
            Commission = commission,
            CreatedDate = world.Now,
        };
        // Both sides get the same entry; townsfolk keep no book.
        foreach (var side in new[] { from, to }.Where(side => !side.IsBot)) side.State<TransferBook>().Transfers.AddWithin(transfer, MostKept);
    }

    public void NoteTaxPay(Account owner, RoomInfo table, long chips, long gold) => owner.State<TransferBook>().TaxPays.AddWithin(new()
    {
        Collected = chips,
        Tax = chips,
        GoldAmount = owner.Info.Gold,
        DecrementGold = gold,
        UserId = owner.Id,
        RoomId = table.RoomId,
        RoomName = table.Name,
        Server = world.Sessions.HubOf(owner),
        SmallBlind = table.SmallBlind,
        Mode = table.Mode,
        CreatedTime = world.Now,
    }, MostKept);

    static PagingModel<List<ChipTransfer>> Page(WebCall call, bool? isSent)
    {
        // A missing or unreadable page becomes 0, and the clamp keeps the product with PageSize
        // small.
        var page = int.TryParse(call.Query("p"), out var asked) ? Math.Clamp(asked, 0, MostKept) : 0;
        var found = call.Account.State<TransferBook>().Transfers
            .FindAll(transfer => isSent is null || isSent == (transfer.FromUserId == call.Account.Id));
        // FindAll made a new list, so reversing it leaves the stored order alone.
        found.Reverse();
        // 45 entries make 3 pages; page 2, counted from 0, holds the last 5, and a later page is
        // empty.
        return new()
        {
            Total = found.Count,
            Page = page,
            TotalPage = Math.Ceiling((double)found.Count / PageSize),
            Data = [.. found.Skip(page * PageSize).Take(PageSize)],
        };
    }
}
