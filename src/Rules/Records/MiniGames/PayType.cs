namespace Vell.Rules;

/// <summary>The level of a mini game: the day's free one, or one of three paid.</summary>
public enum PayType { DailyFree, Bronze, Silver, Gold }
