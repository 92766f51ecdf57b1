using NVorbis;

namespace Engine.Tests.Sounds;

/// <summary>Clips are decoded in pieces. Nobody may hear where one ends and the next begins.</summary>
public class SoundFileTests : WorldTest
{
    static readonly byte[] Music = File.ReadAllBytes(Path.Combine(App.MediaFolder, "Music", "Music.GameCalm.2.ogg"));

    [Fact]
    public void Pieces_in_any_order_are_the_whole_clip()
    {
        using var reader = new VorbisReader(new MemoryStream(Music));
        var whole = new float[reader.TotalSamples * reader.Channels];
        for (int at = 0, got; at < whole.Length && (got = reader.ReadSamples(whole, at, whole.Length - at)) > 0;) at += got;

        var sound = Sound.Read("music", Music);
        Assert.Equal((reader.TotalSamples, reader.Channels, reader.SampleRate), (sound.Frames, sound.Channels, sound.Rate));
        int[] order = [3, 4, 5, 1, 0, 2, (sound.Frames - 1) / sound.PieceLength];
        foreach (var piece in (int[])[.. order, .. order])
        {
            if (piece == order[0]) Sound.Forget(-1);
            var samples = sound.Samples(piece)!;
            var first = piece * sound.PieceLength * sound.Channels;
            var worst = 0f;
            for (var i = 0; i < samples.Length && first + i < whole.Length; i++)
                worst = MathF.Max(worst, MathF.Abs(samples[i] / (float)short.MaxValue - Math.Clamp(whole[first + i], -1, 1)));
            Assert.True(worst < 0.0001f, $"piece {piece} is off by {worst}");
        }
    }

    [Fact]
    public void A_broken_file_is_told_and_silent()
    {
        Assert.Throws<InvalidDataException>(() => Sound.Read("none", "Not at all a sound"u8.ToArray()));
        var broken = (byte[])Music.Clone();
        Array.Clear(broken, 60, 3000);
        var sound = Sound.Read("broken", broken);
        Assert.Single(Lines(() => Assert.Equal((0, 0), (sound.LoudnessAt(0.1f), sound.LoudnessAt(0.2f)))));
        Assert.True(sound.Length > 10);
    }
}
