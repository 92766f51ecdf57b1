using Game.Effects.Followers;
using Game.Input.Dragging;
using Places.Playground;

namespace Places.Stories.FirstMeeting;

/// <summary>Zimble's ball. It rolls, it can be thrown by the child, and it can lie between his feelers, where he can't see it.</summary>
public sealed class BestBall : Component, IPress
{
    /// <summary>Around the ball on his head, in metres: there it must be easier to hit than he is.</summary>
    const float Reach = 0.42f;

    Body Body => Object.Get<Body>()!;
    /// <summary>Between his feelers.</summary>
    public SceneObject Head { get; private set; } = null!;

    public static BestBall Put(SceneObject ball, SceneObject friend)
    {
        Playthings.ThrownBall(ball);
        // It lies in the grass.
        (ball.Get<Body>()!.Drag, ball.Get<Body>()!.SpinDrag) = (0.35f, 4);
        var head = new SceneObject("Between the feelers", friend.Get<CharacterPivot>()!.Head) { LocalPosition = new(0, 0.46f, 0) };
        ball.Add<FollowEffectSimple>(f => (f.Target, f.Enabled) = (head, false));
        return ball.Add<BestBall>(b => b.Head = head);
    }

    public void OnPress(Touch touch)
    {
        Object.Find("Rubber")!.Punch(0.15f, 0.6f);
        Object.PlayOnce(Sounds.Boing_3, 0.6f);
    }

    public void OnRelease(Touch touch) { }

    /// <summary>The child may take it, or not.</summary>
    public void Offer(bool toChild) => Object.Get<DraggableBallController>()!.IsActive = toChild;

    /// <summary>Nothing pushes it away.</summary>
    public void Hold() => Body.Kind = BodyKind.Kinematic;

    public void Hit() => Object.PlayOnce(Sounds.Drum_1);

    /// <summary>It has come down.</summary>
    public void Bounce()
    {
        Body.Kind = BodyKind.Dynamic;
        Body.Velocity = new(0.3f, 1.6f, 0);
    }

    /// <summary>It goes along with his head.</summary>
    public void Ride(bool onHead)
    {
        Object.Get<FollowEffectSimple>()!.Enabled = onHead;
        var shape = Object.Get<BallShape>()!;
        (shape.Radius, shape.Trigger) = (onHead ? Reach : Playthings.BallRadius, onHead);
    }
}
