namespace Engine.Tests.Sounds;

/// <summary>Songs that are written down as text are mixed of single notes.</summary>
public class SoundMixTests : WorldTest
{
    const int Rate = 100;

    static Sound Steady(short value, int channels = 1, int rate = Rate) => new("steady", channels, rate, [.. Enumerable.Repeat(value, rate * channels)]);

    static short[] Heard(Sound sound) => sound.Samples(0)![..(sound.Frames * sound.Channels)];

    [Fact]
    public void Clips_sound_from_their_second_on_and_as_long_as_they_shall()
    {
        var mix = Sound.Mix("mix", 2, [new(Steady(1000), 0.5f), new(Steady(2000), 1, Length: 0.5f, Volume: 0.5f)]);
        var heard = Heard(mix);
        Assert.Equal((2f, 1, 200), (mix.Length, mix.Channels, heard.Length));
        Assert.Equal([0, 1000, 2000, 0], new[] { 49, 50, 120, 151 }.Select(at => (int)heard[at]));
        // What is cut short fades out, and doesn't crack.
        Assert.InRange(heard[148], 1200, 1700);
    }

    [Fact]
    public void One_channel_is_heard_on_both_and_too_loud_is_cut_off()
    {
        var mix = Sound.Mix("mix", 0.5f, [new(Steady(30000), -0.8f), new(Steady(30000, channels: 2), 0)]);
        Assert.Equal([short.MaxValue, short.MaxValue, 30000, 30000], Heard(mix)[38..42]);
        Assert.Throws<ArgumentException>(() => Sound.Mix("mix", 1, [new(Steady(1), 0), new(Steady(1, rate: 50), 0)]));
    }
}
