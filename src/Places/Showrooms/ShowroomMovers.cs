using Game.Application.Start;
using Game.Characters.Friends;
using Game.DevTools.Trials;
using Game.DevTools.Watching;
using Game.Effects;
using Game.Effects.Glows;
using Game.Play.Kit;
using Places.Showrooms.Movers;

namespace Places.Showrooms;

/// <summary>
/// A moon with stars to collect: the arrow keys roll a marble, Space lets it jump, and a small picture follows it. A duck glides to each place that is touched, past a parked spaceship.
/// Around it stand the developers' small trials: each finger has a mark, Zimble peeks in from the right, a firework goes off every two seconds, a puzzle piece pulses until it is taken, and a
/// contrary ball rolls to the side when the marble rolls ahead.
/// </summary>
public sealed class ShowroomMovers : Scene
{
    const float Wide = 16, Deep = 12;

    public override IReadOnlyList<string> MediaFolders => ["Sounds", "Shared", "Pictures/Toys"];

    public override void Build()
    {
        StandAlone.Put();
        Put("Characters").Add<CharactersService>();
        Put("Sky").Add<Sky>(s => s.Look = SkyLook.Space);
        var camera = Put("Camera", new Vector3(0, 5, -8.8f));
        camera.LookAt(new(0, 0.9f, 0));
        camera.Add<Camera>(c => (c.FieldOfView, c.Backdrop) = (38, Backdrop.Sky));
        var follower = Put("Follower");
        follower.Add<Camera>(c =>
        {
            c.FieldOfView = 64;
            c.Backdrop = Backdrop.Sky;
            c.Minor = true;
            c.Order = 1;
            c.View = new(0.02f, 0.72f, 0.25f, 0.25f);
        });
        Moon();
        Trials(camera);
        Ship(new(1.9f, 0.9f, 1.3f));
        for (var i = 0; i < 12; i++) Star(new(MathF.Sin(i * MathF.Tau / 12) * 3.2f, 0.5f, MathF.Cos(i * MathF.Tau / 12) * 2.2f));

        var marble = Put("Marble", new Vector3(0, 0.6f, 0));
        marble.Add<Model>(m => (m.Mesh, m.Materials) = (Toys.Ball, [new() { Color = Color.Of("#FF6BA8"), Gloss = 0.8f, Ink = 3 }, new() { Color = Color.Of("#FFF3D6"), Gloss = 0.8f, Ink = 3 }]));
        marble.Add<BallShape>(b => b.Radius = 0.31f);
        marble.Add<Body>(b => (b.Bounce, b.Grip, b.Drag, b.SpinDrag) = (0.4f, 0.9f, 0.6f, 20));
        marble.Add<Shadow>(s => s.Size = new(0.34f, 0.3f));
        marble.Add<Speaker>(s => s.Volume = 0.3f);
        marble.Add<RollerBall>(r =>
            (r.ViewCamera, r.JumpSound, r.HitSound, r.CoinSound) = (follower, Media.Find<Sound>(Sounds.Boing_1), Media.Find<Sound>(Sounds.Thud_1), Media.Find<Sound>(Sounds.Star_5)));
    }

    /// <summary>Each of them is a script of a few lines in <see cref="Game.DevTools.Trials"/>.</summary>
    void Trials(SceneObject camera)
    {
        var anchor = Put("Plane", new Vector3(0, 1, -4.5f));
        Put("Marks").Add<MultiTouchDebugger>(m => (m.DebugPlaneAnchor, m.DebugGO) = (anchor, new("Mark", () =>
        {
            var mark = new SceneObject("Mark") { LocalScale = new(0.2f) };
            mark.Add<Model>(b => (b.Mesh, b.Materials) = (Forms.Ball(), [new() { Color = Color.Of("#58C7F2"), Ink = 2 }]));
            return mark;
        })));
        var fireworks = Put("Fireworks", new Vector3(0, 2, 3));
        new SceneObject("Sparks", fireworks).Add<ParticleSource>(p => { Recipes.Confetti(p); p.PlaysItself = false; });
        fireworks.Add<TestEffectsPlayer>();

        var piece = Put("Piece", new Vector3(-3.4f, 1, -0.4f)).AddTouchPicture(Pictures.Crown, 0, 0, height: 0.9f).Object;
        var outline = piece.Children[0].Add<ShowOutlineEffect2d>();
        piece.Add<EduDraggableMover>(m => m.yMinAnchor = Put("Lowest", new Vector3(0, 0.5f, 0)));
        piece.Add<Indication_outlinePulse>().Init(outline);
        piece.Add<TestPuzzleOutline>();

        var ball = Show("Contrary ball", Toys.Ball, new(3.4f, 0.6f, -1.6f), Vector3.One, "#58C7F2");
        ball.Add<BallShape>(b => b.Radius = 0.31f);
        ball.Add<Body>(b => (b.Grip, b.SpinDrag) = (0.9f, 20));
        ball.Add<Shadow>(s => s.Size = new(0.34f, 0.3f));
        ball.Add<PlayerController>(p => p.Speed = 600);

        var version = Put("Version").Add<Canvas>(c => c.Fit = CanvasFit.Expand).Object.AddLabel("", new() { Size = 30, Outline = 4, Align = TextAlign.Right }, Color.White, 0, 0, 400, 50);
        version.Box.AnchorMin = version.Box.AnchorMax = version.Box.Pivot = new(1, 0);
        version.Box.Anchored = new(-24, 16);
        version.Object.Add<VersionView>();

        var zimble = Cast.Of(CharacterNamesEnum.Zimble).Create();
        zimble.Position = new(-1000, 0, 0);
        Put("Peek").Add<TestFrustumManager>(t => (t.CharacterBehavior, t.Target) = (zimble.Get<CharacterBehaviorController>()!, new SceneObject("Edge", camera) { LocalPosition = new(3.1f, -1.2f, 5) }));
    }

    void Moon()
    {
        var duck = Show("Duck", Toys.Duck, new(-2.4f, 0.28f, 1.6f), Vector3.One, "#FFD23F");
        var ground = Show("Ground", Forms.Cylinder(0.5f, 1, 0.1f), new(0, -0.5f, 0), new(Wide, 1, Deep), "#A99BE8");
        ground.Tag = "Floor";
        ground.Add<BoxShape>();
        duck.Add<Shadow>(s => s.Size = new(0.3f, 0.36f));
        var glide = duck.Add<GlideController>();
        ground.Add<Landing>(l => l.Guest = glide);
        foreach (var (x, z, size) in new[] { (-4.6f, 2.6f, 1.7f), (1.9f, 1.3f, 1.8f), (1.9f, -2.6f, 1.2f), (-2.6f, -2.2f, 2f), (-0.4f, 3.9f, 1f) })
        {
            Show("Rim", Forms.Cylinder(), new(x, 0, z), new(size, 0.03f, size * 0.8f), "#C3B8F5");
            Show("Crater", Forms.Cylinder(), new(x, 0.005f, z), new(size * 0.82f, 0.03f, size * 0.64f), "#8577C9");
        }
        // Rocks keep the marble on the moon.
        const int rocks = 44;
        for (var i = 0; i < rocks; i++)
        {
            var (way, size) = (i * MathF.Tau / rocks, World.Looks.Float(1, 1.35f));
            var rock = Show("Rock", Forms.Ball(), new(MathF.Sin(way) * Wide * 0.48f, 0.2f, MathF.Cos(way) * Deep * 0.48f), new(size), i % 3 == 0 ? "#8E7FD6" : "#7C6DC4");
            rock.Add<BallShape>();
        }
    }

    void Star(Vector3 place)
    {
        var star = Show("Star", Toys.Star, place, new(0.9f), "#FFD23F");
        star.Tag = "Coin";
        star.Add<BallShape>(b => (b.Radius, b.Trigger) = (0.35f, true));
        star.Add<Shadow>(s => s.Size = new(0.24f, 0.2f));
        star.TurnBy(new(0, 360, 0), 3).Ease(Ease.Linear).Loop();
    }

    /// <summary>A little rocket with a window and three fins.</summary>
    void Ship(Vector3 place)
    {
        var ship = Put("Spaceship", place);
        Show("Hull", Forms.Lathe([new(0, -0.62f), new(0.22f, -0.62f), new(0.36f, -0.4f), new(0.4f, 0.1f), new(0.26f, 0.62f), new(0, 1)]), default, Vector3.One, "#F4F1FF", ship);
        Show("Tip", Forms.Cone(0.28f, 0.42f), new(0, 0.84f, 0), Vector3.One, "#FF5D6C", ship);
        Show("Window", Forms.Ball(), new(0, 0.2f, -0.33f), new(0.34f, 0.34f, 0.14f), "#58C7F2", ship);
        for (var i = 0; i < 3; i++)
        {
            var fin = Show("Fin", Forms.Ball(), Turns.Of(0, i * 120, 0).Apply(new(0, -0.48f, -0.42f)), new(0.1f, 0.5f, 0.36f), "#FF5D6C", ship);
            fin.LocalAngles = new(0, i * 120, 0);
        }
        ship.Add<Shadow>(s => s.Size = new(0.6f, 0.5f));
        ship.Add<SpaceshipRotator>(s => s.yOffcet = 0.5f);
    }

    SceneObject Show(string name, Mesh mesh, Vector3 place, Vector3 scale, string color, SceneObject? under = null)
    {
        var o = Put(name, under);
        (o.LocalPosition, o.LocalScale) = (place, scale);
        o.Add<Model>(m => (m.Mesh, m.Materials) = (mesh, [new() { Color = Color.Of(color), Ink = 2.5f }, new() { Ink = 1.5f }]));
        return o;
    }

    /// <summary>Sends the duck to the finger.</summary>
    sealed class Landing : Component, IPress
    {
        public GlideController Guest { get; set; } = null!;

        public void OnPress(Touch touch)
        {
            if (Camera.Main is not { } eye || !Picking.Ray(eye.RayAt(touch.Position), out var hit)) return;
            var place = hit.Point with { Y = Guest.Object.Position.Y };
            Guest.Object.LookAt(place);
            Guest.SetDestination(place);
        }

        public void OnRelease(Touch touch) { }
    }
}
