namespace Vell.Bench;

static class Figure
{
    /// <summary>One row of the table.</summary>
    public static void Print(string what, string measured, string goal = "") => Console.WriteLine($"  {what,-48}{measured,28}   {goal}".TrimEnd());
}
