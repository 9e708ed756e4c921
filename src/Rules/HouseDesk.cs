namespace Vell.Rules;

/// <summary>Where the house pays what was won by letter. Each stands in the letter in the place of a sender's id.</summary>
public static class HouseDesk
{
    public const string Scratch = "scratch", Hilo = "hilo", Club = "club", RushPass = "rushpass";
}
