namespace Game.Play.Kit;

/// <summary>
/// Lets its object follow the finger from <see cref="StartMove"/> to <see cref="StopMove"/>. The game decides when, and what happens after that: the thing
/// stays where it was let go.
/// </summary>
public sealed class EduDraggableMover : Component
{
    public Action? StartMoveAction { get; set; }
    public Action? StopMoveAction { get; set; }

    /// <summary>The thing slides on a pane or table through this object; without it, through its own place.</summary>
    public SceneObject? dragAnchor { get; set; }
    public EduDragType dragType { get; set; } = EduDragType.Vertical;
    /// <summary>The camera that shows it; null means the main one.</summary>
    public Camera? dragCamera { get; set; }
    /// <summary>How far from the fingertip it hangs.</summary>
    public Vector3 dragOffcet { get; set; }
    /// <summary>Units a second.</summary>
    public float speed { get; set; } = 15;

    // Bounds: only the coordinate in the name counts.
    public SceneObject? xMinAnchor { get; set; }
    public SceneObject? xMaxAnchor { get; set; }
    public SceneObject? yMinAnchor { get; set; }
    public SceneObject? yMaxAnchor { get; set; }
    public SceneObject? zMinAnchor { get; set; }
    public SceneObject? zMaxAnchor { get; set; }

    public void Init(
        SceneObject? dragAnchor, EduDragType dragType = EduDragType.Vertical, Camera? dragCamera = null, SceneObject? yMinAnchor = null, Vector3 dragOffcet = default,
        SceneObject? zMaxAnchor = null, SceneObject? zMinAnchor = null, SceneObject? xMaxAnchor = null, SceneObject? xMinAnchor = null, SceneObject? yMaxAnchor = null,
        float speed = 15)
    {
        this.dragAnchor = dragAnchor;
        this.dragType = dragType;
        this.dragCamera = dragCamera;
        this.dragOffcet = dragOffcet;
        this.speed = speed;
        this.xMinAnchor = xMinAnchor;
        this.xMaxAnchor = xMaxAnchor;
        this.yMinAnchor = yMinAnchor;
        this.yMaxAnchor = yMaxAnchor;
        this.zMinAnchor = zMinAnchor;
        this.zMaxAnchor = zMaxAnchor;
    }

    ActiveObjectAnimationController Runner => Object.Get<ActiveObjectAnimationController>() ?? Object.Add<ActiveObjectAnimationController>();

    public void StartMove()
    {
        _ = new ActionEduGamesDrag(
            Runner, dragAnchor, yMinAnchor, null, null, dragType, dragCamera, dragOffcet, speed, zMaxAnchor, zMinAnchor, xMaxAnchor, xMinAnchor, yMaxAnchor);
        StartMoveAction?.Invoke();
    }

    public void StopMove()
    {
        _ = new ActionIdle(Runner);
        StopMoveAction?.Invoke();
    }

    /// <summary>Moves it as if a finger did, evenly, between two places relative to its parent.</summary>
    public void Move(Vector3 start, Vector3 end, float delay)
    {
        Object.LocalPosition = start;
        StartMoveAction?.Invoke();
        Object.MoveTo(end, delay, local: true).Ease(Ease.Linear).Then(() => StopMoveAction?.Invoke());
    }
}
