using Game.Input.Dragging;

namespace Game.Effects.Switches;

/// <summary>
/// A big button that the child puts into the scene and then presses. It falls onto the ground if it is put above it. Beside it are a <see cref="Body"/>, a
/// collider and an <see cref="ActiveObjectInputHandlersController"/> that hears taps.
/// </summary>
public sealed class SwitchObject : Component
{
    Body? body;
    bool placed, flying;

    /// <summary>An object at the height of the floor.</summary>
    public SceneObject? Ground { get; set; }
    /// <summary>The visible part. It appears when the button is put down.</summary>
    public SceneObject? visualObject { get; set; }
    /// <summary>The part that goes down under the finger; null means the whole visible part.</summary>
    public SceneObject? animation { get; set; }
    public ParticleSource? pushEffect { get; set; }
    public Speaker? outerAudioSource { get; set; }

    public override void OnWake()
    {
        body = Object.Get<Body>();
        body?.Kind = BodyKind.Kinematic;
        if (Object.Get<ActiveObjectInputHandlersController>() is { } inputHandlersController) inputHandlersController.HandlerEvent += happened =>
        {
            if (happened == InputHandlersControllerEventEnum.Tap) AnimateTap();
        };
    }

    public override void OnStart() => Object.Get<UnhideEffect>()?.Unhide(0, false);

    /// <summary>Puts it there, once.</summary>
    /// <param name="isScreenPosition">The position is a pixel; the button appears there in its own plane.</param>
    public void Create(Vector3 position, bool isScreenPosition)
    {
        if (flying || placed) return;
        visualObject.Alive()?.Active = true;
        if (isScreenPosition)
            position = ServiceLocator.Resolve<ICoordinatesGetter>()?.GetCoordinates(DragPlane.Through(Object.Position), DragPlane.WholeScreen, position) ?? Object.Position;
        if (position.Y < Floor) Land(position.X, Object.Position.Z);
        else
        {
            flying = true;
            Object.Position = position;
            body?.Kind = BodyKind.Dynamic;
        }
        Object.Get<UnhideEffect>()?.Unhide(0, false);
    }

    float Floor => Ground.Alive()?.Position.Y ?? 0;

    public override void OnContactStart(Contact contact)
    {
        if (flying && contact.Other.Object.Layer == Layers.Named("Ground")) Land(Object.Position.X, Object.Position.Z);
    }

    void Land(float x, float z)
    {
        (placed, flying) = (true, false);
        body?.Kind = BodyKind.Kinematic;
        Object.Position = new(x, Floor, z);
    }

    public void OnButtonClicked()
    {
        Log.Info("Scene Switch clicked by user");
        AnimateTap();
    }

    public void AnimateTap()
    {
        Log.Info("Animate Scene Button here");
        (animation.Alive() ?? visualObject.Alive() ?? Object).Punch(new Vector3(0.06f, -0.45f, 0.06f), 0.7f);
        if (pushEffect.Alive() is { } effect)
        {
            effect.Object.Active = true;
            effect.Play();
        }
        (outerAudioSource.Alive() ?? Object.Get<Speaker>())?.Play();
    }

    public override void OnDisabled() => pushEffect.Alive()?.Object.Active = false;
}

/// <summary>Waits for a tap anywhere and puts a <see cref="SwitchObject"/> there.</summary>
public sealed class SwitchGenerator : Component
{
    MultiTouchService? multiTouchService;
    bool active;

    public SwitchObject? SwitchObject { get; set; }

    public void Activate() => (active, multiTouchService) = (true, ServiceLocator.Resolve<MultiTouchService>());

    public override void OnFrame()
    {
        if (active && Hands.Down) Use(multiTouchService?.GetActivePosition() ?? Hands.Pointer, true);
    }

    public void Use(Vector3 creationPoint, bool isScreenPosition)
    {
        active = false;
        // The handlers of this object must react to the tap too.
        Object.Get<InteractableObject>()?.InjectInput(InputType.Click);
        SwitchObject.Alive()?.Create(creationPoint, isScreenPosition);
        Object.Get<Speaker>()?.Play();
    }
}
