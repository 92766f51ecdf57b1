namespace Places.Games.Puzzles.LettersGameWithDiceTest;

/// <summary>Marks the middle of a side of the die.</summary>
public sealed class DiceGameSide : Component
{
    /// <summary>Counts when this side is on top.</summary>
    public int Number { get; set; }
}

/// <summary>A die that the child carries over its table and lets go. It can be thrown once, tumbles, and tells when it lies still.</summary>
public sealed class DiceGameCube : Component
{
    /// <summary>How high it is carried, how fast it follows the finger, and how steeply it is thrown.</summary>
    const float Lifted = 1, Follows = 10, Up = 3;
    const float ThrowForce = 500, TorqueForce = 1000;
    /// <summary>In degrees per second. Faster, one wouldn't see its sides.</summary>
    const float FastestSpin = 900;
    /// <summary>Less upright than this it leans on something, and is pushed once more.</summary>
    const float Flat = 0.95f;

    Body body = null!;
    InputService? inputService;
    EffectsPlayerService? effects;
    Plane plane;
    bool isDragging, throwDone, isMoving, firstFallDone;

    /// <summary>The finger is seen through it.</summary>
    public Camera Camera { get; set; } = null!;
    public IReadOnlyList<DiceGameSide> Sides { get; set; } = [];
    /// <summary>It is carried between these.</summary>
    public SceneObject LeftBorder { get; set; } = null!;
    public SceneObject RightBorder { get; set; } = null!;
    public SceneObject UpBorder { get; set; } = null!;
    public SceneObject DownBorder { get; set; } = null!;
    /// <summary>Played where it hits something, but not where it lies down for the first time.</summary>
    public Template? DropEffect { get; set; }

    public Signal MoveComplete { get; set; } = new();
    public bool Thrown => throwDone;

    public override void OnStart()
    {
        body = Object.Get<Body>()!;
        plane = Planes.Through(Object.Position, Object.Position + Vector3.UnitZ, Object.Position + Vector3.UnitX);
        (inputService, effects) = (ServiceLocator.Resolve<InputService>(), ServiceLocator.Resolve<EffectsPlayerService>());
        Object.Get<InteractableObject>()!.OnInteractableInput += OnInput;
    }

    void OnInput(InputType type, InteractableObject _)
    {
        if (throwDone) return;
        if (type == InputType.StartDrag) (body.Gravity, isDragging) = (false, true);
        // Small children tap a die.
        else if (type is InputType.StopDrag or InputType.Click) Throw();
    }

    /// <summary>As the child does it; also for a friend who helps.</summary>
    public void Throw()
    {
        if (throwDone) return;
        (body.Gravity, isDragging) = (true, false);
        Throw(ThrowForce, TorqueForce);
    }

    public void Throw(float throwforce, float torqueForce)
    {
        throwDone = true;
        var way = Calc.Normal(body.Velocity);
        if (way == Vector3.Zero)
        {
            var (sin, cos) = MathF.SinCos(World.Luck.Float(0, MathF.Tau));
            way = new(cos, 0, sin);
        }
        body.Push(Calc.Normal(way + Vector3.UnitY * Up) * throwforce);
        body.Twist(new Vector3(World.Luck.Float(), World.Luck.Float(), World.Luck.Float()) * torqueForce);
        if (body.Spin.Length() > FastestSpin) body.Spin = Calc.Normal(body.Spin) * FastestSpin;
        After(0.2f, () => isMoving = true);
    }

    public override void OnStep()
    {
        if (isDragging && inputService is not null)
        {
            var goal = inputService.GetCoordinates(plane, new Rect(0, 0, 1, 1), Camera) + Vector3.UnitY * Lifted;
            body.Velocity = (Between(goal) - Object.Position) * Follows;
        }
        if (!isMoving || body.Velocity != Vector3.Zero || body.Spin != Vector3.Zero) return;
        if (Top().Object.Position.Y - Object.Position.Y < Flat * Vector3.Distance(Top().Object.Position, Object.Position)) body.Push(Calc.Normal(Middle - Object.Position + Vector3.UnitY) * ThrowForce / 2);
        else
        {
            isMoving = false;
            MoveComplete.Send();
        }
    }

    Vector3 Middle => new((LeftBorder.Position.X + RightBorder.Position.X) / 2, Object.Position.Y, (UpBorder.Position.Z + DownBorder.Position.Z) / 2);

    Vector3 Between(Vector3 place) => place with
    {
        X = Math.Clamp(place.X, LeftBorder.Position.X, RightBorder.Position.X), Z = Math.Clamp(place.Z, DownBorder.Position.Z, UpBorder.Position.Z)
    };

    DiceGameSide Top() => Sides.MaxBy(static side => side.Object.Position.Y)!;
    public int GetResult() => Top().Number;

    public override void OnContactStart(Contact contact)
    {
        if (firstFallDone) effects?.CreateEffect(DropEffect, contact.Point, autoRemove: true);
        firstFallDone = true;
    }
}
