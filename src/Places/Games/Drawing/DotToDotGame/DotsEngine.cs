using Game.Effects.Painters;

namespace Places.Games.Drawing.DotToDotGame;

public enum DotGameMode { LobbyMode, EditMode, PlayMode, GameOver }

/// <summary>What becomes of a picture that has been loaded.</summary>
public enum RunActionType { StartGame, StartGameEditor, LoadLevelEditor }

/// <summary>
/// The cloth with the dots. Its object is the cloth itself: dots, lines and circles have their places on it, and it comes nearer while the child plays. Here is what play and editor share; <c>DotsEngine.Play.cs</c> has the rules, <c>DotsEngine.Editor.cs</c> the tools.
/// </summary>
public sealed partial class DotsEngine : Component
{
    const float ClickDistance = 0.6f;
    static readonly Vector3 Parked = new(-100, -100, 0);

    readonly List<SceneObject> dots = [], lines = [], maskDots = [];
    int level = 1;
    string debugStatus = "";
    bool isDragging;
    [Inspected] bool mouseOnCanvas;

    public IDotsEngineDelegate? dotsEngineDelegate { get; set; }
    public DotToDotGameController gameController { get; set; } = null!;
    /// <summary>The camera that sees the cloth.</summary>
    public Camera dotsCamera { get; set; } = null!;
    public Template dotTemplate { get; set; } = null!;
    public Template lineTemplate { get; set; } = null!;
    /// <summary>Only the editor shows the circles.</summary>
    public Template? maskDotTemplate { get; set; }
    public SceneObject holder { get; set; } = null!;
    public DotGameUnit dotGameUnit { get; set; } = null!;
    public Template? effectDotConnected { get; set; }
    public TextSprite? debugText { get; set; }
    /// <summary>The size of the cloth while the child plays, and at the end.</summary>
    public float ZoomInScale { get; set; } = 4;
    public float ZoomOutAnimScale { get; set; } = 0.7f;
    /// <summary>From the middle of the cloth's place: so far neither friends nor furniture stand before it.</summary>
    public Vector2 Free { get; set; }
    /// <summary>Whether fingers do anything.</summary>
    public bool dragModeOn { get; set; } = true;

    public DotShape dotShape { get; private set; } = new();
    public DotGameMode dotGameMode { get; private set; }

    MoveEffect Mover => field ??= Object.Add<MoveEffect>();
    ZoomEffect Zoomer => field ??= Object.Add<ZoomEffect>();

    public override void OnStart() => UpdateText();

    public void StartGame(int level, DotToDotLevelData levelData, RunActionType runActionType)
    {
        this.level = level;
        if (runActionType == RunActionType.StartGame) StartGamePrivate(levelData);
        else StartRoutine(StartAnew(levelData, runActionType));
    }

    IEnumerator<Wait> StartAnew(DotToDotLevelData levelData, RunActionType runActionType)
    {
        CleanAll();
        yield return Wait.Frame;
        if (runActionType == RunActionType.StartGameEditor) StartGamePrivate(levelData);
        else EditLevel(levelData);
    }

    void ReadShape(string config)
    {
        if (config.Length > 0) dotShape = Json.Read<DotShape>(config) ?? new();
    }

    void CleanAll()
    {
        foreach (var pool in new[] { dots, lines, maskDots })
        {
            foreach (var thing in pool) thing.Destroy();
            pool.Clear();
        }
        (dotShape, drawUserSegment, draggingDotIndex) = (new(), false, -1);
    }

    void CreateDotsAndLines(int count)
    {
        Fill(dots, dotTemplate, count);
        Fill(lines, lineTemplate, count + 1);
    }

    void Fill(List<SceneObject> pool, Template template, int count)
    {
        for (var i = 0; i < count; i++)
        {
            var thing = template.Create(holder);
            thing.LocalPosition = Parked;
            pool.Add(thing);
        }
    }

    public override void OnFrame()
    {
        if (dragModeOn && !isDragging && Hands.Down)
        {
            isDragging = true;
            if (dotGameMode == DotGameMode.PlayMode) StartDragPlayMode();
            if (dotGameMode == DotGameMode.EditMode) StartDragEditMode();
        }
        else if (dragModeOn && isDragging && Hands.Up)
        {
            if (dotGameMode == DotGameMode.EditMode) StopDragEditMode();
            else StopDragPlayMode();
        }
        if (isDragging && dotGameMode == DotGameMode.PlayMode) DraggingPlay();
        if (isDragging && dotGameMode == DotGameMode.EditMode) DraggingEdit();
        if (drawUserSegment) DrawUserSegment(true);
    }

    /// <summary>Called when the finger comes onto the cloth, and when it leaves it.</summary>
    public void CanvasEnter(bool enable)
    {
        mouseOnCanvas = enable;
        if (!enable && dotGameMode == DotGameMode.PlayMode) StopDragPlayMode();
    }

    /// <summary>Where the finger is on the cloth.</summary>
    public Vector3 GetMousePoint()
    {
        var ray = dotsCamera.RayAt(Hands.Pointer);
        return Object.ToLocal(ray.At(ray.To(Planes.Through(Object.Position, Object.Forward)))) with { Z = 0 };
    }

    /// <returns>The first dot in the chain that is near enough, or -1.</returns>
    public int SnapMouseToDot(Vector3 point) => dotShape.dots.FindIndex(dot => Near(dot, point));

    static bool Near(Vector3 dot, Vector3 point) => Vector2.Distance(dot.Flat(), point.Flat()) < ClickDistance;

    void DrawDotShape()
    {
        for (var i = 0; i < dotShape.dots.Count; i++)
        {
            if (i > 0 && i < dotShape.nDotsConnected) DrawLine(i - 1, false, dotGameMode == DotGameMode.EditMode, dotShape.dots[i - 1], dotShape.dots[i], ColorForSegment(dotShape.GetSegmentForDotIndex(i)));
            dots[i].LocalPosition = dotShape.dots[i];
        }
        if (dotGameMode == DotGameMode.EditMode) ShowOpenNumbers();
    }

    void DrawLine(int index, bool marked, bool debug, Vector3 from, Vector3 to, Color color)
    {
        var (line, way) = (lines[index].Get<LineObject>()!, to - from);
        if (debug) line.spriteRenderer.Tint = color;
        if (debug) line.Debug(true);
        else line.Select(marked);
        line.spriteRenderer.DrawnSize = line.spriteRenderer.DrawnSize with { X = way.Length() };
        (line.Object.LocalPosition, line.Object.LocalAngles) = (from, new(0, 0, MathF.Atan2(way.Y, way.X) * Calc.ToDegrees));
    }

    public void ZoomIn() => Zoomer.ScaleTo(new(ZoomInScale, ZoomInScale, 1), 1);

    void UpdateText() => debugText?.Text = $"Mode: {dotGameMode}, Instrument: {instrument}. {debugStatus}, Dots type: {dotTypeMode}";
}
