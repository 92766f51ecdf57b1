namespace Game.Unplayed;

/// <summary>Things are dragged to places that have numbers. In the right one they vanish, from anywhere else they fly home.</summary>
public sealed class EduDragToNumberGroupLayout : Component
{
    Dictionary<SceneObject, Vector3> StartPositions { get; } = [];

    /// <summary>The numbers of the places. Each place has an <see cref="EduGamesDragZoneCollider"/>.</summary>
    public Dictionary<SceneObject, int> dragTargetsIndexes { get; } = [];
    public int currentAnswer { get; set; }
    public bool gameActive { get; set; } = true;
    public EduFsmController? fsm { get; set; }
    public InteractableObject? draggingObject { get; private set; }

    public void Interact(InputType input, InteractableObject touched)
    {
        if (!gameActive) return;
        var thing = touched.Object;
        if (input == InputType.StartDrag)
        {
            draggingObject = touched;
            StartPositions.TryAdd(thing, thing.Position);
            thing.Get<EduDraggableMover>()?.StartMove();
        }
        if (input != InputType.MouseUp || draggingObject != touched) return;
        draggingObject = null;
        thing.Get<EduDraggableMover>()?.StopMove();
        if (dragTargetsIndexes.Any(zone => zone.Value == currentAnswer && zone.Key.Get<EduGamesDragZoneCollider>()!.CollidingObjects.Contains(thing)))
        {
            thing.Destroy();
            fsm?.SendCommand(Script.CharacterGameCommand.RightReaction, null);
        }
        else thing.MoveTo(StartPositions[thing], 0.5f);
    }

    public void EndGame() => fsm?.SendCommand(Script.CharacterGameCommand.FinishGame, null);
}

/// <summary>Knows what is in its box.</summary>
public sealed class EduGamesDragZoneCollider : Component
{
    public List<SceneObject> CollidingObjects { get; } = [];

    public override void OnTriggerStart(Collider other)
    {
        if (!CollidingObjects.Contains(other.Object)) CollidingObjects.Add(other.Object);
    }

    public override void OnTriggerEnd(Collider other) => CollidingObjects.Remove(other.Object);
}
