using Game.Input;
using Game.Play.Kit;

namespace Game.Unplayed;

/// <summary>
/// Tells what a thing covers as the child sees it, also when it lies far behind: each thing has a mark on the screen, and the marks are compared.
/// </summary>
public sealed class CollisionDetector_uiProjection : Component, ICollisionDetector
{
    readonly List<SceneObject> collisions = [];
    UICollisionChecker? projection;

    public int Type { get; set; }
    public SceneObject ObjectLink => Object;
    public bool ignoreSameType { get; set; } = true;
    /// <summary>Makes a mark: a <see cref="UICollisionChecker"/> with a box that reports what it touches.</summary>
    public Template projectionPref { get; set; } = null!;
    /// <summary>Of the mark's box, in pixels.</summary>
    public Vector2 projectionColliderSize { get; set; }
    public Vector2 projectionColliderOffcet { get; set; }
    public SceneObject? projectionParent { get; set; }

    public override void OnStart()
    {
        var mark = projectionPref.Create(projectionParent);
        projection = mark.Get<UICollisionChecker>()!;
        projection.Initialize(Object, "empty", "empty", Enter);
        projection.OnExit += Exit;
        if (mark.Get<FlatBox>() is { } box) (box.Size, box.Center) = (projectionColliderSize, projectionColliderOffcet);
    }

    public override void OnEnabled() => projection.Alive()?.Object.Active = true;
    public override void OnDisabled() => projection.Alive()?.Object.Active = false;

    void Enter(SceneObject mark)
    {
        if (Met(mark, "Enter in") is { } thing) collisions.Add(thing);
    }

    void Exit(SceneObject mark)
    {
        if (Met(mark, "Exit out of") is { } thing) collisions.Remove(thing);
    }

    SceneObject? Met(SceneObject mark, string happens)
    {
        if (mark.Get<UICollisionChecker>()?.Target is not { } thing) return null;
        Log.Info($"{happens} {thing.Name}");
        return thing.Get<ISlot>() is null || ignoreSameType && thing.Get<ICollisionDetector>()?.Type == Type ? null : thing;
    }

    /// <summary>The nearest one in the world; of equally near ones the latest.</summary>
    public SceneObject? GetCollision() => collisions.AsEnumerable().Reverse().MinBy(thing => Vector3.Distance(thing.Position, Object.Position));
}
