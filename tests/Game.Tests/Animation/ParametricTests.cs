using Game.Animation.Parametric;

namespace Game.Tests.Animation;

public sealed class ParametricTests : GameTest
{
    [Fact]
    public void A_piece_floats_on_the_spot_until_something_else_takes_it()
    {
        var piece = new SceneObject("Piece") { Position = new(1, 2, 3) };
        var runner = piece.Add<ActiveObjectAnimationController>();
        var parameters = new Dictionary<string, float> { ["maxSpeed"] = 0.5f, ["maxDistance"] = 0.02f, ["maxAngle"] = 10 };
        Assert.Equal(["cant find ParametricAnimation in children"], Lines(() => _ = new ActionParametricAnimation(runner, ParametricAnimationType.Floating, parameters)));
        var floating = new SceneObject("Skin", piece).Add<ParametricAnimationFloating>();

        var cancelled = 0;
        _ = new ActionParametricAnimation(runner, ParametricAnimationType.Floating, parameters, null, () => cancelled++);
        Steps(2);
        // It can be dragged meanwhile.
        _ = new ActionIdle(runner);
        var (place, most) = (floating.Object.LocalPosition, 0f);
        for (var i = 0; i < 300; i++)
        {
            Steps(1);
            most = MathF.Max(most, Vector3.Distance(place, floating.Object.LocalPosition));
        }
        Assert.InRange(most, 0.001f, 0.05f);
        var calm = floating.Velocity;
        floating.Shake();
        Assert.Equal(calm * 10, floating.Velocity);
        Steps(190);
        Assert.Equal(calm, floating.Velocity);

        _ = new ActionParametricAnimation(runner, ParametricAnimationType.None, parameters);
        Assert.Equal((1, false), (cancelled, floating.IsActive));
    }
}
