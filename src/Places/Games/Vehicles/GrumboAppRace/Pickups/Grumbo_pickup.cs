using Places.Games.Vehicles.GrumboAppRace.Trucks;

namespace Places.Games.Vehicles.GrumboAppRace.Pickups;

/// <summary>A thing on the road to which something happens when a truck drives through it. What it does for the truck is up to the truck's own sensor.</summary>
public abstract class Grumbo_pickup : Component
{
    Speaker? source;
    bool ridesAlong;

    /// <summary>Things in a row may share one.</summary>
    public ParticleSource? getEffect { get; set; }
    /// <summary>What there is to see until a truck comes, together with a picture on the thing itself.</summary>
    public SceneObject? view { get; set; }

    /// <summary>For things that work only once.</summary>
    public bool isUsed { get; private set; }

    /// <summary>A magnet pulls it to the child's truck. From there on it rides along unseen, and trucks that drive through it don't get it again.</summary>
    public bool Pulled { get; set; }

    public override void OnWake() => source = Object.Get<Speaker>();

    public override void OnTriggerStart(Collider other)
    {
        if (ridesAlong || other.Object.Get<Grumbo_obstacleDetector>() is not { } truck) return;
        ridesAlong = Pulled && truck.IsPlayerCar;
        OnTruck(truck);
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
