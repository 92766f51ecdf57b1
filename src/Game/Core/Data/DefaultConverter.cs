/*
 * Reads and prints the simple types in the invariant culture, so that text stored on one machine
 * means the same on another. Each TryParse form first asks Empty, which accepts null or empty text
 * as zero, and only then calls the library's parser. The Parse forms go through the shared Parse
 * helper, which logs a failure and returns the zero that the TryParse form left behind. Enums have
 * their own pair of methods, and there the two forms treat empty text differently.
 */
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using Vorn.Logging;

namespace Game.Core.Data;

/// <summary>
/// How stored text reads and how values are printed, on every machine the same. Empty text is the type's zero value.
/// The Parse forms warn about text that doesn't fit and go on with zero.
/// </summary>
public static class DefaultConverter
{
    static readonly CultureInfo Plain = CultureInfo.InvariantCulture;

    /// <summary>
    /// The whole-number readers allow a sign and surrounding spaces, but no decimal point or group
    /// separators. Out of range is a failure, not a wrap: "256" gives false and 0 here. Text of
    /// spaces only isn't empty, so it fails too.
    /// </summary>
    public static bool TryParseByte(string? text, out byte value) => Empty(text, out value) || byte.TryParse(text, NumberStyles.Integer, Plain, out value);
    public static bool TryParseSbyte(string? text, out sbyte value) => Empty(text, out value) || sbyte.TryParse(text, NumberStyles.Integer, Plain, out value);
    public static bool TryParseInt(string? text, out int value) => Empty(text, out value) || int.TryParse(text, NumberStyles.Integer, Plain, out value);
    public static bool TryParseUint(string? text, out uint value) => Empty(text, out value) || uint.TryParse(text, NumberStyles.Integer, Plain, out value);
    public static bool TryParseShort(string? text, out short value) => Empty(text, out value) || short.TryParse(text, NumberStyles.Integer, Plain, out value);
    public static bool TryParseUshort(string? text, out ushort value) => Empty(text, out value) || ushort.TryParse(text, NumberStyles.Integer, Plain, out value);
    public static bool TryParseLong(string? text, out long value) => Empty(text, out value) || long.TryParse(text, NumberStyles.Integer, Plain, out value);
    public static bool TryParseUlong(string? text, out ulong value) => Empty(text, out value) || ulong.TryParse(text, NumberStyles.Integer, Plain, out value);

    /// <summary>A comma always counts as a decimal point.</summary>
    public static bool TryParseFloat(string? text, out float value) =>
        Empty(text, out value) || float.TryParse(text!.Replace(',', '.'), NumberStyles.Any, Plain, out value) && Fits(text, ref value);

    /// <summary>
    /// As the comma turns into a point, it can't group thousands: "1,5" is 1.5, but "1,234.5"
    /// becomes "1.234.5" and fails.
    /// </summary>
    public static bool TryParseDouble(string? text, out double value) =>
        Empty(text, out value) || double.TryParse(text!.Replace(',', '.'), NumberStyles.Any, Plain, out value) && Fits(text, ref value);

    /// <summary>
    /// Exactly one character; "ab" fails.
    /// </summary>
    public static bool TryParseChar(string? text, out char value) => Empty(text, out value) || char.TryParse(text, out value);
    /// <summary>
    /// Takes "true" and "false" in any case; "1" and "yes" fail.
    /// </summary>
    public static bool TryParseBool(string? text, out bool value) => Empty(text, out value) || bool.TryParse(text, out value);
    public static bool TryParseGuid(string? text, out Guid value) => Empty(text, out value) || Guid.TryParse(text, out value);
    /// <summary>With a time zone in the text it becomes universal time.</summary>
    public static bool TryParseDateTime(string? text, out DateTime value) =>
        Empty(text, out value) || DateTime.TryParse(text, Plain, DateTimeStyles.AdjustToUniversal, out value);
    /// <summary>
    /// A bare number counts as days: "5" is five days, "0:05" five minutes.
    /// </summary>
    public static bool TryParseTimeSpan(string? text, out TimeSpan value) => Empty(text, out value) || TimeSpan.TryParse(text, Plain, out value);

    public static byte ParseByte(string? text) => Parse<byte>(TryParseByte, text);
    public static sbyte ParseSbyte(string? text) => Parse<sbyte>(TryParseSbyte, text);
    public static int ParseInt(string? text) => Parse<int>(TryParseInt, text);
    public static uint ParseUint(string? text) => Parse<uint>(TryParseUint, text);
    public static short ParseShort(string? text) => Parse<short>(TryParseShort, text);
    public static ushort ParseUshort(string? text) => Parse<ushort>(TryParseUshort, text);
    public static long ParseLong(string? text) => Parse<long>(TryParseLong, text);
    public static ulong ParseUlong(string? text) => Parse<ulong>(TryParseUlong, text);
    public static float ParseFloat(string? text) => Parse<float>(TryParseFloat, text);
    public static double ParseDouble(string? text) => Parse<double>(TryParseDouble, text);
    public static char ParseChar(string? text) => Parse<char>(TryParseChar, text);
    public static bool ParseBool(string? text) => Parse<bool>(TryParseBool, text);
    public static Guid ParseGuid(string? text) => Parse<Guid>(TryParseGuid, text);
    public static DateTime ParseDateTime(string? text) => Parse<DateTime>(TryParseDateTime, text);
    public static TimeSpan ParseTimeSpan(string? text) => Parse<TimeSpan>(TryParseTimeSpan, text);

    public static string ToString(byte value) => value.ToString(Plain);
    public static string ToString(sbyte value) => value.ToString(Plain);
    public static string ToString(int value) => value.ToString(Plain);
    public static string ToString(uint value) => value.ToString(Plain);
    public static string ToString(short value) => value.ToString(Plain);
    public static string ToString(ushort value) => value.ToString(Plain);
    public static string ToString(long value) => value.ToString(Plain);
    public static string ToString(ulong value) => value.ToString(Plain);
    /// <summary>
    /// Seven significant digits, so the last bits may be lost: 16777216 prints as 1.677722E+07.
    /// TryParseFloat accepts that exponent, but reads back 16777220.
    /// </summary>
    public static string ToString(float value) => value.ToString("G7", Plain);
    /// <summary>
    /// Fifteen digits hide rounding noise: 0.1 + 0.2 prints as 0.3.
    /// </summary>
    public static string ToString(double value) => value.ToString("G15", Plain);
    public static string ToString(char value) => value.ToString();
    public static string ToString(bool value) => value.ToString();
    /// <summary>
    /// The empty Guid prints as empty text, which TryParseGuid turns back into the same value.
    /// </summary>
    public static string ToString(Guid value) => value == Guid.Empty ? "" : value.ToString();
    /// <summary>
    /// Prints to the whole second, with neither fractions nor a time zone.
    /// </summary>
    public static string ToString(DateTime value) => value.ToString(Plain);
    /// <summary>
    /// The long form has days and seven decimals whatever the value: 90 minutes is
    /// 0:01:30:00.0000000.
    /// </summary>
    public static string ToString(TimeSpan value) => value.ToString("G", Plain);
    public static string ToString(Enum value) => value.ToString();

    /// <summary>By the member's exact name or by number. Empty text is member 0.</summary>
    public static bool TryParseEnum(string? text, Type enumType, out object value)
    {
        // Set before any return, so a failed parse still hands out a usable enum value, even if
        // the enum names no member 0. A type that isn't an enum throws here.
        value = Enum.ToObject(enumType, 0);
        if (string.IsNullOrEmpty(text)) return true;
        // Case counts. A number passes even when no member has it, so success doesn't prove that
        // the value is a named one.
        if (!Enum.TryParse(enumType, text, out var found)) return false;
        value = found!;
        return true;
    }

    public static object ParseEnum(string? text, Type enumType)
    {
        if (!TryParseEnum(text, enumType, out var value)) WarnOfEnum(text, enumType);
        return value;
    }

    /// <summary>The same, but empty text is a failure here.</summary>
    public static bool TryParseEnum<T>(string? text, out T value) where T : struct, Enum
    {
        value = default;
        return !string.IsNullOrEmpty(text) && Enum.TryParse(text, out value);
    }

    public static T ParseEnum<T>(string? text) where T : struct, Enum
    {
        // Because empty text fails in the generic form, it is warned about here, while the form
        // that takes a Type accepts it silently.
        if (!TryParseEnum<T>(text, out var value)) WarnOfEnum(text, typeof(T));
        return value;
    }

    static void WarnOfEnum(string? text, Type type) =>
        Logger.AddWarning($"Error parse , method : {nameof(ParseEnum)} , value : {text ?? "null"} , type : {type.Name}");

    static T Parse<T>(TryParseHandle<T> tryParse, string? text) where T : struct
    {
        // The stack trace shows which caller passed the bad text. Empty text gives no warning, as
        // the readers count it as success.
        if (!tryParse(text, out var value)) Logger.AddWarning($"Error parse value : {text ?? "null"}\n{Environment.StackTrace}");
        return value;
    }

    /// <summary>
    /// Sets the value to zero in either case; true ends the caller's || there, false lets the
    /// parser overwrite it. The attribute tells the compiler that text isn't null after false.
    /// </summary>
    static bool Empty<T>([NotNullWhen(false)] string? text, out T value) where T : struct
    {
        value = default;
        return string.IsNullOrEmpty(text);
    }

    /// <summary>A number too large for the type comes out as infinite; only the word itself may say that.</summary>
    static bool Fits<T>(string text, ref T value) where T : struct, IFloatingPointIeee754<T>
    {
        // "1e50" read as a float is infinite without the word, so it fails and leaves 0;
        // "-Infinity" passes.
        if (!T.IsInfinity(value) || text.Contains("Infinity", StringComparison.OrdinalIgnoreCase)) return true;
        value = default;
        return false;
    }
}
