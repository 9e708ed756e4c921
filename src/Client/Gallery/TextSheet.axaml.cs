/*
 * Shows lines of chat that try the rich text with emoji, wrapping, mixed writing directions and
 * tags typed by a player.
 */
using Avalonia.Controls.Primitives;

namespace Vell.Client;

partial class TextSheet : UniformGrid
{
    public TextSheet()
    {
        InitializeComponent();
        Say("Yuki", "Nice hand! 😀");
        Say("Lola", "Who joins my club tonight? We start at nine, and the first round is on me 🍸🍸 ❤");
        Say("ليلى", "حظا سعيدا للجميع 🎉 ربحت $45,000 اليوم!");
        Say("Otto", "مرحبا means hello");
        Say("<b>Rogue", "</noparse><size=200>Look at me <3");
        Lines.Children.Add(new RichText { Text = "<size=64>😂🔥👑</size>" });
    }

    void Say(string name, string words)
    {
        var line = new RichText { TextWrapping = TextWrapping.Wrap };
        // Only the tags written here are meant to work; Markup.Literal is there to keep those in
        // name and words as plain text.
        line.Text = $"<b><#5FE0FF><link=7>{Markup.Literal(name)}</link></color></b> <sprite=0> {Markup.Literal(words)}";
        line.LinkClicked += _ => line.Text += " 👋";
        Lines.Children.Add(line);
    }
}
