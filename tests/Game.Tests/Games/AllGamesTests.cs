using Engine.FlatBodies;
using Game.Audio;
using Game.Flow.Blocks;
using Game.Flow.Models;
using Game.Play;
using Game.Ui;
using Places;
using Stage;

namespace Game.Tests.Games;

/// <summary>
/// Opens every game through its block, as it happens in play. A new game is checked as soon as it has a block file; its own tests are only about its rules.
/// </summary>
public sealed class AllGamesTests : GameTest
{
    static readonly Spot BackButton = Spot.Of(104, 976);

    static IEnumerable<string> Names => Media.Names<string>(LocalBlocks.Folder).Where(name => LocalBlocks.Load(name)?.moduleType == ModuleType.Game);
    public static TheoryData<string> Blocks => [.. Names];
    /// <summary>One block for each game that ends by itself.</summary>
    public static TheoryData<string> Endings => [.. Names.DistinctBy(name => LocalBlocks.Load(name)!.moduleName).Except(Endless)];

    [Theory, MemberData(nameof(Blocks))]
    public void It_begins_without_a_complaint_keeps_a_record_and_the_back_button_leads_home(string name)
    {
        var block = LocalBlocks.Load(name)!;
        List<string> trouble = [];
        trouble.AddRange(Lines(() =>
        {
            if (Begin(name) is not { } game) return;
            trouble.AddRange(GameCheck.Record(game));
            for (var level = 0; level < Levels.Count(block); level++) trouble.AddRange(GameCheck.Settings(game, Levels.Choose(block.gameModel?.data ?? [], level)));
        }));
        var home = LocalBlocks.Load(block.onMenuButton?.transition?.moduleName)?.moduleName;
        Hands.Script.Tap(BackButton).Wait(0.5f).Tap(BackButton);
        Until(() => Director.CurrentBlock?.moduleName == home && Seen, 10);
        if (Director.CurrentBlock?.moduleName != home) trouble.Add($"the back button doesn't lead to {home}: the child is still in {Director.CurrentBlock?.moduleName}");
        Tell(name, trouble);
    }

    [Theory, MemberData(nameof(Blocks))]
    public void When_it_is_ended_and_nobody_is_there_the_next_block_comes(string name)
    {
        if (Begin(name) is not { } game) return;
        var block = Director.CurrentBlock;
        game.GenerateParametersAndExit();
        var record = game.GetOutputParameters();
        var told = Json.Write(record);
        Steps(90);
        // The server gets it only after that.
        if (Json.Write(record) is var later && later != told) Tell(name, [$"its record still changes while the child looks at his stars:\n{told}\n{later}"]);
        Until(() => Director.CurrentBlock != block && Seen, 60);
        if (Director.CurrentBlock == block) Tell(name, ["the child stays in the finished game for ever"]);
    }

    [Theory, MemberData(nameof(Blocks))]
    public void Who_leaves_in_the_middle_leaves_nothing_behind_and_can_come_back(string name)
    {
        var home = LocalBlocks.Load(LocalBlocks.Load(name)!.onMenuButton!.transition?.moduleName)!.moduleName;
        var usual = Usual(home!);
        bool IsHome() => Director.CurrentBlock?.moduleName == home && Seen;
        Tell(name, Lines(() =>
        {
            Begin(name);
            Play(3);
            List<Speaker> heard = [.. Scenes.All<Speaker>().Where(speaker => speaker.Playing && speaker.Group != MusicService.Group)];
            // A game may use the button for a way out of one of its parts.
            for (var tries = 0; tries < 3 && !IsHome(); tries++)
            {
                Hands.Script.Tap(BackButton).Wait(0.5f).Tap(BackButton);
                Until(() => ServiceLocator.Resolve<Director>()!.Leaving, 2);
                // It comes to its end just while the curtain closes.
                if (ServiceLocator.Resolve<Director>()!.Leaving) Scenes.All<GameBaseController>().FirstOrDefault()?.GenerateParametersAndExit();
                Until(IsHome, 5);
            }
            Steps(60);
            foreach (var speaker in heard.Where(speaker => speaker.Playing)) Log.Warning($"at home one still hears {speaker.Sound!.Name}");
            foreach (var trace in Traces().Except(usual)) Log.Warning($"it leaves behind: {trace}");
            ServiceLocator.Resolve<Director>()!.DoTransition(new() { moduleType = ModuleType.Game, moduleName = name }, null, false);
            Until(() => !IsHome() && Seen, 10);
            if (IsHome()) Log.Warning("it doesn't open again");
            Steps(30);
        }));
    }

    /// <summary>Does what the game wants, as soon as it does.</summary>
    static void Play(int seconds)
    {
        for (var half = 0; half < seconds * 2; half++) PlayOn();
        Until(() => !HandScript.Busy, 5);
    }

    static void PlayOn()
    {
        if (!HandScript.Busy && Scenes.All<GameBaseController>().FirstOrDefault()?.Wanted.Way is { Count: > 0 } way)
        {
            var hand = Hands.Script.Press(way[0]);
            foreach (var place in way.Skip(1)) hand.Move(place, 0.1f);
            hand.Wait(0.1f).Release();
        }
        Steps(30);
    }

    /// <summary>The child himself says when he is done.</summary>
    static readonly string[] Endless = ["DrawingGame", "MirrorDrawingGame", "Railroad"];

    [Theory, MemberData(nameof(Endings))]
    public void Its_end_comes_also_when_touches_let_each_row_begin_anew(string name)
    {
        Begin(name);
        if (GameCheck.Touchable.Count == 0) return;
        var block = Director.CurrentBlock;
        bool Over() => Director.GameIsOver || Director.CurrentBlock != block;
        // Some places don't tell what they want, but a hand shows it.
        new SceneObject("Child").Add<PatientChild>();
        Cuddler.Put(seed: 1);
        for (var half = 0; half < 800 && !Over(); half++) PlayOn();
        if (!Over()) Tell(name, ["it never ends"]);
    }

    static readonly Dictionary<string, HashSet<string>> UsualTraces = [];

    /// <summary>How it is at home for a child who has not been anywhere else.</summary>
    static HashSet<string> Usual(string home)
    {
        if (UsualTraces.TryGetValue(home, out var known)) return known;
        Begin(home);
        HashSet<string> traces = [.. Traces()];
        StartAnew();
        return UsualTraces[home] = traces;
    }

    /// <summary>What outlives a game's scene.</summary>
    static IEnumerable<string> Traces() =>
    [
        $"time that runs {Clock.Scale} times as fast", $"a pull of {BodyWorld.Gravity}, and of {FlatWorld.Gravity} for flat things", $"the music for {ServiceLocator.Resolve<MusicService>()!.GetRealCategory()}",
        .. Scenes.Opened.First(scene => scene.Name == "Root").Objects.SelectMany(Switched).Select(thing => thing.Path)
    ];

    static IEnumerable<SceneObject> Switched(SceneObject thing) => thing.ActiveInTree ? thing.Children.SelectMany(Switched).Prepend(thing) : [];

    [Theory, MemberData(nameof(Blocks))]
    public void Friends_answer_all_that_it_sends_in_both_languages(string name)
    {
        if (Begin(name) is not { Table: not null } game) return;
        IEnumerable<string> trouble = [];
        // Without the values that the game sends along, some rows complain, but they must answer.
        Lines(() => trouble = GameCheck.Rows(game));
        Tell(name, trouble);
    }

    [Theory, MemberData(nameof(Blocks))]
    public void A_narrow_screen_shows_all_that_can_be_touched(string name)
    {
        var (wide, narrow) = (Touchable(name, 16 / 9f), Touchable(name, 4 / 3f));
        Tell(name, wide.Except(narrow).Select(thing => $"at 4:3 the edge of the picture cuts off {thing}"));
    }

    /// <summary>All that lay wholly inside the picture at some moment of the first ten seconds.</summary>
    static HashSet<string> Touchable(string name, float shape)
    {
        StartAnew();
        Screen.Shape(ScreenTurn.Landscape, shape);
        HashSet<string> seen = [];
        try
        {
            Begin(name);
            for (var second = 0; second < 10; second++)
            {
                seen.UnionWith(GameCheck.WithinReach());
                Steps(60);
            }
        }
        finally { Screen.Shape(ScreenTurn.Landscape); }
        return seen;
    }

    static bool Seen => Scenes.Opened.Count > 1 && !LoadingScreenService.IsVisible;

    /// <summary>Plays the first seconds of the game. Null when its rules don't derive from <see cref="GameBaseController"/>.</summary>
    static GameBaseController? Begin(string block)
    {
        // Until the parents have agreed, the garage lets nobody past.
        new SatelliteDataSaver_file().SaveGDPRAccepted();
        SceneList.Fill();
        SceneList.Open(block);
        Until(() => Seen, 60, $"{block}: its curtain never lifts");
        Steps(180);
        return Scenes.All<GameBaseController>().FirstOrDefault();
    }

    static void StartAnew()
    {
        World.Clear();
        ServiceLocator.Clear();
        Restart();
    }

    static void Tell(string name, IEnumerable<string> trouble)
    {
        var all = string.Join('\n', trouble.Select(fault => $"{name}: {fault}"));
        Assert.True(all.Length == 0, all);
    }
}
