/*
 * Leads the player through a series of videos: offer, watching, claim, prizes, and back to the
 * offer. Set draws everything from Values.BonusState and is run again whenever that may have
 * changed. A watched video comes back through CollectVideoBonus, which claims the reward; Play
 * shows it, and Rest ends the claim and calls Set. _isClaiming spans that whole stretch and keeps
 * the button away.
 */
using Avalonia.Layout;

namespace Vell.Client;

/// <summary>Offers the next of ten rewarded videos, and ticks off those that were watched.</summary>
public sealed partial class VideoChallengeItem : View
{
    const int Length = 10;
    const double Beat = 0.5;

    readonly VideoOffer _video;
    readonly Control[] _oks;
    bool _isClaiming;

    public VideoChallengeItem()
    {
        InitializeComponent();
        // Each tick stands at its number less one, which DoOks relies on when it compares the
        // index with the count.
        _oks = [.. Enumerable.Range(1, Length).Select(AddTick)];
        var isAtTable = Values.Scripts.Room is not null;
        Ground.Classes.Set("well", isAtTable);
        _video = new(isAtTable ? "RoomChallengeVideo" : "LobbyChallengeVideo", this, CollectVideoBonus);
        _video.Changed += SetAdsClickable;
        ClickButton.Click += (_, _) => WatchAd();
        VideoSeries.Follow(this, Set);
        PlayButton.FadeTo(0.2, 0.8).Ease(Ease.Linear).Forever(Loop.Yoyo);
    }

    /// <summary>A video's reward is booked.</summary>
    public event Action? Rewarded;

    /// <summary>
    /// Read afresh at each use, so the code after a booking sees the new streak.
    /// </summary>
    static BonusStateResponse State => Values.BonusState;
    static bool IsOffered => State.VideoRemaining > 0 && State.VideoStreak < Length;

    public void Set()
    {
        Blocker.IsVisible = !State.IsReady;
        Offer.IsVisible = State.IsReady;
        // Without a state there is nothing to draw, so it tries again after 1 until there is.
        if (!State.IsReady)
        {
            this.After(1, Set);
            return;
        }

        TimerText.Text = TimeTexts.Span(State.NextVideoTime);
        // When the wait ends, Set runs once more and starts from the state as it is then.
        Timer.StartNew(new()
        {
            TimerName = "NextVideoTimeChallenges",
            TimeLeft = State.NextVideoTime,
            destroyCheck = this,
            OnTick = left => TimerText.Text = TimeTexts.Span((long)left),
            OnEnd = _ => this.After(1, Set),
        });
        TimerText.IsVisible = State.VideoRemaining < 1;
        Title.IsVisible = State.VideoRemaining > 0;
        Title.Text = State.VideoStreak < Length
            ? Localization.Text("Challenges/Video/Offer", ("chips", VideoSeries.OfferText))
            : Localization.Text("Challenges/Video/AllWatched");
        Progress.FadeTo(State.VideoRemaining < 1 ? 0.4 : 1, 0.3);
        SetAdsClickable();
        DoOks(withAnim: false, State.VideoStreak);
    }

    public void WatchAd()
    {
        // Checked again here, since the method is public and can be called while the button is
        // hidden.
        if (IsOffered) _video.WatchVideo();
    }

    protected override void OnCreated() => _video.Register();

    Control AddTick(int number)
    {
        var ok = new Plaque { Classes = { "level", "done" }, Width = 42, Height = 42, Child = new Icon { Of = "check-bold", Width = 22, Height = 22 } };
        var place = new Plaque { Classes = { "level" }, Width = 42, Height = 42, Child = new TextBlock { Text = $"{number}", FontSize = 18 } };
        Ticks.Add(new Panel { Children = { place, ok } });
        return ok;
    }

    void SetAdsClickable()
    {
        ClickButton.IsVisible = IsOffered && _video.IsReady && !_isClaiming;
        // Shown while a claim waits for its reply, until the prizes take over, and also while a
        // video is on offer but not yet ready.
        Loader.IsVisible = _isClaiming && !Prizes.IsVisible || IsOffered && !_video.IsReady;
    }

    void DoOks(bool withAnim, int howMany)
    {
        // One step behind the count: 1 watched gives 0, 4 give 0.3 and 10 give 0.9.
        Filler.Value = howMany / (double)Length - 0.1;
        // Has to come before the loop, which makes the newest tick visible; after it, the search
        // would find the next one instead.
        if (withAnim && Array.Find(_oks, ok => !ok.IsVisible) is { } newest) Use.BumpAnim(newest, 0, 1, Beat);
        foreach (var (index, ok) in _oks.Index()) ok.IsVisible = index < howMany;
    }

    void CollectVideoBonus(AdInfo video)
    {
        _isClaiming = true;
        SetAdsClickable();
        ClickButton.Send<BonusResponse>((reply, failed) => Api.Bonus.Video(video, reply, failed), reply =>
        {
            // Booked before the check for a closed view, so the reward counts even if the player
            // has left.
            if (VideoSeries.Book(reply) is not { } reward)
            {
                Toast.Tell("🤷", "Request/Refused");
                // Brings the offer back; a failed request ends in the same way.
                Rest();
                return;
            }

            if (this.IsGone) return;
            Rewarded?.Invoke();
            Play(reward);
        }, Rest);
    }

    void Rest()
    {
        _isClaiming = false;
        if (!this.IsGone) Set();
    }

    /// <summary>The prizes appear one after the other in the offer's place; a tenth video shows its gold.</summary>
    void Play(Reward r)
    {
        // A streak of 10 and one that has gone back to 0 both leave no remainder. That is why the
        // ticks below are drawn with Length and not with the streak.
        var isTenth = State.VideoStreak % Length == 0;
        Benefit[] prizes = [Benefit.Chips(r.Chips), Benefit.Tickets(r.Tickets), isTenth ? Benefit.Gold(r.Gold) : Benefit.VipPoints(r.VipPoints)];
        Loader.IsVisible = false;
        Prizes.DestroyChildren();
        Prizes.IsVisible = true;
        Prizes.Opacity = 1;

        var heading = Offer.Children[0];
        var show = this.Sequence()
            .Append(heading.FadeTo(0, Beat))
            .Call(() => Audio.PlayOneShot(isTenth ? Audio._audio.levelUp : Audio._audio.LuckyRewardOpen));
        // Pairs each prize with its amount by position, so both lists must keep the same order. An
        // amount of zero gets no view and no beat in the sequence.
        foreach (var (prize, _) in prizes.Zip([r.Chips, r.Tickets, isTenth ? r.Gold : r.VipPoints]).Where(each => each.Second > 0))
        {
            var view = Prizes.Add(BenefitView.Small(prize, 60));
            view.HorizontalAlignment = HorizontalAlignment.Center;
            view.Opacity = 0;
            show.Append(view.FadeTo(1, Beat));
        }
        // The new tick comes first, then Rest redraws from the state. The prizes are still visible
        // at that point and fade out as the heading returns.
        show.Wait(Beat).Call(() => DoOks(withAnim: true, isTenth ? Length : State.VideoStreak))
            .Wait(Beat).Call(Rest)
            .Append(Prizes.FadeTo(0, 0.4)).Join(heading.FadeTo(1, 0.4))
            .OnComplete(() => Prizes.IsVisible = false);
    }
}
