namespace Vell.Rules;

/// <summary>The outside service that shows rewarded videos.</summary>
public enum AdProviderType { First, Second, Third, Mediation }
