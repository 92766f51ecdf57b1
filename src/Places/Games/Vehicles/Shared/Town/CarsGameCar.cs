using Game.Audio;

namespace Places.Games.Vehicles.Shared.Town;

/// <summary>A car that drives one step after the other: <c>car.Level = town; car.Init([Up, Right], playerCar: true, zimble);</c></summary>
public sealed partial class CarsGameCar : Component
{
    /// <summary>What the driver says when the car stops too early, and on a quarter of the speed-up tiles.</summary>
    public static IReadOnlyList<string> SoundBankIds { get; } = ["ScrollerFall", "ScrollerJump"];

    const int SpeechPriority = 50;

    Vector3 savedPosition, nextPoint;
    Quaternion savedRotation;
    CharacterAnimationController? character;
    List<CarAction> carActions = [];
    int currentIndex;
    bool inited, started, success, finishing;

    /// <summary>Units of the world and degrees, in a second.</summary>
    public float speed { get; set; } = 1;
    public float rotateSpeed { get; set; } = 180;
    public float originalSpeed { get; private set; }
    public SceneObject? CharacterSitPlace { get; set; }
    public CarsGameLevel? Level { get; set; }
    /// <summary>The child's car. Only this one is heard, and only its driver speaks.</summary>
    public bool playerCar { get; set; }
    /// <summary>Its lane, for games that plan its steps themselves.</summary>
    public bool leftSided { get; set; }
    public bool crashed { get; private set; }
    public bool Drives => inited;
    /// <summary>Where it is driving; none before the first step.</summary>
    public CarsGameDirection currentDirection { get; private set; }

    /// <summary>A step begins, and a step has ended. It isn't ok when there is no road, or when a crash has ended it.</summary>
    public Signal<(CarsGameDirection Direction, bool Ok)> CommandExecute { get; set; } = new();
    public Signal<(CarsGameDirection Direction, bool Ok)> CommandFinished { get; set; } = new();
    public Signal<CarsGameCar> FinishReached { get; set; } = new();
    /// <summary>The drive is over. It tells the road of the last step.</summary>
    public Signal<(CarsGameCar Car, CarsGameLevelElementRoad? LastRoad)> CommandsDepleted { get; set; } = new();
    public Signal Crashed { get; set; } = new();

    public float Speed => slower.Alive()?.speed ?? speed;
    /// <summary>True when the drive ends at the goal.</summary>
    public bool CanFinish() => success;

    public override void OnStart()
    {
        SaveState();
        (animator, audioSource) = (Object.GetBelow<Animator>(), Object.Get<Speaker>());
        originalSpeed = speed;
        if (playerCar) Hum(StandSound);
    }

    public void SaveState() => (savedPosition, savedRotation) = (Object.Position, Object.Turn);

    /// <summary>Back to where it stood, ready for another drive.</summary>
    public void ResetState()
    {
        (Object.Position, Object.Turn, speed, currentDirection) = (savedPosition, savedRotation, originalSpeed, CarsGameDirection.None);
        accelerators.Clear();
        (crashed, inited) = (false, false);
    }

    /// <summary>Drives through its town as the cards say.</summary>
    public void Init(IReadOnlyList<CarsGameDirection> path, bool playerCar, CharacterAnimationController? character)
    {
        if (playerCar) (Object.Get<Body>() ?? Object.Add<Body>()).Kind = BodyKind.Kinematic;
        if (Object.Get<Collider>() is { } shape) shape.Trigger = !playerCar;
        var start = Level?.GetClosestRoadElement(Object.Position);
        Init(start is null ? [] : Level!.CreatePath(start, path, playerCar), playerCar, character);
        success = carActions is [.., { finish: true }];
        if (playerCar && inited) Hum(GoSound);
    }

    /// <summary>Drives these steps.</summary>
    public void Init(List<CarAction> carActions, bool playerCar, CharacterAnimationController? character)
    {
        // An earlier drive may have passed the goal.
        this.carActions = carActions;
        this.playerCar = playerCar;
        this.character = character;
        currentIndex = 0;
        finishing = false;
        SetNextPoint();
        started = true;
    }

    void SetNextPoint()
    {
        if (currentDirection != CarsGameDirection.None) CommandFinished.Send((currentDirection, true));
        if (currentIndex >= carActions.Count)
        {
            EndDrive();
            return;
        }
        var step = carActions[currentIndex++];
        finishing |= step.finish;
        CommandExecute.Send((step.direction, !step.error));
        inited = !step.error;
        if (step.error)
        {
            Halt(StopSound);
            CommandFinished.Send((step.direction, false));
            return;
        }
        nextPoint = step.target with { Y = Object.Position.Y };
        Lean(currentDirection, step.direction);
        currentDirection = step.direction;
    }

    void EndDrive()
    {
        inited = false;
        animator?.Set("IsMoving", false);
        if (finishing) FinishReached.Send(this);
        CommandsDepleted.Send((this, carActions.LastOrDefault()?.road));
        if (!playerCar) return;
        Hum(StandSound);
        if (finishing) return;
        audioSource?.PlayOnce(StopSound);
        PlayReplic(SoundBankIds[0]);
    }

    public override void OnFrame()
    {
        if (smokeTimeLeft > 0 && (smokeTimeLeft -= Clock.Delta) <= 0) particle?.Stop();
        if (!inited) return;
        animator?.Fire("Start");
        animator?.Set("IsMoving", true);
        var (way, step) = (nextPoint - Object.Position, Speed * Clock.Delta);
        if (way.LengthSquared() > 1e-8f)
        {
            var most = rotateSpeed * Clock.Delta;
            Object.TurnBy(0, Math.Clamp(Calc.SignedAngle(Object.Forward, way, Vector3.UnitY), -most, most), 0);
            Object.Position += Calc.Normal(way) * MathF.Min(step, way.Length());
        }
        if (Vector3.Distance(Object.Position, nextPoint) < step) SetNextPoint();
    }

    /// <summary>It has met another car.</summary>
    public void Crash()
    {
        if (crashed) return;
        crashed = true;
        if (currentDirection != CarsGameDirection.None) CommandFinished.Send((currentDirection, false));
        inited = false;
        Halt(CrashSound);
        Crashed.Send();
    }

    /// <summary>Lets the driver say something of this kind.</summary>
    public void PlayReplic(string replicId)
    {
        if (character.Alive() is not { } driver || driver.Object.Get<CharacterBehaviorController>() is not { } who) return;
        if (SoundBank.Instance.GetSoundById(who.CharacterName, replicId) is { } line) _ = new ActionSpeak(driver, line, priority: SpeechPriority);
    }
}
