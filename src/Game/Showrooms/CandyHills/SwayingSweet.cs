namespace Game.Showrooms.CandyHills;

/// <summary>The wind of a passing truck shakes it.</summary>
sealed class SwayingSweet : Component
{
    public override void OnTriggerStart(Collider other)
    {
        if (other.Trigger) Object.Get<Springy>()?.Poke(0.5f);
    }
}
