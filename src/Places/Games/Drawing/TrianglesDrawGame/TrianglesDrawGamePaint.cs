namespace Places.Games.Drawing.TrianglesDrawGame;

/// <summary>A pot of paint. A tap dips the brush into it.</summary>
public sealed class TrianglesDrawGamePaint : Component
{
    public TrianglesDrawGameController gameController { get; set; } = null!;
    public int index { get; set; }
    public Color color { get; private set; }
    public Color colorDarkened { get; private set; }
    /// <summary>The paint in the pot.</summary>
    public Sprite renderer { get; set; } = null!;
    /// <summary>Splash when the brush is dipped in.</summary>
    public ParticleSource Drops { get; set; } = null!;

    public override void OnStart() => Object.Get<InteractableObject>()!.OnInteractableInput += OnInput;

    void OnInput(InputType type, InteractableObject pot)
    {
        if (type != InputType.Click) return;
        gameController.SetColor(index, false);
        Object.Get<UnhideEffect>()?.Right();
        Object.Punch(0.25f, 0.4f);
    }

    public void SetColor(TrianglesDrawGameColorInfo entry)
    {
        (color, colorDarkened) = (entry.ActiveColor, entry.BlockedColor);
        renderer.Tint = Drops.Tint = entry.ActiveColor;
    }
}
