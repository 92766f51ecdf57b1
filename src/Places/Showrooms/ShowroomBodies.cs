using Game.Characters.Clips;
using Game.Characters.Looks;

namespace Places.Showrooms;

/// <summary>The four friends on turntables, to be seen from all sides. A touch turns a friend to the front and changes his mood.</summary>
public sealed class ShowroomBodies : Scene
{
    public override IReadOnlyList<string> MediaFolders => ["Shared", "Sounds"];

    static readonly AnimatorPlan Plan = new AnimatorPlan("Bodies").Triggers("Wave")
        .State("Stand", Idles.Stand).State("Wave", Greetings.Wave).Enter("Wave").To("Stand")
        .Layer("Breath", adds: true).State("Breathe", Idles.Breathe);

    public override void Build()
    {
        Put("Camera").Add<Camera>(c => { (c.Object.Position, c.Object.Angles) = (new(0, 1.3f, -6.4f), new(6.8f, 0, 0)); (c.FieldOfView, c.Backdrop) = (18.5f, Backdrop.Sky); });
        Put("Sky").Add<Sky>(s => s.Look = SkyLook.Candy with { SunSize = 0 });
        Put("Floor").Add<Model>(m => (m.Mesh, m.Material) = (Forms.Ground(40, 30, 4), new() { Color = Color.Of("#FFE3EC"), Ink = 0, Gloss = 0, Rim = 0 }));

        FriendLook[] cast = [new Zuri(), new Zimble(), new Vavo(), new Red()];
        string[] colors = ["#FFD98A", "#8FD6F5", "#FFB1A1", "#A6E39A"];
        for (var i = 0; i < cast.Length; i++)
        {
            var table = Put("Turntable", new Vector3(-1.38f + i * 0.92f, 0, i % 2 * -0.25f));
            var disc = new SceneObject("Disc", table) { LocalPosition = new(0, 0.05f, 0) };
            disc.Add<Model>(m => (m.Mesh, m.Material) = (Forms.Cylinder(0.42f, 0.1f), new() { Color = Color.Of(colors[i]) }));
            new SceneObject("Shadow", table).Add<Shadow>(s => s.Size = new(0.56f, 0.52f));
            var friend = cast[i].Create(parent: table);
            friend.LocalPosition = new(0, 0.1f, 0);
            Moving.Animate(friend, Plan);
            table.Add<Turntable>(t => t.Number = i);
            table.Add<CapsuleShape>(c => (c.Center, c.Radius, c.Height) = (new(0, 0.55f, 0), 0.36f, 1.2f));
        }
    }

    sealed class Turntable : Component, IPress
    {
        Face face = null!;
        float front = 3, angle;
        int mood;

        public int Number { get; set; }

        public override void OnWake() => (face, angle) = (Object.GetBelow<Face>()!, 180);

        public void OnPress(Touch touch)
        {
            front = 4;
            mood = mood % 11 + 1;
            face.Feel((Emotion)mood);
            Object.GetBelow<Animator>()!.Fire("Wave");
        }

        public void OnRelease(Touch touch) { }

        public override void OnFrame()
        {
            front -= Clock.Delta;
            angle = front > 0 ? Calc.LerpAngle(angle, 180, Clock.Delta * 5) : angle + 30 * Clock.Delta * (Number % 2 == 0 ? 1 : -1);
            Object.Angles = new(0, angle, 0);
        }
    }
}
