namespace Places.Games.Drawing.Shared;

/// <summary>When nobody paints for a while, bubbles rise over the picture. With the next touch a breeze sweeps them away.</summary>
public sealed class DrawModeController : Component
{
    const float SweepTime = 3;

    IDrawGameController? game;
    Delayed? inactiveTimer;
    bool gameStarted, floats;

    /// <summary>Seconds without a finger.</summary>
    public float bubbleModeDelay { get; set; } = 15;
    public ParticleSource bubbleSpawner { get; set; } = null!;
    /// <summary>The bubbles that it touches burst. It goes from the lower of these heights to the upper one, in its parent's units.</summary>
    public SceneObject bubbleCleaner { get; set; } = null!;
    public float bubbleCleanerStartPoint { get; set; }
    public float bubbleCleanerEndPoint { get; set; }
    /// <summary>True while a finger is at the colours. It doesn't drive the bubbles away.</summary>
    public bool isSelectingColor { get; set; }
    /// <summary>Has the game.</summary>
    public SceneObject controllerObj { get; set; } = null!;

    public override void OnStart()
    {
        game = controllerObj.Get<IDrawGameController>();
        if (game is null) Log.Error("DrawModeController: controller dont set");
        else game.GameStarted += () => gameStarted = true;
    }

    public override void OnFrame()
    {
        if (!gameStarted) return;
        if (FreeFingers.AnyDown) DrawMode();
        else inactiveTimer ??= After(bubbleModeDelay, BubbleMode);
    }

    /// <summary>The picture is done: no bubble comes any more, and none gives it back to the fingers.</summary>
    public void End()
    {
        inactiveTimer?.Cancel();
        bubbleSpawner.Stop();
        (Enabled, Object.Get<DrawingGameBubblesController>()!.Enabled) = (false, false);
    }

    void BubbleMode()
    {
        floats = true;
        game!.DrawModeActiveSelf(false);
        bubbleSpawner.Play();
    }

    void DrawMode()
    {
        inactiveTimer?.Cancel();
        inactiveTimer = null;
        if (!floats || isSelectingColor) return;
        floats = false;
        bubbleSpawner.Stop();
        bubbleCleaner.LocalPosition = bubbleCleaner.LocalPosition with { Y = bubbleCleanerStartPoint };
        bubbleCleaner.MoveY(bubbleCleanerEndPoint, SweepTime, local: true).Ease(Ease.Linear);
    }
}
