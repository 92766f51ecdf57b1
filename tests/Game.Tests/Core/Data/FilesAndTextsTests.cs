/*
 * Tests the small helpers for files, time, links and text. Those for time read the clock and the
 * zone from static members of App, so the tests replace these and put them back at the end. Log
 * lines are caught with Lines and compared word for word.
 */
namespace Game.Tests.Core.Data;

public class FilesAndTextsTests : GameTest
{
    [Fact]
    public void Saved_texts_end_with_a_line_break_and_missing_ones_read_empty()
    {
        var path = Path.Combine(App.DataFolder, "progress.txt");
        FilesUtility.SaveTextFileToPersistentPath("first, and longer", "progress", ".txt");
        // Shorter than the first text, so a save that didn't cut the file would leave the old end
        // behind.
        FilesUtility.SaveTextFileToPersistentPath("Ёж", "progress", ".txt");
        Assert.Equal("Ёж" + Environment.NewLine, FilesUtility.LoadTextFileFromFullPath(path));
        // Nothing else may remain in the folder after two saves.
        Assert.Equal([path], Directory.GetFiles(App.DataFolder));
        Assert.Equal("", FilesUtility.LoadTextFileFromFullPath(path + "x"));
        // This loader answers null and logs a line when there is nothing, while the one with a
        // full path answers with empty text.
        Assert.Equal("FilesUtility, LoadTextFile, no data: Nowhere", Assert.Single(Lines(() => Assert.Null(FilesUtility.LoadTextFile("Nowhere")))));
        Assert.Contains("MultiTouch", FilesUtility.LoadTextFile("DebugSettingsData"));
    }

    [Fact]
    public void The_time_has_no_more_digits_than_it_needs()
    {
        var before = App.WallClock;
        App.WallClock = () => new DateTimeOffset(2026, 2, 3, 4, 5, 6, 70, TimeSpan.FromHours(1));
        // The clock's offset is one hour, so 04 becomes 03 in UTC. The 70 milliseconds are written
        // as 07, without the last zero.
        Assert.Equal("260203-030506-07", FilesUtility.TimeString());
        App.WallClock = before;
    }

    [Theory, InlineData(1, "01-15 13:00:00"), InlineData(7, "07-15 14:00:00")]
    public void Each_date_has_the_offset_that_its_season_has(int month, string text)
    {
        var before = App.TimeZone;
        // Summer lasts from 28 March to 28 October and adds one hour to the zone's own. Noon in
        // UTC is therefore 13:00 in January and 14:00 in July.
        var summer = TimeZoneInfo.AdjustmentRule.CreateAdjustmentRule(DateTime.MinValue.Date, DateTime.MaxValue.Date, TimeSpan.FromHours(1),
            TimeZoneInfo.TransitionTime.CreateFixedDateRule(default, 3, 28), TimeZoneInfo.TransitionTime.CreateFixedDateRule(default, 10, 28));
        App.TimeZone = TimeZoneInfo.CreateCustomTimeZone("Home", TimeSpan.FromHours(1), "Home", "Home", "Home in summer", [summer]);
        Assert.Equal(text, TimeUtil.TimeStampToString(new DateTimeOffset(2026, month, 15, 12, 0, 0, default).ToUnixTimeSeconds()));
        App.TimeZone = before;
    }

    /// <summary>
    /// The name must have exactly one underscore, between base name and hash. The one in the folder
    /// c_d doesn't count, and the extension is dropped first.
    /// </summary>
    [Theory]
    [InlineData("https://a.b/c_d/pack_a1b2.zip", "pack", "a1b2", null)]
    [InlineData("pack.zip", null, null, "FileLink wrong format, pack")]
    [InlineData("https://a.b/pack_v2_a1b2.zip", null, null, "FileLink wrong format, pack_v2_a1b2")]
    [InlineData("https://a.b/", null, null, "FileLink wrong format, baseName is null")]
    public void A_link_names_its_file_and_hash(string url, string? name, string? hash, string? error)
    {
        FileLink link = default;
        Assert.Equal(error, Lines(() => link = new FileLink(url)).SingleOrDefault());
        Assert.Equal((url, name, hash, hash is null), (link.url, link.baseName, link.hash, link.IsNull()));
    }

    [Fact]
    public void Small_tools()
    {
        var row = new int[4];
        ArrayUtil.FillInt(row);
        Assert.Equal([1, 2, 3, 4], row);
        ArrayUtil.Shuffle(row);
        // Sorted before comparing, because the order after a shuffle is open; only the numbers
        // must be kept.
        Assert.Equal([1, 2, 3, 4], row.Order());

        Assert.Equal(["1:15", "0:05", "10:00"], new[] { 75.5f, 5, 600 }.Select(StringFormats.StringForTime));
        Assert.Equal(["", "Ё", "Hello World"], new[] { "", "ё", "hello World" }.Select(t => t.ToUpperFirstCharacter()));
        Assert.True(Parser.Float("1,25", out var value) && value == 1.25f);
        Assert.True(Parser.Float("1e3", out value) && value == 1000);
        // Brackets are refused here, unlike in ConvertService, where they make a number negative.
        Assert.False(Parser.Float("(5)", out _) || Parser.Float(null, out _));
    }
}
