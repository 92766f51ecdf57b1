using Places.Games.Learning.CubesGame;

namespace Game.Tests.Games.Learning;

/// <summary>The rules of the caterpillars.</summary>
public sealed class CubesGameTests : BlockGameTest
{
    readonly AdditionGameController game;
    readonly AdditionGameOutputParameters record;

    public CubesGameTests()
    {
        game = Begin<AdditionGameController>("Math.CubesGame");
        record = (AdditionGameOutputParameters)game.GetOutputParameters();
    }

    IEnumerable<AdditionGameCubeNumber> Bars => game.TasksParent.AllBelow<AdditionGameCubeNumber>().Where(bar => bar.Object.Active);

    void Drag(AdditionGameCubeNumber bar, Vector3 to)
    {
        Hands.Script.Drag(bar.Object, to, 0.3f);
        Steps(70);
    }

    /// <summary>Waits until a task can be solved.</summary>
    void WaitForTask()
    {
        Until(() => game.Wanted.Way is not null, 40);
        Steps(60);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void The_caterpillar_that_is_as_long_as_the_answer_stays(int mode)
    {
        // There is only one task up to 3, and it comes again and again.
        game.InitData(Json.Parse($$"""{ "gameMode": {{mode}}, "maxNumber": 3, "rounds": 3 }""") as Dictionary<string, object?>);
        WaitForTask();
        Assert.Equal((1, 3, 0), (game.currentRound, record.rounds.Length, record.rounds[0].userWrongCount));
        var answer = record.rounds[1].number;
        Assert.Equal(mode == 0 ? 2 : 1, answer);

        var place = game.TasksParent.ToWorld(game.GetAnswerPosition());
        var (wrong, right) = (Bars.Last(bar => bar.Number == 3), Bars.Last(bar => bar.Number == answer));
        var (wrongHome, rightHome) = (wrong.Object.LocalPosition, right.Object.LocalPosition);
        Drag(wrong, place);
        Drag(right, right.Object.Position + new Vector3(300, -60, 0));
        Assert.Equal((wrongHome, rightHome, 1), (wrong.Object.LocalPosition, right.Object.LocalPosition, record.rounds[1].userWrongCount));

        Drag(right, place);
        Assert.Equal(game.GetAnswerPosition(), right.Object.LocalPosition);
        Drag(wrong, place);
        Assert.Equal((wrongHome, 1), (wrong.Object.LocalPosition, record.rounds[1].userWrongCount));
        WaitForTask();
        Assert.Equal(2, game.currentRound);
    }

    [Fact]
    public void Who_drops_one_caterpillar_after_the_other_beside_the_place_is_shown_the_right_one()
    {
        WaitForTask();
        for (var i = 0; i < 20 && Hint.Way.Count == 0; i++)
        {
            var bar = Bars.Last(bar => bar.Number == 5);
            Drag(bar, bar.Object.Position + new Vector3(300, -60, 0));
            Steps(120);
        }
        Assert.Equal(2, Hint.Way.Count);
        // It leaves when he follows it.
        Hands.Script.Drag(Hint.Way[0], Hint.Way[1], 0.5f);
        Steps(10);
        Assert.Empty(Hint.Way);
    }

    [Fact]
    public void Vavo_holds_his_breath_until_a_little_slips_out()
    {
        var breath = game.Host!.Object.Get<HeldBreath>()!;
        var body = breath.Object.GetBelow<SkinnedModel>()!;
        var slips = 0;
        breath.Slipped += () => slips++;
        WaitForTask();
        Steps(60 * 12);
        Assert.Equal((1, true), (slips, body[body.Shape("Cheeks")] > 50));
        breath.LetGo();
        Steps(90);
        Assert.Equal((0f, 0f), (body[body.Shape("Cheeks")], body[body.Shape("Belly")]));
    }
}
