using Game.Play;
using Game.Script;
using Game.Script.Tasks;
using static Game.Script.CharacterGameCommand;

namespace Game.Tests.Script;

/// <summary>A game that writes down its answers, and a table whose rows take a second.</summary>
public class CommandTests : GameTest
{
    sealed class Rules : GameBaseController
    {
        public readonly List<string> Answers = [];
        public Func<CharacterGameCommand, bool> Reaction = _ => true;
        public void End() => ExitBlock(true);
        public void Ask(params string[] lines) => Wish(lines);

        protected override bool Answered(CharacterGameCommand command, string? param)
        {
            Answers.Add($"{command}");
            return Reaction(command);
        }
    }

    readonly CommandGraph table = new CommandGraph()
        .Pastime(Idle, () => [Act.Wait(1000)])
        .On(StartGame, Second).On(RightReaction, Second).On(WrongReaction, Second).On(SayHelp, Second).On(Complete, Second)
        .On(StartRound, () => [new Failing(), Act.Wait(0.5f)])
        .Needs(RightReaction, Complete);
    readonly Rules game;

    static GraphNode[] Second() => [Act.Wait(1)];

    sealed class Failing : GraphTask { public override void OnExecute() => EndAction(false); }

    public CommandTests()
    {
        new SceneObject("services").Add<UpdateService>();
        game = new SceneObject("game").Add<Rules>();
        Play();
    }

    void Play()
    {
        var graph = new SceneObject("graph");
        graph.Add<Blackboard>(b => b.Set(CommandGraph.CallbackObject, game.Object));
        (game.fsmOwner, game.Table) = (graph.Add<GraphOwner>(o => o.Plan = table.Plan), table);
        game.Init();
    }

    static void Wait(float seconds)
    {
        for (var i = 0; i < seconds * 60; i++) World.Step();
    }

    [Fact]
    public void A_row_answers_also_when_a_step_fails_or_nobody_knows_the_command_a_new_command_replaces_it_and_after_the_end_nobody_speaks()
    {
        foreach (var command in new[] { StartGame, StartRound, PickObject })
        {
            game.SendCommand(command);
            Wait(1.1f);
        }
        game.SendCommand(StartGame);
        Wait(0.5f);
        game.SendCommand(WrongReaction);
        Wait(1.1f);
        game.End();
        game.SendCommand(StartGame);
        Wait(1.1f);
        Assert.Equal(["StartGame", "StartRound", "PickObject", "WrongReaction"], game.Answers);
    }

    [Fact]
    public void What_the_game_needs_is_not_cut_off_nor_begun_anew_help_comes_after_it_and_idling_never_answers()
    {
        game.SendCommand(RightReaction);
        Wait(0.5f);
        game.SendCommand(SayHelp);
        game.SendCommand(SayHelp);
        game.SendCommand(LongPause);
        game.SendCommand(Idle);
        Assert.Equal("RightReaction", game.currentCommand);
        Wait(0.7f);
        Assert.Equal(("RightReaction", "SayHelp"), (game.Answers.Single(), game.currentCommand));
        game.Reaction = _ => false;
        Wait(5);
        Assert.Equal((2, "Idle"), (game.Answers.Count, game.currentCommand));
        game.SendCommand(Complete);
        game.SendCommand(WrongReaction);
        Wait(0.9f);
        // Who taps the end button again doesn't have to wait longer.
        game.SendCommand(Complete);
        Wait(0.2f);
        Assert.Equal("Complete", game.Answers[^1]);
    }

    [Fact]
    public void A_repeated_praise_goes_on_and_only_the_hands_answer()
    {
        var claps = 0;
        table.Meanwhile(WrongReaction, board => claps += board.Get<int>("hands"));
        game.SendCommand(WrongReaction);
        Wait(0.9f);
        game.SendCommand(WrongReaction, "hands", 2);
        Wait(0.2f);
        Assert.Equal((2, 1), (claps, game.Answers.Count));
    }

    [Theory]
    [InlineData("", "find, apple")]
    [InlineData("0 RightReaction", "find, apple")]
    [InlineData("1.5 WrongReaction", "find, apple, find, apple")]
    [InlineData("3 WrongReaction", "find, apple, find, apple")]
    [InlineData("3 SayHelp", "find, apple, find, apple")]
    [InlineData("0.5 RightReaction", "find")]
    [InlineData("3 RightReaction", "find, apple")]
    [InlineData("0.5 Complete", "find")]
    public void What_the_child_shall_do_is_said_to_its_end_and_again_when_he_needs_it(string then, string expected)
    {
        List<string> said = [];
        table.On(StandardRows.SayWish, () => [Act.Call(t => said.Add(t.Board.Get<string>(StandardRows.Wish)!)), Act.Wait(1)]).Needs(StandardRows.SayWish);
        game.fsmOwner!.Object.Destroy();
        Play();
        game.Reaction = _ => false;
        game.SendCommand(Idle);
        game.Ask("find", "apple");
        if (then.Split(' ') is [var seconds, var command])
        {
            Wait(float.Parse(seconds, System.Globalization.CultureInfo.InvariantCulture));
            game.SendCommand(Enum.Parse<CharacterGameCommand>(command));
        }
        Wait(6);
        Assert.Equal((expected, "Idle"), (string.Join(", ", said), game.currentCommand));
    }

    [Fact]
    public void A_new_row_keeps_what_was_said_about_its_command_but_not_what_belongs_to_the_old_steps()
    {
        CharacterTaskSpeak line = new("line");
        table.Often(SayHelp).Needs(SayHelp).Then(SayHelp, StartRound).Meanwhile(SayHelp, static _ => { }).On(SayHelp, () => [line]);
        game.fsmOwner!.Object.Destroy();
        Play();
        game.SendCommand(Idle);
        Wait(0.1f);
        Assert.Equal((LineManner.Remark, true, true, null), (line.Manner, table.IsNeeded("SayHelp"), table.LeadsOn("SayHelp"), table.AgainFor("SayHelp")));
    }

    [Fact]
    public void A_row_can_begin_by_itself_and_lead_on_to_another()
    {
        var over = false;
        table.When(_ => over, Complete).Then(Complete, StartRound);
        game.fsmOwner!.Object.Destroy();
        Play();
        game.SendCommand(Idle);
        Wait(1);
        over = true;
        Wait(2);
        Assert.Equal(["Complete", "StartRound"], game.Answers);
    }
}
