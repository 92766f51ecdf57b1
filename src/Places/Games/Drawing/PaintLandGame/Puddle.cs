namespace Places.Games.Drawing.PaintLandGame;

/// <summary>What is left of the snow. It splashes under a finger, and whenever Vavo is pulled through it.</summary>
sealed class Puddle : Component, IPress
{
    ParticleSource drops = null!;
    bool isIn;

    public SceneObject Friend { get; set; } = null!;
    public float Size { get; set; } = 0.4f;

    public override void OnWake()
    {
        foreach (var (x, z, share) in new[] { (0f, 0f, 1f), (0.7f, 0.25f, 0.6f), (-0.65f, -0.2f, 0.55f) })
        {
            var water = Object.Show("Water", Forms.Cylinder(Size * share, 0.012f, 0.005f, 36), new(x * Size, -0.024f, z * Size), "#9AD4F5", ink: 0);
            (water.LocalScale, water.Get<Model>()!.Material.Gloss) = (new(1.25f, 1, 0.8f), 0.8f);
        }
        Object.Add<BoxShape>(b => (b.Size, b.Trigger) = (new(Size * 2.6f, 0.1f, Size * 1.8f), true));
        drops = new SceneObject("Drops", Object).Add<ParticleSource>(p =>
        {
            (p.Picture, p.Colors, p.Order) = (Media.Find<Picture>(Pictures.Ball), [Color.Of("#BFE6FA"), Color.Of("#7FC4F0")], 60);
            (p.PlaysItself, p.Shape, p.Speed, p.Pull) = (false, EmitShape.Fan(130, 0.2f), (1, 2.4f), new(0, -6, 0));
            (p.Life, p.Size, p.SizeOverLife) = ((0.4f, 0.7f), (0.03f, 0.09f), Curve.Smooth((0, 0.7f), (0.2f, 1), (1, 0.2f)));
        });
    }

    public override void OnFrame()
    {
        var was = isIn;
        isIn = Vector2.Distance(new(Friend.Position.X, Friend.Position.Z), new(Object.Position.X, Object.Position.Z)) < Size * 1.2f;
        if (isIn && !was) Splash();
    }

    public void OnPress(Touch touch) => Splash();
    public void OnRelease(Touch touch) { }

    void Splash()
    {
        drops.Emit(18);
        Object.PlayOnce(Sounds.Splash, 0.5f);
    }
}
