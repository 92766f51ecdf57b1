using System.Globalization;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Game.Core.Data;

/// <summary>On an enumeration: written by name. Read by name, letter case aside, or by number.</summary>
public sealed class CustomStringEnumConverter : JsonStringEnumConverter;

/// <summary>All other enumerations are written by number and read either way.</summary>
sealed class NumberEnumConverter : JsonConverterFactory
{
    public override bool CanConvert(Type type) => type.IsEnum && !type.IsDefined(typeof(JsonConverterAttribute), false);

    public override JsonConverter CreateConverter(Type type, JsonSerializerOptions options) =>
        (JsonConverter)Activator.CreateInstance(typeof(Of<>).MakeGenericType(type))!;

    sealed class Of<T> : JsonConverter<T> where T : struct, Enum
    {
        public override T Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            reader.TokenType == JsonTokenType.Number ? (T)Enum.ToObject(type, reader.GetInt64()) : Named(reader.GetString());

        public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options) => writer.WriteNumberValue(Convert.ToInt64(value));

        public override T ReadAsPropertyName(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => Named(reader.GetString());

        public override void WriteAsPropertyName(Utf8JsonWriter writer, T value, JsonSerializerOptions options) => writer.WritePropertyName(value.ToString());

        static T Named(string? name) =>
            Enum.TryParse<T>(name, true, out var value) ? value : throw new JsonException($"{typeof(T).Name} has no member {name}");
    }
}

/// <summary>Values whose type nobody knows become plain ones: maps, lists, texts, bools, long and double.</summary>
sealed class PlainConverter : JsonConverter<object>
{
    /// <summary>The values that are being written, each inside the one before.</summary>
    [ThreadStatic] static List<object>? begun;

    public override object? Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
    {
        switch (reader.TokenType)
        {
            case JsonTokenType.True: return true;
            case JsonTokenType.False: return false;
            case JsonTokenType.String: return reader.GetString();
            case JsonTokenType.Number when reader.TryGetInt64(out var whole): return whole;
            case JsonTokenType.Number: return reader.GetDouble();
            case JsonTokenType.StartObject: return JsonSerializer.Deserialize<Dictionary<string, object?>>(ref reader, options);
            case JsonTokenType.StartArray: return JsonSerializer.Deserialize<List<object?>>(ref reader, options);
            default: return null;
        }
    }

    public override void Write(Utf8JsonWriter writer, object value, JsonSerializerOptions options)
    {
        if (value.GetType() == typeof(object))
        {
            writer.WriteRawValue("{}");
            return;
        }
        // The serialiser's own limit of depth begins anew with each of these values, so it would go round until the stack overflows.
        var around = begun ??= [];
        foreach (var outer in around) if (ReferenceEquals(outer, value)) throw new JsonException($"{value.GetType().Name} contains itself");
        around.Add(value);
        try { JsonSerializer.Serialize(writer, value, value.GetType(), options); }
        finally { around.RemoveAt(around.Count - 1); }
    }
}

// A share of nothing, such as 0 right answers of 0, is no number in JSON, and whoever reads it would refuse the whole record: it counts as 0.

sealed class FiniteFloat : JsonConverter<float>
{
    public override float Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
        reader.TokenType == JsonTokenType.String ? float.Parse(reader.GetString()!, CultureInfo.InvariantCulture) : reader.GetSingle();

    public override void Write(Utf8JsonWriter writer, float value, JsonSerializerOptions options) => writer.WriteNumberValue(float.IsFinite(value) ? value : 0);
}

sealed class FiniteDouble : JsonConverter<double>
{
    public override double Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
        reader.TokenType == JsonTokenType.String ? double.Parse(reader.GetString()!, CultureInfo.InvariantCulture) : reader.GetDouble();

    public override void Write(Utf8JsonWriter writer, double value, JsonSerializerOptions options) => writer.WriteNumberValue(double.IsFinite(value) ? value : 0);
}
