using Places.Garden.Berries;

namespace Places.Stories.EightStrawberries;

/// <summary>She sits among the strawberries with a cap of leaves on her head. When somebody picks her she walks off, and later comes back with a present.</summary>
public sealed class Ladybird : Component
{
    const float Speed = 0.42f;

    static readonly Mesh Leg = Forms.Capsule(0.011f, 0.09f, 8), Eye = Forms.Ball(0.026f, 14), Pupil = Forms.Ball(0.014f, 10), Dot = Forms.Ball(0.024f, 12);

    readonly List<SceneObject> legs = [];
    SceneObject body = null!, present = null!;
    Vector3 goal;
    float step;

    public bool Walks => Object.Active && Vector3.Distance(Object.Position, goal) > 0.01f;

    /// <summary>From above she looks like a strawberry that stands on its tip.</summary>
    public static SceneObject Disguised(SceneObject under)
    {
        var fruit = new SceneObject("Fruit", under);
        Shell(fruit, new(0, 0.095f, 0), upright: true);
        Strawberry.Cap(fruit, new(0, Strawberry.Tall - 0.004f, 0));
        return fruit;
    }

    static void Shell(SceneObject under, Vector3 middle, bool upright)
    {
        var shell = new SceneObject("Shell", under) { LocalPosition = middle, LocalAngles = new(upright ? 0 : -90, 0, 0) };
        shell.Show("Back", Forms.Ball(0.095f, 28), default, "#F0303F", ink: 4).LocalScale = new(0.97f, 1.05f, 0.95f);
        // On the side that the child sees, and on her back when she walks.
        foreach (var (x, y) in new[] { (-0.045f, 0.04f), (0.045f, 0.045f), (0, -0.002f), (-0.05f, -0.04f), (0.048f, -0.042f) })
        {
            var out_ = MathF.Sqrt(0.0088f - x * x - y * y);
            shell.Show("Dot", Dot, new(x, y, -out_), "#4A1F33", ink: 0).LocalScale = new(1, 1, 0.4f);
        }
    }

    public override void OnWake()
    {
        body = new("Body", Object) { LocalPosition = new(0, 0.09f, 0) };
        Shell(body, default, upright: false);
        var head = new SceneObject("Head", body) { LocalPosition = new(0, 0.012f, 0.1f) };
        head.Show("Skin", Forms.Ball(0.055f, 20), default, "#5A2A40", ink: 3);
        foreach (var side in new[] { -1, 1 })
        {
            head.Show("Eye", Eye, new(side * 0.026f, 0.022f, 0.036f), "#FFFFFF", ink: 2);
            head.Show("Pupil", Pupil, new(side * 0.027f, 0.022f, 0.054f), "#3A1B2C", ink: 0);
            head.Show("Feeler", Forms.Tube([new(side * 0.02f, 0.045f, 0), new(side * 0.045f, 0.1f, 0.02f)], _ => 0.005f, 6), default, "#5A2A40", ink: 1);
            head.Show("Tip", Pupil, new(side * 0.046f, 0.104f, 0.021f), "#F0303F", ink: 1);
            for (var i = 0; i < 3; i++) legs.Add(body.Show("Leg", Leg, new(side * 0.085f, -0.055f, 0.05f - i * 0.05f), "#5A2A40", ink: 1));
        }
        Strawberry.Cap(head, new(0, 0.05f, -0.01f)).LocalScale = new(0.8f);
        present = Strawberry.Show(body, new(0, 0.085f, -0.02f), 0.8f);
        present.Active = false;
        Object.Add<BoxShape>(b => (b.Center, b.Size, b.Trigger) = (new(0, 0.13f, 0), new(0.3f, 0.32f, 0.34f), true));
        Object.Answers(Sounds.Squeak_1);
        Object.Add<Shadow>(s => s.Size = new(0.24f, 0.2f));
        goal = Object.Position;
    }

    public void Stand(Vector3 place)
    {
        (Object.Active, Object.Position, goal) = (true, place, place);
        Object.Angles = new(0, 180, 0);
        Object.Get<Springy>()?.Poke();
    }

    public void Go(Vector3 to) => goal = to with { Y = Object.Position.Y };

    public void Bring(bool something) => present.Active = something;

    public override void OnFrame()
    {
        // When she stands she looks half towards the child.
        var way = Walks ? goal - Object.Position : new(0.5f, 0, -1);
        Object.Turn = Quaternion.Slerp(Object.Turn, Turns.Look(way), 1 - MathF.Exp(-6 * Clock.Delta));
        if (!Walks) return;
        Object.Position = Calc.MoveTowards(Object.Position, goal, Speed * Clock.Delta);
        step += Clock.Delta * 16;
        for (var i = 0; i < legs.Count; i++) legs[i].LocalAngles = new(MathF.Sin(step + i * 2.1f) * 32, 0, 0);
        body.LocalAngles = new(0, 0, MathF.Sin(step * 0.5f) * 5);
    }
}
