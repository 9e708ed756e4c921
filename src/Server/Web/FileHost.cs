/*
 * Serves pictures and content files over HTTP. A picture is first sought among the uploads, by
 * path and query, and only then on disk. A content request is cut down to its file name, and is
 * refused while the world's switches name a failing label that the file has. Whatever comes from
 * disk goes through one routine, which maps a name to a file below its folder and answers 404
 * where there is none.
 */
using System.Text.Json;
using Microsoft.AspNetCore.Http;

namespace Vell.Server;

/// <summary>The picture host and the content host. Their files are public: no signature, no token.</summary>
sealed class FileHost(World world, string contentFolder)
{
    public const string Pictures = "/pictures", Content = "/content";

    const string Catalogue = "catalogue.json";

    static readonly string PictureFolder = Path.Combine(AppContext.BaseDirectory, "pictures");

    /// <summary>The paths on the picture host, such as "/dealers/1f935.webp", of all pictures under a folder.</summary>
    public static string[] PicturesIn(string folder) => [.. Directory.GetFiles(Path.Combine(PictureFolder, folder), "*.webp", SearchOption.AllDirectories)
        .Select(file => file[PictureFolder.Length..].Replace('\\', '/')).Order(StringComparer.Ordinal)];

    public Task SendPicture(HttpContext context)
    {
        // The prefix is cut by length, without comparing it, so only paths that begin with
        // Pictures may be routed here.
        var path = context.Request.Path.Value![Pictures.Length..];
        return world.Get<PictureUploads>().Find(path, context.Request.QueryString.Value) is { } png
            ? TypedResults.Bytes(png, "image/png").ExecuteAsync(context)
            : Send(context, PictureFolder, path, "image/webp");
    }

    /// <summary>The content is one flat folder, whatever platform the address names.</summary>
    public Task SendContent(HttpContext context)
    {
        var name = context.Request.Path.Value!.Split('/')[^1];
        // The switch is read inside a step, under the world's lock; the file is sent after the
        // step has ended.
        return world.Run(() => world.Switches.FailingLabel) is { } label && HasLabel(name, label)
            ? context.Refuse(StatusCodes.Status503ServiceUnavailable)
            : Send(context, contentFolder, name, "application/octet-stream");
    }

    static Task Send(HttpContext context, string folder, string name, string type)
    {
        // The closing separator keeps siblings out: without it, /srv/content would also match
        // /srv/content-old. GetFullPath resolves ".." before the comparison, so a name that climbs
        // out of the root ends in 404.
        var root = Path.TrimEndingDirectorySeparator(Path.GetFullPath(folder)) + Path.DirectorySeparatorChar;
        var file = Path.GetFullPath(Path.Join(root, name));
        return file.StartsWith(root, StringComparison.Ordinal) && File.Exists(file)
            ? TypedResults.PhysicalFile(file, type, enableRangeProcessing: true).ExecuteAsync(context)
            : context.Refuse(StatusCodes.Status404NotFound);
    }

    bool HasLabel(string name, string label)
    {
        if (name == Catalogue) return label == Catalogue;
        // A file is matched by its name without extension: ab12.bundle belongs to the item whose
        // Digest is ab12.
        using var catalogue = JsonDocument.Parse(File.ReadAllBytes(Path.Combine(contentFolder, Catalogue)));
        return catalogue.RootElement.EnumerateArray().Any(item => item.GetProperty("Digest").ValueEquals(Path.GetFileNameWithoutExtension(name))
            && item.GetProperty("Labels").EnumerateArray().Any(itsLabel => itsLabel.ValueEquals(label)));
    }
}
