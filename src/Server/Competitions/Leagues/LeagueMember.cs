namespace Vell.Server;

/// <summary>What a player has won in the latest seasons and play-offs, and what of it has been paid.</summary>
sealed class LeagueMember
{
    /// <summary>By the id of a season or play-off.</summary>
    public Dictionary<string, PeriodScore> Scores { get; set; } = [];

    /// <summary>The best league whose prize has been sent.</summary>
    public int Rewarded { get; set; }

    /// <summary>The end of a season that the player has not been told of.</summary>
    public LeagueResult? Result { get; set; }
}
