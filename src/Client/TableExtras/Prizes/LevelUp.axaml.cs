/*
 * Fills a banner with the new level and its chips, gold and tickets, then slides it in and pops up
 * three stars. Show may be called again on the same banner: it stops the earlier star timeline
 * first, as both would scale the same stars. A press slides the banner out before its time is up.
 */
namespace Vell.Client;

/// <summary>The level that the player has reached, and what it brought. It stays for ten seconds, or until it is pressed.</summary>
public sealed partial class LevelUp : TopBanner
{
    const double Stay = 10, Arrived = 0.3, StarPace = 0.1;

    Tween? _timeline;

    public LevelUp()
    {
        InitializeComponent();
        Plate.Click += (_, _) => SlideOut();
    }

    public void Show(LevelUpInfo levelUp)
    {
        _timeline?.Kill();
        // Set before the text is looked up, so that the sentence can carry this level.
        Localization.SetToken("Level", $"{levelUp.Level}");
        LevelUpTxt.Text = Localization.Text("General/ReachedLevel");
        // The chips shown are the base amount after the player's own benefits, not the raw figure
        // in the message.
        var chips = HouseRules.LevelUpChips(levelUp.Chip, Values.MyInfo.Benefit());
        Write(Chip, "💰", chips, Localization.Amount(chips.ToDollars(), "General/Chips"));
        Write(Gold, "<sprite name=gold>", levelUp.Gold, Localization.Amount(levelUp.Gold.ToGrouped(), "General/Gold"));
        Write(Ticet, "🎟️", levelUp.Ticket, Localization.Amount(levelUp.Ticket.ToGrouped(), "General/Tickets"));
        SlideIn();
        LeaveAfter(Stay);

        var timeline = Stars.Sequence().Call(Arrived, () =>
        {
            Audio.PlayOneShot(Audio._audio.levelUp);
            Stars.Add(ParticlePresets.Flash()).PlayOnce();
        });
        foreach (var (place, star) in ((Control[])[Star1, Star2, Star3]).Index())
        {
            star.Scale = 0;
            // The stars start at 0.3, 0.4 and 0.5 seconds, each growing for one second from the
            // zero scale set above.
            timeline.Insert(Arrived + place * StarPace, star.ScaleTo(1, 1).Ease(Ease.OutElastic));
        }
        _timeline = timeline;
    }

    /// <summary>
    /// A reward of zero or less hides its line.
    /// </summary>
    static void Write(RichText line, string picture, long amount, string words) => (line.IsVisible, line.Text) = (amount > 0, $"{picture} {words}");
}
