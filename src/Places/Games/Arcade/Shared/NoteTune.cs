namespace Places.Games.Arcade.Shared;

/// <summary>Plays a song, a note for each thing that the child collects.</summary>
public sealed class NoteTune : Component
{
    int note;

    /// <summary>Half tones over a c.</summary>
    public IReadOnlyList<int> Song { get; set; } = [0, 2, 4, 5, 7, 9, 11, 12];

    public override void OnWake() => Object.Add<Speaker>();

    public void Next()
    {
        var bell = Object.Get<Speaker>()!;
        bell.Pitch = MathF.Pow(2, Song[note++ % Song.Count] / 12f);
        bell.PlayOnce(Media.Find<Sound>(Sounds.Star_1));
    }
}
