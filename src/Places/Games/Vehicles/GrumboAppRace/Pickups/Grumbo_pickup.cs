using Places.Games.Vehicles.GrumboAppRace.Trucks;

namespace Places.Games.Vehicles.GrumboAppRace.Pickups;

/// <summary>A thing on the road to which something happens when a truck drives through it. What it does for the truck is up to the truck's own sensor.</summary>
public abstract class Grumbo_pickup : Component
{
    Speaker? source;

    /// <summary>Things in a row may share one.</summary>
    public ParticleSource? getEffect { get; set; }
    /// <summary>What there is to see until a truck comes, together with a picture on the thing itself.</summary>
    public SceneObject? view { get; set; }

    /// <summary>For things that work only once.</summary>
    public bool isUsed { get; private set; }

    public override void OnWake() => source = Object.Get<Speaker>();

    public override void OnTriggerStart(Collider other)
    {
        if (other.Object.Get<Grumbo_obstacleDetector>() is { } truck) OnTruck(truck);
    }

    /// <summary>A truck drives through it: the child's or another one.</summary>
    protected virtual void OnTruck(Grumbo_obstacleDetector truck) { }

    protected bool UseOnce() => !isUsed && (isUsed = true);

    protected void Vanish()
    {
        view.Alive()?.Active = false;
        Object.Get<Sprite>()?.Enabled = false;
        getEffect.Alive()?.Emit(9, Object.Position);
    }

    protected void Play(Sound? clip, float volume = 0.8f)
    {
        if (clip is not null) source?.PlayOnce(clip, volume);
    }
}
