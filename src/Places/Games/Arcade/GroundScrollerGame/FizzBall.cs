using Game.Characters.Faces;
using Game.Characters.Looks;

namespace Places.Games.Arcade.GroundScrollerGame;

/// <summary>
/// He has drunk a bottle of fizz and is a ball. What he loses on the way comes out in burps, and each burp leaves a smaller ball. The first shape of his body says how much is left.
/// </summary>
[Order(40)] // after speech and before the face is drawn
public sealed class FizzBall : Component
{
    const int Burps = 8;
    const float Step = 100f / Burps, Opens = 0.7f;

    static readonly Vector3 Middle = new(0, 0.385f, 0.01f), Radii = new(0.41f, 0.335f, 0.41f);
    /// <summary>Where his trunk begins and ends.</summary>
    const float Low = 0.12f, High = 0.47f;
    /// <summary>What would be inside the ball moves out.</summary>
    static readonly (string Bone, Vector3 Way)[] Makes = [(Bone.Neck, new(0, 0.215f, 0)), (Bone.ShoulderLeft, new(-0.25f, 0.07f, 0)), (Bone.ShoulderRight, new(0.25f, 0.07f, 0)), (Bone.Tail1, new(0, 0.08f, -0.26f))];

    readonly List<(SceneObject Bone, Vector3 Place, Vector3 Way)> moved = [];
    SkinnedModel body = null!;
    Face face = null!;
    Speaker speaker = null!;
    ParticleSource bubbles = null!;
    Mesh? own;
    float shown = 100, filling;

    /// <summary>When he burped the last time.</summary>
    public double Burped { get; private set; } = double.MinValue;

    public override void OnWake()
    {
        (body, face) = (Object.Get<CharacterPivot>()!.StomachMeshRenderer!, Object.GetBelow<Face>()!);
        foreach (var (name, way) in Makes)
        {
            var bone = Object.Find(name)!;
            moved.Add((bone, bone.LocalPosition, way));
        }
        var mesh = body.Mesh!;
        var ball = Blown(mesh);
        body.Mesh = own = new()
        {
            Name = "FizzBall", Positions = mesh.Positions, Normals = mesh.Normals, Spots = mesh.Spots, Colors = mesh.Colors, Patches = mesh.Patches, Openness = mesh.Openness, Parts = mesh.Parts,
            Skin = mesh.Skin, Shapes = [ball, mesh.Shapes[1], ball with { Name = "Fizz" }]
        };
        body[0] = 100;
        speaker = new SceneObject("Burp", Object).Add<Speaker>();
        bubbles = new SceneObject("Bubbles").Add<ParticleSource>(p =>
        {
            (p.Picture, p.Order, p.PlaysItself) = (Media.Find<Picture>(Pictures.SoapBubble), 45, false);
            p.Shape = EmitShape.Fan(60, 0.05f);
            p.Speed = (1.2f, 3);
            p.Drag = 2;
            p.Pull = new(-0.4f, 1.2f, 0);
            p.Life = (0.7f, 1.5f);
            (p.Size, p.SizeOverLife) = ((0.06f, 0.2f), Curve.Smooth((0, 0.4f), (0.2f, 1), (0.95f, 1.1f), (1, 0)));
        });
    }

    public override void OnDestroyed() => own?.Dispose();

    /// <summary>Trunk and belly become a ball; arms, legs and head stay as they are.</summary>
    BlendShape Blown(Mesh mesh)
    {
        var (moves, turns) = (new Vector3[mesh.Positions.Length], new Vector3[mesh.Positions.Length]);
        var trunk = mesh.Skin!.Bones.Select(bone => bone is Bone.Hips or Bone.Spine or Bone.Chest or Bone.Neck or Bone.ShoulderLeft or Bone.ShoulderRight ? 1f : 0).ToArray();
        var ways = body.Bones.Select(bone => moved.Find(m => bone.IsBelow(m.Bone)).Way).ToArray();
        for (var i = 0; i < moves.Length; i++)
        {
            var (share, place) = (mesh.Skin.Shares[i], mesh.Positions[i]);
            var weights = share.Weights;
            var part = Calc.Clamp01(1.7f * (trunk[share.A] * weights.X + trunk[share.B] * weights.Y + trunk[share.C] * weights.Z + trunk[share.D] * weights.W));
            // From the hips to the neck he is spread evenly over the ball, from pole to pole.
            var (up, wide) = MathF.SinCos((Calc.Clamp01((place.Y - Low) / (High - Low)) - 0.5f) * MathF.PI);
            var way = Calc.Normal(new(place.X, 0, place.Z)) * wide + new Vector3(0, up, 0);
            // What moves with the bones is moved already.
            var before = ways[share.A] * weights.X + ways[share.B] * weights.Y + ways[share.C] * weights.Z + ways[share.D] * weights.W;
            moves[i] = (Middle + way * Radii - place - before) * part;
            turns[i] = (Calc.Normal(way / Radii) - mesh.Normals[i]) * part;
        }
        return new("Ball", moves, turns);
    }

    /// <summary>He has drunk again.</summary>
    public void Fill(float seconds) => filling = 100 / seconds;

    public void Burp()
    {
        Burped = Clock.Now;
        // The smaller the ball, the higher the note.
        speaker.Pitch = 1.5f - 0.7f * shown / 100;
        speaker.PlayOnce(Media.Find<Sound>(Sounds.Burp));
        bubbles.Emit(10, Object.Find(Bone.Head)!.ToWorld(new(0, 0.01f, 0.24f)));
    }

    public override void OnLateFrame()
    {
        body[0] += filling * Clock.Delta;
        if (body[0] >= 100) filling = 0;
        // Between two burps he stays as he is.
        var goal = filling > 0 ? body[0] : MathF.Ceiling(body[0] / Step) * Step;
        if (goal < shown - Step / 2 && Clock.Now - Burped > Opens) Burp();
        shown = Calc.MoveTowards(shown, goal, Clock.Delta * (goal > shown ? 200 : 40));
        var wobble = 1.5f * MathF.Sin((float)(Clock.Now % 100) * 9) * shown / 100;
        body[2] = shown - body[0] + wobble;
        foreach (var (bone, place, way) in moved) bone.LocalPosition = place + way * (shown / 100);
        if (Clock.Now - Burped < Opens) face.Say(MouthShape.O, 1.3f);
    }
}
