using Places.Games.Arcade.FlyHeroGame.Flight;
using Places.Games.Arcade.Shared;

namespace Places.Games.Arcade.FlyHeroGame.Air;

/// <summary>Something that answers when he flies against it.</summary>
public interface IFlyHeroGameObstacle
{
    void CharacterCollide(SceneObject character);
}

/// <summary>Something in the air: a star to collect, which comes back after a while, or a balloon that knocks him down.</summary>
public class FlyHeroGameObstacle : ScrollerGameObstacle, IFlyHeroGameObstacle
{
    /// <summary>Units per second on the way to <see cref="MoveTo"/>.</summary>
    const float Speed = 10;
    /// <summary>The magnet draws from here on, and fully from there on.</summary>
    const float Feels = 5, Near = 1;

    SceneObject? characterTransform;
    FlyHeroGameCharacterParameters? characterParameters;
    Vector3 aim;
    bool isMoving, destroyed;
    double destroyTime;

    /// <summary>Who hits it falls for a moment.</summary>
    public bool IsAirObstacle { get; set; }
    public FlyHeroGameBuff buff { get; set; }
    /// <summary>How far the magnet draws it in a sixtieth of a second; 0 is not at all.</summary>
    public float magnetMultiplier { get; set; }
    public int score { get; set; } = 1;
    /// <summary>Whoever gets it cheers.</summary>
    public bool superPrize { get; set; }
    /// <summary>Seconds until it is back.</summary>
    public float respawnTime { get; set; } = 60;

    public override void OnEnabled()
    {
        if (FlyHeroGameController.Instance.Alive() is { } game) (characterParameters, characterTransform) = (game.GetCharacterParameters(), game.GetCharacter());
    }

    public void MoveTo(Vector3 aim) => (this.aim, isMoving) = (aim, true);
    public void AnimateHit() => Object.Get<Animator>()?.Fire("Hit");
    public virtual void CharacterCollide(SceneObject character) { }

    public override void OnFrame()
    {
        if (destroyed)
        {
            if (Clock.Now - destroyTime <= respawnTime) return;
            destroyed = collected = false;
            childToHide.Alive()?.Active = true;
        }
        if (collected) return;
        if (isMoving)
        {
            isMoving = Vector3.Distance(Object.Position, aim) >= Speed * Clock.Delta;
            Object.Position = Calc.MoveTowards(Object.Position, aim, Speed * Clock.Delta);
        }
        else if (magnetMultiplier > 0 && characterParameters is { MagnetForce: > 0 } && characterTransform.Alive() is { } flier)
        {
            var way = flier.Position - Object.Position;
            var pull = magnetMultiplier * characterParameters.MagnetForce * Calc.InverseLerp(Feels, Near, way.Length()) * Clock.Delta * 60;
            Object.Position += Calc.Normal(way with { Z = 0 }) * pull;
        }
    }

    /// <summary>It bursts. After a while it is there again.</summary>
    public override void Destroy()
    {
        base.Destroy();
        (destroyed, destroyTime) = (true, Clock.Now);
    }
}

/// <summary>Steam that blows away.</summary>
public sealed class FlyHeroGameCloud : Component, IFlyHeroGameObstacle
{
    bool activated;
    float alpha = 1;

    public void CharacterCollide(SceneObject character)
    {
        activated = true;
        Object.PushFrom(character, 500);
        foreach (var shape in Object.AllBelow<Collider>()) shape.Enabled = false;
    }

    public override void OnFrame()
    {
        if (!activated) return;
        alpha -= Clock.Delta;
        foreach (var picture in Object.AllBelow<Sprite>()) picture.Tint = picture.Tint with { A = MathF.Max(0, alpha) };
        if (alpha <= 0) Object.Destroy();
    }
}

/// <summary>Somebody who wants to be alone in his bath. If one flies against him, he leaves.</summary>
public sealed class FlyHeroGamePig : Component, IFlyHeroGameObstacle
{
    const float TurnSpeed = 360;

    SceneObject? character;

    public float speed { get; set; } = 10;
    public bool isEscaping => character is not null;

    public void CharacterCollide(SceneObject character)
    {
        this.character = character;
        foreach (var shape in Object.All<Collider>()) shape.Enabled = false;
    }

    public override void OnFrame()
    {
        if (character.Alive() is not { } flier) return;
        var side = Object.Position.X >= flier.Position.X ? 1 : -1;
        Object.Position += Calc.Normal(new(side, 1, 0)) * speed * Clock.Delta;
        var (angle, most) = (Calc.SignedAngle(Object.Forward with { Y = 0 }, new(side, 0, 0), Vector3.UnitY), TurnSpeed * Clock.Delta);
        if (MathF.Abs(angle) > most) Object.LocalTurn *= Turns.Of(0, MathF.Sign(angle) * most, 0);
    }

    public IEnumerator<Wait> WaitAndDestroy()
    {
        yield return Wait.Seconds(3);
        Object.Destroy();
    }
}

/// <summary>Bursts a moment after it was hit.</summary>
public sealed class FlyHeroGameDestroyable : Component, IFlyHeroGameObstacle
{
    bool isDestroying;

    public Template? removeEffect { get; set; }
    public SceneObject? effectPlace { get; set; }
    /// <summary>In seconds.</summary>
    public float timeout { get; set; } = 0.3f;
    public float effectScale { get; set; } = 1;

    public void CharacterCollide(SceneObject character)
    {
        Log.Info($"collide!! {Object.Name}");
        if (isDestroying) return;
        isDestroying = true;
        After(timeout, Burst);
    }

    void Burst()
    {
        ServiceLocator.Resolve<EffectsPlayerService>()?.CreateEffect(removeEffect, (effectPlace ?? Object).Position, autoRemove: true)?.LocalScale *= effectScale;
        Object.Destroy();
    }
}

/// <summary>Something light that floats away when somebody flies against it.</summary>
public sealed class FlyHeroGamePushableObject : Component, IFlyHeroGameObstacle
{
    public void CharacterCollide(SceneObject character) => Object.PushFrom(character, 100);
}

/// <summary>A part of a thing: who touches it touches the whole thing.</summary>
public sealed class FlyHeroGamePushableProxyObject : Component, IFlyHeroGameObstacle
{
    public SceneObject? parent { get; set; }

    public void CharacterCollide(SceneObject character)
    {
        if (parent.Alive() is { } whole) whole.TellHit(character);
    }
}

/// <summary>Makes all colliders below it parts of one thing.</summary>
public sealed class FlyHeroGamePushableProxyObjectsOwner : Component, IFlyHeroGameObstacle
{
    public List<FlyHeroGamePushableProxyObject> proxyObjects { get; } = [];

    public override void OnStart()
    {
        foreach (var shape in Object.AllBelow<Collider>(sleeping: true))
            if (shape.Object != Object && shape.Object.Get<FlyHeroGamePushableProxyObject>() is null) proxyObjects.Add(shape.Object.Add<FlyHeroGamePushableProxyObject>(p => p.parent = Object));
    }

    public void CharacterCollide(SceneObject character)
    {
        foreach (var part in proxyObjects) part.Alive()?.Object.TellHit(character);
    }
}

static class Hits
{
    /// <summary>Pushes a thing away from him once. Until then it hung in the air.</summary>
    public static void PushFrom(this SceneObject thing, SceneObject character, float force)
    {
        if (thing.Get<Body>() is not { } body) return;
        body.Kind = BodyKind.Dynamic;
        body.Push(Calc.Normal(thing.Position - character.Position) * force);
    }

    /// <summary>Tells everything on a thing but its proxies that he has hit it.</summary>
    public static void TellHit(this SceneObject thing, SceneObject character)
    {
        foreach (var part in thing.All<IFlyHeroGameObstacle>()) if (part is not FlyHeroGamePushableProxyObject) part.CharacterCollide(character);
    }
}
