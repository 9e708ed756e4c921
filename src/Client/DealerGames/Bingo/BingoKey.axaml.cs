/*
 * Mirrors the current bingo card as a button on the table. Each change from its marks runs
 * Refresh, which redraws cells, caption and badge, then lets Announce compare the card with the
 * one it saw last.
 */
namespace Vell.Client;

/// <summary>The table's bingo key. It is a miniature of the card, which can thus be followed without opening it.</summary>
public sealed partial class BingoKey : Button
{
    readonly Room _room;
    /// <summary>
    /// Replaced only in Announce, so it stays as it was while the key is hidden.
    /// </summary>
    BingoCard _shown = new();

    public BingoKey(Room room)
    {
        _room = room;
        Marks = new(room);
        InitializeComponent();
        Click += (_, _) => Viewers.Bingo.Show(isUSerClick: true);
        Marks.Changed += Refresh;
    }

    public BingoMarks Marks { get; }

    protected override Type StyleKeyOverride => typeof(Button);

    void Refresh()
    {
        var card = Bingo.BingoCard;
        IsVisible = Values.TableState?.BingoCard is not null && Values.BonusState.IsBingoActive();
        // A hidden key stops here, before the badge check and any sound.
        if (!IsVisible) return;
        Cells.Show(card.Cards, Marks.Hits);
        Localization.SetToken("Hands", $"{card.Life}");
        Caption.Text = Localization.Text(card.State switch
        {
            BingoCardState.InProgress => "Bingo/Left",
            BingoCardState.Complete => "General/Collect",
            _ => "Bingo/Title",
        });
        Star.IsVisible = card.State == BingoCardState.WaitPurchase;
        Frame.Classes.Set("won", card.State == BingoCardState.Complete);
        CircleNotifications.Check(CircleType.Bingo);
        Announce(card);
    }

    /// <summary>A new line, or the end of the card.</summary>
    void Announce(BingoCard card)
    {
        (var before, _shown) = (_shown, card);
        var isComplete = card.State == BingoCardState.Complete;
        // Only a card that was in progress can make news. Life 5 to 4 with a higher prize counts
        // as a line; a lower life with the same prize stays quiet.
        if (before.State != BingoCardState.InProgress || !(isComplete || (card.Life < before.Life && card.Prize > before.Prize))) return;
        _room.PlaySound(isComplete ? Audio._audio.ChallengeComplete : Audio._audio.ChallengeProgress);
        this.CompleteTweens();
        this.PunchScale(0.2, 0.6, vibrato: 4);
    }
}
