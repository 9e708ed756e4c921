namespace Vell.Client;

public static partial class Master
{
    /// <summary>Where the login screen would come at the start, the player signs in as a guest.</summary>
    public static bool PrefersGuest { get; set; }

    public static void LoginControl()
    {
        if (HasLogin() || PrefersGuest) GuestLogin();
        else LoadScene("Login");
    }

    public static void StartGuestLogin() => Loader.Toggle(true, GuestLogin);

    public static void GuestLogin()
    {
        var guest = new OauthInfo { Sn = SN.GuestAndroid, Key = GetUniqueId(), Version = Settings.Version, Ts = Use.GetTime, DeviceInfo = new() };
        Api.User.Oauth(guest, reply =>
        {
            SetTokenData(reply);
            Connection.Connect();
            LocalSettings.Set("entryChoice", (int)guest.Sn);
        }, () => Viewers.ErrorBox.Show(ErrorMessageCode.LoginFailCheckConnection, reLogin: true));
    }

    /// <summary>A catalogue that the reply leaves out stays as it is known.</summary>
    public static void SetTokenData(TokenResponse reply)
    {
        Secrets.Add(reply.Token);
        Values.TokenResponse = reply;
        Values.GameSettings = reply.Settings ?? Values.GameSettings;
        if (reply.Products is { } products) Values.Products = OnSale(products);
        Values.SideProducts = reply.SideProducts ?? Values.SideProducts;
        Values.Emojis = reply.Emojis ?? Values.Emojis;
        Values.FavoriteEmojis = reply.FavoriteEmojis ?? [];
        Values.Items = reply.Items ?? Values.Items;
        Values.Album = reply.Album ?? Values.Album;
        Values.Dealers = reply.Dealers ?? Values.Dealers;
    }

    static List<Product> OnSale(List<Product> products)
    {
        List<Product> kept = [.. products.Where(product => product.Enable || product.Type == ProductType.Lottery)
            .OrderByDescending(product => product.Type == ProductType.Chip).ThenByDescending(product => product.GetValue())];
        foreach (var product in kept) product.LocalizedPriceText = FormattableString.Invariant($"USD {product.Price}");
        return kept;
    }
}
