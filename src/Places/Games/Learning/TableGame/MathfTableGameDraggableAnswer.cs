using Game.Input.Dragging;
using Places.Games.Learning.Shared;

namespace Places.Games.Learning.TableGame;

/// <summary>A lantern with a number. The child carries it to a window; if it doesn't belong there, it bounces home.</summary>
public sealed class MathfTableGameDraggableAnswer : Component
{
    AdditionGameMoveEffect move = null!;
    bool held;

    public MathTableGameController controller { get; set; } = null!;
    /// <summary>Its home.</summary>
    public Vector3 startPos { get; private set; }
    /// <summary>Where the finger carried it in the last frame.</summary>
    public Vector3 savedPos { get; private set; }

    public override void OnWake()
    {
        move = Object.Get<AdditionGameMoveEffect>()!;
        var pad = Object.Get<DraggablePad>()!;
        pad.PointerDown += _ => move.Cancel();
        pad.BeginDrag += _ => Take();
        pad.EndDrag += _ => Drop();
    }

    public override void OnStart() => startPos = Object.LocalPosition;

    public void SetCanvas(Canvas canvas) => Object.Get<DraggablePad>()!.SetCanvas(canvas);
    public void MoveTo(Vector3 position) => move.MoveTo(position);

    void Take()
    {
        held = true;
        Object.Place = int.MaxValue;
        controller.Taken();
    }

    public override void OnFrame()
    {
        if (!held || Object.LocalPosition == savedPos) return;
        savedPos = Object.LocalPosition;
        controller.Carried(savedPos);
    }

    /// <summary>Also called after a tap, which is no answer.</summary>
    void Drop()
    {
        var (cell, carried) = (controller.GetClosestNumber(Object.LocalPosition), held);
        held = false;
        if (!carried || cell is null || !controller.Answer(Object.Get<MathTableNumberImage>()!, cell)) MoveTo(startPos);
        controller.ClearSelection();
    }
}
