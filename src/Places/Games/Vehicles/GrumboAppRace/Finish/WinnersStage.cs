using Places.Games.Vehicles.GrumboAppRace.Pickups;

namespace Places.Games.Vehicles.GrumboAppRace.Finish;

/// <summary>
/// A round stage before turning rays, on which the four friends dance. When it is switched on, the rays cover the race from the middle outwards, and the stage
/// comes up with the friends on it.
/// </summary>
public sealed class WinnersStage : Component
{
    const float Opening = 0.4f, Rising = 0.7f, Radius = 16;
    const int Rays = 18;

    SceneObject rays = null!;

    /// <summary>The friends' camera, off during the race.</summary>
    public Camera Eye { get; set; } = null!;
    public Camera Race { get; set; } = null!;
    public IReadOnlyList<SceneObject> Friends { get; set; } = [];
    public List<SceneObject> FireWorks { get; } = [];

    /// <param name="board">A flat world behind the friends, 10.8 units high.</param>
    public static WinnersStage Put(SceneObject board, Camera eye, Camera race, IReadOnlyList<SceneObject> friends)
    {
        board.Active = false;
        var stage = board.Add<WinnersStage>(s => (s.Eye, s.Race, s.Friends) = (eye, race, friends));
        stage.rays = new SceneObject("Rays", board) { LocalPosition = new(0, -1, 0.5f) };
        stage.rays.Add<FlatMesh>(Sunburst);
        board.AddSprite(Pictures.WinnersStage, 0, -3.9f, -10);
        foreach (var (x, y, color) in new[] { (-6.2f, 2.3f, "#FFE14D"), (6.4f, 2.5f, "#8FF4FF"), (0, 3, "#B9FF8A") })
        {
            var firework = new SceneObject("Firework", board) { LocalPosition = new(x, y, 0), Active = false };
            firework.Add<ParticleSource>(p => { Pickup.StarCrown(p, Color.Of(color)); p.Order = -5; });
            stage.FireWorks.Add(firework);
        }
        return stage;
    }

    static void Sunburst(FlatMesh mesh)
    {
        mesh.Order = -20;
        mesh.Places = [.. Enumerable.Range(0, Rays * 2).SelectMany(i => new[] { default, Edge(i), Edge(i + 1) })];
        mesh.Triangles = [.. Enumerable.Range(0, Rays * 6)];
        static Vector3 Edge(int i) => new(MathF.Cos(MathF.PI * i / Rays) * Radius, MathF.Sin(MathF.PI * i / Rays) * Radius, 0);
    }

    public override void OnEnabled()
    {
        // From now on the friends are what the game is about: they look at the child through this camera.
        (Eye.Enabled, Race.Minor) = (true, true);
        foreach (var friend in Friends) friend.Active = true;
        // The camera sinks from one picture above, because everything else stands where it is.
        var rise = Object.Up * (10.8f * Object.LocalScale.Y);
        Eye.Object.Position += rise;
        Eye.Object.MoveBy(-rise, Rising).Ease(Ease.BackOut);
        var (light, dark) = Sky.Over(Object.Scene).Stars > 0 ? (Color.Of("#9A7BF2"), Color.Of("#7350D6")) : (Color.Of("#FF9CC6"), Color.Of("#F2679F"));
        rays.Get<FlatMesh>()!.Colors = [.. Enumerable.Range(0, Rays * 2).SelectMany(i => Enumerable.Repeat(i % 2 == 0 ? light : dark, 3))];
        rays.LocalScale = new(0.01f);
        rays.ScaleTo(1, Opening).Ease(Ease.SineIn);
        rays.TurnBy(new(0, 0, 360), 40).Ease(Ease.Linear).Loop();
    }
}
