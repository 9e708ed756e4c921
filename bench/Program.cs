using System.Diagnostics;
using System.Reflection;
using Vell.Bench;

// bench/run [start of a name]. Every benchmark gets a process of its own: a clean heap, and a window can be opened only once.
// Ends with an error if one broke off.
var benchmarks = new SortedDictionary<string, MethodInfo>(typeof(Figure).Assembly.GetTypes()
    .SelectMany(type => type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic))
    .Where(method => method.IsDefined(typeof(BenchmarkAttribute)))
    .ToDictionary(method => method.GetCustomAttribute<BenchmarkAttribute>()!.Name));

if (args is ["--only", var only])
{
    (benchmarks[only].Invoke(null, null) as Task)?.GetAwaiter().GetResult();
    return 0;
}

var status = 0;
Figure.Print("", "measured", "goal");
foreach (var name in benchmarks.Keys.Where(name => name.StartsWith(args.FirstOrDefault("")!, StringComparison.Ordinal)))
{
    Console.WriteLine(name);
    using var process = Process.Start(Environment.ProcessPath!, ["--only", name]);
    if (!process.WaitForExit(TimeSpan.FromMinutes(6))) process.Kill(entireProcessTree: true);
    process.WaitForExit();
    if (process.ExitCode == 0) continue;
    Figure.Print("broke off", $"exit code {process.ExitCode}");
    status = 1;
}
return status;
