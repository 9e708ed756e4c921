namespace Vell.Client;

/// <summary>Chips for the special cards that were won at the tables.</summary>
public sealed class ExchangeCards() : PrizeTab(PrizeType.SpecialCard, "Rewards/Cards/Advice")
{
    protected override void Ask(int grade, int count, Action<RedeemRewardResult> reply, Action failed) =>
        Api.Bonus.ExchangeSpecialCard(grade, count, reply, failed);

    protected override void Book(RedeemRewardResult result)
    {
        var owned = State.SpecialCardInfo;
        if (result.Case < owned.Length) owned[result.Case] = Math.Max(0, owned[result.Case] - result.Count);
    }
}
