using Game.Characters.Commands.Reactions;
using Game.Script.Tasks;
using Game.Script;
using static Game.Script.CharacterGameCommand;

namespace Game.Play;

/// <summary>What a host does for each command in any game. A game writes its own rows over these.</summary>
public static class StandardRows
{
    /// <summary>The row in which the host says what the child shall do now, and the name of that line on the blackboard.</summary>
    public const string SayWish = "SayWish", Wish = "wish";

    /// <summary>What friends do when the child was right.</summary>
    public static IReadOnlyList<GestureTypeEnum> Joys { get; } = [GestureTypeEnum.JoyJump, GestureTypeEnum.JoyJumpWithClap, GestureTypeEnum.DanceRotate, GestureTypeEnum.WavingHands];

    /// <summary>How a game's story begins. Who plays it once more at once has just heard it.</summary>
    public static GraphNode Story(params GraphNode[] steps) => new If(static _ => !Director.PlaysAgain, new InTurn(steps));

    /// <param name="task">The line that tells the child what to do.</param>
    /// <param name="help">The same for a child who is stuck.</param>
    /// <param name="plays">True when the game itself moves him: then he only speaks, smiles and waves.</param>
    public static CommandGraph Of(Role host, string? task = null, string? help = null, bool plays = false)
    {
        var table = new CommandGraph { Opening = () => new InitSceneTask() }.Pastime(Idle, () => plays ? [new Again(Act.Wait(60))] : [host.LookAt(host.Name), new Again(Act.Wait(60))]);

        // When the row begins anew, or a game has several tries, he has greeted already.
        var greeted = false;
        foreach (var start in new[] { StartGame, StartGameLate, StartGame2, StartGame3, StartGame4 })
            table.On(start, () =>
            [
                new If(_ => !greeted, new AtOnce(host.Gesture(GestureTypeEnum.Hello), host.Greet())), Act.Call(() => greeted = true), .. Line(task)
            ]);
        foreach (var asks in new[] { StartRound, SayTask, SayTask2, SayTaskStartRound, SayTaskContinueRound }) table.Help(asks, () => [UnlessWished(task)]);
        foreach (var helps in new[] { SayHelp, SayHelp2, SayHelp3, SayHelp4, SayHelp5, SayHelp6 }) table.Help(helps, () => [UnlessWished(help ?? task)]);

        table.On(SayWish, () => [host.SayFrom(Wish, GestureTypeEnum.TalkInterrupt1)]);

        foreach (var right in new[] { RightReaction, RightReaction2 })
            table.On(right, () => [host.Gesture(Joy(GestureTypeEnum.JoyJump), waits: false), host.React(ComplexCommandType.CorrectAction)])
                // When the child answers quickly, the praise doesn't start again each time: the host only makes another gesture.
                .Meanwhile(right, board => host.GestureNow(board, Joy(World.Looks.Of(Joys))));
        // Nor does the comfort, when he tries one thing after the other.
        table.On(WrongReaction, () => [host.React(ComplexCommandType.WrongAction)]).Meanwhile(WrongReaction, static _ => { });
        table.On(ManyWrongReactions, () => [host.React(ComplexCommandType.InspireUser)]).Often(WrongReaction, ManyWrongReactions);
        foreach (var pause in new[] { LongPause, LongPause2, LongPauseHint, LongPauseHint2 }) table.On(pause, () => [host.React(ComplexCommandType.NoAction)]);

        // The child has lost, and he is kind about it.
        table.On(CharacterGameCommand.Timeout, () => [new AtOnce(host.SayAnyInTime("GameLost"), host.Gesture(GestureTypeEnum.Hugs))]);
        foreach (var done in new[] { Complete, Complete2 })
            table.On(done, () => [new AtOnce(host.React(ComplexCommandType.GamePass), host.Gesture(Joy(GestureTypeEnum.JoyJumpWithClap)))]);
        foreach (var bye in new[] { FinishGame, FinishGame2 }) table.On(bye, () => [new AtOnce(host.React(ComplexCommandType.GamePass), host.Gesture(GestureTypeEnum.WavingHand)), .. Leave()]);
        // He doesn't wave, because he would drop the thing that he has fetched.
        table.On(PickObject, () => [host.Take("object")]).On(GoHome, () => [host.React(ComplexCommandType.GamePass), .. Leave()]);

        return table.Needs(StartGame, StartGameLate, StartGame2, StartGame3, StartGame4, CharacterGameCommand.Timeout, Complete, Complete2, FinishGame, FinishGame2, GoHome).Needs(SayWish);

        GestureTypeEnum Joy(GestureTypeEnum joy) => plays ? GestureTypeEnum.WavingHands : joy;
        GraphNode[] Leave() => plays ? [] : [host.Leave()];
        // The present wish follows by itself, and tells more than the general task.
        GraphNode UnlessWished(string? line) => new While(new Ask(board => !board.Has(Wish) || board.Get<string?>(Wish) is null), new InTurn(Line(line)));
        GraphNode[] Line(string? line) => line is null ? [] : [host.Say(line, GestureTypeEnum.TalkInterrupt1)];
    }
}
