using Avalonia.VisualTree;

namespace Vell.Client;

/// <summary>
/// Collecting a reward: locks the key, asks, books the reply whatever became of the screen, and flies the reward into the balances.
/// After a refusal or a failure the key comes back with a word.
/// <code>
/// new Claim&lt;BonusResponse&gt;(CollectKey) { Ask = (reply, failed) => Api.Bonus.Daily(reply, failed), Take = TakeDaily, Done = Refresh }.Send();
/// </code>
/// </summary>
/// <param name="key">The key that was pressed, or a panel of keys that all have to wait.</param>
public sealed class Claim<T>(Control key)
{
    const double RingAfter = 0.4;

    public required Question<T> Ask { get; init; }

    /// <summary>Stores what else the reply tells, and says what it grants; none for a refusal. The screen may be gone.</summary>
    public required Func<T, Reward?> Take { get; init; }

    /// <summary>A show before the reward flies, such as a wheel's spin. It ends by calling its second argument.</summary>
    public Action<T, Action>? Reveal { get; init; }

    /// <summary>Where the reward flies from; the key unless it is set.</summary>
    public Control? From { get; init; }

    /// <summary>Shown when the answer takes a while.</summary>
    public LoadingRing? Ring { get; init; }

    public string RefusalKey { get; init; } = "Request/Refused";

    /// <summary>The reward has landed, and the screen is still there.</summary>
    public Action? Done { get; init; }

    /// <summary>Refused or failed, and the screen is still there.</summary>
    public Action? Denied { get; init; }

    public void Send()
    {
        if (key.IsLocked) return;
        var screen = key.FindAncestorOfType<PopupView>(includeSelf: true) ?? key.FindAncestorOfType<View>(includeSelf: true) ?? key;
        var waiting = Ring?.After(RingAfter, () => Ring.IsVisible = true, realTime: true);
        key.Send(Ask, reply =>
        {
            StopRing();
            Answered(screen, reply);
        }, () =>
        {
            StopRing();
            Deny();
        });

        void StopRing()
        {
            waiting?.Cancel();
            Ring?.IsVisible = false;
        }
    }

    void Answered(Control screen, T reply)
    {
        if (Take(reply) is not { } reward)
        {
            Toast.Tell("🤷", RefusalKey);
            Deny();
            return;
        }
        var hold = Purse.HoldBack(screen, reward.Chips, reward.Gold);
        Books.Grant(reward);
        if (Reveal is not null && screen.IsShown) Reveal(reply, Fly);
        else Fly();

        void Fly()
        {
            RewardShow.Play(reward, From ?? key, () =>
            {
                if (!screen.IsGone) Done?.Invoke();
            });
            hold.Dispose();
        }
    }

    void Deny()
    {
        if (!key.IsGone) Denied?.Invoke();
    }
}
