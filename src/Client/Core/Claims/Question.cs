namespace Vell.Client;

/// <summary>
/// A call of the web service or the hub, which ends in exactly one of its two actions:
/// <c>(reply, failed) => Api.Bonus.Daily(reply, failed)</c>.
/// </summary>
public delegate void Question<T>(Action<T> reply, Action failed);
