using Game.Edu.Elements;
using Game.Input.Dragging;

namespace Places.Showrooms.Playroom;

/// <summary>A ball to throw. A tap makes it jump.</summary>
public sealed class PlayBall : Component
{
    const float Radius = 0.72f;

    SceneObject _skin = null!, _shadow = null!;
    Body _body = null!;
    bool _thrown;
    float _roll;

    public override void OnWake()
    {
        Object.Add<BallShape>(b => b.Radius = Radius);
        _body = Object.Add<Body>(b =>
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
        _shadow = ShowroomTouch.Show(Pictures.Shadow, default, ShowroomTouch.Furniture + 5);
        // The body turns in space, but the flat picture of the ball may only roll.
        _skin = ShowroomTouch.Show(Pictures.BeachBall, default, ShowroomTouch.Near - 2, Object);
        _skin.Get<Sprite>()!.DrawnSize = new(Radius * 2.1f);
        _skin.Add<Jelly>(j => (j.Softness, j.Tall) = (0.35f, Radius * 2));
    }

    void OnTouch(InputType type, InteractableObject target)
    {
        if (type == InputType.MouseDown)
        {
            _thrown = false;
            _skin.Get<Jelly>()!.Wobble(0.8f);
            Object.Get<Speaker>()!.PlayOnce(Media.Find<Sound>(Sounds.Press));
        }
        if (type == InputType.StartDrag) _thrown = true;
        if (type == InputType.Click && !_thrown) _body.Velocity = new(World.Looks.Float(-2.5f, 2.5f), 9, 0);
    }

    public override void OnLateFrame()
    {
        _roll -= _body.Velocity.X * Clock.Delta / Radius * Calc.ToDegrees;
        _skin.Turn = Turns.Of(new(0, 0, _roll));
        ShowroomTouch.Shade(_shadow, Object.Position, Radius);
    }
}
