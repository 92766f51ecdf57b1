using Game.Characters.Friends;
using Game.Characters.Looks;
using Game.Flow.Models;
using Game.Parents.Page;
using Game.Play;
using Game.Ui;
using Places;
using Places.House.Sleep;

namespace Game.Tests.Flow;

/// <summary>The day's play is over: the friends sleep, and the game goes on when the time is up.</summary>
public class SleepTests : GameTest
{
    static string Places => string.Join(' ', Scenes.Opened.Select(s => s.Name));

    static Director Begin()
    {
        SceneList.Fill();
        TinyRoad.Lay();
        Scenes.Open("Root");
        for (var i = 0; i < 3000 && !Scenes.Opened.Any(s => s.Name == TinyRoad.First); i++) World.Step();
        Steps(120);
        return ServiceLocator.Resolve<Director>()!;
    }

    [Fact]
    public void Friends_sleep_until_the_limit_is_over_and_then_get_up()
    {
        var director = Begin();
        director.GoSleepForce();
        Steps(600);
        Assert.Equal("Root SleepAndWakeup", Places);
        Assert.Equal("Sleep", Scenes.All<Sleeper>()[0].Object.Get<Animator>()!.State());
        director.WakeUp();
        Steps(90);
        Assert.NotEqual("Sleep", Scenes.All<Sleeper>()[0].Object.Get<Animator>()!.State());
        Steps(900);
        Assert.Equal($"Root {TinyRoad.First}", Places);
    }

    [Theory, InlineData(true, "Emotion.Sleep"), InlineData(false, "Common.SleepWarningInstant")]
    public void As_the_curtain_opens_all_lie_in_bed_and_Zimble_says_good_night_and_that_it_is_bedtime_if_nobody_has_yet(bool said, string says)
    {
        var director = Begin();
        director.SaidGoodNight = said;
        director.GoSleepForce();
        var curtain = ServiceLocator.Resolve<UIService>()!.GetWindow<UILoadingWindow>()!;
        for (var i = 0; i < 900 && (curtain.Visible || Scenes.All<Sleeper>().Count == 0); i++) World.Step();
        var friends = Scenes.All<Sleeper>();
        float[] Heads() => [.. friends.Select(friend => friend.Object.Find(Bone.Head)!.Position.Y)];
        var heads = Heads();
        Steps(6);
        Assert.Contains(friends, friend => friend.Object.Get<Speaker>() is { Playing: true, Sound.Name: var line } && line.StartsWith($"{says}.Zimble"));
        Steps(180);
        Assert.All(Heads().Zip(heads), head => Assert.Equal(head.First, head.Second, 0.08f));
    }

    [Fact]
    public void Friends_at_home_go_to_bed_by_themselves()
    {
        var director = Begin();
        Director.CurrentBlock!.moduleType = ModuleType.Special;
        new SceneObject("Home").Add<Bedtime>(b => b.Friend = Cast.Zimble.Create().Get<CharacterBehaviorController>()!);
        director.GoSleep();
        Steps(900);
        Assert.Equal("Root SleepAndWakeup", Places);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_game_ends_at_bedtime_as_soon_as_nobody_speaks_unless_a_parent_lets_the_child_play_on(bool woken)
    {
        var director = Begin();
        new SceneObject("Friends").Add<CharactersService>();
        var zimble = Cast.Zimble.Create();
        Steps(30);
        _ = new ActionSpeak(zimble.Get<CharacterAnimationController>(), new("a line of three seconds", 1, 48000, new short[3 * 48000]));
        Steps(30);
        director.GoSleep();
        Steps(120);
        Assert.Equal($"Root {TinyRoad.First}", Places);
        if (woken) director.WakeUp();
        Steps(600);
        Assert.Equal(woken ? $"Root {TinyRoad.First}" : "Root SleepAndWakeup", Places);
    }

    [Fact]
    public void Who_has_just_finished_a_game_at_bedtime_sees_his_stars_first()
    {
        var director = Begin();
        Director.GameIsOver = true;
        director.GoSleep();
        Steps(60 * 7);
        Assert.Equal($"Root {TinyRoad.First}", Places);
        Steps(60 * 6);
        Assert.Equal("Root SleepAndWakeup", Places);
    }

    [Fact]
    public void A_text_that_parents_read_closes_when_the_game_behind_it_ends_at_bedtime()
    {
        var director = Begin();
        TextPage.Open(PrivacyPage.Name);
        Steps(60);
        Assert.Single(Scenes.All<TextPage>());
        director.GoSleep();
        Steps(600);
        Assert.Equal(("Root SleepAndWakeup", 0), (Places, Scenes.All<TextPage>().Count));
    }

    [Fact]
    public void In_an_exercise_that_nobody_finishes_they_go_to_bed_in_the_end()
    {
        var director = Begin();
        director.RunBlock(LocalBlocks.Load("sameDifferent.check")!);
        Steps(900);
        director.GoSleep();
        Steps(60 * 230);
        Assert.Equal("Root EduGame", Places);
        // He says good night once, and to its end, though he also says again and again what is to be done.
        var heard = new List<float>();
        for (var i = 0; i < 60 * 45 && Places == "Root EduGame"; i++)
        {
            World.Step();
            foreach (var voice in Scenes.All<Speaker>())
            {
                if (voice is not { Playing: true, Sound: { } line } || !line.Name.StartsWith("Common.SleepWarningInstant", StringComparison.Ordinal)) continue;
                var share = voice.Position / line.Length;
                if (heard is not [.., var last] || share < last) heard.Add(share);
                heard[^1] = share;
            }
        }
        Assert.InRange(Assert.Single(heard), 0.9f, 1);
        Steps(120);
        Assert.Equal("Root SleepAndWakeup", Places);
    }

    [Fact]
    public void Who_plays_on_until_the_limit_is_over_need_not_sleep_afterwards()
    {
        var director = Begin();
        // A game would end at once.
        Director.CurrentBlock!.moduleType = ModuleType.Special;
        director.GoSleep();
        Assert.True(director.waitingNextSceneForSleep);
        director.WakeUp();
        director.ExitCurrentBlock(null);
        Steps(600);
        Assert.Equal($"Root {TinyRoad.Next}", Places);
    }
}
