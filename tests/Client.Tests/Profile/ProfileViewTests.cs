/*
 * Tests the profile views without a server, on records made in the test. They cover a record with
 * missing and null parts, the order in which stacked popups close, the rows and colours of a
 * comparison, and the reading and cropping of a photo. Time moves only where a test steps the
 * clock, which the popup test does after opening a panel.
 */
using SkiaSharp;

namespace Vell.Client.Tests;

public class ProfileViewTests : ClientTest
{
    [AvaloniaFact]
    public void A_record_that_lacks_nearly_everything_shows_in_every_panel()
    {
        // Lists that are null, empty or absent are mixed here on purpose. The panels opened below
        // must each get through them without an exception, and this is most of what the test
        // proves.
        var bare = Json.Read<PlayerProfile>("""
            { "i": "x", "li": -1, "g": 7, "a": [[10]], "b": [], "bs": null, "v": null, "bt": null,
              "pi": { "b": [], "s": null, "p": null, "h": null, "t": { "t": [5], "w": [], "c": [], "wb": null, "pr": null } } }
            """)!;
        var viewer = Viewers.Profile;
        viewer.Begin();
        viewer.Set(bare);
        viewer.Show_Statistics();
        foreach (var mode in Tally.Games) viewer.Statistics.ModeList.Pick(mode);
        viewer.Statistics.Compare(bare);
        viewer.Show_Report(ReportSystem.BlockPage);
        viewer.Show_ChipSend();
        // Only one achievement state is given, although the page shows more than the record
        // describes.
        viewer.AchRewards.Set(new() { Achievement = { State = [AchievementState.Collectable] } }, "x");

        Assert.Equal("Emerald", viewer.Page.TxtFavoriteStake.Text);
        Assert.False(viewer.ChipSendSystem.BuyChipButton.IsEnabled);
        Assert.False(viewer.AchRewards.AchPage.Items[0].ClaimButton.IsVisible);
    }

    [AvaloniaFact]
    public void The_table_gets_its_player_back_from_a_panel_and_escape_closes_one_thing_at_a_time()
    {
        var viewer = Viewers.Profile;
        viewer.Begin();
        viewer.Set(ProfileSamples.Player());
        viewer.Show_Statistics();
        Clock.Step(1);

        // The statistics panel lies on top, so the first dismissal takes only that one away and
        // leaves the viewer.
        PopupView.Top!.Dismiss();
        Assert.Same(viewer, PopupView.Top);
        viewer.Show_Report(ReportSystem.ReportPage);
        Clock.Step(1);
        // Reverse copies the list before the loop begins, so closing popups cannot disturb the
        // enumeration. The last opened is dismissed first.
        foreach (var popup in Enumerable.Reverse(PopupView.Opened)) popup.Dismiss();
        Assert.Null(PopupView.Top);
    }

    [AvaloniaFact]
    public void A_comparison_has_the_rows_of_each_game_and_marks_only_the_larger()
    {
        var rows = ProfileMultiStatistics.Set(new() { Chip = 10 }, new() { Chip = 20 });
        // Counts the heading of a game and the rows after it up to the next heading. A heading
        // followed by 13 rows gives 14; a mode without a heading would give 1.
        int RowsOf(PokerMode mode) => 1 + rows.SkipWhile(row => row.ItemType != StatisticsItemType.Mode || row.Mode != mode).Skip(1)
            .TakeWhile(row => row.ItemType != StatisticsItemType.Mode).Count();

        Assert.Equal([14, 12, 15, 14], new[] { PokerMode.Holdem, PokerMode.DragonTiger, PokerMode.Trio, PokerMode.Holdem357 }.Select(RowsOf));
        // The two sides differ in this row, 10 against 20, so the larger one is coloured. The row
        // after it is equal on both sides and neither is marked.
        Assert.Equal([Palette.Brush("Ink"), Palette.Brush("InkGain")], rows[1].Color);
        Assert.Equal([Palette.Brush("Ink"), Palette.Brush("Ink")], rows[2].Color);
    }

    /// <summary>
    /// The sizes lie at the edges of what is accepted: 499 is too small where 500 will do, and
    /// 12,000 is too large while 3000 by 520 passes.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(499, 800, "UserProfile/ImageSizeError")]
    [InlineData(500, 12_000, "UserProfile/ImageHugeError")]
    [InlineData(500, 500, null)]
    [InlineData(3000, 520, null)]
    public void A_photo_is_cropped_within_its_edges_or_refused_with_a_word(int width, int height, string? error)
    {
        using var pixels = new SKBitmap(width, height);
        pixels.Erase(SKColors.Teal);
        var file = pixels.Encode(SKEncodedImageFormat.Png, 1).ToArray();
        // A PNG file is recognised by its first eight bytes. Without them the same data must be
        // refused as no image at all.
        Assert.Equal("UserProfile/ImageTypeError", Photo.Read(file[8..]).ErrorKey);
        var photo = Photo.Read(file);
        Assert.Equal(error, photo.ErrorKey);
        // A refused photo has no picture, so there is nothing left to crop.
        if (photo.Picture is not { } picture) return;

        var area = new CropArea();
        area.Show(picture);
        area.Zoom(1);
        // The move goes far beyond the picture and must stop at its right and upper edges. A
        // picture 3000 wide leaves the square of 500 at x = 2500, y = 0.
        area.Move(new(9000, -9000));
        Assert.Equal(new Rect(picture.PixelSize.Width - 500, 0, 500, 500), area.Selection);
        Assert.Equal(new PixelSize(500, 500), area.Crop().PixelSize);
    }
}
