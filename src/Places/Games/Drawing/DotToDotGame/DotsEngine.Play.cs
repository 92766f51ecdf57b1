using Game.Effects.Painters;

namespace Places.Games.Drawing.DotToDotGame;

// How a child joins the dots.
public sealed partial class DotsEngine
{
    const float AlmostDone = 0.7f;
    /// <summary>Half a button.</summary>
    static readonly Vector2 Rim = new(0.5f);

    Vector3 userSegmentStartPoint, userSegmentEndPoint;
    bool drawUserSegment, gameAlmostDone;
    int wrongDotSelected, lastConnectedDotIndex;

    void StartGamePrivate(DotToDotLevelData levelData)
    {
        (dotGameMode, gameAlmostDone) = (DotGameMode.PlayMode, false);
        UpdateText();
        dotGameUnit.LoadFrames(levelData, editMode: false);
        ReadShape(levelData.config);
        if (dotShape.dots.Count < 2)
        {
            Log.Error("dots are empty");
            gameController.OnNothingToPlay();
            return;
        }
        dotShape.DropEmptySegments();
        CreateDotsAndLines(dotShape.dots.Count);
        OpenSegmentDots(0);
        // The first dot is joined already.
        (dotShape.nDotsConnected, lastConnectedDotIndex) = (1, 0);
        DrawDotShape();
        Item(0).Mark(true);
        Call(1);
        MoveToPoint(1);
        ZoomIn();
    }

    /// <summary>The number on the dot that was joined last.</summary>
    public int LastNumber => Item(lastConnectedDotIndex).number;

    DotItem Item(int dot) => dots[dot].Get<DotItem>()!;

    void Call(int dot)
    {
        Item(dot).Mark(Item(dot).marked);
        Item(dot).StartPulse(true);
    }

    /// <summary>Brings a dot nearer to the middle, but only as far as the picture is larger than its place. Usually it isn't, and lies still.</summary>
    void MoveToPoint(int dot)
    {
        var reach = dotShape.dots.Aggregate(Vector2.Zero, (most, one) => Vector2.Max(most, Vector2.Abs(one.Flat()) + Rim));
        var beyond = Vector2.Max(default, reach * ZoomInScale - Free);
        Mover.MoveTo(Vector2.Clamp(-dotShape.dots[dot].Flat() * ZoomInScale, -beyond, beyond).Deep(Object.LocalPosition.Z), 1);
    }

    /// <summary>Numbers the dots of this segment. All others turn grey, and the first one says that it is next.</summary>
    void OpenSegmentDots(int segment)
    {
        var count = 0;
        for (var i = 0; i < dots.Count; i++)
        {
            var (dot, its) = (Item(i), dotShape.GetSegmentForDotIndex(i));
            if (segment >= 1 && its == segment - 1) dot.ShowNumber(false);
            dot.Enable(false);
            if (its != segment) continue;
            dot.text.Text = $"{dot.number = ++count}";
            dot.ShowNumber(true);
            if (count == 1) dot.Mark(dot.marked);
        }
        dotGameUnit.Prepare(dotShape, segment);
    }

    /// <summary>The dots between which the next line runs. In a new segment the child begins at its number 1.</summary>
    (int From, int To) NextLine()
    {
        var from = lastConnectedDotIndex;
        if (from + 1 < dots.Count && Item(from + 1).number == 1) from++;
        return (from, from + 1);
    }

    void StartDragPlayMode()
    {
        if (!mouseOnCanvas) return;
        drawUserSegment = true;
        userSegmentStartPoint = userSegmentEndPoint = dotShape.dots[lastConnectedDotIndex];
        gameController.OnThreadTaken(dotShape.nDotsConnected == 1 && SnapMouseToDot(GetMousePoint()) == 0);
    }

    void DraggingPlay()
    {
        var point = GetMousePoint();
        userSegmentEndPoint = point;
        if (!mouseOnCanvas) return;
        var dot = SnapMouseToDot(point);
        if (dot == dotShape.nDotsConnected)
        {
            (userSegmentStartPoint, wrongDotSelected) = (dotShape.dots[dot], -1);
            OnDotConnected(dot);
        }
        else if (dot == -1 || dot == dotShape.nDotsConnected - 1) wrongDotSelected = -1;
        else
        {
            userSegmentEndPoint = dotShape.dots[dot];
            if (dot == wrongDotSelected) return;
            wrongDotSelected = dot;
            dotsEngineDelegate?.OnDotWrong(dot);
        }
    }

    /// <summary>The thread between the last dot and the finger.</summary>
    void DrawUserSegment(bool enable)
    {
        var line = Math.Max(0, dotShape.nDotsConnected - 1);
        if (enable) DrawLine(line, true, false, userSegmentStartPoint, userSegmentEndPoint, Color.White);
        else lines[line].LocalPosition = Parked;
        gameController.SetPercent(dotShape.dots.Count, dotShape.nDotsConnected);
    }

    void StopDragPlayMode()
    {
        (isDragging, drawUserSegment, wrongDotSelected) = (false, false, -1);
        if (dotGameMode == DotGameMode.PlayMode) DrawUserSegment(false);
    }

    void OnDotConnected(int dot)
    {
        lastConnectedDotIndex = dot;
        Item(dot).StartPulse(false);
        dotShape.nDotsConnected++;
        var segment = dotShape.NewSegmentForDotIndex(dot);
        if (segment != -1)
        {
            dotGameUnit.ShowSegment(dotShape, segment, blended: true);
            OpenSegmentDots(segment + 1);
        }
        DrawDotShape();
        dots[dot].Get<BumpEffect>()?.Bump();
        Item(dot).Mark(true);
        ServiceLocator.Resolve<EffectsPlayerService>()?.CreateEffect(effectDotConnected, dots[dot].Position, holder, autoRemove: true);
        if (segment == dotShape.segments.Count)
        {
            AllDotsComplete();
            return;
        }
        MoveToPoint(dot + 1);
        if (segment == -1)
        {
            Item(dot).PulseFast();
            Call(dot + 1);
            dotsEngineDelegate?.OnDotConnected(dot, Item(dot).number);
        }
        else dotsEngineDelegate?.OnSegmentComplete(segment, Item(dot).number);
        if (gameAlmostDone || (float)dotShape.nDotsConnected / dotShape.dots.Count <= AlmostDone) return;
        gameAlmostDone = true;
        dotsEngineDelegate?.OnGameAlmostDone();
    }

    void AllDotsComplete()
    {
        (dotGameMode, drawUserSegment) = (DotGameMode.GameOver, false);
        dotsEngineDelegate?.OnDotsComplete();
        Zoomer.OnEffectComplete += GameOver;
        Zoomer.ScaleTo(new(ZoomOutAnimScale, ZoomOutAnimScale, 1), 1);
        Mover.MoveTo(new(0, 0, Object.LocalPosition.Z), 1);
    }

    void GameOver(IEffectComplete zoom)
    {
        Zoomer.OnEffectComplete -= GameOver;
        foreach (var dot in dots) dot.Get<DotItem>()!.Hide();
        foreach (var line in lines) line.Get<LineObject>()!.Hide();
        dotsEngineDelegate?.OnAnimReadyToPlay();
        dotGameUnit.HideImage();
    }

    /// <summary>The ends of the next line, or nothing when there are no more.</summary>
    public List<SceneObject>? GetHintsTargetsList() => NextLine() is var (from, to) && to < dots.Count ? [dots[from], dots[to]] : null;
}
