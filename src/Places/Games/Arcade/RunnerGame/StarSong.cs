namespace Places.Games.Arcade.RunnerGame;

/// <summary>Each strawberry plays the next two notes of a lullaby about a star. With the last strawberry it is at its end.</summary>
public sealed class StarSong : Component
{
    /// <summary>Half tones over c.</summary>
    static readonly int[][] Song = [[0, 0], [7, 7], [9, 9], [7], [5, 5], [4, 4], [2, 2], [0]];

    public override void OnWake() => Object.Add<Speaker>();

    /// <param name="left">How many strawberries follow.</param>
    public void Next(int left)
    {
        var notes = Song[^(left % Song.Length + 1)];
        for (var i = 0; i < notes.Length; i++) After(i * 0.28f, () => Ring(notes[0]));
    }

    void Ring(int note)
    {
        var bell = Object.Get<Speaker>()!;
        bell.Pitch = MathF.Pow(2, note / 12f);
        bell.PlayOnce(Media.Find<Sound>(Sounds.Star_1));
    }
}
