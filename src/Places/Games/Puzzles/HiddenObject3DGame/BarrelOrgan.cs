using Game.Audio.Noises;
using Game.Audio;

namespace Places.Games.Puzzles.HiddenObject3DGame;

/// <summary>
/// Red's barrel organ. The storm has bent her eight pipes. Each tool straightens one and brings its voice of the tune back, and with each voice more of the things around her dance.
/// </summary>
public sealed class BarrelOrgan : Component
{
    /// <summary>Seconds of a beat of her tune.</summary>
    const float Beat = 60 / 126f;
    const int Pipes = 8;
    const float InPlay = 0.2f, InTheEnd = 0.34f;
    static readonly string[] Colors = ["#F2555A", "#FF9440", "#FFD03F", "#7CCB4E", "#38BFA9", "#4AA3F0", "#9A72E6", "#F67FB6"];
    /// <summary>In what order the pipes are mended, and how far the storm has bent them.</summary>
    static readonly int[] Order = [3, 5, 1, 6, 0, 4, 7, 2], Bent = [38, 24, -30, 33, -36, 30, -22, -40];

    readonly SceneObject[] pipes = new SceneObject[Pipes];
    readonly List<Speaker> voices = [];
    readonly List<SceneObject> dancers = [];
    SceneObject body = null!, crank = null!, mouth = null!;
    ParticleSource notes = null!, dust = null!;
    Speaker noise = null!;
    float time;

    /// <summary>How many pipes sing again.</summary>
    public int Singing { get; private set; }
    bool Plays => Singing > 0;

    public override void OnWake()
    {
        noise = Object.Add<Speaker>();
        body = new("Body", Object);
        body.Show("Chest", Forms.Box(new(0.64f, 0.46f, 0.36f), 0.05f), new(0, 0.42f, 0), "#C8453F", ink: 3);
        body.Show("Panel", Forms.Box(new(0.52f, 0.34f, 0.05f), 0.025f), new(0, 0.42f, -0.17f), "#FFE7B3", ink: 2);
        body.Show("Top", Forms.Box(new(0.72f, 0.07f, 0.42f), 0.03f), new(0, 0.67f, 0), "#F6B73C", ink: 3);
        body.Show("Foot", Forms.Box(new(0.72f, 0.06f, 0.42f), 0.03f), new(0, 0.19f, 0), "#F6B73C", ink: 3);
        foreach (var x in new[] { -0.13f, 0.13f })
        {
            body.Show("Eye", Forms.Ball(0.05f, 20), new(x, 0.49f, -0.195f), "#FFFFFF", ink: 2).LocalScale = new(1, 1.2f, 0.4f);
            body.Show("Pupil", Forms.Ball(0.028f, 16), new(x - 0.008f, 0.485f, -0.216f), "#46395C", ink: 0).LocalScale = new(1, 1.2f, 0.4f);
            body.Show("Cheek", Forms.Ball(0.04f, 16), new(x * 1.55f, 0.4f, -0.19f), "#FF9FA0", ink: 0).LocalScale = new(1, 0.7f, 0.3f);
        }
        mouth = body.Show("Mouth", Forms.Ball(0.06f, 24), new(0, 0.35f, -0.192f), "#7A2C3E", ink: 2);
        mouth.LocalScale = new(1.2f, 0.3f, 0.3f);
        foreach (var x in new[] { -0.24f, 0.24f })
        {
            var wheel = Object.Show("Wheel", Forms.Cylinder(0.15f, 0.05f, 0.02f), new(x, 0.15f, -0.25f), "#3F86E0", ink: 3);
            wheel.LocalAngles = new(90, 0, 0);
            Object.Show("Hub", Forms.Ball(0.045f, 16), new(x, 0.15f, -0.29f), "#FFD03F", ink: 2);
        }
        crank = new("Crank", body) { LocalPosition = new(0.34f, 0.45f, -0.08f) };
        crank.Show("Arm", Forms.Box(new(0.04f, 0.17f, 0.04f), 0.015f), new(0.03f, 0.07f, 0), "#8A93A8", ink: 2);
        crank.Show("Grip", Forms.Capsule(0.03f, 0.13f, 16), new(0.08f, 0.15f, 0), "#FFD03F", ink: 2).LocalAngles = new(0, 0, 90);
        for (var i = 0; i < Pipes; i++) pipes[i] = Pipe(i);

        dust = Puffs("Dust", Pictures.Puff, [Color.Of("#E8DCCB").Fade(0.8f)], (0.12f, 0.26f));
        notes = Puffs("Notes", Pictures.RadioNote, [.. Colors.Select(Color.Of)], (0.1f, 0.15f));
        foreach (var clip in new[] { Sounds.OrganVoice1, Sounds.OrganVoice2, Sounds.OrganVoice3, Sounds.OrganVoice4, Sounds.OrganVoice5, Sounds.OrganVoice6, Sounds.OrganVoice7, Sounds.OrganVoice8 })
            voices.Add(new SceneObject("Voice", Object).Add<Speaker>(s => (s.Sound, s.Loop, s.Volume, s.Group) = (Media.Find<Sound>(clip), true, 0, MusicService.PlaceGroup)));
        Object.Add<Shadow>(s => s.Size = new(0.46f, 0.3f));
        body.Answers(Sounds.Accordion_Down, () => { if (!Plays) Wheeze(); });
    }

    SceneObject Pipe(int i)
    {
        var tall = 0.2f + 0.045f * (i < Pipes / 2 ? i : Pipes - 1 - i);
        var pipe = new SceneObject("Pipe", body) { LocalPosition = new((i - 3.5f) * 0.079f, 0.69f, 0), LocalAngles = new(0, 0, Bent[i]) };
        pipe.Show("Tube", Forms.Cylinder(0.034f, tall, 0.01f, 20), new(0, tall / 2, 0), "#A9A4B5", ink: 2.5f);
        pipe.Show("Lip", Forms.Box(new(0.036f, 0.026f, 0.02f), 0.008f), new(0, 0.07f, -0.03f), "#46395C", ink: 0);
        pipe.Show("Rim", Forms.Cylinder(0.042f, 0.025f, 0.01f, 20), new(0, tall, 0), "#F6E2B0", ink: 2);
        return pipe;
    }

    ParticleSource Puffs(string name, string picture, Color[] colors, Between size) => new SceneObject(name, Object) { LocalPosition = new(0, 1, -0.05f) }.Add<ParticleSource>(p =>
    {
        (p.Picture, p.Colors, p.PlaysItself, p.Shape) = (Media.Find<Picture>(picture), colors, false, EmitShape.Fan(70, 0.2f));
        (p.Speed, p.Drag, p.Life, p.Size) = ((0.35f, 0.7f), 1, (1, 1.7f), size);
        (p.Sway, p.SizeOverLife) = (0.1f, Curve.Smooth((0, 0.3f), (0.2f, 1), (0.8f, 1), (1, 0)));
    });

    /// <summary>All she can do without her pipes.</summary>
    public void Wheeze()
    {
        noise.PlayOnce(Media.Find<Sound>(Sounds.Deflate));
        dust.Emit(9);
        body.Punch(new Vector3(0.08f, -0.14f, 0.08f), 1.2f);
        mouth.Punch(new Vector3(0.2f, 0.9f, 0), 1);
    }

    /// <summary>Where the next tool has to work.</summary>
    public Vector3 NextPipe => pipes[Order[Math.Min(Singing, Pipes - 1)]].Position;

    /// <summary>The next pipe stands upright, and its voice joins in.</summary>
    public void Mend()
    {
        if (Singing == Pipes) return;
        var pipe = pipes[Order[Singing]];
        pipe.TurnTo(Vector3.Zero, 0.7f, local: true).Ease(Ease.ElasticOut);
        pipe.Children[0].Get<Model>()!.Material.Color = Color.Of(Colors[Order[Singing]]);
        // All of them run from the first one on, so they keep time.
        if (!Plays) foreach (var voice in voices) voice.Play();
        var joins = voices[Singing++];
        Object.Value(0, InPlay, 0.6f, loud => joins.Volume = loud);
        notes.Emit(5);
        body.Punch(0.08f, 0.6f);
    }

    /// <summary>They dance one after the other, as her voices come back.</summary>
    public void Invite(SceneObject thing) => dancers.Add(thing);

    /// <summary>Seven centimetres, whatever the scale of a thing.</summary>
    static float High(SceneObject thing) => 0.07f / thing.WorldScale.Y;

    /// <summary>Everybody dances.</summary>
    public void Celebrate()
    {
        foreach (var voice in voices) voice.Object.Value(voice.Volume, InTheEnd, 0.5f, loud => voice.Volume = loud);
        notes.Emit(14);
    }

    public override void OnFrame()
    {
        if (!Plays) return;
        var before = (int)(time / Beat);
        time = voices[0].Position;
        var beat = time / Beat;
        if ((int)beat != before && before % 2 == 0) notes.Emit(1);
        crank.LocalAngles = new(beat * -180, 0, 0);
        mouth.LocalScale = new(1.1f, 0.45f + 0.35f * MathF.Sin(beat * MathF.Tau / 2), 0.3f);
        for (var i = 0; i < Singing; i++)
            pipes[Order[i]].LocalScale = new(1, 1 + 0.07f * MathF.Sin((beat + Order[i] % 2) * MathF.PI), 1);
        for (var i = 0; i < dancers.Count * Singing / Pipes; i++)
        {
            var step = (beat + i % 2) * MathF.PI;
            (dancers[i].LocalPosition, dancers[i].LocalAngles) = (new(0, High(dancers[i]) * MathF.Abs(MathF.Sin(step)), 0), new(0, 0, 13 * MathF.Cos(step)));
        }
    }
}
