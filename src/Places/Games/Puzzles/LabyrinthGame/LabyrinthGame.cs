using Game.Effects.Cameras;
using static Game.Script.CharacterGameCommand;

namespace Places.Games.Puzzles.LabyrinthGame;

/// <summary>
/// The palace garden in late sun. Zimble seeks the others among the hedges. They have long settled down there, each behind a gate of his own.
/// </summary>
public sealed class LabyrinthGame : GameScene
{
    const float Lens = 26, Down = 52;
    /// <summary>Beside the hedges, which are as high as two blocks, he must still be seen.</summary>
    const float RunnerSize = 1.8f;

    static readonly LabyrinthGameDifficulty[] Sizes =
    [
        new(1, [new(0, 4, 3)]),
        new(2, [new(0, 5, 5), new(1.6f, 7, 5)]),
        new(3, [new(0, 7, 6), new(1.6f, 9, 6)])
    ];

    protected override bool HostPlays => true;
    public override IReadOnlyList<string> MediaFolders => [.. base.MediaFolders, "Pictures/Nature"];

    protected override void Aim(Camera eye)
    {
        base.Aim(eye);
        (eye.Object.Position, eye.Object.Angles, eye.FieldOfView) = (new(0, 30, -20), new(Down, 0, 0), Lens);
    }

    protected override GameBaseController PutGame(SceneObject game)
    {
        var runner = Friends[0];
        runner.LocalScale = new(RunnerSize);
        var shots = Put("Shots").Add<VirtualCamera>();
        // The frames are counted by the rows of the maze.
        var cameras = Sizes.Select(size => size.MapSizes.Last(map => (float)Screen.Width / Screen.Height > map.screenResolutionCap)).Select(map =>
            shots.Put(map.height switch { 6 => CameraType.LookAtTarget, 5 => CameraType.ZoomInScene, _ => CameraType.ZoomOutScene }, PlaceOver(map.width, map.height), new(Down, 0, 0), Lens).Object).ToList();

        // From above, so that neither hedge nor pot stands before who is found.
        var view = new Vector3(-1.7f, 8.9f, -8);
        var meeting = shots.Put(CameraType.LookAtTarget2, view, new(43, 0, 0), Lens).Object;

        var garden = Put("Maze", new Vector3(0, -1, 0));
        return game.Add<LabyrinthGameController>(g =>
        {
            (g.Character, g.CCamera, g.Cameras, g.DifficultySettings) = (runner.Get<CharacterBehaviorController>()!, shots, cameras, Sizes);
            (g.MeetingCamera, g.MeetingView) = (meeting, view);
            g.Curtain = new SceneObject("Curtain", Eye.Object).Add<HedgeCurtain>(c => c.Eye = Eye);
            g.MazeSpawner = garden.Add<MazeSpawnerHorizontal>(m =>
            {
                (m.FullRandom, m.character) = (true, runner);
                PalaceGarden.Furnish(m);
            });
            g.PathDrawer = Put("Path").Add<LabyrinthPathDrawer>(d => (d.ElementInstance, d.ElementStep) = (Strawberries.Dot, 0.5f));
            g.Dwellers = PalaceGarden.Dwellers(runner);
            (g.WinSound, g.EatSounds) = (Media.Find<Sound>(Sounds.Win), [Media.Find<Sound>(Sounds.Munch_1), Media.Find<Sound>(Sounds.Munch_2), Media.Find<Sound>(Sounds.Munch_3)]);
            g.PathDrawer.Eaten = g.Eat;
            g.timeFromLastActionMax = 8;
        });
    }

    /// <summary>The nearest place from which one sees the whole maze, the entrance at its left and the gate behind it.</summary>
    static Vector3 PlaceOver(int columns, int rows)
    {
        var (sin, cos) = MathF.SinCos(Down * Calc.ToRadians);
        Vector3 ahead = new(0, -sin, cos), up = new(0, cos, sin);
        var high = MathF.Tan(Lens / 2 * Calc.ToRadians);
        var wide = high * Screen.Width / Screen.Height;
        var (half, near, far) = (columns * 1.5f + 2.2f, -0.7f, rows * 3 + 5.8f);
        var middle = new Vector3(0, 0, (near + far) / 2);
        for (var distance = 10f; ; distance += 0.25f)
        {
            var eye = middle - ahead * distance;
            float Height(float z) => Vector3.Dot(new Vector3(0, 0, z) - eye, up) / Vector3.Dot(new Vector3(0, 0, z) - eye, ahead);
            var (low, top) = (Height(near), Height(far));
            // What lies behind looks smaller, so the middle of the picture isn't the middle of the garden.
            middle.Z += (low + top) / 2 * distance / sin * 0.5f;
            if (top - low < 2 * high && half / Vector3.Dot(new Vector3(0, 0, near) - eye, ahead) < wide) return middle - ahead * distance;
        }
    }

    protected override void PutPlace(GameBaseController game) => PalaceGarden.PutGround(this);

    protected override void Write(CommandGraph table, Role zimble) => table
        .On(StartGame, () => [zimble.Say(Voices.Labyrinth_task)])
        .On(StartGame2, () => [zimble.Say(Voices.Labyrinth_keys)])
        .Help(SayHelp, () => [new OneOf(zimble.SayToTheEnd(Voices.Labyrinth_help), zimble.SayToTheEnd(Voices.Labyrinth_task))])
        .Help(SayHelp2, () => [zimble.SayOneOf(Voices.Labyrinth_help_key, Voices.Labyrinth_keys)])
        .On(SayHelp3, () => [zimble.Say(Voices.Labyrinth_more)])
        .On(Complete, () => [Act.Wait(0.4f), Role.LetAllFinish(), zimble.SayFrom(LabyrinthGameController.Found), Act.Wait(0.6f)]);
}
