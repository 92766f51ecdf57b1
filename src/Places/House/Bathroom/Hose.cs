namespace Places.House.Bathroom;

/// <summary>A chain of beads that hangs between two things, deeper when they are close together.</summary>
public sealed class Hose : Component
{
    const int Beads = 44;
    const float Length = 1.35f;

    static readonly Mesh Bead = Forms.Ball(0.021f, 10);

    readonly SceneObject[] beads = new SceneObject[Beads];

    public SceneObject From { get; set; } = null!;
    public SceneObject To { get; set; } = null!;

    public override void OnWake()
    {
        for (var i = 0; i < Beads; i++) beads[i] = Object.Show("Bead", Bead, default, i % 2 == 0 ? "#F7E3A0" : "#E5B945", ink: 1);
        Hang();
    }

    public override void OnLateFrame() => Hang();

    void Hang()
    {
        var (from, to) = (From.Position, To.Position);
        var distance = Vector3.Distance(from, to);
        var sag = 0.45f * MathF.Sqrt(MathF.Max(0, Length * Length - distance * distance));
        for (var i = 0; i < Beads; i++)
        {
            var way = i / (Beads - 1f);
            beads[i].Position = Vector3.Lerp(from, to, way) - new Vector3(0, sag * Calc.Arc(way), 0);
        }
    }
}
