using Game.Characters.Friends;
using Game.Tests.Input;

namespace Game.Tests.Animation;

/// <summary>Where a friend is when a finger drags him.</summary>
public sealed class CarryTests : HandsTest
{
    readonly CharacterAnimationController friend;

    public CarryTests() => friend = Cast.Zimble.Create().Get<CharacterAnimationController>()!;

    Body Body => friend.Object.Get<Body>()!;

    /// <summary>Somewhere on the screen: the camera is flat, 100 pixels are a metre, and (960, 540) is where he stands.</summary>
    static Spot At(float x, float y) => Spot.Of(960 + x * 100, 540 + y * 100);

    [Theory]
    [InlineData(DragType.Default, 0.5f, 0, 5, 0)]
    [InlineData(DragType.Default, 0, -5, 0, -50)]
    [InlineData(DragType.Default, -9, 0, -90, 0)]
    // The finger counts only within the middle of the screen.
    [InlineData(DragType.ScreenSpace, 0.5f, -5, 5, -37.8f)]
    [InlineData(DragType.SpecialVertical, 0.5f, 0, 5, 0)]
    public void He_follows_the_faster_the_further_it_is_away(DragType type, float x, float y, float right, float up)
    {
        Steps(2);
        _ = new ActionDragCharacter(friend, type);
        Hands.Script.Press(At(0, -0.3f)).Wait(0.05f).Move(At(x, y));
        Steps(6);
        friend.Object.Position = default;
        friend.OnStep();
        Assert.True(Vector3.Distance(new(right, up, 0), Body.Velocity) < 0.01f, $"{Body.Velocity}");
        Assert.True(friend.InAir);
        Steps(120);
        Assert.Equal(180, friend.Object.Angles.Y, 1);
    }

    /// <summary>A friend doesn't jump when the drag begins, and his head stays in the picture.</summary>
    [Theory]
    [InlineData(0, 0.6f, 1, 2, 1, 1.4f)]
    [InlineData(0, 0.1f, 0, 2, 0, 1.9f)]
    [InlineData(0, 0.1f, 0, 5.4f, 0, 4.4f)]
    public void He_hangs_from_where_he_was_taken(float x, float y, float toX, float toY, float right, float up)
    {
        Steps(2);
        _ = new ActionDragCharacter(friend, DragType.Default);
        Hands.Script.Press(At(x, y)).Wait(0.2f).Move(At(toX, toY), 0.2f);
        Steps(10);
        Assert.True(friend.Object.Position.Length() < 0.02f, $"{friend.Object.Position}");
        Steps(80);
        Assert.Equal((right, up), (MathF.Round(friend.Object.Position.X, 1), MathF.Round(friend.Object.Position.Y, 1)));
    }

    [Fact]
    public void He_stays_between_the_borders_of_the_scene()
    {
        new SceneObject("Limits").Add<CharacterDragService>(l => (l.forwardBorder, l.backBorder) = (new("Far") { Position = new(0, 0, 1) }, new("Near") { Position = new(0, 0, -1) }));
        var limits = ServiceLocator.Resolve<CharacterDragService>()!;
        Assert.Equal([new(7, 8, 1), new(7, 8, 0.5f), new(7, 8, -1)], new[] { 3, 0.5f, -3 }.Select(z => limits.ModifyPointTransform(new(7, 8, z))));
        friend.Object.Position = new(0, 0, 3);
        Steps(2);
        _ = new ActionDragCharacter(friend, DragType.Default);
        Hands.Script.Press(Spot.Of(960, 640));
        Steps(90);
        Assert.Equal(1, friend.Object.Position.Z, 1);
    }

    [Fact]
    public void Pulled_over_the_floor_he_gets_no_further_than_the_border()
    {
        var eye = Camera.Main!;
        (eye.Object.Position, eye.Object.Angles) = (new(0, 10, -10), new(45, 0, 0));
        Steps(2);
        _ = new ActionDragCharacterHorizontal(friend, new SceneObject("Border") { Position = new(0, 0, 1.5f) });
        Hands.Script.Press(Spot.Of(960, 1000));
        Steps(90);
        Assert.Equal(1.5f, friend.Object.Position.Z, 1);
    }
}
