namespace Game.Effects.Followers;

/// <summary>Walks its object from point to point along a closed path.</summary>
public sealed class PatrollEffect : Component
{
    const float TurnPace = 4;

    SceneObject? aim;
    int aimNum;

    public List<SceneObject> path { get; set; } = [];
    /// <summary>Units per second.</summary>
    public float speed { get; set; } = 1;
    public bool autoStart { get; set; }
    /// <summary>Turns the object to where it goes.</summary>
    public bool rotate { get; set; }
    /// <summary>Where it begins; -1 chooses a random place.</summary>
    public int startPointIndex { get; set; } = -1;

    public override void OnStart()
    {
        if (!autoStart || path.Count == 0) return;
        if (startPointIndex < 0)
        {
            aim = World.Luck.Of(path);
            if (path.Count > 1) Object.Position = Calc.Lerp(path[0].Position, path[1].Position, World.Luck.Float());
        }
        else
        {
            aimNum = startPointIndex++ % path.Count;
            Object.Position = path[aimNum].Position;
            NextPoint();
        }
    }

    void NextPoint()
    {
        aimNum = (aimNum + 1) % path.Count;
        aim = path[aimNum];
    }

    public override void OnStep()
    {
        if (aim.Alive() is not { } to) return;
        var (way, step) = (to.Position - Object.Position, speed * Clock.StepTime);
        if (rotate && way.LengthSquared() > 1e-6f) Object.Turn = Quaternion.Slerp(Object.Turn, Turns.Look(way), Clock.StepTime * TurnPace);
        if (way.Length() > step) Object.Position += Vector3.Normalize(way) * step;
        else
        {
            Object.Position = to.Position;
            NextPoint();
        }
    }

    /// <summary>Called when a friend has bumped into it: it goes to the first point that is nearer to itself than to him.</summary>
    public void MoveFromCharacterCollision(SceneObject character)
    {
        var away = path.FindIndex(p => Vector3.Distance(p.Position, Object.Position) < Vector3.Distance(p.Position, character.Position));
        if (away >= 0) (aimNum, aim) = (away, path[away]);
    }
}
