namespace Game.Input;

/// <summary>
/// A mark on the interface that keeps over a thing of the world and tells when it meets the mark of another one: so a game sees what covers what on the
/// screen, however far apart the things stand. It needs a flat shape that is a trigger.
/// </summary>
public sealed class UICollisionChecker : Component
{
    const float Above = 0.5f;

    SceneObject? target;
    string id = "", targetId = "";

    /// <summary>The other mark's object.</summary>
    public Action<SceneObject>? OnEnter { get; set; }
    public Action<SceneObject>? OnExit { get; set; }

    public SceneObject? Target => target.Alive();
    public string ID => id;

    public void Initialize(SceneObject target, string id, string targetId, Action<SceneObject>? onEnter) =>
        (this.target, this.id, this.targetId, OnEnter) = (target, id, targetId, onEnter);

    public override void OnStep()
    {
        if (Target is not { } followed) Object.Destroy();
        else if (Camera.Main is { } eye) Object.Position = eye.ToScreen(followed.Position + Vector3.UnitY * Above) with { Z = 0 };
    }

    public override void OnTriggerStart(Collider other) => Tell(other, OnEnter);
    public override void OnTriggerEnd(Collider other) => Tell(other, OnExit);

    void Tell(Collider other, Action<SceneObject>? hear)
    {
        if (other.Object.Get<UICollisionChecker>() is not { } met || met.id != targetId) return;
        Log.Info($"UICollisionChecker: {id} collision with {targetId}");
        hear?.Invoke(met.Object);
    }
}
