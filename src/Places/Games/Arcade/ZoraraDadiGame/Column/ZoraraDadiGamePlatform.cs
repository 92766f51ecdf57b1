using Places.Games.Arcade.ZoraraDadiGame.Climbers;

namespace Places.Games.Arcade.ZoraraDadiGame.Column;

/// <summary>Something to land on. Who comes from below passes through it, and lands as soon as he begins to fall.</summary>
public sealed class ZoraraDadiGamePlatform : Component
{
    const string PushTrigger = "Push";

    float lastCollisionTime;
    Collider? lastCollisionObject;
    /// <summary>The child's friend, while he touches it.</summary>
    ZoraraDadiGameCharacter? touchingPlayer;

    /// <summary>Where somebody is put back, or where a prize lies.</summary>
    public SceneObject SpawnPlace { get; set; } = null!;
    /// <summary>Gives way when the child's friend bounces off.</summary>
    public Animator? animator { get; set; }
    /// <summary>How strongly it throws up who lands on it.</summary>
    public float force { get; set; } = 1;
    /// <summary>Its place among all platforms, from below.</summary>
    public int index { get; set; }
    /// <summary>It breaks under who lands on it.</summary>
    public bool badPlatform { get; set; }
    /// <summary>The top one.</summary>
    public bool finish { get; set; }
    /// <summary>Who has fallen can begin again here, and friends can drop onto it.</summary>
    public bool canTeleportTo { get; set; }
    public Template? removeEffect { get; set; }
    /// <summary>What is no longer seen when it has broken.</summary>
    public SceneObject? Look { get; set; }

    /// <summary>Where the friends stand at the end of the game.</summary>
    public SceneObject? EndPlace1 { get; set; }
    public SceneObject? EndPlace2 { get; set; }
    public SceneObject? EndPlace3 { get; set; }
    public SceneObject? EndPlace4 { get; set; }

    public SceneObject? EffectPlace { get; set; }
    public Template? PushEffect { get; set; }
    public Sound? pushSound { get; set; }

    public override void OnContactStart(Contact contact)
    {
        if (!Enabled || contact.Other.Object.GetAbove<ZoraraDadiGameCharacter>() is not { } character) return;
        if (character.IsPlayer) touchingPlayer = character;
        if (contact.Speed.Y > 0) return;
        Object.PlayOnce(pushSound);
        (lastCollisionObject, lastCollisionTime) = (contact.Other, (float)Clock.Now);
        character.CollideWithPlatform(this);
        if (character.IsPlayer && !finish) Push();
        if (character.Activated && badPlatform) Break();
    }

    public override void OnContactEnd(Contact contact)
    {
        if (touchingPlayer is not null && contact.Other.Object.GetAbove<ZoraraDadiGameCharacter>() == touchingPlayer) touchingPlayer = null;
    }

    public override void OnFrame()
    {
        // Who has come from below lands now, and so does who was pushed down before he was quite off.
        if (touchingPlayer.Alive() is { Activated: true } player && player.Object.Get<FlatBody>() is { Velocity.Y: <= 0 }) player.CollideWithPlatform(this);
    }

    public void Push()
    {
        animator?.Fire(PushTrigger);
        if (PushEffect is not null && EffectPlace is not null) ServiceLocator.Resolve<EffectsPlayerService>()?.CreateEffect(PushEffect, EffectPlace.Position, EffectPlace, autoRemove: true);
    }

    void Break()
    {
        ServiceLocator.Resolve<EffectsPlayerService>()?.CreateEffect(removeEffect, SpawnPlace.Position, autoRemove: true);
        Object.Get<FlatEdge>()?.Enabled = false;
        Look?.Active = false;
        Enabled = false;
    }
}
