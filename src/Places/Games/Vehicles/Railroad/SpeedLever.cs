namespace Places.Games.Vehicles.Railroad;

/// <summary>A big lever with four notches: backwards, stop, slow and fast. One can push it, and each tap moves it on by one notch.</summary>
sealed class SpeedLever : Component, IPress, IDrag, IClick
{
    static readonly (float Speed, float Angle, string Color)[] Notches = [(-0.7f, 48, "#6FA8F5"), (0, 16, "#F2554F"), (0.8f, -16, "#FFC93D"), (1.6f, -48, "#6FCF5A")];

    /// <summary>The height around which the stick turns, its length, and how far all of it leans back.</summary>
    const float Axle = 0.2f, Long = 0.68f, Lean = 18;

    readonly List<Model> lamps = [];
    SceneObject stick = null!;
    int notch = 2;

    public float Speed => Notches[notch].Speed;
    /// <summary>The knob, and where it is when the train goes.</summary>
    public SceneObject Knob { get; private set; } = null!;
    public Vector3 Go => Object.Position + Place(2);
    public Signal Moved { get; set; } = new();

    public override void OnWake()
    {
        // A reel of cotton carries a dial with a lamp for each notch.
        new MeshBuilder().Bit(Forms.Cylinder(0.4f, 0.06f, 0.025f, 32), new(0, 0.03f, 0.05f), "#D99A62").Bit(Forms.Cylinder(0.32f, 0.1f, 0.02f, 32), new(0, 0.1f, 0.05f), "#E8618C")
            .Bit(Forms.Cylinder(0.4f, 0.06f, 0.025f, 32), new(0, 0.17f, 0.05f), "#E8B07A").Bit(Forms.Cylinder(0.31f, 0.02f, 0.005f, 32), new(0, 0.196f, 0.05f), "#FFF3DC")
            .Bit(Forms.Cylinder(0.22f, 0.02f, 0.005f, 32), new(0, 0.2f, 0.05f), "#F58FB0").Bit(Forms.Cylinder(0.09f, 0.02f, 0.005f, 20), new(0, 0.205f, 0), "#7A3B52").Show("Reel", Object);
        var dial = new SceneObject("Dial", Object) { LocalPosition = new(0, Axle, 0.1f), LocalAngles = new(Lean, 0, 0) };
        new MeshBuilder().Bit(Forms.Extruded([.. Enumerable.Range(0, 25).Select(i => i * MathF.PI / 24).Select(turned => new Vector2(MathF.Cos(turned), MathF.Sin(turned)) * 0.56f)], 0.08f, 0.03f), default, "#FFF3D6").Show("Plate", dial, tin: true);
        foreach (var (_, angle, color) in Notches)
        {
            var (sin, cos) = MathF.SinCos(-angle * Calc.ToRadians);
            var lamp = dial.Show("Notch", Forms.Ball(0.085f, 16), new Vector3(sin, cos, 0) * 0.41f - new Vector3(0, 0, 0.03f), color, ink: 2);
            lamp.LocalScale = new(1, 1, 0.6f);
            lamps.Add(lamp.Get<Model>()!);
        }
        stick = new("Stick", Object) { LocalPosition = new(0, Axle, 0), LocalAngles = new(Lean, 0, Notches[notch].Angle) };
        new MeshBuilder().Bit(Forms.Capsule(0.045f, 0.7f, 16), new(0, 0.32f, 0), "#9A94C8").Show("Rod", stick, tin: true);
        Knob = new MeshBuilder().Bit(Forms.Ball(0.16f, 24), default, "#F0503F").Show("Knob", stick, tin: true);
        Knob.LocalPosition = new(0, Long, 0);
        Object.Add<BoxShape>(b => (b.Center, b.Size, b.Trigger) = (new(0, 0.45f, 0), new(1.5f, 1.05f, 0.8f), true));
        Object.Add<Shadow>(s => s.Size = new(0.5f, 0.4f));
    }

    static Vector3 Place(int notch)
    {
        var (sin, cos) = MathF.SinCos(-Notches[notch].Angle * Calc.ToRadians);
        return new(sin * Long, Axle + cos * Long, 0);
    }

    public override void OnFrame()
    {
        for (var i = 0; i < lamps.Count; i++) lamps[i].Material.Glow = i == notch ? 0.9f : 0;
    }

    public void OnPress(Touch touch) => Knob.Punch(0.2f, 0.3f);
    public void OnRelease(Touch touch) { }
    public void OnClicked(Touch touch) => Set((notch + 1) % Notches.Length);

    public void OnDragStart(Touch touch) => OnDragMove(touch);
    public void OnDragEnd(Touch touch) { }

    public void OnDragMove(Touch touch)
    {
        var ray = Camera.Main!.RayAt(touch.Position);
        var x = ray.At(ray.To(Planes.Through(Object.Position, Vector3.UnitZ))).X - Object.Position.X;
        var nearest = 0;
        for (var i = 1; i < Notches.Length; i++) if (MathF.Abs(Place(i).X - x) < MathF.Abs(Place(nearest).X - x)) nearest = i;
        if (nearest != notch) Set(nearest);
    }

    /// <summary>The train goes, and not too fast.</summary>
    public void Start() => Set(2);

    void Set(int to)
    {
        notch = to;
        stick.StopMotion();
        stick.TurnTo(new(Lean, 0, Notches[notch].Angle), 0.3f, local: true).Ease(Ease.BackOut);
        Object.PlayOnce(Speed == 0 ? Sounds.SwitchOff : Sounds.SwitchOn);
        Moved.Send();
    }
}
