/*
 * Fills a still list of conversations with made-up talks, two of them with an unread count, and
 * opens on the first. The selection is set after ItemsSource, so that index 0 has an item to point
 * at.
 */
namespace Vell.Client.Studies;

public partial class SocialScreen : UserControl
{
    public SocialScreen()
    {
        InitializeComponent();
        Talks.ItemsSource = new Talk[]
        {
            new("Night Owls", "🦉", "Lola: Who joins me?", "21:48"), new("Yuki", "👩🏻", "Nice hand!", "21:30", "2"),
            new("Bartholomew van der Berg", "🕵🏻‍♂️", "I know what you held last night", "20:12", "12"), new("ليلى الخطيب", "🧕🏽", "حظا سعيدا للجميع", "19:55"),
            new("Big Tom", "🧔🏾", "Sent you $50,000", "18:20"), new("Priya", "👸🏿", "Thank you!", "Mon"), new("Otto", "👴🏻", "Good night, my friend", "Sun"),
            new("Dmitri", "🦊", "All in, as always", "Sun"),
        };
        Talks.SelectedIndex = 0;
    }
}
