namespace Game.DevTools.Overlay;

/// <summary>Writes numbers without making a text of them. The result holds until the next number is written.</summary>
public static class NumberUtility
{
    static readonly char[] buff = new char[64];

    public static ReadOnlySpan<char> ToString(int value)
    {
        var index = buff.Length;
        Digits(ref index, Math.Abs((long)value));
        if (value < 0) buff[--index] = '-';
        return buff.AsSpan(index);
    }

    /// <summary>With at most three decimals, the rest is cut off: "12.25", "3.0".</summary>
    public static ReadOnlySpan<char> ToString(float value2)
    {
        if (float.IsNaN(value2)) return "NaN";
        if (float.IsInfinity(value2)) return value2 < 0 ? "-Inf" : "Inf";
        var v = MathF.Abs(value2);
        var whole = MathF.Floor(v);
        if (whole >= 1L << 31) return value2 < 0 ? "-Over" : "Over";
        var (thousandths, decimals, index) = ((int)MathF.Floor((v - whole) * 1000), 3, buff.Length);
        while (decimals > 1 && thousandths % 10 == 0) (thousandths, decimals) = (thousandths / 10, decimals - 1);
        for (; decimals > 0; decimals--, thousandths /= 10) buff[--index] = (char)('0' + thousandths % 10);
        buff[--index] = '.';
        Digits(ref index, (long)whole);
        if (value2 < 0) buff[--index] = '-';
        return buff.AsSpan(index);
    }

    static void Digits(ref int index, long value)
    {
        do buff[--index] = (char)('0' + value % 10);
        while ((value /= 10) > 0);
    }
}
