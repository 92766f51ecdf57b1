namespace Places.Games.Vehicles.Railroad;

/// <summary>
/// The big arrow by which the child throws the points: to the sea or to the lamp. Points under a train would tear it in two, so while there are wheels on them, they belong to the
/// train: the branch on which it came in stays open, and the child's wish comes after.
/// </summary>
sealed class WaySign : Component, IPress
{
    const float Size = 0.88f;

    readonly List<(RailroadElementSwitch Points, SceneObject[] Blades)> all = [];
    SceneObject plate = null!;
    Sprite front = null!;

    public RailroadLocomotive Engine { get; set; } = null!;
    /// <summary>Both ends of the two ways, so that a train can also come backwards.</summary>
    public IReadOnlyList<RailroadElementSwitch> Points { get; set; } = [];
    /// <summary>The pictures of where the branches lead.</summary>
    public IReadOnlyList<string> Goals { get; set; } = [];
    /// <summary>The branch that the child wants.</summary>
    public int Way { get; private set; }
    public Signal Touched { get; set; } = new();

    public bool Leads(Halt halt) => halt.Way is null || halt.Way == Way;

    public override void OnWake()
    {
        new MeshBuilder().Bit(Forms.Cylinder(0.24f, 0.12f, 0.05f, 28), new(0, 0.06f, 0), "#8E5BC8").Bit(Forms.Cylinder(0.05f, 0.3f, 0.01f, 16), new(0, 0.2f, 0), "#FFF3D0").Show("Post", Object, tin: true);
        plate = new("Plate", Object) { LocalPosition = new(0, 0.46f, 0), LocalAngles = new(33, 0, 0), LocalScale = new(Size) };
        var arrow = new SceneObject("Arrow", plate);
        new MeshBuilder().Bit(Forms.Extruded([new(0.36f, -0.17f), new(0.66f, 0), new(0.36f, 0.17f)], 0.06f, 0.025f), default, "#FFC93D").Bit(Forms.Cylinder(0.38f, 0.06f, 0.025f, 36), default, "#FFC93D", new(90, 0, 0)).Show("Gold", arrow, tin: true);
        front = plate.AddSprite(Goals[0], 0, 0, 10);
        (front.Object.LocalPosition, front.Object.LocalScale) = (new(0, 0, -0.05f), new(0.66f / front.Picture!.Size.Y));
        Object.Add<BoxShape>(b => (b.Center, b.Size, b.Trigger) = (new(0, 0.45f, 0), new(1.1f, 1, 0.7f), true));
        Object.Add<Springy>(s => s.Sound = Media.Find<Sound>(Sounds.Ratchet));
        Object.Add<Shadow>(s => s.Size = new(0.35f, 0.25f));
        foreach (var points in Points) all.Add((points, [.. points.paths.Select(path => Blade(points, path))]));
        Turn(0);
    }

    /// <summary>The open branch shines like gold.</summary>
    SceneObject Blade(RailroadElementSwitch points, Rail path)
    {
        var mesh = new MeshBuilder();
        foreach (var side in new[] { -TrackLayer.Gauge, TrackLayer.Gauge })
            mesh.Bit(Forms.Tube([.. Enumerable.Range(0, 13).Select(i => i * path.Length / 12).Select(along => path.At(along) + Turns.Look(path.DirectionAt(along)).Apply(new(side, 0.062f, 0)))], static _ => 0.028f, 6), default, "#FFC21E");
        return mesh.Show("Blade", points.Object.Parent!, tin: true);
    }

    public void OnPress(Touch touch) => Throw();

    /// <summary>Shows the other way.</summary>
    public void Throw()
    {
        Way = 1 - Way;
        plate.StopMotion();
        plate.Value(1, -1, 0.35f, wide => plate.LocalScale = new Vector3(MathF.Max(0.1f, MathF.Abs(wide)), 1, 1) * Size).Ease(Ease.SineBoth);
        After(0.17f, () => Turn(Way));
        Touched.Send();
    }

    public void OnRelease(Touch touch) { }

    void Turn(int way)
    {
        front.Picture = Media.Find<Picture>(Goals[way]);
        plate.Find("Arrow")!.LocalAngles = new(0, 0, way == 0 ? 0 : 75);
    }

    public override void OnFrame()
    {
        foreach (var (points, blades) in all)
        {
            points.Switch(BranchUnderWheels(points) ?? Way);
            for (var i = 0; i < blades.Length; i++) blades[i].Active = i == points.mode;
        }
    }

    int? BranchUnderWheels(RailroadElementSwitch points)
    {
        foreach (var wheels in Engine.driver1.movingCars)
            if (wheels.currentRail == points) return wheels.dollyCart.Rail == points.paths[0] ? 0 : 1;
        return null;
    }
}
