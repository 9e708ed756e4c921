using static Vell.Rules.PlayerRequestType;

namespace Vell.Client;

/// <summary>The gifts, prizes and video bonuses that wait. What is collected is booked at once, and stays in the list until that is loaded again.</summary>
public sealed partial class InboxVAV : Panel
{
    const string Placement = "DailyBonusInbox";

    readonly VideoOffer _video;
    List<PlayerRequest> _requests = [];
    PlayerRequest? _watched;

    public InboxVAV()
    {
        InitializeComponent();
        _video = new(Placement, this, GetCollect);
        TopShower.Sky = Sky;
        Rows.Row<PlayerRequest, InboxViewsHolder>(() => new(Accept, Sky), (row, request) => row.Show(request));
        AcceptSendAllButton.Click += (_, _) => AcceptAndSendAll();
        this.WhenShown(Load);
    }

    /// <summary>The count of gifts collected today may have changed.</summary>
    public event Action? Changed;

    public event Action? ChipGiftOpened;

    static BonusStateResponse State => Values.BonusState;

    IEnumerable<PlayerRequest> OpenGifts => _requests.Where(request => request is { Type: Gift, IsAccept: false, IsFailed: false });

    public static void TellRefusal(AcceptGiftState state) =>
        Toast.Tell("📪", $"ModernLobby/Inbox/Error/{(Enum.IsDefined(state) ? state : AcceptGiftState.Unknown)}");

    public void Accept(PlayerRequest request)
    {
        if (request.IsProcessing || request.IsAccept || request.IsFailed) return;
        Audio.PlayOneShot(Audio._audio.Inbox_Accept);
        if (request.Type >= DailyVideo)
        {
            _watched = request;
            _video.WatchVideo();
        }
        else if (request.Type == ChipGift)
        {
            OpenChipGift(request);
        }
        else
        {
            Await([request], (reply, failed) =>
                _ = request.Type == Gift ? Api.Bonus.AcceptGift(request.Id, reply, failed) : Api.Bonus.AcceptVellGift(request.Id, reply, failed),
                _ => RowOf(request)?.Celebrate(launched: Unlock) == true, request);
        }
    }

    public void AcceptAndSendAll()
    {
        Audio.PlayOneShot(Audio._audio.Inbox_Accept);
        Await([.. OpenGifts.Where(gift => !gift.IsProcessing)], (reply, failed) => Api.Bonus.AcceptGiftAll(reply, failed), gifts =>
        {
            TopShower.Show(Sum(gifts.ConvertAll(gift => gift.Earnings)), animate: true, launched: Unlock);
            return true;
        });
    }

    static Earnings Sum(List<Earnings> parts) => new()
    {
        GrantedReward = parts.Sum(part => part.GrantedReward),
        Reward = parts.Sum(part => part.Reward),
        StreakBonus = parts.Sum(part => part.StreakBonus),
        VipBonus = parts.Sum(part => part.VipBonus),
        LeagueBonus = parts.Sum(part => part.LeagueBonus),
        ReferenceBonus = parts.Sum(part => part.ReferenceBonus),
        Ratios = parts.LastOrDefault()?.Ratios ?? new(),
    };

    static IEnumerable<PlayerRequest> VideoRows() => new PlayerRequest[]
    {
        new() { Type = DailyVideo, Chip = State.DailyVideo },
        new() { Type = TicketVideo, Chip = State.TicketVideo },
        new() { Type = ExchangeVideo, Chip = State.ExchangeVideo },
        new() { Type = LevelUpVideo, Chip = State.LevelUpVideo },
    }.Where(row => row.Chip > 0);

    static void Withdraw(PlayerRequestType video)
    {
        if (video == DailyVideo) State.DailyVideo = 0;
        if (video == TicketVideo) State.TicketVideo = 0;
        if (video == ExchangeVideo) State.ExchangeVideo = 0;
        if (video == LevelUpVideo) State.LevelUpVideo = 0;
    }

    static void Count(PlayerRequestType kind, int collected)
    {
        if (kind == Gift) State.GiftCollected += collected;
        if (kind == Gift) Values.InboxGiftsCount = Math.Max(0, Values.InboxGiftsCount - collected);
        else Values.InboxBonusCount = Math.Max(0, Values.InboxBonusCount - collected);
    }

    void Load()
    {
        _requests = [];
        TopShower.Hide();
        ShowRows();
        Loading.Load<List<PlayerRequest>>((reply, failed) => Api.Friends.Requests(reply, failed), SetRequests);
    }

    void SetRequests(List<PlayerRequest> waiting)
    {
        _requests = [.. waiting.Concat(VideoRows()).OrderByDescending(request => request.Type)];
        Values.InboxGiftsCount = OpenGifts.Count();
        Values.InboxBonusCount = _requests.Count - Values.InboxGiftsCount;
        if (VideoRows().Any()) _video.Register();
        Rows.Show(_requests, keepPlace: false);
        ShowRows();
    }

    void ShowRows()
    {
        Rows.Refresh();
        AcceptSendAllButton.IsVisible = OpenGifts.Any() && State.GiftCollected < State.GiftLimit;
        AcceptSendAllButton.IsEnabled = OpenGifts.Any(gift => !gift.IsProcessing);
        Foot.IsVisible = AcceptSendAllButton.IsVisible || TopShower.IsVisible;
        Changed?.Invoke();
    }

    InboxViewsHolder? RowOf(PlayerRequest request) => Rows.Rows.FirstOrDefault(row => row.DataContext == request) as InboxViewsHolder;

    void Unlock() => Rows.IsScrollable = true;

    /// <param name="celebrate">Begins the show of what was collected, and says whether the list is to stand still for it.</param>
    /// <param name="single">None for all gifts at once.</param>
    void Await(List<PlayerRequest> asked, Question<AcceptGiftResponse> question, Func<List<AcceptGift>, bool> celebrate, PlayerRequest? single = null)
    {
        SetProcessing(asked, true);
        question(reply =>
        {
            foreach (var request in asked)
            {
                request.Earnings = reply.AcceptGifts.Find(gift => gift.RequestId == request.Id)?.Earnings;
                request.IsAccept = reply.State == AcceptGiftState.Success && request.Earnings is not null;
                request.IsFailed = !request.IsAccept;
            }
            if (reply.State == AcceptGiftState.Success) Collected(reply.AcceptGifts);
            else TellRefusal(reply.State);
            SetProcessing(asked, false);
        }, () => NotAnswered(asked));

        void Collected(List<AcceptGift> gifts)
        {
            var reward = ChipReceive.Book(gifts);
            Count(single?.Type ?? Gift, gifts.Count);
            if (!this.IsShown) return;
            Rows.Refresh();
            Rows.IsScrollable = !celebrate(gifts);
            RewardShow.Play(reward, single is null ? Foot : RowOf(single)?.Key);
        }
    }

    void NotAnswered(List<PlayerRequest> requests)
    {
        Toast.Tell("📡", "Request/Failed");
        SetProcessing(requests, false);
    }

    void SetProcessing(List<PlayerRequest> requests, bool isProcessing)
    {
        requests.ForEach(request => request.IsProcessing = isProcessing);
        if (!this.IsGone) ShowRows();
    }

    void OpenChipGift(PlayerRequest request)
    {
        ChipGiftOpened?.Invoke();
        Viewers.ChipSendGiftReceive.Show(new()
        {
            Type = ChipGift,
            RequestId = request.Id,
            SenderId = request.User?.UserId ?? "",
            Username = request.User?.Username ?? "",
            Picture = request.User?.Picture ?? "",
            Chip = request.Chip,
        });
    }

    void GetCollect(AdInfo video)
    {
        if (_watched is not { } request || this.IsGone) return;
        SetProcessing([request], true);
        Func<AdInfo, Action<BonusResponse>, Action, ApiRequest> claim = request.Type switch
        {
            DailyVideo => Api.Bonus.DailyVideo,
            TicketVideo => Api.Bonus.VideoTicket,
            ExchangeVideo => Api.Bonus.VideoExchange,
            _ => Api.Bonus.VideoLevelUp,
        };
        claim(video, reply => AcceptVideo(request, Reward.Of(reply)), () => NotAnswered([request]));
    }

    /// <param name="reward">None when it was refused.</param>
    void AcceptVideo(PlayerRequest request, Reward? reward)
    {
        request.IsAccept = reward is not null;
        request.IsFailed = reward is null;
        if (reward is null)
        {
            TellRefusal(AcceptGiftState.GiftNotExist);
        }
        else
        {
            request.Earnings = new() { GrantedReward = reward.Chips };
            Books.Grant(reward);
            Withdraw(request.Type);
            Count(request.Type, 1);
            RowOf(request)?.Celebrate(Unlock);
            RewardShow.Play(reward, RowOf(request)?.Key);
        }
        SetProcessing([request], false);
    }
}
