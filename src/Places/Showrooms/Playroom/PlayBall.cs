using Game.Input.Dragging;

namespace Places.Showrooms.Playroom;

/// <summary>A ball to throw. A tap makes it jump.</summary>
public sealed class PlayBall : Component
{
    const float Radius = 0.72f;

    SceneObject skin = null!, shadow = null!;
    Body body = null!;
    bool thrown;
    float roll;

    public override void OnWake()
    {
        Object.Add<BallShape>(b => b.Radius = Radius);
        body = Object.Add<Body>(b =>
        {
            b.Bounce = 0.72f;
            b.Grip = 0.6f;
            b.Mass = 0.6f;
            b.LockedMoves = Axes.Z;
            b.LockedTurns = Axes.X | Axes.Y;
        });
        Object.Add<InteractableObject>().OnInteractableInput += OnTouch;
        Object.Add<ActiveObjectAnimationController>();
        var speaker = Object.Add<Speaker>();
        Object.Add<DraggableBallController>(b =>
        {
            (b.audioSource, b.IsActive) = (speaker, true);
            (b.GrabSound, b.ReleaseSound, b.LandSound) = (Media.Find<Sound>(Sounds.Pop_1), Media.Find<Sound>(Sounds.Throw), Media.Find<Sound>(Sounds.Boing_2));
        });
        shadow = ShowroomTouch.Show(Pictures.Shadow, default, ShowroomTouch.Furniture + 5);
        // The body turns in space, but the flat picture of the ball may only roll.
        skin = ShowroomTouch.Show(Pictures.BeachBall, default, ShowroomTouch.Near - 2, Object);
        skin.Get<Sprite>()!.DrawnSize = new(Radius * 2.1f);
        skin.Add<Jelly>(j => (j.Softness, j.Tall) = (0.35f, Radius * 2));
    }

    void OnTouch(InputType type, InteractableObject target)
    {
        if (type == InputType.MouseDown)
        {
            thrown = false;
            skin.Get<Jelly>()!.Wobble(0.8f);
            Object.PlayOnce(Sounds.Press);
        }
        if (type == InputType.StartDrag) thrown = true;
        if (type == InputType.Click && !thrown) body.Velocity = new(World.Looks.Float(-2.5f, 2.5f), 9, 0);
    }

    public override void OnLateFrame()
    {
        roll -= body.Velocity.X * Clock.Delta / Radius * Calc.ToDegrees;
        skin.Turn = Turns.Of(new(0, 0, roll));
        ShowroomTouch.Shade(shadow, Object.Position, Radius);
    }
}
