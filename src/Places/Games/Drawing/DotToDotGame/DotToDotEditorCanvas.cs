using System.Globalization;

namespace Places.Games.Drawing.DotToDotGame;

/// <summary>
/// The tools for who makes pictures, along the left edge. <c>./play ShowroomDots</c> shows them: type a picture's number and load it. What changes is written to
/// <c>media/dotShapeData22.txt</c>; when it is good, move it over <c>Levels/DotToDotLevel22.txt</c>.
/// </summary>
public sealed class DotToDotEditorCanvas : Component
{
    const float Wide = 190, High = 47, Left = 118;
    const float UsualInnerRadius = 0.65f;
    static readonly Color Chosen = Color.Of("#FFE14A");

    readonly List<Image> kinds = [], tools = [];
    SceneObject editorPanel = null!;
    float row;

    public DotsEngine dotsEngine { get; set; } = null!;
    public DotToDotGameController dotToDotGameController { get; set; } = null!;
    public TextField level { get; private set; } = null!;
    public TextField radiusText { get; private set; } = null!;
    public TextField innerRadiusText { get; private set; } = null!;
    public TextField zoomText { get; private set; } = null!;
    public Toggle updateOnMove { get; private set; } = null!;
    public Button newSegment { get; private set; } = null!;
    public Button addDotsMode { get; private set; } = null!;
    public Label drawDotsCount { get; private set; } = null!;
    public Label maskDotsCount { get; private set; } = null!;

    public override void OnWake()
    {
        editorPanel = new("EditorPanel", Object);
        editorPanel.Add<Box>(b => (b.AnchorMin, b.AnchorMax, b.Anchored) = (new(0, 1), new(0, 1), new(0, -186)));
        level = Field("22");
        Do("Load", LoadLevel);
        Do("Play", StartGameEditMode);
        Do("Erase", dotsEngine.EraseLevel);

        row -= 14;
        var draw = Choose(kinds, "Dots", () => Kind(dotsEngine.DrawDotsMode, canInsert: true));
        drawDotsCount = Count(draw);
        maskDotsCount = Count(Choose(kinds, "Circles", () => Kind(dotsEngine.MaskDotsMode, canInsert: false)));

        row -= 14;
        Choose(tools, "New", dotsEngine.CreateDotsMode);
        Choose(tools, "Move", dotsEngine.ChangeDotsMode);
        Choose(tools, "Delete", dotsEngine.DeleteDotMode);
        addDotsMode = Choose(tools, "Insert", dotsEngine.AddDotMode);
        Do("Remove last", dotsEngine.RemoveLastDot);
        newSegment = Do("New segment", dotsEngine.NewSegment);

        row -= 14;
        (radiusText, innerRadiusText) = (Field("200"), Field("0.65"));
        Do("Set radius", SetRadius);
        var moves = Plate("Also when moved");
        var mark = moves.Object.AddImage(Pictures.ButtonCheck, Wide / 2 + 20, 0, 0.3f).Object;
        updateOnMove = moves.Object.Add<Toggle>(t => t.Mark = mark);
        updateOnMove.Changed += on => dotsEngine.updateRadiusOmMaskDotMove = on;
        zoomText = Field("100");
        Do("Set zoom", SetZoom);
        kinds[0].Tint = Chosen;
    }

    public void LoadLevel()
    {
        if (Whole(level) is { } picture) dotToDotGameController.StartActionForEditMode(picture, RunActionType.LoadLevelEditor);
    }

    public void StartGameEditMode()
    {
        if (Whole(level) is { } picture) dotToDotGameController.StartActionForEditMode(picture, RunActionType.StartGameEditor);
    }

    public void SetRadius()
    {
        if (Whole(radiusText) is not { } radius) return;
        var inner = float.TryParse(innerRadiusText.Text, CultureInfo.InvariantCulture, out var share) ? share : UsualInnerRadius;
        dotsEngine.SetMaskDotRadius(radius, (int)(inner * radius));
    }

    public void SetZoom()
    {
        if (Whole(zoomText) is { } zoom) dotsEngine.ZoomInX100(zoom);
    }

    public override void OnFrame()
    {
        // Who tries a picture out sees it as a child does.
        editorPanel.Active = dotsEngine.dotGameMode is DotGameMode.LobbyMode or DotGameMode.EditMode;
        var shape = dotsEngine.dotShape;
        var (dots, circles) = (shape.dots.Count - shape.segments.LastOrDefault(), shape.maskDots.Count - shape.maskSegments.LastOrDefault());
        (drawDotsCount.Text, maskDotsCount.Text, newSegment.Usable) = ($"{dots}", $"{circles}", dots > 0 && circles > 0);
    }

    static int? Whole(TextField field) => int.TryParse(field.Text, CultureInfo.InvariantCulture, out var number) ? number : null;

    void Kind(Action choose, bool canInsert)
    {
        choose();
        addDotsMode.Usable = canInsert;
    }

    Image Plate(string text)
    {
        var plate = editorPanel.AddImage(Pictures.Panel, Left, row);
        (plate.Object.Name, plate.Filling, plate.Box.Size, plate.TakesTouches) = (text, Filling.Sliced, new(Wide, High - 3), true);
        plate.Object.AddLabel(text, new() { Size = 24 }, Color.Of("#3B2A5C"), 0, 0, Wide - 24, High - 8);
        row -= High;
        return plate;
    }

    Button Do(string text, Action act) => Plate(text).Object.Add<Button>(b => b.Clicked += _ => act());

    Button Choose(List<Image> among, string text, Action act)
    {
        var button = Do(text, act);
        var plate = button.Object.Get<Image>()!;
        among.Add(plate);
        button.Clicked += _ => { foreach (var other in among) other.Tint = other == plate ? Chosen : Color.White; };
        return button;
    }

    TextField Field(string text)
    {
        var plate = Plate("");
        (plate.Object.Name, plate.Tint) = ($"Field {text}", Color.Of("#D8F0FF"));
        return plate.Object.Add<TextField>(f => (f.Label, f.Text) = (plate.Object.GetBelow<Label>(), text));
    }

    static Label Count(Button beside) => beside.Object.AddLabel("0", new() { Size = 30 }, Color.Of("#3B2A5C"), Wide / 2 + 34, 0, 60, High);
}
