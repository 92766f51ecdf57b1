namespace Places.Games.Drawing.DotToDotGame;

public enum DotGameEditInstrument { None, CreateNewDot, ChangeDot, NewSegment, DeleteAllDots, DeleteDot, AddDot }

/// <summary>What the editor's tools work on: the dots of the chain, or the circles that uncover the picture.</summary>
public enum DotTypeMode { Draw, Mask }

// How a new picture gets its dots.
public sealed partial class DotsEngine
{
    /// <summary>More dots than this can't be shown.</summary>
    const int Most = 100;
    static readonly Color[] SegmentColors = [.. "#2F6BFF #19C8D8 #2EB84A #F04040 #F2C21A #8A8FA0 #E040D0 #2F6BFF #19C8D8 #2EB84A".Split(' ').Select(Color.Of)];

    int draggingDotIndex = -1, radius = 200, innerRadius = 130;

    public DotGameEditInstrument instrument { get; private set; }
    public DotTypeMode dotTypeMode { get; private set; }
    /// <summary>A circle that is moved also gets the present size.</summary>
    public bool updateRadiusOmMaskDotMove { get; set; }

    public void DrawDotsMode() => dotTypeMode = DotTypeMode.Draw;
    public void MaskDotsMode() => dotTypeMode = DotTypeMode.Mask;
    public void CreateDotsMode() => Take(DotGameEditInstrument.CreateNewDot);
    public void ChangeDotsMode() => Take(DotGameEditInstrument.ChangeDot);
    public void DeleteDotMode() => Take(DotGameEditInstrument.DeleteDot);
    public void AddDotMode() => Take(DotGameEditInstrument.AddDot);
    public void SetMaskDotRadius(int radius, int innerRadius) => (this.radius, this.innerRadius) = (radius, innerRadius);

    public void ZoomInX100(int scale)
    {
        ZoomInScale = scale / 100f;
        ZoomIn();
    }

    void Take(DotGameEditInstrument tool)
    {
        instrument = tool;
        UpdateText();
    }

    void EditLevel(DotToDotLevelData levelData)
    {
        dotGameUnit.LoadFrames(levelData, editMode: true);
        dotGameMode = DotGameMode.EditMode;
        UpdateText();
        CreateCanvasForEditor();
        ReadShape(levelData.config);
        dotShape.MakeAllConnected();
        RedrawAll();
    }

    void CreateCanvasForEditor()
    {
        CreateDotsAndLines(Most);
        Fill(maskDots, maskDotTemplate!, Most + 1);
    }

    void RedrawAll()
    {
        RedrawDotShape();
        RedrawMaskDots();
        dotGameUnit.ShowSegment(dotShape, -1, blended: false);
    }

    void RedrawDotShape()
    {
        foreach (var thing in lines.Concat(dots)) thing.LocalPosition = Parked;
        DrawDotShape();
    }

    /// <summary>Only the dots of the segment that is being made have numbers.</summary>
    void ShowOpenNumbers()
    {
        var count = 0;
        for (var i = 0; i < dotShape.dots.Count; i++)
        {
            var open = dotShape.GetSegmentForDotIndex(i) is var segment && (segment == -1 || segment == dotShape.segments.Count);
            if (open) Item(i).text.Text = $"{Item(i).number = ++count}";
            Item(i).ShowNumber(open);
        }
    }

    void RedrawMaskDots()
    {
        foreach (var marker in maskDots) marker.LocalPosition = Parked;
        for (var i = 0; i < dotShape.maskDots.Count; i++)
        {
            maskDots[i].LocalPosition = dotShape.maskDots[i].dot;
            maskDots[i].Get<Sprite>()!.Tint = ColorForSegment(dotShape.GetSegmentForMaskDotIndex(i));
        }
    }

    static Color ColorForSegment(int segment) => segment >= 0 && segment < SegmentColors.Length ? SegmentColors[segment] : Color.Of("#2A2040");

    int SnapMouseToMaskDot(Vector3 point) => dotShape.maskDots.FindIndex(circle => Near(circle.dot, point));

    void StartDragEditMode()
    {
        if (!mouseOnCanvas) return;
        var (point, masks) = (GetMousePoint(), dotTypeMode == DotTypeMode.Mask);
        var under = masks ? SnapMouseToMaskDot(point) : SnapMouseToDot(point);
        switch (instrument)
        {
            case DotGameEditInstrument.CreateNewDot when masks && dotShape.maskDots.Count <= Most:
                dotShape.AddMaskDot(point, radius, innerRadius);
                RedrawAll();
                break;
            case DotGameEditInstrument.CreateNewDot when !masks && dotShape.dots.Count < Most:
                dotShape.AddDot(point, editorMode: true);
                Changed();
                break;
            case DotGameEditInstrument.ChangeDot: draggingDotIndex = under; break;
            case DotGameEditInstrument.DeleteDot when under != -1:
                if (masks) dotShape.RemoveMaskDot(under);
                else dotShape.RemoveDot(under);
                Changed();
                break;
            case DotGameEditInstrument.AddDot when !masks && under != -1 && under < dotShape.dots.Count - 1 && dotShape.dots.Count < Most:
                dotShape.InsertDotAfter(under);
                Changed();
                break;
        }
        Tell($"Dots count: {dotShape.dots.Count}");
    }

    void DraggingEdit()
    {
        if (draggingDotIndex == -1) return;
        if (dotTypeMode == DotTypeMode.Mask)
        {
            dotShape.ChangeMaskDot(draggingDotIndex, GetMousePoint());
            RedrawMaskDots();
        }
        else
        {
            dotShape.ChangeDot(draggingDotIndex, GetMousePoint());
            RedrawDotShape();
        }
    }

    void StopDragEditMode()
    {
        isDragging = false;
        if (draggingDotIndex == -1) return;
        if (dotTypeMode == DotTypeMode.Mask && updateRadiusOmMaskDotMove) dotShape.ChangeMaskRadius(draggingDotIndex, radius, innerRadius);
        draggingDotIndex = -1;
        Changed();
    }

    public void RemoveLastDot()
    {
        if (dotTypeMode == DotTypeMode.Mask) dotShape.RemoveLastMaskDot();
        else dotShape.RemoveLastDot();
        RedrawAll();
    }

    public void NewSegment()
    {
        var (dots, masks) = (dotShape.NewSegment(), dotShape.NewMaskSegment());
        Tell(!masks ? "New segment ERROR. Current mask segment is empty."
            : !dots ? "New segment ERROR. Current segment is empty."
            : $"OK. Total segments: {dotShape.segments.Count + 1}, Total mask segments: {dotShape.maskSegments.Count + 1}");
    }

    /// <summary>Begins the loaded picture anew. Its old file is kept beside the new one.</summary>
    public void EraseLevel()
    {
        if (dotGameMode != DotGameMode.EditMode) return;
        StartRoutine(Erase());

        IEnumerator<Wait> Erase()
        {
            var old = Json.Write(dotShape);
            CleanAll();
            yield return Wait.Frame;
            CreateCanvasForEditor();
            RedrawDotShape();
            RedrawMaskDots();
            dotGameUnit.RevertDefaultMask();
            FilesUtility.SaveTextFileToPackagedAssets(old, $"dotShapeData{level}", ".old.txt");
            SaveShapeConfig();
        }
    }

    void Changed()
    {
        SaveShapeConfig();
        RedrawAll();
    }

    void SaveShapeConfig()
    {
        Log.Info($"SafeShapeConfig, dots: {dotShape.dots.Count}, segments: {dotShape.segments.Count}");
        FilesUtility.SaveTextFileToPackagedAssets(Json.Write(dotShape), $"dotShapeData{level}", ".txt");
    }

    void Tell(string status)
    {
        debugStatus = status;
        UpdateText();
    }
}
