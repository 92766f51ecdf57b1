namespace Game.Video;

/// <summary>A television that isn't one: it slides in, then follows a friend down, and bursts where it arrives.</summary>
public sealed class DragFakeVideoScreenController : Component
{
    bool movingToStart, movingToTarget;
    SceneObject? target;

    public float YStart { get; set; }
    /// <summary>It bursts when it gets below this.</summary>
    public float YMin { get; set; }
    /// <summary>In metres per second.</summary>
    public float moveSpeedStart { get; set; } = 0.5f;
    public float moveSpeedFollow { get; set; } = 1.2f;
    public SceneObject? effect { get; set; }
    public Sound? success { get; set; }

    public override void OnStart() => movingToStart = true;

    public void Init(SceneObject target)
    {
        (this.target, movingToTarget) = (target, true);
        Object.PlayOnce(success);
    }

    public override void OnFrame()
    {
        if (movingToStart)
        {
            MoveTowards(YStart, moveSpeedStart);
            if (Calc.Near(Object.Position.Y, YStart))
            {
                movingToStart = false;
                PlayEffect();
            }
        }
        if (!movingToTarget || target.Alive() is not { } goal) return;
        MoveTowards(goal.Position.Y, moveSpeedFollow);
        if (Object.Position.Y > YMin) return;
        movingToTarget = false;
        PlayEffect();
    }

    void MoveTowards(float y, float speed)
    {
        var place = Object.Position;
        Object.Position = place with { Y = place.Y + Math.Clamp(y - place.Y, -speed * Clock.Delta, speed * Clock.Delta) };
    }

    void PlayEffect()
    {
        if (effect.Alive() is not { } burst) return;
        burst.Active = true;
        foreach (var particles in burst.AllBelow<ParticleSource>()) particles.Play();
        burst.Get<Speaker>()?.Play();
    }
}
