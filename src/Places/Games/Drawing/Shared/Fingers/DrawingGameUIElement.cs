namespace Places.Games.Drawing.Shared;

/// <summary>A button beside the picture. While a finger is on it, no other finger sprays or hums.</summary>
public sealed class DrawingGameUIElement : Component, IPress
{
    public DrawingGameEffectController drawingGameEffectController { get; set; } = null!;

    public void OnPress(Touch touch) => drawingGameEffectController.BlockByUI(this, true);
    public void OnRelease(Touch touch) => drawingGameEffectController.BlockByUI(this, false);
}
