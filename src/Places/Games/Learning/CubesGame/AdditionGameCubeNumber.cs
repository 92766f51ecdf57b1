using Game.Input.Dragging;
using Places.Games.Learning.Shared;

namespace Places.Games.Learning.CubesGame;

/// <summary>
/// A number that one can see and hold: a caterpillar with as many pieces, its head among them. Dragged anywhere but into the right place it falls back to
/// where it came from.
/// </summary>
public sealed class AdditionGameCubeNumber : Component
{
    /// <summary>How high it is for fingers; the thinnest caterpillar is flatter.</summary>
    public const float TouchHeight = 108;
    const float PictureSize = 1.16f;

    readonly List<SceneObject> elements = [];
    DraggablePad drag = null!;
    AdditionGameMoveEffect move = null!;
    Image touchArea = null!;
    Vector3 startPos;

    /// <summary>The two kinds of pieces, which take turns.</summary>
    public IReadOnlyList<string> ElementsInstances { get; set; } = [Pictures.CaterpillarLight, Pictures.CaterpillarDark];
    /// <summary>The length of a piece.</summary>
    public float elementLength { get; set; } = 30;
    public AdditionGameController Controller { get; set; } = null!;
    public Box AnswerZone { get; set; } = null!;

    public int Number { get; private set; }
    public bool isDragging { get; private set; }
    public float GetWidth() => elementLength * Number;

    public override void OnWake()
    {
        touchArea = new SceneObject("Touch", Object).Add<Image>(i => i.Tint = Color.Clear);
        drag = Object.Add<DraggablePad>();
        move = Object.Add<AdditionGameMoveEffect>();
        Object.Get<Box>()!.Size = new(elementLength, TouchHeight);
        startPos = Object.LocalPosition;
        drag.PointerDown += _ => Taken();
        drag.EndDrag += _ => Dropped();
        SetDraggable(false);
    }

    /// <param name="prefix">So many pieces are in front of it: its own continue their pattern, and it needs no head.</param>
    public void SetNumber(int number, int prefix = 0)
    {
        foreach (var old in elements) old.Destroy();
        elements.Clear();
        Number = number;
        // The head covers the neck.
        for (var i = number - 1; i >= 0; i--)
        {
            var piece = Object.AddImage(i + prefix == 0 ? Pictures.CaterpillarHead : ElementsInstances[(prefix + i) % ElementsInstances.Count], elementLength * i, 0, elementLength * PictureSize / 116);
            elements.Insert(0, piece.Object);
        }
        (touchArea.Box.Size, touchArea.Object.LocalPosition) = (new(GetWidth(), TouchHeight), new(elementLength * (number - 1) / 2, 0, 0));
    }

    public void SetDraggable(bool enable)
    {
        drag.Enabled = enable;
        // A second finger may hold it while the first one gives the answer.
        if (!enable && isDragging) MoveTo(startPos);
        isDragging &= enable;
        EnableCanvasGroup(enable);
    }

    /// <summary>The interface on which it is dragged, if it isn't the one around it.</summary>
    public void SetCanvas(Canvas canvas) => drag.SetCanvas(canvas);

    /// <summary>Off: fingers reach what lies below it.</summary>
    public void EnableCanvasGroup(bool enable) => drag.EnableCanvasGroup(enable);

    public void MoveTo(Vector3 position, Action? onComplete = null) => move.MoveTo(position, onComplete);

    void Taken()
    {
        if (!drag.Enabled) return;
        isDragging = true;
        move.Cancel();
        Object.Place = int.MaxValue;
        Controller.StartDrag();
    }

    void Dropped()
    {
        if (!isDragging) return;
        isDragging = false;
        if (Contacts(AnswerZone) && Controller.Answer(Number))
        {
            MoveTo(Controller.GetAnswerPosition());
            return;
        }
        MoveTo(startPos);
        Controller.Drop();
    }

    /// <summary>Whether it touches that box now.</summary>
    public bool Contacts(Box box) => OnScreen(touchArea.Box).Touches(OnScreen(box));

    static Rect OnScreen(Box box)
    {
        var (corner, far) = (box.PointAt(0, 0).Flat(), box.PointAt(1, 1).Flat());
        return new(corner.X, corner.Y, far.X - corner.X, far.Y - corner.Y);
    }

    /// <summary>A wave runs through it, a bigger one while it hangs in the air.</summary>
    public override void OnFrame()
    {
        var (high, quick) = isDragging ? (0.12f, 9) : (0.045f, 3);
        for (var i = 0; i < elements.Count; i++)
            elements[i].LocalPosition = new(elementLength * i, MathF.Sin((float)Clock.Now * quick - i * 0.8f + startPos.Y) * high * elementLength, 0);
    }
}
