using System.Globalization;
using Microsoft.AspNetCore.Http;

namespace Vell.Server;

/// <summary>A request as its operation sees it.</summary>
/// <param name="values">The path's segments after the operation's name, decoded.</param>
sealed class WebCall(Account? caller, string[] values, string body, IQueryCollection query, IFormCollection form)
{
    /// <summary>The signed-in player. Status 403 is what makes the client ask the hub for a new token.</summary>
    public Account Account => caller ?? throw new WebRefusal(StatusCodes.Status403Forbidden, "The token is unknown or has expired.");

    /// <summary>With which the player has shown who it is.</summary>
    public string Token { get; init; } = "";

    public string this[int position] => values[position];

    public T Value<T>(int position) where T : IParsable<T> =>
        T.TryParse(values[position], CultureInfo.InvariantCulture, out var value) ? value : throw Malformed();

    /// <summary>A value after the "?"; none when it is missing or empty.</summary>
    public string? Query(string name) => query[name].FirstOrDefault() is { Length: > 0 } value ? value : null;

    /// <summary>Of an upload's form; empty where it has no such field.</summary>
    public string Field(string name) => form[name].ToString();

    public byte[]? File(string name)
    {
        if (form.Files[name] is not { } file) return null;
        using var reader = new BinaryReader(file.OpenReadStream());
        return reader.ReadBytes((int)file.Length);
    }

    public T? Query<T>(string name) where T : struct, IParsable<T> =>
        Query(name) is not { } text ? null : T.TryParse(text, CultureInfo.InvariantCulture, out var value) ? value : throw Malformed();

    public T Body<T>() => Json.TryRead<T>(body, out var record, out _) && record is not null
        ? record
        : throw new WebRefusal(StatusCodes.Status400BadRequest, $"The body is no {typeof(T)}");

    static WebRefusal Malformed() => new(StatusCodes.Status400BadRequest, "The request cannot be read.");
}
