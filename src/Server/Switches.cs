using System.Text.Json.Nodes;

namespace Vell.Server;

/// <summary>What the console can make the server do that it would never do by itself.</summary>
sealed class Switches
{
    public ConfigAlert Alert { get; set; } = new();
    public UpdateDemand Update { get; set; }
    public bool ShowLogin { get; set; } = true;

    /// <summary>Nobody signs in through the social network any more; its accounts can move to a mail sign-in.</summary>
    public bool IsSocialClosed { get; set; }
    public int ConfigFailures { get; set; }
    public int WebFailures { get; set; }

    /// <summary>A part of the address. Without it, a request that the game makes by itself may use up a failure.</summary>
    public string FailingRoute { get; set; } = "";

    /// <summary>So many claims, bets or moves are played, but their replies never arrive.</summary>
    public int LostReplies { get; set; }

    /// <summary>The next request that can be refused is.</summary>
    public bool RefusesNext { get; set; }

    /// <summary>Hands move no task, so that a table's chips are all that changes a balance.</summary>
    public bool AreTasksPaused { get; set; }

    /// <summary>Nobody is told of a tutorial that he has still to go through.</summary>
    public bool IsTutorialOff { get; set; }

    public TimeSpan WebDelay { get; set; }

    /// <summary>How long a reply takes after its request was carried out.</summary>
    public TimeSpan ReplyDelay { get; set; }
    public string? FailingLabel { get; set; }

    /// <summary>Answers every sign-in and every link with this code.</summary>
    public LoginResultCode? SignInRefusal { get; set; }

    /// <summary>Answers the next connections to the hub with this refusal.</summary>
    public ErrorMessageCode? LoginRefusal { get; set; }

    /// <summary>Members, by their wire keys, that replace those of every bonus state.</summary>
    public JsonObject State { get; set; } = [];

    public bool TakeLoss() => LostReplies > 0 && LostReplies-- > 0;

    public bool TakeRefusal()
    {
        var refuses = RefusesNext;
        RefusesNext = false;
        return refuses;
    }
}
