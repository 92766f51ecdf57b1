namespace Places.Games.Vehicles.LogicColorsCarGame;

/// <summary>Lets the child drag a towel to the road. Where it fits nowhere it flies back to its place.</summary>
public sealed class LogicColorsGameDraggableElement : Component
{
    const float ReturnSpeed = 30, ReturnTurn = 360, Turning = 720, HeldSize = 1.1f;
    static readonly Rect Everywhere = new(0, 0, 1, 1);

    /// <summary>The sides of road ends that it touches.</summary>
    readonly Dictionary<Collider, LogicColorsCarGameLevelSingleSquare> collidingSquares = [];
    LogicColorsCarGameLevelElement levelElement = null!;
    ICoordinatesGetter? coordinatesGetter;
    InteractableObject? interactable;
    Speaker audioSource = null!;
    LogicColorsCarGameLevelElementTarget? closestTarget;
    /// <summary>Its place, seen from the platform.</summary>
    Vector3 startPos;
    float startAngle, desiredAngle;
    bool returning, rotating;

    public Template? PlaceEffect { get; set; }
    public Sound? GrabSound { get; set; }
    public Sound? DropSound { get; set; }
    public Sound? CorrectSound { get; set; }
    public Sound? InсorrectSound { get; set; }
    /// <summary>What it lies on before it belongs to the road. It may move and grow.</summary>
    public SceneObject? platform { get; set; }
    /// <summary>The finger moves it in this plane.</summary>
    public Plane Plane { get; set; }
    /// <summary>The camera that shows it.</summary>
    public Camera? Eye { get; set; }
    public bool isDragging { get; private set; }
    /// <summary>It was only tapped.</summary>
    public Signal<LogicColorsCarGameLevelElement> Tapped { get; set; } = new();

    /// <summary>Its place on the platform, wherever that is now.</summary>
    public Vector3 GetActualStartPos() => platform?.ToWorld(startPos) ?? startPos;

    public override void OnStart()
    {
        (startPos, startAngle) = (platform?.ToLocal(Object.Position) ?? Object.Position, Object.Angles.Y);
        (levelElement, audioSource) = (Object.Get<LogicColorsCarGameLevelElement>()!, Object.Get<Speaker>()!);
        coordinatesGetter = ServiceLocator.Resolve<ICoordinatesGetter>();
        interactable = Object.Get<InteractableObject>();
        interactable?.OnInteractableInput += Touched;
    }

    public override void OnDisabled()
    {
        interactable?.OnInteractableInput -= Touched;
        isDragging = false;
    }

    void Touched(InputType type, InteractableObject towel)
    {
        if (type == InputType.StartDrag) Grab();
        else if (type == InputType.StopDrag) Drop();
        else if (type == InputType.Click && !returning) Tapped.Send(levelElement);
    }

    void Grab()
    {
        (isDragging, returning) = (true, false);
        levelElement.Level?.ShowHint(levelElement, false);
        // In the hand it is as big as those of the road.
        Object.ScaleTo(HeldSize / (Object.Parent?.WorldScale.X ?? 1), 0.1f);
        audioSource.PlayOnce(GrabSound);
        levelElement.Take();
    }

    void Drop()
    {
        isDragging = false;
        levelElement.Level?.ShowHint(levelElement, false);
        Object.StopMotion();
        Object.LocalScale = Vector3.One;
        if (closestTarget is not null)
        {
            Place(closestTarget);
            return;
        }
        audioSource.PlayOnce(collidingSquares.Count > 0 ? InсorrectSound : DropSound);
        returning = true;
    }

    public override void OnStep()
    {
        if (returning) Return();
        if (!isDragging) return;
        var desiredPosition = coordinatesGetter!.GetCoordinates(Plane, Everywhere, Eye);
        levelElement.GlideTo(desiredPosition);
        closestTarget = FindTarget(desiredPosition);
        if (closestTarget is not null) (desiredAngle, rotating) = (closestTarget.Object.Angles.Y, true);
        if (rotating) rotating = !TurnTo(desiredAngle, Turning * Clock.StepTime);
    }

    /// <summary>The end of the road whose side is nearest to the finger counts, if the towel has its colour.</summary>
    LogicColorsCarGameLevelElementTarget? FindTarget(Vector3 at)
    {
        var sides =
            from end in collidingSquares.Values.Distinct()
            where end.Neightbors.Count == 1 && levelElement.Has(end.ColorIndex)
            from side in end.SidesColliders
            select (End: end, Place: side.Object.Position);
        var (nearest, place) = sides.DefaultIfEmpty().MinBy(side => Vector3.DistanceSquared(side.Place, at));
        return levelElement.Level?.FindPossiblePosition(levelElement, nearest, place);
    }

    void Return()
    {
        var (home, step) = (GetActualStartPos(), ReturnSpeed * Clock.StepTime);
        TurnTo(startAngle, ReturnTurn * Clock.StepTime);
        returning = Vector3.Distance(Object.Position, home) >= step;
        Object.Position = Calc.MoveTowards(Object.Position, home, step);
        if (!returning) TurnTo(startAngle, 360);
    }

    /// <summary>True when it has got there.</summary>
    bool TurnTo(float yaw, float most)
    {
        var left = Calc.AngleBetween(Object.Angles.Y, yaw);
        Object.Angles = Object.Angles with { Y = Object.Angles.Y + Math.Clamp(left, -most, most) };
        return MathF.Abs(left) <= most;
    }

    public override void OnTriggerStart(Collider other)
    {
        if (End(other) is { } end) collidingSquares.TryAdd(other, end);
    }

    public override void OnTriggerEnd(Collider other) => collidingSquares.Remove(other);

    static LogicColorsCarGameLevelSingleSquare? End(Collider side) =>
        side.Object.Parent?.Get<LogicColorsCarGameLevelSingleSquare>() is { Inited: true, Neightbors.Count: < 2 } square ? square : null;

    /// <summary>Lays it at the end of the road.</summary>
    public void Place(LogicColorsCarGameLevelElementTarget? target)
    {
        if (target?.Square is not { } end || levelElement.Level is not { } road || !levelElement.Has(end.ColorIndex))
        {
            (Object.Position, Object.Angles) = (GetActualStartPos(), Object.Angles with { Y = startAngle });
            if (target is null) audioSource.PlayOnce(DropSound);
            return;
        }
        Object.MoveUnder(road.Object);
        Object.LocalScale = Vector3.One;
        levelElement.GlideTo(target.Object.Position);
        Object.Turn = target.Object.Turn;
        road.AddElement(levelElement);
        ServiceLocator.Resolve<EffectsPlayerService>()?.CreateEffect(PlaceEffect, levelElement.Middle + new Vector3(0, 0.3f, 0), autoRemove: true);
        audioSource.PlayOnce(CorrectSound);
        levelElement.AddToLevel();
    }
}
