/*
 * Times the loading of all content from a server in this same process, twice with one cache
 * folder: empty at first, then filled. No display loop runs, so this thread steps the clock itself
 * until the manager is no longer busy. The sign-in callback prints the first milestone, the end of
 * the loop the second. At the end the pixels of the atlases are added up.
 */
using System.Diagnostics;
using Vell.Client;
using Vell.Server;
using Vell.Stage;

namespace Vell.Bench;

static class ContentBenchmarks
{
    /// <summary>The start-up chain against the local server.</summary>
    [Benchmark("content: loaded from the local server")]
    static void Content()
    {
        var server = Task.Run(() => LocalServer.StartAsync(new() { DataFolder = null })).Result;
        var cache = Directory.CreateTempSubdirectory("vell-");
        App.WithoutDisplay().SetupWithoutStarting();
        // This thread blocks in the loop below, so awaits must not come back to it through a
        // context; without one they continue on the thread pool.
        SynchronizationContext.SetSynchronizationContext(null);
        Clock.Reset();
        foreach (var run in new[] { "first run", "warm cache" })
        {
            // The manager starts over in each run while the cache folder stays, which is what sets
            // the second run apart.
            AManager.Reset();
            (AManager.CacheFolder, Values.EndPoints) = (cache.FullName, new() { Addressables = server.Url + FileHost.Content });
            var time = Stopwatch.StartNew();
            // Set before loading starts, so that the callback is in place whenever sign-in becomes
            // possible.
            AManager.SignIn = () =>
            {
                Figure.Print($"content ready for sign-in, {run}", $"{time.ElapsedMilliseconds} ms");
                Values.Scripts.Loader.Toggle(false); // as the first scene does, which the rest of the content waits for
            };
            AManager.LoadAddressables();
            for (; AManager.IsBusy; Thread.Sleep(1)) Clock.Step();
            Figure.Print($"all content loaded, {run}", $"{time.ElapsedMilliseconds} ms");
        }

        // Sprites of an atlas can share a bitmap; Distinct counts its pixels once.
        var pixels = AManager.Content.Catalogue!.Items.Where(item => item.Sprites.Length > 0 || item.Key.StartsWith("Flag_"))
            .Select(item => SpriteAtlasListener.Find(item.Key)).OfType<Atlas>().SelectMany(atlas => atlas.Sprites)
            .Select(sprite => sprite.Bitmap).Distinct().Sum(bitmap => bitmap.Size.Width * bitmap.Size.Height);
        // Four bytes a pixel: a bitmap of 2048 x 2048 adds 16.8 MB.
        Figure.Print("memory of the atlases that come with the start", $"{pixels * 4 / 1e6:0} MB");
        server.DisposeAsync().AsTask().Wait();
        cache.Delete(recursive: true);
    }
}
