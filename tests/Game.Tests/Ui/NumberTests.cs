using Game.Ui.Numbers;

namespace Game.Tests.Ui;

public sealed class NumberTests : GameTest
{
    readonly SceneObject row;
    readonly List<Image> places;

    public NumberTests() => places = DigitRow.Put(row = new("Number"), 4, 0);

    static IReadOnlyList<Picture> Digits => DigitRow.Small.Pictures;

    /// <summary>The digits from the first place to the last; a dot for a place that is hidden.</summary>
    string Shown => string.Concat(places.Select(p => p.Object.Active ? p.Picture!.Name : "."));

    [Theory]
    [InlineData(0, "0...", "0...")]
    [InlineData(42, "42..", "24..")]
    [InlineData(1005, "1005", "5001")]
    [InlineData(12345, "9999", "9999")]
    [InlineData(-3, "0...", "0...")]
    public void Numbers_have_no_leading_zeros(int number, string fromLeft, string unitsFirst)
    {
        row.Add<NumberImage>(n => (n.Ciphers, n.Digits) = (places, Digits)).SetProgress(number);
        Assert.Equal(fromLeft, Shown);
        row.Add<NumberImageSimple>(n => (n.Ciphers, n.Digits) = (places, Digits)).SetProgress(number);
        Assert.Equal(unitsFirst, Shown);
    }

    [Fact]
    public void A_copy_flies_out_of_a_number_that_grows()
    {
        var score = row.Add<NumberImage>(n => (n.Ciphers, n.Digits) = (places, Digits));
        string Copy() => string.Concat(Scenes.All<FadingImage>().Select(static f => f.Object.Get<Image>()!).Where(static i => i.Enabled).OrderBy(static i => i.Object.LocalPosition.X).Select(static i => i.Picture!.Name));
        score.SetProgress(12);
        Steps(1);
        Assert.Equal("12", Copy());
        Steps(40);
        score.SetProgress(3);
        Steps(1);
        Assert.Equal("", Copy());

        // However quickly points come, only one copy flies. It grows as a whole, and shows what the number shows.
        for (var i = 94; i < 102; i++)
        {
            score.SetProgress(i);
            Steps(3);
            Assert.Equal($"{i}", Copy());
        }
        var (second, first) = (row.Children[2], row.Children[3]);
        Assert.Equal(first.LocalScale.X, (second.LocalPosition.X - first.LocalPosition.X) / (places[1].Object.LocalPosition.X - places[0].Object.LocalPosition.X), 0.01f);
        // The points that came meanwhile have the next one.
        Steps(15);
        Assert.Equal(("101", true), (Copy(), row.Children[0].LocalScale.X < 2));
        Steps(40);
        Assert.Equal(4, row.Children.Count);
    }

    [Fact]
    public void Clocks_count_down()
    {
        var clock = row.Add<NumberImageTimer>(n => (n.Ciphers, n.Digits) = (places, Digits));
        clock.SetTimeLeft(125);
        Assert.Equal("0205", Shown);
        clock.Reset();
        Assert.Equal("0000", Shown);

        var count = places[0].Object.Add<NumberImageBackTimer>(n => (n.Cipher, n.Digits) = (places[0], Digits));
        foreach (var number in new[] { 3, 2, 2, 1, 0 }) count.SetProgress(number);
        Steps(50);
        Assert.Equal("1000", Shown);
        Steps(15);
        Assert.Equal(".000", Shown);
        // It can count again.
        count.SetProgress(3);
        Steps(90);
        Assert.Equal("3000", Shown);
    }

    [Fact]
    public void Small_children_see_no_minutes_where_they_need_none()
    {
        var plain = new SceneObject("Plain");
        var clock = row.Add<NumberImageTimer>(n => (n.Ciphers, n.Digits, n.Plain) =
            (places, Digits, plain.Add<NumberImage>(p => (p.Ciphers, p.Digits) = (DigitRow.Put(plain, 2, 0), Digits))));
        clock.SetTimeLeft(100);
        Assert.Equal((true, false, "0140"), (row.Active, plain.Active, Shown));
        clock.SetTimeLeft(99);
        Assert.Equal((false, true), (row.Active, plain.Active));
    }
}
