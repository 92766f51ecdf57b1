/*
 * Builds an evening hill where Zimble can be spoken to in two ways. The microphone at the lower
 * right belongs to a SpeechRecognizerPanel, and AskedTelevision is the IVideoScene that can be
 * searched for a film. The ear at the lower left calls NameQuestion.Ask, which listens by a graph
 * of its own. Build makes Zimble before the question, because the question needs his animation
 * controller.
 */
using Game.Application.Start;
using Game.Audio.Listening;
using Game.Characters.Friends;
using Places.Playground;

namespace Places.Showrooms.Listening;

/// <summary>
/// Zimble has carried his television up the hill. The microphone asks him for a film, and at the ear he wants to know your name. He really hears only
/// developers, who type what they would say; for everybody else there is no microphone, and he is happy with any answer.
/// </summary>
public sealed class ShowroomListening : Scene
{
    static readonly (string Picture, float X, float Z, float Size)[] Plants =
    [
        (Pictures.Tree, -1.9f, 1.6f, 0.42f), (Pictures.Bush, 1.75f, 1, 0.3f), (Pictures.Mushroom, 1.3f, -0.1f, 0.16f), (Pictures.FlowerPink, -1.35f, -0.2f, 0.17f),
        (Pictures.FlowerWhite, -1.15f, 0.25f, 0.14f), (Pictures.Grass, 0.02f, 0.4f, 0.2f), (Pictures.FlowerBlue, 1.62f, 0.1f, 0.14f)
    ];

    public override IReadOnlyList<string> MediaFolders => ["Showrooms/ShowroomSound", "Shared", "Sounds", "Pictures/Nature"];

    public override void Build()
    {
        StandAlone.Put();
        // A recognizer is added only when none is registered yet, so that the scene doesn't bring
        // a second one.
        if (ServiceLocator.Resolve<SpeechRecognizerService>() is null) Put("Speech").Add<SpeechRecognizerService>();
        Put("Characters").Add<CharactersService>();

        Put("Camera").Add<Camera>(c =>
        {
            (c.Object.Position, c.Object.Angles) = (new(0, 1, -5.4f), new(5, 0, 0));
            (c.FieldOfView, c.Backdrop) = (22, Backdrop.Sky);
        });
        Put("Sky").Add<Sky>(s => s.Look = SkyLook.Evening);
        Put("Sunlight").Add<Light>(l => { l.Color = new(1, 0.9f, 0.78f); l.Object.Angles = new(34, -30, 0); });
        Show("Hill", Forms.Ground(30, 16, 60, (x, z) => -0.02f - 0.025f * x * x - 0.03f * z * z), default, "#7DB872", ink: 0);
        foreach (var (x, z, size, color) in new[] { (-6f, 22f, 7f, "#8E7FC2"), (2f, 26f, 10f, "#A684C4"), (8f, 22f, 7f, "#8E7FC2") })
            Show("Far hill", Forms.Ball(), new(x, -2.6f, z), color, ink: 0).LocalScale = new Vector3(2.2f, 0.8f, 1) * size;
        Show("Stump", Forms.Cylinder(0.46f, 0.3f, 0.05f), new(0.62f, 0.13f, 0.35f), "#B98252");
        Show("Stump's top", Forms.Cylinder(0.38f, 0.02f, 0.01f), new(0.62f, 0.285f, 0.35f), "#F0CC95", ink: 0);
        // This is the curve of the hill's mesh, but 0.02 lower, so that the plants stand a little
        // in the ground. At the tree, with x = -1.9 and z = 1.6, the hill is at -0.187 and the
        // picture at -0.207. Both curves have to change together.
        foreach (var (picture, x, z, size) in Plants)
            Put(picture).Add<Sprite>(p => (p.Picture, p.Object.Position, p.Object.LocalScale) = (Media.Find<Picture>(picture), new(x, -0.04f - 0.025f * x * x - 0.03f * z * z, z), new(size)));
        Fireflies();

        // The touch box of LittleTelevision is 2.6 high, which makes 0.70 at this scale, so its
        // lower edge is at about 0.33, a little above the stump's top.
        Put("Television").Add<AskedTelevision>(t => (t.Object.Position, t.Object.LocalScale) = (new(0.62f, 0.68f, 0.15f), new(0.27f)));
        var zimble = Cast.Zimble.Create();
        (zimble.Position, zimble.Angles) = (new(-0.55f, 0, -0.1f), new(0, 176, 0));
        zimble.Add<Curiosity>();

        var canvas = Put("Buttons");
        canvas.Add<Canvas>();
        Microphone(canvas);
        var question = Put("Question").Add<NameQuestion>(q => q.Friend = zimble.Get<CharacterAnimationController>()!);
        Corner(canvas, 0).AddButton(Pictures.ButtonPink, 0, 0, question.Ask).Object.AddImage(Pictures.HintEar, 0, 4, 0.36f);
    }

    static void Microphone(SceneObject canvas)
    {
        var corner = Corner(canvas, 1);
        corner.Add<SpeechRecognizerPanel>(p =>
        {
            (p.readySprite, p.recordSprite, p.wrongSprite) =
                (Media.Find<Picture>(Pictures.ButtonMicrophone), Media.Find<Picture>(Pictures.ButtonMicrophoneOn), Media.Find<Picture>(Pictures.ButtonMicrophoneOff));
            p.startRecordingButton = corner.AddImage(Pictures.ButtonMicrophone).Object.Add<Button>();
            // The button sits on the same object as this picture, which has to take touches for it
            // to be pressed.
            p.startRecordingButton.Object.Get<Image>()!.TakesTouches = true;
            p.sinAnimation = p.startRecordingButton.Object.Add<Breathing>(b => (b.Depth, b.Seconds) = (0.08f, 0.8f));
            (p.startRecord, p.audioSource) = (Media.Find<Sound>(Sounds.SwitchOn), corner.Add<Speaker>());
        });
    }

    void Fireflies() => Put("Fireflies").Add<ParticleSource>(p =>
    {
        p.Object.Position = new(0, 0.7f, 0.6f);
        p.Picture = Media.Find<Picture>(Pictures.Dot);
        p.Rate = 2.5f; p.Life = (4, 7); p.Ahead = 6; p.Speed = (0.02f, 0.1f); p.Shape = EmitShape.Box(4, 1.1f);
        // Size 0 at both ends lets a firefly come and go softly, and it glimmers twice in between:
        // in a life of 5 seconds it is largest after 1.5 and 3.5 seconds and shrinks to 0.4 of
        // that at 2.5.
        p.Size = (0.02f, 0.05f); p.SizeOverLife = Curve.Smooth((0, 0), (0.3f, 1), (0.5f, 0.4f), (0.7f, 1), (1, 0)); p.Tint = Color.Of("#FFF2A8"); p.Glow = 0.6f;
    });

    /// <summary>The lower left corner is 0, the right one 1.</summary>
    static SceneObject Corner(SceneObject canvas, float side)
    {
        var corner = new SceneObject("Corner", canvas);
        // The point lies 130 units in from both edges: side 0 gives x = 130 and side 1 gives 130 -
        // 260 = -130. The box has no size, so what is put in it is placed around that point.
        corner.Add<Box>(b => (b.AnchorMin, b.AnchorMax, b.Anchored, b.Size) = (new(side, 0), new(side, 0), new(130 - 260 * side, 130), default));
        return corner;
    }

    SceneObject Show(string name, Mesh mesh, Vector3 place, string color, float ink = 2.5f)
    {
        var thing = Put(name);
        thing.Position = place;
        thing.Add<Model>(m => (m.Mesh, m.Material) = (mesh, new() { Color = Color.Of(color), Ink = ink, Gloss = 0, Rim = 0.2f }));
        return thing;
    }
}
