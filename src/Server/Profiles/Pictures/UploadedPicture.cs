namespace Vell.Server;

/// <summary>A player's last upload, under the player's id. It lies apart from the account, which is written far more often.</summary>
sealed class UploadedPicture
{
    public byte[] Png { get; set; } = [];
}
