using Engine.Sounds;

namespace Engine.Tests.Sounds;

public sealed class OggClipTests
{
    /// <summary>With two of these clips the decoder once searched for ever, so that the whole game stood still; with the third one it lost its place.</summary>
    [Theory]
    [InlineData("Common.GameInterrupt.Zuri.stop_lisij_pereryv_.en")]
    [InlineData("Music.Transition.1")]
    [InlineData("Common.PianoFreePlay.Vavo.kak_krasivo_ya_nemn_.en")]
    public async Task Pieces_come_out_the_same_in_any_order(string name)
    {
        var file = Directory.GetFiles(App.MediaFolder, name + ".ogg", SearchOption.AllDirectories).Single();
        await Task.Run(() =>
        {
            var clip = new OggClip(File.ReadAllBytes(file));
            var last = (clip.Frames - 1) / OggClip.PieceLength;
            var inOrder = Enumerable.Range(0, last + 1).Select(clip.Decode).ToArray();
            foreach (var piece in new[] { 0, last, last, 1, last, 0 }) Assert.Equal(inOrder[piece], clip.Decode(piece));
        }).WaitAsync(TimeSpan.FromSeconds(20));
    }
}
