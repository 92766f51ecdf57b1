/*
 * Keeps two tables keyed by type, one for reading text and one for printing, so that callers
 * holding only a Type can convert. The typed AddConverter forms wrap their delegates into untyped
 * ones and end in the same registration. Lookup is by exact type, and a type without a converter
 * is reported by false, not by an exception.
 */
using System.Diagnostics.CodeAnalysis;
using Vorn.Meta;

namespace Game.Core.Data;

public delegate bool TryParseHandle(string? text, out object? value);
public delegate bool TryParseHandle<T>(string? text, [MaybeNull] out T value);

/// <summary>From text to a value and back, for code that learns the value's type only while it runs.</summary>
public static class ConvertService
{
    static readonly Dictionary<Type, TryParseHandle> tryParse = [];
    static readonly Dictionary<Type, Func<object?, string>> toString = [];

    /// <summary>A type has one converter for the whole run; a second one is refused by an exception.</summary>
    public static void AddConverter(Type type, TryParseHandle parse, Func<object?, string> print)
    {
        // A duplicate type throws here, before the second table is touched, so both tables keep
        // the same keys.
        tryParse.Add(type, parse);
        toString.Add(type, print);
    }

    /// <summary>For types whose conversion never fails.</summary>
    public static void AddConverter(Type type, Func<string?, object?> parse, Func<object?, string> print) =>
        AddConverter(type, (string? text, out object? value) => { value = parse(text); return true; }, print);

    public static void AddConverter<T>(TryParseHandle<T> parse, Func<T, string> print) =>
        AddConverter(typeof(T), (string? text, out object? value) =>
        {
            var good = parse(text, out var typed);
            // The parser's value is passed on even when it reports failure, so a caller sees the
            // fallback that the parser chose.
            value = typed;
            return good;
        }, value => print((T)value!));

    public static void AddConverter<T>(Func<string?, T> parse, Func<T, string> print) =>
        AddConverter(typeof(T), text => parse(text), value => print((T)value!));

    public static bool ContainsConverter(Type type) => tryParse.ContainsKey(type);
    public static bool ContainsConverter<T>() => ContainsConverter(typeof(T));

    public static bool TryParse(Type type, string? text, out object? value)
    {
        if (tryParse.TryGetValue(type, out var parse)) return parse(text, out value);
        value = TypeDefaultUtility.GetDefault(type);
        return false;
    }

    public static bool TryParse<T>(string? text, [MaybeNull] out T value)
    {
        var good = TryParse(typeof(T), text, out var found);
        // Null, which can't be unboxed to a value type, ends as the default here; the result still
        // says what the converter reported.
        value = found is T typed ? typed : default;
        return good;
    }

    public static bool ToString(Type type, object? value, out string text)
    {
        var known = toString.TryGetValue(type, out var print);
        text = known ? print!(value) : "";
        return known;
    }

    public static bool ToString<T>(T value, out string text) => ToString(typeof(T), value, out text);
}
