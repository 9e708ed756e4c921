/*
 * Checks how an offer's tree of data becomes elements on the screen: which trees are turned away,
 * how products are bound to labels and keys, how a tree is exported and read back, and where
 * tweens and masks lead. Most tests describe a tree with Box, hand it to Build, which puts it into
 * the window and moves the clock on, and then read the elements' properties. The elements keep the
 * order of the boxes, and several expected lists rely on that. The damaged trees go through the
 * offer's viewer instead, and the cutting test sets up its mask without a tree.
 */
using Avalonia.Headless;
using Avalonia.Media;
using SkiaSharp;
using Vell.Server;
using static Vell.Server.Elements;

namespace Vell.Client.Tests;

public class OfferTreeTests() : WindowTest(new Size(960, 540))
{
    /// <summary>
    /// Here "d" lists children and "c" components. The cases are a missing tree, a missing child, a
    /// component without data, data of the wrong kind, a number far too large, one that is not a
    /// number, 25 levels of nesting and 700 children under one root.
    /// </summary>
    public static TheoryData<string> Damaged =>
    [
        "null",
        """{"d":[null]}""",
        """{"c":[{"t":2}]}""",
        """{"c":[{"t":0,"d":"words"}]}""",
        """{"c":[{"t":0,"d":{"h":{"x":1e30}}}]}""",
        """{"c":[{"t":0,"d":{"h":{"x":"NaN"}}}]}""",
        string.Concat(Enumerable.Repeat("""{"d":[""", 25)) + string.Concat(Enumerable.Repeat("]}", 25)),
        $$"""{"d":[{{string.Join(',', Enumerable.Repeat("{}", 700))}}]}""",
    ];

    [AvaloniaTheory, MemberData(nameof(Damaged))]
    public void A_damaged_deep_or_large_tree_closes_its_offer(string tree)
    {
        var offer = new OfferScheduleResult { OfferId = "bad" };
        // Placed in the cache beforehand, so that the viewer finds this tree as the offer's
        // response. The first case really is null here, in spite of the exclamation mark.
        ResponseCache.Of("bad").Response = new() { Products = [new()], Data = [Json.Read<ObjectbaseData>(tree)!] };

        Viewers.DynamicOffer.Show(offer, isUserCall: true);
        Assert.Null(PopupView.Top);
        // The bad response must leave the cache as well, or the next opening would meet it again.
        Assert.Null(ResponseCache.Of("bad").Response);
    }

    [AvaloniaFact]
    public void Products_go_to_labels_in_the_order_of_building_and_a_missing_one_turns_its_key_off()
    {
        // The list of known products, which lacks "unknown"; that is why the third buy key ends up
        // disabled.
        Values.Products = [new() { Id = "a", Price = 0.99, LocalizedPriceText = "$0.99" }, new() { Id = "b", Price = 1.99 }];
        var tree = Build(Box("root", 0, 0, 100, 100).Holding(
            Label("ct2"), Label("ctkmb"), Label("ct0"), Label("exb"), Label("vptl"), Label("gtw"), Label("sa"), Label("p"),
            Buy(), Buy(), Buy(),
            Box("nothing", 0, 0, 9, 9).Picture("null")));

        SideProductResponse gold = new() { Type = SideProductType.Gold, Model = 1200 };
        new ProductBinding(tree, new(), null).Bind(new()
        {
            Products =
            [
                new() { Id = "a", SideProducts = [new() { Type = SideProductType.Multiplier, Model = 0.07 }, gold] },
                new() { Id = "b", SideProducts = [gold] },
                new() { Id = "unknown" },
            ],
        });

        // Chip labels take products in the order they were built, whatever digit their name ends
        // in: ct2 gets "a", ctkmb gets "b", and ct0 gets the unknown one and stays empty. OfType
        // drops the elements without a label but keeps that empty text.
        Assert.Equal(
            ["$374,874,500", "$701.1M", "", "7%", "+ 100 VIP points", "1,200", "1,200", "$0.99"],
            tree.Root.Elements.Select(element => element.Label?.Text).OfType<string>());
        Assert.Equal([true, true, false], tree.BuyButtons.Select(buy => buy.IsEnabled));

        static ObjectbaseData Label(string name) => Box(name, 0, 0, 100, 30).Label(20);
        static ObjectbaseData Buy() => Box("buy", 0, 0, 100, 30).Key("goldKey").With(ComponentType.StoreBuyButton);
    }

    [AvaloniaFact]
    public void An_export_lies_in_its_folder_whatever_the_name_and_reads_as_the_same_tree()
    {
        // The name tries to climb out of the export folder; the path expected below keeps just its
        // last part, "up".
        var written = Box("../../up", 10, -20, 300, 200, angle: 15).Holding(Box("sim", 5, 5, 40, 40).Picture("null"));
        var path = TreeExport.Write(Build(written).Root);
        var read = Json.Read<List<ObjectbaseData>>(File.ReadAllText(path))!.Single();
        // Deleted before the assertions, so that a failing one leaves no file behind.
        File.Delete(path);

        Assert.Equal(DataFolder.PathOf(Path.Combine("_Quonvale", "up.txt")), path);
        Assert.Equal(Json.Write(written.componentList), Json.Write(read.componentList));
        Assert.Equal(ComponentType.SideProductIcon, read.childDataList[0].componentList[1].Type);
    }

    [AvaloniaTheory]
    [InlineData("place", "30 40", """{"i":1,"g":true,"h":"goal"}""")]
    [InlineData("place", "7 8", """{"i":2,"v":{"x":7,"y":8}}""")]
    [InlineData("place", "0 0", """{"i":2,"v":{"x":7,"y":8},"n":true}""")]
    [InlineData("place", "10 0", """{"i":2,"v":{"x":10},"j":37,"o":[{"x":0,"y":0},{"x":1,"y":1}]}""")]
    [InlineData("place", "0 0", """{"i":9,"v":{"x":20}}""")]
    [InlineData("place", "0 0", """{"i":17,"a":60,"r":1}""")]
    [InlineData("angle", "90", """{"i":4,"v":{"z":90}}""")]
    [InlineData("angle", "0", """{"i":13,"v":{"z":90}}""")]
    [InlineData("scale", "2", """{"i":5,"a":2}""")]
    [InlineData("size", "50 60", """{"i":21,"c":{"x":50,"y":60}}""")]
    [InlineData("text", "Win", """{"i":8,"e":"Win"}""")]
    [InlineData("tint", "Red", """{"i":6,"r":3,"d":{"r":1,"a":1}}""")]
    [InlineData("tint", "White", """{"i":6,"r":15,"d":{"r":1,"a":1}}""")]
    [InlineData("opacities", "0.5 1 1", """{"i":7,"a":0.5}""")]
    [InlineData("opacities", "1 0.5 1", """{"i":7,"a":0.5,"r":3}""")]
    [InlineData("opacities", "1 1 0.5", """{"i":7,"a":0.5,"r":15}""")]
    public void A_tween_drives_what_it_names_and_ends_where_it_says(string what, string end, string tween)
    {
        var data = Json.Read<TweenAnimData>(tween)!;
        // The rows give no duration. Half a second is over well within the one second that the
        // clock moves after building.
        data.duration = 0.5f;
        // The part starts at 0 0 with both a picture and a label, so each property that a row
        // names can be read from it. The goal is the element a tween may name, and its place, 30
        // 40, is the end that the first row expects.
        var tree = Build(Box("root", 0, 0, 400, 400).Holding(
            Box("part", 0, 0, 100, 50).Picture("null").Label(20).Moving(data),
            Box("goal", 30, 40, 10, 10)));
        Clock.Step(1);

        var part = tree.Root.Elements.First();
        var size = Anchored.GetSize(part)!.Value;
        // The rows show the choice of target: the opacity tween changes the element itself without
        // "r", its picture with 3 and its label with 15. Likewise the tint reaches the picture
        // with 3, while with 15 the picture stays white.
        Assert.Equal(end, what switch
        {
            "place" => $"{part.X:0} {part.Y:0}",
            "angle" => $"{part.Angle:0}",
            "scale" => $"{part.ScaleX:0.##}",
            "size" => $"{size.X:0} {size.Y:0}",
            "text" => part.Label!.Text,
            "tint" => $"{part.Image!.Tint}",
            _ => $"{part.Opacity:0.##} {part.Image!.Opacity:0.##} {part.Label!.Opacity:0.##}",
        });
    }

    [AvaloniaFact]
    public void A_mask_leaves_a_picture_whole_that_is_not_maskable()
    {
        var tree = Build(Box("root", 0, 0, 200, 200).Holding(
            Box("softMaskImage", 0, 0, 100, 100).Picture("Vell"),
            Box("mask", 0, 0, 100, 100).With(ComponentType.SoftEdgeMask, new MaskData { ChannelWeights = new(0, 0, 0, 1) }).Holding(
                Box("cut", 0, 0, 100, 100).Of("plain"),
                Box("whole", 0, 0, 100, 100).With(ComponentType.Image, new ImageData { materialName = "plain" }))));

        var mask = tree.Root.Elements.Last();
        // In order these are the mask, "cut" and "whole": the mask is laid on the child that can
        // be cut, not on itself and not on the picture with its own material name.
        Assert.Equal([false, true, false], mask.Elements.Prepend(mask).Select(element => element.OpacityMask is not null));
    }

    // The picture's left half is opaque red, its right half clear. The frame is the middle third of the target.
    [AvaloniaTheory]
    [InlineData("", 120, 1)]
    [InlineData("", 180, 0)]
    [InlineData("", 20, 0)]
    [InlineData("clamp", 20, 1)]
    [InlineData("outside", 280, 1)]
    [InlineData("flipped", 180, 1)]
    [InlineData("red", 120, 1)]
    [InlineData("half", 120, 0.5)]
    public void A_mask_cuts_by_its_options_and_takes_clicks_only_where_more_than_half_shows(string option, double x, double value)
    {
        var stage = Window.Root.Add(new Anchored());
        var target = stage.Add(new Border { Width = 300, Height = 100, Background = Brushes.White });
        // The frame spans x 100 to 200 of the target, so the picture's red half covers 100 to 150.
        // Hence 120 shows, 180 does not, and 20 lies outside and is cut, unless clamping carries
        // the red left edge out to it.
        var mask = new UIAdvancedMask(stage.Add(new Border { Width = 100, Height = 100 }))
        {
            texture = Raster.Paint(20, 20, canvas => canvas.DrawRect(0, 0, 10, 20, new Ink { Color = SKColors.Red })),
            forceClampX = option == "clamp",
            InvertOutsides = option == "outside",
            flippedAlpha = option == "flipped",
            UseRedAsAlpha = option == "red",
            alpha = option == "half" ? 0.5 : 1,
        };
        mask.AddTarget(target);
        // Both the mask's value and the mouse position are worked out from bounds, which exist
        // after a layout.
        Window.UpdateLayout();

        Assert.Equal(value, mask.ValueAt(target, new(x, 50)), 0.01);
        Window.MouseMove(target.TranslatePoint(new(x, 50), Window)!.Value);
        // Exactly one half does not count as hit: the "half" row gives 0.5 and must let the click
        // through.
        Assert.Equal(value > 0.5, target.IsHitTestVisible);
    }

    OfferTree Build(ObjectbaseData root)
    {
        var isReady = false;
        var tree = new OfferTree(root, Window.Root.Add(new Anchored()));
        tree.Build(fault => Assert.Fail(fault.ToString()), Window.UpdateLayout, () => isReady = true);
        // A fixed step and no open wait: a tree that is not ready after 0.2 seconds fails. This
        // time also counts towards its tweens.
        Clock.Step(0.2);
        Assert.True(isReady);
        return tree;
    }
}
