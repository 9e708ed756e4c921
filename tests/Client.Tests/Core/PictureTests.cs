/*
 * Runs picture downloads against a loopback HTTP server that draws a white square as wide as the
 * number in the request path, so the width of a shown picture tells which address it came from.
 * The constructor must point the endpoint at that server and switch the cache on before a test
 * downloads anything. The tests steer the server through _down and read its request count from
 * _requests.
 */
using Microsoft.AspNetCore.Http;
using SkiaSharp;

namespace Vell.Client.Tests;

public sealed class PictureTests : CoreTest
{
    readonly LoopbackHost _host;
    /// <summary>
    /// A fresh folder name gives each test instance its own addresses. Cache files are named after
    /// the address, so pictures left by an earlier run are not found.
    /// </summary>
    readonly string _folder = Guid.NewGuid().ToString("N");
    int _requests;
    bool _down;

    public PictureTests()
    {
        _host = new(Serve);
        Values.EndPoints = new() { Zelbrit = $"{_host.Url}/{_folder}" };
        Values.Config.PictureCache = true;
    }

    public override void Dispose()
    {
        _host.Dispose();
        base.Dispose();
    }

    [AvaloniaFact]
    public void A_late_picture_is_cached_but_not_shown_in_a_reused_row()
    {
        var row = new RawImageValue();
        // Not awaited on purpose: the row is reused for "/20" while "/10" is still on its way.
        Use.Download(row, "/10");
        Download(row, "/20");
        Download(new RawImageValue(), "/10");
        Assert.Equal(20, row.Source!.Size.Width);

        RemotePictures.Reset();
        _down = true;
        Download(row, "/10");
        // With the memory cache reset and the server down, width 10 can come from disk alone. The
        // count stays at 2, so both early requests for "/10" shared one call.
        Assert.Equal((10, 2), (row.Source!.Size.Width, _requests));
    }

    [AvaloniaFact]
    public void A_failed_picture_comes_when_asked_for_again_and_a_damaged_cache_file_is_replaced()
    {
        var row = new RawImageValue();
        _down = true;
        Download(row, "/10");
        Assert.NotEqual(10, row.Source?.Size.Width);

        _down = false;
        var cached = Path.Combine(Directory.CreateDirectory(RemotePictures.Folder).FullName, Use.ToMd5(Values.EndPoints!.Zelbrit + "/10"));
        File.WriteAllText(cached, "damaged");
        Download(row, "/10");
        Assert.Equal(10, row.Source!.Size.Width);
        Assert.Equal("Picture Read", Assert.Single(Reports).condition);
        Assert.Equal(10, SKBitmap.DecodeBounds(cached).Width);
    }

    [AvaloniaTheory]
    [InlineData(3000, 2048)]
    [InlineData(4200, null)]
    public void Huge_pictures_are_shrunk_or_refused(int side, int? shown)
    {
        var view = new SpriteView();
        Download(view, $"/{side}");
        Assert.Equal(shown, view.Source?.Size.Width);
    }

    static void Download(Control target, string picture)
    {
        var done = false;
        Use.Download(target, picture, done: () => done = true);
        StepUntil(() => done);
    }

    /// <summary>"/20" is a square of 20 pixels.</summary>
    Task Serve(HttpContext call)
    {
        // Requests may be served on several threads at once, so a plain increment could lose a
        // count.
        Interlocked.Increment(ref _requests);
        if (_down) return Task.FromResult(call.Response.StatusCode = 503);
        var side = int.Parse(Path.GetFileName(call.Request.Path.Value)!);
        using var pixels = new SKBitmap(side, side, SKColorType.Gray8, SKAlphaType.Opaque);
        pixels.Erase(SKColors.White);
        return call.Response.Body.WriteAsync(pixels.Encode(SKEncodedImageFormat.Png, 100).ToArray()).AsTask();
    }
}
