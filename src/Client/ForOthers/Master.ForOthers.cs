/*
 * Gives outside callers the cache folders, the details of the last purchase and entry points for
 * signing in. The three Last properties share one PurchaseContext.Last, which
 * Api.Products.SendPurchase also reads and replaces.
 */
namespace Vell.Client;

// These are there for callers from outside: the game itself uses only CacheTemp.
public static partial class Master
{
    public static string CachePath => DataFolder.PathOf("files");
    public static string ProfilePicturePath => RemotePictures.Folder;
    public static string CacheTemp => Path.Combine(CachePath, "temp");

    public static Loader Loader => Values.Scripts.Loader;

    /// <summary>
    /// The setter stores a changed copy, so the other details are kept and a context taken earlier
    /// does not change. The two properties below work the same way.
    /// </summary>
    public static string? LastOfferId
    {
        get => PurchaseContext.Last.OfferId;
        set => PurchaseContext.Last = PurchaseContext.Last with { OfferId = value };
    }

    public static string? LastOfferScheduleId
    {
        get => PurchaseContext.Last.ScheduleId;
        set => PurchaseContext.Last = PurchaseContext.Last with { ScheduleId = value };
    }

    public static string? LastGiftChipUserId
    {
        get => PurchaseContext.Last.ToUserId;
        set => PurchaseContext.Last = PurchaseContext.Last with { ToUserId = value };
    }

    /// <summary>The country of the player's language.</summary>
    public static string GetLangFlag() => Values.PlayerSettings.Language?.Split('-') is [_, var country, ..] ? country : "us";

    /// <summary>
    /// The stored Apple id is read inside the callback given to Toggle, so it is the value at the
    /// time the callback runs.
    /// </summary>
    public static void StartAppleLogin(bool isMigrate) =>
        Values.Scripts.Loader.Toggle(true, () => Send(new() { Sn = SN.Apple, Key = CredentialStore.Get(AppleUserId) }, isMigrate));

    public static void DeleteAppleCredentials()
    {
        CredentialStore.Delete(AppleUserId);
        CredentialStore.Delete(AppleIdentityKey);
        LocalSettings.Delete(EntryChoice);
    }

    /// <summary>For a host that has obtained the token outside the game.</summary>
    public static void SignInWithGoogleForWebGL(string token)
    {
        // Stored before the sign-in starts, so the token is kept whatever its outcome.
        CredentialStore.Set(EntryToken, token);
        SignInWithGoogleWithToken(token);
    }

    public static void SignInWithGoogleForWebGLFail() => LoginFail(isMigrate: false);
}
