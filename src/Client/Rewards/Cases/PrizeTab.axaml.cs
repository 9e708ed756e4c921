/*
 * Sells cases and shows what was in them. A click on an item leads to Purchase, which sends the
 * request through the subclass's Ask. A granted reply goes to Open, which books cost and win
 * before the show starts, so the animation only reveals what the player already has. Collecting,
 * or doubling the win by video, cuts the show short with the total of Unrevealed.
 */
namespace Vell.Client;

/// <summary>A page with the three grades of case, which open with a show.</summary>
public abstract partial class PrizeTab : RewardTab
{
    readonly PrizeType _type;

    protected PrizeTab(PrizeType type, string adviceKey)
    {
        InitializeComponent();
        _type = type;
        Advice.TranslationName = adviceKey;
        for (var grade = 0; grade < RewardRules.Grades; grade++)
        {
            var item = Items.Add(new PrizeCenterItem(type, grade));
            // The count is read at the click, so it is the one chosen then.
            item.Bought += () => Purchase(item.Grade, item.buyHowMany);
        }
        Opening.collectButton.Click += (_, _) =>
        {
            Opening.CutAnimShort(Unrevealed.Chips);
            Collect();
        };
        Opening.WatchButton.Doubled += won =>
        {
            if (Opening.IsShown && HoldBack(won)) Opening.CutAnimShort(Unrevealed.Chips);
        };
        // Hiding the page stops a running show.
        this.WhenHidden(Opening.Clear);
    }

    public IReadOnlyList<PrizeCenterItem> Grades => [.. Items.Children.Cast<PrizeCenterItem>()];

    public void Purchase(int grade, int count)
    {
        Opening.Prepare(grade);
        Choice.Send<RedeemRewardResult>((reply, failed) => Ask(grade, count, reply, failed), result =>
        {
            // Grade and count are taken from the request, as the booking and the show need both.
            result.Case = grade;
            result.Count = count;
            if (result.Success) Open(result);
            else Bonuses.TellRefused();
        });
    }

    protected abstract void Ask(int grade, int count, Action<RedeemRewardResult> reply, Action failed);

    /// <summary>Books what the cases have cost, and whatever else only this kind brings.</summary>
    protected abstract void Book(RedeemRewardResult result);

    protected override void Reset()
    {
        Opening.Clear();
        if (!Choice.IsVisible) Choice.FadeIn(0.3).From(0);
        Refresh();
    }

    protected override void Refresh()
    {
        foreach (var item in Grades) item.SetStart();
        // Items were added from grade 0 upwards, so the last affordable one is the highest grade.
        // If none is, best is null and no item is marked.
        var best = Grades.LastOrDefault(item => item.IsAffordable);
        foreach (var item in Grades) item.IsBest = item == best;
    }

    internal void Open(RedeemRewardResult result)
    {
        var video = _type == PrizeType.Ticket ? PlayerRequestType.TicketVideo : PlayerRequestType.ExchangeVideo;
        var won = new Reward { Chips = result.Chip, Gold = result.Gold };
        State.Ticket = Ledger.Tickets(result.Ticket);
        Books.Grant(won);
        Book(result);
        VideoDouble.Set(video, result.Chip);
        // When the win is not held back there is nothing to reveal, and the booking above already
        // stands.
        if (!HoldBack(won)) return;

        Choice.IsVisible = false;
        Opening.TriggerAnim(result, video, shakes: _type == PrizeType.Ticket);
    }
}
