using Game.Audio.Rhythm;

namespace Places.Games.Music.Shared;

/// <summary>
/// A thing that acts on beats or markers of the tune. This frog hops on every fourth beat:
/// <code>frog.Add&lt;RhythmListenerFrogAnimation>(f => (f.tact, f.randomTacts, f.clipName) = (4, [], "Hop"));</code>
/// </summary>
public abstract class RhythmListenerBase : Component
{
    /// <summary>It acts on each beat with a number that this divides: 1, 2, 4, 8 or 16. With 0 it listens to no beats.</summary>
    public int tact { get; set; }
    /// <summary>How many beats its own motion takes.</summary>
    public int backTact { get; set; } = 1;
    /// <summary>Unless this list is empty, it takes one of these by chance instead of <see cref="tact"/>.</summary>
    public List<int> randomTacts { get; set; } = [2, 4, 8];
    public string markerName { get; set; } = "";

    [NotCloned] protected RhythmService? rhythmService { get; private set; }

    /// <summary>Seconds of its own motion. It may be there before there is any melody.</summary>
    protected float backTactTime => (rhythmService.Alive()?.melody?.tact ?? 0.5f) * backTact;

    public override void OnStart()
    {
        rhythmService = ServiceLocator.Resolve<RhythmService>();
        if (rhythmService is not { } clock) return;
        if (randomTacts.Count > 0) tact = World.Luck.Of(randomTacts);
        if (tact > 0) clock.MusicTact += OnMusicTact;
        if (markerName.Length > 0) clock.MusicMarker += OnMusicMarker;
    }

    public override void OnDestroyed()
    {
        if (rhythmService.Alive() is not { } clock) return;
        clock.MusicTact -= OnMusicTact;
        clock.MusicMarker -= OnMusicMarker;
    }

    void OnMusicTact((int Divisor, float Phase) beat)
    {
        if (beat.Divisor == tact) DoAction();
    }

    void OnMusicMarker((string Name, int Index) marker)
    {
        if (marker.Name == markerName) DoAction();
    }

    public virtual void DoAction() { }
}
