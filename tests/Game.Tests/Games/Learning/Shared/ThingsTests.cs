using System.Text.RegularExpressions;
using Game.Audio;
using Places.Games.Learning.Shared;

namespace Game.Tests.Games.Learning.Shared;

/// <summary>Walks all letters and things that are named in games. What children hear there they keep for life.</summary>
public sealed partial class ThingsTests : GameTest
{
    /// <summary>How English words begin whose first letter sounds otherwise than it is taught: "chair", "owl", "knife", "unicorn".</summary>
    [GeneratedRegex("^(ch|sh|th|ph|kn|wr|gn|ps|ce|ci|cy|gi(?!r)|ge|ow|ou|oi|ea|ee|ei|eu|ai|au|aw|ir|uni|armch|alarm|accor|xy)")]
    private static partial Regex Otherwise();

    /// <summary>Russian vowels change where they aren't stressed: "okno" sounds like "akno". So somebody has to hear each new word that begins with one. Only А and И stay as they are.</summary>
    static readonly string[] Stressed = ["Аист", "Арбуз", "Ель", "Ёжик", "Ива", "Иголка", "Облако", "Утка", "Эльф", "Юбка", "Яблоко"];

    static readonly Sign[] Letters = [.. Signs.Russian.Concat(Signs.English).Where(sign => !sign.IsNumber)];

    [Fact]
    public void Every_word_begins_as_its_letter_is_taught() => Assert.Empty(Things.All.SelectMany(Trouble));

    static IEnumerable<string> Trouble(Thing thing)
    {
        if (!Media.TryFind<Picture>(thing.Picture, out _)) yield return $"{thing.Picture} has no picture";
        foreach (var name in thing.OtherNames.Split(", ").Where(name => name.Where(char.IsLetter).Select(IsRussian).Distinct().Count() > 1)) yield return $"{name} mixes the alphabets";
        foreach (var russian in new[] { true, false })
        {
            if (thing.Line(russian) is not { } line) continue;
            if (thing.Word(russian) is not { Length: > 0 } word) { yield return $"{line} says nothing"; continue; }
            if (word.Any(c => char.IsLetter(c) && IsRussian(c) != russian)) yield return $"{word} mixes the alphabets";
            if (!Letters.Any(sign => sign.Text == thing.Letter(russian) && IsRussian(sign.Text[0]) == russian)) yield return $"{word} begins with no known letter";
            if (!russian && Otherwise().IsMatch(word.ToLowerInvariant())) yield return $"{word} doesn't sound like its letter";
            if (russian && "АЕЁИОУЭЮЯ".Contains(thing.Letter(true)!) && !Stressed.Contains(word)) yield return $"{word} begins with a vowel: is it stressed?";
        }
    }

    static bool IsRussian(char letter) => letter is >= 'А' and <= 'я' or 'Ё' or 'ё';

    [Theory]
    [InlineData("Nobody.Says.This", null, "says nothing")]
    [InlineData(null, "Menu.Playground.1", "doesn't sound like its letter")]
    [InlineData("Menu.EightStrawberries.2", null, "is it stressed?")]
    public void A_broken_row_is_noticed(string? russian, string? english, string trouble) =>
        Assert.Contains(trouble, Assert.Single(Trouble(new(Pictures.Cat, ThingKind.Animals, russian, english))));

    [Fact]
    public void Each_letter_stands_in_a_word_each_kind_has_enough_things_and_no_picture_comes_twice()
    {
        Assert.Empty(Letters.Where(sign => !Things.All.Any(thing => thing.Word(IsRussian(sign.Text[0]))?.Contains(sign.Text, StringComparison.OrdinalIgnoreCase) == true)).Select(sign => sign.Text));
        Assert.All(Enum.GetValues<ThingKind>(), kind => Assert.True(Things.Of(kind).Count() >= (kind == ThingKind.Toys ? 7 : 8), $"{kind}"));
        Assert.Equal(Things.All.Count, Things.All.Select(thing => thing.Picture).Distinct().Count());
    }

    [Fact]
    public void Letters_have_their_own_alphabet_and_are_spoken_in_its_language()
    {
        Assert.All(Signs.Russian, sign => Assert.True(IsRussian(sign.Text[0])));
        Assert.All(Signs.English, sign => Assert.True(char.IsAsciiLetterUpper(sign.Text[0])));
        Assert.All(Letters, sign => Assert.All(new[] { sign.Name, sign.Sound }.OfType<string>(), line =>
            Assert.NotEmpty(SpokenLine.Find(line)!.Text(russian: IsRussian(sign.Text[0]), girl: false))));
    }
}
