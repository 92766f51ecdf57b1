using Game.Audio;
using Places.Games.Learning.Shared;

namespace Game.Tests.Audio;

/// <summary>Checks all spoken lines, so that we find a missing one before a child does.</summary>
public sealed class AllLinesTests : GameTest
{
    static readonly SpokenLine[] All = [..
        from table in Directory.EnumerateFiles(App.MediaFolder, "Lines.tsv", SearchOption.AllDirectories)
        from row in File.ReadLines(table).Skip(1)
        where row is [not '#', ..]
        let cells = row.Split('\t', 2)
        select SpokenLine.Read(cells[0], cells[1]) ?? throw new FormatException($"{table}: {row}")];

    [Fact]
    public void Every_row_of_every_table_has_its_clips()
    {
        Assert.True(All.Length > 500);
        Assert.Equal(All.Length, All.Select(l => l.Id).Distinct().Count());
        Assert.Empty(
            from line in All
            from spoken in new[] { (Language: "en", Text: line.English), (Language: "ru", Text: line.Russian) }
            where spoken.Text.Length > 0
            from form in SpokenLine.Forms().IsMatch(spoken.Text) ? new[] { "", "f." } : [""]
            let clip = $"{line.Id}_.{form}{spoken.Language}"
            where !Media.TryFind<Sound>(clip, out var sound) || sound.Length is < 0.15f or > 12
            select clip);
    }

    [Fact]
    public void Every_friend_can_say_all_that_his_bank_promises()
    {
        var lines = All.ToDictionary(l => l.Id);
        foreach (var bank in SoundBank.Instance.CharacterSoundBanks)
        {
            var steps = bank.ListsReplics.SelectMany(l => l.RepliesLists).SelectMany(l => l.SingleElements).Where(s => !s.IsName).Select(s => s.replie);
            Assert.All([.. bank.Replics.Concat(bank.NumberReplics).SelectMany(u => u.replies), .. steps], id => Assert.Equal(bank.Name.ToString(), lines[id].Speaker));
            foreach (var names in bank.UserNameLocalizations)
                Assert.All(names.UserNameReplics.SelectMany(u => new[] { u.Im, u.Rod, u.Dat, u.Vin, u.Tvor, u.Pred }),
                    id => Assert.NotEmpty(names.Language == Language.Russian ? lines[id].Russian : lines[id].English));
            Assert.Contains(bank.UserNameLocalizations, names => names.UserNameReplics[0].Name == SoundBank.AnyChild);
        }
        var zimble = SoundBank.Instance.Of(CharacterNamesEnum.Zimble)!;
        // What stands in a menu has one name; everything else he says in several ways.
        Assert.All(zimble.Replics.Where(group => !(group.Name.StartsWith("Menu", StringComparison.Ordinal) && group.Name.EndsWith("Show", StringComparison.Ordinal))), group => Assert.True(group.replies.Count >= 3, group.Name));
    }

    [Fact]
    public void Texts_of_both_languages_are_complete()
    {
        var tags = LocalizationData.Instance.Items.ToDictionary(i => i.Language, i => i.Items.Select(t => t.Tag).ToHashSet());
        Assert.Equal(tags[Language.English], tags[Language.Russian]);
        Assert.All(BuiltInTexts.Keys, key => Assert.NotEqual(BuiltInTexts.Find(key, russian: true), BuiltInTexts.Find(key, russian: false)));
        // Only Russian has grammatical cases for names, and a letter or a thing may have a word in one language only. Every other line must exist in both.
        var words = Signs.Russian.Concat(Signs.English).SelectMany(s => new[] { s.Name, s.Sound }).Concat(Things.All.SelectMany(t => new[] { t.Russian, t.English })).ToHashSet();
        Assert.Empty(All.Where(l => (l.English.Length == 0 || l.Russian.Length == 0) && !l.Id.StartsWith("Name.", StringComparison.Ordinal) && !words.Contains(l.Id)).Select(l => l.Id));
        Assert.Empty(All.Where(l => l.Russian.Any(char.IsAsciiLetter) || l.English.Any(c => c is >= 'А' and <= 'я')).Select(l => l.Id));
    }
}
