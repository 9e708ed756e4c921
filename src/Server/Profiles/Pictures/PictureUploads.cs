using System.Security.Cryptography;
using System.Text;
using Microsoft.AspNetCore.Http;
using static Vell.Server.Operation;

namespace Vell.Server;

/// <summary>The players' pictures: the choice between them, the uploads, and the random ones that cost nothing.</summary>
sealed class PictureUploads(World world) : Feature
{
    /// <summary>Paths on the picture host.</summary>
    const string Uploads = "/uploads/", RandomPicture = "/random/500/500";

    public override IEnumerable<Operation> Operations =>
    [
        Refusable("GET /user/SetPicture/*/*", call => new PlainText(Choose(call.Account, call[0], call.Value<int>(1))), _ => new PlainText("")),
        Refusable("POST /user/PictureUpload/*", call => Upload(call.Account, call.Value<bool>(0), call.File("media")), _ => throw Refusal("Not now.")),
    ];

    /// <summary>The PNG at a path of the picture host; null for a path that is not of this feature. It takes the world's lock itself.</summary>
    public byte[]? Find(string path, string? query)
    {
        if (path == RandomPicture) return Png.Write(Landscape.Paint(SHA256.HashData(Encoding.UTF8.GetBytes(query ?? ""))));
        if (!path.StartsWith(Uploads, StringComparison.Ordinal)) return null;
        var userId = path[Uploads.Length..].Split('-')[0];
        return world.Run(() => world.Accounts.Find(userId)?.Info.UploadPicture == path ? world.Peek<UploadedPicture>(userId)?.Png : null);
    }

    public override void AddToPlayer(Account account, CurrentUserInfo player) => player.FacebookPicture = SocialPicture(account);

    public override void Forget(Account account) => world.Drop<UploadedPicture>(account.Id);

    static WebRefusal Refusal(string reason) => new(StatusCodes.Status400BadRequest, reason);

    /// <summary>The networks are stand-ins here, and so is the picture that they have of a player.</summary>
    string? SocialPicture(Account account)
    {
        if (!account.Logins.ContainsKey(SN.Facebook) && !account.Logins.ContainsKey(SN.Gmail)) return null;
        var faces = FileHost.PicturesIn("faces/anyone");
        return world.Urls[0] + FileHost.Pictures + faces[account.Since % faces.Length];
    }

    string Choose(Account account, string source, int avatar)
    {
        var picture = source switch
        {
            "Avatar" when avatar is >= 1 and <= Townsfolk.Avatars => $"avatar_{avatar}",
            "Facebook" => SocialPicture(account),
            "Upload" => account.Info.UploadPicture,
            _ => null,
        };
        if (string.IsNullOrEmpty(picture)) return "";
        account.Info.PictureUrl = picture;
        world.Get<Profiles>().Publish(account);
        return picture;
    }

    /// <summary>What is kept is written anew from the pixels, so that nothing else travels on to other players.</summary>
    bool Upload(Account account, bool isFree, byte[]? file)
    {
        var pixels = Png.Read(file) ?? throw Refusal("This is no picture of the right size.");
        if (isFree && !Landscape.IsOne(pixels)) throw Refusal("Only a random picture is free.");
        var price = isFree ? 0 : world.Settings.Config.Limits.PictureUploadGoldAmount;
        if (world.Cashier.Charge(account, gold: price) is not null) throw Refusal("The gold is not enough.");

        world.State<UploadedPicture>(account.Id).Png = Png.Write(pixels);
        // Clients cache by address, so each picture has its own.
        account.Info.PictureUrl = account.Info.UploadPicture = $"{Uploads}{account.Id}-{Use.RndmStr(8)}.png";
        world.Get<Profiles>().Publish(account);
        if (!isFree) world.Sessions.TellGold(account);
        return true;
    }
}
