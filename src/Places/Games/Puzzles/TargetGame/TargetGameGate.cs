namespace Places.Games.Puzzles.TargetGame;

/// <summary>Carries a balloon along its path, round and round.</summary>
public sealed class TargetGameGate : Component
{
    Vector3 aim;
    int aimNum;

    public IReadOnlyList<SceneObject> path { get; set; } = [];
    /// <summary>Units per second.</summary>
    public float speed { get; set; } = 1;
    public bool autoStart { get; set; }

    public override void OnStart()
    {
        if (autoStart) RandomPosition();
    }

    /// <summary>Begins here, on the way to this corner.</summary>
    public void SetPosition(Vector3 targetPos, int targetIndex) => (Object.Position, aim) = (targetPos, path[targetIndex].Position);

    /// <summary>Begins somewhere between the first two corners, on the way to any corner.</summary>
    public void RandomPosition() => SetPosition(Vector3.Lerp(path[0].Position, path[1].Position, World.Luck.Float()), World.Luck.Int(0, path.Count));

    public void NextAim()
    {
        aimNum = (aimNum + 1) % path.Count;
        aim = path[aimNum].Position;
    }

    public override void OnFrame()
    {
        if (path.Count == 0) return;
        var step = speed * Clock.Delta;
        if (Vector3.Distance(Object.Position, aim) > step) Object.Position = Calc.MoveTowards(Object.Position, aim, step);
        else
        {
            Object.Position = aim;
            NextAim();
        }
    }
}
