using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Game.Core.Data;

/// <summary>
/// JSON in two forms. Plain: objects are maps of text to value, whole numbers long, others double, arrays lists.
/// Mapped: a record's public fields and settable properties are its keys, letter case aside; unknown keys don't matter,
/// missing ones leave the default.
/// </summary>
public static class Json
{
    static readonly JsonSerializerOptions Options = new()
    {
        IncludeFields = true,
        IgnoreReadOnlyProperties = true,
        PropertyNameCaseInsensitive = true,
        AllowTrailingCommas = true,
        ReadCommentHandling = JsonCommentHandling.Skip,
        NumberHandling = JsonNumberHandling.AllowReadingFromString,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        // Our deepest block has 9 levels. The limit only stops a broken answer from overflowing the stack, which is small on Windows.
        MaxDepth = 200,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { LeaveOutThings, NameAxes } },
        Converters = { new PlainConverter(), new NumberEnumConverter(), new FiniteFloat(), new FiniteDouble(), new Settings.SettingValueJson() },
    };
    static readonly JsonSerializerOptions Indented = new(Options) { WriteIndented = true };

    /// <summary>Throws a <see cref="JsonException"/> for text that is not JSON.</summary>
    public static object? Parse(string text) => Read<object>(text);

    /// <summary>Throws a <see cref="JsonException"/> for text that is not such a record.</summary>
    public static T? Read<T>(string text) => JsonSerializer.Deserialize<T>(text, Options);

    /// <summary>A record from plain JSON. Nulls in it are as good as missing: they leave the record's defaults alone.</summary>
    public static T? Map<T>(object? plain) => Read<T>(Write(WithoutNulls(plain)));

    /// <summary>On one line, for plain values and records alike.</summary>
    public static string Write(object? value, bool indented = false) => JsonSerializer.Serialize(value, indented ? Indented : Options);

    /// <summary>A record may point to what it is about: pictures and objects of the scene are no data.</summary>
    static void LeaveOutThings(JsonTypeInfo type)
    {
        for (var i = type.Properties.Count - 1; i >= 0; i--)
        {
            var kind = type.Properties[i].PropertyType;
            kind = kind.GetElementType() ?? (kind.IsGenericType ? kind.GetGenericArguments()[^1] : kind);
            if (typeof(Living).IsAssignableFrom(kind) || kind == typeof(Picture)) type.Properties.RemoveAt(i);
        }
    }

    /// <summary>Places are written as x, y and z.</summary>
    static void NameAxes(JsonTypeInfo type)
    {
        if (type.Type != typeof(Vector2) && type.Type != typeof(Vector3)) return;
        foreach (var axis in type.Properties) axis.Name = axis.Name.ToLowerInvariant();
    }

    static object? WithoutNulls(object? plain) => plain switch
    {
        IReadOnlyDictionary<string, object?> map => map.Where(m => m.Value is not null).ToDictionary(m => m.Key, m => WithoutNulls(m.Value)),
        List<object?> list => list.ConvertAll(WithoutNulls),
        _ => plain,
    };
}
