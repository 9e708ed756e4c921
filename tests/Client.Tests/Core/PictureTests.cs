using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using SkiaSharp;

namespace Vell.Client.Tests;

public sealed class PictureTests : CoreTest
{
    readonly WebApplication _host;
    readonly string _folder = Guid.NewGuid().ToString("N");
    int _requests;
    bool _down;

    public PictureTests()
    {
        var builder = WebApplication.CreateEmptyBuilder(new());
        builder.WebHost.UseKestrelCore().UseUrls("http://127.0.0.1:0");
        _host = builder.Build();
        _host.Run(Serve);
        Task.Run(() => _host.StartAsync()).Wait();
        Values.EndPoints = new() { Zelbrit = $"{_host.Urls.First()}/{_folder}" };
        Values.Config.PictureCache = true;
    }

    public override void Dispose()
    {
        Task.Run(() => _host.DisposeAsync().AsTask()).Wait();
        base.Dispose();
    }

    [AvaloniaFact]
    public async Task ALatePictureIsCachedButNotShownInAReusedRow()
    {
        var row = new RawImageValue();
        Use.Download(row, "/10");
        await Download(row, "/20");
        await Download(new RawImageValue(), "/10");
        Assert.Equal(20, row.Source!.Size.Width);

        RemotePictures.Reset();
        _down = true;
        await Download(row, "/10");
        Assert.Equal((10, 2), (row.Source!.Size.Width, _requests));
    }

    [AvaloniaFact]
    public async Task AFailedPictureComesWhenAskedForAgainAndADamagedCacheFileIsReplaced()
    {
        var row = new RawImageValue();
        _down = true;
        await Download(row, "/10");
        Assert.NotEqual(10, row.Source?.Size.Width);

        _down = false;
        var cached = Path.Combine(Directory.CreateDirectory(RemotePictures.Folder).FullName, Use.ToMd5(Values.EndPoints!.Zelbrit + "/10"));
        File.WriteAllText(cached, "damaged");
        await Download(row, "/10");
        Assert.Equal(10, row.Source!.Size.Width);
        Assert.Equal("Picture Read", Assert.Single(Reports).condition);
        Assert.Equal(10, SKBitmap.DecodeBounds(cached).Width);
    }

    [AvaloniaTheory]
    [InlineData(3000, 2048)]
    [InlineData(4200, null)]
    public async Task HugePicturesAreShrunkOrRefused(int side, int? shown)
    {
        var view = new SpriteView();
        await Download(view, $"/{side}");
        Assert.Equal(shown, view.Source?.Size.Width);
    }

    static async Task Download(Control target, string picture)
    {
        var done = false;
        Use.Download(target, picture, done: () => done = true);
        for (var end = DateTime.UtcNow.AddSeconds(20); !done; await Task.Yield())
        {
            Assert.True(DateTime.UtcNow < end, "No answer");
            Clock.Step();
        }
    }

    /// <summary>"/20" is a square of 20 pixels.</summary>
    Task Serve(HttpContext call)
    {
        Interlocked.Increment(ref _requests);
        if (_down) return Task.FromResult(call.Response.StatusCode = 503);
        var side = int.Parse(Path.GetFileName(call.Request.Path.Value)!);
        using var pixels = new SKBitmap(side, side, SKColorType.Gray8, SKAlphaType.Opaque);
        pixels.Erase(SKColors.White);
        return call.Response.Body.WriteAsync(pixels.Encode(SKEncodedImageFormat.Png, 100).ToArray()).AsTask();
    }
}
