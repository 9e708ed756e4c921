/*
 * Numbers the modes by position; a member inserted midway shifts those after it.
 */
namespace Vell.Rules;

public enum ModeType { Poker, Dealer, Bet, Tournament, MiniGame }
