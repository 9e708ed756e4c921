/*
 * Plays each gallery sample for two seconds and fails if any fault is reported. Faults.Report is
 * static, so the former handler is restored even when a sample throws.
 */
namespace Vell.Client.Tests;

public class GalleryTests
{
    public static TheoryData<string> Names => [.. Samples.Names];

    [AvaloniaTheory, MemberData(nameof(Names))]
    public void A_sample_opens_plays_and_closes_without_a_fault(string name)
    {
        var (report, faults) = (Faults.Report, new List<string>());
        Faults.Report = (place, fault) => faults.Add($"{place}: {fault}");
        try
        {
            GalleryPictures.Take(name, new Size(640, 360), seconds: 2).Dispose();
        }
        finally
        {
            Faults.Report = report;
        }
        Assert.Empty(faults);
    }
}
