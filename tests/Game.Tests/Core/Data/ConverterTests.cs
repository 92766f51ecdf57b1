/*
 * Checks how text becomes a typed value and how the value is printed again. The table in Good
 * feeds a round trip through ConvertService, a second theory holds texts that must be refused, and
 * the last test covers the DefaultConverter forms, which log a line when they fail.
 */
using Vorn.Meta;

namespace Game.Tests.Core.Data;

public class ConverterTests : GameTest
{
    /// <summary>
    /// xUnit makes a new instance for each case, so this runs again before each of them.
    /// </summary>
    public ConverterTests() => MetaService.Initialise();

    /// <summary>Text, the value it gives, how that prints again.</summary>
    public static TheoryData<Type, string?, object, string> Good => new()
    {
        { typeof(int), " +42 ", 42, "42" },
        { typeof(sbyte), "-128", (sbyte)-128, "-128" },
        { typeof(ulong), "18446744073709551615", ulong.MaxValue, "18446744073709551615" },
        { typeof(float), "1,5", 1.5f, "1.5" },
        { typeof(float), "0.1", 0.1f, "0.1" },
        { typeof(float), "0.33333334", 1 / 3f, "0.3333333" },
        { typeof(float), "10000000", 1e7f, "1E+07" },
        { typeof(float), "(0.00001)", -1e-5f, "-1E-05" },
        { typeof(float), "Infinity", float.PositiveInfinity, "Infinity" },
        { typeof(double), "0.1", 0.1, "0.1" },
        { typeof(char), "ж", 'ж', "ж" },
        { typeof(bool), " FALSE ", false, "False" },
        { typeof(string), null, "", "" },
        { typeof(Guid), "", Guid.Empty, "" },
        { typeof(Guid), "{0F8FAD5B-D9CB-469F-A165-70867728950E}", new Guid("0f8fad5b-d9cb-469f-a165-70867728950e"), "0f8fad5b-d9cb-469f-a165-70867728950e" },
        { typeof(DateTime), "2026-02-03T04:05:06+01:00", new DateTime(2026, 2, 3, 3, 5, 6), "02/03/2026 03:05:06" },
        { typeof(TimeSpan), "", TimeSpan.Zero, "0:00:00:00.0000000" },
        { typeof(TimeSpan), "-1.02:03", -new TimeSpan(1, 2, 3, 0), "-1:02:03:00.0000000" },
    };

    /// <summary>
    /// In the table, a single comma is a decimal point, brackets make a number negative, and a date
    /// with an offset is turned into UTC: 04:05:06+01:00 gives 03:05:06.
    /// </summary>
    [Theory, MemberData(nameof(Good))]
    public void Text_becomes_a_value_and_text_again(Type type, string? text, object value, string printed)
    {
        Assert.True(ConvertService.TryParse(type, text, out var found));
        Assert.Equal(value, found);
        Assert.True(ConvertService.ToString(type, found, out var again));
        Assert.Equal(printed, again);
        // Asks only whether the printed text can be read, not for the same value, because printing
        // may lose digits: a third prints as 0.3333333, which is a different float.
        Assert.True(ConvertService.TryParse(type, again, out _));
    }

    /// <summary>
    /// A comma together with a point is refused, although "1,5" alone is read as 1.5. An enum name
    /// is refused here too; ParseEnum reads those.
    /// </summary>
    [Theory]
    [InlineData(typeof(int), "42.0")]
    [InlineData(typeof(byte), "256")]
    [InlineData(typeof(float), "1,000.5")]
    [InlineData(typeof(float), "1e99")]
    [InlineData(typeof(char), "ab")]
    [InlineData(typeof(bool), "1")]
    [InlineData(typeof(Language), "English")]
    public void Text_that_does_not_fit_gives_zero(Type type, string text)
    {
        Assert.False(ConvertService.TryParse(type, text, out var value));
        Assert.Equal(TypeDefaultUtility.GetDefault(type), value);
    }

    [Fact]
    public void The_parse_forms_warn()
    {
        Assert.StartsWith("Error parse value : 42.0\n", Assert.Single(Lines(() => Assert.Equal(0, DefaultConverter.ParseInt("42.0")))));
        // Capital letters matter: "english" isn't found, while "Russian" is below.
        Assert.Equal("Error parse , method : ParseEnum , value : english , type : Language",
            Assert.Single(Lines(() => DefaultConverter.ParseEnum("english", typeof(Language)))));
        // Empty text gives None in both forms, but the one that takes a Type does so silently and
        // the generic one logs a line.
        Assert.Empty(Lines(() => Assert.Equal(Language.None, DefaultConverter.ParseEnum("", typeof(Language)))));
        Assert.Single(Lines(() => Assert.Equal(Language.None, DefaultConverter.ParseEnum<Language>(""))));
        Assert.Equal(Language.Russian, DefaultConverter.ParseEnum<Language>("Russian"));
        Assert.Equal(Language.Russian, DefaultConverter.ParseEnum<Language>("2"));
    }
}
