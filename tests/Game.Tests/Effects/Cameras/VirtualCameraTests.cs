using Game.Effects.Cameras;

namespace Game.Tests.Effects.Cameras;

public sealed class VirtualCameraTests : GameTest
{
    readonly SceneObject _eye;
    readonly VirtualCamera _shots;

    public VirtualCameraTests()
    {
        (_eye = new("Eye")).Add<Camera>();
        _shots = new SceneObject("Shots").Add<VirtualCamera>(shots =>
        {
            shots.Put(CameraType.Static, new(0, 1, -5));
            shots.Put(CameraType.LookAtTarget, new(0, 0, -10));
            shots.Put(CameraType.ZoomInScene, new(0, 1, -2), fieldOfView: 20);
        });
        World.Step();
    }

    [Fact]
    public void It_shows_a_shot_and_comes_back_to_the_saved_one()
    {
        Assert.Equal(-5, _eye.Position.Z);
        _shots.SetState(CameraType.ZoomInScene, needSave: true, time: 0);
        World.Step();
        Assert.Equal((-2, 20), (_eye.Position.Z, _eye.Get<Camera>()!.FieldOfView));
        // A friend is carried around meanwhile.
        _shots.SetState(CameraType.Static, needSave: false, time: 0.5f);
        Steps(15);
        Assert.InRange(_eye.Position.Z, -4.9f, -2.1f);
        _shots.Restore();
        World.Step();
        Assert.Equal(-2, _eye.Position.Z);
    }

    [Fact]
    public void Its_look_glides_from_one_thing_to_the_next_and_then_follows_it()
    {
        var (left, right) = (new SceneObject("Left") { Position = new(-4, 0, 0) }, new SceneObject("Right") { Position = new(4, 0, 0) });
        _shots.SetState(CameraType.LookAtTarget, needSave: false, time: 0);
        _shots.LookAtOtherTarget(left, 0, needSave: false);
        World.Step();
        Assert.True(Vector3.Dot(_eye.Forward, Calc.Normal(new(-4, 0, 10))) > 0.9999f);

        _shots.LookAtOtherTarget(right, 1, needSave: false);
        left.Position = new(-2, 0, 0);
        Steps(30);
        Assert.Equal(1, _shots.LookAtPoint.Position.X, 0.1f);
        Steps(31);
        right.Position = new(5, 0, 0);
        World.Step();
        Assert.Equal(5, _shots.LookAtPoint.Position.X);
        // Nothing else to look at, or it has vanished: it stays.
        right.Destroy();
        Steps(2);
        _shots.LookAtOtherTarget(null, 0, needSave: false);
        World.Step();
        Assert.Equal((5, null), (_shots.LookAtPoint.Position.X, _shots.LastTarget));
    }

    [Fact]
    public void It_goes_with_its_scene()
    {
        Assert.Same(_shots, VirtualCamera.Instance);
        _shots.Object.Destroy();
        World.Step();
        Assert.Null(VirtualCamera.Instance);
    }
}
