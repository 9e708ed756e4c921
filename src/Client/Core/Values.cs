namespace Vell.Client;

/// <summary>The state of the run: what the servers told us, and a few local values. Main thread only.</summary>
public static partial class Values
{
    public const string OfferShowSequenceKey = "GetOffer";
    public const string PurchasesProcessKey = "PurchasesProcess";

    static PlayerSettings _playerSettings = Audio.Follow(new());

    static Values() => MyInfo = new();

    public static CurrentUserInfo MyInfo
    {
        get;
        set
        {
            field?.AmountChanged -= AnnounceAmount;
            (field = value).AmountChanged += AnnounceAmount;
        }
    }

    public static BonusStateResponse BonusState { get; set; } = new();

    /// <summary>Its sound and music switches take effect as it is set, and whenever they are.</summary>
    public static PlayerSettings PlayerSettings
    {
        get => _playerSettings;
        set
        {
            Audio.Unfollow(_playerSettings);
            _playerSettings = Audio.Follow(value);
            (value.Sound, value.Music) = (value.Sound, value.Music);
        }
    }

    public static ChallengeInfo ChallengeInfov2 { get; set; } = new();
    public static RushInfo RushInfo { get; set; } = new();
    public static LoginOkInfo? LoginOk { get; set; }
    public static TableState? TableState { get; set; }
    public static AlbumUser? AlbumUser => BonusState.Album;

    // From the remote configuration
    public static EndPoints? EndPoints { get; set; }
    public static LobbyChipModel? LobbyChip { get; set; }
    public static VersionDto? Version { get; set; }
    public static Confg Config { get; set; } = new();
    public static bool ShowLoginScene { get; set; }

    // From the sign-in reply
    public static TokenResponse? TokenResponse { get; set; }
    public static GameSettings? GameSettings { get; set; }
    public static GameSettings SettingsOrDefaults => GameSettings ?? new();
    public static List<Product>? Products { get; set; }
    public static List<SideProduct> SideProducts { get; set; } = [];
    public static List<Emoji> Emojis { get; set; } = [];
    public static List<string> FavoriteEmojis { get; set; } = [];
    public static List<ItemModel> Items { get; set; } = [];
    public static Album? Album { get; set; }
    public static Dictionary<PokerMode, List<string>> Dealers { get; set; } = [];

    /// <summary>The table to join after the move to a friend's server; 0 for none.</summary>
    public static int JoinRoomId { get; set; }
    public static string? JoinRoomPwd { get; set; }
    /// <summary>The Unix second from which the player may start the next vote kick.</summary>
    public static long NextVoteKick { get; set; }
    public static List<OfferShowSequence> OfferShowSequence { get; set; } = [];

    public static IReadOnlyList<long> BetCount { get; } = [1, 2, 3, 4, 5, 10];
    public static IReadOnlyList<string> GroupNames => HouseRules.GroupNames;

    internal static void Reset()
    {
        (MyInfo, BonusState, _playerSettings, ChallengeInfov2, RushInfo, Config, Counts) = (new(), new(), Audio.Follow(new()), new(), new(), new(), new());
        (LoginOk, TableState, EndPoints, LobbyChip, Version, TokenResponse, GameSettings, Products, Album, JoinRoomPwd) =
            (null, null, null, null, null, null, null, null, null, null);
        (SideProducts, Emojis, FavoriteEmojis, Items, Dealers, OfferShowSequence) = ([], [], [], [], [], []);
        (ShowLoginScene, JoinRoomId, NextVoteKick) = (false, 0, 0);
        ChatPublicUnread = ChatPrivateUnread = InboxGiftsCount = InboxBonusCount = InvitesCount = CollectableAchievement = OnlineFriendCount = 0;
    }

    static void AnnounceAmount() => VellEventHandler.OnAmountChanged?.Invoke();
}
