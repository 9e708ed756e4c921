/*
 * Checks how rich text looks and behaves in a headless window: links, sprites, emoji, reading
 * direction, fallback fonts, shrinking and editing. A control is put into a Snapshot, which lays
 * it out, and the test then reads pixels or the text layout, or sends mouse and key input through
 * the window. Emoji pictures and sprites come from static sources, so a test sets up what it needs
 * first.
 */
using Avalonia.Controls.Templates;
using Avalonia.Headless;
using Avalonia.Input;
using Avalonia.Layout;

namespace Vell.Stage.Tests;

public class RichTextTests
{
    /// <summary>
    /// Aligned to the top left, the label is only as large as its text, so its bounds and fixed
    /// pixel positions can be used to hit the text.
    /// </summary>
    static RichText Label(string text) => new() { Text = text, HorizontalAlignment = HorizontalAlignment.Left, VerticalAlignment = VerticalAlignment.Top };

    /// <summary>
    /// Offers a red picture for just three emoji, named by their code points in hex, and none for
    /// others. Red at a pixel then means that a picture was drawn.
    /// </summary>
    static void UseEmoji() => EmojiPictures.Load = stem => stem is "1f44d" or "2764-fe0f" or "0031-fe0f-20e3" ? Snapshot.Stripes(Colors.Red) : null;

    [AvaloniaFact]
    public void A_click_follows_only_the_link_under_it()
    {
        var label = Label("<link=ann>WWW</link> WWW <link=bob>WWW</link>");
        List<string> followed = [];
        label.LinkClicked += followed.Add;
        using var shot = new Snapshot(label, 300);
        // Clicks from right to left: on bob, on the plain word in the middle, on ann. The list
        // then shows both the order and that the middle click followed nothing.
        foreach (var x in new[] { label.Bounds.Width - 20, label.Bounds.Width / 2, 20 })
        {
            shot.Window.MouseDown(new(x, 14), MouseButton.Left);
            shot.Window.MouseUp(new(x, 14), MouseButton.Left);
        }
        Assert.Equal(["bob", "ann"], followed);
    }

    [AvaloniaFact]
    public void A_sprite_shows_once_its_atlas_has_arrived()
    {
        using var shot = new Snapshot(Label("<sprite name=late color=#00FF00> 5"));
        Assert.NotEqual(Colors.Lime, shot[18, 14]);
        var atlas = new Atlas([new Sprite("late", Snapshot.Stripes(Colors.White))]);
        Sprites.Add(atlas);
        // The white picture takes on the tag's green. The label was not touched in between, so the
        // arrival of the atlas alone must redraw it.
        Assert.Equal(Colors.Lime, shot[18, 14]);
        // The sprites are shared by the whole program, so the atlas is taken out again for the
        // tests that follow.
        Sprites.Remove(atlas);
    }

    /// <summary>
    /// A thumb with a skin tone falls back to the plain thumb, and a bare heart finds the picture
    /// named with fe0f. The selector FE0E asks for text, so that heart stays a letter.
    /// </summary>
    [AvaloniaTheory]
    [InlineData("👍", true)]
    [InlineData("👍🏽", true)]
    [InlineData("❤", true)]
    [InlineData("1\uFE0F\u20E3", true)]
    [InlineData("1 ☕", false)]
    [InlineData("❤\uFE0E", false)]
    public void Emoji_become_pictures(string text, bool picture)
    {
        UseEmoji();
        using var shot = new Snapshot(Label(text));
        Assert.Equal(picture, shot[12, 12] == Colors.Red);
    }

    /// <summary>
    /// The first letter decides the side. Tags and digits are passed over, and a text without
    /// letters starts at the left.
    /// </summary>
    [AvaloniaTheory]
    [InlineData("<b>ليلى</b> Ann", true)]
    [InlineData("12 ليلى", true)]
    [InlineData("Ann ليلى", false)]
    [InlineData("$1,200", false)]
    public void Starts_at_the_side_that_its_text_is_read_from(string text, bool right)
    {
        var label = new RichText { Text = text };
        using var shot = new Snapshot(label, 400);
        Assert.Equal(right, label.TextLayout.TextLines[0].Start > 200);
    }

    [AvaloniaFact]
    public void Bold_ends_with_its_tag_in_the_fallback_font_too()
    {
        var label = Label("<b>ليلى</b> حظا");
        using var shot = new Snapshot(label, 400);
        var words = label.TextLayout.TextLines[0].TextRuns.Where(run => !run.Text.Span.IsWhiteSpace());
        // Arabic runs from the right, so the plain second word comes first here. The weight is
        // read from the typeface really used, which shows that bold was also picked and ended in
        // the fallback font.
        Assert.Equal([FontWeight.Normal, FontWeight.Bold], words.Select(run => run.Properties!.Typeface.GlyphTypeface.Weight));
    }

    [AvaloniaFact]
    public void Shrinks_to_fit_and_is_trimmed_only_at_its_least_size()
    {
        var label = Label("$1,234,567,890");
        (label.MinFontSize, label.TextTrimming) = (10, TextTrimming.CharacterEllipsis);
        using var shot = new Snapshot(label);
        Assert.InRange(label.TextLayout.Width, 90, 100);
        Assert.False(label.TextLayout.TextLines[0].HasCollapsed);

        label.Text += label.Text;
        // New text is measured only in the next layout pass. Twice the text no longer fits even at
        // size 10, so it is cut there and shrinks no further.
        shot.Window.UpdateLayout();
        Assert.True(label.TextLayout.TextLines[0].HasCollapsed);
        Assert.Equal(10, label.TextLayout.TextLines[0].TextRuns[0].Properties!.FontRenderingEmSize);
    }

    [AvaloniaFact]
    public void An_Arabic_mark_goes_with_its_text()
    {
        var label = new RichText { Text = "حظًا", FontSize = 120, Foreground = Brushes.Red };
        using var shot = new Snapshot(label, 300, 300);
        Assert.True(IsAnythingRed());
        label.IsVisible = false;
        Assert.False(IsAnythingRed());

        bool IsAnythingRed()
        {
            using var frame = shot.Window.CaptureRenderedFrame()!;
            using var pixels = frame.ToSkia().PeekPixels();
            // Read as ARGB, the range takes in opaque pixels with red of at least 200. White would
            // count too, so the check relies on a darker background.
            return pixels.GetPixelSpan<uint>().ContainsAnyInRange(0xFFC80000, 0xFFFFFFFF);
        }
    }

    [AvaloniaFact]
    public void An_input_field_shows_an_emoji_and_edits_it_as_one_character()
    {
        UseEmoji();
        var field = new TextBox
        {
            Template = new FuncControlTemplate<TextBox>((box, scope) => new EmojiPresenter
            {
                Name = "PART_TextPresenter",
                [!!EmojiPresenter.TextProperty] = box[!!TextBox.TextProperty],
                [!EmojiPresenter.CaretIndexProperty] = box[!TextBox.CaretIndexProperty],
            }.RegisterInNameScope(scope)),
            FontSize = 20,
        };
        using var shot = new Snapshot(field, 300);
        field.Focus();
        shot.Window.KeyTextInput("👍🏽a👍🏽❤\uFE0F");
        Assert.Equal(Colors.Red, shot[12, 12]);

        void Press(PhysicalKey key) => shot.Window.KeyPressQwerty(key, RawInputModifiers.None);
        // Each key must treat an emoji as one character: Backspace takes the heart with its
        // selector, while the arrow and Delete cross or remove a thumb and its skin tone, four
        // UTF-16 units, in one go.
        Press(PhysicalKey.Backspace);
        Assert.Equal("👍🏽a👍🏽", field.Text);
        Press(PhysicalKey.ArrowLeft);
        shot.Window.KeyTextInput("b");
        Assert.Equal("👍🏽ab👍🏽", field.Text);
        Press(PhysicalKey.Delete);
        Assert.Equal("👍🏽ab", field.Text);
    }

    /// <summary>
    /// In an empty field the hint's direction places the caret, at 300 for Arabic in a field 300
    /// wide. Once something is typed the hint no longer counts, and the Latin letter starts at 0.
    /// </summary>
    [AvaloniaTheory]
    [InlineData("ابحث", "", 300)]
    [InlineData("Search", "", 0)]
    [InlineData("ابحث", "a", 0)]
    public void The_caret_of_an_empty_field_waits_beside_the_hint(string hint, string typed, double place)
    {
        var field = new EmojiPresenter { Hint = hint, Text = typed, FontSize = 20 };
        using var shot = new Snapshot(field, 300);
        Assert.Equal(place, field.TextLayout.HitTestTextPosition(0).X, 1.0);
    }
}
