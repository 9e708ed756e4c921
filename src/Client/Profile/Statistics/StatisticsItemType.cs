/*
 * Tells the kinds of comparison row apart, so that the list can choose matching cells for each.
 */
namespace Vell.Client;

public enum StatisticsItemType { Mode, FoldRatios, Text, League, Vip, Card, Ratio }
