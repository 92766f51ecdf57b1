using Game.Audio.Rhythm;
using Game.Effects;

namespace Game.Input;

/// <summary>
/// A swipe across a friend shakes stars out of him, one after the other; a touch pops them. Scripts set it to 0 to wait for the swipe, to 2 to begin
/// without one, and to 1 to pop what is left.
/// </summary>
public sealed class SwipingStarsController : Component, INodeActivated
{
    const float Flight = 0.3f, BetweenPops = 0.2f;

    int destroyIndex;
    bool started;
    Routine? spawning;

    /// <summary>Switched off to begin with; each is touchable or has a part that is. Who has popped is no longer among them.</summary>
    public List<SceneObject> stars { get; set; } = [];
    /// <summary>Where each of them flies to.</summary>
    public List<SceneObject> places { get; set; } = [];
    /// <summary>One for each pop, until they are used up.</summary>
    public List<Sound> destroySounds { get; set; } = [];
    public ActiveObjectInputHandlersController? Character { get; set; }
    public Template? destroyEffect { get; set; }
    /// <summary>Music for the time in which they come.</summary>
    public List<RhythmGamePresetMelody> tracks { get; set; } = [];
    [NotCloned] public List<Vector3> startPositions { get; private set; } = [];

    public override void OnStart()
    {
        startPositions = stars.ConvertAll(s => s.Position);
        foreach (var star in stars)
            if (star.GetBelow<InteractableObject>(sleeping: true) is { } touchable) touchable.OnInteractableInput += OnStarInteract;
    }

    public void Init(float num)
    {
        if (Character.Alive() is { } character)
        {
            if (num is 0 or 1) character.HandlerEvent -= OnEventHandler;
            if (num == 0) character.HandlerEvent += OnEventHandler;
        }
        if (num == 1)
        {
            spawning?.Stop();
            StartRoutine(Remove());
        }
        if (num == 2) Spawn();
    }

    void OnEventHandler(InputHandlersControllerEventEnum happened)
    {
        if (happened == InputHandlersControllerEventEnum.Swipe) Spawn();
    }

    void Spawn()
    {
        if (started) return;
        started = true;
        if (tracks.Count > 0 && ServiceLocator.Resolve<RhythmCompoundTrackScenarioService>() is { } music)
        {
            music.SetTrackList(tracks, loop: false, stopPrevious: true);
            music.PlayTrackList();
        }
        spawning = StartRoutine(ComeOut());
    }

    IEnumerator<Wait> ComeOut()
    {
        // Some are popped while others still come, and each keeps its place.
        var all = stars.ToArray();
        for (var i = 0; i < all.Length && i < places.Count; i++)
        {
            if (!stars.Contains(all[i])) continue;
            all[i].Active = true;
            all[i].MoveTo(places[i].Position, Flight);
            yield return Wait.Seconds(Flight);
        }
    }

    IEnumerator<Wait> Remove()
    {
        foreach (var star in stars.ToArray())
            if (Pop(star)) yield return Wait.Seconds(BetweenPops);
    }

    void OnStarInteract(InputType input, InteractableObject target)
    {
        if (stars.Find(s => target.Object.IsBelow(s)) is { } star) Pop(star);
    }

    /// <summary>False for a star that wasn't visible yet.</summary>
    bool Pop(SceneObject star)
    {
        if (!stars.Remove(star) || !star.Active) return false;
        star.Active = false;
        ServiceLocator.Resolve<EffectsPlayerService>()?.CreateEffect(destroyEffect, star.Position, autoRemove: true);
        PlayDestroySound();
        return true;
    }

    public void PlayDestroySound()
    {
        if (destroyIndex < destroySounds.Count) Object.PlayOnce(destroySounds[destroyIndex++]);
    }
}
