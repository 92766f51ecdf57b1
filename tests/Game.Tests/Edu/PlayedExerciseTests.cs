using Game.Edu.Catalogue;
using Game.Edu.Data;
using Game.Edu.Flow;
using Game.Edu.Layouts;
using Game.Flow.Models;
using Game.Play.Kit;
using Game.Script;
using Places;

namespace Game.Tests.Edu;

/// <summary>A whole exercise runs in its scene.</summary>
public abstract class PlayedExerciseTest : GameTest
{
    protected static EduBaseGameController Open(LevelBlock block)
    {
        SceneList.Fill();
        Director.CurrentBlock = block;
        var loading = Scenes.Open("EduGame");
        while (!loading.Done) World.Step();
        ServiceLocator.Resolve<EduInitializer>()!.AddGameController(block.eduGameModel);
        Steps(120);
        return ServiceLocator.Resolve<EduInjectionService>()!.EduBaseGameController!;
    }

    public override void Dispose()
    {
        GC.SuppressFinalize(this);
        (Director.EduGameSaveGameplay, Director.EduGameReplayMode) = (false, false);
        base.Dispose();
    }
}

public sealed class LineExerciseTests : PlayedExerciseTest
{
    /// <param name="strokes">The first thing of a stroke is where the finger comes down, the others are those that the line reaches. Right ones are numbered as they lie; x is a wrong one.</param>
    [Theory]
    [InlineData("01234", 4, 0, false)]
    [InlineData("012 234", 4, 0, false)]
    [InlineData("234 210", 4, 0, false)]
    [InlineData("01 34 123", 4, 0, false)]
    [InlineData("01 34 1234", 4, 0, false)]
    [InlineData("0 2 4", 0, 0, false)]
    [InlineData("012 12", 2, 1, false)]
    [InlineData("01x2 x", 2, 2, false)]
    [InlineData("0x x 0x 01", 0, 3, true)]
    public void All_right_things_are_joined_in_any_number_of_strokes(string strokes, int joined, int fails, bool lost)
    {
        var block = LocalBlocks.Load("stars")!;
        var star = Json.Write(block.eduGameModel!.Rounds<EduLineCorrectRoundData>()[0].items[0]);
        var round = new EduLineCorrectRoundData { items = [.. Enumerable.Range(0, 6).Select(_ => Json.Read<EduGameElement>(star)!)] };
        round.items[2].balance = null;
        block.eduGameModel.rounds = [round];
        var rules = (EduLineCorrectGameController)Open(block);
        var done = 0;
        rules.OnUpdateRoundProgress += progress => done = progress;
        var things = ((EduLineCorrectRoundData)rules.CurrentRound!).items.OrderBy(thing => thing.tmpParams.index).ToList();
        foreach (var stroke in strokes.Split(' '))
        {
            var way = stroke.Select(thing => things[thing == 'x' ? 5 : thing - '0']).ToList();
            rules.OnStartDrawHandler(way[0]);
            foreach (var thing in way.Skip(1)) rules.OnLineItemHandler(thing);
            rules.OnEndDrawHandler();
        }
        Assert.Equal((joined, fails, joined == 4), (done, rules.LastAnswer?.tmpParams.wrongAnswers ?? 0, rules.RoundIsDone));
        // Too many mistakes end it, as soon as the host has spoken.
        Steps(60 * 9);
        Assert.Equal(lost, rules.gameOver);
    }

    /// <summary>With ten right things there is no row without short cuts, but one line can still join them all.</summary>
    [Theory]
    [InlineData(2, 0)]
    [InlineData(5, 0)]
    [InlineData(5, 5)]
    [InlineData(10, 0)]
    public void The_right_things_lie_in_a_row_of_neighbours(int right, int wrong)
    {
        EduLayouts.ListAll();
        var board = Template.Named(EduResourceLoader.GetLayoutKey("DrawLine.DrawLine"))!.Create().Get<EduLineAllCorrectTargetsLayout>()!;
        for (var i = 0; i < 30; i++)
        {
            var things = Enumerable.Range(0, right + wrong).Select(n => new EduGameElement { view = new(), balance = new() { isCorrectAnswer = n >= wrong } }).ToList();
            board.InitRound(things, new Dictionary<string, Template>());
            var row = things.Where(thing => thing.balance!.isCorrectAnswer).OrderBy(thing => thing.tmpParams.index).Select(thing => board.GameElementsInverted[thing].Get<EduGamesGraphPoint>()!).ToList();
            Assert.Equal(right, row.Distinct().Count());
            Assert.All(row.Zip(row.Skip(1)), pair => Assert.Contains(pair.Second, pair.First.neightbors));
        }
    }

    [Fact]
    public void A_larger_thing_can_be_touched_as_far_as_it_reaches()
    {
        EduLayouts.ListAll();
        var board = Template.Named(EduResourceLoader.GetLayoutKey("DrawLine.DrawLine"))!.Create().Get<EduLineAllCorrectTargetsLayout>()!;
        foreach (var scale in new[] { 1.5f, 0.5f, 1 })
        {
            board.InitRound([new() { view = new() { scale = scale }, balance = new() { isCorrectAnswer = true } }], new Dictionary<string, Template>());
            Assert.Equal(2.2f * scale, board.GameElements.Keys.Single().Get<BoxShape>()!.Size.X, 0.001f);
        }
    }
}

public sealed class PraiseTests : PlayedExerciseTest
{
    [Fact]
    public void Who_is_touched_in_the_middle_of_his_last_praise_does_not_begin_it_anew_behind_the_result()
    {
        var rules = Open(LocalBlocks.Load("amount1to3.educational.1")!);
        var zimble = Scenes.Opened[0].Find("Zimble")!.Get<CharacterAnimationController>()!;
        var host = rules.Object.Get<EduFsmController>()!;
        host.SendCommand(CharacterGameCommand.FinishGame, null);
        Until(zimble.HasActiveAction<ActionSpeak>, 2);
        Hands.Script.Tap(zimble.Object);
        Steps(10);
        // The exercise doesn't wait for him for ever.
        rules.ExitGame();
        Steps(2);
        Assert.False(host.fsmOwner!.Running);
    }
}

public sealed class RoundWindowTests : PlayedExerciseTest
{
    [Fact]
    public void Rays_photo_stars_and_button_are_seen_after_each_round_and_then_go()
    {
        Open(LocalBlocks.Load("sameDifferent.check")!);
        var window = ServiceLocator.Resolve<EduInjectionService>()!.RoundCompleteWindow!;
        for (var round = 0; round < 2; round++)
        {
            var gone = false;
            window.Show(() => gone = true);
            Steps(60 * 5);
            Assert.All(window.back.AllBelow<Image>(sleeping: true), part => Assert.True(part.Object is { ActiveInTree: true, WorldScale.X: > 0.5f }, part.Object.Name));
            Until(() => gone, 8);
            Assert.False(window.back.Active);
        }
    }
}

public sealed class HerdTests : PlayedExerciseTest
{
    [Fact]
    public void One_herd_after_the_other_hops_while_the_host_asks()
    {
        EduGameMockDataBuilder.InitMockData();
        var rules = (EduTapCorrectGameController)Open(LocalBlocks.Load("amount1to3.check")!);
        Steps(60 * 4);
        rules.OnClickHandler(rules.GetHintTargets()[0]);
        var (herds, hopped) = (rules.Object.GetBelow<EduLayoutBase>()!.Items, new List<SceneObject>());
        for (var i = 0; i < 60 * 10; i++, Steps(1)) hopped.AddRange(herds.Where(herd => herd.Matrix.Translation.Y > herd.Position.Y + 0.01f && !hopped.Contains(herd)));
        Assert.Equal(herds, hopped);
    }
}

public sealed class ReplayTests : PlayedExerciseTest
{
    static Spot On(SceneObject thing) => Spot.Of(() => Camera.Main!.ToScreen(thing.Position));

    static SceneObject ThingOf(EduLayoutBase board, string id) => board.GameElements.First(pair => pair.Value.view?.contentId == id).Key;

    [Fact]
    public void What_a_child_has_given_the_crocodile_is_seen_again()
    {
        EduGameMockDataBuilder.InitMockData();
        Director.EduGameSaveGameplay = true;
        var board = Open(LocalBlocks.Load("amount1to5.educational.1")!).Object.GetBelow<EduDragLayout>()!;
        Steps(300);
        var panel = ServiceLocator.Resolve<EduItemsPanelView>()!;
        string[] given = ["Toys/Clock", "Food/Pizza", "Toys/Backetball"];
        foreach (var id in given)
        {
            var thing = ThingOf(board, id);
            for (; !panel.ItemIsVisible(thing); Steps(60)) panel.MoveDown();
            Hands.Script.Drag(On(thing), On(board.containers[0]), 1);
            Steps(60 * 6);
        }
        ServiceLocator.Resolve<EduInjectionService>()!.EduGameplaySaver.SaveLogs();
        Scenes.Close("EduGame");
        Steps(5);

        (Director.EduGameSaveGameplay, Director.EduGameReplayMode) = (false, true);
        var rules = (EduDragToCountReplayController)Open(LocalBlocks.Load("amount1to5.educational.1")!);
        board = rules.Object.GetBelow<EduDragLayout>()!;
        var met = new List<string>();
        for (var i = 0; i < 60 * 60; i++)
        {
            Steps(1);
            foreach (var id in given)
                if (board.GameElements.Count > 0 && !met.Contains(id) && Vector3.Distance(ThingOf(board, id).Position, board.containers[0].Position) < board.Object.WorldScale.X * 2) met.Add(id);
        }
        // Food that he takes out of the hand has no drop of its own: it goes where the next thing was dropped.
        Assert.Equal(given, met);
    }

    /// <summary>In each of two rounds one card is refused first.</summary>
    [Fact]
    public void Each_board_looks_as_it_did_when_the_child_had_it()
    {
        EduGameMockDataBuilder.InitMockData();
        Director.EduGameSaveGameplay = true;
        var rules = (EduDragToCountGameController)Open(LocalBlocks.Load("numbers1to5.educational.1")!);
        var board = rules.Object.GetBelow<EduDragLayout>()!;
        var played = Looks(rules, board);
        for (var round = 0; round < 2; round++)
            for (var answers = 0; answers < 5; answers++)
            {
                while (rules.GetHintTargets() is not { Count: > 0 }) Steps(1);
                Steps(60 * 5);
                var (item, home) = rules.GetHintTargets()![0];
                var (thing, place) = (board.GameElementsInverted[item], board.GameElementsInverted[home]);
                if (answers == 0) Hands.Script.Drag(On(thing), On(board.containers.First(other => other != place)), 0.5f);
                Steps(60 * 5);
                Hands.Script.Drag(On(thing), On(place), 0.5f);
                Steps(60 * 5);
            }
        ServiceLocator.Resolve<EduInjectionService>()!.EduGameplaySaver.SaveLogs();
        Scenes.Close("EduGame");
        Steps(5);

        (Director.EduGameSaveGameplay, Director.EduGameReplayMode) = (false, true);
        var replay = Open(LocalBlocks.Load("numbers1to5.educational.1")!);
        var seen = Looks(replay, replay.Object.GetBelow<EduDragLayout>()!);
        Steps(60 * 200);
        Assert.Equal(string.Join("\n\n", played), string.Join("\n\n", seen));
    }

    /// <summary>The board, a while after a thing was dropped.</summary>
    static List<string> Looks(EduBaseGameController rules, EduLayoutBase board)
    {
        var looks = new List<string>();
        rules.OnEndDragReaction += () => board.After(3, () => looks.Add(Look(board)));
        return looks;
    }

    /// <summary>What is on the board, and where.</summary>
    static string Look(EduLayoutBase board) => string.Join('\n', board.GameElements
        .Select(pair => $"{pair.Value.view?.contentId} {pair.Key.Position.X:0.0} {pair.Key.Position.Y:0.0} {pair.Key.AllBelow<Sprite>().Count()}").Order(StringComparer.Ordinal));
}

public sealed class WrongFirstTests : PlayedExerciseTest
{
    [Theory]
    [InlineData("sameDifferent"), InlineData("amount1to3"), InlineData("amount1to5"), InlineData("numbers1to5"), InlineData("amount6to10"), InlineData("numbers6to10")]
    public void Hands_that_try_all_that_is_wrong_first_lose_both_tests_and_go_on(string series)
    {
        EduGameMockDataBuilder.InitMockData();
        foreach (var test in new[] { "check", "control" })
        {
            var rules = Open(LocalBlocks.Load($"{series}.{test}")!);
            var board = rules.Object.GetBelow<EduLayoutBase>()!;
            Spot On(EduGameElement thing) => Spot.Of(() => Camera.Main!.ToScreen(board.GameElements.First(pair => pair.Value == thing).Key.Position));
            Steps(60 * 8);
            for (var tries = 0; tries < 40 && !rules.gameOver; tries++)
            {
                if (rules is EduTapCorrectGameController taps)
                {
                    for (var i = 0; i < 900 && ((EduTapCorrectRoundData)taps.CurrentRound!).items.Exists(thing => !board.GameElements.ContainsValue(thing)); i++) Steps(1); // a round is being laid out
                    Steps(60);
                    var right = taps.GetHintTargets();
                    var things = ((EduTapCorrectRoundData)taps.CurrentRound!).items;
                    foreach (var thing in things.Where(thing => thing.balance is not { isCorrectAnswer: true }).Concat(right).ToArray())
                    {
                        if (rules.gameOver || rules.CurrentRound is not EduTapCorrectRoundData now || now.items != things) break;
                        Hands.Script.Tap(On(thing));
                        Steps(60 * (right.Contains(thing) ? 12 : 5));
                    }
                }
                else if (rules is EduDragToCountGameController drags && drags.GetHintTargets() is [var (item, home), ..])
                {
                    var round = (EduDragToCountRoundData)drags.CurrentRound!;
                    var others = (round.containers is { Count: > 0 } homes ? homes : round.items!).Where(other => other != item && other.balance?.pairKey != item.balance?.pairKey).Take(1);
                    var strangers = round.items!.Where(other => other != item && other.balance?.pairKey != home.balance?.pairKey).Take(2);
                    foreach (var (thing, place) in others.Select(other => (item, other)).Concat(strangers.Select(other => (other, home))).Append((item, home)).ToArray())
                    {
                        if (rules.gameOver || rules.CurrentRound != round) break;
                        Hands.Script.Drag(On(thing), On(place), 0.5f);
                        Steps(60 * 6);
                    }
                }
                else Steps(60);
            }
            Assert.True(rules.gameOver, $"{test}: {string.Join(", ", rules.outputparameters.roundLogs.Select(log => $"{log.roundIndex} {log.failsCount} {log.correctAnswerCount} {log.success}"))}");
            Assert.False(rules.outputparameters.success);
            Scenes.Close("EduGame");
            Steps(5);
        }
    }
}

public sealed class PictureTests : PlayedExerciseTest
{
    static EduBaseGameController Begin(string name)
    {
        EduGameMockDataBuilder.InitMockData();
        var rules = Open(LocalBlocks.Load(name)!);
        Steps(60 * 4);
        return rules;
    }

    /// <summary>All exercises stand on a few boards. These are the wide ones.</summary>
    [Theory]
    [InlineData("amount1to5.control"), InlineData("amount1to5.educational.2"), InlineData("amount1to5.check"), InlineData("numbers1to5.educational.2"), InlineData("numbers1to5.check")]
    public void On_a_narrow_screen_too_nothing_touches_the_edge(string name)
    {
        Screen.Shape(ScreenTurn.Landscape, 4 / 3f);
        var board = Begin(name).Object.GetBelow<EduLayoutBase>()!;
        foreach (var picture in board.Items.SelectMany(slot => slot.AllBelow<Sprite>()).Where(picture => picture.Tint.A > 0))
            foreach (var corner in new[] { picture.Bounds.Min, picture.Bounds.Max })
                Assert.InRange(Camera.Main!.ToScreen(corner).X / Screen.Width, 0, 0.985f);
    }

    [Theory]
    [InlineData("sameDifferent.check")]
    [InlineData("sameDifferent.educational.1")]
    public void Twins_that_have_met_vanish_only_outside_the_picture(string name)
    {
        var rules = (EduDragToCountGameController)Begin(name);
        var board = rules.Object.GetBelow<EduLayoutBase>()!;
        var (item, twin) = rules.GetHintTargets()![0];
        var slots = new[] { board.GameElementsInverted[item], board.GameElementsInverted[twin] };
        Hands.Script.Drag(Spot.Of(() => Camera.Main!.ToScreen(slots[0].Position)), Spot.Of(() => Camera.Main!.ToScreen(slots[1].Position)), 0.5f);
        var last = new float[2];
        for (var i = 0; i < 60 * 6; i++)
        {
            for (var n = 0; n < slots.Length; n++) if (slots[n].Active) last[n] = Camera.Main!.ToScreen(slots[n].Position).X;
            Steps(1);
        }
        Assert.All(slots, slot => Assert.False(slot.Active));
        Assert.All(last, x => Assert.True(x > Screen.Width, $"at {x}"));
    }

    public override void Dispose()
    {
        Screen.Shape(ScreenTurn.Landscape);
        base.Dispose();
    }
}
