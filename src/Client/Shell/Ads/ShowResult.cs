namespace Vell.Client;

/// <summary>How a rewarded video ended.</summary>
public enum ShowResult { Skipped, Failed, Finished }
