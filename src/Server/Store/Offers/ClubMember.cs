namespace Vell.Server;

/// <summary>Days of <see cref="World.Today"/>: the last for which the club has paid, and the last for which it will.</summary>
sealed class ClubMember
{
    public int PaidDay { get; set; }
    public int LastDay { get; set; }
}
