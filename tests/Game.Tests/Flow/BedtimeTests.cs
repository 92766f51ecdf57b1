using Game.Parents;
using Game.Parents.Page;
using Game.Ui;
using Places;
using Places.Games.Vehicles.Shared.Saves;

namespace Game.Tests.Flow;

/// <summary>The last minutes of a day. Nothing new begins any more, and the friends say so.</summary>
public sealed class BedtimeTests : GameTest
{
    [Theory]
    [InlineData("House", "Front door")]
    [InlineData("EduAmount1to3", null)]    // an exercise would begin by itself
    [InlineData("RescuoMenu", "FireEngine")]
    [InlineData("SurpriseOne", null)]       // the parcel opens by itself, too
    public void Instead_of_something_new_a_friend_says_good_night(string place, string? tapped)
    {
        SceneList.Fill();
        new SatelliteDataSaver_file().SaveGDPRAccepted();
        SceneList.Open(place);
        Until(() => Scenes.All<CharacterPivot>().Any() && !LoadingScreenService.IsVisible);
        LeaveTimeToPlay(150);
        Steps(120);
        if (tapped is not null) Hands.Script.Tap(Scenes.Find(tapped)!);
        List<string> heard = [];
        Until(() =>
        {
            heard.AddRange(Scenes.All<CharacterPivot>().Where(friend => friend.AudioSource is { Playing: true, Sound: not null }).Select(friend => friend.AudioSource!.Sound!.Name));
            return Director.CurrentBlock!.moduleType == ModuleType.Sleep;
        }, seconds: 140);
        Assert.Contains("SleepWarningInstant", heard[^1], StringComparison.Ordinal);
    }

    [Fact]
    public void What_parents_choose_while_a_friend_says_good_night_begins()
    {
        SceneList.Fill();
        SceneList.Open("House");
        Until(() => Scenes.All<CharacterPivot>().Any() && !LoadingScreenService.IsVisible);
        LeaveTimeToPlay(150);
        Hands.Script.Tap(Scenes.Find("Front door")!);
        Until(() => ServiceLocator.Resolve<Director>()!.waitingNextSceneForSleep);
        Steps(30);
        ServiceLocator.Resolve<ParentControlService>()!.ShowParentPanel(false);
        Until(() => Scenes.All<ParentsPage>().Any());
        Scenes.All<ParentsPage>().Single().GoTo(ModuleType.Game, "WorkoutGame");
        Until(() => Director.CurrentBlock!.moduleType != ModuleType.Special);
        Assert.Equal("WorkoutGame", Director.CurrentBlock!.moduleName);
    }
}
