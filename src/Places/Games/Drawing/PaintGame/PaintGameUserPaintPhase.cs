using Game.Characters.Walls;
using Game.Effects.Painters;
using Game.Script.Commands;
using Game.Script.Hints;
using Places.Games.Drawing.Shared;

namespace Places.Games.Drawing.PaintGame;

/// <summary>The child lifts Zimble into the sky, and wherever he comes it gets its colour. When he has painted far enough, or takes too long, the rest follows by itself.</summary>
public sealed partial class PaintGameUserPaintPhase : PaintGamePhase
{
    /// <summary>The phase never enters <see cref="Paint"/>.</summary>
    public enum State { None, WaitDrag, Drag, Paint, Fall, PaintComplete, TimeOut, Complete }

    const float Patience = 20, HintAfter = 5, Silence = 4, Radius = 0.1f, paintSoundsTimeoutMin = 0.7f;

    /// <summary>Places in the picture to which the hint hand leads him, as long as the sky is grey there.</summary>
    static readonly Vector2[] Round = [new(0.82f, 0.82f), new(0.18f, 0.76f), new(0.14f, 0.5f), new(0.86f, 0.54f), new(0.5f, 0.9f)];

    SceneObject skyPlane = null!, brushEffect = null!;
    FrustumPoint topFrustumPoint = null!, bottomFrustumPoint = null!;
    Action complete = null!;
    MultiFxPlayer fxPlayer = null!;
    Vector3 centerPoint, cameraPoint, hintUpPoint;
    float maxPaintLength;
    IReadOnlyList<Sound> paintSounds = [];
    Sound? finishSound;

    InteractableObject interactableObject = null!;
    ActiveObjectBehaviorController activeObject = null!;
    CoroutineService? routines;
    MaterialPainter materialPainter = null!;
    ICommand dragDialogCommand = null!, paintDialogCommand = null!;
    ICommand? dragHintCommand;

    [Inspected] Vector2 prevPoint;
    [Inspected] bool timeOut;
    bool paintComplete, canDrag, speakIntro;
    double lastPaintSoundTime;

    [Inspected] public State state { get; private set; }
    /// <summary>In widths of the sky. What was painted in one drag counts for the next.</summary>
    [Inspected] public float paintLength { get; private set; }

    /// <param name="skyPlane">Hangs before the sky and hides it.</param>
    /// <param name="hintUpPoint">How high the hint hand lifts him.</param>
    /// <param name="maxPaintLength">So far he has to paint, in widths of the sky.</param>
    /// <param name="brushEffect">Is on while the child may paint.</param>
    public void Start(
        CharacterBehaviorController character, SceneObject skyPlane, ActiveObjectBehaviorController brush, FrustumPoint topFrustumPoint, FrustumPoint bottomFrustumPoint, Action complete,
        MultiFxPlayer fxPlayer, Vector3 centerPoint, Vector3 cameraPoint, Vector3 hintUpPoint, float speed, float maxPaintLength, IReadOnlyList<Sound> paintSounds, Sound? finishSound,
        SceneObject brushEffect)
    {
        this.character = character;
        this.skyPlane = skyPlane;
        this.brush = brush;
        this.topFrustumPoint = topFrustumPoint;
        this.bottomFrustumPoint = bottomFrustumPoint;
        this.complete = complete;
        this.fxPlayer = fxPlayer;
        this.centerPoint = centerPoint;
        this.cameraPoint = cameraPoint;
        this.hintUpPoint = hintUpPoint;
        this.speed = speed;
        this.maxPaintLength = maxPaintLength;
        (this.paintSounds, this.finishSound, this.brushEffect, speakIntro) = (paintSounds, finishSound, brushEffect, true);
        (interactableObject, activeObject) = (character.Object.Get<InteractableObject>()!, character.Object.Get<ActiveObjectBehaviorController>()!);
        routines = ServiceLocator.Resolve<CoroutineService>();

        materialPainter = new(skyPlane, false, true, new(0, 0, 0, 0), new(0, 0, 0, 0), Color.White, 1024, 1024);
        materialPainter.Restart();
        character.Object.Get<ActiveObjectInputHandlersController>()!.SetState(InputHandlersControllerStateEnum.UserBreaking);
        StartCommand(new SequenceCommand([Wait(Patience), Call(() => timeOut = true)]));

        // He says the same again after each silence, until he is lifted.
        var again = new RandomSpeakCommand(Silence, character.Object, [ReplicsIds.All[3]], 0);
        dragDialogCommand = new BrunchCommand(new SequenceCommand([Call(() => speakIntro = false), Say(4), Wait(0.5f), Say(3), again]), again, () => speakIntro);
        paintDialogCommand = new RandomSpeakCommand(1, character.Object, [ReplicsIds.All[5], ReplicsIds.All[6]], 0);

        WaitForDrag();
        canDrag = true;
        interactableObject.OnInteractableInput += OnInput;
        activeObject.OnActionComplete += OnActionComplete;
        routines?.StartRoutine(EachFrame());
        brushEffect.Active = true;
    }

    public override void Stop()
    {
        base.Stop();
        // The scene may be gone already.
        interactableObject.Alive()?.OnInteractableInput -= OnInput;
        activeObject.Alive()?.OnActionComplete -= OnActionComplete;
        skyPlane.Alive()?.Active = false;
        materialPainter.Destroy();
        state = State.Complete;
    }

    void WaitForDrag()
    {
        StopAsking();
        state = State.WaitDrag;
        StartCommand(dragDialogCommand);
        StartCommand(dragHintCommand = new SequenceCommand([Wait(HintAfter), new DragHintMultiplePointsCommand(0, [.. HintWay()])]));
    }

    /// <summary>From his belly up into the sky, and on to where it is still grey.</summary>
    IEnumerable<Vector3> HintWay()
    {
        var at = character.Object.Position;
        yield return at + new Vector3(0, 0.15f, 0);
        yield return at with { Y = hintUpPoint.Y };
        if (Camera.Main is not { } eye || skyPlane.Get<Uncovered>() is not { } free) yield break;
        foreach (var place in Round.Where(place => !free.IsFree(CanvasPoint(eye.RayAtView(new(place, 0))))).Take(2)) yield return eye.FromView(new(place, at.Z - eye.Object.Position.Z));
    }

    void StopAsking()
    {
        CommandUtility.StopCommand(dragDialogCommand);
        if (dragHintCommand is not null) CommandUtility.StopCommand(dragHintCommand);
    }

    void OnInput(InputType type, InteractableObject target)
    {
        Log.Info($"PaintGameUserPaintPhase {type} {canDrag} {state}");
        if (!canDrag) return;
        if (type == InputType.StartDrag) Lift();
        else if (type == InputType.StopDrag && state == State.Drag) Drop();
    }

    void Lift()
    {
        SkyDrag.Lift(character);
        StopAsking();
        state = State.Drag;
        prevPoint = CanvasPoint();
        StartCommand(paintDialogCommand);
    }

    void Drop()
    {
        SkyDrag.Drop(character, cameraPoint);
        state = State.Fall;
        // He finishes his sentence.
        StartCommand(new SequenceCommand([new WaitSilenceCommand(0.01f), Call(() =>
        {
            if (state != State.Drag) CommandUtility.StopCommand(paintDialogCommand);
        })]));
    }

    /// <summary>The finger is taken off him, and he falls.</summary>
    void EndDragging()
    {
        (ServiceLocator.Resolve<IInputManager>() as InputService)?.ResetInput();
        canDrag = false;
    }

    void OnActionComplete((ActiveObjectCommandEnum Type, IActiveObjectBehaviorController Who) done)
    {
        if (done.Type == ActiveObjectCommandEnum.FallSimple && state == State.Fall) Landed();
    }

    void Landed()
    {
        if (paintComplete) PlayCompleteScene();
        else if (timeOut) PlayTimeOutScene();
        else WaitForDrag();
        Log.Info($"OnActionComplete FallSimple, new state {state} ");
    }

    IEnumerator<Wait> EachFrame()
    {
        var lies = 0f;
        while (state != State.Complete)
        {
            if (state == State.Drag) Paint();
            else if (state == State.WaitDrag && timeOut && !CharactersService.SomebodySpeaks) PlayTimeOutScene();
            // Something else may have ended his fall, which nobody reports then.
            lies = state == State.Fall && character.Object.Get<CharacterAnimationController>()!.GetActionInChannel(BodyChanelEnum.Base) is not { IsActive: true } ? lies + Clock.Delta : 0;
            if (lies > 0.5f) Landed();
            yield return global::Engine.Core.Wait.Frame;
        }
    }

    void Paint()
    {
        if (paintComplete) return;
        var point = CanvasPoint();
        paintLength += Vector2.Distance(prevPoint, point);
        prevPoint = point;
        materialPainter.PaintCircle(point.X, point.Y, Radius);
        if (paintLength > maxPaintLength)
        {
            paintComplete = true;
            EndDragging();
            routines?.StartRoutine(Finishing());
            brushEffect.Active = false;
        }
        if (Clock.Now - lastPaintSoundTime <= paintSoundsTimeoutMin) return;
        fxPlayer.PlayFx(World.Looks.Of(paintSounds));
        lastPaintSoundTime = Clock.Now;
    }

    Vector2 CanvasPoint() => Camera.Main is { } eye ? CanvasPoint(eye.RayAt(ServiceLocator.Resolve<MultiTouchService>()?.GetActivePosition() ?? Hands.Pointer)) : prevPoint;

    /// <summary>Where on the sky this is: (0, 0) is its lower left corner, (1, 1) its upper right one.</summary>
    Vector2 CanvasPoint(Ray finger)
    {
        var (place, size) = (skyPlane.Position, skyPlane.WorldScale);
        var at = finger.At((place.Z - finger.Start.Z) / finger.Direction.Z);
        return new(Calc.Clamp01((at.X - place.X) / size.X + 0.5f), Calc.Clamp01((at.Y - place.Y) / size.Y + 0.5f));
    }
}
