using Game.Input.Dragging;

namespace Places.Games.Puzzles.TargetGame;

/// <summary>
/// The child pulls it back like a slingshot and lets go, and somebody kicks it. Until then it stays in its place, however far the finger goes. A tap without a pull
/// only makes it hop.
/// </summary>
public sealed class TargetGameBall : Component
{
    const float RadiusAtRest = 0.5f, RadiusInFlight = 0.1f, Steepest = 85, StandsStill = 0.1f;
    /// <summary>A weaker pull is a tap.</summary>
    const float WeakestPull = 0.2f;

    ICoordinatesGetter? coordinatesGetter;
    InteractableObject? input;
    FlatSpring? spring;
    FlatBody rigidbody = null!;
    Plane plane;
    Vector3 savedPosition, pressedAt;
    bool aimed, isTouchingGround, isStopped;

    /// <summary>Marks how far it is pulled.</summary>
    public SceneObject Hook { get; set; } = null!;
    public SceneObject? Target { get; set; }
    public IReadOnlyList<SceneObject> TriggerTargets { get; set; } = [];
    public SceneObject? Ground { get; set; }
    /// <summary>They end a flight.</summary>
    public IReadOnlyList<SceneObject> Borders { get; set; } = [];
    public TargetGameStrikeIndicator indicator { get; set; } = null!;
    public FlatBall col { get; set; } = null!;
    /// <summary>Seconds for which the spring pulls in a release.</summary>
    public float launchTime { get; set; } = 0.1f;
    public float strikePower { get; set; } = 500;
    public float dragMax { get; set; } = 0.71f;
    /// <summary>Seconds after which a flight is over in any case.</summary>
    public float failTime { get; set; } = 7;

    public bool isDragging { get; private set; }
    public bool isTutorBall { get; private set; }
    public bool isLaunched { get; private set; }
    /// <summary>Where it will fly; at most 1 long.</summary>
    public Vector3 vector { get; private set; }

    /// <summary>The way that the dotted line shows now.</summary>
    public Vector3 Shown { get; private set; }

    public Signal<TargetGameBall> OnAimingStart { get; set; } = new();
    public Signal<TargetGameBall> OnAimingComplete { get; set; } = new();
    /// <summary>It was tapped and not pulled.</summary>
    public Signal<TargetGameBall> OnTapped { get; set; } = new();
    public Signal<TargetGameBall> OnStrikeTarget { get; set; } = new();
    public Signal<(TargetGameBall Ball, SceneObject Balloon)> OnStrikeTriggerTarget { get; set; } = new();
    public Signal<TargetGameBall> OnFail { get; set; } = new();

    public override void OnStart()
    {
        if (!isLaunched) col.Radius = RadiusAtRest;
        (spring, rigidbody) = (Object.Get<FlatSpring>(), Object.Get<FlatBody>()!);
        plane = DragPlane.Through(Object.Position);
        coordinatesGetter = ServiceLocator.Resolve<ICoordinatesGetter>();
        input = Object.GetBelow<InteractableObject>();
        input?.OnInteractableInput += OnInput;
    }

    public override void OnDestroyed() => input.Alive()?.OnInteractableInput -= OnInput;

    public void MarkAsTutorBall() => isTutorBall = true;

    void OnInput(InputType type, InteractableObject _)
    {
        // Who taps a ball that he can't have yet gets an answer, too.
        if (type == InputType.MouseDown && (isTutorBall || aimed) && !isLaunched) Hop();
        if (isTutorBall || aimed) return;
        if (type == InputType.MouseDown && !isDragging)
        {
            (savedPosition, pressedAt, isDragging, vector) = (Object.Position, Finger, true, Vector3.Zero);
            spring?.Enabled = false;
            OnAimingStart.Send(this);
        }
        else if (type == InputType.MouseUp && isDragging)
        {
            isDragging = false;
            if (vector.Length() < WeakestPull) LetBe();
            else
            {
                aimed = true;
                OnAimingComplete.Send(this);
            }
        }
    }

    void LetBe()
    {
        ShowLine(savedPosition, savedPosition, 0);
        vector = Vector3.Zero;
        Hop();
        OnTapped.Send(this);
    }

    void Hop() => Object.Get<BallLook>()?.Hop();

    public override void OnFrame()
    {
        if (isDragging) Aim();
        if (!isLaunched) return;
        failTime -= Clock.Delta;
        if (failTime < 0 || isTouchingGround && rigidbody.Velocity.Length() < StandsStill) Fail();
    }

    Vector3 Finger => coordinatesGetter?.GetCoordinates(plane, DragPlane.WholeScreen) ?? Object.Position;

    /// <summary>The ball is large, so the pull counts from where the finger has touched it.</summary>
    void Aim()
    {
        var pull = (pressedAt - Finger) / dragMax;
        vector = Limited((pull.Length() > dragMax ? Calc.Normal(pull) * dragMax : pull) / dragMax);
        ShowLine(Object.Position, Object.Position + vector, vector.Length());
        Hook.Position = savedPosition + vector;
        Object.Position = savedPosition;
    }

    /// <summary>It flies neither backwards nor into the ground.</summary>
    static Vector3 Limited(Vector3 way)
    {
        var angle = MathF.Atan2(way.Y, way.X) * Calc.ToDegrees;
        if (angle is >= 0 and <= Steepest) return way;
        var (sin, cos) = MathF.SinCos(angle < 0 ? 0 : Steepest * Calc.ToRadians);
        return new Vector3(cos, sin, 0) * way.Length();
    }

    public void ShowLine(Vector3 start, Vector3 end, float power)
    {
        Shown = end - start;
        indicator.Indicate(start, end, power);
    }

    public void Strike(Vector3 direction)
    {
        vector = direction;
        Strike();
    }

    public void Strike()
    {
        if (isLaunched) return;
        isLaunched = true;
        col.Radius = RadiusInFlight;
        indicator.Clear();
        spring?.Enabled = false;
        rigidbody.Kind = BodyKind.Dynamic;
        rigidbody.Push(new Vector2(vector.X, vector.Y) * strikePower);
    }

    public IEnumerator<Wait> Release()
    {
        spring?.Enabled = true;
        yield return Wait.Seconds(launchTime);
        spring?.Enabled = false;
    }

    public override void OnTriggerStart(Collider other)
    {
        if (isLaunched && TriggerTargets.Contains(other.Object)) OnStrikeTriggerTarget.Send((this, other.Object));
    }

    public override void OnContactStart(Contact contact)
    {
        var other = contact.Other.Object;
        if (other == Target) OnStrikeTarget.Send(this);
        else if (other == Ground) isTouchingGround = true;
        else if (Borders.Contains(other)) Fail();
    }

    public override void OnContactEnd(Contact contact)
    {
        if (contact.Other.Object == Ground) isTouchingGround = false;
    }

    void Fail()
    {
        if (isStopped) return;
        isStopped = true;
        OnFail.Send(this);
    }
}
