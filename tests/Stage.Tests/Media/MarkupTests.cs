/*
 * Pins down how markup is turned into plain text and styled runs. Plain gives only the visible
 * text, Parse gives the text with runs of start, length and style, and Literal prepares outside
 * text so that parsing shows it unchanged.
 */
namespace Vell.Stage.Tests;

public class MarkupTests
{
    /// <summary>
    /// Closing tags need no order or partner, but a tag with an unknown name or an unreadable value
    /// stays as text. In "&lt;&lt;b&gt;a" the first bracket is text and the tag after it still
    /// counts. The end of noparse is found in any case of letters, and without an end it reaches to
    /// the end of the text.
    /// </summary>
    [Theory]
    [InlineData("<b><link=7>Ann</b></link> won<br>twice", "Ann won\ntwice")]
    [InlineData("a</color></b></size>b", "ab")]
    [InlineData("1 < 2 > 0, <3 <> <wave> </wave> <b", "1 < 2 > 0, <3 <> <wave> </wave> <b")]
    [InlineData("<color=nothing>a<size=big>b<#12>c<size=NaN><b and c>", "<color=nothing>a<size=big>b<#12>c<size=NaN><b and c>")]
    [InlineData("<uppercase>next <b>one</b></uppercase> up", "NEXT ONE up")]
    [InlineData("<<b>a", "<a")]
    [InlineData("<noparse><b>a</NOPARSE><b>b<noparse><i>", "<b>ab<i>")]
    [InlineData("5 <sprite name=\"gold\"/>", "5 ")]
    public void Only_valid_tags_vanish(string markup, string shown) => Assert.Equal(shown, Markup.Plain(markup));

    /// <summary>
    /// Markup writes the opacity last and Color.Parse reads it first, so #F008 becomes #88FF0000. A
    /// closing tag brings back the colour before it.
    /// </summary>
    [Theory]
    [InlineData("<#F00>", "#FFFF0000")]
    [InlineData("<#F008>", "#88FF0000")]
    [InlineData("<color=#C7A047>", "#FFC7A047")]
    [InlineData("<color=#11223344>", "#44112233")]
    [InlineData("<color='white'>", "#FFFFFFFF")]
    [InlineData("<#00F><color=\"white\"></color>", "#FF0000FF")]
    public void Reads_colours(string tags, string color) => Assert.Equal(Color.Parse(color), Markup.Parse(tags + "a").Runs.Single().Color);

    /// <summary>
    /// Sizes are worked out for a base of 20. A signed number adds to that base and not to the
    /// enclosing size, so +10 inside 40 gives 30.
    /// </summary>
    [Theory]
    [InlineData("<size=28>", 28)]
    [InlineData("<size=-5>", 15)]
    [InlineData("<size=40><size=+10>", 30)]
    [InlineData("<size=70%>", 14)]
    [InlineData("<size=1.5em>", 30)]
    public void Reads_sizes(string tags, double size) => Assert.Equal(size, Markup.Parse(tags + "a").Runs.Single().Size!.Value.For(20), 6);

    [Fact]
    public void Tags_overlap_and_carry_their_attributes()
    {
        Markup.SpriteNumbers[9] = "nine";
        var text = Markup.Parse("<b><link=a-1>x</b>y</link><font=\"Big One\" material=\"Red Glow\">z</font>" +
            "<#F00><sprite=9><sprite name=As color=\"#00F\"><cspace=-2>");
        // Each sprite takes up one character. The open red does not reach the sprites, which carry
        // only a colour of their own, and the letter spacing holds for the whole text instead of
        // making a run.
        MarkupRun[] expected =
        [
            new(0, 1) { Bold = true, Link = "a-1" },
            new(1, 1) { Link = "a-1" },
            new(2, 1) { Font = "Big One", Glow = "Red Glow" },
            new(3, 1) { Sprite = "nine" },
            new(4, 1) { Sprite = "As", Color = Colors.Blue },
        ];
        Assert.Equal(expected, text.Runs);
        Assert.Equal(-2, text.Spacing!.Value.For(20));
    }

    /// <summary>
    /// The samples try to end a noparse early, to form a new end tag if one is cut out, and to join
    /// a last "&lt;" with the "i&gt;" that follows.
    /// </summary>
    [Theory]
    [InlineData("</noparse><size=900>big")]
    [InlineData("</NoParse></b><sprite=0>")]
    [InlineData("<</noparse>/noparse><noparse>")]
    [InlineData("ends in <")]
    public void Outside_text_stays_as_written_and_leaves_the_markup_around_it_alone(string outside)
    {
        var text = Markup.Parse($"<b>{Markup.Literal(outside)}</b>i>");
        Assert.Equal(outside + "i>", text.Text);
        Assert.Equal([new(0, outside.Length) { Bold = true }, new(outside.Length, 2)], text.Runs);
    }

    [Fact]
    public void Harmless_text_is_not_touched() => Assert.Equal("a > b & \"ليلى\" 😀", Markup.Literal("a > b & \"ليلى\" 😀"));
}
