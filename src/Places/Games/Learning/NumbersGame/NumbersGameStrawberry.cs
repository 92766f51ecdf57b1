namespace Places.Games.Learning.NumbersGame;

/// <summary>A strawberry that has come loose. It flies where it is moved; left alone, it falls to the ground and rocks there.</summary>
public sealed class NumbersGameStrawberry : Component
{
    Vector3 originalPosition, originalRotation;
    float animationTime;

    /// <summary>Its height is that of the floor.</summary>
    public SceneObject ground { get; set; } = null!;
    public List<SceneObject> hideObjects { get; set; } = [];
    /// <summary>What is seen of it.</summary>
    public SceneObject child { get; set; } = null!;
    public Template? explosionEffect { get; set; }
    /// <summary>It has landed.</summary>
    public Action<NumbersGameStrawberry>? OnFallDawn { get; set; }

    public bool OnFloor { get; private set; }

    public override void OnWake() => (originalPosition, originalRotation) = (Object.Position, Object.Angles);

    public override void OnFrame()
    {
        animationTime += Clock.Delta;
        if (OnFloor) Object.Position = Object.Position with { Y = originalPosition.Y + (0.5f - MathF.Sin(2 * animationTime)) * 0.05f };
        Object.Angles = originalRotation with { Y = originalRotation.Y + (0.5f - MathF.Sin(3.5f * animationTime)) * 30 };
        if (OnFloor || Object.Position.Y >= ground.Position.Y) return;
        originalPosition = Object.Position = Object.Position with { Y = ground.Position.Y };
        Object.Get<Body>()!.Kind = BodyKind.Kinematic;
        OnFloor = true;
        OnFallDawn?.Invoke(this);
    }

    /// <summary>Only its juice is left.</summary>
    public void Explode()
    {
        foreach (var hidden in hideObjects) hidden.Alive()?.Active = false;
        child.Active = false;
        Object.Destroy(1);
        ServiceLocator.Resolve<EffectsPlayerService>()?.CreateEffect(explosionEffect, Object.Position + new Vector3(0, 0.15f, 0), autoRemove: true);
    }
}
