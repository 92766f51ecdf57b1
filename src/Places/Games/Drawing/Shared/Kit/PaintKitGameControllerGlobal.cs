using Game.Characters.Props;

namespace Places.Games.Drawing.Shared;

/// <summary>Leads a sheet on which only the child's fingers paint.</summary>
public sealed class PaintKitGameControllerGlobal : Component, IColorSetGame, IDrawGameController
{
    ColoringBookPageConfig? currentPageConfig;
    bool pageConfigChanged;

    public LineConfig? LineConfig => canvas?.LineConfig;
    public Paper? canvas { get; set; }
    public CharacterBehaviorController? character { get; set; }
    /// <summary>A brush in the scene that shows the colour.</summary>
    public PaintBrush? brushInstrument { get; set; }
    public Signal OnDraw { get; set; } = new();
    public Color currentColor { get; private set; }
    public Action? GameStarted { get; set; }

    public override void OnStart()
    {
        canvas?.Clear();
        GameStarted?.Invoke();
    }

    public override void OnEnabled()
    {
        if (!pageConfigChanged) return;
        canvas?.SetActivePage(currentPageConfig!);
        pageConfigChanged = false;
    }

    public void Init() { }

    public void SetColor(Color color, int id)
    {
        currentColor = color;
        LineConfig?.Color = color;
        brushInstrument?.SetColor(color);
    }

    public void DrawModeActiveSelf(bool isActive) { }

    public void ShowCanvas(bool show) => canvas?.Object.Active = show;

    /// <summary>A page that comes while the sheet is hidden is shown as soon as this object is switched on again.</summary>
    public void SetActivePageConfig(ColoringBookPageConfig page)
    {
        (currentPageConfig, pageConfigChanged) = (page, true);
        if (canvas is { Enabled: true, Object.ActiveInTree: true }) canvas.SetActivePage(page);
    }
}
