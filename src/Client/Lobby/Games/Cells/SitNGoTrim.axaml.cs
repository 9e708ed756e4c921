namespace Vell.Client;

/// <summary>What only the sit-and-go cell carries: the city's ring and the page with the rules.</summary>
public sealed partial class SitNGoTrim : View
{
    public SitNGoTrim() => InitializeComponent();
}
