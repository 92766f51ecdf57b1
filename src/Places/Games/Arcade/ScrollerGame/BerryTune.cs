namespace Places.Games.Arcade.ScrollerGame;

/// <summary>Each berry is the next note of a song.</summary>
public sealed class BerryTune : Component
{
    /// <summary>Half tones over the lowest c of the song.</summary>
    static readonly int[] Song =
    [
        4, 4, 4, 4, 4, 4, 4, 7, 0, 2, 4, 5, 5, 5, 5, 5, 4, 4, 4, 4, 2, 2, 4, 2, 7,
        4, 4, 4, 4, 4, 4, 4, 7, 0, 2, 4, 5, 5, 5, 5, 5, 4, 4, 4, 7, 7, 5, 2, 0
    ];

    int note;

    public override void OnWake() => Object.Add<Speaker>();

    public void Next()
    {
        var bell = Object.Get<Speaker>()!;
        bell.Pitch = MathF.Pow(2, Song[note++ % Song.Length] / 12f);
        bell.PlayOnce(Media.Find<Sound>(Sounds.Star_1));
    }
}
