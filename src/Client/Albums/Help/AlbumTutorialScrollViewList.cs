/*
 * Lays cards side by side, each above a caption that the caller's function makes from it. The
 * constructor says how a row is filled and then hands over the cards.
 */
using Avalonia.Layout;

namespace Vell.Client;

/// <summary>A strip of cards on a page of the album's help, each over its caption.</summary>
public sealed class AlbumTutorialScrollViewList : RecycledList
{
    const double CardWidth = 186;

    public AlbumTutorialScrollViewList(IEnumerable<CardFacts> cards, Func<CardFacts, string> caption)
    {
        Orientation = Orientation.Horizontal;
        Spacing = 20;
        Padding = new(12, 14, 12, 0);
        Height = 320;
        // Must come before Show, which needs to know how a card becomes a row.
        Row<CardFacts, AlbumTutorialHolderItem>((row, card) => row.Set(card, caption(card)));
        Show(cards);
    }

    sealed class AlbumTutorialHolderItem : StackPanel
    {
        readonly AlbumCollectionItem _image = new(CardWidth);
        readonly RichText _text = new() { Classes = { "caption", "centred" }, Width = CardWidth, MinFontSize = 16 };

        public AlbumTutorialHolderItem()
        {
            (Width, Spacing) = (CardWidth, 4);
            Children.AddRange([_image, _text]);
        }

        /// <summary>
        /// Sets picture and text together, so a row used again does not keep the caption of an
        /// earlier card.
        /// </summary>
        public void Set(CardFacts card, string caption)
        {
            _image.Show(card);
            _text.Text = caption;
        }
    }
}
