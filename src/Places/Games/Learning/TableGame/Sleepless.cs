namespace Places.Games.Learning.TableGame;

/// <summary>Whoever lives behind the window that the child has found leans out in his pyjamas and practises, until the night watchman says hush.</summary>
sealed class Sleepless(SceneObject street)
{
    const float Stays = 2.6f;

    static readonly (string Picture, string Sound)[] Players =
    [
        (Pictures.PlayerTuba, Sounds.TubaPractice), (Pictures.PlayerDrum, Sounds.Drum_1), (Pictures.PlayerSinger, Sounds.Meow_1), (Pictures.PlayerTuba, Sounds.TubaPractice)
    ];

    int next;
    SceneObject? now;

    public void Wake(SceneObject window)
    {
        now.Alive()?.Destroy();
        var (picture, sound) = Players[next++ % Players.Length];
        var player = now = street.AddPivoted(picture).Object;
        player.Position = window.Position;
        // He leans out above the number, so that it can be read.
        player.LocalPosition += new Vector3(0, 38, 0);
        player.LocalScale = new(0.1f);
        player.Add<Breathing>(b => (b.Rock, b.Depth, b.Seconds) = (5, 0.05f, 0.42f));
        player.ScaleTo(0.82f, 0.35f).Ease(Ease.BackOut);
        var voice = player.Add<Speaker>();
        voice.PlayOnce(Media.Find<Sound>(sound));
        voice.After(Stays, () => player.ScaleTo(0.05f, 0.25f).Then(() => player.Destroy()));
    }
}
