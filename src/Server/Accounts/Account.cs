using System.Text.Json;
using System.Text.Json.Serialization;

namespace Vell.Server;

/// <summary>A player or a bot, as it is stored. Moments are Unix seconds; the client's "time left" members are computed from them when sent.</summary>
sealed class Account
{
    /// <summary>Name, picture, balances and progress. The chips are all that the player owns, those on a seat included.</summary>
    public CurrentUserInfo Info { get; set; } = new();

    public PlayerSettings Settings { get; set; } = new()
    {
        Language = "n/a",
        Sound = true,
        Music = true,
        Vibrate = true,
        ChatBubble = true,
        FriendInvite = true,
        GameInvite = true,
        Emoji = true,
        MiniLeague = true,
        FriendState = true,
        PossibleHand = true,
        HandMeter = true,
        VellToVellAnim = true,
        LobbyChat = true,
    };

    public Played Played { get; set; } = new();
    public bool IsBot { get; set; }
    public long Since { get; set; }
    public long LastOnline { get; set; }
    public int Ticket { get; set; }
    public long[] SpecialCards { get; set; } = new long[3];
    public List<UserTutorial> Tutorials { get; set; } = [new()];
    public NotificationPreference Notifications { get; set; } = new();
    public List<int> FavoriteGifts { get; set; } = [];
    public bool HasReviewed { get; set; }
    public bool HasAcceptedRules { get; set; }
    public long LeagueEnds { get; set; }

    /// <summary>Chips that have left the balance for rounds that go on without the player. If the server stops first, they come back.</summary>
    public long LeftInPlay { get; set; }

    /// <summary>By network, the digest of the credential; for mail the address.</summary>
    public Dictionary<SN, string> Logins { get; set; } = [];

    public Password? Password { get; set; }

    /// <summary>A password that was mailed. It counts beside the own one, so that asking for it locks nobody out.</summary>
    public Password? SparePassword { get; set; }

    /// <summary>Digests of the identifiers of the devices that signed in.</summary>
    public HashSet<string> Devices { get; set; } = [];

    public BannedReason BanReason { get; set; }
    public UserStatus Status { get; set; }
    public long SuspensionEnds { get; set; }
    public long ChatBanEnds { get; set; }
    public DeleteAccountDto? Deletion { get; set; }
    public long DeletionDue { get; set; }

    /// <summary>The features' states by name; each is plain JSON until it is first used.</summary>
    public Dictionary<string, object> States { get; set; } = [];

    [JsonIgnore] public Session? Session { get; set; }
    [JsonIgnore] public Accounts? Keeper { get; set; }

    public string Id => Info.UserId;

    /// <summary>
    /// A feature's state, new at first. What is changed in it is saved with this step, so ask for it anew in each. Only members with a setter are stored.
    /// </summary>
    public T State<T>() where T : class, new()
    {
        Keeper?.Save(this);
        return Peek<T>() ?? (T)(States[StateKey<T>.Name] = new T());
    }

    /// <summary>The state if there is one, only to be read: for looking through many accounts.</summary>
    public T? Peek<T>() where T : class
    {
        var state = States.GetValueOrDefault(StateKey<T>.Name);
        if (state is not JsonElement stored) return (T?)state;
        if (Json.TryRead<T>(stored.GetRawText(), out var read, out var failure)) return (T)(States[StateKey<T>.Name] = read!);
        Keeper?.SetAside(this, StateKey<T>.Name, stored.GetRawText(), failure);
        return null;
    }

    /// <summary>Takes over all that is stored of another, and stays the object that sessions and seats know.</summary>
    public void Become(Account other)
    {
        foreach (var member in Json.Hub.GetTypeInfo(typeof(Account)).Properties) member.Set?.Invoke(this, member.Get!(other));
    }

    /// <summary>Sends a message if the player is online.</summary>
    public void Push(string name) => Session?.Push(name);

    public void Push(string name, object? argument) => Session?.Push(name, argument);
}
