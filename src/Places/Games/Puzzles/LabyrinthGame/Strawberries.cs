using Game.Characters.Looks;

namespace Places.Games.Puzzles.LabyrinthGame;

/// <summary>The way that the child draws is dotted with them, and the runner eats those that he reaches.</summary>
static class Strawberries
{
    static readonly Lazy<Mesh> Form = new(MakeBerry);
    static readonly Material Juicy = new() { Name = "Berry", Ink = 3, Glow = 0.2f };

    public static readonly Template Dot = new("Dot", static () =>
    {
        var dot = new SceneObject("Dot");
        Berry(dot, new(0, 0.22f, 0));
        dot.Add<LabyrinthPathPoint>();
        return dot;
    });

    static SceneObject Berry(SceneObject under, Vector3 place)
    {
        var berry = new SceneObject("Berry", under) { LocalPosition = place, LocalAngles = new(38, 0, 12) };
        berry.Add<Model>(m => (m.Mesh, m.Material) = (Form.Value, Juicy));
        return berry;
    }

    static Mesh MakeBerry()
    {
        var clay = new Clay([("Berry", Vector3.Zero)]) { Cell = 0.03f };
        var red = clay.Flesh(Color.Of("#FF4F6D"), 0.06f);
        red.Ball("Berry", new(0, 0.03f, 0), new(0.21f, 0.17f, 0.21f));
        red.Ball("Berry", new(0, -0.14f, 0), new(0.11f, 0.11f, 0.11f));
        clay.Flesh(Color.Of("#58B848"), 0.02f).Crisp.Ball("Berry", new(0, 0.2f, 0), new(0.12f, 0.05f, 0.12f));
        return clay.Bake("strawberry");
    }

    /// <summary>A strawberry that he has reached hops into his mouth.</summary>
    public static void Feed(SceneObject runner, Vector3 from)
    {
        var berry = Berry(runner.Find(Bone.Head)!, default);
        (berry.Position, berry.LocalScale) = (from + new Vector3(0, 0.3f, 0), new(1 / PalaceGarden.FriendSize));
        berry.MoveTo(new(0, 0.08f, 0.2f), 0.16f, local: true).Ease(Ease.SineOut);
        berry.ScaleTo(0.15f, 0.18f).Then(() => berry.Destroy());
    }
}
