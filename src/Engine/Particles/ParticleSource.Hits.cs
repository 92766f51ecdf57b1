namespace Engine.Particles;

/// <summary>Particles that hit colliders.</summary>
public sealed partial class ParticleSource
{
    static readonly List<ParticleHit> Struck = [];

    /// <summary>A bit for each layer whose colliders are hit, in space and in the plane. At first there is none, because checking colliders takes time.</summary>
    public int HitLayers { get; set; }
    /// <summary>True for soap bubbles, which burst; false for confetti, which bounces off.</summary>
    public bool EndsOnHit { get; set; } = true;
    /// <summary>The share of its speed that a particle keeps when it bounces off.</summary>
    public float Bounce { get; set; } = 0.3f;

    /// <summary>Raised for each particle that hits something. Components of that object that are <see cref="IParticleHit"/> are told too.</summary>
    public Signal<ParticleHit> Hit { get; set; } = new();

    void Touch()
    {
        if (HitLayers == 0 || Count == 0) return;
        foreach (var collider in BodyWorld.Colliders) Touch(collider);
        foreach (var shape in FlatWorld.Shapes) if (!shape.OnInterface) Touch(shape);
        if (Struck.Count == 0) return;
        Bury();
        // Reported only now that all particles were moved, because a listener may destroy this source.
        var told = Struck.ToArray();
        Struck.Clear();
        foreach (var hit in told)
        {
            Hit.Send(hit);
            foreach (var part in hit.Object.All<IParticleHit>())
                Calls.Guard((Component)part, () => part.OnParticleHit(hit));
        }
    }

    void Touch(Collider collider)
    {
        if ((1 << collider.Object.Layer & HitLayers) == 0 || collider.Away || ReferenceEquals(collider.Object, Object)) return;
        var box = collider.Reach;
        for (var i = 0; i < Count; i++)
        {
            ref var p = ref particles[i];
            var place = InWorld ? p.Place : Object.ToWorld(p.Place);
            var flat = collider as FlatShape;
            // For flat colliders the depth doesn't matter.
            if (p.Age >= p.Life || !box.Touches(Bounds.Around(flat is null ? place : place with { Z = 0 }, new(p.Size)))) continue;
            if (!(flat is null ? Meets(collider, box, p, ref place, out var normal) : Meets(flat, box, p, ref place, out normal))) continue;
            if (EndsOnHit) p.Age = p.Life;
            else
            {
                var into = Vector3.Dot(p.Speed, normal);
                if (into >= 0) continue;  // it is already moving away
                p.Speed -= normal * (into * (1 + Bounce));
                // Puts it back on the surface, so that it can't sink in.
                var on = place + normal * (p.Size / 2);
                p.Place = InWorld ? on : Object.ToLocal(on);
            }
            Struck.Add(new(this, collider.Object, place));
        }
    }

    static bool Meets(Collider collider, in Bounds box, in Particle p, ref Vector3 place, out Vector3 normal)
    {
        normal = default;
        // For a round or square thing, the direction to its middle shows whether the particle is outside or inside.
        var way = Calc.Normal(box.Center - place);
        if (way == Vector3.Zero) way = -Vector3.UnitY;
        var (reach, start) = (p.Size / 2, box.Size.Length() + p.Size / 2);
        if (!Matrix4x4.Invert(collider.Object.Matrix, out var home)) return false;
        if (!collider.Enters(Vector3.Transform(place - way * start, home), Vector3.TransformNormal(way, home), out var far, out normal) || far - start > reach) return false;
        normal = Calc.Normal(Vector3.TransformNormal(normal, Matrix4x4.Transpose(home)));
        place += way * (far - start);
        return true;
    }

    static bool Meets(FlatShape shape, in Bounds box, in Particle p, ref Vector3 place, out Vector3 normal)
    {
        var (at, way) = (place.Flat(), Calc.Normal(p.Speed with { Z = 0 }).Flat());
        normal = Calc.Normal((at - box.Center.Flat()).Deep());
        if (!shape.Touches(new Rect(at.X - p.Size / 2, at.Y - p.Size / 2, p.Size, p.Size))) return false;
        // A hill is hollow and long, so only the way from which the particle came shows on which side it is.
        var back = p.Size + p.Speed.Length() * Clock.Delta * 2;
        if (way != Vector2.Zero && shape.Enters(at - way * back, way, back + p.Size, out var far, out var side))
        {
            normal = side.Deep();
            place = (at + way * (far - back)).Deep(place.Z);
        }
        return true;
    }
}
