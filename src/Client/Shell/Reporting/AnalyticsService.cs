namespace Vell.Client;

/// <summary>Who is told of what the player does.</summary>
public enum AnalyticsService { Analytics, AppMetrics, Attribution }
