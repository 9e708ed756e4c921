using System.Diagnostics.CodeAnalysis;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization.Metadata;

namespace Vell.Rules;

/// <summary>
/// The one place for the wire's JSON conventions. A member travels under its key, or under its name where it has none; reading ignores case and
/// unknown members; computed members never travel; and a null never lands in a member that is not declared nullable: its default stays.
/// </summary>
public static class Json
{
    public const int MaxDepth = 64, MaxLength = 8 << 20;

    /// <summary>For all reading, for hub arguments, and for whatever the server writes: names as declared, nulls kept.</summary>
    public static readonly JsonSerializerOptions Hub = Frozen(new()
    {
        // Records come from the generated context, so that start-up emits no code; reflection serves what nobody listed.
        TypeInfoResolver = JsonTypeInfoResolver.Combine(RecordsContext.Default, new DefaultJsonTypeInfoResolver()).WithAddedModifier(ApplyMemberRules),
        Converters = { new WholeNumberConverter<int>(), new WholeNumberConverter<long>(), new TextConverter() },
        NumberHandling = JsonNumberHandling.AllowReadingFromString,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        PropertyNameCaseInsensitive = true,
        AllowTrailingCommas = true,
        ReadCommentHandling = JsonCommentHandling.Skip,
        MaxDepth = MaxDepth,
    });

    /// <summary>For the bodies that the client posts and the lists it stores: names and dictionary keys in camel case, nulls and loops left out.</summary>
    public static readonly JsonSerializerOptions Web = Frozen(new(Hub)
    {
        PropertyNamingPolicy = JsonNamingPolicy.CamelCase,
        DictionaryKeyPolicy = JsonNamingPolicy.CamelCase,
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull,
        ReferenceHandler = ReferenceHandler.IgnoreCycles,
    });

    static readonly JsonSerializerOptions Indented = Frozen(new(Web) { WriteIndented = true });

    /// <summary>The text under the <see cref="Web"/> conventions.</summary>
    public static string Write(object? value, bool indented = false) => JsonSerializer.Serialize(value, indented ? Indented : Web);

    /// <summary>The text under the <see cref="Hub"/> conventions.</summary>
    public static string WriteWhole(object? value) => JsonSerializer.Serialize(value, Hub);

    /// <summary>The value as the hub would deliver it.</summary>
    public static JsonElement ToElement(object? value) => JsonSerializer.SerializeToElement(value, Hub);

    /// <summary>"null" gives the default of any type; an empty text gives no record, but is no number or flag.</summary>
    /// <exception cref="JsonException">The text is damaged, of another shape, too deep or too long.</exception>
    public static T? Read<T>(string? text)
    {
        if (text?.Length > MaxLength) throw new JsonException($"The text is longer than {MaxLength} characters.");
        var trimmed = text.AsSpan().Trim();
        try
        {
            return trimmed is "null" || (trimmed.IsEmpty && default(T) is null) ? default : JsonSerializer.Deserialize<T>(trimmed, Hub);
        }
        catch (Exception refused) when (refused is FormatException or ArgumentException)
        {
            throw new JsonException(refused.Message, refused);
        }
    }

    public static bool TryRead<T>(string? text, out T? value, [NotNullWhen(false)] out JsonException? failure)
    {
        try
        {
            (value, failure) = (Read<T>(text), null);
            return true;
        }
        catch (JsonException damaged)
        {
            (value, failure) = (default, damaged);
            return false;
        }
    }

    static JsonSerializerOptions Frozen(JsonSerializerOptions options)
    {
        options.MakeReadOnly();
        return options;
    }

    static void ApplyMemberRules(JsonTypeInfo type)
    {
        // The one exception: who reads a report gets its table with all that follows from the rest.
        var isReported = type.Type == typeof(RoomInfo) && type.Options.PropertyNamingPolicy is not null;
        for (var i = type.Properties.Count - 1; i >= 0; i--)
        {
            var member = type.Properties[i];
            if (member.Set is not { } set)
            {
                if (member.AssociatedParameter is null && !isReported) type.Properties.RemoveAt(i);
            }
            else if (!member.IsSetNullable && !member.PropertyType.IsValueType)
            {
                member.Set = (record, value) =>
                {
                    if (value is not null) set(record, value);
                };
            }
        }
    }
}
