using Avalonia.Controls.Primitives;

namespace Vell.Client;

/// <summary>The card of a task. Pressed, it offers to take the player to a table where the task counts.</summary>
public abstract partial class ChallengeTaskBase : View
{
    protected const int SeriesLength = 15;

    const double FadeSeconds = 0.3, UpdateSeconds = 1.4;

    Action? _offered;
    Tween? _animSeq;

    protected ChallengeTaskBase()
    {
        InitializeComponent();
        Card.Click += (_, _) => ShowStartButton();
        StartButton.Click += (_, _) => _offered?.Invoke();
        CloseButton.Click += (_, _) => CloseStartButton();
        this.WhenHidden(() => _animSeq?.Kill());
    }

    /// <summary>It has begun to ask the player something.</summary>
    public event Action? Asking;

    public Challenge Task { get; private set; } = new();

    /// <summary>The game of the tab under which it is listed.</summary>
    public PokerMode currentSelectedMod { get; set; } = PokerMode.Any;

    public bool IsAsking => _offered is not null;

    /// <summary>How many of its series are done.</summary>
    protected long SeriesPosition => Task.Index == SeriesLength && Task.Current == Task.Target ? SeriesLength : Task.Index - 1;

    protected string SeriesText => Markup.Isolated($"{SeriesPosition} / {SeriesLength}");

    /// <summary>Where a table is looked for; none when the lobby has no such game.</summary>
    protected virtual GameMode? Game => Values.LoginOk?.LobbyItems.FindLast(game => game.Mode == (Task.Mode >= 0 ? Task.Mode : currentSelectedMod));

    /// <summary>What stands over the task's words, before the stakes that it asks for.</summary>
    protected virtual string[] Captions => [];

    public virtual void Init(Challenge c)
    {
        Task = c;
        _animSeq?.Kill();
        Prizes.Show(c);
        Use.ToChallengeIcon(thropyImage, (int)c.Type);

        var lines = c.Description().Split('\n');
        infoText.Text = lines[0];
        levelText.Text = string.Join("  ·  ", Captions.Concat(lines.Skip(1)));
        levelText.IsVisible = levelText.Text != "";
        progressSlider.Bar.Value = 0;
        progressSlider.Show(Use.ToShare(c.Current, c.Target), Figures(c), seconds: 2);

        plasma.IsVisible = c.Status == ChallengeStatus.InProgress && Values.Scripts.Room?.Info is { } table && c.CountsAt(table.Mode, table.GroupId);
        completedPanel.IsVisible = c.IsDone;
        Arrow.IsVisible = c.Status == ChallengeStatus.InProgress;
        startPanel.KillTweens();
        startPanel.IsVisible = false;
        _offered = null;
    }

    /// <summary>Moves on to a new state of the same task, and then tells whether it is complete.</summary>
    public virtual void UpdateTask(Challenge c, Action<bool> callback)
    {
        Task = c;
        _animSeq?.Kill();
        progressSlider.Show(progressSlider.Bar.Value, Figures(c));
        _animSeq = this.Sequence()
            .Append(progressSlider.Bar.To(RangeBase.ValueProperty, Use.ToShare(c.Current, c.Target), UpdateSeconds))
            .Wait(UpdateSeconds)
            .OnComplete(() => callback(c.Current >= c.Target));
    }

    public virtual void ShowStartButton()
    {
        if (Task.Status != ChallengeStatus.InProgress) return;
        if (Task.Type == ChallengeTargetType.Video)
            Ask(Localization.Text("Challenges/Video/Offer", ("chips", VideoSeries.OfferText)), "Video/Watch", Viewers.VideoWatcher.Show);
        else if (Game is { } game)
            Ask(Localization.Text("Challenges/StartQuestion", ("game", ModeLook.Name(game.Mode))), "Challenges/Start", () => StartChallenge(game));
        else
            Ask(Localization.Text("Challenges/NoTable"), "General/BuyChips", OpenChipStore);
    }

    public void CloseStartButton()
    {
        if (!IsAsking) return;
        _offered = null;
        startPanel.FadeOut(FadeSeconds);
    }

    protected void Ask(string question, string answerKey, Action answer)
    {
        Asking?.Invoke();
        Question.Text = question;
        StartButton.Content = Localization.Text(answerKey);
        _offered = answer;
        startPanel.Opacity = 0;
        startPanel.FadeIn(FadeSeconds);
    }

    /// <summary>One request at a time, with a ring on the card meanwhile.</summary>
    protected void Send<T>(Question<T> question, Action<T> answered)
    {
        CloseStartButton();
        Waiting.IsVisible = true;
        this.Send(question, reply =>
        {
            Waiting.IsVisible = false;
            answered(reply);
        }, () => Waiting.IsVisible = false);
    }

    static string Figures(Challenge c) => $"{c.Current.ToChipKMB()} / {c.Target.ToChipKMB()}";

    static void OpenChipStore() => Viewers.ChipStore.Show(StoreType.Chip, Values.Scripts.Room is null ? "ShopClickLobby" : "ShopClickTable");

    void StartChallenge(GameMode game)
    {
        var task = Task;
        Send<List<RoomItemInfo>>((reply, failed) => Connection.GetRoomList(game.Mode, null, reply, failed), tables =>
        {
            if (this.IsGone) return;
            var here = Values.Scripts.Room?.Info;
            var stays = TaskTables.MayStay(task, game, here, tables);
            var table = stays ? null : TaskTables.Choose(task, game, tables, Values.MyInfo.Chip);
            if (table is not null) Connection.HyperJoin(table.Mode, table.Stake, here is not null, -1, -1);
            else if (!stays) Toast.Tell("💸", "Challenges/NoTable");
            if (table is null || here is not null) Challanges.Instance?.Close();
        });
    }
}
