using Game.Characters.Commands.Reactions;
using Game.Parents;
using Game.Parents.Page;
using Game.Ui;
using Places;
using Places.Games.Vehicles.Shared.Saves;
using Places.House.Sleep;

namespace Game.Tests.Flow;

/// <summary>The last minutes of a day. Nothing new begins any more, and the friends say so.</summary>
public sealed class BedtimeTests : GameTest
{
    const string GoodNight = "SleepWarningInstant";

    [Theory]
    [InlineData("House", "Front door")]
    [InlineData("EduAmount1to3", null)]    // an exercise would begin by itself
    [InlineData("RescuoMenu", "FireEngine")]
    [InlineData("SurpriseOne", null)]       // the parcel opens by itself, too
    public void Instead_of_something_new_a_friend_says_good_night(string place, string? tapped)
    {
        ComeLate(place, tapped);
        AssertAllOfGoodNightIsHeard();
    }

    /// <summary>Other games end in the first pause after bedtime.</summary>
    [Theory]
    [InlineData("HouseBathroom", true)]
    [InlineData("RescuoMenu", false)]
    public void Who_leads_to_bed_says_good_night_whether_somebody_speaks_at_bedtime_or_not(string place, bool speaks)
    {
        ComeLate(place, null, left: 600);
        Until(() => Voices().Any() == speaks);
        LeaveTimeToPlay(0);
        AssertAllOfGoodNightIsHeard();
    }

    [Fact]
    public void Who_is_on_the_way_to_another_room_at_bedtime_stays_for_the_good_night()
    {
        ComeLate("House", "Bath door", left: 600);
        var door = Scenes.Find("Bath door")!;
        Until(() => Scenes.All<CharacterPivot>().Any(friend => Vector3.Distance(friend.Object.Position, door.Position) < 1));
        LeaveTimeToPlay(0);
        Until(static () =>
        {
            Assert.Equal("House", ServiceLocator.Resolve<MultiSceneService>()!.ActiveScene);
            return Director.CurrentBlock!.moduleType == ModuleType.Sleep;
        }, seconds: 20);
    }

    static void AssertAllOfGoodNightIsHeard()
    {
        var (last, share) = ("", 0f);
        Until(() =>
        {
            foreach (var voice in Voices()) (last, share) = (voice.Sound!.Name, voice.Position / voice.Sound.Length);
            return Director.CurrentBlock!.moduleType == ModuleType.Sleep;
        }, seconds: 140);
        Assert.Contains(GoodNight, last, StringComparison.Ordinal);
        // To its end.
        Assert.InRange(share, 0.9f, 1);
        Assert.True(ServiceLocator.Resolve<Director>()!.SaidGoodNight);
    }

    [Fact]
    public void A_good_night_that_was_cut_off_does_not_count()
    {
        ComeLate("House", null, left: 600);
        var zimble = Scenes.Find("Zimble")!;
        _ = new CharacterComplexCommandSleepWarningInstant(zimble.Get<CharacterBehaviorController>()!, null);
        Until(SaysGoodNight, seconds: 2);
        _ = new ActionSpeak(zimble.Get<CharacterAnimationController>(), null);
        Steps(10);
        Assert.False(ServiceLocator.Resolve<Director>()!.SaidGoodNight);
    }

    [Theory]
    [InlineData("House", "Front door")]
    [InlineData("EduAmount1to3", null)]
    [InlineData("RescuoMenu", "FireEngine")]
    [InlineData("SurpriseOne", null)]
    public void Whose_parents_give_him_more_time_while_a_friend_says_good_night_plays_what_he_has_chosen(string place, string? tapped)
    {
        var page = OpenParentsPageDuringGoodNight(place, tapped);
        var before = Director.CurrentBlock!;
        page.Keep(("sessionTimeLimit", 7200));
        Steps(30);
        page.Leave();
        Until(() => Director.CurrentBlock != before, seconds: 20);
        Assert.NotEqual(ModuleType.Sleep, Director.CurrentBlock!.moduleType);
        // At the next bedtime he hears it all again.
        Assert.False(ServiceLocator.Resolve<Director>()!.SaidGoodNight);
    }

    [Theory]
    [InlineData("House", "Front door")]
    [InlineData("SurpriseOne", null)]
    public void Whose_parents_wake_the_friends_during_their_last_good_night_plays_on(string place, string? touched)
    {
        var page = OpenParentsPageDuringGoodNight(place, null, left: 0);
        page.WakeUp();
        Steps(30);
        page.Leave();
        var before = Director.CurrentBlock!;
        Steps(60 * 20);
        Assert.Equal(before, Director.CurrentBlock);
        if (touched is not null) Hands.Script.Tap(Scenes.Find(touched)!);
        Until(() => Director.CurrentBlock != before, seconds: 120);
        Assert.NotEqual(ModuleType.Sleep, Director.CurrentBlock!.moduleType);
    }

    [Fact]
    public void Whose_parents_wake_the_friends_while_they_say_good_night_after_a_film_does_not_wait_all_night()
    {
        var page = OpenParentsPageDuringGoodNight("VideoScene", null, left: 0);
        page.WakeUp();
        Steps(30);
        page.Leave();
        Until(() => Director.CurrentBlock!.moduleType == ModuleType.Sleep, seconds: 20);
        Until(() =>
        {
            Assert.DoesNotContain(Scenes.All<Sleeper>(), static friend => friend.Object.Get<Speaker>() is { Playing: true, Sound.Name: var line } && line.Contains("Sleep", StringComparison.Ordinal));
            return Director.CurrentBlock!.moduleType != ModuleType.Sleep;
        }, seconds: 20);
    }

    [Fact]
    public void After_what_parents_have_chosen_during_the_good_night_it_is_bedtime_again()
    {
        OpenParentsPageDuringGoodNight("VideoScene", null, left: 0).GoTo(ModuleType.Game, "WorkoutGame");
        Until(() => Director.CurrentBlock!.moduleType == ModuleType.Game, seconds: 20);
        Steps(600);
        LeaveTimeToPlay(0);
        Until(() => Director.CurrentBlock!.moduleType == ModuleType.Sleep, seconds: 60);
    }

    [Fact]
    public void What_parents_choose_while_a_friend_says_good_night_begins()
    {
        OpenParentsPageDuringGoodNight("House", "Front door").GoTo(ModuleType.Game, "WorkoutGame");
        Until(() => Director.CurrentBlock!.moduleType != ModuleType.Special);
        Assert.Equal("WorkoutGame", Director.CurrentBlock!.moduleName);
    }

    [Fact]
    public void Who_comes_home_late_is_greeted_before_he_is_warned()
    {
        ComeLate("House", null, left: 180);
        Assert.DoesNotContain("Sleep", Assert.Single(Voices()).Sound!.Name, StringComparison.Ordinal);
        Until(static () => !ServiceLocator.Resolve<GlobalEventsService>()!.HasGlobalEvent(GlobalEventType.SleepWarning), 10);
    }

    [Fact]
    public void A_warning_waits_until_the_stars_after_a_game_are_gone()
    {
        ComeLate("HouseBuilder", null, left: 170);
        var events = ServiceLocator.Resolve<GlobalEventsService>()!;
        Director.GameIsOver = true;
        Steps(60 * 15);
        Assert.True(events.HasGlobalEvent(GlobalEventType.SleepWarning));
        Director.GameIsOver = false;
        Until(() => !events.HasGlobalEvent(GlobalEventType.SleepWarning));
    }

    [Fact]
    public void Who_finishes_an_exercise_during_the_good_night_sees_all_his_stars()
    {
        ComeLate("SurpriseOne", null, left: 0);
        Until(SaysGoodNight);
        Director.GameIsOver = true;
        Steps(60 * 15);
        Assert.NotEqual(ModuleType.Sleep, Director.CurrentBlock!.moduleType);
    }

    [Fact]
    public void Before_an_exercise_nobody_invites_the_child_in_the_middle_of_the_good_night()
    {
        ComeLate("EduAmount1to3", null, left: 600);
        // The first hand comes without a word, the second one with an invitation.
        Until(static () => Hint.Way.Count > 0);
        Steps(60 * 6);
        LeaveTimeToPlay(0);
        Until(SaysGoodNight, 2);
        Until(static () => Director.CurrentBlock!.moduleType == ModuleType.Sleep, 5);
    }

    [Fact]
    public void Who_is_cut_off_by_his_own_words_waits_until_he_has_said_them_all()
    {
        ComeLate("HouseBuilder", null, left: 170);
        Until(Warns);
        for (var i = 0; i < 4; i++)
        {
            _ = new ActionSpeak(Scenes.Find("Vavo")!.Get<CharacterAnimationController>(), Media.Find<Sound>("Common.Numbers.Vavo.1_.en"));
            for (var frame = 0; frame < 120; frame++)
            {
                World.Step();
                Assert.False(frame > 1 && Warns());
            }
        }
        Until(Warns);

        static bool Warns() => Voices().Any(static voice => voice.Sound!.Name.Contains("SleepWarning", StringComparison.Ordinal));
    }

    static ParentsPage OpenParentsPageDuringGoodNight(string place, string? tapped, int left = 150)
    {
        ComeLate(place, tapped, left);
        Until(SaysGoodNight, seconds: 140);
        Steps(30);
        ServiceLocator.Resolve<ParentControlService>()!.ShowParentPanel(false);
        Until(() => Scenes.All<ParentsPage>().Any());
        return Scenes.All<ParentsPage>().Single();
    }

    static void ComeLate(string place, string? tapped, int left = 150)
    {
        SceneList.Fill();
        new SatelliteDataSaver_file().SaveGDPRAccepted();
        SceneList.Open(place);
        Until(() => Scenes.All<CharacterPivot>().Any() && !LoadingScreenService.IsVisible);
        LeaveTimeToPlay(left);
        Steps(120);
        if (tapped is not null) Hands.Script.Tap(Scenes.Find(tapped)!);
    }

    static bool SaysGoodNight() => Voices().Any(static voice => voice.Sound!.Name.Contains(GoodNight, StringComparison.Ordinal));
    static IEnumerable<Speaker> Voices() => Scenes.All<CharacterPivot>().Select(static friend => friend.AudioSource).OfType<Speaker>().Where(static voice => voice is { Playing: true, Sound: not null });
}
