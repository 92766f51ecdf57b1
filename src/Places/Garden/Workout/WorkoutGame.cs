using Game.Characters.Commands.Reactions;
using static Game.Script.CharacterGameCommand;

namespace Places.Garden.Workout;

/// <summary>Exercise at sunrise. Vavo leads, and is the first out of breath. With each jump of the child the sun jumps a little higher.</summary>
public sealed class WorkoutGame : GameScene
{
    /// <summary>So many jumps bring the sun up.</summary>
    const float SunJumps = 20;

    WorkoutGameController rules = null!;
    Trampoline trampoline = null!;
    ShySun sun = null!;

    protected override CharacterNamesEnum Host => CharacterNamesEnum.Vavo;
    protected override float HostAt => 0.2f;
    protected override IReadOnlyList<(CharacterNamesEnum Who, float At)> Guests => [(CharacterNamesEnum.Zimble, 0.55f), (CharacterNamesEnum.Zuri, 0.86f)];

    public override IReadOnlyList<string> MediaFolders => [.. base.MediaFolders, "Garden/Workout"];

    protected override void PutPlace(GameBaseController game)
    {
        sun = Dawn.PutLight(this, Eye);
        var meadow = Put("Meadow");
        Outdoors.Land(meadow);
        foreach (var tree in meadow.Children.Where(thing => thing.Name == "Tree").ToArray())
        {
            // Nobody wears a tree on his head.
            if (Friends.Any(friend => MathF.Abs(Eye.ToView(friend.Position).X - Eye.ToView(tree.Position).X) < 0.06f)) tree.Destroy();
            else tree.Answers(Sounds.Rustle);
        }
        foreach (var tuft in Find("Grass")!.Children.Where(tuft => Vector3.Distance(tuft.Position, trampoline.Object.Position) < 0.75f).ToArray()) tuft.Destroy();
    }

    protected override GameBaseController PutGame(SceneObject game)
    {
        var zimble = Friends[1];
        trampoline = Put("Trampoline").Add<Trampoline>(t => (t.Jumper, t.Object.Position) = (zimble, zimble.Position - new Vector3(0, 0.03f, 0)));
        trampoline.Jumped += () => sun.Courage = MathF.Min(1, sun.Courage + 1 / SunJumps);
        rules = game.Add<WorkoutGameController>();
        TellsBedtime.Put(this, zimble);
        game.Add<DetectActivityService>(d => (d.workoutGameController, d.ScoreCounter) = (rules, Hud.Score(Pictures.Star)));
        return rules;
    }

    protected override void Write(CommandGraph table, Role vavo)
    {
        var (zimble, zuri) = (Role.Of(CharacterNamesEnum.Zimble), Role.Of(CharacterNamesEnum.Zuri));
        table.On(StartGame, () =>
        [
            // A touch lets one exercise begin anew, and not all of them.
            Act.Once(new If(static _ => CharacterComplexCommandDayTimeGreeting.SoundBankId == "GoodMorning", vavo.Say(Voices.Workout_hello, GestureTypeEnum.WavingHand), otherwise: vavo.SayAny("Welcome"))),
            Act.Once(vavo.Say(Voices.Workout_jump, GestureTypeEnum.CallForAction)),
            Act.Once(Act.Call(trampoline.ShowHand), new AtOnce(vavo.Say(Voices.Workout_high), Hops(vavo, 3), Hops(zuri, 3))),
            Act.Once(Act.Call(trampoline.ShowHand), vavo.Say(Voices.Workout_puff, GestureTypeEnum.StrokingBigBelly), zuri.Say(Voices.Workout_begun, GestureTypeEnum.LaughLoud)),
            Act.Once(Act.Call(trampoline.ShowHand), new AtOnce(zuri.Say(Voices.Workout_frog), Hops(zuri, 2))),
            Act.Once(vavo.SitDown(), Role.LetAllFinish(), new AtOnce(vavo.Say(Voices.Workout_sitting), Hops(zuri, 3))),
            Act.Once(Act.Call(trampoline.ShowHand), zimble.Say(Voices.Workout_sun), new AtOnce(zuri.Say(Voices.Workout_last), Hops(zuri, 3))),
            Act.Call(trampoline.HideHand), vavo.StandUp(), Act.Once(rules.PlayEndGameEffect), vavo.Say(Voices.Workout_done, GestureTypeEnum.WavingHand)
        ]).IsTheGame(StartGame);
    }

    static GraphNode Hops(Role who, int times) => new InTurn([.. Enumerable.Range(0, times).Select(_ => who.Once(ActionOnceTypeEnum.FastJumpInPlace))]) { GoesOn = true };
}
