using Game.Video;

namespace Places.Television;

/// <summary>Tells the friends when something happens in the film that makes them laugh, gasp, hide or yawn.</summary>
public sealed class FilmMoments : Component
{
    VideoViewMediator? player;
    ShelvedFilm? film;
    (string Name, float[] At)[] moments = [];
    float now;

    public Blackboard Board { get; set; } = null!;

    /// <summary>Seconds until the next moment, or until the end.</summary>
    public float Calm => film is null ? 0 : Math.Min(moments.Min(moment => Next(moment.At)), film.Length) - now;

    public override void OnStart() => player = ServiceLocator.Resolve<VideoViewMediator>();

    public override void OnFrame()
    {
        if (player?.IsPlaying() != true) return;
        if (film?.Id != player.videoId)
        {
            (film, now) = (FilmShelf.Instance.Find(player.videoId), 0);
            moments = film is null ? [] : [("laugh", film.Laugh), ("gasp", film.Gasp), ("hide", film.Hide), ("yawn", film.Yawn)];
        }
        var time = player.GetTimePosition();
        // Over a jump nobody laughs.
        if (time > now && time < now + 1)
            foreach (var (name, at) in moments)
                if (Next(at) <= time) Board.Set(EveningShow.Moment, name);
        now = time;
    }

    float Next(float[] moments)
    {
        foreach (var at in moments) if (at > now) return at;
        return float.MaxValue;
    }
}
