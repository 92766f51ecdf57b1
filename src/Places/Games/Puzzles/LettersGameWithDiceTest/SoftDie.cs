namespace Places.Games.Puzzles.LettersGameWithDiceTest;

/// <summary>A die of plush. It giggles when it is picked up, and gives way where it falls.</summary>
public sealed class SoftDie : Component
{
    public const float Size = 0.5f;

    static readonly string[] Giggles = [Sounds.Giggle_1, Sounds.Giggle_2, Sounds.Giggle_3], Thuds = [Sounds.Thud_1, Sounds.Thud_2];
    static readonly Color Plush = Color.Of("#FFF1D8");
    static readonly Color[] Dots = [Color.Of("#F0506E"), Color.Of("#3F9BE0"), Color.Of("#46B35C"), Color.Of("#F29A2E"), Color.Of("#8F62D9"), Color.Of("#E24FA0")];
    /// <summary>Where the dots of each number lie, as shares of half a side.</summary>
    static readonly (float X, float Y)[][] Patterns =
    [
        [(0, 0)], [(-1, 1), (1, -1)], [(-1, 1), (0, 0), (1, -1)], [(-1, 1), (1, 1), (-1, -1), (1, -1)], [(-1, 1), (1, 1), (0, 0), (-1, -1), (1, -1)], [(-1, 1), (-1, 0), (-1, -1), (1, 1), (1, 0), (1, -1)]
    ];
    /// <summary>Two sides that lie opposite each other make seven.</summary>
    static readonly Vector3[] Ways = [Vector3.UnitY, -Vector3.UnitZ, Vector3.UnitX, -Vector3.UnitX, Vector3.UnitZ, -Vector3.UnitY];

    /// <summary>How it is turned with each of its sides up.</summary>
    static readonly Vector3[] Lying = [new(0, 0, 0), new(90, 0, 0), new(180, 0, 0), new(270, 0, 0), new(0, 0, 90), new(0, 0, 270)];

    static readonly Material Cloth = new() { Name = "Plush", Ink = 5, Gloss = 0.05f, Rim = 0.5f }, Felt = new() { Name = "Felt", Ink = 0, Gloss = 0.05f, Rim = 0 };
    static readonly Lazy<Mesh> Form = new(MakeForm);

    /// <summary>A little of it flies about at each bounce.</summary>
    static readonly Template Fluff = new("Fluff", static () =>
    {
        var fluff = new SceneObject("Fluff");
        fluff.Add<ParticleSource>(p =>
        {
            (p.Picture, p.Colors, p.Bursts, p.Loop) = (Media.Find<Picture>(Pictures.Puff), [Color.Of("#FFF6E6"), Color.Of("#FFD9C9")], [(0, 6)], false);
            (p.Shape, p.Speed, p.Drag, p.Life) = (EmitShape.Fan(200, 0.08f), (0.5f, 1.1f), 3, (0.35f, 0.6f));
            (p.Size, p.SizeOverLife) = ((0.07f, 0.13f), Curve.Smooth((0, 0.5f), (0.3f, 1), (1, 0)));
        });
        return fluff;
    });

    Springy look = null!;

    public override void OnWake()
    {
        look = Object.Find("Look")!.Add<Springy>(s => s.Give = 0.2f);
        Object.Get<InteractableObject>()!.OnInteractableInput += OnInput;
        look.Object.LocalScale = new(0.1f);
        look.Object.ScaleTo(1, 0.45f).Ease(Ease.BackOut);
        Say([Sounds.Pop_1], 0.5f);
    }

    void OnInput(InputType type, InteractableObject _)
    {
        if (type != InputType.MouseDown) return;
        look.Poke();
        Say(Giggles, 0.8f);
    }

    public override void OnContactStart(Contact contact)
    {
        var speed = contact.Speed.Length();
        if (speed < 0.8f) return;
        look.Poke(MathF.Min(1.2f, speed * 0.25f));
        Say(Thuds, MathF.Min(0.8f, speed * 0.2f));
    }

    void Say(string[] sounds, float volume) => Object.PlayOnce(World.Looks.Of(sounds), volume);

    /// <summary>A new die, with any side up. It appears when its controller is told to throw it.</summary>
    public static DiceGameController Put(SceneObject table, Action<DiceGameCube> settings)
    {
        var all = new SceneObject("Dice", table) { Active = false };
        var die = new SceneObject("Die", all) { LocalPosition = new(0, Size / 2 + 0.01f, 0) };
        // Otherwise one number would come more often than the others.
        die.Turn = Turns.Of(World.Luck.Of(Lying) + new Vector3(0, World.Luck.Int(0, 4) * 90, 0));
        new SceneObject("Look", die).Add<Model>(m => (m.Mesh, m.Materials) = (Form.Value, [Cloth, Felt]));
        die.Add<BoxShape>(b => b.Size = new(Size));
        die.Add<Body>(b => (b.Mass, b.Bounce, b.Drag, b.SpinDrag) = (2, 0.45f, 0.5f, 3));
        die.Add<Shadow>(s => s.Size = new(0.32f, 0.28f));
        die.Add<Speaker>();
        die.Add<InteractableObject>();
        var sides = Ways.Select((way, i) => new SceneObject($"Side{i + 1}", die) { LocalPosition = way * Size / 2 }.Add<DiceGameSide>(s => s.Number = i + 1)).ToList();
        var cube = die.Add<DiceGameCube>(c =>
        {
            (c.Sides, c.DropEffect) = (sides, Fluff);
            settings(c);
        });
        die.Add<SoftDie>();
        return all.Add<DiceGameController>(c => c.Dice = cube);
    }

    static Mesh MakeForm()
    {
        var mesh = new MeshBuilder { Color = Plush };
        mesh.Add(Forms.Box(new(Size), 0.1f, 4), Matrix4x4.Identity);
        mesh.Part = 1;
        var dot = Forms.Ball(0.052f, 16);
        for (var i = 0; i < 6; i++)
        {
            var way = Ways[i];
            var right = MathF.Abs(way.Y) > 0.5f ? Vector3.UnitX : Vector3.Cross(Vector3.UnitY, way);
            var up = Vector3.Cross(way, right);
            mesh.Color = Dots[i];
            foreach (var (x, y) in Patterns[i])
            {
                // A single dot is a big one.
                var size = i == 0 ? 1.6f : 1;
                mesh.Add(dot, Matrix4x4.CreateScale(Vector3.One * size - Vector3.Abs(way) * size * 0.72f) * Matrix4x4.CreateTranslation(way * (Size / 2) + (right * x + up * y) * Size * 0.24f));
            }
        }
        return mesh.Done("soft die");
    }
}
