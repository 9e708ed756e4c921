using System.Security.Cryptography;

namespace Vell.Server;

/// <summary>Everyone who lives in the world. All are held in memory; those that changed are written when the world's lock is left.</summary>
sealed class Accounts
{
    const string Kind = "account";

    readonly World _world;
    readonly Dictionary<string, Account> _byId;
    readonly HashSet<Account> _changed = [];

    public Accounts(World world)
    {
        _world = world;
        _byId = Townsfolk.Create(world.Settings, world.Now, world.Progress.Season).ToDictionary(bot => bot.Id);
        foreach (var stored in world.Database.Read<Account>(Kind))
        {
            (stored.Info.Chip, stored.LeftInPlay) = (stored.Info.Chip + stored.LeftInPlay, 0);
            _byId[stored.Id] = stored;
        }
        foreach (var account in All) account.Keeper = this;
        Bots = [.. _byId.Values.Where(account => account.IsBot)];
    }

    public IReadOnlyList<Account> Bots { get; }

    public IEnumerable<Account> All => _byId.Values;

    public Account? Find(string? id) => _byId.GetValueOrDefault(id ?? "");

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
            Keeper = this,
            Since = _world.Now,
            Info = {
                UserId = Use.NewGuid[..24],
                Username = name ?? $"Guest{number}",
                PictureUrl = $"avatar_{number % Townsfolk.Avatars + 1}",
                Flag = flag,
                Chip = _world.Settings.Config.Limits.StartChip,
                Gold = HouseSettings.StartGold,
                LevelInfo = { Current = 1, EndXp = Progress.XpToLeave(1) },
                ChipBox = { Hands = HouseSettings.ChipBoxHands, Target = HouseSettings.ChipBoxTarget },
                Seed = [Use.RndmStr(10), Use.RndmStr(10)],
            },
        };
        _byId.Add(account.Id, account);
        Save(account);
        return account;
    }

    public void Save(Account account) => _changed.Add(account);

    public bool HasChanges => _changed.Count > 0;

    public void WriteChanges()
    {
        foreach (var account in _changed)
        {
            if (_byId.ContainsKey(account.Id)) _world.Database.Write(Kind, account.Id, account);
            else _world.Database.Delete(Kind, account.Id);
        }
        _changed.Clear();
    }

    void DeleteThoseDue()
    {
        foreach (var account in All.Where(account => account.Deletion is not null && account.DeletionDue <= _world.Now).ToList())
        {
            _world.Tables.Leave(account);
            account.Session?.Close();
            _world.Features.Tell(feature => feature.Forget(account));
            _byId.Remove(account.Id);
            _changed.Add(account);
        }
    }
}
