using System.Security.Cryptography;
using Studio.Voices;
using Clip = Studio.Voices.Clip;

namespace Game.Tests.Audio;

/// <summary>What becomes of a line around the speakers, who are not needed here.</summary>
public sealed class SpokenClipsTests
{
    static readonly EnglishWords English = new(new Dictionary<string, string>
    {
        ["car"] = "kˈɑɹ", ["apple"] = "ˈæpᵊl", ["stop"] = "stˈɑp", ["ice"] = "ˈIs", ["cream"] = "kɹˈim", ["box"] = "bˈɑks", ["want"] = "wˈɑnt", ["brush"] = "bɹˈʌʃ", ["in"] = "ɪn", ["go"] = "ɡˌO",
    });

    [Theory]
    [InlineData("The car!", "ðə kˈɑɹ!")]
    [InlineData("The apple", "ði ˈæpᵊl.")]
    [InlineData("Stop... a car?", "stˈɑp… ɐ kˈɑɹ?")]
    [InlineData("Want [ice-cream?]", "wˈɑnt ˈIs kɹˈim?")]
    [InlineData("Go in, to boxes", "ɡˌO ˈɪn, tə bˈɑksᵻz.")]
    [InlineData("Apples, cars", "ˈæpᵊlz, kˈɑɹz.")]
    [InlineData("Stopped. Wanted. Brushed. Stopping.", "stˈɑpt. wˈɑntᵻd. bɹˈʌʃt. stˈɑpɪŋ.")]
    public void English_becomes_sounds(string text, string sounds) => Assert.Equal(sounds, English.Sounds(text));

    [Theory]
    [InlineData("Апчхи! Лиам — с Лиамом", "Апчх+и! Л+иам , с Л+иамом")]
    [InlineData("[Ммм,] вкусно", "/m m m m/, вкусно")]
    public void Russian_gets_the_stresses_that_the_speaker_does_not_know(string text, string spelt) => Assert.Equal(spelt, RussianWords.Spell(text));

    [Theory]
    [InlineData("мы+ло", "m10i20l10o20")]
    [InlineData("/m a1/", "m20a40")]
    public void The_letters_of_a_Russian_word_share_its_time(string word, string mouth) =>
        Assert.Equal("-4" + mouth, Lips.Read(new(Loud(2), [.. RussianSpeaker.Share(word, 1, 1.6, 0)]), (0, int.MaxValue)).Mouth);

    [Theory]
    [InlineData("Who likes honey?", 0.16, 1.52, "-4u20l30m40")]
    [InlineData("[Who likes] honey?", 0.16, 0.7, "-4u20l30")]
    [InlineData("Who likes [honey?]", 1.0, 1.52, "m40")]
    public void Only_a_piece_of_a_line_is_heard(string text, double from, double to, string mouth)
    {
        var said = new Spoken(Loud(2), [new('u', 0.2, 0.4, 0), new('l', 0.4, 0.7, 1), new(' ', 0.7, 1, 2), new('m', 1, 1.4, 2), new('?', 1.4, 1.8, 2)]);
        var lips = Lips.Read(said, new Clip("", "Zimble", "en", text, "").Piece);
        Assert.Equal((from, to), (Math.Round(lips.From, 3), Math.Round(lips.To, 3)));
        Assert.Equal(mouth, lips.Mouth.Replace("-30", ""));
    }

    [Theory]
    [InlineData('I', 0.15)]
    [InlineData('ð', 0.12)]
    [InlineData('s', 0.1)]
    public void A_line_begins_where_its_voice_does_and_not_with_a_hiss_before_a_vowel(char first, double start)
    {
        float[] said = [.. new float[2400], .. Enumerable.Range(0, 1200).Select(i => i % 2 - 0.5f), .. Loud(0.2)];
        Assert.Equal(start, EnglishSpeaker.StartOfVoice(said, new(first, 0.1, 0.3, 0)), 0.006);
    }

    [Fact]
    public void A_line_ends_where_its_voice_would_come_back_and_not_at_its_last_consonant()
    {
        float[] said = [.. Loud(0.2), .. new float[2400], .. Loud(0.01), .. new float[2160], .. Loud(0.1), .. new float[2400]];
        EnglishSpeaker.EndWithoutVoice(said, 6000);
        Assert.Equal(4800 + 240, said.Count(s => s == 0.5f));
        Assert.All(said[9800..], s => Assert.Equal(0, s));
    }

    [Fact]
    public void A_smaller_throat_speaks_higher_and_shorter()
    {
        static float Tone(int i, double hertz) => (float)Math.Sin(i * Math.Tau * hertz / Spoken.Rate);
        var voice = Throat.Change([.. Enumerable.Range(0, 12000).Select(i => Tone(i, 500))], 1.25);
        Assert.Equal(9600, voice.Length);
        for (var i = 100; i < 9500; i++) Assert.Equal(Tone(i, 625), voice[i], 0.001f);
    }

    [Fact]
    public void Only_new_and_changed_lines_are_spoken_and_never_over_a_person()
    {
        var folder = Directory.CreateTempSubdirectory("voices").FullName;
        string In(string name) => Path.Combine(folder, name);
        var speakers = new Dictionary<string, ISpeaker> { ["en"] = new Reader() };
        string[] names = ["old", "changed", "new", "persons", "half", "replaced"];
        File.WriteAllLines(In("Lines.tsv"), ["id\tspeaker\tEnglish\tRussian", .. names.Select(name => $"{name}\tZimble\tI am {name}.\t")]);
        foreach (var name in names.Except(["new"]).Append("gone")) File.WriteAllText(In($"{name}_.en.ogg"), name);
        string Row(string name, string text)
        {
            var clip = new Clip($"{name}_.en", "Zimble", "en", text, "");
            return $"{clip.Name}\t{Manner.Key(clip, text)} {Convert.ToHexString(MD5.HashData(File.ReadAllBytes(In(clip.Name + ".ogg"))))[..8]}";
        }
        File.WriteAllLines(In("Spoken.tsv"), [Row("old", "I am old."), Row("changed", "I was."), Row("gone", "I am gone."), Row("replaced", "I am not."), "half_.en\tunfinished"]);
        File.WriteAllText(In("replaced_.en.ogg"), "somebody's own voice");

        Assert.Equal(["changed_.en", "new_.en", "half_.en"], new Folder(In("Lines.tsv"), speakers).Wanted().Select(c => c.Name));
        Assert.False(File.Exists(In("gone_.en.ogg")));
        Assert.Equal(["changed_.en", "old_.en"], File.ReadLines(In("Spoken.tsv")).Select(row => row.Split('\t')[0]));
        Directory.Delete(folder, true);
    }

    static float[] Loud(double seconds) => [.. Enumerable.Repeat(0.5f, (int)(seconds * Spoken.Rate))];

    sealed class Reader : ISpeaker
    {
        public string Read(Clip clip) => clip.Text;
        public string Show(string reading) => reading;
        public Spoken Say(Manner manner, string reading) => throw new NotSupportedException();
    }
}
