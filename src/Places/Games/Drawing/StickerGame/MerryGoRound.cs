using Game.Edu.Elements;
using Game.Effects;

namespace Places.Games.Drawing.StickerGame;

/// <summary>
/// It has slept all winter. Who hops on rides up and down on his pole, half way round at first; those at the back look the other way, since all go round. It stands in a world of its own, whose
/// camera comes nearer whenever it turns.
/// </summary>
sealed class MerryGoRound : Component
{
    const int Seats = 4;
    const float Floor = 0.34f, Roof = 1.9f, Wide = 1.95f, Ring = 1.42f;
    /// <summary>Half of an animal's height, and how far it goes up and down.</summary>
    const float Half = 0.62f, Sway = 0.09f;
    const float JumpTime = 0.9f, Thin = 0.05f, BeforePole = 0.13f, Thick = 0.4f, Step = 360f / Seats;
    /// <summary>Degrees in a second: when somebody has hopped on, and when all ride to the tune.</summary>
    const float LapSpeed = 85, RideSpeed = 45;
    /// <summary>Seconds until the camera is near, and until it goes back.</summary>
    const float NearTime = 1.4f, StaysNear = 4;

    static readonly Surface Stripes = new("merry-go-round", """
        uniform float count;
        uniform vec4 other;
        void paint(inout Paint p)
        {
            float part = fract((atan(atLocal.z, atLocal.x) / 6.28318 + 0.5) * count * 0.5);
            float soft = fwidth(part) * 0.7;
            float mine = part > 0.98 ? 0.0 : smoothstep(0.5 - soft, 0.5 + soft, part);
            p.colour.rgb = mix(p.colour.rgb, other.rgb, mine);
        }
        """);

    /// <param name="Seat">Degrees from the first pole.</param>
    sealed record Rider(SceneObject Thing, float Seat, float Size, bool Flat)
    {
        /// <summary>How often he has come past the child.</summary>
        public float Rounds { get; set; }
    }

    readonly Queue<Rider> riders = [];
    readonly List<Model> lamps = [];
    SceneObject turning = null!;
    Speaker voice = null!;
    int taken;
    float angle, goal, speed;
    Vector3 afar;

    /// <summary>The friends' camera, and the one that looks at this world.</summary>
    public Camera Eye { get; set; } = null!;
    public Camera Room { get; set; } = null!;
    /// <summary>Everybody is on it, and it turns to its tune.</summary>
    public bool Rides { get; private set; }

    public override void OnWake()
    {
        afar = Room.Object.Position;
        voice = Object.Add<Speaker>();
        Object.Show("Step", Forms.Cylinder(Wide + 0.14f, 0.14f, 0.04f, 48), new(0, 0.07f, 0), "#8E4A5E", ink: 3);
        turning = new("Turning", Object);
        Striped("Floor", Forms.Cylinder(Wide, 0.2f, 0.05f, 48), 0.24f, 24, "#FFE9C0", "#F5B95C");
        Striped("Column", Forms.Cylinder(0.3f, Roof - Floor, 0.02f, 32), (Roof + Floor) / 2, 12, "#5CC5C0", "#FFF1D2");
        Striped("Edge", Forms.Cylinder(Wide + 0.08f, 0.24f, 0.05f, 48), Roof, 24, "#FFD35E", "#F07A72");
        Striped("Roof", Forms.Cone(Wide + 0.16f, 0.5f, 0.08f, 0.03f, 48), Roof + 0.37f, 16, "#EF6A66", "#FFF4DE");
        turning.Show("Ball", Forms.Ball(0.12f, 16), new(0, Roof + 0.7f, 0), "#FFD35E", ink: 3, glow: 0.3f);
        for (var i = 0; i < Seats; i++) turning.Show("Pole", Forms.Cylinder(0.035f, Roof - Floor, 0.01f, 12), On(i * Step) * (Ring - 0.14f) + new Vector3(0, (Roof + Floor) / 2, 0), "#FFD98A", ink: 2);
        for (var i = 0; i < 20; i++) lamps.Add(turning.Show("Lamp", Forms.Ball(0.055f, 10), On(i * 18f) * (Wide + 0.1f) + new Vector3(0, Roof, 0), "#FFF3C4", ink: 0).Get<Model>()!);
    }

    void Striped(string name, Mesh mesh, float y, float count, string one, string other)
    {
        var look = new Material(Stripes) { Color = Color.Of(one), Ink = 3, Gloss = 0.05f, Rim = 0.1f };
        look.Set("count", count);
        look.Set("other", Color.Of(other));
        new SceneObject(name, turning) { LocalPosition = new(0, y, 0) }.Add<Model>(m => (m.Mesh, m.Material) = (mesh, look));
    }

    /// <summary>0 is before the column.</summary>
    static Vector3 On(float degrees)
    {
        var (sin, cos) = MathF.SinCos(degrees * Calc.ToRadians);
        return new(sin, 0, -cos);
    }

    Vector3 Place(float degrees) => Object.ToWorld(On(degrees) * Ring + new Vector3(0, Floor + Sway + Sway * MathF.Sin(degrees * 2 * Calc.ToRadians), 0));

    /// <summary>An animal hops onto the floor from where it is in the friends' world.</summary>
    public void Board(SceneObject animal) => HopOn(animal, Half, true).Then(() =>
    {
        animal.SetOrder(-10);
        animal.Answers(Sounds.Pop_2, () => animal.Get<EduCounted>()!.Show(1));
        ComeNearer();
        After(StaysNear, () => { if (!Rides) Room.Object.MoveTo(afar, NearTime).Ease(Ease.SineBoth); });
    });

    /// <summary>The last one is somebody with a body, whose feet are where he is. Then all of them ride.</summary>
    public void BoardLast(SceneObject friend, float high) => HopOn(friend, high, false).Then(Ride);

    Tween HopOn(SceneObject thing, float size, bool flat)
    {
        // Two come from the left and two from the front. Between them it turns half way round, so each has a seat, and while the child plays they are seen beside the board.
        var rider = new Rider(thing, (taken++ % Seats < Seats / 2 ? -Step : 0) - goal, size, flat);
        if (riders.Count == Seats) MakeRoom();
        thing.StopMotion();
        thing.MoveUnder(null);
        var (from, scale) = (thing.Position, thing.LocalScale);
        voice.PlayOnce(Media.Find<Sound>(Sounds.Jump));
        return thing.Value(0, 1, JumpTime, share =>
        {
            thing.Position = Calc.Lerp(from, Eye.FromView(Room.ToView(PlaceOf(rider))), share) + new Vector3(0, 0.65f * Calc.Arc(share), 0);
            thing.LocalScale = Calc.Lerp(scale, new(rider.Size), share);
        }).Ease(Ease.SineBoth).Then(() =>
        {
            riders.Enqueue(rider);
            voice.PlayOnce(Media.Find<Sound>(Sounds.Thud_1));
            voice.PlayOnce(Media.Find<Sound>(Sounds.BellRing), 0.7f);
            goal += 180;
        });
    }

    /// <summary>Who has ridden longest hops off.</summary>
    void MakeRoom()
    {
        var thing = riders.Dequeue().Thing;
        thing.ScaleTo(0, JumpTime / 2).Ease(Ease.BackIn).Then(() => thing.Destroy());
    }

    /// <summary>As near as the whole floor fits into the picture, or a little nearer on a narrow one.</summary>
    void ComeNearer()
    {
        var middle = Object.ToWorld(new(0, (Floor + Roof) / 2, 0));
        var distance = 2.7f * Wide / (Room.HeightAt(1) * Room.Aspect);
        Room.Object.MoveTo(Calc.Lerp(middle, afar, Math.Min(0.85f, distance / Vector3.Distance(middle, afar))), NearTime).Ease(Ease.SineBoth);
    }

    /// <summary>Animals are drawn around their middle. At the sides everybody keeps before his pole.</summary>
    Vector3 PlaceOf(Rider rider)
    {
        var at = angle + rider.Seat;
        return Place(at) + new Vector3(0, rider.Flat ? Half : 0, -(rider.Flat ? BeforePole : Thick) * MathF.Abs(MathF.Sin(at * Calc.ToRadians)));
    }

    void Ride()
    {
        Rides = true;
        ComeNearer();
        Object.Scene.Find("Music")?.Get<Speaker>()?.Stop();
        new SceneObject("Glitter", Object) { LocalPosition = new(0, Roof, 0) }.Add<ParticleSource>(p =>
        {
            (p.Picture, p.Colors, p.Order) = (Media.Find<Picture>(Pictures.LittleStar), Recipes.Party, -5);
            p.Rate = 9;
            p.Life = (1.6f, 2.4f);
            p.Shape = EmitShape.Box(2 * Wide, 0.05f, 2 * Wide);
            p.Speed = 0.1f;
            p.Pull = new(0, -0.5f, 0);
            p.Sway = 0.3f;
            (p.Size, p.SizeOverLife, p.Spin) = ((0.08f, 0.15f), Curve.Smooth((0, 0), (0.2f, 1), (0.7f, 1), (1, 0)), (-90, 90));
        });
        Object.AddMusic(Sounds.MerryGoRound, 0.6f);
    }

    public override void OnFrame()
    {
        speed = Calc.MoveTowards(speed, Rides ? RideSpeed : Math.Clamp((goal - angle) * 1.6f, 0, LapSpeed), LapSpeed * Clock.Delta);
        angle += speed * Clock.Delta;
        turning.LocalAngles = new(0, -angle, 0);
        for (var i = 0; i < lamps.Count; i++) lamps[i].Tint = Color.White.Fade(1) with { B = speed > 1 && (i + (int)(Clock.Now * 5)) % 2 == 0 ? 0.4f : 1 };
        foreach (var rider in riders) Move(rider);
    }

    void Move(Rider rider)
    {
        var at = angle + rider.Seat;
        rider.Thing.Position = PlaceOf(rider);
        // Flat animals turn quickly, so that one hardly ever sees how thin they are.
        var turn = Math.Clamp(8 * MathF.Cos((at - 15) * Calc.ToRadians), -1, 1);
        if (rider.Flat) rider.Thing.LocalScale = new(rider.Size * (MathF.Abs(turn) < Thin ? Thin : turn), rider.Size, rider.Size);
        // Each time he comes past the child he cheers.
        var rounds = MathF.Floor((at + 30) / 360);
        if (rider.Rounds == rounds) return;
        rider.Rounds = rounds;
        if (rider.Flat) rider.Thing.Get<Animator>()?.Fire("Click");
        else rider.Thing.Get<Playmate>()?.Do("Clap");
    }
}
