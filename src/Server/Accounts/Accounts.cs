using System.Security.Cryptography;

namespace Vell.Server;

/// <summary>Everyone who lives in the world. All are held in memory; those that a step changed are written with it, or put back if it fails.</summary>
sealed class Accounts
{
    const string Kind = "account";

    readonly World _world;
    readonly Dictionary<string, Account> _byId;

    /// <summary>Those that the running step may have changed, each as it was before; null for one that the step has made.</summary>
    readonly Dictionary<Account, string?> _changed = [];

    public Accounts(World world)
    {
        _world = world;
        _byId = Townsfolk.Create(world.Settings, world.Now, Period.Season(world.Now).Id).ToDictionary(bot => bot.Id);
        foreach (var stored in world.Database.Read<Account>(Kind, isSound: account => account.Id != ""))
        {
            stored.Info.IsBlueTick |= _byId.GetValueOrDefault(stored.Id)?.Info.IsBlueTick == true;
            _byId[stored.Id] = stored;
            if (stored.LeftInPlay == 0) continue;
            (stored.Info.Chip, stored.LeftInPlay) = (stored.Info.Chip + stored.LeftInPlay, 0);
            world.Database.Write(Kind, stored.Id, stored);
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
    public Account Create(string? name = null, string flag = "-", bool isGuest = true)
    {
        var number = RandomNumberGenerator.GetInt32(1000, 10_000);
        var account = new Account
        {
            Keeper = this,
            Since = _world.Now,
            Info = {
                UserId = Use.NewGuid[..ReferralRules.LongestCode],
                Username = name ?? $"{(isGuest ? "Guest" : "Player")}{number}",
                PictureUrl = $"avatar_{number % Townsfolk.Avatars + 1}",
                Flag = flag,
                Chip = _world.Settings.Config.Limits.StartChip,
                Gold = HouseSettings.StartGold,
                LevelInfo = { Current = 1, EndXp = Progress.XpToLeave(1) },
                ChipBox = { Hands = ChipBoxes.FreeTurns, Target = ChipBoxes.FreeCapacity },
                Seed = [Use.RndmStr(10), Use.RndmStr(10)],
            },
        };
        _byId.Add(account.Id, account);
        _changed[account] = null;
        return account;
    }

    /// <summary>The account is written with this step. Should the step fail, it goes back to what was saved last.</summary>
    public void Save(Account account)
    {
        if (_world.IsClosed || _changed.ContainsKey(account)) return;
        _changed[account] = _world.Database.TextOf(Kind, account.Id) ?? Json.WriteWhole(account);
    }

    /// <summary>At the start of a player's request: whatever that does to the account is saved, or put back to how it is now.</summary>
    public void Open(Account account) => _changed[account] = Json.WriteWhole(account);

    public void WriteChanges()
    {
        foreach (var account in _changed.Keys)
        {
            if (_byId.ContainsKey(account.Id)) _world.Database.Write(Kind, account.Id, account);
            else _world.Database.Delete(Kind, account.Id);
        }
    }

    public void EndStep() => _changed.Clear();

    public void RollBack()
    {
        foreach (var (account, before) in _changed)
        {
            if (before is null)
            {
                _byId.Remove(account.Id);
                continue;
            }
            if (Json.WriteWhole(account) != before) account.Become(Json.Read<Account>(before)!);
            _byId[account.Id] = account;
        }
        EndStep();
    }

    /// <summary>A feature's state that cannot be read is kept apart, and the feature begins anew.</summary>
    public void SetAside(Account account, string state, string json, Exception failure)
    {
        Save(account);
        account.States.Remove(state);
        _world.Database.SetAside(state, account.Id, json, failure.Message);
    }

    public void DeleteThoseDue()
    {
        foreach (var account in All.Where(account => account.Deletion is not null && account.DeletionDue <= _world.Now).ToList())
        {
            _world.Tables.Leave(account);
            account.Session?.Close();
            _world.Features.Tell(feature => feature.Forget(account));
            _byId.Remove(account.Id);
            Save(account);
        }
    }
}
