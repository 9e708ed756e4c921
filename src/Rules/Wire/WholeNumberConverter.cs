using System.Globalization;
using System.Numerics;
using System.Text.Json;

namespace Vell.Rules;

/// <summary>Also reads "12", 12.0 and 1.2e1, as loosely typed values come. A number that does not fit is a failure, never a wrapped amount.</summary>
sealed class WholeNumberConverter<T> : JsonConverter<T> where T : struct, IBinaryInteger<T>
{
    public override T Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options)
    {
        try
        {
            if (reader.TokenType is JsonTokenType.String or JsonTokenType.PropertyName) return T.Parse(reader.GetString()!, CultureInfo.InvariantCulture);
            return reader.TryGetInt64(out var whole) ? T.CreateChecked(whole) : T.CreateChecked(Math.Round(reader.GetDecimal()));
        }
        catch (Exception failure) when (failure is OverflowException or FormatException)
        {
            throw new JsonException(null, failure);
        }
    }

    public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options) => writer.WriteNumberValue(long.CreateTruncating(value));

    // As in TextConverter: left to the base class, dictionary keys do not always work.
    public override T ReadAsPropertyName(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options) =>
        Read(ref reader, typeToConvert, options);

    public override void WriteAsPropertyName(Utf8JsonWriter writer, T value, JsonSerializerOptions options) =>
        writer.WritePropertyName(value.ToString(null, CultureInfo.InvariantCulture));
}
