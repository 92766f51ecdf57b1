using System.Diagnostics.CodeAnalysis;
using Game.Audio;
using Game.Characters.Friends;
using Game.Effects;
using Game.Input.Positions;
using Game.Play;
using Game.Script;
using static Game.Script.CharacterGameCommand;

namespace Game.Tests.Play;

/// <summary>The smallest possible game, with everything that <see cref="GameScene"/> adds to it.</summary>
public sealed class GameSceneTests : GameTest
{
    sealed class Rules : GameBaseController
    {
        public int Ends { get; private set; }
        public int Ended { get; set; }
        public string Heard { get; private set; } = "";

        public override void Init()
        {
            base.Init();
            SendCommand(StartGame);
        }

        protected override bool Answered(CharacterGameCommand command, string? param)
        {
            Heard = $"{command}";
            if (command == StartGame) Ends++;
            return false;
        }

        public override int CountCurrentStars() => ++Ended;
        public override GameOutputParametersBase GetOutputParameters() => Record;
        public GameOutputParametersBase Record { get; } = new();
        public void End() => ExitBlock(true);
        public void PointAt(Vector3 place) => ShowHand(place);
    }

    sealed class Sentence : GameScene
    {
        public static int Begun { get; set; }

        public override IReadOnlyList<string> MediaFolders => ["Showrooms/HideAndSeek", "Shared", "Sounds", "Sets"];
        protected override EnvironmentEnum Place => EnvironmentEnum.None;
        protected override string Help => "HideAndSeek.hint";
        protected override GameBaseController PutGame(SceneObject game)
        {
            Board("Board", 3.7f);
            // He is a piece of the game and not on the blackboard.
            var piece = Cast.Red.Create();
            (piece.Position, piece.Angles) = (Spot(0.7f), new(0, 180, 0));
            return game.Add<Rules>();
        }

        protected override void Write(CommandGraph table, Role host) => table
            .On(StartGame, () => [Act.Call(() => Begun++), host.Say("HideAndSeek.start")]).On(StartGame2, () => [host.Say("HideAndSeek.start")]).IsTheGame(StartGame2)
            .On(WrongReaction, () => [host.Say("HideAndSeek.wrong.1")]);
    }

    /// <summary>The camera travels over a row of gates, and the host stays at the side of the picture.</summary>
    sealed class Journey : GameScene
    {
        public override IReadOnlyList<string> MediaFolders => ["Shared", "Sounds", "Sets"];

        protected override GameBaseController PutGame(SceneObject game)
        {
            PutOwnCamera(c => (c.Flat, c.FlatHeight) = (true, 10.8f));
            var gate = Put("Gate");
            gate.Position = Elsewhere + new Vector3(30, 0, 0);
            gate.Add<BoxShape>(b => b.Size = new(3, 3, 0.1f));
            gate.Add<InteractableObject>();
            return game.Add<Rules>();
        }
    }

    sealed class Runner : GameScene
    {
        public override IReadOnlyList<string> MediaFolders => ["Shared", "Sounds", "Sets"];
        protected override bool HostPlays => true;
        protected override GameBaseController PutGame(SceneObject game) => game.Add<Rules>();
    }

    Rules game;
    CharacterBehaviorController host;

    public GameSceneTests()
    {
        Sentence.Begun = 0;
        Scenes.List("Sentence", () => new Sentence());
        Scenes.List("Journey", () => new Journey());
        Scenes.List("Runner", () => new Runner());
        Open("Sentence");
    }

    [MemberNotNull(nameof(game), nameof(host))]
    void Open(string scene)
    {
        // The scene before contained the services, so it must be gone first.
        foreach (var old in Scenes.Opened) Scenes.Close(old.Name);
        Steps(3);
        var loading = Scenes.Open(scene);
        while (!loading.Done) World.Step();
        Steps(20);
        game = Scenes.Opened[0].Find("Game")!.Get<Rules>()!;
        host = game.Host!;
    }

    Spot Belly => Spot.Of(() => Camera.Main!.ToScreen(host.Object.Position + new Vector3(0, 0.35f, 0)));

    [Fact]
    public void Who_pokes_or_carries_off_the_host_in_mid_sentence_hears_all_of_it_again_every_time()
    {
        var home = host.Object.Position;
        Assert.Equal((1, 0), (Sentence.Begun, game.Ends));
        Hands.Script.Tap(Belly);
        Until(() => Sentence.Begun >= 2, 10);
        Steps(20);
        Assert.Equal((2, 0), (Sentence.Begun, game.Ends));
        Hands.Script.Drag(Belly, Spot.Of(1100, 700));
        Until(() => Sentence.Begun >= 3, 15);
        Assert.Equal((3, 0), (Sentence.Begun, game.Ends));
        Assert.InRange(Vector3.Distance(host.Object.Position, home), 0, 0.2f);
        Steps(60 * 5);
        Assert.Equal((3, 1, "Idle"), (Sentence.Begun, game.Ends, game.currentCommand));
        Assert.Equal(1, game.heroClicks);
    }

    [Theory, InlineData(0, "IdleBreak"), InlineData(4, "IdleScratch")]
    public void A_host_whom_nobody_has_touched_yet_passes_the_time_and_if_he_is_dirty_it_itches(int dirt, string how)
    {
        UserSettings.Instance.DirtStage.Value = dirt;
        Open("Sentence");
        Until(() => host.Object.GetBelow<Animator>()!.State().StartsWith(how, StringComparison.Ordinal));
        Assert.Equal(0, game.heroClicks);
    }

    [Fact]
    public void Who_holds_the_host_when_a_task_comes_hears_it_as_soon_as_he_stands()
    {
        Steps(60 * 5);
        Hands.Script.Drag(Belly, Spot.Of(900, 700), 3);
        Steps(60);
        game.SendCommand(StartGame);
        Steps(60);
        Assert.Equal((1, 1), (Sentence.Begun, game.Ends));
        Until(() => game.Ends >= 2, 15);
        Assert.Equal((2, 2, CharacterStateEnum.Available), (Sentence.Begun, game.Ends, host.State));
    }

    [Fact]
    public void Who_never_lets_go_of_the_host_misses_only_words_and_the_game_gets_all_that_it_needs()
    {
        Steps(60 * 5);
        Hands.Script.Drag(Belly, Spot.Of(900, 700), 30);
        Steps(60);
        game.SendCommand(StartGame);
        Steps(60 * 11);
        Assert.Equal((2, 2, CharacterStateEnum.Unavailable), (Sentence.Begun, game.Ends, host.State));
    }

    [Fact]
    public void A_row_that_is_the_whole_game_waits_for_the_host_as_long_as_it_takes()
    {
        Until(() => game.Ends == 1);
        Hands.Script.Drag(Belly, Spot.Of(900, 700), 20);
        Steps(60);
        game.SendCommand(StartGame2);
        Steps(60 * 18);
        Assert.Equal(("StartGame2", CharacterStateEnum.Unavailable), (game.currentCommand, host.State));
        Until(() => game.Heard == "StartGame2");
        Assert.Equal(CharacterStateEnum.Available, host.State);
    }

    [Fact]
    public void Fingers_reach_what_lies_behind_the_unseen_ground()
    {
        Steps(2);
        var crab = new SceneObject("Crab") { Position = new(0, -0.7f, 3) };
        crab.Add<BallShape>(b => b.Radius = 0.2f);
        crab.Add<InteractableObject>();
        var seen = Camera.Main!.ToScreen(crab.Position);
        Assert.InRange(seen.Y, 0, Screen.Height);
        Assert.Equal((crab, crab), (ServiceLocator.Resolve<MultiTouchService>()!.GetTouchTarget(seen.X, seen.Y)?.Object, Pointers.At(seen)));
    }

    [Fact]
    public void A_game_may_travel_with_a_camera_of_its_own_and_fingers_reach_both_worlds()
    {
        Open("Journey");
        var (gate, traveller) = (Scenes.Opened[0].Find("Gate")!, Scenes.Opened[0].Find("OwnCamera")!.Get<Camera>()!);
        traveller.Object.Position += new Vector3(30, 0, 0);
        var touches = ServiceLocator.Resolve<MultiTouchService>()!;
        var belly = Camera.Main!.ToScreen(host.Object.Position + new Vector3(0, 0.35f, 0));
        Assert.Equal((gate, host.Object), (touches.GetTouchTarget(960, 540)?.Object, touches.GetTouchTarget(belly.X, belly.Y)?.Object));
        Assert.InRange(belly.X, 0, 500);
        Assert.Equal((traveller, Camera.Main), (CameraTransformService.Showing(gate.Position), CameraTransformService.Showing(host.Object.Position)));
    }

    [Fact]
    public void Bedtime_waits_for_the_greeting_and_for_a_new_task_but_not_for_praise_and_ends_the_game()
    {
        ServiceLocator.Resolve<GlobalEventsService>()!.AddGlobalEvent(GlobalEventType.SleepWarningInstant);
        Until(() => game.Ends == 1);
        Assert.False(game.isBeingInterrupted);
        Until(() => game.isBeingInterrupted);
        game.SendCommand(RightReaction);
        game.SendCommand(LongPause);
        Steps(5);
        Assert.Equal(("RightReaction", true, 0), (game.Heard, game.isBeingInterrupted, game.Ended));
        // A new task interrupts the line about bedtime, which he says again afterwards.
        game.SendCommand(SayTask);
        Assert.False(game.isBeingInterrupted);
        Until(() => game.Ended == 1);
    }

    [Fact]
    public void Help_that_comes_every_few_seconds_is_put_into_words_only_now_and_then()
    {
        Until(() => game.Ends == 1);
        var friend = host.Object.Get<CharacterAnimationController>()!;
        var (spoken, last) = (0, friend.LastSpeech);
        for (var i = 0; i < 60 * 60; i++)
        {
            if (i % (60 * 8) == 0) game.SendCommand(SayHelp);
            World.Step();
            if (friend.LastSpeech == last) continue;
            last = friend.LastSpeech;
            spoken++;
        }
        // The game has its answer each time.
        Assert.Equal((3, "SayHelp", "Idle"), (spoken, game.Heard, game.currentCommand));
    }

    [Theory]
    [InlineData(WrongReaction)]         // the game's own line
    [InlineData(ManyWrongReactions)]    // what friends say in any game
    public void Who_errs_all_the_time_hears_nothing_more_than_three_times_a_minute(CharacterGameCommand mistake)
    {
        Until(() => game.Ends == 1);
        var friend = host.Object.Get<CharacterAnimationController>()!;
        var last = friend.LastSpeech;
        List<string> heard = [];
        for (var i = 0; i < 60 * 60; i++)
        {
            if (i % 90 == 0) game.SendCommand(mistake);
            World.Step();
            if (friend.LastSpeech == last) continue;
            last = friend.LastSpeech;
            heard.Add(host.Object.Get<CharacterPivot>()!.AudioSource!.Sound!.Name);
        }
        Assert.InRange(heard.CountBy(static line => line).Max(static line => line.Value), 2, 3);
    }

    [Fact]
    public void The_host_lets_another_friend_finish_before_he_speaks()
    {
        Until(() => game.Ends == 1);
        var red = ServiceLocator.Resolve<CharactersService>()!.GetCharacterByName(CharacterNamesEnum.Red)!.Object;
        _ = new ActionSpeak(red.Get<CharacterAnimationController>(), ServiceLocator.Resolve<AudioService>()!.GetVoiceAudioClip("HideAndSeek.hint"));
        Until(() => Speaks(red));
        game.SendCommand(WrongReaction);
        Until(() => Speaks(host.Object));
        Assert.False(Speaks(red));

        static bool Speaks(SceneObject friend) => friend.Get<CharacterPivot>()!.AudioSource!.Playing;
    }

    [Fact]
    public void While_a_hand_shows_the_way_help_waits_with_its_words()
    {
        Until(() => game.Ends == 1);
        var friend = host.Object.Get<CharacterAnimationController>()!;
        var before = friend.LastSpeech;
        Hint.Show(Spot.Of(100, 100));
        game.SendCommand(SayHelp);
        Steps(170);
        Assert.Same(before, friend.LastSpeech);
        Until(() => friend.LastSpeech != before);
        Hint.Hide();
    }

    [Fact]
    public void Who_says_good_bye_walks_out_of_the_picture()
    {
        Until(() => game.Ends == 1);
        game.SendCommand(FinishGame);
        Until(() => game.Heard == "FinishGame");
        Assert.InRange(Camera.Main!.ToView(host.Object.Position).X, -0.4f, -0.1f);
    }

    [Fact]
    public void A_host_who_plays_himself_greets_once_stays_where_the_game_wants_him_with_what_he_carries_and_is_not_dragged()
    {
        Open("Runner");
        var greetings = 0;
        void Hear(LogLevel level, string text) { if (text.StartsWith("CharacterComplexCommandDayTimeGreeting", StringComparison.Ordinal)) greetings++; }
        Log.Written += Hear;
        try
        {
            var home = host.Object.Position;
            Until(() => game.Ends == 1);
            var letter = new SceneObject("Letter");
            letter.Add<InteractPositionSmallObject>();
            letter.Add<ActiveObjectAnimationController>();
            _ = new ActionTakeItem(host.Object.Get<CharacterAnimationController>()!, letter.Add<ActiveObjectBehaviorController>(), instant: true);
            game.SendCommand(StartGame);
            Until(() => game.Ends == 2);
            Hands.Script.Drag(Belly, Spot.Of(1100, 700));
            Steps(60);
            game.SendCommand(FinishGame);
            Until(() => game.Heard == "FinishGame");
            Assert.Equal((home, CharacterStateEnum.Available, 0), (host.Object.Position, host.State, greetings));
            Assert.True(letter.IsBelow(host.Object));
        }
        finally { Log.Written -= Hear; }
    }

    [Fact]
    public void Friends_who_are_pieces_of_the_game_may_be_touched_and_nobody_begins_anew()
    {
        Hands.Script.Tap(Spot.Of(() => Camera.Main!.ToScreen(Scenes.Opened[0].Find("Red")!.Position + new Vector3(0, 0.35f, 0))));
        Until(() => game.Ends == 1);
        Assert.Equal(1, Sentence.Begun);
    }

    [Theory, InlineData(4 / 3f), InlineData(16 / 9f), InlineData(21 / 9f)]
    public void A_board_is_seen_whole_and_lies_on_the_lower_edge(float shape)
    {
        Screen.Shape(ScreenTurn.Landscape, shape);
        try
        {
            Open("Sentence");
            var board = Scenes.Opened[0].Find("Board")!;
            var (left, right) = (Camera.Main!.ToScreen(board.ToWorld(new(-9.6f, -5.4f, 0))), Camera.Main!.ToScreen(board.ToWorld(new(9.6f, -5.4f, 0))));
            Assert.Equal((0, 0, Screen.Width), (MathF.Round(left.Y), MathF.Round(right.Y), MathF.Round(left.X + right.X)));
            Assert.InRange(left.X, -1, Screen.Width / 2);
        }
        finally { Screen.Shape(ScreenTurn.Landscape); }
    }

    void ShowHand()
    {
        Until(() => game.Ends == 1);
        game.PointAt(host.Object.Position);
        Steps(10);
        Assert.NotEmpty(Hint.Way);
    }

    [Theory, InlineData(RightReaction), InlineData(RightReaction2), InlineData(WrongReaction)]
    public void Who_has_answered_needs_no_hand_any_more(CharacterGameCommand reaction)
    {
        ShowHand();
        game.SendCommand(reaction);
        Steps(10);
        Assert.Empty(Hint.Way);
    }

    [Fact]
    public void When_the_game_ends_the_hand_goes_and_the_time_is_written_down()
    {
        ShowHand();
        game.SendCommand(Complete);
        Steps(60);
        Assert.Empty(Hint.Way);
        var before = game.GetExitParameters()!.time;
        Steps(60);
        game.End();
        Assert.Equal(1, game.Record.time - before, 0.01f);
        Assert.InRange(before, 3, 20);
    }

    [Fact]
    public void Only_the_first_end_of_a_game_counts_and_its_record_stands_in_the_log()
    {
        var log = new List<string>();
        void Hear(LogLevel level, string text) => log.Add(text);
        Log.Written += Hear;
        game.End();
        var record = Json.Write(game.Record);
        game.GenerateParametersAndExit();
        Log.Written -= Hear;
        Assert.Equal(1, game.Ended);
        Assert.Single(log, record);
    }
}
