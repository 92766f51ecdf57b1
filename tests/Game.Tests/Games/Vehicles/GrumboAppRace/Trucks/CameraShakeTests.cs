using Places.Games.Vehicles.GrumboAppRace.Trucks;

namespace Game.Tests.Games.Vehicles.GrumboAppRace.Trucks;

/// <summary>The picture trembles for a moment when the gas is pressed, and is still at once when it is released.</summary>
public class CameraShakeTests : WorldTest
{
    [Fact]
    public void Gas_shakes_the_picture_for_three_seconds_or_until_it_is_released()
    {
        var shot = new SceneObject("Shot").Add<Shot>();
        var shake = new SceneObject("Shake").Add<Grumbo_cameraShake>(s => s.cam = shot);
        shake.PressGas();
        Steps(90);
        var most = shot.Noise;
        Assert.True(most > 0);
        Steps(60);
        Assert.InRange(shot.Noise, 0.01f * most, 0.99f * most);
        Steps(60);
        Assert.Equal(0, shot.Noise);

        shake.PressGas();
        Steps(30);
        Assert.True(shot.Noise > 0);
        shake.UnpressGas();
        Steps(120);
        Assert.Equal(0, shot.Noise);
    }
}
