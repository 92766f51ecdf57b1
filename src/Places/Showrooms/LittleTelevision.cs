/*
 * Builds a television in three layers, with the screen at order -7 between the cabinet at -8 and
 * the glass at -6, and lowers the music while a touch has the film playing.
 */
namespace Places.Showrooms;

/// <summary>A touch starts or stops the film. The picture follows the sound.</summary>
public sealed class LittleTelevision : Component, IClick
{
    static readonly SoundSnapshot Watching = new((ShowroomSound.Music, 0.12f, 0)), Over = new((ShowroomSound.Music, 1, 0));

    FilmPlayer film = null!;

    public override void OnWake()
    {
        ShowroomSound.Show(Pictures.OldTelevision, default, -8, Object);
        var screen = new SceneObject("Screen", Object) { LocalPosition = new(-0.22f, -0.17f, 0), LocalScale = new(0.6f, 0.68f, 1) };
        screen.Add<Sprite>(s => s.Order = -7);
        film = screen.Add<FilmPlayer>(f => f.Film = Media.Find<Film>(Films.EveningTheatre));
        // A film that ends by itself gets no touch, so the music has to be brought back from here.
        film.Ended += () => Over.Enter(1);
        ShowroomSound.Show(Pictures.TelevisionGlass, new(-0.22f, -0.17f, 0), -6, Object);
        Object.Add<Springy>();
        Object.Add<BoxShape>(b => b.Size = new(3.8f, 2.6f, 1));
    }

    /// <summary>
    /// film.Playing is read again after the switch, so a pause brings the music back to 1 and a
    /// start lowers it to 0.12.
    /// </summary>
    public void OnClicked(Touch touch)
    {
        if (film.Playing) film.Pause();
        else film.Play();
        (film.Playing ? Watching : Over).Enter(0.4f);
    }
}
