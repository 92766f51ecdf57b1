using Game.Effects.Cameras;

namespace Game.Tests.Effects.Cameras;

public sealed class VirtualCameraTests : GameTest
{
    readonly SceneObject eye;
    readonly VirtualCamera shots;

    public VirtualCameraTests()
    {
        (eye = new("Eye")).Add<Camera>();
        this.shots = new SceneObject("Shots").Add<VirtualCamera>(shots =>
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
        Assert.Equal(-5, eye.Position.Z);
        shots.SetState(CameraType.ZoomInScene, needSave: true, time: 0);
        World.Step();
        Assert.Equal((-2, 20), (eye.Position.Z, eye.Get<Camera>()!.FieldOfView));
        // A friend is carried around meanwhile.
        shots.SetState(CameraType.Static, needSave: false, time: 0.5f);
        Steps(15);
        Assert.InRange(eye.Position.Z, -4.9f, -2.1f);
        shots.Restore();
        World.Step();
        Assert.Equal(-2, eye.Position.Z);
    }

    [Fact]
    public void Its_look_glides_from_one_thing_to_the_next_and_then_follows_it()
    {
        var (left, right) = (new SceneObject("Left") { Position = new(-4, 0, 0) }, new SceneObject("Right") { Position = new(4, 0, 0) });
        shots.SetState(CameraType.LookAtTarget, needSave: false, time: 0);
        shots.LookAtOtherTarget(left, 0, needSave: false);
        World.Step();
        Assert.True(Vector3.Dot(eye.Forward, Calc.Normal(new(-4, 0, 10))) > 0.9999f);

        shots.LookAtOtherTarget(right, 1, needSave: false);
        left.Position = new(-2, 0, 0);
        Steps(30);
        Assert.Equal(1, shots.LookAtPoint.Position.X, 0.1f);
        Steps(31);
        right.Position = new(5, 0, 0);
        World.Step();
        Assert.Equal(5, shots.LookAtPoint.Position.X);
        // Nothing else to look at, or it has vanished: it stays.
        right.Destroy();
        Steps(2);
        shots.LookAtOtherTarget(null, 0, needSave: false);
        World.Step();
        Assert.Equal((5, null), (shots.LookAtPoint.Position.X, shots.LastTarget));
    }

    [Fact]
    public void It_goes_with_its_scene()
    {
        Assert.Same(shots, VirtualCamera.Instance);
        shots.Object.Destroy();
        World.Step();
        Assert.Null(VirtualCamera.Instance);
    }
}
