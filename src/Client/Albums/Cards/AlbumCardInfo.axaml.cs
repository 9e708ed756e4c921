/*
 * Shows a single card large, with its name, set, number and the copies owned, in front of drifting
 * lights. Show looks the card up, fills the texts, starts the endless animations and opens the
 * popup last. The lights, the glow and the sound depend on the card's type.
 */
namespace Vell.Client;

/// <summary>One card up close, swaying in its light.</summary>
public sealed partial class AlbumCardInfo : PopupView
{
    const double CardWidth = 500, FlipAngle = 14, SwaySeconds = 3;

    public AlbumCardInfo()
    {
        InitializeComponent();
        CloseKey.Click += (_, _) => Close();
    }

    public void Show(int index)
    {
        // Leaves before Open, so without an album, or with an index it does not know, nothing
        // appears.
        if (Values.Album?.Card(index) is not { } albumItem) return;
        var card = CardFacts.Of(albumItem);
        var set = Values.Album.Sets[card.Set];
        var owned = Localization.Text("Album/CardInfo/Owned", ("count", Values.AlbumUser?.CountOf(index)));
        NameText.Text = card.Name;
        SetText.Text = CardFacts.SetName(set);
        Description.Text = Localization.Text($"Album/Items/Description/{index}", Markup.Literal(albumItem.Description));
        // The number is the card's place in its set, counted from 1: with ten cards to a set,
        // index 80 is number 1.
        NumberText.Text = $"{Localization.Text("Album/CardInfo/CardNumber")} {index % AlbumRules.SetSize + 1}   ·   {owned}";

        // Round a normal card the lights circle once a minute. For the others the turn is 0, as
        // their lights rise and must keep their direction.
        Body.Add(WanderingParticles(card.Type)).TurnBy(card.Type == AlbumItemType.Normal ? 360 : 0, 60).Ease(Ease.Linear).Forever();
        var view = Body.Add(new AlbumCollectionItem(CardWidth).Show(card));
        view.Glow.IsVisible = view.IsSpecial;
        view.Glow.Colour = card.Type == AlbumItemType.Limited ? CardHalo.Blue : CardHalo.Gold;
        // Sways between 2 and -2 degrees, as 14 / 7 is 2. This and the three movements below take
        // the same time and ease, so they swing together as one.
        view.TurnTo(-FlipAngle / 7, SwaySeconds).From(FlipAngle / 7).Ease(Ease.InOutSine).Forever(Loop.Yoyo);
        view.TurnYTo(-FlipAngle, SwaySeconds).From(FlipAngle).Ease(Ease.InOutSine).Forever(Loop.Yoyo);
        view.ScaleXTo(0.96, SwaySeconds).From(1.04).Ease(Ease.InOutSine).Forever(Loop.Yoyo);
        view.MoveXTo(-15, SwaySeconds).From(15).Ease(Ease.InOutSine).Forever(Loop.Yoyo);
        if (card.Type == AlbumItemType.Legend) Audio.LegendaryCard(card.Set);
        Open();
    }

    /// <summary>
    /// Opens with a fixed card, index 80, whether or not the player owns it.
    /// </summary>
    [Opens(ViewerType.AlbumCardInfo)]
    static void OpenFirstLegend() => new AlbumCardInfo().Show(80);

    /// <summary>Lights that drift round a normal card, and rise like fire round a special one.</summary>
    static ParticleView WanderingParticles(AlbumItemType type) => new()
    {
        Shape = ParticleShape.Glow,
        Tints = [Palette.Color(type switch { AlbumItemType.Legend => "GlowGold", AlbumItemType.Limited => "InkSky", _ => "InkSoft" })],
        PlaysWhenShown = true,
        Area = new Size(680, 760),
        Size = (20, 80),
        EndScale = 0.2,
        Rate = type == AlbumItemType.Normal ? 6 : 30,
        Lifetime = type == AlbumItemType.Normal ? (3, 5) : (1, 2),
        Direction = type == AlbumItemType.Normal ? (0, 360) : (80, 100),
        Speed = type == AlbumItemType.Normal ? (10, 40) : (60, 160),
    };
}
