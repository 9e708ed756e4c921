/*
 * Loads the waiting requests, lists them together with the video offers and collects them. Load
 * fetches and SetRequests sorts and counts; a press on a row comes to Accept, which goes by type
 * to Collect, to the chip gift popup or to a video. The PlayerRequest objects are changed in
 * place, and ShowRows must run afterwards for rows, footer and the Changed event to follow. Counts
 * in Values are kept in step, as other views read them.
 */
using static Vell.Rules.PlayerRequestType;

namespace Vell.Client;

/// <summary>The gifts, prizes and video bonuses that wait. What is collected is booked at once, and stays in the list until that is loaded again.</summary>
public sealed partial class InboxVAV : Panel
{
    const string Placement = "DailyBonusInbox";

    readonly VideoOffer _video;
    List<PlayerRequest> _requests = [];
    /// <summary>
    /// The row whose video was asked for last; GetCollect pays out to it.
    /// </summary>
    PlayerRequest? _watched;
    /// <summary>
    /// True after a press that found no video ready, until one is started.
    /// </summary>
    bool _isWaitVideoReady;

    public InboxVAV()
    {
        InitializeComponent();
        _video = new(Placement, this, GetCollect);
        _video.Changed += () =>
        {
            if (_isWaitVideoReady && _video.IsReady && this.IsShown) WatchVideo();
        };
        TopShower.Sky = Sky;
        Rows.Row<PlayerRequest, InboxViewsHolder>(() => new(Accept, Sky), (row, request) => row.Show(request));
        AcceptSendAllButton.Click += (_, _) => AcceptAndSendAll();
        this.WhenShown(Load);
    }

    /// <summary>The count of gifts collected today may have changed.</summary>
    public event Action? Changed;

    public event Action? ChipGiftOpened;

    static BonusStateResponse State => Values.BonusState;

    /// <summary>
    /// Includes gifts whose request is still under way.
    /// </summary>
    IEnumerable<PlayerRequest> OpenGifts => _requests.Where(request => request is { Type: Gift, IsAccept: false, IsFailed: false });

    /// <summary>
    /// A state that the enum does not define is told as Unknown, since its bare number would make a
    /// text key that names no state.
    /// </summary>
    public static void TellRefusal(AcceptGiftState state) =>
        Toast.Tell("📪", $"ModernLobby/Inbox/Error/{(Enum.IsDefined(state) ? state : AcceptGiftState.Unknown)}");

    public void Accept(PlayerRequest request)
    {
        // A request is sent once: not again while under way, nor after it was collected or
        // refused.
        if (request.IsProcessing || request.IsAccept || request.IsFailed) return;
        Audio.PlayOneShot(Audio._audio.Inbox_Accept);
        // Relies on the video kinds having the highest values of PlayerRequestType. The row makes
        // the same comparison.
        if (request.Type >= DailyVideo)
        {
            _watched = request;
            WatchVideo();
        }
        else if (request.Type == ChipGift)
        {
            OpenChipGift(request);
        }
        else if (request.Type == Gift)
        {
            Collect([request], (reply, failed) => Api.Bonus.AcceptGift(request.Id, reply, failed), CelebrateRow);
        }
        else
        {
            Collect([request], (reply, failed) => Api.Bonus.AcceptVellGift(request.Id, reply, failed), CelebrateRow);
        }

        Control? CelebrateRow(List<AcceptGift> _)
        {
            // Locks scrolling just when a breakdown plays, as its Unlock frees it again. Without a
            // row the result is null, which is not true, so the list stays free.
            Rows.IsScrollable = RowOf(request)?.Celebrate(launched: Unlock) != true;
            return RowOf(request)?.Key;
        }
    }

    public void AcceptAndSendAll()
    {
        Audio.PlayOneShot(Audio._audio.Inbox_Accept);
        // Gifts already under way are left to their own request. The button is enabled only while
        // some other gift is open, so the list that Collect gets is not empty.
        Collect([.. OpenGifts.Where(gift => !gift.IsProcessing)], (reply, failed) => Api.Bonus.AcceptGiftAll(reply, failed), gifts =>
        {
            Rows.IsScrollable = false;
            Rows.ScrollTo(_requests.FindIndex(request => request.Type == Gift), seconds: 0.4);
            TopShower.Show(Sum(gifts.ConvertAll(gift => gift.Earnings)), animate: true, launched: Unlock);
            return Foot;
        });
    }

    /// <summary>
    /// Adds up each part over the gifts, but takes Ratios from the last one, as ratios can't be
    /// summed; without gifts they are blank.
    /// </summary>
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

    /// <summary>
    /// The query runs anew on each use and makes new objects, so rows that are to keep their state
    /// must come from one stored result.
    /// </summary>
    static IEnumerable<PlayerRequest> VideoRows() => new[] { DailyVideo, TicketVideo, ExchangeVideo, LevelUpVideo }
        .Select(kind => new PlayerRequest { Type = kind, Chip = VideoDouble.Offered(kind) })
        .Where(row => row.Chip > 0);

    /// <summary>
    /// Moves the counts without a reload. They stop at 0, as the stored count may be lower than
    /// what was collected.
    /// </summary>
    static void Count(PlayerRequestType kind, int collected)
    {
        if (kind != Gift)
        {
            Values.InboxBonusCount = Math.Max(0, Values.InboxBonusCount - collected);
            return;
        }
        State.GiftCollected += collected;
        Values.InboxGiftsCount = Math.Max(0, Values.InboxGiftsCount - collected);
    }

    void Load()
    {
        // An empty list hides the button for all gifts until the answer arrives.
        _requests = [];
        TopShower.Hide();
        ShowRows();
        Loading.Load<List<PlayerRequest>>((reply, failed) => Api.Friends.Requests(reply, failed), SetRequests);
    }

    internal void SetRequests(List<PlayerRequest> waiting)
    {
        // Videos come first, having the highest types. The sort is stable, so requests of one type
        // keep the order they came in.
        _requests = [.. waiting.Concat(VideoRows()).OrderByDescending(request => request.Type)];
        Values.InboxGiftsCount = OpenGifts.Count();
        // Whatever is not an open gift counts as a bonus: 3 gifts, 1 league prize and 2 videos
        // make 6 - 3 = 3.
        Values.InboxBonusCount = _requests.Count - Values.InboxGiftsCount;
        if (VideoRows().Any()) _video.Register();
        Rows.Show(_requests, keepPlace: false);
        ShowRows();
    }

    void ShowRows()
    {
        Rows.Refresh();
        // Hidden once the day's limit is reached, though open gifts may remain.
        AcceptSendAllButton.IsVisible = OpenGifts.Any() && State.GiftCollected < State.GiftLimit;
        AcceptSendAllButton.IsEnabled = OpenGifts.Any(gift => !gift.IsProcessing);
        // Reads the visibility of the button and TopShower, so both must be settled before this.
        Foot.IsVisible = AcceptSendAllButton.IsVisible || TopShower.IsVisible;
        Changed?.Invoke();
    }

    /// <summary>
    /// Null when no row holds the request at present, which callers must allow for.
    /// </summary>
    InboxViewsHolder? RowOf(PlayerRequest request) => Rows.Rows.FirstOrDefault(row => row.DataContext == request) as InboxViewsHolder;

    void Unlock() => Rows.IsScrollable = true;

    /// <param name="asked">Of one kind. Those that the server does not hand out can no longer be pressed.</param>
    /// <param name="celebrate">Begins the show of what was collected, and says where its chips are to fly from.</param>
    void Collect(List<PlayerRequest> asked, Question<AcceptGiftResponse> question, Func<List<AcceptGift>, Control?> celebrate)
    {
        // Swaps the keys of these rows for a loader. The list must not be empty, as Answered reads
        // asked[0].
        SetProcessing(asked, true);
        question(Answered, () =>
        {
            Toast.Tell("📡", "Request/Failed");
            // After a failed call the requests are open again, unlike a refusal, which marks them
            // as failed.
            SetProcessing(asked, false);
        });

        void Answered(AcceptGiftResponse reply)
        {
            foreach (var request in asked)
            {
                // The only one that was asked for need not be named.
                request.Earnings = reply.AcceptGifts.Find(gift => gift.RequestId == request.Id || gift.RequestId == "" && asked.Count == 1)?.Earnings;
                // The earnings decide, not the state: if A, B and C were asked for and the reply
                // names A and C, then B is marked as failed even on success.
                request.IsAccept = request.Earnings is not null;
                request.IsFailed = !request.IsAccept;
            }
            if (reply.State == AcceptGiftState.Success)
            {
                // Booked also when the view is hidden; just the show depends on its being seen.
                var reward = ChipReceive.Book(reply.AcceptGifts);
                Count(asked[0].Type, reply.AcceptGifts.Count);
                if (this.IsShown) RewardShow.Play(reward, celebrate(reply.AcceptGifts));
            }
            else
            {
                TellRefusal(reply.State);
            }
            // Comes after the celebration, because this redraws the rows, and one not yet marked
            // as celebrated would show its breakdown at rest.
            SetProcessing(asked, false);
        }
    }

    void SetProcessing(List<PlayerRequest> requests, bool isProcessing)
    {
        requests.ForEach(request => request.IsProcessing = isProcessing);
        // The flags change even when the view is gone; only the drawing is skipped.
        if (!this.IsGone) ShowRows();
    }

    void OpenChipGift(PlayerRequest request)
    {
        // Lets the inbox dismiss itself before the popup opens.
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

    /// <summary>One that is not here yet plays when it comes.</summary>
    void WatchVideo()
    {
        // Cleared before the call, so that a Changed raised during it can't start the video a
        // second time.
        _isWaitVideoReady = false;
        // Read beforehand, as watching may change it.
        var isReady = _video.IsReady;
        _video.WatchVideo();
        _isWaitVideoReady = !isReady && PopupView.Top is not Trailer;
    }

    void GetCollect(AdInfo video)
    {
        // Kept in a local, so that a press on another video before the claim is answered does not
        // move the reward to that row.
        if (_watched is not { } request || this.IsGone) return;
        VideoDouble.Claim(Rows, request.Type, video, reward =>
        {
            request.IsAccept = true;
            request.Earnings = new() { GrantedReward = reward.Chips };
            // The request is already marked, so the row is right when drawn, even if nothing is
            // celebrated now.
            if (!this.IsShown) return;
            RowOf(request)?.Celebrate(Unlock);
            ShowRows();
            RewardShow.Play(reward, RowOf(request)?.Key);
        });
    }
}
