namespace Engine.Tests.Sounds;

/// <summary>Speech, music and scripts wait for the end of a sound, so it must be reported also without a sound device.</summary>
public class SoundTests : WorldTest
{
    static Sound Tone(float seconds, short value = 8192) =>
        new("tone", 1, 48000, [.. Enumerable.Repeat(value, (int)(seconds * 48000))]);

    static Speaker Speaker(Action<Speaker>? settings = null) => new SceneObject("speaker").Add(settings);

    [Fact]
    public void A_sound_ends_after_its_real_length_without_a_device()
    {
        var speaker = Speaker(s => s.Sound = Tone(0.5f));
        speaker.Play();
        Assert.True(speaker.Playing);
        var last = -1f;
        for (var i = 0; i < 29; i++)
        {
            World.Step();
            Assert.True(speaker.Playing && speaker.Position > last);
            last = speaker.Position;
        }
        World.Step();
        Assert.False(speaker.Playing);
        Assert.Equal(0.5f, speaker.Position, 0.0001f);
        speaker.Stop();
        Assert.Equal(0, speaker.Position);
    }

    [Fact]
    public void Pause_pitch_loop_and_scale_of_time()
    {
        Clock.Scale = 0;
        var speaker = Speaker(s => { s.Sound = Tone(1); s.Pitch = 2; s.Loop = true; });
        speaker.Play();
        World.Step(0.25f);
        Assert.Equal(0.5f, speaker.Position, 0.001f);
        speaker.Pause(true);
        World.Step(1);
        Assert.Equal((false, 0.5f), (speaker.Playing, speaker.Position));
        speaker.Play();
        World.Step(0.375f);
        Assert.Equal(0.25f, speaker.Position, 0.001f);
        speaker.Object.Active = false;
        Assert.False(speaker.Playing);
    }

    [Theory]
    [InlineData(0.8f, false)]  // in the middle of the clip
    [InlineData(3, false)]     // to its end
    [InlineData(3.4f, true)]
    public void After_a_stall_the_sound_steps_back_to_the_worlds_time(float stall, bool loop)
    {
        // As loud as the time is late.
        var speaker = Speaker(s => { s.Sound = new("ramp", 1, 48000, [.. Enumerable.Range(0, 96000).Select(i => (short)(i / 4))]); s.Loop = loop; });
        SoundDevice.Open = true;
        try
        {
            speaker.Play();
            Hear(stall);
            World.Step();
            Assert.Equal(1 / 60f, speaker.Position, 0.001f);
            Hear(0.1f);
            Assert.Equal(speaker.Position + SoundDevice.Delay + 0.1f, Hear(0.01f) * short.MaxValue * 4 / 48000, 0.015f);
        }
        finally { SoundDevice.Open = false; }

        static float Hear(float seconds)
        {
            var block = new float[(int)(seconds * 48000) * 2];
            SoundRunner.Mixer.Mix(block);
            return block[^2];
        }
    }

    [Fact]
    public void Music_keeps_its_left_and_right()
    {
        Speaker(s => s.Sound = new("music", 2, 48000, [.. Enumerable.Range(0, 9600).Select(i => (short)(i % 2 == 0 ? 4096 : 8192))])).Play();
        var block = new float[480];
        SoundRunner.Mixer.Mix(block);
        Assert.Equal((0.125f, 0.25f), (MathF.Round(block[200], 3), MathF.Round(block[201], 3)));
    }

    [Fact]
    public void A_thing_without_a_speaker_can_sound()
    {
        var drum = new SceneObject("Drum");
        drum.PlayOnce(Tone(1));
        drum.PlayOnce(Tone(1));
        Assert.False(drum.All<Speaker>().Single().Silent);
    }

    [Fact]
    public void The_mixer_adds_voices_with_the_volume_they_started_with()
    {
        var speaker = Speaker(s => { s.Sound = Tone(1); s.Volume = 0.5f; });
        speaker.Play();
        speaker.Volume = 0.8f;
        speaker.PlayOnce(Tone(0.001f));
        speaker.Volume = 0.5f;
        var block = new float[480];
        SoundRunner.Mixer.Mix(block);
        Assert.Equal(0.325f, block[0], 0.001f);
        Assert.Equal(0.125f, block[200], 0.001f);
    }

    [Fact]
    public void Groups_and_snapshots_turn_down_together()
    {
        var music = SoundGroup.Named("Music");
        var speaker = Speaker(s => { s.Sound = Tone(9); s.Group = music; });
        speaker.Play();
        new SoundSnapshot((music, 0.5f, 800)).Enter(1);
        World.Step(0.5f);
        Assert.Equal(0.75f, music.Volume, 0.001f);
        World.Step(0.6f);
        var block = new float[9600];
        SoundRunner.Mixer.Mix(block);
        SoundRunner.Mixer.Mix(block);
        Assert.Equal(0.125f, block[^2], 0.002f);
    }
}
