using Game.Characters.Props;
using Game.Input.Dragging;
using Game.Script.Hints;

namespace Places.Games.Drawing.TrianglesDrawGame;

// Fingers, the brush and its colours, and help.
public sealed partial class TrianglesDrawGameController
{
    const float HandAfter = 6, completeStageTimeout = 30;
    /// <summary>Over so many panes the hint hand slides, and a finger is looked for every so many pixels of its way.</summary>
    const int HandOver = 14, Step = 16;

    /// <summary>How far from its middle a sliding finger paints, in the size of <see cref="TrianglesDrawGameSquare"/>: whole stages pane by pane would tire small hands.</summary>
    const float Reach = 0.15f;
    /// <summary>How far apart the places are through which the hint hand slides.</summary>
    const float Apart = 0.24f;

    /// <summary>The middle of the finger, and its edge.</summary>
    static readonly Vector3[] Finger = [default, .. Enumerable.Range(0, 8).Select(i => Reach * new Vector3(MathF.Cos(i * MathF.PI / 4), MathF.Sin(i * MathF.PI / 4), 0))];

    /// <summary>When so many panes are painted freely, the hand points at the way out.</summary>
    const int Enough = 50;

    readonly Dictionary<int, Vector3> fingers = [];
    double nextNote;
    int notes;

    public bool PaintedEnough => gameMode == TrianglesGameMode.Free && trianglesDone >= Enough;

    public override Deed Wanted
    {
        get
        {
            if (!ChildCanAct) return default;
            if (PaintedEnough) return Deed.Tap(EndButton);
            Spot[] way = [.. HintWay().Select(SpotOf)];
            return way.Length == 0 ? default : way.Length == 1 ? Deed.Tap(way[0]) : Deed.Drag(way);
        }
    }

    // The middle of its frame would lie on its edge.
    static Spot SpotOf(TrianglesDrawGameSingleTriangle pane) => Spot.Of(() => Camera.Main!.ToScreen(pane.Object.Position));

    void OnPartInput(InputType type, InteractableObject target)
    {
        if (type is not (InputType.MouseDown or InputType.DragOver) || isComplete) return;
        gameStarted = true;
        ChildActed();
    }

    /// <summary>All fingers paint, and however fast they are, no pane on their way is left out.</summary>
    void PaintWithFingers()
    {
        foreach (var finger in Hands.Fingers)
        {
            if (Pointers.BeganOnInterface(finger.Id)) continue;
            var from = finger.Phase != FingerPhase.Began && fingers.TryGetValue(finger.Id, out var last) ? last : finger.Position;
            var way = Vector3.Distance(from, finger.Position);
            var steps = Math.Max(1, (int)(way / Step));
            for (var i = 1; i <= steps; i++) ColorAt(Vector3.Lerp(from, finger.Position, (float)i / steps), IsPreset && way > 0);
            if (finger.Down) fingers[finger.Id] = finger.Position;
            else fingers.Remove(finger.Id);
        }
    }

    /// <param name="wide">With the whole finger; a tap paints one pane.</param>
    void ColorAt(Vector3 screen, bool wide)
    {
        // A finger may lie on the screen before the first pane is there.
        if (isComplete || squares.Count == 0 || Camera.Main is not { } eye) return;
        var ray = eye.RayAt(screen);
        var middle = SpriteParent.ToLocal(ray.At(ray.To(DragPlane.Through(SpriteParent.Position))));
        foreach (var part in Finger.AsSpan(0, wide ? Finger.Length : 1))
        {
            var (point, place) = (middle + part, (middle + part) / TrianglesDrawGameSquare.Size);
            if (place.X >= 0 && place.Y >= 0 && place.X < cols && place.Y < rows) ColorCurrentSquare(squares[(int)place.X * rows + (int)place.Y], SpriteParent.ToWorld(point));
        }
    }

    void ColorCurrentSquare(TrianglesDrawGameSquare square, Vector3 point)
    {
        var number = square.GetTriangleByPosition(point);
        if (!square.ColorTriangle(number, Colors[currentColorIndex])) return;
        timeFromLastAction = 0;
        Ring();
        trianglesDone++;
        round.passedLevelPart = trianglesTotal > 0 ? (float)trianglesDone / trianglesTotal : 0;
        Painted.Send((square.parts[number], gameMode == TrianglesGameMode.Free ? trianglesDone / 100f : round.passedLevelPart));
        if (IsPreset) CheckStageComplete();
    }

    /// <summary>A quick finger paints many panes at once. They ring one after the other, or it would be a bang.</summary>
    void Ring()
    {
        if (SingleTriangleOpenSounds.Count == 0 || Clock.Now < nextNote) return;
        nextNote = Clock.Now + 0.07;
        Object.PlayOnce(SingleTriangleOpenSounds[notes++ % SingleTriangleOpenSounds.Count], 0.45f);
    }

    /// <param name="first">She takes the brush; later she only dips it into the next colour behind her back.</param>
    public void SetColor(int colorIndex, bool first)
    {
        currentColorIndex = colorIndex;
        var color = Colors[colorIndex].ActiveColor;
        if (first) _ = new CharacterCommandChangePaintbrush(characterBehaviorController, Brush, color);
        else
            _ = new CharacterCommandTargetedGesture(characterBehaviorController, TargetedGestureTypeEnum.HideAndShowItem,
                onTargetReached: () => Brush.Object.Get<PaintBrush>()?.SetColor(Colors[currentColorIndex].ActiveColor));
    }

    void PutBuckets()
    {
        colorBuckets.Active = true;
        for (var i = 0; i < Colors.Count; i++)
        {
            var pot = instruments[i].Get<TrianglesDrawGamePaint>()!;
            pot.index = i;
            pot.SetColor(Colors[i]);
            if (!IsPreset) instruments[i].Get<UnhideEffect>()?.Unhide(i * 0.3f, fastSound: false);
        }
    }

    /// <summary>In a scenario the stage completes itself when nothing happens for long.</summary>
    void CompleteStage()
    {
        timeFromLastAction = 0;
        HideHand();
        foreach (var square in squares) square.CompleteImage(Appears, Colors[currentColorIndex]);
        After(Appears, () => CheckStageComplete(byItself: true));
    }

    /// <summary>From one open pane to the nearest one that the finger hasn't painted on its way.</summary>
    List<TrianglesDrawGameSingleTriangle> HintWay()
    {
        var all = Open.ToList();
        var open = all.ToList();
        List<TrianglesDrawGameSingleTriangle> way = [];
        while (way.Count < HandOver && open.Count > 0)
        {
            var last = way.Count > 0 ? way[^1] : open[0];
            var next = open.MinBy(pane => Between(pane, last))!;
            way.Add(next);
            open.RemoveAll(pane => Between(pane, next) <= (IsPreset ? Apart : 0));
        }
        // A tap would paint only one of the last few.
        if (way.Count == 1 && all.Count > 1) way.Add(all.MaxBy(pane => Between(pane, way[0]))!);
        return way;
    }

    float Between(TrianglesDrawGameSingleTriangle a, TrianglesDrawGameSingleTriangle b) => Vector3.Distance(SpriteParent.ToLocal(a.Object.Position), SpriteParent.ToLocal(b.Object.Position));

    void ShowHint()
    {
        var way = HintWay();
        if (PaintedEnough) ShowHand(EndButton);
        else if (way.Count == 1) ShowHand(way[0].Object.Position);
        else if (way.Count > 1) ShowHand(new DragHintMultiplePointsCommand(0, [.. way.Select(pane => pane.Object.Position)]));
    }

    /// <summary>Pane by pane a window takes for ever.</summary>
    protected override bool ShowDrag()
    {
        if (!ChildCanAct || !IsPreset) return false;
        SayHint();
        return true;
    }

    void SayHint()
    {
        SendCommand(CharacterGameCommand.LongPause);
        ShowHint();
    }
}
