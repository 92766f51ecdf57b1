using Places.Games.Arcade.ZoraraDadiGame.Column;

namespace Places.Games.Arcade.ZoraraDadiGame.Climbers;

/// <summary>Drops in from above the picture onto a platform, and waits there for the other climber.</summary>
public sealed class ActionZoraraDadiBotFallOnPlatform : CharacterActionBase
{
    const float minimumRange = 1.5f, fallTimeMax = 10, Above = 0.2f;

    readonly ZoraraDadiGameCharacter gameCharacter;
    readonly FlatBody rigidBody;
    readonly CharacterAnimationController mainCharacter;
    readonly ZoraraDadiGamePlatform aimPlatform;
    readonly SceneObject topPoint;
    bool platformTouched;
    float fallTime;

    public ActionZoraraDadiBotFallOnPlatform(
        CharacterAnimationController character, CharacterAnimationController mainCharacter, ZoraraDadiGamePlatform aimPlatform, SceneObject topPoint, Action onComplete, Action<ZoraraDadiGamePlatform> onTouchPlatform) : base(character)
    {
        this.mainCharacter = mainCharacter;
        this.aimPlatform = aimPlatform;
        this.topPoint = topPoint;
        OnComplete = onComplete;
        OnTouchPlatform = onTouchPlatform;
        (gameCharacter, rigidBody) = (character.Object.Get<ZoraraDadiGameCharacter>()!, character.Object.Get<FlatBody>()!);
        IsActive = true;
        character.AddActionToChanels(this);
    }

    public Action<ZoraraDadiGamePlatform>? OnTouchPlatform { get; set; }

    SceneObject Climber => character.Object;

    public override BodyChanelEnum GetChanels() => BodyChanelEnum.Base;

    public override void Start()
    {
        Climber.Position = aimPlatform.SpawnPlace.Position with { Y = topPoint.Position.Y + Above };
        (rigidBody.Simulated, rigidBody.Velocity) = (true, default);
        gameCharacter.OnCollideWithPlatform -= CollideWithPlatform;
        gameCharacter.OnCollideWithPlatform += CollideWithPlatform;
        character.Animator.Fire(AnimatorNames.FallTrigger);
        character.Animator.Set(AnimatorNames.IsFalling, true);
    }

    void CollideWithPlatform(ZoraraDadiGamePlatform platform)
    {
        character.Animator.Fire(AnimatorNames.HitGroundTrigger);
        character.Animator.Set(AnimatorNames.IsFalling, false);
        OnTouchPlatform?.Invoke(platform);
        platformTouched = true;
        if (platform == aimPlatform) rigidBody.Simulated = false;
        fallTime = 0;
    }

    public override void Update()
    {
        if (!IsActive) return;
        fallTime += Clock.Delta;
        if (fallTime >= fallTimeMax || platformTouched && Climber.Position.Y - mainCharacter.Object.Position.Y < minimumRange)
        {
            Stop();
            OnComplete?.Invoke();
        }
        else if (platformTouched && !rigidBody.Simulated) Climber.Position = Climber.Position with { Y = aimPlatform.SpawnPlace.Position.Y };
    }

    public override void Stop()
    {
        IsActive = false;
        gameCharacter.OnCollideWithPlatform -= CollideWithPlatform;
    }
}
