using Game.Characters.Walls;
using Game.Play.Kit;
using Game.Flow.Server.Commands;

namespace Game.DevTools.Trials;

// Short scripts for trial scenes, each with one purpose. "ShowroomMovers" shows those that don't ask the server.

/// <summary>Shows the app's version.</summary>
public sealed class VersionView : Component
{
    public override void OnStart() => Object.Get<Label>()?.Text = BuildParams.Instance.AppVersion;
}

/// <summary>The arrow keys roll a body.</summary>
public sealed class PlayerController : Component
{
    public float Speed { get; set; }

    public override void OnFrame() => Object.Get<Body>()?.Twist(new Vector3(Hands.Axis("Horizontal"), 0, Hands.Axis("Vertical")) * Speed * Clock.Delta);
}

/// <summary>Plays all effects below it, every two seconds.</summary>
public sealed class TestEffectsPlayer : Component
{
    public override void OnStart() => StartRoutine(Play());

    IEnumerator<Wait> Play()
    {
        while (true)
        {
            yield return Wait.Seconds(2);
            foreach (var effect in Object.AllBelow<ParticleSource>()) effect.Play();
        }
    }
}

/// <summary>A friend peeks in from the right, comes a little further, and hides.</summary>
public sealed class TestFrustumManager : Component
{
    public CharacterBehaviorController CharacterBehavior { get; set; } = null!;
    /// <summary>He looks there.</summary>
    public SceneObject Target { get; set; } = null!;

    public override void OnStart() => StartRoutine(Peek(CharacterBehavior.Object.Get<CharacterAnimationController>()!));

    IEnumerator<Wait> Peek(CharacterAnimationController friend)
    {
        _ = new ActionLookOutOfScreen(friend, FrustumSide.Right, Target.Position);
        yield return Wait.Seconds(3);
        _ = new ActionLookOutOfScreenSecondStage(friend);
        yield return Wait.Seconds(3);
        _ = new ActionHideOutOfScreen(friend);
        yield return Wait.Seconds(7);
        yield return Wait.Seconds(5);
    }

    public void OnCharacterInput(InputType type, InteractableObject target)
    {
        Log.Info("!!!");
        if (type == InputType.StartDrag) _ = new CharacterCommandDrag(CharacterBehavior, DragType.ScreenSpace);
        if (type == InputType.StopDrag) _ = new CharacterCommandFallSimple(CharacterBehavior, waitForReaction: false);
    }
}

/// <summary>A piece whose outline pulses, until a finger takes it along.</summary>
public sealed class TestPuzzleOutline : Component
{
    EduDraggableMover? mover;
    Indication_outlinePulse? outline;

    public override void OnStart()
    {
        (mover, outline) = (Object.Get<EduDraggableMover>(), Object.Get<Indication_outlinePulse>());
        outline?.StartIndication();
        Object.Get<InteractableObject>()?.OnInteractableInput += OnInput;
    }

    void OnInput(InputType type, InteractableObject target)
    {
        if (type == InputType.StartDrag)
        {
            outline?.StopIndication();
            mover?.StartMove();
        }
        if (type == InputType.StopDrag) mover?.StopMove();
    }
}

/// <summary>F behaves as if a message had been tapped.</summary>
public sealed class TestExternalLinkCommand : Component
{
    /// <summary>Which message.</summary>
    public string PushId { get; set; } = "";

    public override void OnFrame()
    {
        if (DeveloperMode.Pressed(Key.F)) _ = new ServerCommandExternalLink(null, null, PushId, "");
    }
}

/// <summary>W lets the server delete this user. So it stands in no scene.</summary>
public sealed class TestServerCommand : Component
{
    public override void OnFrame()
    {
        if (!DeveloperMode.Pressed(Key.W)) return;
        Log.Info("ServerCommandDeleteUser: ");
        _ = new ServerCommandDeleteUser(null, null);
    }
}

/// <summary>Runs its scene as soon as it starts.</summary>
public sealed class TestScenarioSceneController : ScenarioSceneController
{
    public override void OnStart() => RunScene();
}
