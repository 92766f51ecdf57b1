using Game.Video;

namespace Places.Television;

/// <summary>Tells the friends when something happens in the film that makes them laugh, gasp or hide.</summary>
public sealed class FilmMoments : Component
{
    VideoViewMediator? player;
    ShelvedFilm? film;
    float before;

    public Blackboard Board { get; set; } = null!;

    public override void OnStart() => player = ServiceLocator.Resolve<VideoViewMediator>();

    public override void OnFrame()
    {
        if (player?.IsPlaying() != true) return;
        if (film?.Id != player.videoId) (film, before) = (FilmShelf.Instance.Find(player.videoId), 0);
        var now = player.GetTimePosition();
        if (film is not null && now > before && now < before + 1 && Passed(film, now) is { } moment) Board.Set(EveningShow.Moment, moment);
        before = now;
    }

    string? Passed(ShelvedFilm film, float now) => Has(film.Laugh, now) ? "laugh" : Has(film.Gasp, now) ? "gasp" : Has(film.Hide, now) ? "hide" : null;

    bool Has(float[] moments, float now)
    {
        foreach (var at in moments) if (at > before && at <= now) return true;
        return false;
    }
}
