namespace Engine.Tests.Texts;

public sealed class TextTests : WorldTest
{
    static readonly TextStyle Style = new() { Size = 100 };

    [Fact]
    public void Letters_stand_at_their_true_distances()
    {
        var apart = "AVATAR".Sum(c => new TextShape(c.ToString(), Style).Size.X);
        Assert.InRange(new TextShape("AVATAR", Style).Size.X, apart * 0.8f, apart * 0.97f);
        // f and i stay two letters, although many fonts join them.
        Assert.Equal([0, 1, 2], new TextShape("fix", Style).Letters.Select(l => l.At));
    }

    [Theory]
    [InlineData("one two three", 0, 1)]
    [InlineData("one two three", 450, 2)]
    [InlineData("one two three", 10, 3)]
    [InlineData("раз-два", 200, 2)]
    [InlineData("one\n\ntwo", 0, 3)]
    [InlineData("", 100, 0)]
    public void Lines_break_between_words(string text, float width, int lines) => Assert.Equal(lines, new TextShape(text, Style, width).Lines);

    [Fact]
    public void A_text_is_made_small_enough_for_its_box()
    {
        var box = new Vector2(300, 100);
        var shape = TextShape.Fitted("a long sentence for a small button", Style, box);
        Assert.True(shape.Size.X <= 301 && shape.Size.Y <= 101);
        Assert.Equal(100, TextShape.Fitted("ok", Style, box * 2).Style.Size);
    }

    [Fact]
    public void The_fonts_have_every_character_of_the_game()
    {
        var font = Font.Usual!;
        foreach (var sign in "AZazАЯаяЁё09√●★?!«»—…".EnumerateRunes())
            Assert.True(font.Measure(sign, 50) is { Part.Width: > 0, Advance: > 0 }, sign.ToString());
    }
}
