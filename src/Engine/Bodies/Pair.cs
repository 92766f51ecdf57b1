namespace Engine.Bodies;

/// <summary>Two colliders that touch. It remembers who was told about the begin, so that exactly those are told about the end.</summary>
sealed class Pair(Collider a, Collider b, bool trigger, Vector3 speed, Vector3 point)
{
    // Stays null when nobody listens, as for most pairs of toys in a heap.
    List<(Component Who, bool First)>? told;

    public Collider A { get; } = a;
    public Collider B { get; } = b;
    public bool Trigger { get; } = trigger;
    /// <summary>The last step in which they touched.</summary>
    public long Seen;
    /// <summary>Started by <see cref="BodyWorld.Raise"/>, so only a call ends it.</summary>
    public bool Held;
    public bool Over { get; private set; }

    /// <summary>Tells both sides: the components on each collider's object and on the object of its body.</summary>
    public void Start()
    {
        Tell(A, true);
        Tell(B, false);
    }

    void Tell(Collider mine, bool first)
    {
        Tell(mine.Object, first);
        if (mine.Carrier is { } body && !ReferenceEquals(body, mine.Object)) Tell(body, first);
    }

    void Tell(SceneObject o, bool first)
    {
        var hook = Trigger ? Hook.Trigger : Hook.Contact;
        // A listener may end this very touch, or add components; those hear only of later touches.
        for (int i = 0, count = o.Parts.Count; i < count && i < o.Parts.Count && !Over; i++)
        {
            var part = o.Parts[i];
            if (!part.On || part.Gone || (Calls.Of(part.GetType()).Hooks & hook) == 0) continue;
            (told ??= []).Add((part, first));
            if (Trigger) Calls.Guard(part, Other(first), static (p, other) => p.OnTriggerStart(other));
            else Calls.Guard(part, ContactOf(first), static (p, contact) => p.OnContactStart(contact));
        }
    }

    public void End()
    {
        if (Over) return;
        Over = true;
        if (told is null) return;
        foreach (var (part, first) in told)
        {
            if (part.Gone) continue;
            if (Trigger) Calls.Guard(part, Other(first), static (p, other) => p.OnTriggerEnd(other));
            else Calls.Guard(part, ContactOf(first), static (p, contact) => p.OnContactEnd(contact));
        }
    }

    Collider Other(bool first) => first ? B : A;
    Contact ContactOf(bool first) => first ? new(A, B, speed, point) : new(B, A, -speed, point);
}
