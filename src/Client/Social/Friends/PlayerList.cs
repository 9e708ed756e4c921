namespace Vell.Client;

/// <summary>A list of players that is loaded anew each time it is shown, and keeps their presence up to date.</summary>
public abstract class PlayerList : DockPanel
{
    readonly string _emptyTitle;

    /// <summary>The two texts are keys.</summary>
    protected PlayerList(string emptyPicture, string emptyTitle, string emptyAdvice)
    {
        (_emptyTitle, EmptyAdvice) = (emptyTitle, emptyAdvice);
        VerticalSpacing = 16;
        Loading = this.Add(new LoadingPanel { EmptyPicture = emptyPicture, Children = { Rows } });
        Rows.Row<PlayerFriend, PlayerCard>(NewCard, UpdateHolder);
        this.WhenShown(GetFriends);
    }

    public RecycledList Rows { get; } = new() { Columns = 2, Spacing = 12 };

    public LoadingPanel Loading { get; }

    protected virtual string EmptyAdvice { get; }

    /// <summary>In the order shown, also those that a search leaves out.</summary>
    protected List<PlayerFriend> All { get; set; } = [];

    public void SetFriends(List<PlayerFriend> players)
    {
        All = [.. Order(players)];
        ShowRows();
        Rows.ScrollTo(0);
    }

    /// <summary>Whoever has come stands first, and the others stay where they are.</summary>
    protected void FollowFriendships()
    {
        this.WhileShown(() => FriendNews.Changed += Renew, () => FriendNews.Changed -= Renew);

        void Renew() => Ask(friends =>
        {
            All = [.. Order(friends).OrderBy(friend => All.FindIndex(known => known.UserId == friend.UserId))];
            ShowRows();
        }, () => { });
    }

    protected abstract void Ask(Action<List<PlayerFriend>> reply, Action failed);

    protected virtual IEnumerable<PlayerFriend> Order(IEnumerable<PlayerFriend> players) => players;

    protected virtual bool Shows(PlayerFriend player) => true;

    protected virtual PlayerCard NewCard() => new();

    protected virtual void UpdateHolder(PlayerCard card, PlayerFriend player) => card.Show(player);

    protected virtual void GetFriends()
    {
        All = [];
        Loading.Load<List<PlayerFriend>>(Ask, SetFriends);
    }

    protected virtual void ShowRows()
    {
        Loading.EmptyTitle = All.Count > 0 ? "Room/NoFriendsWithSearch" : _emptyTitle;
        Loading.EmptyAdvice = All.Count > 0 ? null : EmptyAdvice;
        Loading.Show(() => Rows.Show(All.Where(Shows)));
    }

    protected virtual void OnFriendState(PlayerState news)
    {
        if (All.Find(player => player.UserId == news.UserId) is not { } known) return;
        known.PlayerOnline = news.State;
        Rows.Refresh();
    }

    /// <summary>Puts a line above the list: a field to search by name, and further things at its end.</summary>
    protected SearchField AddSearch(params Control[] keys)
    {
        var search = new SearchField();
        search.TextChanged += (_, _) =>
        {
            if (All.Count > 0) ShowRows();
        };
        var line = new DockPanel { HorizontalSpacing = 16, [DockProperty] = Dock.Top };
        foreach (var key in keys) SetDock(line.Add(key), Dock.Right);
        line.Children.Add(search);
        Children.Insert(0, line);
        return search;
    }
}
