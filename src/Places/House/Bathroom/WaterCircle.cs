namespace Places.House.Bathroom;

/// <summary>Rings on water: 1 begins series of them, 0 ends that.</summary>
public sealed class WaterCircle : Component, INodeActivated
{
    public Template CircleInstance { get; set; } = null!;
    public float spawnRate { get; set; } = 0.4f;
    public int spawnCount { get; set; } = 5;

    public void Init(float num)
    {
        if (num == 0) StopRoutines();
        else if (num == 1) StartRoutine(Series());
    }

    IEnumerator<Wait> Series()
    {
        while (true)
        {
            for (var i = 0; i < spawnCount; i++)
            {
                Spawn();
                yield return Wait.Seconds(spawnRate);
            }
            yield return Wait.Seconds(2 + 3 * World.Looks.Float());
        }
    }

    public void Spawn() => Spawn(Object.Position);

    public void Spawn(Vector3 position)
    {
        var ring = CircleInstance.Create(Object);
        (ring.Position, ring.Active) = (position, true);
    }
}
