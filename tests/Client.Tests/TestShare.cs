using Xunit.Sdk;
using Xunit.v3;

namespace Vell.Client.Tests;

/// <summary>
/// A process has one thread for windows, so <c>./test</c> starts several.
/// With VELL_TEST_SHARE=2/6 this one runs the second sixth of each class.
/// </summary>
public sealed class TestShare : ITestCaseOrderer
{
    public IReadOnlyCollection<T> OrderTestCases<T>(IReadOnlyCollection<T> testCases) where T : notnull, ITestCase
    {
        var share = Array.ConvertAll((Environment.GetEnvironmentVariable("VELL_TEST_SHARE") ?? "1/1").Split('/'), int.Parse);
        return [.. testCases.OrderBy(test => test.TestCaseDisplayName, StringComparer.Ordinal).ThenBy(test => test.UniqueID, StringComparer.Ordinal)
            .Where((test, index) => (test.TestClassName!.Length + index) % share[1] == share[0] - 1)];
    }
}
