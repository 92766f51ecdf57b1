using Game.Characters.Clips;
using Game.Characters.Looks;

namespace Places.Showrooms.Meadow;

/// <summary>A friend who stands on the meadow: he watches the finger, has ideas of his own, and reacts to every touch.</summary>
sealed class MeadowGuest : Component, IPress
{
    static readonly AnimatorPlan Plan = new AnimatorPlan("Meadow")
        .Triggers("Look", "Scratch", "Tail", "Hop", "Wave", "Clap")
        .State("Stand", Idles.Stand)
        .State("Look", Idles.LookAround).Enter("Look").To("Stand")
        .State("Scratch", Idles.Scratch).Enter("Scratch").To("Stand")
        .State("Tail", Idles.TailChase).Enter("Tail").To("Stand")
        .State("Hop", Ways.Hop).Enter("Hop").To("Stand")
        .State("Wave", Greetings.Wave).Enter("Wave").To("Stand")
        .State("Clap", Greetings.Clap).Enter("Clap").To("Stand")
        .Layer("Breath", adds: true)
        .State("Breathe", Idles.Breathe);

    static readonly string[] Answers = ["Wave", "Hop", "Clap"];

    Animator moves = null!;
    Gaze gaze = null!;
    Face face = null!;
    Speaker voice = null!;
    Vector3 seen, pointer;
    float still = 10, patience;
    int touched;

    public override void OnWake()
    {
        moves = Moving.Animate(Object, Plan);
        (gaze, face) = (Object.Get<Gaze>()!, Object.Get<Face>()!);
        voice = Object.Add<Speaker>();
        var high = Object.Find(Bone.Head)!.Position.Y - Object.Position.Y + 0.35f;
        Object.Add<SkinShape>(s => s.Models = [.. Object.AllBelow<Model>()]);
        new SceneObject("Shadow", Object.Find(Bone.Hips)) { LocalPosition = new(0, -Object.Find(Bone.Hips)!.LocalPosition.Y, 0) }
            .Add<Shadow>(s => (s.Size, s.Hills) = (new Vector2(0.27f, 0.2f) * MathF.Max(0.8f, high), Land.Height));
        // A friend who consists mostly of his head would turn his whole body to look up, so he follows things less.
        if (high < 0.8f) gaze.Amount = 0.45f;
        patience = World.Looks.Float(1, 9);
        face.Target = () => seen;
    }

    public void OnPress(Touch touch)
    {
        // He greets at the first touch and does something else at each later one.
        moves.Fire(Answers[touched++ % Answers.Length]);
        voice.PlayOnce(Media.Find<Sound>($"Boing.{World.Looks.Int(1, 4)}"), 0.5f);
        patience = World.Looks.Float(6, 12);
    }

    public void OnRelease(Touch touch) { }

    public override void OnFrame()
    {
        Watch();
        if ((patience -= Clock.Delta) > 0 || moves.State() != "Stand") return;
        patience = World.Looks.Float(7, 14);
        moves.Fire(World.Looks.Of(["Look", "Scratch", Object.Name == nameof(Vavo) ? "Tail" : "Look"]));
    }

    /// <summary>Chooses what he looks at: a finger first of all, then the child before the screen, and now and then a butterfly.</summary>
    void Watch()
    {
        still = (Hands.Pointer - pointer).Length() > 3 || Hands.Held ? 0 : still + Clock.Delta;
        pointer = Hands.Pointer;
        if (Camera.Main is not { } eye) return;
        var goal = still < 2.5f ? eye.ToWorld(pointer with { Z = Object.Position.Z - eye.Object.Position.Z - 1.6f })
            : patience is > 3 and < 5 && Object.Scene.Find("Butterfly") is { } butterfly ? butterfly.Position : eye.Object.Position;
        // When the butterfly is right over his head he looks at a place in front of it, so that his neck doesn't bend too far.
        goal.Z = MathF.Min(goal.Z, Object.Position.Z - 1.6f);
        seen = Calc.SmoothDamp(seen, goal, ref speed, 0.12f, Clock.Delta);
        gaze.Point = seen;
    }
    Vector3 speed;
}
