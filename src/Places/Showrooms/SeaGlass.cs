namespace Places.Showrooms;

/// <summary>A magnifier with a camera of its own. It shows everything larger, and things that are otherwise hidden. It wanders until the child drags it.</summary>
public sealed class SeaGlass : Component, IDrag
{
    const float Radius = 1.44f;
    RenderTarget? view;
    Vector3 wanted, speed;
    double resting;

    public int Order { get; set; }
    public float Power { get; set; } = 1.7f;

    public override void OnWake()
    {
        Object.Layer = ShowroomSprites.OfGlass;
        view = new(448, 448);
        wanted = Object.Position;
        var eye = Part("Eye").Add<Camera>(c =>
        {
            (c.Flat, c.FlatHeight, c.Target, c.Order) = (true, 2 * Radius / Power, view, -1);
            c.Layers = ~(1 << ShowroomSprites.OfGlass);
        });
        eye.Object.LocalPosition = new(0, 0, -10);

        Part("Window").Add<SpriteMask>(m => m.Picture = Media.Find<Picture>(Pictures.Glass));
        Part("View").Add<Sprite>(s =>
        {
            s.Picture = new(view.Texture);
            (s.DrawnSize, s.MaskUse, s.Order) = (new(2 * Radius, 2 * Radius), MaskUse.Inside, Order);
        });
        // The handle points to the side, because the sea floor is below.
        var frame = Part("Frame").Add<Sprite>(s => { s.Picture = Media.Find<Picture>(Pictures.Magnifier); s.Order = Order + 1; });
        frame.Object.LocalAngles = new(0, 0, 27);
        Object.Add<BallShape>(b => b.Radius = Radius + 0.3f);
    }

    SceneObject Part(string name) => new(name, Object) { Layer = Object.Layer };

    public override void OnFrame()
    {
        var now = (float)Clock.Now;
        if (Clock.Now > resting) wanted = new(MathF.Sin(now * 0.31f) * 6.4f, -3.6f + MathF.Sin(now * 0.73f) * 0.35f, 0);
        Object.Position = Calc.SmoothDamp(Object.Position, wanted, ref speed, Clock.Now > resting ? 0.9f : 0.08f, Clock.Delta);
        Object.LocalAngles = new(0, 0, Math.Clamp(-speed.X * 2.5f, -14, 14));
        // The camera stays upright while the frame swings.
        Object.Children[0].Angles = Vector3.Zero;
        Object.Children[2].Angles = Vector3.Zero;
    }

    public void OnDragStart(Touch touch) => OnDragMove(touch);

    public void OnDragMove(Touch touch)
    {
        if (Camera.Main is not { } eye) return;
        wanted = eye.ToWorld(touch.Position with { Z = 10 });
        resting = Clock.Now + 4;
    }

    public void OnDragEnd(Touch touch) { }

    public override void OnDestroyed() => view?.Dispose();
}
