using Places.Games.Drawing.Shared;

namespace Places.Games.Drawing.MirrorDrawingGame;

/// <summary>A lantern on the jetty. Who touches it draws with its colour, which the palette doesn't have.</summary>
public sealed class MirrorDrawingGamePaint : Component
{
    public Color color { get; set; }
    public MirrorDrawable Canvas { get; set; } = null!;
    public ColorSelectionPanel Palette { get; set; } = null!;

    /// <summary>Shines brighter while the child draws with this colour.</summary>
    public Sprite Glow { get; set; } = null!;

    public override void OnFrame() => Glow.Tint = Glow.Tint.Fade(Calc.Lerp(Glow.Tint.A, Canvas.Pen_Colour == color ? 1 : 0.5f, MathF.Min(1, Clock.Delta * 5)));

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
