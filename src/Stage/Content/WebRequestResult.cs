namespace Vell.Stage;

/// <summary>The record of a request that the content host did not serve. The code is 0 when no answer came.</summary>
public sealed record WebRequestResult(string Url, int ResponseCode, string Error);
