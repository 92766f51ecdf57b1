namespace Game.Animation.Reaching;

/// <summary>Lets a hand leave its clip and reach for something, softly there and softly back: <c>arm.DesiredPower = 1;</c></summary>
public sealed class LimbIKSolver : Component
{
    Limb limb = null!;

    /// <summary>The hand.</summary>
    public SceneObject? End { get; set; }
    /// <summary>Where it goes; one is made when there is none.</summary>
    public SceneObject Target { get; set; } = null!;
    /// <summary>Where the elbow points, along the axes of this component's object.</summary>
    public Vector3 Bend { get; set; } = -Vector3.UnitZ;
    /// <summary>How many times its length the arm may grow.</summary>
    public float MaxStretch { get; set; } = 3;
    /// <summary>0 is the clip alone, 1 the target alone.</summary>
    public float Power { get; private set; }
    public float DesiredPower { private get; set; }
    /// <summary>Of the power, in a second.</summary>
    public float changeSpeed { get; set; } = 2;

    public override void OnWake()
    {
        Target ??= new SceneObject($"{End!.Name} Target", Object) { Position = End.Position };
        limb = Object.Add<Limb>(l => (l.End, l.Goal, l.Bend, l.Amount) = (End, Target, Bend, 0));
    }

    public override void OnFrame()
    {
        Power = Calc.MoveTowards(Power, DesiredPower, changeSpeed * Clock.Delta);
        (limb.Amount, limb.Stretch) = (Power, MaxStretch);
    }
}
