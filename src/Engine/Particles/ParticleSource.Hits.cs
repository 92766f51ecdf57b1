namespace Engine.Particles;

/// <summary>What flies against colliders.</summary>
public sealed partial class ParticleSource
{
    static readonly List<ParticleHit> Struck = [];

    /// <summary>Colliders of these layers are touched, a bit for each; none to begin with, since it costs a look at each of them.</summary>
    public int HitLayers { get; set; }
    /// <summary>A bubble bursts; confetti, with false, rebounds.</summary>
    public bool EndsOnHit { get; set; } = true;
    /// <summary>The share of its speed with which it rebounds.</summary>
    public float Bounce { get; set; } = 0.3f;

    /// <summary>Told for each particle that touches something. Components of the touched object that are <see cref="IParticleHit"/> hear it too.</summary>
    public Signal<ParticleHit> Hit { get; set; } = new();

    void Touch()
    {
        if (HitLayers == 0 || Count == 0) return;
        foreach (var collider in BodyWorld.Colliders)
        {
            if ((1 << collider.Object.Layer & HitLayers) == 0 || ReferenceEquals(collider.Object, Object)) continue;
            var box = collider.Bounds;
            for (var i = 0; i < Count; i++) Touch(ref _particles[i], collider, box);
        }
        if (Struck.Count == 0) return;
        Bury();
        // Told when nothing is being counted any more: who hears it may well destroy all of this.
        var told = Struck.ToArray();
        Struck.Clear();
        foreach (var hit in told)
        {
            Hit.Send(hit);
            foreach (var part in hit.Object.All<IParticleHit>())
                Calls.Guard((Component)part, () => part.OnParticleHit(hit));
        }
    }

    void Touch(ref Particle p, Collider collider, in Bounds box)
    {
        var reach = p.Size / 2;
        var place = InWorld ? p.Place : Object.ToWorld(p.Place);
        if (p.Age >= p.Life || !box.Touches(Bounds.Around(place, new(p.Size)))) return;
        // Towards the middle of a rounded or square thing its surface lies ahead of whoever is outside, and behind whoever is in it.
        var way = Calc.Normal(box.Center - place);
        if (way == Vector3.Zero) way = -Vector3.UnitY;
        var start = box.Size.Length() + reach;
        if (!Matrix4x4.Invert(collider.Object.Matrix, out var home)) return;
        if (!collider.Enters(Vector3.Transform(place - way * start, home), Vector3.TransformNormal(way, home), out var far, out var normal) || far - start > reach) return;

        if (EndsOnHit) p.Age = p.Life;
        else
        {
            normal = Calc.Normal(Vector3.TransformNormal(normal, Matrix4x4.Transpose(home)));
            var into = Vector3.Dot(p.Speed, normal);
            if (into >= 0) return;  // it is leaving already
            p.Speed -= normal * (into * (1 + Bounce));
        }
        Struck.Add(new(this, collider.Object, place + way * (far - start)));
    }
}
