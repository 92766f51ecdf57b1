using Game.Input.Dragging;

namespace Places.Showrooms.Playroom;

/// <summary>A cord with a star at its end, which a finger can pull. It reports a swipe when it was pulled far enough, and also after a tap.</summary>
public sealed class PullCord : Component
{
    const float Rest = 2.1f, Far = 1.5f, Enough = 0.55f, Place = 4.15f;

    Spring stretch;
    SceneObject handle = null!;
    Line line = null!;
    float grip;
    bool held, told;

    public override void OnWake()
    {
        line = Object.Add<Line>(l => (l.Width, l.Tint, l.Order, l.Points) = (0.1f, Color.Of("#FFF3DC"), ShowroomTouch.Bright - 2, [new(Place, ShowroomTouch.High, ShowroomTouch.Sky), default]));
        handle = ShowroomTouch.Show(Pictures.CordStar, new(Place, Rest, ShowroomTouch.Sky), ShowroomTouch.Bright - 1, Object);
        handle.Add<BoxShape>();
        handle.Add<InteractableObject>().OnInteractableInput += OnTouch;
        handle.Add<Breathing>(b => (b.Rock, b.Depth) = (4, 0));
        Object.Add<ActiveObjectInputHandlersController>();
    }

    float Finger => ServiceLocator.Resolve<ICoordinatesGetter>()!.GetCoordinates(DragPlane.Through(handle.Position), DragPlane.WholeScreen).Y;

    void OnTouch(InputType type, InteractableObject target)
    {
        if (type == InputType.MouseDown)
        {
            (held, told, grip) = (true, false, Finger + stretch.Value);
            Play(Sounds.Press);
        }
        if (type != InputType.MouseUp) return;
        held = false;
        // Small children tap where they should pull.
        if (told) return;
        stretch.Speed += 9;
        Tell();
    }

    void Tell()
    {
        told = true;
        Play(Sounds.Show);
        Object.Get<ActiveObjectInputHandlersController>()!.FireHandlerEvent(InputHandlersControllerEventEnum.Swipe);
    }

    public override void OnFrame()
    {
        if (held) stretch = new() { Value = Math.Clamp(grip - Finger, -0.25f, Far) };
        else stretch.Next(0, Clock.Delta, swings: 2.6f, calm: 0.16f);
        if (held && !told && stretch.Value > Enough) Tell();
        handle.LocalPosition = new(Place, Rest - stretch.Value, ShowroomTouch.Sky);
        line.Points[1] = new(Place, Rest - stretch.Value, ShowroomTouch.Sky);
    }

    void Play(string sound) => Object.PlayOnce(sound);
}
