/*
 * Runs the content delivery against an in-memory host and a real cache folder, covering updates,
 * downloads, resuming, damaged files and shared assets. The nested Host stands in for the network:
 * it stores files under their digest, publishes a catalogue and notes the byte from which each
 * request starts. Updated() opens a delivery and adopts the host's current catalogue, and Done()
 * steps the clock until a handle completes. Several deliveries opened on the same folder act as
 * successive runs of the program, so the cache and the host are the state that carries over.
 */
using System.Collections.Concurrent;
using System.Net;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

namespace Vell.Stage.Tests;

public sealed class ContentDeliveryTests : SteppedTest, IDisposable
{
    /// <summary>
    /// Twenty bytes long in UTF-8; the sizes and offsets below depend on it.
    /// </summary>
    const string Rules = "the higher hand wins";

    readonly string _cache = Directory.CreateTempSubdirectory("vell-").FullName;
    readonly Host _host = new();

    public ContentDeliveryTests() => _host.Offer(("rules", Rules), ("greeting", "good luck"));

    void IDisposable.Dispose()
    {
        Directory.Delete(_cache, recursive: true);
        // This calls the inherited method and not itself, since an explicit interface
        // implementation cannot be reached by its plain name.
        Dispose();
    }

    [AvaloniaFact]
    public void A_label_is_fetched_once_and_then_serves_without_the_host()
    {
        var content = Updated();
        // The label covers both texts and the key names one of them again, yet it counts once: 20
        // + 9 = 29 bytes.
        Assert.Equal(29, content.DownloadSize("Texts", "rules"));
        // Both are started before either is waited for, so the load has to join the running
        // download. The three requests are the catalogue and one for each file.
        var (download, load) = (content.Download("Texts"), content.Load<ContentText>("rules"));
        Assert.Equal((1, Rules), (Done(download).Fraction, Done(load).Result!.Text));
        Assert.Equal(3, _host.Requests.Count);
        Assert.Null(Done(content.CheckForUpdate()).Result);

        _host.Files.Clear();
        // A second delivery on the same folder is like a restart. With the host empty the check
        // fails with 404, but the cached catalogue and files still serve.
        var nextRun = Open();
        Assert.Equal(404, Assert.IsType<ContentHostException>(Done(nextRun.CheckForUpdate()).Error).Result.ResponseCode);
        Assert.Equal(["rules", "greeting"], Done(nextRun.LoadAll<ContentText>("Texts")).Result!.Select(text => text.Name));
    }

    [AvaloniaFact]
    public void An_update_fetches_what_changed_and_clears_out_the_old()
    {
        Done(Updated().Download("Texts"));
        _host.Offer(("rules", Rules), ("greeting", "hi"));
        var content = Updated();
        // Only the new greeting, "hi", is missing; the rules keep their digest and so their file.
        // The old greeting's file is gone before anything new is downloaded, which leaves one.
        Assert.Equal(2, content.DownloadSize("Texts"));
        Assert.Single(Directory.GetFiles(_cache, "*.bin"));
    }

    /// <summary>
    /// A leftover of 8 bytes makes the request start at 8. A host without ranges sends the whole
    /// file, which must replace the leftover and not be added to it. Wrong bytes show only when the
    /// file is complete, so a second request starts at 0; a leftover longer than the file is
    /// dropped at once.
    /// </summary>
    [AvaloniaTheory]
    [InlineData("the high", true, new long[] { 8 })]
    [InlineData("the high", false, new long[] { 8 })]
    [InlineData("rubbish!", true, new long[] { 8, 0 })]
    [InlineData("rubbish that is longer than the file", true, new long[] { 0 })]
    public void A_broken_off_download_goes_on_where_it_can(string left, bool hostKnowsRanges, long[] askedFrom)
    {
        var content = Updated();
        _host.KnowsRanges = hostKnowsRanges;
        File.WriteAllText(Path.Combine(_cache, content.Find("rules")[0].Digest + ".part"), left);
        Assert.Equal(Rules, Done(content.Load<ContentText>("rules")).Result!.Text);
        // Skips the catalogue request that Updated() made.
        Assert.Equal(askedFrom, _host.Requests.Skip(1));
    }

    [AvaloniaTheory]
    [InlineData("the lower hand wins!")]
    [InlineData("the higher hand wins, and then some")]
    public void A_wrong_file_is_never_accepted_and_a_damaged_one_is_fetched_again(string wrong)
    {
        var content = Updated();
        var file = content.Find("rules")[0].Digest + ".bin";
        _host.Files[file] = Encoding.UTF8.GetBytes(wrong);
        // After the failure the full 20 bytes are still to be fetched, so nothing of the wrong
        // file counts as downloaded.
        Assert.Equal((ContentStatus.Failed, 20), (Done(content.Load<ContentText>("rules")).Status, content.DownloadSize("rules")));

        _host.Files[file] = Encoding.UTF8.GetBytes(Rules);
        File.WriteAllText(Path.Combine(_cache, file), wrong);
        Assert.Equal(Rules, Done(content.Load<ContentText>("rules")).Result!.Text);
    }

    [AvaloniaFact]
    public void Handles_share_an_asset_until_the_last_is_released()
    {
        var content = Updated();
        var (first, second) = (Done(content.Load<ContentText>("rules")), Done(content.Load<ContentText>("rules")));
        var asset = first.Result;
        first.Release();
        // A second release of the same handle must do nothing; if it counted, it would use up the
        // hold that belongs to the second handle.
        first.Release();
        var third = Done(content.Load<ContentText>("rules"));
        Assert.Null(first.Result);
        Assert.Same(asset, third.Result);
        Assert.Same(asset, content.LoadNow<ContentText>("rules"));

        second.Release();
        third.Release();
        // With the loading handles released the asset is made anew. LoadNow was not paired with a
        // release, so it does not keep the asset alive.
        Assert.NotSame(asset, Done(content.Load<ContentText>("rules")).Result);
        Assert.IsType<KeyNotFoundException>(Done(content.Load<ContentText>("nothing")).Error);
    }

    [AvaloniaFact]
    public void A_catalogue_cannot_name_a_file_outside_the_cache()
    {
        // The padding brings the name to 64 characters, the length of a SHA-256 digest in hex, so
        // checking the length alone would let it through.
        _host.Files[ContentItem.CatalogueFile] = JsonSerializer.SerializeToUtf8Bytes(new[] { new ContentItem("key", "../".PadRight(64, 'a'), 1, [], []) });
        Assert.IsType<InvalidDataException>(Done(Open().CheckForUpdate()).Error);
    }

    /// <summary>
    /// Handles complete while the clock is stepped, so merely waiting would not end. It gives up
    /// after a minute, and a completed handle may still have failed.
    /// </summary>
    static T Done<T>(T handle) where T : ContentHandle
    {
        Assert.True(SpinWait.SpinUntil(() =>
        {
            Clock.Step();
            return handle.IsCompleted;
        }, TimeSpan.FromMinutes(1)));
        return handle;
    }

    ContentDelivery Open() => new(_cache, new ContentHost(new HttpClient(_host), file => "http://host/" + file));

    ContentDelivery Updated()
    {
        var content = Open();
        // The check gives null when the host has nothing new, so this works only while the host's
        // catalogue differs from the cached one.
        Assert.True(Done(content.Update(Done(content.CheckForUpdate()).Result!)).Succeeded);
        return content;
    }

    sealed class Host : HttpMessageHandler
    {
        public Dictionary<string, byte[]> Files { get; } = [];
        public bool KnowsRanges { get; set; } = true;

        /// <summary>From which byte each request asked.</summary>
        public ConcurrentQueue<long> Requests { get; } = [];

        /// <summary>
        /// Storing each text also adds its file. Earlier files stay on the host, and only the
        /// catalogue is replaced.
        /// </summary>
        public void Offer(params (string Key, string Text)[] texts) =>
            Files[ContentItem.CatalogueFile] = JsonSerializer.SerializeToUtf8Bytes(Array.ConvertAll(texts, Store));

        ContentItem Store((string Key, string Text) text)
        {
            var bytes = Encoding.UTF8.GetBytes(text.Text);
            var digest = Convert.ToHexStringLower(SHA256.HashData(bytes));
            Files[digest + ContentItem.Extension] = bytes;
            return new ContentItem(text.Key, digest, bytes.Length, ["Texts"], []);
        }

        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken)
        {
            // A request without a range counts as starting at 0. From 8 with ranges, a file of 20
            // bytes gives 206 and the last 12; without ranges it gives 200 and all 20.
            var from = (int)(request.Headers.Range?.Ranges.First().From ?? 0);
            Requests.Enqueue(from);
            var partial = from > 0 && KnowsRanges;
            var status = partial ? HttpStatusCode.PartialContent : HttpStatusCode.OK;
            return Task.FromResult(Files.TryGetValue(request.RequestUri!.Segments[^1], out var file)
                ? new HttpResponseMessage(status) { Content = new ByteArrayContent(partial ? file[from..] : file) }
                : new HttpResponseMessage(HttpStatusCode.NotFound));
        }
    }
}
