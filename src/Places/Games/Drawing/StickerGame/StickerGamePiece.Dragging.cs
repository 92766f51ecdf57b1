using Game.Input;

namespace Places.Games.Drawing.StickerGame;

// What fingers do with a piece.
public sealed partial class StickerGamePiece
{
    /// <summary>So near to its place it snaps in by itself.</summary>
    const float Near = 0.3f;
    /// <summary>Small hands often tap twice. So many seconds after a piece has come, the tap was still meant for the one before it.</summary>
    const float Twice = 0.6f;

    readonly List<StickerGamePieceParent> touchingParents = [];
    ICoordinatesGetter? coordinates;
    SceneObject top = null!, bottom = null!, right = null!;
    bool isDragging, wasDragging;
    double offeredAt;

    public bool isDraggable { get; set; } = true;
    /// <summary>From the finger to the piece, so that the finger doesn't hide it.</summary>
    public Vector3 DragOffset { get; set; } = new(-0.5f, 0.5f, 0);
    public float maximumDragSpeed { get; set; } = 15;

    public void SetDragBorders(SceneObject top, SceneObject bottom, SceneObject right) => (this.top, this.bottom, this.right) = (top, bottom, right);

    public override void OnTriggerStart(Collider other)
    {
        if (other.Object.Get<StickerGamePieceParent>() is { } parent && !touchingParents.Contains(parent)) touchingParents.Add(parent);
    }

    public override void OnTriggerEnd(Collider other) => touchingParents.RemoveAll(parent => parent.Object == other.Object);

    void Touched(InputType type, InteractableObject cap)
    {
        if (!Inited || !isDraggable || Done) return;
        if (type == InputType.StartDrag) StartDrag();
        if (type == InputType.MouseUp) EndDrag();
        if (type == InputType.Click && !isDragging && !wasDragging && Clock.Now >= offeredAt + Twice) Tap();
    }

    void Tap()
    {
        if (Right) StartRoutine(FlyIn());
        else
        {
            Object.Punch(0.3f, 0.6f);
            ParentUnitWrong!.AddWrongPiece(this);
        }
    }

    IEnumerator<Wait> FlyIn()
    {
        GoHome(1 / FlyTime);
        ParentUnit.AddPiece(this);
        yield return Wait.Seconds(FlyTime);
        SnapIn();
    }

    void StartDrag()
    {
        if (isDragging) return;
        Rest();
        isDragging = wasDragging = true;
        Raise(InHand);
        ParentUnit.RemovePiece(this);
        ElementDragged.Send(this);
        shadow.Alive()?.Active = false;
        Object.MoveUnder(FigureParent);
        Object.LocalScale = originalScale;
        coordinates ??= ServiceLocator.Resolve<ICoordinatesGetter>();
    }

    public override void OnFrame()
    {
        // The hint lets the edge blink, and leaves none.
        if (loose && edge.Color.A <= 0) edge.Color = Color.White;
        if (!isDragging)
        {
            wasDragging = false;
            return;
        }
        if (coordinates is null) return;
        var ahead = Camera.Main!.Object.Forward;
        var hand = Table.ToLocal(coordinates.GetCoordinates(new(-ahead, Vector3.Dot(ahead, Parent.Object.Position)), new(0, 0, 1, 1)));
        var goal = new Vector3(MathF.Min(hand.X, right.LocalPosition.X), MathF.Min(MathF.Max(hand.Y, bottom.LocalPosition.Y) + DragOffset.Y, top.LocalPosition.Y), Table.ToLocal(Parent.Object.Position).Z);
        goal += DragOffset with { Y = 0 };
        var here = Table.ToLocal(Object.Position);
        Object.Position = Table.ToWorld(Calc.MoveTowards(here, goal, maximumDragSpeed * Clock.Delta));
        if (Right && Vector3.Distance(Table.ToLocal(Object.Position), Table.ToLocal(BasePosition)) < Near) Put();
    }

    void EndDrag()
    {
        if (!isDragging) return;
        isDragging = false;
        if (touchingParents.Contains(Parent) || alreadyAdded) Put();
        else if (touchingParents.Count > 0)
        {
            touchingParents[0].Unit.AddWrongPiece(this);
            wiggle = StartRoutine(Wiggle());
        }
        else
        {
            ElementEmptyDropped.Send(this);
            Return();
        }
    }

    /// <summary>It is where it belongs.</summary>
    void Put()
    {
        isDragging = false;
        Done = true;
        Listen(false);
        Object.MoveUnder(ParentUnit.Object);
        (Object.LocalPosition, Object.LocalScale) = (BaseLocalPosition, originalScale);
        SnapIn();
        ParentUnit.AddPiece(this);
    }

    void SnapIn()
    {
        SetLoose(false);
        Raise(OnSticker + Place);
        Object.Punch(0.16f, 0.5f);
    }

    /// <summary>It shakes itself: no, I don't belong here.</summary>
    IEnumerator<Wait> Wiggle()
    {
        Listen(false);
        foreach (var (angle, wait) in new[] { (20, 0.2f), (-20, 0.3f), (0, 0.2f) })
        {
            Object.TurnTo(new(0, 0, angle), 0.5f, local: true);
            yield return Wait.Seconds(wait);
        }
        Listen(true);
        Return();
    }

    void Return()
    {
        Object.MoveUnder(Panel);
        Object.ScaleTo(panelScale, ReturnTime).Ease(Ease.BackOut);
        Object.TurnTo(default, ReturnTime, local: true);
        Object.MoveTo(savedPosition, ReturnTime, local: true).Ease(Ease.BackOut).Then(() =>
        {
            if (isDragging || Done) return;
            Raise(InPanel);
            shadow.Alive()?.Active = true;
        });
    }
}
