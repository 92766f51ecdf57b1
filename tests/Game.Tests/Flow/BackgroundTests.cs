using Game.Unplayed;

namespace Game.Tests.Flow;

public class BackgroundTests : GameTest
{
    /// <param name="byDay">The parts that are seen.</param>
    [Theory]
    [InlineData(EnvironmentEnum.None, "sky white", "")]
    [InlineData(EnvironmentEnum.SkyOnly, "white ambient", "ambient")]
    [InlineData(EnvironmentEnum.SkyAndGround, "grass ambient", "ambient")]
    [InlineData(EnvironmentEnum.Room, "sky white", "")]
    [InlineData(EnvironmentEnum.House, "sky grass house", "house")]
    [InlineData((EnvironmentEnum)77, "sky white", "")]
    public void Each_place_shows_its_parts_and_in_the_dark_only_what_is_outside(EnvironmentEnum place, string byDay, string byNight)
    {
        var parts = new[] { "sky", "white", "grass", "ambient", "house" }.Select(name => new SceneObject(name)).ToArray();
        parts[1].Add<Model>();
        var changer = new SceneObject("scene").Add<ScenarioSceneBackgroundChanger>(b =>
        {
            b.whiteSky = parts[0];
            b.whiteGround = parts[1];
            b.grassGround = parts[2];
            b.ambient = parts[3];
            b.house = parts[4];
        });
        changer.ConfigurateBackgroundFromServerData(place);
        Assert.Equal(byDay, Shown());
        changer.SwitchLight(false);
        Assert.Equal(byNight, Shown());

        string Shown() => string.Join(' ', parts.Where(part => part.Active && part.Get<Model>() is not { Enabled: false }).Select(part => part.Name));
    }

    [Fact]
    public void After_a_cut_scene_the_friend_is_moved_back_by_the_way_of_his_root_and_forward_again_before_the_next()
    {
        var friend = new SceneObject("friend") { Position = new(1, 0, 1) };
        var exit = friend.Add<SpecialTimelineExitUtility>(u => u.Root = new SceneObject("root", friend) { LocalPosition = new(0.4f, 1, -0.2f) });
        exit.ReceiveTimelineExitSignal();
        Steps(3);
        Assert.InRange(friend.Position.X, 0.65f, 0.95f);
        Steps(4);
        Assert.True(Vector3.Distance(new(0.6f, 0, 1.2f), friend.Position) < 1e-4f);
        exit.ReceiveTimelineEnterSignal();
        Steps(7);
        Assert.True(Vector3.Distance(new(1, 0, 1), friend.Position) < 1e-4f);
    }
}
