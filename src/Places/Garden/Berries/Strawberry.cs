using Game.Effects.Switches;
using Game.Input.Positions;

namespace Places.Garden.Berries;

/// <summary>Strawberries as big as a friend's head. One wears the same leaves, but has black dots.</summary>
static class Strawberry
{
    /// <summary>From its tip to its leaves, in metres.</summary>
    public const float Tall = 0.19f;

    static readonly Vector2[] Form = [new(0, 0), new(0.022f, 0.003f), new(0.05f, 0.036f), new(0.08f, 0.088f), new(0.093f, 0.13f), new(0.086f, 0.165f), new(0.055f, 0.187f), new(0, 0.19f)];
    static readonly Mesh Flesh = Forms.Lathe(Form, 32, 80), SmallFlesh = Forms.Lathe(Form, 14, 80), Leaves = MakeLeaves(12), SmallLeaves = MakeLeaves(6);

    static readonly Surface Seeds = new("strawberry", """
        void paint(inout Paint p)
        {
            float row = atLocal.y / 0.034;
            vec2 seed = fract(vec2(atan(atLocal.x, atLocal.z) * 1.432 + mod(floor(row), 2.0) * 0.5, row)) - 0.5;
            p.colour.rgb = mix(p.colour.rgb * mix(1.12, 0.9, smoothstep(0.0, 0.19, atLocal.y)), vec3(1.0, 0.87, 0.45), smoothstep(0.2, 0.13, length(seed * vec2(1.5, 1.0))));
        }
        """);
    static readonly Material Red = new(Seeds) { Color = Color.Of("#F23A4C"), Ink = 4, Gloss = 0.35f, Rim = 0.3f };

    static readonly AnimatorPlan Wobbles = AnimatorPlan.Answers("Berry", new Clip("Activate", 0.7f)
        .Keys(0, 0.1f, "Fruit z0", "Fruit z16 squash.12", "Fruit z-13 squash-.1", "Fruit z9 squash.05", "Fruit z-5", "Fruit z2", "Fruit z0"));

    static Mesh MakeLeaves(int around)
    {
        var leaves = new MeshBuilder();
        for (var i = 0; i < 6; i++)
            leaves.Add(Forms.Ball(0.04f, around), Matrix4x4.CreateScale(0.55f, 0.2f, 1.15f) * Matrix4x4.CreateRotationX(0.3f) * Matrix4x4.CreateTranslation(0, 0, 0.048f) * Matrix4x4.CreateRotationY(i * MathF.Tau / 6));
        leaves.Add(Forms.Cylinder(0.008f, 0.06f, 0.004f, 8), Matrix4x4.CreateTranslation(0, 0.025f, 0));
        return leaves.Done("strawberry leaves", 180);
    }

    /// <summary>Only what is seen. It stands on its tip.</summary>
    /// <param name="simple">For many that are small in the picture.</param>
    public static SceneObject Show(SceneObject under, Vector3 place, float size = 1, bool simple = false)
    {
        var fruit = new SceneObject("Fruit", under) { LocalPosition = place, LocalScale = new(size) };
        fruit.Add<Model>(m => (m.Mesh, m.Material) = (simple ? SmallFlesh : Flesh, Red));
        Cap(fruit, new(0, Tall - 0.004f, 0), simple);
        return fruit;
    }

    public static SceneObject Cap(SceneObject under, Vector3 place, bool simple = false)
    {
        var cap = new SceneObject("Cap", under) { LocalPosition = place };
        cap.Add<Model>(m => (m.Mesh, m.Material) = (simple ? SmallLeaves : Leaves, new() { Color = Color.Of("#58B345"), Ink = 3, Gloss = 0.05f }));
        return cap;
    }

    /// <summary>A berry that can be tapped and picked.</summary>
    /// <param name="fruit">Puts what is seen of it below the given object; it must be named "Fruit".</param>
    public static void Grow(SceneObject berry, Action<SceneObject> fruit, string sound)
    {
        fruit(berry);
        berry.Add<BoxShape>(b => (b.Center, b.Size, b.Trigger) = (new(0, 0.13f, 0), new(0.3f, 0.34f, 0.3f), true));
        berry.Add<Body>(b => b.Kind = BodyKind.Kinematic);
        berry.Add<InteractableObject>();
        berry.Add<InteractPositionBall>(p => p.radius = 0.26f);
        berry.Add<Animator>(a => a.Plan = Wobbles);
        berry.Add<Speaker>(s => s.Sound = Media.Find<Sound>(sound));
        berry.Add<SimpleActivatingObject>();
        berry.Add<Shadow>(s => s.Size = new(0.26f, 0.18f));
    }
}
