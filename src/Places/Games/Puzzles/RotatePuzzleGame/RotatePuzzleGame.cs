using Places.Games.Puzzles.Shared;
using static Game.Script.CharacterGameCommand;

namespace Places.Games.Puzzles.RotatePuzzleGame;

/// <summary>Inside a tower clock shortly before noon. It stands still until the parts of its picture are turned upright.</summary>
public sealed class RotatePuzzleGame : RoomScene
{
    /// <summary>The picture's units from the lower to the upper edge of the screen.</summary>
    const float High = 2.42f;
    /// <summary>The middle of the picture, as seen from the right edge, but not too far from the host.</summary>
    const float FromEdge = 1.56f, Farthest = 0.68f;

    CuckooHouse house = null!;

    protected override CharacterNamesEnum Host => CharacterNamesEnum.Zimble;
    protected override string Task => Voices.RotatePuzzleGame_task;
    protected override string Help => Voices.RotatePuzzleGame_help;

    protected override GameBaseController PutGame(SceneObject game)
    {
        const float scale = 10.8f / High;
        var x = MathF.Min(High / 2 * Screen.Width / Screen.Height - FromEdge, Farthest);
        var clock = new SceneObject("Clock", PutFront()) { LocalScale = new(scale), LocalPosition = new(x * scale, 0, 0) };
        var wheels = new SceneObject("Wheels", clock);
        var clockwork = wheels.Add<Clockwork>();
        // They look out from behind the frame.
        foreach (var (at, size, gear) in new[] { (new Vector2(-0.82f, -0.86f), 0.3f, 1f), (new(-0.36f, -1.06f), 0.2f, -1.5f), (new(0.72f, -0.98f), 0.26f, 1.15f), (new(-0.86f, 0.78f), 0.22f, -1.3f), (new(0.8f, 0.86f), 0.2f, 1.5f) })
        {
            var wheel = wheels.AddSprite(Pictures.ClockCog, at.X, at.Y, order: 0).Object;
            wheel.LocalScale = new(size);
            clockwork.Add(wheel, gear);
        }
        ClockTower.Put(this, Room, Elsewhere, clockwork);
        clock.AddSprite(Pictures.ClockPlate, 0, 0, order: 1).Object.LocalScale = new(0.2f);
        house = new SceneObject("House", clock) { LocalPosition = new(1.24f, -0.42f, 0) }.Add<CuckooHouse>();
        return game.Add<RotatePuzzleGameController>(g =>
        {
            g.album = game.Add<Album>(a => a.Square = true);
            g.PutFrame(new("Parts", clock) { LocalPosition = new(-0.8f, -0.8f, 0) }, Pictures.ClockFrame);
            (g.clockwork, g.hintTimeout) = (clockwork, 8);
            (g.RotateSound, g.CorrectSound, g.CompleteSound) = (Media.Find<Sound>(Sounds.Ratchet), Media.Find<Sound>(Sounds.Right), Media.Find<Sound>(Sounds.Win));
        });
    }

    protected override void Write(CommandGraph table, Role zimble) => table
        .On(StartGame, () => [Act.Once(zimble.Say(Voices.RotatePuzzleGame_stopped, GestureTypeEnum.HandsToSides)), zimble.Say(Voices.RotatePuzzleGame_task, GestureTypeEnum.PointFingerLeftFar)])
        .On(StartGame2, () => [zimble.Say(Voices.RotatePuzzleGame_task, GestureTypeEnum.PointFingerLeftFar)])
        .Often(RightReaction)
        .On(FinishGame, () =>
        [
            Act.Once(Act.Wait(1.2f), zimble.Say(Voices.RotatePuzzleGame_noon, GestureTypeEnum.CallForAction)), Act.Once(house.Open), Act.Wait(1.2f), Role.LetAllFinish(),
            Act.Once(() => house.Call(Voices.RotatePuzzleGame_cuckoo)), Act.WaitUntil(() => house.HasCalled), Act.Call(() => house.Bow()), zimble.Say(Voices.RotatePuzzleGame_round, GestureTypeEnum.JoyJumpWithClap)
        ]);
}
