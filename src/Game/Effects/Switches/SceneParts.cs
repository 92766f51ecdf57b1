namespace Game.Effects.Switches;

/// <summary>Shows its templates one after the other, each for a moment. The last one stays.</summary>
public sealed class ObjectsSpawner : Component
{
    const float Moment = 0.04f;

    SceneObject? lastObject;

    public List<Template> objects { get; set; } = [];

    public override void OnStart() => StartRoutine(Spawn());

    IEnumerator<Wait> Spawn()
    {
        foreach (var template in objects)
        {
            yield return Wait.Seconds(Moment);
            lastObject?.Destroy();
            lastObject = template.Create(Object);
        }
    }
}

/// <summary>Shows a number of equal things to count, one in each place.</summary>
public sealed class CountObjectsPack : Component
{
    public List<SceneObject> Transforms { get; set; } = [];
    public IReadOnlyList<SceneObject> Members { get; private set; } = [];

    public void SetTemplate(Template template)
    {
        foreach (var member in Members) member.Destroy();
        Members = Transforms.ConvertAll(place =>
        {
            var member = template.Create(place);
            (member.LocalPosition, member.LocalTurn, member.LocalScale) = (default, Quaternion.Identity, Vector3.One);
            return member;
        });
    }
}

/// <summary>Moves and sounds when a script activates it.</summary>
public sealed class SimpleActivatingObject : Component
{
    Animator? animator;
    Speaker? audioSource;

    public override void OnWake() => (animator, audioSource) = (Object.GetBelow<Animator>(), Object.Get<Speaker>());

    public void Activate()
    {
        animator.Alive()?.Fire("Activate");
        audioSource.Alive()?.Play();
    }
}

/// <summary>Gives a falling thing a random spin.</summary>
public sealed class StartImpulseAdder : Component
{
    /// <summary>Radians per second at most.</summary>
    public float angularImpulsePower { get; set; } = 1;

    public override void OnStart() => Object.Get<Body>()?.Spin = new(0, 0, angularImpulsePower * World.Luck.Float(-1, 1) * Calc.ToDegrees);
}

/// <summary>Keeps a list of the colliders inside a trigger.</summary>
public sealed class TriggerZoneController : Component
{
    readonly List<Collider> colliders = [];

    public Signal<Collider> TriggerEnter { get; set; } = new();
    public Signal<Collider> TriggerExit { get; set; } = new();

    public override void OnTriggerStart(Collider other)
    {
        TriggerEnter.Send(other);
        if (!colliders.Contains(other)) colliders.Add(other);
    }

    public override void OnTriggerEnd(Collider other)
    {
        TriggerExit.Send(other);
        colliders.Remove(other);
    }

    public bool CollidesWith(SceneObject? transform) => transform.Alive()?.Get<Collider>() is { } body && colliders.Contains(body);
}

/// <summary>Changes the sound of everything when it is switched on.</summary>
public sealed class SnapshotSetter : Component
{
    public List<SoundSnapshot> snapshots { get; set; } = [];

    public override void OnEnabled()
    {
        foreach (var snapshot in snapshots) snapshot.Enter();
    }
}
