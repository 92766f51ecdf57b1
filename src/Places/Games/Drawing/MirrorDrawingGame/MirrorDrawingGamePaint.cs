using Places.Games.Drawing.Shared;

namespace Places.Games.Drawing.MirrorDrawingGame;

/// <summary>A lantern on the jetty. Who touches it draws with its colour, which the palette doesn't have.</summary>
public sealed class MirrorDrawingGamePaint : Component
{
    public Color color { get; set; }
    public MirrorDrawable Canvas { get; set; } = null!;
    public ColorSelectionPanel Palette { get; set; } = null!;

    public override void OnStart() => Object.Get<InteractableObject>()!.OnInteractableInput += OnInput;

    void OnInput(InputType type, InteractableObject lantern)
    {
        if (type != InputType.Click) return;
        Canvas.Pen_Colour = color;
        Palette.ChosenElsewhere(color);
        Object.Find("Picture")!.PunchTurn(new(0, 0, 14), 1.2f);
        Object.Get<UnhideEffect>()?.Right();
    }
}
