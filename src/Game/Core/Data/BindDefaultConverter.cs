/*
 * Fills ConvertService with a reader and a printer for text, the whole and fractional number
 * types, char, bool, Guid, DateTime and TimeSpan, nearly all taken from DefaultConverter. Lookups
 * for these types find nothing until Initialize has run, and a second run throws at the first
 * type, because ConvertService refuses duplicates. Enums get no entry here.
 */
using Vorn.Meta;
using static Game.Core.Data.DefaultConverter;

namespace Game.Core.Data;

/// <summary>The simple types can be converted from the start.</summary>
[Initialisable]
static class BindDefaultConverter
{
    [Initialise]
    static void Initialize()
    {
        // The one-parameter lambda picks the overload whose parsing can't fail. Null becomes empty
        // text in both directions, so a reader of strings gets no null.
        ConvertService.AddConverter<string>((string? text) => text ?? "", text => text ?? "");
        ConvertService.AddConverter<byte>(TryParseByte, DefaultConverter.ToString);
        ConvertService.AddConverter<sbyte>(TryParseSbyte, DefaultConverter.ToString);
        ConvertService.AddConverter<int>(TryParseInt, DefaultConverter.ToString);
        ConvertService.AddConverter<uint>(TryParseUint, DefaultConverter.ToString);
        ConvertService.AddConverter<short>(TryParseShort, DefaultConverter.ToString);
        ConvertService.AddConverter<ushort>(TryParseUshort, DefaultConverter.ToString);
        ConvertService.AddConverter<long>(TryParseLong, DefaultConverter.ToString);
        ConvertService.AddConverter<ulong>(TryParseUlong, DefaultConverter.ToString);
        ConvertService.AddConverter<float>(TryParseFloat, DefaultConverter.ToString);
        ConvertService.AddConverter<double>(TryParseDouble, DefaultConverter.ToString);
        ConvertService.AddConverter<char>(TryParseChar, DefaultConverter.ToString);
        ConvertService.AddConverter<bool>(TryParseBool, DefaultConverter.ToString);
        ConvertService.AddConverter<Guid>(TryParseGuid, DefaultConverter.ToString);
        ConvertService.AddConverter<DateTime>(TryParseDateTime, DefaultConverter.ToString);
        ConvertService.AddConverter<TimeSpan>(TryParseTimeSpan, DefaultConverter.ToString);
    }
}
