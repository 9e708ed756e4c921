/*
 * Gives poker hands their names in the player's language, by turning a hand's id into a key and
 * looking that up in Localization.
 */
namespace Vell.Client;

public static class HandNames
{
    extension(HandEvaluate)
    {
        public static string HandNameLocalization(int handId, PokerMode mode, bool isMini = false, bool isStraight = false, Style style = Style.Default)
        {
            // Must precede Text, which fills in tokens as it runs.
            if (mode == PokerMode.HighCardFlush) Localization.SetToken(HandEvaluate.FlushSizeToken, $"{handId}");
            return Localization.Text(HandEvaluate.HandNameKey(handId, mode, isMini, isStraight), style: style);
        }

        public static string HandNameHoldemBonus(int handId) => Localization.Text(HandEvaluate.HandNameHoldemBonusKey(handId));
    }
}
