using System.Text.Json;
using System.Text.Json.Serialization;

namespace Game.Core.Settings;

/// <summary>In an asset a typed value is just its default: <c>"MusicEnable": true</c>.</summary>
sealed class SettingValueJson : JsonConverterFactory
{
    public override bool CanConvert(Type type) => typeof(ValueDrawer).IsAssignableFrom(type);

    public override JsonConverter CreateConverter(Type type, JsonSerializerOptions options)
    {
        var held = type;
        while (!held.IsGenericType || held.GetGenericTypeDefinition() != typeof(SettingValue<>)) held = held.BaseType!;
        return (JsonConverter)Activator.CreateInstance(typeof(Of<,>).MakeGenericType(type, held.GetGenericArguments()[0]))!;
    }

    sealed class Of<V, T> : JsonConverter<V> where V : SettingValue<T>
    {
        public override V Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            (V)Activator.CreateInstance(type, JsonSerializer.Deserialize<T>(ref reader, options))!;

        public override void Write(Utf8JsonWriter writer, V value, JsonSerializerOptions options) => JsonSerializer.Serialize(writer, value.value, options);
    }
}
