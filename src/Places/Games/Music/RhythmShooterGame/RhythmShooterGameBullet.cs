using Game.Input;

namespace Places.Games.Music.RhythmShooterGame;

/// <summary>A piece of cheese that flies out of the tuba. It has a mark on the screen, and so has each mouse: when the marks meet, the mouse has got it.</summary>
public sealed class RhythmShooterGameBullet : Component
{
    const float LivesFaster = 1.2f, High = 2;

    float lifeTime;
    bool collected;

    public float speed { get; set; } = 2;
    /// <summary>Its height in the course of its life. At its end the cheese has fallen, and is gone.</summary>
    public Curve yMovementCurve { get; set; } = null!;
    public float Ends { get; set; } = 1;

    public void Init(SceneObject parent) => Marks.Put(parent, Object, "cheese", "enemy", _ => Hit());

    public override void OnStep()
    {
        lifeTime += LivesFaster * Clock.StepTime;
        var place = Object.Position + Object.Forward * (speed * Clock.StepTime);
        Object.Position = place with { Y = High * yMovementCurve.At(lifeTime) };
        if (lifeTime >= Ends) Object.Destroy();
    }

    void Hit()
    {
        if (collected) return;
        collected = true;
        Log.Info("RhythmShooter: bullet onHit");
        Object.Destroy();
    }
}

static class Marks
{
    /// <summary>Larger than the things, because small fingers aim beside them.</summary>
    const float Size = 175;

    public static void Put(SceneObject canvas, SceneObject target, string id, string meets, Action<SceneObject> met)
    {
        // Far outside until its first step, or it would meet whoever is in the corner of the screen.
        var mark = new SceneObject(id, canvas) { Position = new(-5000, -5000, 0) };
        mark.Add<FlatBox>(b => (b.Size, b.Trigger, b.Pickable) = (new(Size), true, false));
        mark.Add<UICollisionChecker>().Initialize(target, id, meets, met);
    }
}

/// <summary>One toot, and one piece of cheese. It is so short that the next one can follow on the next beat but one.</summary>
public sealed class RhythmShooterActionShoot(CharacterAnimationController character, SceneObject source, Template bullet, SceneObject projectionParent) : ActionShoot(character, source, bullet)
{
    // The usual clip of a shot takes longer than it is until the next one.
    public override BodyChanelEnum GetChanels() => BodyChanelEnum.None;

    public override void Start()
    {
        Cast();
        Stop();
    }

    public override void Cast()
    {
        base.Cast();
        spell?.Get<RhythmShooterGameBullet>()?.Init(projectionParent);
    }
}

/// <summary>He turns to where the finger points.</summary>
public sealed class ActionRotateAiming : CharacterActionBase
{
    const float Quick = 360;

    ICoordinatesGetter? inputService;
    Plane plane;

    public ActionRotateAiming(CharacterAnimationController character, Action? onCancel = null) : base(character)
    {
        OnCancel = onCancel;
        character.AddActionToChanels(this);
    }

    public override BodyChanelEnum GetChanels() => BodyChanelEnum.Base;

    public override void Start()
    {
        character.Object.Get<CharacterPivot>()!.EnableNavMeshAgent(false);
        IsActive = true;
        // The floor, also for who stands on something.
        plane = new(Vector3.UnitY, 0);
        inputService = ServiceLocator.Resolve<ICoordinatesGetter>();
    }

    public override void Update()
    {
        if (inputService is null || !Hands.Held) return;
        var way = inputService.GetCoordinates(plane, new(0, 0, 1, 1)) - character.Object.Position;
        if (new Vector2(way.X, way.Z).Length() > 0.05f) character.Object.Turn = Engine.Maths.Turns.Towards(character.Object.Turn, Engine.Maths.Turns.Look(way with { Y = 0 }), Quick * Clock.Delta);
    }

    public override void Stop() => IsActive = false;
}
