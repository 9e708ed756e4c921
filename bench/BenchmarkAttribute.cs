namespace Vell.Bench;

/// <summary>Marks a static method without arguments that measures something and prints it with <see cref="Figure"/>.</summary>
[AttributeUsage(AttributeTargets.Method)]
sealed class BenchmarkAttribute(string name) : Attribute
{
    public string Name => name;
}
