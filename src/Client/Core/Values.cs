/*
 * Holds the shared state in two lifetimes. Properties that go through Mine live in the Player
 * record that AccountState hands out, while the others are static and last until Reset or the next
 * assignment. Most are plain storage, but the setters of MyInfo and PlayerSettings also move a
 * subscription from the old object to the new one. Replace those two through their properties, or
 * changes in the new object go unheard.
 */
namespace Vell.Client;

/// <summary>The state of the run: what the servers told us, and a few local values. Main thread only.</summary>
public static partial class Values
{
    public const string OfferShowSequenceKey = "GetOffer";
    public const string PurchasesProcessKey = "PurchasesProcess";

    static PlayerSettings _playerSettings = Audio.Follow(new());

    public static CurrentUserInfo MyInfo
    {
        // The first read creates the info through the setter, not by filling the field, so that
        // this object's amount changes are announced as well.
        get => Mine.MyInfo ?? (MyInfo = new());
        set
        {
            // Unhooking the old object keeps its late changes from being announced, and setting
            // the same object twice still leaves one subscription.
            Mine.MyInfo?.AmountChanged -= AnnounceAmount;
            (Mine.MyInfo = value).AmountChanged += AnnounceAmount;
        }
    }

    public static BonusStateResponse BonusState { get => Mine.BonusState; set => Mine.BonusState = value; }

    /// <summary>Its sound and music switches take effect as it is set, and whenever they are.</summary>
    public static PlayerSettings PlayerSettings
    {
        get => _playerSettings;
        set
        {
            Audio.Unfollow(_playerSettings);
            // Following has to come before the self-assignment below. That one looks idle, but it
            // runs both setters, so the switches take effect at once.
            _playerSettings = Audio.Follow(value);
            (value.Sound, value.Music) = (value.Sound, value.Music);
        }
    }

    public static ChallengeInfo ChallengeInfov2 { get => Mine.ChallengeInfov2; set => Mine.ChallengeInfov2 = value; }
    public static RushInfo RushInfo { get => Mine.RushInfo; set => Mine.RushInfo = value; }
    public static LoginOkInfo? LoginOk { get => Mine.LoginOk; set => Mine.LoginOk = value; }
    public static TableState? TableState { get => Mine.TableState; set => Mine.TableState = value; }
    public static AlbumUser? AlbumUser => BonusState.Album;

    // From the remote configuration
    public static EndPoints? EndPoints { get; set; }
    public static LobbyChipModel? LobbyChip { get; set; }
    public static VersionDto? Version { get; set; }
    public static Confg Config { get; set; } = new();
    public static bool ShowLoginScene { get; set; }

    // From the sign-in reply
    public static TokenResponse? TokenResponse { get => Mine.TokenResponse; set => Mine.TokenResponse = value; }
    public static GameSettings? GameSettings { get; set; }
    /// <summary>
    /// Until settings arrive, each read makes a new default object, so anything written to it is
    /// lost. Use it for reading only.
    /// </summary>
    public static GameSettings SettingsOrDefaults => GameSettings ?? new();
    public static List<Product>? Products { get; set; }
    public static List<SideProduct> SideProducts { get; set; } = [];
    public static List<Emoji> Emojis { get; set; } = [];
    public static List<string> FavoriteEmojis { get => Mine.FavoriteEmojis; set => Mine.FavoriteEmojis = value; }
    public static List<ItemModel> Items { get; set; } = [];
    public static Album? Album { get; set; }
    public static Dictionary<PokerMode, List<string>> Dealers { get; set; } = [];

    /// <summary>The table to join after the move to a friend's server; 0 for none.</summary>
    public static int JoinRoomId { get => Mine.JoinRoomId; set => Mine.JoinRoomId = value; }
    public static string? JoinRoomPwd { get => Mine.JoinRoomPwd; set => Mine.JoinRoomPwd = value; }
    /// <summary>The Unix second from which the player may start the next vote kick.</summary>
    public static long NextVoteKick { get => Mine.NextVoteKick; set => Mine.NextVoteKick = value; }
    /// <summary>
    /// SetSpecialOffers rebuilds this from the stored list and the live offers, then writes it back
    /// under OfferShowSequenceKey.
    /// </summary>
    public static List<OfferShowSequence> OfferShowSequence { get; set; } = [];

    public static IReadOnlyList<long> BetCount { get; } = [1, 2, 3, 4, 5, 10];
    public static IReadOnlyList<string> GroupNames => HouseRules.GroupNames;

    /// <summary>
    /// Looked up at each access and not kept, so the properties above follow the record that
    /// AccountState gives at that moment.
    /// </summary>
    static Player Mine => AccountState.Of<Player>();

    /// <summary>
    /// Leaves the Player record alone and puts back static values only. A static value added to
    /// this class outlives the reset unless it gets a line here.
    /// </summary>
    internal static void Reset()
    {
        _playerSettings = Audio.Follow(new());
        Config = new();
        // This goes through the setter, so the registered texts are rewritten as well.
        Counts = new();
        ShowLoginScene = false;
        EndPoints = null;
        LobbyChip = null;
        Version = null;
        GameSettings = null;
        Products = null;
        Album = null;
        SideProducts = [];
        Emojis = [];
        Items = [];
        Dealers = [];
        OfferShowSequence = [];
    }

    /// <summary>
    /// Runs for each AmountChanged of the current info, and tells the handler's listeners before
    /// Purse.
    /// </summary>
    internal static void AnnounceAmount()
    {
        VellEventHandler.OnAmountChanged?.Invoke();
        Purse.Announce();
    }

    /// <summary>What ends with the account.</summary>
    sealed class Player
    {
        public CurrentUserInfo? MyInfo;
        public BonusStateResponse BonusState = new();
        public ChallengeInfo ChallengeInfov2 = new();
        public RushInfo RushInfo = new();
        public LoginOkInfo? LoginOk;
        public TableState? TableState;
        public TokenResponse? TokenResponse;
        public List<string> FavoriteEmojis = [];
        public int JoinRoomId;
        public string? JoinRoomPwd;
        public long NextVoteKick;
        /// <summary>
        /// Fields, because Count fills them through an out parameter, which cannot take a property.
        /// </summary>
        public int ChatPublicUnread, ChatPrivateUnread, InboxGiftsCount, InboxBonusCount, InvitesCount, CollectableAchievement, OnlineFriendCount;
    }
}
