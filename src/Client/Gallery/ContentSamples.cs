/*
 * Shows the content downloader while it runs and after it fails, and lays out the sprites of named
 * atlases for inspection. Panel creates a downloader and puts it into its state before returning
 * it; Sheet gathers the sprites of its atlases in the order given.
 */
using Avalonia.Controls.Primitives;
using Avalonia.Layout;

namespace Vell.Client;

static class ContentSamples
{
    [Sample("content-download")]
    static Control Download() => Panel(panel => panel.ShowProgress(3_100_000, 5_200_000));

    [Sample("content-download-season")]
    static Control Season()
    {
        Values.Config.ConceptType = ConceptType.Noel;
        AManager.SetConceptItem();
        var panel = Panel(panel => panel.ShowProgress(600_000, 5_200_000));
        // ConceptType is shared, so it is put back when the panel leaves the tree; otherwise the
        // next sample would still show the season. SetConceptItem is called again after each
        // change.
        panel.DetachedFromVisualTree += (_, _) =>
        {
            Values.Config.ConceptType = ConceptType.Default;
            AManager.SetConceptItem();
        };
        return panel;
    }

    [Sample("content-download-failed")]
    static Control Failed() => Panel(panel =>
        panel.ShowFailure(new ContentHostException(new("https://content.example/Android/catalogue.json", 503, "503 Service Unavailable"))));

    [Sample("content-label")]
    static Control Label()
    {
        // One object for each state, side by side, the first at about 43 percent.
        var (running, failed) = (new DownloadProgress(), new DownloadProgress());
        running.ShowProgress(412_000, 968_000);
        failed.ShowFailure();
        return new UniformGrid { Rows = 1, Width = 1440, Children = { running, failed } };
    }

    [Sample("content-art-ranks")]
    static Control Ranks() => Sheet(124, "LeagueItems", "Vip", "ProfileItems", "Achievement");

    [Sample("content-art-games")]
    static Control Games() => Sheet(124, "ModeMini", "Common");

    [Sample("content-art-gifts")]
    static Control Gifts() => Sheet(124, "Emo", "RoomGift", "EventGiftIcon", "Store", "AddressabbleAtlas", "RewardCenter");

    [Sample("content-art-faces")]
    static Control Faces() => Sheet(68, "Avatar", "Flag_Shield");

    static DownloaderPanel Panel(Action<DownloaderPanel> fill)
    {
        var panel = new DownloaderPanel();
        fill(panel);
        return panel;
    }

    static Decorator Sheet(double side, params string[] atlases)
    {
        var sheet = new WrapPanel { ItemSpacing = 4, LineSpacing = 4, VerticalAlignment = VerticalAlignment.Center };
        // Each atlas must be found, or the query throws when AddRange runs it. Sprites named as a
        // _Main or _Panel_Icon are left out.
        var sprites = atlases.SelectMany(atlas => SpriteAtlasListener.Find(atlas)!.Sprites)
            .Where(sprite => !sprite.Name.EndsWith("_Main") && !sprite.Name.Contains("_Panel_Icon"));
        // The tooltip tells which sprite a picture is.
        sheet.Children.AddRange(sprites.Select(sprite => new SpriteView { Source = sprite, Width = side, Height = side, [ToolTip.TipProperty] = sprite.Name }));
        return new Pane { Margin = new Thickness(32), Child = sheet };
    }
}
