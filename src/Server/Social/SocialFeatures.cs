namespace Vell.Server;

/// <summary>The social features that the rest of the server talks to.</summary>
static class SocialFeatures
{
    extension(World world)
    {
        public Mailroom Inbox => world.Get<Mailroom>();
        public Transfers Transfers => world.Get<Transfers>();
        public Friendships Friends => world.Get<Friendships>();
        public Blocks Blocks => world.Get<Blocks>();
        public Presence Presence => world.Get<Presence>();
    }

    extension(Account account)
    {
        public PlayerRequestUser AsSender() => new()
        {
            UserId = account.Id,
            Username = account.Info.Username,
            Picture = account.Info.PictureUrl,
            Flag = account.Info.Flag,
            Level = account.Info.LevelInfo.Level,
        };
    }

    /// <summary>Adds an entry, and drops the oldest beyond the limit.</summary>
    public static void AddWithin<T>(this List<T> list, T entry, int limit)
    {
        list.Add(entry);
        if (list.Count > limit) list.RemoveRange(0, list.Count - limit);
    }
}
