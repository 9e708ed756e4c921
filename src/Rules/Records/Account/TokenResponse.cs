namespace Vell.Rules;

/// <summary>The reply to a sign-in. A catalogue that it leaves out stays as the client knows it.</summary>
public sealed class TokenResponse
{
    public LoginResultCode Success { get; set; }
    public string? Token { get; set; }
    public string? Error { get; set; }
    public string? UpdateUrl { get; set; }
    public List<ServerForClient> Servers { get; set; } = [];
    public GameSettings? Settings { get; set; }
    public BannedResult? BannedResult { get; set; }
    public List<Product>? Products { get; set; }
    public List<Emoji>? Emojis { get; set; }
    public List<string>? FavoriteEmojis { get; set; }
    public List<SideProduct>? SideProducts { get; set; }
    public long FirstLogin { get; set; }
    public long FirstSocial { get; set; }
    public long VellGift { get; set; }
    public List<ItemModel>? Items { get; set; }
    public Album? Album { get; set; }

    /// <summary>The dealers' pictures; those of <see cref="PokerMode.Any"/> serve the modes that have none.</summary>
    public Dictionary<PokerMode, List<string>>? Dealers { get; set; }
}
