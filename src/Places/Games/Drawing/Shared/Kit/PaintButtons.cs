namespace Places.Games.Drawing.Shared;

/// <summary>A colour to touch. The game reads it.</summary>
public sealed class PaintKitGamePaintButton : Component
{
    public int id { get; set; }
    public Color color { get; set; }
    public PaintTool brush { get; set; } = new(0.62f);
    public InteractableObject? interactable { get; private set; }

    public override void OnStart() => interactable = Object.Get<InteractableObject>();
}

/// <summary>A tool to touch. The game reads it.</summary>
public sealed class PaintKitGameToolButton : Component
{
    public int id { get; set; }
    public PaintTool Brush { get; set; } = new(0.62f);
    public BrushInstrumentType Type { get; set; }
    public InteractableObject? interactable { get; private set; }

    public override void OnStart() => interactable = Object.Get<InteractableObject>();
}
