/*
 * Searches the static fields of the client's assembly after a log out for anything that still
 * leads to the player. The test first fills those fields by playing and opening screens, notes
 * what belongs to the player, logs out, and then follows each field through collections and the
 * program's own objects. Holds decides whether a value leads to the player, and Parts names what
 * lies inside it.
 */
using System.Collections;
using System.Reflection;

namespace Vell.Client.Tests;

public class LogOutTests : AtTableTest
{
    const BindingFlags Declared = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>A hand is played and every screen opened first, so that each feature has had its chance to keep something in a static field.</summary>
    [AvaloniaFact]
    public void Nothing_of_a_player_is_kept_after_the_log_out()
    {
        Join(PokerMode.Holdem);
        GoOnUntil(() => DealerChat.Last?.Sits.Exists(seat => seat.UserId == Values.MyInfo.UserId) == true);
        Leave();
        foreach (var screen in ScreenOpeners.All.Where(known => !known.AtTable))
        {
            ScreenOpeners.Open([screen.Name]);
            RunUntil(() => ApiRequest.UnderWay == 0 && !Viewers.IsFetching);
            foreach (var popup in PopupView.Opened) popup.Destroy();
        }
        // Taken before the log out, which clears these values. The set compares by equality, so a
        // copy of the id or the token in another string is found too.
        HashSet<object> own = [Values.MyInfo.UserId, Values.MyInfo.Username!, Values.TokenResponse!.Token!, Values.MyInfo, Values.BonusState];

        Master.Logout();
        RunUntil(() => Master.ActiveScene == "Login");

        // Compares by reference, so that each object is opened once and circles come to an end. A
        // holder shared by two fields is therefore told of only under the first.
        HashSet<object> seen = new(ReferenceEqualityComparer.Instance);
        // Fields of open generic types cannot be read without type arguments, and constants never
        // change, so both are skipped.
        var fields = typeof(Values).Assembly.GetTypes().Where(type => !type.ContainsGenericParameters && type != typeof(Secrets))
            .SelectMany(type => type.GetFields(Declared | BindingFlags.Static)).Where(field => !field.IsLiteral);
        Assert.Equal([], fields.Where(field => Holds(field.GetValue(null))).Select(field => $"{field.DeclaringType}.{field.Name}"));
        Assert.Empty(Timer.Timers);

        // Controls, delegates and tasks are not looked into. Ownership is tested before the object
        // is marked as seen, so one of the player's own objects is found in every field that holds
        // it directly.
        bool Holds(object? value) => value is not (null or Control or Delegate or Task) && (own.Contains(value) || seen.Add(value) && Parts(value).Any(Holds));
    }

    /// <summary>
    /// Maps give keys and values, other collections their items, and objects of the two named
    /// namespaces their instance fields. Strings and all other types are leaves. A new namespace
    /// with state of its own has to be added here, or the search stops at its objects.
    /// </summary>
    static IEnumerable<object?> Parts(object value) => value switch
    {
        IDictionary map => [.. map.Keys.Cast<object>(), .. map.Values.Cast<object?>()],
        IEnumerable items and not string => items.Cast<object?>(),
        _ when value.GetType().Namespace is "Vell.Client" or "Vell.Rules" =>
            value.GetType().GetFields(Declared | BindingFlags.Instance).Select(field => field.GetValue(value)),
        _ => [],
    };
}
