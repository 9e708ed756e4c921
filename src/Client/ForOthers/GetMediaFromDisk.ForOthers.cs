namespace Vell.Client;

// Nothing in the game itself uses this: it is there for callers from outside.
public sealed partial class GetMediaFromDisk
{
    const string DataUrlPrefix = "data:image/png;base64,";

    /// <param name="text">Width, height and a data address, joined by "|". The size is taken from the picture itself.</param>
    public void ReceiveImage(string text)
    {
        if (text.Split('|') is [_, _, var address] && address.StartsWith(DataUrlPrefix, StringComparison.Ordinal))
            Read(() => new MemoryStream(Convert.FromBase64String(address[DataUrlPrefix.Length..])));
        else
            profileEditPage.ShowError(Localization.Text("UserProfile/ImageTypeError"));
    }
}
