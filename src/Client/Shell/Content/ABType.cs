/*
 * Numbers kinds of content upwards from flags at 6, so flags3 is 7 and an insertion shifts all
 * that follow.
 */
namespace Vell.Client;

public enum ABType
{
    flags = 6, flags3, flags4, leagues, achievements, avatars, tablegirls, emojis, fnts, texts,
    sitngoinfo, leaguesinfo, referrals, banners, inbox, prizecenter, leaderboards, vipcenter, createtable, modinfobox,
}
