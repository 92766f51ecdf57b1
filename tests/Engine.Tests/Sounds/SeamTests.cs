namespace Engine.Tests.Sounds;

public class SeamTests : WorldTest
{
    /// <summary>Both parts begin with a beat of silence, and the music of the first ends one beat after its mark.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(3)]
    [InlineData(20)]
    public void Parts_of_a_tune_follow_each_other_exactly(int framesLate)
    {
        const int rate = 48000, beat = rate / 2, music = rate * 2;
        const float mark = (float)music / rate;
        Speaker Part(string name) => new SceneObject(name).Add<Speaker>(s => s.Sound = new(name, 1, rate, [.. Enumerable.Range(0, beat + music).Select(i => (short)(i < beat ? 0 : 8000))]));
        var (first, second) = (Part("1"), Part("2"));
        first.Play();
        var heard = new List<float>();
        var block = new float[1600];
        for (var frame = 0; frame < 60 * 4; frame++)
        {
            SoundRunner.Mixer.Mix(block);
            heard.AddRange(block.Where((_, i) => i % 2 == 0));
            World.Step();
            if (first.Position > mark && !second.Playing && second.Position == 0 && framesLate-- <= 0) second.PlayAfter(first, mark);
        }
        Assert.All(heard.Skip(beat).Take(2 * music - 800), sample => Assert.Equal(8000f / 32767, sample, 0.001f));
    }
}
