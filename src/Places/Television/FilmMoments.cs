using Game.Video;

namespace Places.Television;

/// <summary>Tells the friends when something happens in the film that makes them laugh, gasp or hide.</summary>
public sealed class FilmMoments : Component
{
    VideoViewMediator? player;
    ShelvedFilm? film;
    float now;

    public Blackboard Board { get; set; } = null!;

    /// <summary>Seconds until the next moment, or until the end.</summary>
    public float Calm => film is null ? 0 : Math.Min(Math.Min(Next(film.Laugh), Next(film.Gasp)), Math.Min(Next(film.Hide), film.Length)) - now;

    public override void OnStart() => player = ServiceLocator.Resolve<VideoViewMediator>();

    public override void OnFrame()
    {
        if (player?.IsPlaying() != true) return;
        if (film?.Id != player.videoId) (film, now) = (FilmShelf.Instance.Find(player.videoId), 0);
        var time = player.GetTimePosition();
        // Over a jump nobody laughs.
        if (film is not null && time > now && time < now + 1)
        {
            if (Next(film.Laugh) <= time) Board.Set(EveningShow.Moment, "laugh");
            else if (Next(film.Gasp) <= time) Board.Set(EveningShow.Moment, "gasp");
            else if (Next(film.Hide) <= time) Board.Set(EveningShow.Moment, "hide");
        }
        now = time;
    }

    float Next(float[] moments)
    {
        foreach (var at in moments) if (at > now) return at;
        return float.MaxValue;
    }
}
