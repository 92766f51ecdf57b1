/*
 * Makes rings that spread on water. WaterCircle copies its template under its own object, either
 * in a timed loop or when Spawn is called directly. WaterCircleSimple grows the object it sits on
 * and destroys that object when the zoom is complete.
 */
using Game.Effects;
using Game.Graph;

namespace Game.House.Bathroom;

/// <summary>Rings on water: 1 begins series of them, 0 ends that.</summary>
public sealed class WaterCircle : Component, INodeActivated
{
    public Template CircleInstance { get; set; } = null!;
    public float spawnRate { get; set; } = 0.4f;
    public int spawnCount { get; set; } = 5;

    public void Init(float num)
    {
        // Numbers other than 0 and 1 change nothing.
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
            // This pause follows the wait after the last ring: with the defaults, 5 * 0.4 = 2
            // seconds pass first. Its random share keeps the series from a steady beat.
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

/// <summary>One ring, which grows and is gone.</summary>
public sealed class WaterCircleSimple : Component
{
    public float startScale { get; set; } = 0.06f;
    public float finalScale { get; set; } = 0.8f;
    /// <summary>It lives 1 / speed seconds.</summary>
    public float speed { get; set; } = 0.3f;

    public override void OnStart()
    {
        var zoomEffect = Object.Get<ZoomEffect>()!;
        zoomEffect.OnEffectComplete += _ => Object.Destroy();
        Object.LocalScale = new(startScale);
        zoomEffect.ScaleTo(new(finalScale), speed);
    }
}
