using System.Security.Cryptography;

namespace Vell.Server;

/// <summary>Everyone who lives in the world. All are held in memory; those that changed are written when the world's lock is left.</summary>
sealed class Accounts
{
    const string Kind = "account";

    readonly World world;
    readonly Dictionary<string, Account> byId;
    readonly HashSet<Account> changed = [];

    public Accounts(World world)
    {
        this.world = world;
        byId = Townsfolk.Create(world.Settings, world.Now, world.Progress.Season).ToDictionary(bot => bot.Id);
        foreach (var stored in world.Database.Read<Account>(Kind)) byId[stored.Id] = stored;
        Bots = [.. byId.Values.Where(account => account.IsBot)];
    }

    public IReadOnlyList<Account> Bots { get; }

    public IEnumerable<Account> All => byId.Values;

    public Account? Find(string? id) => byId.GetValueOrDefault(id ?? "");

    public Account? Find(SN network, string login)
    {
        DeleteThoseDue();
        return All.FirstOrDefault(account => account.Logins.GetValueOrDefault(network) == login);
    }

    /// <summary>A new player with the starting chips and gold.</summary>
    public Account Create(string? name = null, string flag = "-")
    {
        var number = RandomNumberGenerator.GetInt32(1000, 10_000);
        var account = new Account
        {
            Since = world.Now,
            Info = {
                UserId = Use.NewGuid[..24],
                Username = name ?? $"Guest{number}",
                PictureUrl = $"avatar_{number % Townsfolk.Avatars + 1}",
                Flag = flag,
                Chip = world.Settings.Config.Limits.StartChip,
                Gold = HouseSettings.StartGold,
                LevelInfo = { Current = 1, EndXp = Progress.XpToLeave(1) },
                ChipBox = { Hands = HouseSettings.ChipBoxHands, Target = HouseSettings.ChipBoxTarget },
                Seed = [Use.RndmStr(10), Use.RndmStr(10)],
            },
        };
        byId.Add(account.Id, account);
        Save(account);
        return account;
    }

    public void Save(Account account) => changed.Add(account);

    public void WriteChanges()
    {
        if (changed.Count == 0) return;
        using var transaction = world.Database.BeginTransaction();
        foreach (var account in changed)
        {
            if (byId.ContainsKey(account.Id)) world.Database.Write(Kind, account.Id, account);
            else world.Database.Delete(Kind, account.Id);
        }
        transaction.Commit();
        changed.Clear();
    }

    void DeleteThoseDue()
    {
        foreach (var account in All.Where(account => account.Deletion is not null && account.DeletionDue <= world.Now).ToList())
        {
            world.Tables.Leave(account);
            account.Session?.Close();
            byId.Remove(account.Id);
            changed.Add(account);
        }
    }
}
