using Game.Edu.Elements;
using Game.Input.Dragging;

namespace Places.Showrooms.Playroom;

/// <summary>A cord with a star at its end, which a finger can pull. It reports a swipe when it was pulled far enough, and also after a tap.</summary>
public sealed class PullCord : Component
{
    const float Rest = 2.1f, Far = 1.5f, Enough = 0.55f, Place = 4.15f;

    Spring _stretch;
    SceneObject _handle = null!;
    Line _line = null!;
    float _grip;
    bool _held, _told;

    public override void OnWake()
    {
        _line = Object.Add<Line>(l => (l.Width, l.Tint, l.Order, l.Points) = (0.1f, Color.Of("#FFF3DC"), ShowroomTouch.Bright - 2, [new(Place, ShowroomTouch.High, ShowroomTouch.Sky), default]));
        _handle = ShowroomTouch.Show(Pictures.CordStar, new(Place, Rest, ShowroomTouch.Sky), ShowroomTouch.Bright - 1, Object);
        _handle.Add<BoxShape>();
        _handle.Add<InteractableObject>().OnInteractableInput += OnTouch;
        _handle.Add<Breathing>(b => (b.Rock, b.Depth) = (4, 0));
        Object.Add<ActiveObjectInputHandlersController>();
        Object.Add<Speaker>();
    }

    float Finger => ServiceLocator.Resolve<ICoordinatesGetter>()!.GetCoordinates(DragPlane.Through(_handle.Position), DragPlane.WholeScreen).Y;

    void OnTouch(InputType type, InteractableObject target)
    {
        if (type == InputType.MouseDown)
        {
            (_held, _told, _grip) = (true, false, Finger + _stretch.Value);
            Play(Sounds.Press);
        }
        if (type != InputType.MouseUp) return;
        _held = false;
        // Small children tap where they should pull.
        if (_told) return;
        _stretch.Speed += 9;
        Tell();
    }

    void Tell()
    {
        _told = true;
        Play(Sounds.Show);
        Object.Get<ActiveObjectInputHandlersController>()!.FireHandlerEvent(InputHandlersControllerEventEnum.Swipe);
    }

    public override void OnFrame()
    {
        if (_held) _stretch = new() { Value = Math.Clamp(_grip - Finger, -0.25f, Far) };
        else _stretch.Next(0, Clock.Delta, swings: 2.6f, calm: 0.16f);
        if (_held && !_told && _stretch.Value > Enough) Tell();
        _handle.LocalPosition = new(Place, Rest - _stretch.Value, ShowroomTouch.Sky);
        _line.Points[1] = new(Place, Rest - _stretch.Value, ShowroomTouch.Sky);
    }

    void Play(string sound) => Object.Get<Speaker>()!.PlayOnce(Media.Find<Sound>(sound));
}
