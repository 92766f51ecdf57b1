using Game.Audio;

namespace Places.Games.Learning.Shared;

/// <summary>What a thing is, for games that ask for all the animals or all the food.</summary>
public enum ThingKind { Other, Animals, Appliances, Clothes, Food, Furniture, Instruments, Professions, Sports, Dishes, Toys }

/// <summary>Something that every child knows, with its picture and its word. All of them are in <see cref="Things"/>.</summary>
/// <param name="Russian">The line in which Zimble says its Russian word; null when it has none that begins as its letter sounds.</param>
/// <param name="English">The line with the English one.</param>
/// <param name="OtherNames">What a child may call it as well, in both languages: "лётчик, captain" for a pilot.</param>
/// <param name="Also">Another kind to which a child may count it: boxing gloves are clothes, too.</param>
public sealed record Thing(string Picture, ThingKind Kind, string? Russian, string? English, string OtherNames = "", ThingKind Also = ThingKind.Other)
{
    public string? Line(bool russian) => russian ? Russian : English;

    /// <summary>Its word as the line has it, without an article: "rubber ball".</summary>
    public string? Word(bool russian) => Line(russian) is { } line && SpokenLine.Find(line) is { } spoken ? Bare(spoken.Text(russian, girl: false)) : null;

    /// <summary>The letter with which its word begins, as a capital. Nobody writes it down: it comes from what the child hears.</summary>
    public string? Letter(bool russian) => Word(russian) is { Length: > 0 } word ? word[..1].ToUpperInvariant() : null;

    /// <summary>Other letters under which a child may look for it: for a pilot "Л".</summary>
    public string OtherLetters(bool russian) =>
        string.Concat(OtherNames.Split(", ", StringSplitOptions.RemoveEmptyEntries).Where(name => name[0] > 'z' == russian).Select(name => char.ToUpperInvariant(name[0])).Where(first => Letter(russian) != $"{first}"));

    static string Bare(string text)
    {
        text = text.Trim().TrimEnd('.', '!', ',');
        foreach (var article in new[] { "a ", "an " })
            if (text.StartsWith(article, StringComparison.OrdinalIgnoreCase)) return text[article.Length..];
        return text;
    }
}
