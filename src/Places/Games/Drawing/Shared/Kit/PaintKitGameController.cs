using Game.Characters.Props;

namespace Places.Games.Drawing.Shared;

/// <summary>Leads a sheet on which a friend paints with the child: he takes the brush or the eraser that the child has chosen.</summary>
public sealed class PaintKitGameController : Component
{
    ColoringBookPageConfig? currentPageConfig;
    bool pageConfigChanged;
    BrushInstrumentType chosen;

    public LineConfig? LineConfig => canvas?.LineConfig;
    public Paper? canvas { get; set; }
    /// <summary>The buttons with the colours and the tools.</summary>
    public List<InteractableObject> paintButtons { get; set; } = [];
    public CharacterBehaviorController? character { get; set; }
    /// <summary>What he holds in his hand.</summary>
    public ActiveObjectBehaviorController? brush { get; set; }
    public ActiveObjectBehaviorController? eraser { get; set; }
    /// <summary>With which the child begins.</summary>
    public PaintTool BrushTool { get; set; } = new(0.62f);
    public BrushInstrumentType currentBrush { get; private set; }
    /// <summary>Another brush in the scene that shows the colour.</summary>
    public PaintBrush? brushInstrument { get; set; }
    public Signal OnDraw { get; set; } = new();
    public Color currentColor { get; private set; }

    public override void OnStart()
    {
        canvas?.Clear();
        foreach (var button in paintButtons) button.OnInteractableInput += OnColorInteractableInput;
        if (eraser is null || character is null) return;
        _ = new ActionBindItem(character.Object.Get<CharacterAnimationController>()!, eraser);
        eraser.Object.Active = false;
    }

    public override void OnEnabled()
    {
        if (!pageConfigChanged) return;
        canvas?.SetActivePage(currentPageConfig!);
        pageConfigChanged = false;
    }

    public void Init()
    {
        if (paintButtons.Select(static b => b.Object.Get<PaintKitGamePaintButton>()).FirstOrDefault(static b => b is not null) is not { } first) return;
        // Whoever has wiped on the last page holds a brush again.
        if (currentBrush == BrushInstrumentType.Eraser) ChangeItems(BrushInstrumentType.Brush);
        currentBrush = chosen = BrushInstrumentType.Brush;
        LineConfig?.brush = BrushTool;
        SetColor(first.color, BrushTool, first: true);
    }

    public void SetColor(Color color, PaintTool instrument, bool first)
    {
        currentColor = color;
        if (LineConfig is not { } line || chosen == BrushInstrumentType.Brush && line.Color == color) return;
        (line.Color, line.brush, chosen) = (color, instrument, BrushInstrumentType.Brush);
        if (character is not null && first) _ = new CharacterCommandChangePaintbrush(character, brush, color);
        brushInstrument?.SetColor(color);
    }

    public void OnColorInteractableInput(InputType type, InteractableObject target)
    {
        if (type != InputType.MouseDownOnTarget) return;
        if (target.Object.Get<PaintKitGamePaintButton>() is { } paint)
        {
            SetColor(paint.color, paint.brush, first: false);
            target.Object.Get<UnhideEffect>()?.Right();
        }
        if (target.Object.Get<PaintKitGameToolButton>() is { } tool) SetBrush(tool.Brush, tool.Type);
    }

    public void SetBrush(PaintTool instrument, BrushInstrumentType type)
    {
        chosen = type;
        LineConfig?.brush = instrument;
    }

    /// <summary>As soon as his hands are free, he fetches from behind his back what the child has chosen, or what he lost when the child carried him away.</summary>
    public override void OnFrame()
    {
        if (character is not { State: CharacterStateEnum.Available }) return;
        var body = character.Object.Get<CharacterAnimationController>()!;
        if (Holds(body) || !body.HasFreeHands) return;
        _ = new CharacterCommandTargetedGesture(character, TargetedGestureTypeEnum.HideAndShowItem, onTargetReached: TakeChosen);
    }

    bool Holds(CharacterAnimationController body) =>
        body.CarryingItem == GetInstrument(chosen) && (chosen != BrushInstrumentType.Brush || brush?.Object.Get<PaintBrush>() is not { } paint || paint.Color == currentColor);

    /// <summary>The child may have chosen again since his hand went behind his back.</summary>
    void TakeChosen()
    {
        ChangeItems(chosen);
        if (chosen == BrushInstrumentType.Brush) brush?.Object.Get<PaintBrush>()?.SetColor(currentColor);
    }

    public void ChangeItems(BrushInstrumentType type)
    {
        GetInstrument(currentBrush)?.Object.Active = false;
        currentBrush = type;
        if (GetInstrument(type) is not { } tool || character is null) return;
        // His hand holds one thing at a time, and lets go of the other.
        _ = new ActionTakeItem(character.Object.Get<CharacterAnimationController>()!, tool, instant: true);
        character.SavedState.CarryingItem = tool;
    }

    public ActiveObjectBehaviorController? GetInstrument(BrushInstrumentType type) => type switch
    {
        BrushInstrumentType.Eraser => eraser,
        BrushInstrumentType.Brush => brush,
        _ => null
    };

    public void ShowCanvas(bool show) => canvas?.Object.Active = show;

    /// <summary>A page that comes while the sheet is hidden is shown as soon as this object is switched on again.</summary>
    public void SetActivePageConfig(ColoringBookPageConfig page)
    {
        (currentPageConfig, pageConfigChanged) = (page, true);
        if (canvas is { Enabled: true, Object.ActiveInTree: true }) canvas.SetActivePage(page);
    }
}
