namespace Game.Characters;

/// <summary>Water that runs off a friend after the shower: 1 begins it, 0 ends it.</summary>
public sealed class WetCharacterController : Component, INodeActivated
{
    public List<ParticleSource> WaterEmitters { get; set; } = [];

    public void Init(float num)
    {
        foreach (var emitter in WaterEmitters)
            if (num == 1) emitter.Play();
            else if (num == 0) emitter.Stop();
    }
}
