using Game.Effects;
using Game.Graph;
using Game.Ui.Progress;

namespace Game.House.Bathroom;

/// <summary>
/// Base of what the child takes in the bathroom: it follows the finger on a plane, and flies back to its place when it is let go. Give it a trigger as a shape, so
/// that it glides over the friend, and a <see cref="Body"/>.
/// </summary>
public abstract class WashingTool : Component
{
    const float Pull = 10;

    InteractableObject hands = null!;
    ICoordinatesGetter? coordinates;
    Plane dragPlane;
    Vector3 startPosition;

    public float maximumDragSpeed { get; set; } = 100;
    public virtual bool IsDragging { get; set; }

    protected Body Body { get; private set; } = null!;
    /// <summary>It lies in its place.</summary>
    protected bool Parked => Body.Kind == BodyKind.Kinematic;

    /// <summary>The plane on which it is moved. It contains the camera's right, so that left and right are as on the screen.</summary>
    protected abstract Plane DragPlane();
    protected abstract void Hear(InputType type);
    /// <summary>Keeps it where it can be of use.</summary>
    protected abstract Vector3 Limit(Vector3 target);
    /// <summary>Called in each frame in which it is held, before it moves.</summary>
    protected virtual void Use() { }
    /// <summary>Called in each frame in which it isn't held.</summary>
    protected virtual void Rest() { }
    protected virtual void Moved(Vector3 velocity) { }

    protected static Vector3 CameraRight => CameraTransformService.MainCameraTransform.Alive()?.Right ?? Vector3.UnitX;

    public override void OnStart()
    {
        (startPosition, Body, hands) = (Object.Position, Object.Get<Body>()!, Object.Get<InteractableObject>()!);
        hands.OnInteractableInput -= Heard;
        hands.OnInteractableInput += Heard;
    }

    public override void OnDestroyed()
    {
        if (hands is not null) hands.OnInteractableInput -= Heard;
    }

    void Heard(InputType type, InteractableObject sender) => Hear(type);

    protected virtual void StartDrag()
    {
        Body.Kind = BodyKind.Dynamic;
        coordinates = ServiceLocator.Resolve<ICoordinatesGetter>();
        dragPlane = DragPlane();
        IsDragging = true;
    }

    protected Vector3 OnPlane(Vector3 place) => dragPlane.Nearest(place);

    public override void OnFrame()
    {
        var target = startPosition;
        if (IsDragging && coordinates is not null)
        {
            target = Limit(coordinates.GetCoordinates(dragPlane, Game.Input.Dragging.DragPlane.WholeScreen));
            Use();
        }
        else Rest();
        if (Parked) return;
        var way = target - Object.Position;
        var distance = way.Length();
        Body.Velocity = distance > 0 ? way / distance * MathF.Min(distance * Pull, maximumDragSpeed) : default;
        Moved(Body.Velocity);
        if (!IsDragging && distance < Clock.Delta) Body.Kind = BodyKind.Kinematic;
    }
}

/// <summary>
/// A tool that washes or dries. The washing graph switches it on with 1 and off with 0 and waits for its progress. Whoever is touched by it rubs himself and
/// says something now and then.
/// </summary>
public abstract class CleaningTool : WashingTool, IProgress, INodeActivated
{
    protected const float FirstHint = 2, NextHint = 5, Rubbing = 1200;

    Collider shape = null!;
    float inactiveTime, timeFromLastReplic;

    public CharacterMaterialController Character { get; set; } = null!;
    public Sound? GrabSound { get; set; }

    public bool isActive { get; private set; }
    protected Speaker Source { get; private set; } = null!;
    /// <summary>It touched him in the last frame.</summary>
    protected bool Touches { get; private set; }
    protected CharacterAnimationController Who => Character.Object.Get<CharacterAnimationController>()!;

    protected abstract IReadOnlyList<string> Lines { get; }
    protected abstract float SecondsBetweenLines { get; }

    public abstract float GetProgress();
    /// <summary>Looks for what it touches now.</summary>
    protected abstract bool Contact();
    protected abstract void Hint();

    public override void OnWake() => (shape, Source) = (Object.Get<Collider>()!, Object.Get<Speaker>()!);

    public void Init(float num)
    {
        if (num == 1) SwitchOn();
        else if (num == 0) SwitchOff();
    }

    protected virtual void SwitchOn() => (shape.Enabled, isActive, inactiveTime) = (true, true, FirstHint);

    protected virtual void SwitchOff()
    {
        StopDrag();
        (shape.Enabled, isActive) = (false, false);
    }

    public void StopDrag() => IsDragging = false;

    protected override void Hear(InputType type)
    {
        if (!isActive) return;
        if (type == InputType.MouseDown)
        {
            StartDrag();
            Source.PlayOnce(GrabSound);
        }
        else if (type == InputType.MouseUp) LetGo();
    }

    protected virtual void LetGo() => StopDrag();

    protected override void Use()
    {
        var contact = Contact();
        if (contact != Touches) Touch(contact);
        if (!contact || (timeFromLastReplic += Clock.Delta) < SecondsBetweenLines) return;
        timeFromLastReplic = 0;
        if (Character.Object.Get<CharacterBehaviorController>() is { } friend) _ = new CharacterCommandSpeak(friend, World.Looks.Of(Lines), showSubtitles: false, priority: -1);
    }

    protected override void Rest()
    {
        if (Touches) Touch(false);
        if (!isActive || (inactiveTime -= Clock.Delta) > 0) return;
        inactiveTime = NextHint;
        Hint();
    }

    void Touch(bool contact)
    {
        Touches = contact;
        if (contact) BeginRubbing();
        else EndRubbing();
    }

    protected virtual void BeginRubbing() => Rub(GestureTypeEnum.Toweling);
    protected virtual void EndRubbing() => _ = new ActionGesture(Who, GestureTypeEnum.None);
    protected void Rub(GestureTypeEnum gesture) => _ = new ActionGesture(Who, gesture, time: Rubbing);
}
