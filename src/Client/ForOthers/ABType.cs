namespace Vell.Client;

// Nothing in the game itself uses this: it is there for callers from outside.
public enum ABType
{
    flags = 6, flags3, flags4, leagues, achievements, avatars, tablegirls, emojis, fnts, texts,
    sitngoinfo, leaguesinfo, referrals, banners, inbox, prizecenter, leaderboards, vipcenter, createtable, modinfobox,
}
