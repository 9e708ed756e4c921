namespace Vell.Client;

/// <summary>One card wherever it is seen: in its place in the book, or turning over as it comes out of a pack.</summary>
public sealed partial class AlbumCollectionItem : Panel
{
    const double Proportion = 1.4, ChargeSeconds = 1;
    const int FirstTinted = 40, LastTinted = 79;

    /// <param name="width">The largest it is seen at.</param>
    public AlbumCollectionItem(double width)
    {
        InitializeComponent();
        Width = width;
        Height = Math.Round(width * Proportion);
    }

    public CardFacts Card { get; private set; } = null!;
    public bool IsSpecial => Card.Type != AlbumItemType.Normal;
    public bool IsNew => NewImg.IsVisible;

    /// <param name="count">How many the player has; with none only its place shows.</param>
    public AlbumCollectionItem Show(CardFacts card, int count = 1, bool isNew = false)
    {
        Card = card;
        CardBg.Of = card.Motif with { Side = count > 0 ? AlbumCardSide.Face : AlbumCardSide.Place };
        Title.Text = card.Name;
        Title.Foreground = Palette.Brush(count > 0 ? "Ink" : "InkFaint");
        Number.Text = count > 0 ? "" : $"{card.Index % AlbumRules.SetSize + 1}";
        NewImg.IsVisible = Glow.IsVisible = isNew;
        AmountImg.Content = $"+{count - 1}";
        AmountImg.IsVisible = !isNew && count > 1;
        DetailPanel.IsVisible = true;
        LegendaryBackImage.IsVisible = LegendaryText.IsVisible = false;
        ShowRibbon(isOwned: count > 0);
        return this;
    }

    public AlbumCollectionItem ShowBack(CardFacts card)
    {
        Card = card;
        CardBg.Of = card.Motif with { Side = AlbumCardSide.Back, Picture = "" };
        DetailPanel.IsVisible = false;
        // The face is painted meanwhile, so that it is there when the card has turned.
        Painting.Prepare(new AlbumCard { Of = card.Motif, Width = Width, Height = Height, MayLag = true });
        return this;
    }

    /// <summary>The back of a special card fills with light; a normal one adds nothing to the show.</summary>
    public void Charge(Sequence show)
    {
        if (!IsSpecial) return;
        var (start, isLegend) = (show.Length, Card.Type == AlbumItemType.Legend);
        Glow.Colour = isLegend ? CardHalo.Gold : CardHalo.Blue;
        show.Call(() =>
        {
            Glow.IsVisible = true;
            LegendaryBackImage.IsVisible = LegendaryText.IsVisible = isLegend;
        });
        show.Append(Glow.FadeTo(1, ChargeSeconds).From(0));
        if (!isLegend) return;
        show.Join(LegendaryBackImage.ScaleYTo(1, ChargeSeconds).From(0).Ease(Ease.Linear))
            .Insert(start + ChargeSeconds / 2, LegendaryText.FadeTo(1, ChargeSeconds / 2).From(0));
    }

    /// <summary>The back spins until it is edge on, and the face turns on from there.</summary>
    public Sequence TurnOver(Sequence show, double seconds, bool isNew, Action? turned = null) => show
        .Append(this.TurnYTo(IsSpecial ? -990 : -270, seconds).Ease(Ease.Linear))
        .Call(() =>
        {
            Show(Card, isNew: isNew);
            Glow.IsVisible = isNew || IsSpecial;
            turned?.Invoke();
        })
        .Append(this.TurnYTo(IsSpecial ? -1080 : -360, seconds));

    void ShowRibbon(bool isOwned)
    {
        var isLegend = Card.Type == AlbumItemType.Legend;
        var isTinted = !isOwned && Card.Index is >= FirstTinted and <= LastTinted;
        Ribbon.IsVisible = IsSpecial;
        Ribbon.Background = Palette.Brush(isLegend ? "Gold" : isTinted ? "ActionCall" : "Paper");
        RibbonText.Foreground = Palette.Brush(isLegend ? "InkOnGold" : isTinted ? "Ink" : "InkOnPaper");
        RibbonText.TranslationName = isLegend ? "Album/Legend" : "Album/Limited";
    }
}
