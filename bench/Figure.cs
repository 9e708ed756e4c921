namespace Vell.Bench;

static class Figure
{
    /// <summary>One row of the table.</summary>
    public static void Print(string what, string measured, string goal = "") => Console.WriteLine($"  {what,-56}{measured,26}   {goal}".TrimEnd());
}
