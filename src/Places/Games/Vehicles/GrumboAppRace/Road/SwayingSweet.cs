namespace Places.Games.Vehicles.GrumboAppRace.Road;

/// <summary>Sways in the wind of a passing truck.</summary>
sealed class SwayingSweet : Component
{
    public override void OnTriggerStart(Collider other)
    {
        if (other.Trigger) Object.Get<Springy>()?.Poke(0.5f);
    }
}
